import { gameProto } from '#proto';
import { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { AssetComp } from '../../commonComp/AssetComp';
import { showMoney } from '../../commonComp/money';
import { waresLeft } from './PetWareCell';

const { ADT_StoreBuyRecord } = gameProto.enum_def.ActorDataType;
const PETS = 1002;

/** Everything that pets need. */
export class PetShopView extends BaseView<readonly number[]> {
  money: AssetComp[] = [];
  list!: VirtualViewList<CFG_StoreItem>;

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
    showMoney(this.money, [Prop.AdventureCoin]);
    this.list.ShowData(this.wares);
    this.listen(dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_StoreBuyRecord), () => this.list.UpdateData(this.wares));
  }

  /** What is sold out comes last, after what can't be bought yet. */
  private get wares(): CFG_StoreItem[] {
    const order = (ware: CFG_StoreItem): number =>
      waresLeft(ware) <= 0 ? 2 : ConditionStd.checkAllMet(ware.buy_condition) ? 0 : 1;
    return CFG_StoreItem.getList()
      .filter(({ id, show_condition }) => id === PETS && ConditionStd.checkAllMet(show_condition))
      .sort((a, b) => order(a) - order(b) || a.sort - b.sort);
  }
}
