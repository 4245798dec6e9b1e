import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { RewardList } from '../../../src/config/struct/cells';
import { ARENA } from '../core/functions';
import { whenOpen } from '../core/openings';
import { THING } from '../items/things';
import { weaponId } from '../items/weapons';
import { settings, table } from '../table';
import { boundDiamonds, coins, fromLevel, item } from '../words';
import { monsterId } from '../world/monsters';

// The main story, the appointments of the day, and teams.

/** Events that an achievement counts. */
const REPORTED = 0;
const LEVEL = 1;
const KILLS = 3;
const ENTERS = 22;

type Achievement = RowOf<'CFG_Achieve'>;
export const goal = (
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

/** Listed between two hours, for those who can go there. */
const appointment = (
  id: number,
  name: string,
  desc: string,
  funId: number,
  from: number,
  to: number,
): RowOf<'CFG_LimitActTask'> => ({
  id,
  name,
  desc,
  showNav: 1,
  funId,
  condition: [...whenOpen(funId), { type: 17, value: from }, { type: 18, value: to }],
});

export const tasks = [
  table('CFG_Achieve', [
    ...STORY.map((chapter) => chapter.goal),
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
  table('CFG_LimitActTask', [
    appointment(1, '世界首领', '二十点，镇外见！', FuncId.Boss, 20, 21),
    appointment(2, '竞技时刻', '晚饭后活动一下筋骨', ARENA, 18, 22),
    ...[10, 13, 20].map((hour, i) =>
      appointment(3 + i, '元素入侵', '有一颗星星落在镇外', FuncId.ElementalBoss, hour, hour + 1),
    ),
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
