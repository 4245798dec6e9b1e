/*
 * Lets the player pick pieces of one element, shows what they would yield and sends them off to be
 * broken. The selection is kept in BagManager, so the view reads it back whenever it needs it.
 * select fills it from the settings, draws the grid and works out the rewards; a later change of
 * the selection comes in as an event and renews the rewards alone. The selection is emptied when
 * the element changes, after a request and when the view goes away.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_ElementEquipBreakCfg } from '../../../../config/newCfg/equipment/elementGear';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showReward } from '../../commonComp/rewards/showReward';
import { EquipmentData } from '../../equipment/model/EquipmentData';
import { type PieceGrid, piecesOf } from './PieceGrid';

const manager = BagManager.instance;

/** Breaks gear of the elements into dust. What the player's settings let go is selected already. */
export class ElementRecycleView extends PlainView {
  tabs: UIButton[] = [];
  grid!: PieceGrid;
  rewards!: VirtualViewList<VoItemData>;
  btnSet!: UIButton;
  btn!: UIButton;
  private selectPage = 1;

  override showMask = true;
  override canClickBgClose = true;
  override showMaskTips = false;

  override addUIBindEvents(): void {
    this.rewards.SetCallbacks({ onItemUpdate: showReward });
    this.tabs.forEach((tab, i) => tab.setOnClick(() => this.choose(i + 1), this));
    this.btnSet.setOnClick(() => App.ViewManager.show(ViewId.ELEMENT_EQUIP_RECYCEL_SET_VIEW), this);
    this.btn.setOnClick(this.onClickRecycle, this);
  }

  override addAllEventListener(): void {
    this.listen(GameEvent.BAG_ITEM_SELECT, this.updateShowList);
    this.listen(GameEvent.ELEMENT_EQUIP_RECYLE_FILTER_UPDATE, () => this.select(true));
    // Only the grid is redrawn. Choosing anew here would run the settings over what the player has
    // picked by hand.
    this.redrawOn([GameEvent.ITEM_CHANGE], () => this.grid.show(this.selectPage, { stays: true }));
  }

  protected override start(): void {
    this.tabs[0]!.checked = true;
    this.select();
  }
  protected override onDestroy(): void {
    // The manager outlives the view, and the selection would be kept with it.
    manager.clearSelect();
  }

  private choose(element: number): void {
    if (element === this.selectPage) return;
    this.selectPage = element;
    // Selected pieces must belong to selectPage, because the rewards are looked up under it and
    // the request names just one element for all keys.
    manager.clearSelect();
    this.select();
  }

  private select(stays = false): void {
    manager.autoChooseRecycleElementList(piecesOf(this.selectPage));
    this.grid.show(this.selectPage, { stays });
    this.updateShowList();
  }

  /**
   * The selection holds keys, which are looked up in the bag each time. A key whose piece is gone,
   * or which belongs to something other than gear of the elements, drops out.
   */
  private get selected(): EquipmentData[] {
    return manager.getBagSelectList().flatMap((key) => {
      const piece = App.UserController.bagInfo.getThingItem(key);
      return piece instanceof EquipmentData && StdItemType.isElementEquip(piece.itemType) ? [piece] : [];
    });
  }

  /** What comes back. */
  private getElementRecycleRewards(): VoItemData[] {
    // A reward depends on the element, the place and the stage. Places count from 1 in this table,
    // so index 0 becomes place 1. A piece without a reward adds nothing.
    const rewards = this.selected.flatMap(({ itemType, stageLv }) => {
      const place = StdItemType.getElementEquipIndex(itemType) + 1;
      const reward = CFG_ElementEquipBreakCfg.getElementBreakAwards(this.selectPage, place, stageLv);
      return (reward && GlobalFunc.parseItem(reward.id, reward.type, reward.count)) ?? [];
    });
    // The highest quality comes first, and among equals the lower id. Qualities 4, 5 and 4 with
    // ids 12, 30 and 11 end up as 30, 11, 12.
    return GlobalFunc.mergeSameItem(rewards).sort(
      (a, b) => b.getQuality() - a.getQuality() || a.itemConfigId - b.itemConfigId,
    );
  }

  private updateShowList(): void {
    this.rewards.UpdateData(this.getElementRecycleRewards());
  }

  private onClickRecycle(): void {
    if (!manager.getBagSelectList().length) return App.showTip('请选择回收道具');
    // The keys must be read before clearSelect, as selected draws on the very list that it
    // empties. If no selected key leads to a piece any more, nothing is sent, but the selection is
    // cleared all the same.
    const keys = this.selected.map(({ series }) => series);
    if (keys.length) Equip9.sendElementEquipBreak(this.selectPage, keys);
    manager.clearSelect();
    this.updateShowList();
    this.grid.show(this.selectPage, { stays: true });
  }
}
