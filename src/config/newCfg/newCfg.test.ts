/*
 * Checks the table finders, the star and level rules of skills, and the texts and scores of
 * attributes against one small set of tables. The tables are handed over once while the module
 * loads, before any test runs, and all tests read the same rows. Expected values follow from the
 * numbers in those tables, so changing a row can break a test far below it. Payment and error
 * logging are replaced by mocks in the tests that need them.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../App';
import { Logger } from '../../framework/log/Logger';
import { testTables } from '../autoCFG/testTables';
import { ComAttr } from '../struct/ComAttr';
import { CFG_BuffType_Const } from './core/CFG_BuffType_Const';
import { CFG_LanguageCustomize } from './core/CFG_LanguageCustomize';
import { CFG_AuctionPriceEx } from './equipment/CFG_AuctionPriceEx';
import { CFG_AutoRecycleSetCfg } from './equipment/CFG_AutoRecycleSetCfg';
import { CFG_EquipRandomAttrCfg } from './equipment/CFG_EquipRandomAttrCfg';
import { CFG_EquipRandomSuitCfg } from './equipment/CFG_EquipRandomSuitCfg';
import { CFG_EquipWeaponRefinedCfg } from './equipment/CFG_EquipWeaponRefinedCfg';
import { CFG_EquipWeaponStarAttrCfg } from './equipment/CFG_EquipWeaponStarAttrCfg';
import { CFG_RelicNameCfg } from './equipment/CFG_RelicNameCfg';
import { CFG_MaterialItemEx } from './items/CFG_MaterialItemEx';
import { CFG_MaterialMergeCfg } from './items/CFG_MaterialMergeCfg';
import { StdItemType } from './items/StdItemType';
import { CFG_SkillLevel } from './skills/CFG_SkillLevel';
import { CFG_SkillStar } from './skills/CFG_SkillStar';
import { CFG_ModelHeight } from './units/CFG_ModelHeight';

const byKey = <Row extends object>(rows: readonly Row[], key: (row: Row) => number) =>
  Object.fromEntries(rows.map((row) => [key(row), row]));
const starsOf = (rows: readonly CFG_SkillStar[]) => rows.map(({ level }) => level);

/**
 * Attribute 9 grows by 10 with each level while attribute 5 stays at 3, so differences between
 * stars show one that changes and one that must vanish.
 */
const ladder = (levels: readonly number[]) =>
  byKey(
    levels.map((level) => ({
      id: 1,
      level,
      attr: [
        { type: 9, value: level * 10 },
        { type: 5, value: 3 },
      ],
    })),
    ({ level }) => level,
  );
const oneToTen = Array.from({ length: 10 }, (_, i) => i + 1);

// Tables with two or three keys are nested objects, one depth per key. Ladder 2 has gaps between
// its levels, ladder 3 is shorter than the window of five, and ladder 4 has a row without
// attributes.
testTables({
  CFG_SkillStar_Int: {
    1: ladder(oneToTen),
    2: ladder([2, 4, 6, 8, 10, 12]),
    3: ladder([1, 2, 3]),
    4: { 1: { id: 4, level: 1 } },
  },
  CFG_Skill_Int: {
    12: {
      1: {
        id: 12,
        level: 1,
        name: '火球术',
        skillFarType: 3,
        skillSonType: 4,
        attsType: 2,
        star: 1,
        skillPiece: 40001,
      },
    },
    13: { 1: { id: 13, level: 1, skillFarType: 1, attsType: 0 } },
    14: { 1: { id: 14, level: 1, skillFarType: 1, attsType: 2 } },
  },
  CFG_SkillUpLevel_Int: { 2: { id: 2, max: 100, consume: [{ type: 2005, id: 0, count: '100*lv' }] } },
  CFG_SkillBase: { star_lv_limit: 20 },
  CFG_ModelHeight_Int: { 1: { id: 1, bodyRadius: 30 } },
  CFG_BuffType: byKey(
    [
      { id: 1, showType: 1 },
      { id: 2, showType: 2 },
      { id: 3, showType: 3 },
      { id: 9, showType: 0, scorePoint: 3 },
    ],
    ({ id }) => id,
  ),
  CFG_LanguageCustomize_Int: [{ id: 1, langId: 'condType1' }, { id: 2 }, { id: 3, langId: 'condType12' }],
  CFG_EquipRandomAttr: { 1: { 5: { 9: { id: 10509, min: 10, max: 60 } } } },
  CFG_EquipRandomSuit: byKey(
    oneToTen.slice(0, 9).map((id) => ({ id, suits: [1, 1 + (id % 3)] })),
    ({ id }) => id,
  ),
  CFG_EquipWeaponRefined: byKey(
    [0, 0, 1, 1, 2].map((star_limit, i) => ({ id: i + 1, exp: (i + 1) * 100, star_limit })),
    ({ id }) => id,
  ),
  CFG_EquipWeaponStarAttr: {
    1: {
      1: {
        id: 1,
        star: 1,
        attr: [
          { type: 9, v0: 100, v1: 20 },
          { type: 44, v0: 0, v1: 0 },
        ],
      },
      2: { id: 1, star: 2, attr: [{ type: 44, v0: 5, v1: 0 }] },
    },
  },
  CFG_AutoRecycleSet: {
    1: { id: 1, lv_range: [1, 100], quality: 0 },
    2: { id: 2, lv_range: [101, 200], quality: 3 },
  },
  CFG_RelicName: { 10: { 0: { id: 10, suitId: 0 }, 4: { id: 10, suitId: 4 } }, 11: { 0: { id: 11, suitId: 0 } } },
  CFG_Item_Int: { 7: { id: 7, conds: [{ type: 0, value: 50 }] } },
  CFG_AuctionPrice: byKey(
    [
      { id: 10050, price: [100, 10] },
      { id: 20005, price: [200, 20] },
      { id: 40012, price: [300, 30] },
    ],
    ({ id }) => id,
  ),
  CFG_MaterialItem: [
    { id: 1, struct: [{ id: 1, type: 2 }], source: ['first'] },
    {
      id: 2,
      struct: [
        { id: 1, type: 2 },
        { id: 3, type: 2 },
      ],
      source: ['last'],
    },
  ],
  CFG_MaterialMerge: {
    1: { 1: { id: 1, consumes: [{ id: 8 }] }, 2: { id: 1, consumes: [{ id: 5 }] } },
    4: { 1: { id: 4, consumes: [{ id: 5 }] } },
  },
});

test('stars are shown around the present one, each with what it adds', () => {
  // An omitted window is passed as undefined, which lets the default of five apply.
  const around = (star: number, window?: number) => starsOf(CFG_SkillStar.getAroundFiveStars(1, star, true, window));
  // Star 6 lies at index 5, so five rows start at index 3, which is star 4. At star 10 the start
  // is held back to index 5, so that the window stays full.
  expect([around(1), around(6), around(10), around(6, 4)]).toEqual([
    [1, 2, 3, 4, 5],
    [4, 5, 6, 7, 8],
    [6, 7, 8, 9, 10],
    [4, 5, 6, 7],
  ]);
  // Stars 8 and 10 are equally near to 9. The first of them counts as nearest, so the three rows
  // centre on 8.
  expect(starsOf(CFG_SkillStar.getAroundFiveStars(2, 9, true, 3))).toEqual([6, 8, 10]);
  expect(starsOf(CFG_SkillStar.getAroundFiveStars(3, 1, true))).toEqual([1, 2, 3]);
  // The count is the larger of five and star plus two: 5, 8 and 10.
  expect([3, 6, 8].map((star) => CFG_SkillStar.getAroundStars(1, star, true).length)).toEqual([5, 8, 10]);

  const [first, second, third] = CFG_SkillStar.getAroundStars(1, 2, true);
  // The first star has none before it and shows its full values. The second shows 20 − 10 = 10 for
  // attribute 9, and attribute 5 drops out because 3 − 3 is 0.
  expect([first?.descAttr, second?.descAttr]).toEqual([
    [
      { type: 9, value: 10 },
      { type: 5, value: 3 },
    ],
    [{ type: 9, value: 10 }],
  ]);
  expect(CFG_SkillStar.getAroundStars(4, 1, true)[0]?.descAttr).toEqual([]);
  // A star that is reached has isLock true, despite the name; isNew marks just the present one.
  expect([second, third].map((row) => [row?.isLock, row?.isNew])).toEqual([
    [true, true],
    [false, false],
  ]);
});

test('a skill can be raised up to the limit of its stars, if the player can pay', () => {
  const cfg_skillLevelInfo = CFG_SkillLevel.getOrThrow(12);
  // Stands in for the check of what the player owns; the first element of its answer decides.
  const canPay = vi.fn((_costs: unknown): readonly [boolean] => [true]);
  App.register({ GlobalFunc: () => ({ checkIsEnough: canPay }) as never });
  const canRaise = (skillLv: number) => CFG_SkillLevel.upLvIsEnough({ skillLv, skillStar: 2, cfg_skillLevelInfo }, 2);
  const canGainStar = (skillStar: number) =>
    CFG_SkillLevel.upStarIsEnough({ skillLv: 1, skillStar, cfg_skillLevelInfo });
  // With two stars the limit is 20 * (2 + 1) = 60, below the curve's 100. Level 59 can still rise
  // and 60 can't.
  expect([59, 60].map(canRaise)).toEqual([true, false]);
  // The price is that of the level to be reached: 100 * 60 = 6000. Level 60 fails at the limit
  // before any payment check, so this call from level 59 stays the last.
  expect(canPay).toHaveBeenLastCalledWith([{ type: 2005, id: 0, count: 6000 }]);
  // The ladder has ten stars. From 9 the next would be the last, which isn't marked.
  expect([0, 8, 9].map(canGainStar)).toEqual([true, true, false]);
  canPay.mockReturnValue([false]);
  expect([canRaise(1), canGainStar(0)]).toEqual([false, false]);

  const ids = (rows: readonly CFG_SkillLevel[]) => rows.map(({ id }) => id);
  // Without a tab or type, 12 passes as a growth skill and 13 because its attsType equals the
  // default 0; 14 meets neither condition.
  expect(ids(CFG_SkillLevel.getSkillsByFarType())).toEqual([12, 13]);
  expect(ids(CFG_SkillLevel.getSkillsByFarType(4))).toEqual([12]);
});

test('attributes read as the table says', () => {
  const texts = [
    [1, 1250],
    [1, 10000],
    [1, 5],
    [2, 12345],
    [3, 1500],
    [9, 9999.6],
    [9, 123456],
    [99, 1],
  ] as const;
  // Type 99 has no row and gives an empty text. 9999.6 becomes 10K, so it is rounded before being
  // shortened, while 123456 is cut to 123.45K, not rounded up.
  expect(texts.map(([type, value]) => ComAttr.formatValue(type, value))).toEqual([
    '12.5%',
    '100%',
    '0.05%',
    '1.23',
    '1.5',
    '10K',
    '123.45K',
    '',
  ]);
  expect(ComAttr.getName(CFG_BuffType_Const.aLearnActiveSkill, 12)).toBe('火球术');
  // The value 200 times the row's scorePoint 3.
  expect(ComAttr.toComAttrArray([{ type: 9, value: 200 }])[0]?.getScore()).toBe(600);
});

test('equipment finders', () => {
  const log = vi.spyOn(Logger, 'error').mockReturnValue();
  expect(CFG_EquipRandomAttrCfg.getRandomAttrCfg(1, 5, 9)?.max).toBe(60);
  const missing = [
    CFG_EquipRandomAttrCfg.getRandomAttrCfg(2, 5, 9),
    CFG_EquipRandomAttrCfg.getRandomAttrCfg(1, 6, 9),
    CFG_EquipRandomAttrCfg.getRandomAttrCfg(1, 5, 8),
  ];
  expect(missing).toEqual([null, null, null]);
  // A missing first or second key is logged; a missing third key returns null silently.
  expect(log.mock.calls).toEqual([['找不到showType:2'], ['找不到品质:6']]);

  expect(CFG_EquipRandomSuitCfg.getAllSuitIdsByEequipType(1)).toEqual([1, 2, 3]);
  // The method is passed unbound, which works because it refers to its class by name and not
  // through this.
  expect([0, 1, 2, 2, 0].map(StdItemType.getBagType)).toEqual([0, 1, 1, 1, 0]);
  expect([0, 1].map((star) => CFG_EquipWeaponRefinedCfg.getLimitRefineMaxLv(star))).toEqual([2, 4]);
  // The exp values are totals: 250 passes 100 and 200. Read as separate steps, two levels would
  // need 300.
  expect([50, 250].map((added) => CFG_EquipWeaponRefinedCfg.getCanUpLv(0, added))).toEqual([0, 2]);
  // Level 3 adds v1 twice: 100 + 2 * 20 = 140. Attribute 44 comes to 0 and must be left out, since
  // array lengths have to match too.
  expect(CFG_EquipWeaponStarAttrCfg.getStarBaseAttr(1, 1, 3)).toMatchObject([{ type: 9, value: 140 }]);
  // Attribute 44 is listed at star 1 with 0 and so counts from star 2. Attribute 7 is in no row
  // and yields 2, the highest star here.
  expect([44, 9, 7].map((type) => CFG_EquipWeaponStarAttrCfg.getAttrUnlockStar(1, type))).toEqual([2, 1, 2]);
  expect([50, 250].map((level) => CFG_AutoRecycleSetCfg.getInfoByLevel(level)?.id)).toEqual([1, 2]);
  expect(CFG_AutoRecycleSetCfg.getQualityList()).toEqual([3]);
  expect([CFG_RelicNameCfg.getIdxs(10, 4), CFG_RelicNameCfg.getIdxs(11, 4), CFG_RelicNameCfg.getIdxs(12, 0)]).toEqual([
    [0, 1],
    [1, -1],
    [-1, -1],
  ]);
  const relic = { id: 7, itemQuality: 5, blessLv: 0, suitId: 12 };
  // Rows 10050, 20005 and 40012 add up: 50 comes from the item's conds, 5 from its quality, 12
  // from its suit.
  expect(CFG_AuctionPriceEx.getAuctionPriceRange(relic)).toEqual([600, 60]);
  expect(CFG_AuctionPriceEx.getPriceByType({ ...relic, id: 0, itemQuality: 0, suitId: 0 }, 1)).toEqual([1, 0]);
});

test('element equipment knows its element, slot and bag', () => {
  // Each element takes 14 kinds: 22 opens the first, 49 is slot 13 of the second and 50 opens the
  // third. Bags run on from 10 by element. Kind 16 has a bag of its own yet is no equipment, as
  // soul cards are.
  expect(
    [16, 22, 49, 50, 92, 1015].map((kind) => [
      StdItemType.getElementEquipType(kind),
      StdItemType.getElementEquipIndex(kind),
      StdItemType.getBagType(kind),
      StdItemType.isEquip(kind),
    ]),
  ).toEqual([
    [0, -1, 6, false],
    [1, 0, 10, true],
    [2, 13, 11, true],
    [3, 0, 12, true],
    [0, -1, 3, false],
    [0, -1, 3, false],
  ]);
});

test('other finders', () => {
  expect(CFG_ModelHeight.getOrNull(1)).toMatchObject({ hpHeight: 140, bodyRadius: 30 });
  // The whole text must match, so 1 doesn't find condType12. Type 3 finds nothing although a row
  // has id 3.
  expect([1, 12, 3].map((type) => CFG_LanguageCustomize.findInCondType(type)?.id)).toEqual([1, 3, undefined]);
  expect(CFG_MaterialItemEx.getInfo(1, 2)).toEqual(['last']);
  // Item 5 is used in groups 1 and 4, and the later group wins. Item 9 is used nowhere and gives
  // [0, 0].
  expect([5, 8, 9].map((item) => CFG_MaterialMergeCfg.getGroupIdByItemId(item))).toEqual([
    [4, 0],
    [1, 0],
    [0, 0],
  ]);
});
