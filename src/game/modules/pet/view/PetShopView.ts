/*
 * Sells the goods of the pet store, with the player's money above and a pet as the seller. The
 * list is filled once at the start and refreshed whenever the record of purchases changes, so what
 * has been bought shows without opening the shop again.
 */
import { gameProto } from '#proto';
import { CFG_PetConfig, type CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import { Bundles } from '../../../utils/Bundles';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { PET_STORE, waresOf } from '../../shop/model/wares';

/**
 * Narrows the general event for actor data to purchases; other changes of the actor don't touch
 * the list.
 */
const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;

/** Everything that pets need. */
export class PetShopView extends BaseView<readonly number[]> {
  money: AssetComp[] = [];
  tabs!: NavBtnBar;
  list!: VirtualViewList<CFG_StoreItem>;
  /** Knows best what pets need. */
  seller!: MonsterCom;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '宠物商城';
  }
  override getHelpBtn(): number {
    return Help.shop_desc2;
  }
  override fromLink(numbers: readonly number[]): readonly number[] {
    return numbers;
  }

  protected override start(): void {
    showMoney(this.money, [Prop.BindDomain]);
    // There is a single tab, so no handler for switching is needed; it carries the red point of
    // the shop.
    this.tabs.setData([{ Bundle: Bundles.KIT, img: 'func-pet', redType: Dot.SHOP_PET_TAB_RED }]);
    // The seller is the first pet in the configuration. With an empty table 0 is passed instead.
    void this.seller.loadMonster(CFG_PetConfig.getList()[0]?.battle_id ?? 0);
    this.list.ShowData(waresOf(PET_STORE));
    // The wares are asked for anew each time, as the list keeps showing what it was last given.
    this.listen(dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_StoreBuyRecord), () =>
      this.list.UpdateData(waresOf(PET_STORE)),
    );
  }
}
