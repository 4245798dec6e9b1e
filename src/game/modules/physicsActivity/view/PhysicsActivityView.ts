/*
 * Fills the shared carnival frame with what belongs to the knife game: title, help text, pictures,
 * time left and four tabs. The base class is given these through overridden getters, so the class
 * keeps no state of its own. The time left is read from the activity's manager on each call.
 */
import { CFG_PhysicBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { Bundles } from '../../../utils/Bundles';
import { type CarnivalOpening, type CarnivalTab, CarnivalView } from '../../commonComp/rewards/CarnivalView';
import { PhysicsActivityMgr } from '../model/PhysicsActivityMgr';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PHYSIC_GAME_VIEW]: CarnivalOpening;
  }
}

/**
 * Spread into each tab. The second tab names its own back after the spread, and that order
 * matters: placed before it, the common picture would win.
 */
const COMMON = { Bundle: Bundles.KIT, back: 'bg_wlkh_big_001' } as const;

/** The carnival with a wheel at which knives are thrown. */
export class PhysicsActivityView extends CarnivalView {
  override getViewName(): string {
    return '物理狂欢';
  }
  override getHelpBtn(): number {
    return Help.physic_game_desc;
  }
  override getBackSpriteImg(): string {
    return 'box_wlkh_biaotidi_001';
  }
  override getBackBtnImg(): string {
    return 'btn_wlkh_fanhuianniu_001';
  }
  override getHelpBtnImg(): string {
    return 'btn_wlkh_xiangqinganniu_001';
  }

  protected override getTimeLeft(): number {
    return PhysicsActivityMgr.instance.timeLeft;
  }
  protected override getTabs(): readonly CarnivalTab[] {
    // The currency shown on the first tab is the first thing the base row consumes. Without a row,
    // or with an empty consume list, the id is 0.
    const knife = { item: CFG_PhysicBase.getOrign()?.consume[0]?.id ?? 0 };
    return [
      {
        navText: '飞刀达人',
        img: 'tap_common_ionc_021',
        redType: Dot.PHYSICS_CARNIVAL_PAGE1,
        money: [knife],
        ...COMMON,
      },
      { navText: '赛博商城', img: 'tap_common_ionc_022', money: [Prop.PhysicCoin], ...COMMON, back: 'bg_wlkh_big_002' },
      {
        navText: '钻石好礼',
        img: 'tap_common_ionc_023',
        redType: Dot.PHYSICS_CARNIVAL_PAGE3,
        money: [Prop.Doamin],
        ...COMMON,
      },
      { navText: '直购好礼', img: 'tap_common_ionc_024', redType: Dot.PHYSICS_CARNIVAL_PAGE4, money: [], ...COMMON },
    ];
  }
}
