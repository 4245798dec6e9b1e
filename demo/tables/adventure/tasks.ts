/*
 * Builds rows for goals outside the main story, for the appointments of the day and for team
 * invitations. An appointment joins the conditions that open its function with its own hours or
 * event, so a change to the opening of a function reaches its appointment by itself.
 */
import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { ConditionList, RewardList } from '../../../src/config/struct/cells';
import { ARENA } from '../core/functions';
import { whenOpen } from '../core/openings';
import { settings, table } from '../table';
import { coins } from '../words';

// Tasks that the client reports, the appointments of the day, and teams.

const { emAC_GtHours, emAC_LtHours, emAC_OpenServerBossActOpen } = gameProto.enum_def.ActorCondition;
/** Events that an achievement counts. */
const REPORTED = 0;

type Achievement = RowOf<'CFG_Achieve'>;
/**
 * The name serves as the description too. With isTask at 0 these goals stay apart from those of
 * the story, which carry a 1 and are picked by it.
 */
export const goal = (
  id: number,
  type: number,
  name: string,
  detail: string,
  count: number,
  params: readonly number[],
  funcId: number,
  award: RewardList,
): Achievement => ({
  id,
  type,
  name,
  desc: name,
  detail,
  count,
  award,
  params,
  funcId,
  funcId2: 0,
  guideId: [],
  showGuide: 0,
  isTask: 0,
});

/** Listed while it goes on, for those who can go there. */
const appointment = (
  id: number,
  name: string,
  desc: string,
  funId: number,
  when: ConditionList,
): RowOf<'CFG_LimitActTask'> => ({
  id,
  name,
  desc,
  showNav: 1,
  funId,
  condition: [...whenOpen(funId), ...when],
});
/**
 * Two conditions that belong together: between(18, 22) gives 18 as the lower bound and 22 as the
 * upper one.
 */
const between = (from: number, to: number): ConditionList => [
  { type: emAC_GtHours, value: from },
  { type: emAC_LtHours, value: to },
];

/**
 * The three hours of the falling star take ids 3, 4 and 5, each for one hour, such as 13 to 14. A
 * fourth hour would get id 6, which the chest already has.
 */
export const tasks = [
  table('CFG_Achieve', [
    // Reported by the client itself.
    goal(66, REPORTED, '看看公会', '打开公会界面', 1, [], FuncId.Guild, [coins(100)]),
    goal(123, REPORTED, '学会自保', '切换一次攻击模式', 1, [], 0, [coins(100)]),
  ]),
  table('CFG_LimitActTask', [
    appointment(2, '竞技时刻', '晚饭后活动一下筋骨', ARENA, between(18, 22)),
    appointment(6, '福星宝箱', '沼泽边落下了一只宝箱', FuncId.OpenServerBoss, [{ type: emAC_OpenServerBossActOpen }]),
    ...[10, 13, 20].map((hour, i) =>
      appointment(3 + i, '元素入侵', '有一颗星星落在镇外', FuncId.ElementalBoss, between(hour, hour + 1)),
    ),
  ]),
  settings('CFG_TeamBase', { invite_msg: '一起走吗？人多，灯就亮。', limit_min_lv: 1, limit_max_lv: 100 }),
];
