import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { RewardList } from '../../../src/config/struct/cells';
import { ARENA } from '../core/functions';
import { THING } from '../items/things';
import { list, settings, table } from '../table';
import { boundDiamonds, coins, item } from '../words';

// Emblems, guides and teams.

/** Events that an achievement counts. */
const REPORTED = 0;
const LEVEL = 1;
const KILLS = 3;

type Achievement = RowOf<'CFG_Achieve'>;
const goal = (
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

const EMBLEMS = [
  ['青铜纹章', '达到10级', 10],
  ['白银纹章', '达到20级', 20],
  ['黄金纹章', '达到30级', 30],
  ['星光纹章', '达到45级', 45],
  ['灯火纹章', '达到60级', 60],
] as const;
/** Two tasks for each emblem: a level, and so many monsters. */
const emblemGoals = EMBLEMS.flatMap(([, text, level], i) => [
  goal(2001 + 2 * i, LEVEL, text, `角色${text}`, level, [], 0, [coins(100 * level)]),
  goal(2002 + 2 * i, KILLS, `击败${50 * (i + 1)}只怪物`, '在野外击败任意怪物', 50 * (i + 1), [], FuncId.NewbiePortal1, [
    item(THING.strengthenStone, 5 * (i + 1)),
  ]),
]);

const step = (
  id: number,
  number: number,
  target: string,
  txt: string,
  more?: Partial<RowOf<'CFG_Guide'>>,
): RowOf<'CFG_Guide'> => ({
  id,
  step: number,
  type: 1,
  view: 'MAINUI',
  target,
  txt,
  txtPos: [0, 120],
  txtDir: 3,
  fingerPos: [20, -20, 45],
  delay: 0,
  nextStep: 0,
  reset: 0,
  showCircle: 1,
  anywhereClick: 0,
  openAct: 0,
  name: `guide_${id}_${number}`,
  again: 0,
  ...more,
});

export const tasks = [
  table('CFG_Achieve', [
    ...emblemGoals,
    // Reported by the client itself.
    goal(66, REPORTED, '看看公会', '打开公会界面', 1, [], FuncId.Guild, [coins(100)]),
    goal(123, REPORTED, '学会自保', '切换一次攻击模式', 1, [], 0, [coins(100)]),
  ]),
  table(
    'CFG_EmblemGroup',
    EMBLEMS.map(([name], i) => ({
      id: i + 1,
      name,
      open_day: i + 1,
      bg: `bg_emblem_${i + 1}`,
      icon: `icon_emblem_${i + 1}`,
      funcIds: i ? [] : [FuncId.Mount],
      awards: [boundDiamonds(100 * (i + 1)), item(THING.heroBadge, 20 * (i + 1))],
    })),
  ),
  table(
    'CFG_EmblemAchieve',
    emblemGoals.map(({ id }, i) => ({ id: Math.floor(i / 2) + 1, idx: (i % 2) + 1, achieve: id })),
    'id',
    'idx',
  ),
  table('CFG_LimitActTask', [
    {
      id: 1,
      name: '世界首领',
      desc: '二十点，镇外见！',
      showNav: 1,
      funId: FuncId.Boss,
      condition: [
        { type: 17, value: 20 },
        { type: 18, value: 21 },
      ],
    },
    {
      id: 2,
      name: '竞技时刻',
      desc: '晚饭后活动一下筋骨',
      showNav: 1,
      funId: ARENA,
      condition: [
        { type: 17, value: 18 },
        { type: 18, value: 22 },
      ],
    },
  ]),
  list('CFG_Guide', [
    step(1, 1, 'btn_skill_01', '点击施放技能', { conditions: [{ type: 49, value: 3 }] }),
    step(2, 1, 'funBtn_2', '打开背包看看新剑', { conditions: [{ type: 16, value: 3 }] }),
    step(2, 2, 'bagItem', '点一下就能装备', { view: 'BAG_VIEW' }),
  ]),
  settings('CFG_TeamBase', { invite_msg: '一起走吗？人多，灯就亮。', limit_min_lv: 1, limit_max_lv: 100 }),
];
