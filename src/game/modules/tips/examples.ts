/*
 * Supplies sample data for the tip windows, keyed by view id, with a suffix after # for further
 * variants of one window. An entry either returns the data that its window opens with, or brings
 * up the display by itself and returns null.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { assets } from '../../../engine/assets/Assets';
import { markup } from '../../../engine/parts/markup';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { MIDDLE } from '../../component/examples';
import { repeat } from '../gallery/repeat';
import { SpecialTipType } from './model/SpecialTipType';
import { SpecialTipCom } from './view/SpecialTipCom';

const STRENGTHEN_STONE = 2001;

/**
 * Returns a function, so the item table is read when the example runs and not when the module
 * loads. The amounts grow by 7: 1, 8, 15. The counts used below, 5, 15 and 42, lead to the row,
 * the grid and the scrolling layout of AwardPopView.
 */
const rewards = (count: number) => () =>
  CFG_Item.getList()
    .filter(({ icon }) => icon)
    .slice(0, count)
    .map(({ id }, i) => GlobalFunc.parseItem(id, Prop.Item, 1 + i * 7));

export const examples: Examples = {
  [ViewId.MESSAGE_TIPS]: () => {
    App.showTip('整理成功', true, 6);
    return null;
  },
  [`${ViewId.MESSAGE_TIPS}#long` as const]: () => {
    App.showTip(
      repeat(2, markup`<color=#fb5762>背包已满</color>，无法卸载当前装备，请先整理背包或回收不需要的装备后再试一次`),
      true,
      6,
    );
    return null;
  },
  'ui/tips/SpecialTipItem': () => {
    // SpecialTipCom makes its banners from cellPrefab when an event arrives, so the events wait
    // until the prefab is loaded and handed over.
    void assets.load('prefab', 'ui/tips/SpecialTipItem').then((banner) => {
      App.gameScene!.topUILayer.addComponent(SpecialTipCom).cellPrefab = banner;
      for (const type of [SpecialTipType.WONDERLAND_BOX, SpecialTipType.WONDERLAND_BOSS])
        App.EventManager.emitEvent(GameEvent.ADD_SPECIAL_TIP, { type });
    });
    return null;
  },
  [ViewId.GOTO_VIEW_TIPS]: () => ({ data: [7, 18, 25], position: MIDDLE, margin: 74 }),
  [ViewId.MATERIALGET_WIN]: () => ({ id: STRENGTHEN_STONE, type: Prop.Item }),
  [ViewId.BRILLIANT_ACT_TIPS]: () => {
    // BrilliantActTips leaves out hidden functions, so the quest condition is answered as met
    // before it opens.
    ConditionStd.answer({ met: { [gameProto.enum_def.ActorCondition.emAC_FinishedQuest]: () => true } });
    return { position: { x: 683, y: 700 } };
  },
  [ViewId.UpgradeView]: () => ({ lv: 31 }),
  [ViewId.AWARD_POP_VIEW]: rewards(5),
  [`${ViewId.AWARD_POP_VIEW}#grid` as const]: rewards(15),
  [`${ViewId.AWARD_POP_VIEW}#scroll` as const]: rewards(42),
};
