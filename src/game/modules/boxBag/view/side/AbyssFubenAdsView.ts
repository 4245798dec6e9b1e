import { App } from '../../../../../App';
import { CFG_AbyssTriggerFuben, CFG_WonderlandLevel } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../../../config/struct/ConditionStd';
import { ownNumber } from '../../../../../manager/ownNumber';
import { Store } from '../../../../../manager/settings/Store';
import { PlainView } from '../../../../component/base/BaseView';
import type { TabCom } from '../../../../component/lists/dropDown/TabCom';
import { TabItemType, TabListItemType } from '../../../../component/lists/dropDown/TabDataDefind';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import type { MagicAdsItem } from './MagicAdsItem';

/** Potions that open a side dungeon at once, each for an advertisement. */
export class AbyssFubenAdsView extends PlainView {
  items: MagicAdsItem[] = [];
  levels!: TabCom;

  override showMask = true;
  override canClickBgClose = true;
  override showMaskTips = false;

  override addAllEventListener(): void {
    this.listen(GameEvent.TAB_LIST_DATA, ({ tabItemType, data }) => {
      if (tabItemType === TabItemType.TabItemType1) BoxBagMgr.instance.setSelectAbyssLV(data.index);
    });
  }

  protected override start(): void {
    const rows = CFG_AbyssTriggerFuben.getList();
    this.items.forEach((item, i) => {
      const row = rows[i];
      item.node.active = !!row && ConditionStd.checkAllMet(row.cond);
      if (row) item.setData(row);
    });
    this.showLevels();
    Store.setItem(BoxBagMgr.instance.getFubenAdsOpenedKey(), 1);
    App.EventManager.emitEvent(GameEvent.ABYSS_FUBEN_ADS_CLICK);
  }
  private showLevels(): void {
    const most = ownNumber(Prop.AbyssLevel) || 1;
    const bags = BoxBagMgr.instance;
    bags.setSelectAbyssLV(most);
    const floors = CFG_WonderlandLevel.getList().filter(({ id }) => id <= most);
    this.levels.setTabList(
      floors.map(({ id, id_name }) => ({
        type: TabListItemType.TabItem1,
        tabItemType: TabItemType.TabItemType1,
        data: { index: id, name: id_name, quality: 0 },
      })),
      most - 1,
    );
  }

  protected override ended(): void {
    BoxBagMgr.instance.setSelectAbyssLV(0);
  }
}
