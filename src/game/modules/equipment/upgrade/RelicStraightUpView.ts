/*
 * Spends a card to lift one relic to the level given by the card, with a preview of the relic
 * before and after. That level also rules the list: relics that have reached it are masked and
 * can't be chosen, and a level of 0 leaves the list empty and stops the request. A tap on a relic
 * sets the choice and redraws the list and the preview. The server's event builds the list anew
 * and drops the choice.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import type { NamePlate } from '../../commonComp/notices/NamePlate';
import { NEED_WHITE } from '../../commonComp/prices/AssetComp';
import type { PriceCell } from '../../commonComp/prices/PriceCell';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { copyOf } from '../model/relics';
import { EquipmentItem } from '../view/EquipmentItem';
import { lyingRelics, wornRelics } from './RelicExchangePanel';
import { by } from './TargetPanel';

const manager = EquipmentManager.instance;
/**
 * The value of the item's first condition, or 0 if the item is unknown or has none. It serves only
 * as a sort key.
 */
const needsLevel = ({ itemConfigId }: EquipmentData): number =>
  CFG_Item.getOrNull(itemConfigId)?.conds?.[0]?.value ?? 0;

/** A card lifts the blessing of a relic to a level at once. */
export class RelicStraightUpView extends BaseView<ViewData[typeof ViewId.RELIC_STRAIGHT_UP_VIEW]> {
  list!: VirtualViewList<EquipmentData>;
  empty!: Node;
  targetLab!: Label;
  now!: EquipmentItem;
  later!: EquipmentItem;
  /** Of both. */
  names: NamePlate[] = [];
  price!: PriceCell;
  btn!: UIButton;
  private relics: readonly EquipmentData[] = [];
  private chosen: EquipmentData | null = null;

  override showMask = true;
  override canClickBgClose = true;

  /** With whatever card the player has. */
  override fromLink() {
    const { itRelicBlessUp } = gameProto.enum_def.ItemType;
    // Takes the first item of this type in the config and relies on there being one.
    const { id } = CFG_Item.getList().find(({ type }) => type === itRelicBlessUp)!;
    // If the bag holds no such card, an item made from the id stands in so that the window has
    // something to show. onClickUpgrade() still tests whether a card is there to spend.
    return { data: App.UserController.bagInfo.getAllItemById(id)[0] ?? GlobalFunc.parseItem(id, Prop.Item, 1)! };
  }

  override addUIBindEvents(): void {
    this.btn.setOnClick(this.onClickUpgrade, this);
    this.list.SetCallbacks({
      onItemUpdate: (cell, i) => this.drawCell(cell.getComponent(EquipmentItem)!, this.relics[i]!),
    });
  }
  override addAllEventListener(): void {
    this.listen(GameEvent.EQUIPMENT_RELIC_STRAIGHT_UP_UPDATE, this.updateInfo);
  }

  protected override start(): void {
    const { id } = this.viewData.data;
    const { target } = this;
    this.price.setData(target ? { type: Prop.Item, id, count: 1 } : null, NEED_WHITE);
    this.targetLab.string = target ? `${target}级` : '';
    // Price and target depend on the card alone and are set once; this part runs again after each
    // lift.
    this.updateInfo();
  }

  /** 0 for a card that lifts nothing: the window stays empty. */
  private get target(): number {
    return this.viewData.data.staticAttr[0]?.value ?? 0;
  }

  private updateInfo(): void {
    const isWorn = ({ itemType, series }: EquipmentData) => manager.getWearEqDataByType(itemType)?.series === series;
    // The spread makes a new array, because the sort below works in place and must not reorder the
    // source lists.
    const relics = this.target ? [...wornRelics(), ...lyingRelics()] : [];
    // An earlier key outweighs the later ones: below the target, worn, lower blessing, higher
    // condition, higher score. With a target of 5, a worn relic at 3 comes before a lying one at
    // 1, and both before a worn one at 6.
    this.relics = relics.sort(
      by(
        ({ blessLv }) => (blessLv < this.target ? 0 : 1),
        (relic) => (isWorn(relic) ? 0 : 1),
        ({ blessLv }) => blessLv,
        (relic) => -needsLevel(relic),
        (relic) => -relic.getScore(),
      ),
    );
    this.chosen = null;
    // The note is for a player without relics. A card that lifts nothing has an empty list too,
    // but doesn't show it.
    this.empty.active = this.target > 0 && !relics.length;
    this.list.ShowData(this.relics, { of: this });
    this.show();
  }

  private drawCell(cell: EquipmentItem, relic: EquipmentData): void {
    cell.setData(relic);
    cell.setEquiped(manager.hasWearEquip(relic.series));
    if (relic === this.chosen) cell.setSelectMask(true);
    else cell.onlyShowMask(relic.blessLv >= this.target);
    cell.setSelectCallBack(() => this.choose(relic));
  }

  private choose(relic: EquipmentData): void {
    if (relic === this.chosen) return;
    // A relic exactly at the target would gain nothing either: for a target of 5, level 4 passes
    // and level 5 doesn't. drawCell() masks by the same rule.
    if (relic.blessLv >= this.target) return App.showTip('该遗物祝福等级过高');
    this.chosen = relic;
    this.list.Refresh();
    this.show();
  }

  private show(): void {
    const { chosen } = this;
    for (const plate of this.names) {
      plate.node.active = !!chosen;
      if (chosen) plate.show(chosen.getName(), chosen.getQuality());
    }
    this.now.setData(chosen);
    // The new level is written on what copyOf() returns. Written on the chosen relic itself, it
    // would upset the masks and the test in choose(), which read its level.
    this.later.setData(chosen && Object.assign(copyOf(chosen), { blessLv: this.target }));
  }

  private onClickUpgrade(): void {
    const { chosen, target } = this;
    const { data: card } = this.viewData;
    if (!target) return;
    // The request names the card by its series, so a card without one stops here, with the same
    // tip as a missing choice.
    if (!chosen || !card.series) return App.showTip('请选择要直升的遗物');
    const { bagInfo } = App.UserController;
    if (!bagInfo.getThingNumByItemId(StdItemType.getBagType(card.itemType), card.id))
      return App.showTip('该直升卡不足');
    Equip9.sendRelicStraightUp(card.series, chosen.series);
  }
}
