/*
 * Checks when growth items show a red dot, what they give and which rows are found, against small
 * tables built here. The tables and services are registered once, as the module loads. The
 * services read owned, money and slots anew at each call, so a test sets its scene by changing
 * those three and then asks the config classes. They are emptied before each test, so no test
 * relies on what another one left behind.
 */
import { beforeEach, expect, test } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { Logger } from '../../../framework/log/Logger';
import type { PlayerRow } from '../../../neighbours';
import { testTables } from '../../autoCFG/testTables';
import type { CostList } from '../../struct/cells';
import { CFG_BuffType_Const as Attr } from '../core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../core/CFG_PropId_Const';
import { FuncId } from '../core/FuncId';
import { CFG_SoulCardStarCfg } from '../equipment/CFG_SoulCardStarCfg';
import { CFG_SuitCfg } from '../equipment/CFG_SuitCfg';
import { CFG_ArtifactItemsEx } from './CFG_ArtifactItemsEx';
import { CFG_CollectionStarEx } from './CFG_CollectionStarEx';
import { CFG_DressUpEx } from './CFG_DressUpEx';
import { CFG_DressUpStarEx } from './CFG_DressUpStarEx';
import { CFG_DiamondStyleEx } from './gems';

const { ADT_Artifact, ADT_CollectionData, ADT_DressUpData } = gameProto.enum_def.ActorDataType;

const cost = (type: number, count: number, id = 0) => [{ type, id, count }];
/**
 * Keys rows by their id, the shape used for tables that are looked up by one key. A later row with
 * the same id would replace the earlier one.
 */
const byId = <Row extends { readonly id: number }>(rows: readonly Row[]) =>
  Object.fromEntries(rows.map((row) => [row.id, row]));
const upTo = (last: number) => Array.from({ length: last }, (_, i) => i + 1);
const attr = (type: number, value: string) => [{ type, value }];
/**
 * Every artifact has its own piece, 300 plus its id, so 301 in the purse pays for artifact 1
 * alone. The formulas are text: a level costs 10*(lv+1) coins, which makes 30 at level 2.
 */
const artifact = (id: number, quality: number, more: object = {}) => ({
  id,
  itemId: 500 + id,
  piece: 300 + id,
  quality,
  suit_id: 42,
  suit_star: [3, 6, 9],
  level_consumes: [{ type: 1, id: 0, count: '10*(lv+1)' }],
  level_attr: attr(9, '#'),
  star_attr: attr(9, '100*#'),
  task_attr1: attr(44, '5+#'),
  task_cnt: 10,
  ...more,
});

// The numbers are chosen so that prices tell rows apart: artifact star n costs 5*n pieces,
// dress-up star n costs 10*n, collectible star n costs n. Artifact 4 is the odd one, with isShow
// set and no suit. Tables found by several keys are nested, one level a key.
testTables({
  CFG_Function: byId([{ id: FuncId.Artifact }, { id: FuncId.Talent }]),
  CFG_ArtifactItems: byId([artifact(1, 1), artifact(2, 3), artifact(3, 3), artifact(4, 2, { isShow: 1, suit_id: 0 })]),
  CFG_ArtifactBase: { level_max: 20, star_max: 10, niubi_id: [71, 72, 73], grid_unlock: [[], [], [{ type: 999 }]] },
  CFG_ArtifactStar: byId(upTo(50).map((id) => ({ id, consumes: 5 * id }))),
  CFG_DressUp: byId([
    { id: 1, type: 1, owner: 9 },
    { id: 2, type: 1, owner: 7 },
    { id: 3, type: 1, owner: 7 },
    { id: 4, type: 2, owner: 7 },
  ]),
  CFG_DressUpStar: upTo(5).map((lv) => ({ id: 1, lv, consume: cost(2, 10 * lv) })),
  CFG_CollectionItems: byId([{ id: 1, type: 0, lv_lib: 1 }]),
  CFG_CollectionLvLib: byId([{ id: 1, consume: [{ type: 3, id: 0, count: '100*lv', round: 50 }] }]),
  CFG_CollectionStar: upTo(11).map((lv) => ({ id: 1, lv, consume: cost(4, lv) })),
  CFG_CollectionBase: { star_lv_limit: 10, lv_max: 100 },
  CFG_DiamondStyle: {
    1: {
      1: {
        id: 1,
        style: [
          [0, 1, 0],
          [1, 1, 1],
        ],
      },
      2: { id: 1, style: [[1]] },
    },
  },
  CFG_SoulCardStar: byId([1, 1, 2, 2, 3].map((attr_cnt, i) => ({ id: i + 1, attr_cnt }))),
  CFG_SoulCardBase: { star_limit: [3, 5] },
  CFG_BuffType: byId([
    { id: 9, name: '攻击' },
    { id: 8, name: '防御' },
  ]),
  CFG_PassiveSkill_Int: byId([{ id: 30, desc: '你会飞。' }]),
  CFG_Suit: {
    5: {
      1: {
        1: {
          id: 5,
          lv: 1,
          idx: 1,
          suit_name: '夜',
          attr: [
            { type: 9, value: 100 },
            { type: Attr.aSoulStealRate, value: 1 },
            { type: 8, value: 50 },
            { type: Attr.aLearnPassiveSkill, value: 30 },
          ],
        },
      },
    },
  },
});
Logger.enable = false;

let owned: Record<number, PlayerRow[]> = {};
let money: Record<number, number> = {};
let slots: Record<number, number> = {};
const own = (kind: number, id: number, lv: number, val: number): void =>
  void (owned[kind] ??= []).push({ id, idx: 0, lv, val });
/**
 * Packs as the player's data does: stars above the low 16 bits, level within them, deeds in lv.
 * Star 5 at level 3 becomes 5*65536+3.
 */
const artifactAt = (id: number, star: number, level: number, deeds = 0): void =>
  own(ADT_Artifact, id, deeds, star * 65536 + level);
// The closures read the variables and not the objects of the moment, so a test may assign a whole
// new owned or money after this call.
App.register({
  UserController: () =>
    ({
      heroInfo: { getMainHero: () => ({ acModel: { getPropValueAsNumber: (id: number) => slots[id] ?? 0 } }) },
    }) as never,
  GlobalFunc: () => ({
    // A price with an id is looked up under that id, one with id 0 under its type, so coins lie at
    // 1 and pieces at 301. Each entry is compared on its own; a currency named twice isn't summed.
    checkIsEnough: (costs: CostList) => [costs.every(({ type, id, count }) => (money[id || type] ?? 0) >= count), 0],
  }),
  ActorDataStrategyFactory: () => ({
    getDataList: (kind) => owned[kind],
    getDataByIdAndIdx: (kind, id) => owned[kind]?.find((row) => row.id === id),
  }),
});

beforeEach(() => {
  [owned, money, slots] = [{}, {}, {}];
});

// Mode 1 follows the pieces and mode 2 the coins. The 99 universal pieces do nothing while no
// artifact is owned, but 5 pieces of artifact 1 pay its first star.
test('an artifact rises when its price is there, by universal pieces only once it is owned', () => {
  const dots = () => [1, 2].map((mode) => CFG_ArtifactItemsEx.checkRedPoint(mode));
  money = { 72: 99, 73: 99, 1: 29 };
  expect(dots()).toEqual([false, false]);
  money[301] = 5;
  expect(dots()).toEqual([true, false]);
  money[301] = 0;
  artifactAt(2, 4, 2);
  expect(dots()).toEqual([true, false]); // 25 universal pieces of its quality, but 30 coins
  money[1] = 30;
  expect(dots()).toEqual([true, true]);
  // The old record has to go first: artifactAt appends, and a lookup by id would still find the
  // earlier row of artifact 2.
  owned = {};
  // Both limits are reached, star 10 and level 20. Star 11 has a row and would cost 55 of the 99
  // universal pieces, so it is the limit that keeps mode 1 dark.
  artifactAt(2, 10, 20);
  expect(dots()).toEqual([false, false]);
});

// Five stars at 100 and level 3 at 1 make 503 of type 9, merged into one entry. The deeds give
// another type and stay apart.
test('an artifact gives what its level, its stars and the deeds add up to', () => {
  artifactAt(1, 5, 3, 35);
  const [first] = owned[ADT_Artifact]!;
  expect(CFG_ArtifactItemsEx.getAttrBaseTotal(1, first!)).toEqual([
    { type: 9, value: 503 },
    { type: 44, value: 24 },
  ]);
  // Without a record the expected value equals that of one star at level 0.
  expect(CFG_ArtifactItemsEx.getAttrBaseTotal(1, null)).toEqual([{ type: 9, value: 100 }]);
  expect(CFG_ArtifactItemsEx.getSuitData(42)).toBe(-1);
  artifactAt(2, 7, 0);
  artifactAt(3, 9, 0);
  expect(CFG_ArtifactItemsEx.getSuitData(42)).toBe(1);
  expect(CFG_ArtifactItemsEx.getListByQuality().map((rows) => rows.map(({ id }) => id))).toEqual([[1], [2, 3]]);
});

// Slots 0 and 1 have no condition, slot 2 asks for something that nobody has here. Once artifact 1
// stands in the first slot, the second is still empty, but no artifact is left for it.
test('an empty battle slot waits for an artifact that stands in none', () => {
  const dots = () => [0, 1, 2].map((slot) => CFG_ArtifactItemsEx.checkFightRedPoint(slot));
  expect(dots()).toEqual([false, false, false]);
  artifactAt(1, 1, 0);
  expect(dots()).toEqual([true, true, false]);
  slots[Prop.ArtifactGrid1] = 1;
  expect(dots()).toEqual([false, false, false]);
});

test('dress-ups stand with their owners, and shine when the next star can be paid', () => {
  // Dress-ups 2 and 3 share owner 7, so only the first of them appears.
  expect(CFG_DressUpEx.getCfg(1).map(({ id }) => id)).toEqual([1, 2]);
  // Owner 7 has 2, 3 and 4, which puts 4 at index 2. Dress-up 1 belongs to another owner and falls
  // back to 0.
  expect([CFG_DressUpEx.getIndex(7, 4), CFG_DressUpEx.getIndex(7, 1)]).toEqual([2, 0]);
  money = { 2: 10 };
  expect(CFG_DressUpStarEx.checkRedPointByType(1)).toBe(false);
  money = { 2: 20 };
  expect(CFG_DressUpStarEx.checkRedPointByType(1)).toBe(true);
  // Star 5 is the last row, so no purse helps. Dress-up 2 has no star rows at all, hence a maximum
  // of 0.
  own(ADT_DressUpData, 1, 5, 0);
  money = { 2: 99 };
  expect([CFG_DressUpStarEx.checkRedPoint(1), CFG_DressUpStarEx.getMaxStar(2)]).toEqual([false, 0]);
});

// Each record is level, then stars. At level 19 the next level costs 2000, so 1999 falls short,
// and with one star the levels stop at 20. The next star then costs 3, which is why 2 isn't
// enough.
test.each([
  ['its first star', null, { 4: 1 }, true],
  ['the next star', [19, 1], { 4: 3 }, true],
  ['no star, but a level', [19, 1], { 3: 2000 }, true],
  ['a level that needs a star first', [20, 1], { 3: 1e6 }, false],
  ['nothing', [19, 1], { 3: 1999, 4: 2 }, false],
])('a collectible can be given %s', (_, record, purse, isRed) => {
  if (record) own(ADT_CollectionData, 1, record[0]!, record[1]!);
  money = purse;
  // The only collectible has type 0, so the second tab stays dark in each case.
  expect([0, 1].map((tab) => CFG_CollectionStarEx.checkRedPoint(tab))).toEqual([isRed, false]);
});

test('milestones, shapes of gems and soul cards are found', () => {
  expect(CFG_CollectionStarEx.getCfg(1, 6).map(({ lv, isActive }) => [lv, isActive])).toEqual([
    [1, true],
    [6, true],
    [11, false],
  ]);
  expect(CFG_DiamondStyleEx.getListById(1)?.map(({ gridCount }) => gridCount)).toEqual([4, 1]);
  // The method is handed to map without its class, so it must not rely on "this". Qualities
  // outside the two limits give 0.
  expect([0, 1, 2, 3].map(CFG_SoulCardStarCfg.getMaxStar)).toEqual([0, 3, 5, 0]);
  // Star 3 is the first whose attr_cnt exceeds 1. No star exceeds 3, and the answer is then 5, the
  // limit of quality 2.
  expect([1, 3].map((count) => CFG_SoulCardStarCfg.getUnlockRandomAttrStar(count, 2))).toEqual([3, 5]);
});

test('a suit says what it gives', () => {
  // The soul steal entry is left out of the text, and the passive skill shows its own description
  // instead of a number.
  expect(CFG_SuitCfg.getSuitDesc(5, 1, 1)).toBe('攻击100,防御50,你会飞。');
  expect([CFG_SuitCfg.getSuitDesc(5, 1, 2), CFG_SuitCfg.getSuitName(5), CFG_SuitCfg.getSuitName(6)]).toEqual([
    '',
    '夜',
    '',
  ]);
});
