/*
 * Shows the wares of the arena store beneath the player's arena points. The list is filled once in
 * start, and a change in the record of purchases then makes waresOf run again and hands its new
 * result to the same list.
 */
import { gameProto } from '#proto';
import type { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import { Bundles } from '../../../utils/Bundles';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { ARENA_STORE, waresOf } from '../../shop/model/wares';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

/** What the coins of the arena buy. */
export class ArenaShopView extends PlainView {
  money: AssetComp[] = [];
  tabs!: NavBtnBar;
  list!: VirtualViewList<CFG_StoreItem>;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '竞技场商城';
  }
  override getHelpBtn(): number {
    return Help.shop_desc1;
  }

  protected override start(): void {
    showMoney(this.money, [Prop.ArenaPoints]);
    // There is a single tab, so nothing here has to react to a switch.
    this.tabs.setData([{ navText: '竞技商店', Bundle: Bundles.KIT, img: 'func-shop' }]);
    this.list.ShowData(waresOf(ARENA_STORE));
    // The wares are computed inside the callback; reusing the first result would keep showing the
    // state from before the purchase.
    this.listen(dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_StoreBuyRecord), () =>
      this.list.UpdateData(waresOf(ARENA_STORE)),
    );
  }
}
