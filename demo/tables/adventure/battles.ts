import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { ARENA } from '../core/functions';
import { FIRST_UNIVERSAL } from '../growth/artifacts';
import { THING } from '../items/things';
import { ironOf, weaponId } from '../items/weapons';
import { list, settings, table, upTo } from '../table';
import { ladder } from '../town/ladders';
import { readTown, things } from '../town/read';
import { boundDiamonds, coins, item, Prop, some } from '../words';
import { monsterId } from '../world/monsters';

// The arena and the campaign.

const rankAwards = (name: string) =>
  readTown('ranks')
    .filter((line) => line.ladder === name)
    .map(({ from, to, gives }, i) => ({
      id: i + 1,
      minRank: Number(from),
      maxRank: Number(to),
      awards: things(gives!),
    }));

const EVENTS = [
  ['采集星砂', '建造哨塔', '护送商队'],
  ['遗弃营地', '风车磨坊', '观星台'],
  ['远古巨兽', '沙海之王'],
] as const;

const box = (kind: number, count = 1) => some(Prop.TreaMap_1 + kind - 1, count);
const CAMPAIGN_RANKS = [
  [1, 1],
  [2, 3],
  [4, 10],
  [11, 50],
] as const;
const campaignRanks = (kind: number) =>
  CAMPAIGN_RANKS.map((range, i) => ({ id: i + 1, range, condValue: 1000 - 200 * i, awards: [box(kind, 8 - 2 * i)] }));
const shares = (kind: number) =>
  [2000, 4000, 6000, 8000].map((rate, i) => ({ id: i + 1, rate: 1000 + rate, awards: [box(kind, i + 1)] }));

export const battles = [
  settings('CFG_ArenaBase', {
    func_id: ARENA,
    count: 5,
    maxbuycount: 5,
    buycountconsume: upTo(5).map((n) => boundDiamonds(20 * n)),
    win_awards: things('arenaPoints:25'),
    fail_awards: things('arenaPoints:12'),
    battle_time: 90,
    prepare_time: 3,
    rule_desc: '每日二十二点结算排名奖励。',
  }),
  table(
    'CFG_ArenaBattleCountAward',
    ladder('arenaWeek').map(({ step, at, gives }) => ({ id: step, count: at, awards: things(gives) })),
  ),
  table(
    'CFG_ArenaScore',
    readTown('arena-scores').map(({ from, to, win }, i) => ({
      id: i + 1,
      dist: [Number(from), Number(to)],
      add: Number(win),
    })),
  ),
  table('CFG_ArenaDailyRankAward', rankAwards('arenaDay')),
  table('CFG_ArenaWeekRankAward', rankAwards('arenaWeek')),

  settings('CFG_FakeRechargeBase', { modes: [1, weaponId(1, 7)] }),

  settings('CFG_SparkExpeditionBase', {
    max_energy: 100,
    max_task_num: 3,
    event_consume: 5,
    pvp_consume: 10,
    boss_enter_consumes: 10,
    event_award: [coins(100)],
    build_normal_desc: '占领后可持续获得积分。',
    build_boss_desc: '击败巨兽可获得大量积分。',
    main_build_desc: '阵营主城，星火从这里出发。',
    des_1: '每日占领奖励',
    des_2: '最终占领奖励',
    des_3: '每日排名奖励',
    des_4: '最终排名奖励',
  }),
  // The map has 41 rows of 41 cells.
  table(
    'CFG_SparkExpBuild',
    (
      [
        [1, 20 * 41 + 2, 'CampaignBuildMain', '红焰主城'],
        [2, 20 * 41 + 38, 'CampaignBuildMain', '蓝辉主城'],
        [3, 10 * 41 + 20, 'CampaignBuildDragon', '火龙巢穴'],
        [4, 30 * 41 + 20, 'CampaignBuildDragon', '冰龙巢穴'],
      ] as const
    ).map(([id, grid, model, name]) => ({
      id,
      grid,
      grids: [grid, grid + 1, grid + 41],
      model,
      name,
      awards: id > 2 ? [box(3)] : [],
      kill_award: id > 2 ? 500 : 0,
      consume: 10,
    })),
  ),
  table(
    'CFG_SparkExpEvent',
    EVENTS.flatMap((names, kind) =>
      names.map((desc, i) => ({
        id: kind + 1,
        idx: i + 1,
        desc: kind ? desc : `${desc}{0}次`,
        icon: `icon_event_${kind * 3 + i + 1}`,
        model: ['', 'CampaignBuildNormal', 'CampaignBuildBoss'][kind]!,
        awards: [box(kind + 1)],
        score: 50 * (kind + 1),
        funId: FuncId.Spark,
        bossId: kind === 2 ? [monsterId(i ? 'sandworm' : 'mammoth')] : [],
      })),
    ),
    'id',
    'idx',
  ),
  table('CFG_SparkExpDailyAward', shares(1)),
  table('CFG_SparkExpWeekAward', shares(3)),
  table('CFG_SparkExpDayRankAward', campaignRanks(2)),
  table('CFG_SparkExpWeekRankAward', campaignRanks(4)),
  list(
    'CFG_SparkExpTreaLib',
    upTo(5).flatMap((id) =>
      [
        item(THING.strengthenStone, 5 * id),
        item(ironOf(2 * id)),
        item(FIRST_UNIVERSAL + id + 1, 5),
        coins(500 * id),
        boundDiamonds(5 * id),
      ].map((award) => ({ id, award })),
    ),
  ),
  table(
    'CFG_SparkExpTreaScore',
    [50, 100, 200, 400].map((points, i) => ({
      id: i + 1,
      consumes: [some(Prop.TreaMapScore, points)],
      award: boundDiamonds(50 * (i + 1)),
    })),
  ),
];
