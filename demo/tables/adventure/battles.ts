import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { ARENA } from '../core/functions';
import { FIRST_UNIVERSAL } from '../growth/artifacts';
import { gearId } from '../items/armour';
import { THING } from '../items/things';
import { ironOf, weaponId, withIron } from '../items/weapons';
import { share, spoils } from '../journey';
import { list, settings, table, upTo } from '../table';
import { boundDiamonds, coins, fromLevel, item, Prop, some } from '../words';
import { landLevels } from '../world/landNames';
import { monsterId } from '../world/monsters';

// The arena, the bosses of the lands and of the elements, and the campaign.

/** Bands of ranks without gaps, with what the first of them gets. The others get less and less. */
const BANDS = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 50],
  [51, 100],
] as const;
const arena = (count: number) => [some(Prop.ArenaPoints, count)];
const rankAwards = (best: number) =>
  BANDS.map(([minRank, maxRank], i) => ({
    id: i + 1,
    minRank,
    maxRank,
    awards: [...arena(Math.round(best / (i + 1))), boundDiamonds(Math.round(best / 2 / (i + 1)))],
  }));

/** A boss of each land: its group in the lobby has the number of the land less 1. */
const LORDS = [
  { name: '翠语森林', level: 10, bosses: ['toad', 'treant'], grade: 3 },
  { name: '金沙海', level: 20, bosses: ['sandworm'], grade: 4 },
  { name: '霜冠雪原', level: 30, bosses: ['mammoth'], grade: 5 },
  { name: '水晶矿洞', level: 43, bosses: ['dragon'], grade: 6 },
  { name: '云顶神殿', level: 56, bosses: ['boneking'], grade: 7 },
] as const;
const WITH_BOSS = ['forest', 'desert', 'snow', 'cave', 'ruins'] as const;
const ALL = LORDS.flatMap((land, i) => land.bosses.map((boss) => ({ ...land, group: i + 1, id: monsterId(boss) })));
/** Beside the plain map that all bosses leave for pets: one from the snow on, one more in the ruins. */
const BETTER_MAPS = [Prop.IntermeTreaMap, Prop.AdvancedTreaMap] as const;
/** The same beasts guard soul cards in the evening, in the hands of other groups. */
const CARD_GUARDS = (['bear', 'golem', 'ember'] as const).map((figure) => monsterId(figure));

const THEMES = [
  ['boneking', '物理', '神庙石屑'],
  ['dragon', '火焰', '燃烧小行星'],
  ['mammoth', '冰霜', '寒冰小行星'],
  ['treant', '神圣', '晨光小行星'],
  ['toad', '光明', '沼泽小行星'],
] as const;
const GUARDS = ['golem', 'ember', 'bear', 'wolf', 'whirl'] as const;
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
    win_awards: spoils('arena', 1),
    fail_awards: arena(share('arena', 'arenaPoints', 1) / 2),
    battle_time: 90,
    prepare_time: 3,
    rule_desc: '每日二十二点结算排名奖励。',
  }),
  table(
    'CFG_ArenaBattleCountAward',
    [5, 10, 20, 30].map((count, i) => ({
      id: i + 1,
      count,
      awards: [...arena(50 * (i + 1)), ...(i > 2 ? [item(THING.tripleCard)] : [])],
    })),
  ),
  table('CFG_ArenaScore', [
    { id: 1, dist: [-99999, -101], add: 10 },
    { id: 2, dist: [-100, 100], add: 20 },
    { id: 3, dist: [101, 99999], add: 30 },
  ]),
  table('CFG_ArenaDailyRankAward', rankAwards(500)),
  table('CFG_ArenaWeekRankAward', rankAwards(2000)),

  table(
    'CFG_BossGroup',
    ['野外首领', '魂卡首领'].map((name, i) => ({
      id: i + 1,
      name,
      conds: fromLevel(i ? 35 : 10),
      img_normal: `icon_tab_${i + 1}`,
      img_select: `icon_tab_${i + 1}_on`,
    })),
  ),
  table(
    'CFG_BossArr',
    [
      ...LORDS.map(({ name, level }, i) => ({
        id: 1,
        group: i + 1,
        name,
        show_level: landLevels(WITH_BOSS[i]!),
        button: i + 1,
        conds: fromLevel(level),
        bg: `bg_boss_${(i % 3) + 1}`,
      })),
      { id: 2, group: 1, name: '梦境边缘', show_level: '35-70', button: 6, conds: fromLevel(35), bg: 'bg_boss_1' },
    ],
    'id',
    'group',
  ),
  list('CFG_BossInfo', [
    ...ALL.map(({ id, group, grade, level }) => ({
      id: 1,
      group,
      mid: id,
      awards: [
        { ...item(weaponId(1, grade)), tabType: 1 },
        ...withIron(spoils('boss', Math.max(1, Math.floor(level / 12)), level), grade),
        ...BETTER_MAPS.slice(0, Math.ceil(group / 2) - 1).map((map) => some(map, 1)),
      ],
      scene: [group + 1, group + 31],
      tp: [group + 41, group + 51],
    })),
    ...CARD_GUARDS.map((mid) => ({
      id: 2,
      group: 1,
      mid,
      awards: [{ ...item(694), tabType: 1 }, item(THING.soulThread)],
      scene: [6],
      tp: [46],
    })),
  ]),
  table(
    'CFG_BossFirstKill',
    [
      ...ALL.map(({ id }, i) => ({
        id: 1,
        idx: i + 1,
        boss_id: id,
        owner_award: [boundDiamonds(200)],
        everyone_award: [boundDiamonds(20)],
      })),
      ...CARD_GUARDS.map((boss_id, i) => ({
        id: 2,
        idx: i + 1,
        boss_id,
        owner_award: [boundDiamonds(200)],
        everyone_award: [boundDiamonds(20)],
      })),
    ],
    'id',
    'idx',
  ),
  table(
    'CFG_BossKillTimes',
    ALL.flatMap(({ id }) =>
      [5, 20, 50].map((times, i) => ({ id, idx: i + 1, times, awards: [boundDiamonds(30 * (i + 1))] })),
    ),
    'id',
    'idx',
  ),
  settings('CFG_FakeRechargeBase', { modes: [1, weaponId(1, 7)] }),

  settings('CFG_ElementBossBase', {
    emblem_lv: 3,
    open_day: 10,
    big_refresh_hours: [10, 13, 20],
    theme_rotate_days: 3,
    def_vest_tms: 3,
  }),
  table(
    'CFG_ElementBossTheme',
    THEMES.map(([figure, element, small_name], i) => ({
      id: i + 1,
      bossId: monsterId(figure),
      descLab: `${element}入侵\\n${element}神力越高，伤害越高`,
      small_name,
      awards: [item(gearId(i, 0)), item(gearId(i, 1))],
      big_scene: 24,
      theme_icon: `icon_theme_${i + 1}`,
    })),
  ),
  list(
    'CFG_ElementBossBigMap',
    THEMES.flatMap(([figure], i) => {
      const awards = {
        join_awards: [{ ...item(gearId(i, 6)), strong: 1, desc: '概率', img: 1 }],
        server_awards: [coins(2000)],
        owner_awards: [{ ...item(gearId(i, 0)), strong: 1 }],
      };
      const around = upTo(8).map((n) => ({
        id: monsterId(GUARDS[i]!),
        pos: [
          30 + Math.round(12 * Math.cos((n * Math.PI) / 4)),
          20 + Math.round(10 * Math.sin((n * Math.PI) / 4)),
        ] as const,
      }));
      return [
        { id: i + 1, boss_list: [{ id: monsterId(figure), pos: [30, 20] as const }], ...awards },
        { id: i + 1, boss_list: around, ...awards },
      ];
    }),
  ),
  table(
    'CFG_ElementBossSmallLayer',
    upTo(3).map((id) => ({ id, show_day: 10, open_day: 10 + 3 * (id - 1), power: 500 * (id - 1) })),
  ),
  list(
    'CFG_ElementBossSmallMapShow',
    THEMES.flatMap((_, i) =>
      upTo(3).map((layer) => ({
        id: i + 1,
        layer,
        drops: [{ ...item(gearId(i, layer)), strong: layer }],
        bosslist: [monsterId(GUARDS[i]!), monsterId(GUARDS[(i + 1) % 5]!)],
      })),
    ),
  ),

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
