import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { RewardList } from '../../../src/config/struct/cells';
import { ARENA } from '../core/functions';
import { THING } from '../items/things';
import { weaponId } from '../items/weapons';
import { list, settings, table } from '../table';
import { boundDiamonds, coins, fromLevel, item } from '../words';
import { monsterId } from '../world/monsters';

// The main story, emblems, guides and teams.

/** Events that an achievement counts. */
const REPORTED = 0;
const LEVEL = 1;
const KILLS = 3;
const ENTERS = 22;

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
  isTask = 0,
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
  isTask,
});

const kill = (figure: Parameters<typeof monsterId>[0]) => [monsterId(figure)];
const STORY: readonly {
  readonly goal: Achievement;
  readonly giver: number;
  readonly lines: readonly string[];
  readonly thanks: readonly string[];
  readonly level?: number;
}[] = [
  {
    goal: goal(1101, REPORTED, '点亮第一盏灯', '和守卫铁帽说说话', 1, [], 0, [coins(200), item(THING.bread, 3)], 1),
    giver: 3,
    lines: ['旅人，你终于来了！', '镇口的灯昨晚灭了，没有灯，谁也不敢出门。'],
    thanks: ['亮了，亮了！你就是大家说的灯火旅人吧。'],
  },
  {
    goal: goal(1102, ENTERS, '走进森林', '前往翠语森林', 1, [2], FuncId.NewbiePortal1, [coins(300)], 1),
    giver: 3,
    lines: ['森林里的树好像在说悄悄话。', '替我去听听它们在说什么。'],
    thanks: ['“史莱姆偷了橡果”？这可是大案子！'],
  },
  {
    goal: goal(
      1103,
      KILLS,
      '史莱姆疑案',
      '在森林击败史莱姆',
      8,
      kill('slime'),
      FuncId.NewbiePortal1,
      [coins(400), item(weaponId(1, 2))],
      1,
    ),
    giver: 3,
    lines: ['先教训一下那些偷橡果的史莱姆。'],
    thanks: ['橡果都找回来了，树们很高兴。这把剑送给你。'],
  },
  {
    goal: goal(1104, LEVEL, '长大一点', '等级达到5级', 5, [], 0, [item(THING.strengthenStone, 10)], 1),
    giver: 4,
    lines: ['我是铁匠叮当。你的剑该敲一敲了。', '不过你得先长点力气。'],
    thanks: ['不错，胳膊粗了一圈！'],
    level: 3,
  },
  {
    goal: goal(
      1105,
      KILLS,
      '莽撞的野猪',
      '在森林击败野猪',
      6,
      kill('boar'),
      FuncId.NewbiePortal1,
      [coins(600), item(THING.redPotion, 5)],
      1,
    ),
    giver: 2,
    lines: ['野猪撞翻了我的汤锅！', '那可是炖了三天的蘑菇汤。'],
    thanks: ['谢谢你。来，这碗给你留的。'],
  },
  {
    goal: goal(
      1106,
      KILLS,
      '呱呱大王',
      '击败呱呱大王',
      1,
      kill('toad'),
      FuncId.Boss,
      [boundDiamonds(50), item(THING.levelGift)],
      1,
    ),
    giver: 3,
    lines: ['沼泽里的呱呱大王整夜唱歌。', '全镇都没睡好，拜托你了。'],
    thanks: ['今晚终于能睡个好觉了。'],
    level: 10,
  },
  {
    goal: goal(
      1107,
      ENTERS,
      '睡着的沙城',
      '前往金沙海',
      1,
      [3],
      FuncId.DesertPortal,
      [coins(2000), item(THING.heroBadge, 30)],
      1,
    ),
    giver: 7,
    lines: ['书上说，金沙海下面有一座睡着的城。', '去叫醒它吧，轻一点。'],
    thanks: ['你听见城里的钟声了吗？这些徽记，能请来新的伙伴。'],
    level: 20,
  },
];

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
    ...STORY.map((chapter) => chapter.goal),
    ...emblemGoals,
    // Reported by the client itself.
    goal(66, REPORTED, '看看公会', '打开公会界面', 1, [], FuncId.Guild, [coins(100)]),
    goal(123, REPORTED, '学会自保', '切换一次攻击模式', 1, [], 0, [coins(100)]),
  ]),
  table(
    'CFG_Quest',
    STORY.map(({ goal, giver, level = 1 }, i) => ({
      id: i + 1,
      name: goal.name,
      achieve: goal.id,
      next: i + 1 < STORY.length ? i + 2 : 0,
      condition: fromLevel(level),
      showNav: 1,
      npcId: giver,
      autoAccept: 0,
      canAcceptDesc: '有人在找你',
      commitNpc: giver,
      autoCommit: 0,
      commitDesc: '回去报个信',
      showProgress: 1,
      funId: [0, 0],
      talkId: 2 * i + 1,
      commitTalk: 2 * i + 2,
    })),
  ),
  table(
    'CFG_TaskDialog',
    STORY.flatMap(({ giver, lines, thanks }, i) =>
      [lines, thanks].flatMap((talk, part) => talk.map((detail) => ({ id: 2 * i + part + 1, detail, npcId: giver }))),
    ),
    'id',
    lineOf(),
  ),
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

/** Lines of a dialogue count from 1. */
function lineOf(): (row: RowOf<'CFG_TaskDialog'>) => number {
  const said = new Map<number, number>();
  return ({ id }) => {
    const line = (said.get(id) ?? 0) + 1;
    said.set(id, line);
    return line;
  };
}
