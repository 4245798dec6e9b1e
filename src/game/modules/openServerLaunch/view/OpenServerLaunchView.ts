/*
 * Supplies CarnivalView with what sets this carnival apart: its name, help, background, time left
 * and tabs. It holds no state of its own; the time comes from the manager and the dice items from
 * the configuration, both read at each call.
 */
import { CFG_OpenServerBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { Bundles } from '../../../utils/Bundles';
import { type CarnivalOpening, type CarnivalTab, CarnivalView } from '../../commonComp/rewards/CarnivalView';
import { OpenServerLaunchMgr } from '../model/OpenServerLaunchMgr';

/**
 * Merges the type of this view's opening data into ViewData, for type checking alone.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.OPEN_SERVER_LAUNCH_VIEW]: CarnivalOpening;
  }
}

/**
 * Spread into each tab. The first tab sets its own back after the spread, since the later key
 * wins; set before it, bg_kfkh_002 would replace it.
 */
const COMMON = { Bundle: Bundles.KIT, back: 'bg_kfkh_002' } as const;

/** The carnival of a server's first days: a ring that is walked with dice. */
export class OpenServerLaunchView extends CarnivalView {
  override getViewName(): string {
    return '开服狂欢';
  }
  override getHelpBtn(): number {
    return Help.openserver_desc;
  }
  override getBackSpriteImg(): string {
    return 'box_cchd_001';
  }

  protected override getTimeLeft(): number {
    return OpenServerLaunchMgr.instance.timeLeft;
  }
  protected override getTabs(): readonly CarnivalTab[] {
    // Without a configuration row both dice fall back to item 0.
    const { normal = 0, special = 0 } = CFG_OpenServerBase.getOrign() ?? {};
    const dice = [{ item: normal }, { item: special }];
    return [
      {
        navText: '幸运骰途',
        img: 'tap_common_ionc_017',
        redType: Dot.OPEN_SERVER_PAGE1,
        money: dice,
        ...COMMON,
        back: 'bg_kfkh_001',
      },
      { navText: '冒险商城', img: 'tap_common_ionc_018', money: [Prop.AdventureCoin], ...COMMON },
      {
        navText: '钻石好礼',
        img: 'tap_common_ionc_019',
        redType: Dot.OPEN_SERVER_PAGE3,
        money: [Prop.Doamin],
        ...COMMON,
      },
      { navText: '直购好礼', img: 'tap_common_ionc_020', redType: Dot.OPEN_SERVER_PAGE4, money: [], ...COMMON },
    ];
  }
}
