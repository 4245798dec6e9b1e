/*
 * Lets the player pick two relics of different blessing levels and asks the server to swap those
 * levels. The choice is kept twice, by place on screen and by order of picking, and both records
 * have to change together. A tap on a cell alters the choice and then redraws the list, the two
 * places and the price. When the server reports the exchange, the relics are read anew and the
 * choice is cleared.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_EquipRelicBlessCfg } from '../../../../config/newCfg/equipment/CFG_EquipRelicBlessCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import { request } from '../../../net/protocol/request';
import type { LevelView } from '../../commonComp/growth/LevelView';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { EquipmentItem } from '../view/EquipmentItem';
import type { Opening } from './EquipStrengthMain';
import type { PieceStage } from './PieceStage';
import { by } from './TargetPanel';

const { enBag_Relic } = gameProto.enum_def.BagType;
const manager = EquipmentManager.instance;

/** What he wears, from the last slot to the first. */
export const wornRelics = (): EquipmentData[] => manager.wornIn(StdItemType.GOD_BAG_TYPES).reverse();
export const lyingRelics = (): EquipmentData[] => App.UserController.bagInfo.getAllEquips(enBag_Relic);

/** Two relics change their blessings. */
export class RelicExchangePanel extends BasePage<Opening | undefined> {
  list!: VirtualViewList<EquipmentData>;
  empty!: Node;
  /** Left and right. */
  places: PieceStage[] = [];
  hints: Node[] = [];
  /** Their blessings, now and after the exchange. */
  levels: LevelView[] = [];
  titleLab!: Label;
  descLab!: Label;
  offer!: Node;
  /** In gold. */
  priceLab!: Label;
  btn!: UIButton;
  private relics: readonly EquipmentData[] = [];
  /**
   * Index 0 is left, 1 is right, and null marks a free place. Whoever writes here must change
   * inOrder as well.
   */
  private readonly chosen: (EquipmentData | null)[] = [null, null];
  /** The same in the order in which the player chose them. */
  private readonly inOrder = new Set<EquipmentData>();
  /**
   * Lets the pair from the opening data count once only, so that after an exchange or a later
   * showing the choice starts empty.
   */
  private isOpened = false;

  protected override onLoad(): void {
    this.btn.setOnClick(this.onClickUpgrade, this);
    this.listen(GameEvent.EQUIPMENT_RELIC_BLESS_EXCHANGE_UPDATE, this.updateView);
    this.list.SetCallbacks({
      onItemUpdate: (cell, i) => this.drawCell(cell.getComponent(EquipmentItem)!, this.relics[i]!),
    });
  }

  protected override start(): void {
    this.updateView();
  }
  protected override onEnable(): void {
    if (this.life.started) this.updateView();
  }

  private updateView(): void {
    const order = by<EquipmentData>(
      ({ itemType }) => itemType,
      ({ blessLv }) => -blessLv,
      ({ itemQuality }) => -itemQuality,
    );
    // Only the relics in the bag are sorted: by type, then with blessing and quality reversed by
    // their minus signs. The worn ones stay in front in the order of wornRelics().
    this.relics = [...wornRelics(), ...lyingRelics().sort(order)];
    this.chosen.fill(null);
    this.inOrder.clear();
    const pair = this.isOpened ? undefined : this.viewData?.[2];
    // One of them may be a copy of what was taken off.
    pair?.forEach((wanted, i) => {
      // Later steps compare relics by identity, so the object from this list has to be put, not
      // the one handed over. A relic that isn't found leaves its place free.
      const relic = this.relics.find(({ series }) => series === wanted.series);
      if (relic) this.put(i, relic);
    });
    this.isOpened = true;
    this.empty.active = !this.relics.length;
    // The choice must be settled by now, since drawCell() reads it for the masks.
    this.list.ShowData(this.relics, { of: this });
    this.show();
  }

  private drawCell(cell: EquipmentItem, relic: EquipmentData): void {
    // The first relic picked decides the masks: others of its level are covered, as fits() would
    // refuse them. With nothing picked its level is undefined, which equals no relic's.
    const [first] = this.inOrder;
    const isChosen = this.inOrder.has(relic);
    cell.setData(relic);
    cell.setEquiped(manager.hasWearEquip(relic.series));
    if (isChosen) cell.setSelectMask(true);
    else cell.onlyShowMask(first?.blessLv === relic.blessLv);
    cell.setSelectCallBack(() => this.choose(relic));
  }

  /** Blessings that are the same can't change places. */
  private fits(relic: EquipmentData): boolean {
    // A free place is no obstacle. With a relic of level 5 chosen, another of level 5 is refused
    // and one of level 3 passes.
    return this.chosen.every((one) => !one || one.blessLv !== relic.blessLv);
  }

  private choose(relic: EquipmentData): void {
    const { chosen } = this;
    const place = chosen.indexOf(relic);
    const free = chosen.indexOf(null);
    // Tested before the search for a free place counts, so a chosen relic can be taken back even
    // when both places are full. Taking back the left of two frees index 0, and the next relic
    // goes there although it is the later one in inOrder.
    if (place >= 0) {
      chosen[place] = null;
      this.inOrder.delete(relic);
    } else if (free < 0) return App.showTip('已选择了交换祝福的遗物');
    else if (this.fits(relic)) this.put(free, relic);
    else return;
    this.list.Refresh();
    this.show();
  }

  private put(place: number, relic: EquipmentData): void {
    this.chosen[place] = relic;
    this.inOrder.add(relic);
  }

  private show(): void {
    const [left, right] = this.chosen;
    const isReady = !!left && !!right;
    this.chosen.forEach((relic, i) => {
      this.places[i]!.setPiece(relic);
      this.hints[i]!.active = !relic;
      this.levels[i]!.node.active = !!relic;
      // 1 - i is the opposite place. Once both are filled, each side shows the other's level as
      // its next: 5 and 2 become 2 and 5.
      if (relic) this.levels[i]!.setLevel(relic.blessLv, isReady, this.chosen[1 - i]?.blessLv);
    });
    const isBegun = !!left || !!right;
    this.offer.active = isReady;
    this.descLab.node.active = !isReady;
    this.descLab.string = isBegun ? '再选择1个遗物，可交换祝福等级' : '选择2个遗物，可交换祝福等级';
    this.titleLab.string = isBegun ? '选择祝福继承的遗物：' : '选择祝福交换的遗物：';
    if (isReady) this.priceLab.string = `${this.cost?.count ?? ''}`;
  }

  private get cost() {
    // The higher level sets the price, so 5 and 2 pay by the row of 5. A free place counts as 0.
    const level = Math.max(...this.chosen.map((relic) => relic?.blessLv ?? 0));
    return CFG_EquipRelicBlessCfg.getBlessEquipLvCfg(level)?.exchange[0] ?? null;
  }

  private onClickUpgrade(): unknown {
    // The request names them in the order of picking, which can differ from left and right.
    const [first, second] = this.inOrder;
    const { cost } = this;
    if (!first || !second || !cost) return App.showTip('请选择2件不同等级的遗物');
    if (ownNumber(cost.type) < cost.count) return App.showTip('消耗不足');
    // Sent twice, it would change them back.
    return request(() => Equip9.sendRelicBlessExchange(first.series, second.series), 's_relic_bless_exchange_ret_8');
  }
}
