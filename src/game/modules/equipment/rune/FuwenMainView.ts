/*
 * Shows the relic slots, the holes of the chosen one and the bag's runes, and keeps the three in
 * step. The chosen slot and the rune type picked in the filter drive everything: updateInlayInfo
 * redraws from them after a tap on a relic, a change of runes or an unlocking. When an event
 * announces a rune that needs a place, the view goes into a choice, for which the active shade is
 * the flag, and endChoice leads out of it. Celebrations start from comparing what is drawn or
 * counted now with what was there before.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_FuWenCfg } from '../../../../config/newCfg/equipment/CFG_FuWenCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { framework } from '../../../../framework/Framework';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabListItemType } from '../../../component/lists/dropDown/TabDataDefind';
import type { VoItemData } from '../../bag/model/VoItemData';
import { bagItem } from '../../commonComp/cells/bagItem';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { EquipmentManager } from '../model/EquipmentManager';
import { HOLES, ownedRunes } from '../model/runes';
import type { PieceStage } from '../upgrade/PieceStage';
import { type FuwenHoleItem, runeItem } from './FuwenHoleItem';
import type { RelicFuwenItem } from './RelicFuwenItem';

/**
 * The index ties things together: relics[i] stands for SLOTS[i] and carries the red point DOTS[i],
 * so the three must keep the same order and length.
 */
const SLOTS = StdItemType.GOD_BAG_TYPES;
const RUNES = 4;
const DOTS = [
  RedPointType.FUWEN_RELIC1_RED,
  RedPointType.FUWEN_RELIC2_RED,
  RedPointType.FUWEN_RELIC3_RED,
  RedPointType.FUWEN_RELIC4_RED,
  RedPointType.FUWEN_RELIC5_RED,
  RedPointType.FUWEN_RELIC6_RED,
] as const;
const manager = EquipmentManager.instance;
type Owned = ReturnType<typeof ownedRunes>[number];

/** Sets runes into the holes of relics. They belong to the slot, whatever relic lies in it. */
export class FuwenMainView extends PlainView {
  money: AssetComp[] = [];
  relics: RelicFuwenItem[] = [];
  stage!: PieceStage;
  holes: FuwenHoleItem[] = [];
  /** Darkens the stage while a rune looks for a place. */
  shade!: Node;
  list!: VirtualViewList<VoItemData>;
  empty!: Node;
  filter!: TabCom;
  btnAttr!: UIButton;
  btnCombine!: UIButton;
  private slot = SLOTS[0]!;
  /**
   * 0 stands for all types, which is why the filter puts a 0 before the configured ones.
   */
  private kind = 0;
  private runes: readonly Owned[] = [];
  /** Of all kinds. */
  private count = 0;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '符文';
  }
  override getHelpBtn(): number {
    return Help.fuwen_desc;
  }

  override addUIBindEvents(): void {
    showMoney(this.money, [Prop.StarCoin]);
    this.btnCombine.setOnClick(this.onCombineClick, this);
    this.btnAttr.setOnClick(() => App.ViewManager.show(ViewId.COLLECTIONPROPERTY_VIEW, { type: RUNES }), this);
    this.bindRedPoint(RedPointType.FUWEN_COMBINE, this.btnCombine.node);
    // The handler looks up its slot when tapped, through the index of the item.
    this.relics.forEach((item, i) => {
      item.btn.setOnClick(() => this.choose(SLOTS[i]!), this);
      this.bindRedPoint(DOTS[i]!, item.node);
    });
    this.list.SetCallbacks({ onItemUpdate: (cell, index) => this.drawRune(cell.getComponent(bagItem)!, index) });
    this.filter.picked = ({ data }) => {
      this.kind = data.index;
      this.updateList();
    };
    this.filter.setTabList(
      [0, ...CFG_FuWenCfg.getFuwenTypeList()].map((index) => ({
        type: TabListItemType.TabItem1,
        data: { index, name: index ? App.getLanCustom(`fuwenType${index}`) : '全部', quality: 0 },
      })),
    );
  }

  override addAllEventListener(): void {
    // The holes and the list are redrawn at once, while the count is handed to callLater and
    // compared afterwards.
    this.listen(GameEvent.EQUIPMENT_FUWEN_LIST_UPDATE, () => {
      this.updateInlayInfo();
      framework.timer.callLater(this, this.countRunes);
    });
    this.listen(GameEvent.EQUIPMENT_FUWEN_INLAY_UPDATE, this.updateInlayInfo);
    this.listenOwn([Prop.RelicFuWenUnlockPos], this.updateInlayInfo);
    this.listen(GameEvent.EQUIPMENT_FUWEN_INLAY_STATUS, (id, quality) => {
      // Ends an earlier choice first: it redraws holes that were hidden and drops their old
      // newcomer. It also turns the shade off, so the shade must be lit after it, not before.
      this.endChoice();
      this.shade.active = true;
      for (const hole of this.holes) hole.updateInlayState(id, quality);
    });
    this.listen(GameEvent.EQUIPMENT_FUWEN_EXIT_INLAY_STATUS, this.endChoice);
  }

  protected override start(): void {
    // Sets the number to compare with later. The old count is still 0, and no sum of runes is
    // below -1, so opening the view does not celebrate.
    this.countRunes();
    // Must come before updateInlayInfo, which draws whatever slot is set.
    this.slot = manager.getRelicRedIndex();
    this.updateInlayInfo();
  }

  private choose(slot: number): void {
    this.slot = slot;
    this.updateInlayInfo();
  }

  private updateInlayInfo(): void {
    const { slot } = this;
    // Tips put runes in there.
    manager.setLastRelicPos(slot);
    this.relics.forEach((item, i) => {
      item.setData(SLOTS[i]!);
      item.select.active = SLOTS[i] === slot;
    });
    this.showHoles();
    // Needed after a mere change of slot as well, since both the order of the runes and the masks
    // on them depend on the slot.
    this.updateList();
  }

  private endChoice(): void {
    // The shade has to go first, or showHoles would return before it reaches the holes and leave
    // them in the choice.
    this.shade.active = false;
    this.showHoles();
  }

  private showHoles(): void {
    this.stage.setPiece(manager.getWearEqDataByType(this.slot), this.slot);
    if (this.shade.active) return; // a rune still looks for its place in the relic for which it was meant
    // Uses map, not some, because setData does the drawing: some would stop at the first new rune
    // and leave the later holes as they were.
    const hasNew = this.holes.map((hole, i) => hole.setData(HOLES[i]!, this.slot));
    if (hasNew.includes(true)) this.stage.celebrate();
  }

  /** What the relic takes comes first, each group from the best on. */
  private updateList(): void {
    // Here idx is the quality of an owned rune, and val further down is how many there are.
    const fits = ({ id, idx }: Owned): boolean => manager.isCanInlay(this.slot, id, idx);
    const owned = ownedRunes();
    // A rune that fits counts as 1 and one that does not as 0, so a fitting rune of quality 3
    // stands before an unfitting one of quality 5. Quality decides within each group. The filter
    // has already made a new array, so the sort leaves the result of ownedRunes as it is.
    this.runes = owned
      .filter(({ id }) => !this.kind || CFG_FuWenCfg.getFuWenCfg(id)?.type === this.kind)
      .sort((a, b) => Number(fits(b)) - Number(fits(a)) || b.idx - a.idx);
    // Goes by all runes and not by the filtered ones, so a type without runes gives a bare list
    // without this sign.
    this.empty.active = !owned.length;
    this.list.ShowData(
      this.runes.map(({ id, idx: quality, val }) => runeItem({ id, quality }, val)),
      { of: `${this.slot} ${this.kind}` },
    );
  }

  /** Several have become one: seen by their number, since the server only tells what he owns. */
  private countRunes(): void {
    const count = ownedRunes().reduce((sum, { val }) => sum + val, 0);
    // A fall by one is not taken for a merge, as a single rune may simply have left. From 10
    // runes, 9 gives 9 < 9 and nothing happens, while 8 gives 8 < 9 and the stage celebrates.
    const isMerged = count < this.count - 1;
    // Kept after the comparison and on each call, so that the next one starts from the present
    // number.
    this.count = count;
    if (isMerged) this.stage.celebrate();
  }

  private drawRune(cell: bagItem, index: number): void {
    // The list must have given the cell its data before this runs. The slot is read at the time of
    // drawing, so a cell shows the mask of the slot chosen then.
    const rune = cell.mData!;
    cell.node.name = `fuwenBagItem${index}`;
    const { itemConfigId: id } = rune;
    const quality = rune.getQuality();
    cell.initForShow(rune, true);
    cell.setInBagState(true);
    cell.onlyShowMask(!manager.isCanInlay(this.slot, id, quality));
    cell.setItemRed(manager.getHighQualityFuwenRed(this.slot, id, quality));
  }

  private onCombineClick(): void {
    const dataList = manager.getCanCombineFuwenList();
    // The view gets the very list that was checked here, and sends that same list when the player
    // agrees.
    if (dataList.length) App.ViewManager.show(ViewId.FUWEN_COMBINE_VIEW, { dataList });
    else App.showTip('当前没有可合成的符文');
  }
}
