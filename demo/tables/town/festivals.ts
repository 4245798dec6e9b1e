import type { RowOf, TableName } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { CostEntry } from '../../../src/config/struct/cells';
import { THING, type ThingName } from '../items/things';
import { weaponId } from '../items/weapons';
import { list, settings, type Table, table, upTo } from '../table';
import { boundDiamonds, coins, diamonds, item, Prop, some } from '../words';
import { monsterId } from '../world/monsters';

// Activities: those of the first days of a server, and the feast that changes its theme.

type Task = RowOf<'CFG_OpenTask'>;
/** Tasks of six types, two steps each. */
const TASKS = [
  ['通关深渊', FuncId.Abyss, 3],
  ['累计充值', FuncId.Shop, 6],
  ['击败首领', FuncId.Boss, 2],
  ['参与竞技', 41, 5],
  ['登录游戏', 0, 1],
  ['通关秘境', FuncId.AbyssNew, 5],
] as const;
const tasksFor = (ticket: ThingName): Task[] =>
  TASKS.flatMap(([name, showwin, cnt], type) =>
    [1, 2].map((step) => ({
      id: 2 * type + step,
      type,
      cnt: cnt * step,
      prob: [item(THING[ticket], 2 * step)],
      desc: `${name}${cnt * step}次`,
      showwin,
    })),
  );

const SQUARES = 24;
const physicsCoins = (count: number) => some(Prop.PhysicCoin, count);

const ofOpening = [
  settings('CFG_OpenServerBase', {
    normal: THING.dice,
    special: THING.goldDice,
    model: [
      [1, 1, 1, 1, 0, 0],
      [3, 1, 1, 1, 0, 0],
    ],
    days: 7,
  }),
  table(
    'CFG_OpenCircle',
    upTo(3).map((id) => ({ id, lib_id: id })),
  ),
  list(
    'CFG_OpenGridLib',
    upTo(3).flatMap((id) =>
      upTo(SQUARES).map((idx) => ({
        id,
        idx,
        awards: [idx % 6 ? coins(200 * id * idx) : item(THING.weaponTicket, id)],
        tag: idx % 6 ? 0 : 1,
      })),
    ),
  ),
  table(
    'CFG_OpenCircleAward',
    upTo(5).map((id) => ({ id, lib_id: id, awards: [boundDiamonds(50 * id)] })),
  ),
  table('CFG_OpenTask', tasksFor('dice')),
  settings('CFG_PhysicBase', {
    func_id: FuncId.PhysicsActivity,
    consume: [item(THING.throwingKnife)],
    model: [[1, 5, 1, 1, 0, 0]],
  }),
  table(
    'CFG_PhysicAward',
    upTo(5).map((id) => ({ id, score: 50 * id, awards: [physicsCoins(50 * id)] })),
  ),
  table(
    'CFG_PhysicGame',
    upTo(25).map((id) => ({ id, score: 2 * id, awards: [physicsCoins(id)] })),
  ),
  table('CFG_PhysicGameTask', tasksFor('throwingKnife')),
  settings('CFG_SoulCelebrationBase', {
    consume: item(THING.soulKey),
    consumeReplace: diamonds(50),
    show_items: [weaponId(14, 8), THING.soulEssence].map((id) => ({ type: Prop.Item, id })),
    func_id: FuncId.SoulActivity,
  }),
  table(
    'CFG_SoulCelebration',
    (
      [
        [1, 0.5, item(weaponId(14, 8))],
        [1, 1.5, item(weaponId(15, 7))],
        [2, 8, item(THING.soulEssence, 5)],
        [2, 10, item(THING.starIron4)],
        [3, 30, item(THING.soulThread, 3)],
        [3, 50, coins(5000)],
      ] as const
    ).map(([show_type, show_pro, award], i) => ({ id: 100 + i + 1, show_type, show_pro, award })),
    ({ id }) => Math.floor(id / 100),
    ({ id }) => id % 100,
  ),
  table('CFG_SoulCelebrationTask', tasksFor('soulKey')),
  settings('CFG_OpenServerBossBase', {
    monster_id: monsterId('toad'),
    show_reward: [diamonds(100), item(THING.luckyBag)],
    tp_id: 42,
  }),
];

// The feast. Its six themes share tables that differ only in their names.

const THEMES = [
  { name: 'Ride', word: '坐骑', thing: 'whistle', func: FuncId.Mount, pray: 'CFG_LAD_PrayLib' },
  { name: 'Pet', word: '宠物', thing: 'petFood', func: FuncId.Pet, pray: 'CFG_LAD_PetPrayLib' },
  { name: 'Treasure', word: '宝藏', thing: 'bossPotion', func: FuncId.AbyssFuben, pray: 'CFG_LAD_TreasureLib' },
  { name: 'Rune', word: '符文', thing: 'gemDrill', func: FuncId.Rune, pray: 'CFG_LAD_RuneLib' },
  { name: 'Diamond', word: '宝石', thing: 'gemTicket1', func: FuncId.Baoshi, pray: 'CFG_LAD_DiamondPrayLib' },
  { name: 'Artifact', word: '神器', thing: 'artifactTicket', func: FuncId.Artifact, pray: 'CFG_LAD_ArtifactPrayLib' },
] as const satisfies readonly { name: string; word: string; thing: ThingName; func: FuncId; pray: TableName }[];
const TABS = [
  ['冲榜', 'LOOP_ACT_RANK_PAGE'],
  ['祈愿', 'LOOP_ACT_PRAY_PAGE'],
  ['礼包', 'LOOP_ACT_GIFT_PAGE'],
  ['消耗', 'LOOP_ACT_CONSUME_PAGE'],
  ['充值', 'LOOP_ACT_REBATE_PAGE'],
] as const;
const BANDS = [
  [1, 1],
  [2, 3],
  [4, 10],
  [11, 50],
] as const;

function feast({ name, word, thing, func, pray }: (typeof THEMES)[number], index: number): readonly Table[] {
  const id = THING[thing];
  const some = (count: number): CostEntry[] => [item(id, count)];
  const number = `00${index + 1}`;
  const steps = upTo(5);
  const ranks = BANDS.map((range, i) => ({
    id: i + 1,
    range,
    rank_min_score: 1000 - 200 * i,
    awards: some(50 - 10 * i),
  }));
  const goals = steps.map((step) => ({ id: step, score: 100 * step, awards: some(5 * step) }));
  const prizes = [
    [1, 500],
    [1, 1500],
    [2, 2000],
    [3, 2500],
    [5, 3500],
  ] as const;
  return [
    table(
      `CFG_LAD_${name}Res`,
      TABS.map(([text, red], i) => ({
        id: i + 1,
        text,
        icon: `tap_common_ionc_00${i + 1}`,
        red,
        bg: `bg_cchd_${number}`,
        desc: `活动期间培养${word}获得积分`,
        params: { funId: [func], title: `txt_cchd_${index + 1}` },
        titleBg: `txt_cchd_${number}`,
        resId: index < 2 ? index + 1 : 0,
      })),
    ),
    settings(`CFG_LAD_${name}Base`, {
      act_name: `${word}盛典`,
      act_icon: `icon_cchd_${index + 1}`,
      act_title_bg: `box_cchd_${number}`,
      rank_desc: `每消耗一个材料，获得10积分。`,
      rank_item_list_show: [{ id, type: Prop.Item, score: 10 }],
      consume_item_list_show: [{ id, type: Prop.Item }],
      pray_consume: [item(THING.wishPaper)],
      pray_awards: some(100),
      pray_award_score: 100,
      act_pray_name: '祈愿积分',
      act_pray_big_model: index < 2 ? index + 1 : 0,
      act_pray_rate_arr: [
        [1, 2],
        [3, 4, 5],
      ],
      show_items: some(1),
    }),
    table(`CFG_LAD_${name}Rank`, ranks),
    table(`CFG_LAD_${name}PrayRank`, ranks),
    table(`CFG_LAD_${name}Reach`, goals),
    table(`CFG_LAD_${name}PrayReach`, goals),
    table(
      pray,
      prizes.map(([count, weight], i) => ({ id: i + 1, award: item(id, count), weight })),
    ),
    table(
      `CFG_LAD_${name}Gift`,
      upTo(3).map((gift) => ({
        id: gift,
        title: `${word}礼包${gift}`,
        bg: 'bg_gift_1',
        rmb: 0,
        consume: [diamonds(100 * gift)],
        old_price: 200 * gift,
        discount: 5,
        awards: some(10 * gift),
        cond: [],
        count: 3,
      })),
    ),
    table(
      `CFG_LAD_${name}Consume`,
      steps.map((step) => ({ id: step, count: 20 * step, awards: some(3 * step), funId: [func] })),
    ),
    table(
      `CFG_LAD_${name}Recharge`,
      steps.map((step) => ({ id: step, money: 30 * step, awards: some(5 * step), funId: [FuncId.Shop] })),
    ),
  ];
}

export const festivals = [...ofOpening, ...THEMES.flatMap(feast)];
