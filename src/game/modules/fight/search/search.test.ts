/*
 * Checks which units a search returns and in what order, who counts as friend or foe among heroes,
 * and how ranges grow. Each test gets a new field with the player as unit 1 at the origin.
 * Searches go through `RoleSelector` with real units on that field, and results are compared as
 * handles, so a wrong order fails just as a wrong unit does. The last test needs no search: it
 * checks the numbers that describe a shape before one is made.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { UserController } from '../../../control/UserController';
import { FightUtils } from '../../../skill/FightUtils';
import { SearchCondition, SearchParam } from '../../../skill/SearchParam';
import { SkillRangeWay, SkillTargetType } from '../../../skill/SkillEnums';
import type { Unit } from '../../../unit/base/Unit';
import { MonsterType } from '../../../unit/PlayerType';
import { TestFight, testSkills } from '../testFight';
import { getChargeScaleFactor } from './effectScale';
import { RoleSelector } from './RoleSelector';

const { pk_Peace, pk_All, pk_Guild, pk_Team, pk_Cross } = gameProto.enum_def.PkMode;
const { Friend, Enemy } = SkillTargetType;

const [FAN, ARM] = [1, 2];
// The fan opens 60 degrees and is 150 long. The arm starts at turn 0 with step 0, which makes it a
// single lane, 20 wide and 150 long.
testSkills({
  [FAN]: [{}, { rangeWay: { type: 3, val1: 60, val2: 150 } }],
  [ARM]: [{}, { rangeWay: { type: 4, val1: 0, val2: 0, val3: 20, val4: 150 } }],
});
let field: TestFight;
let player: Unit;
beforeEach(() => {
  field = new TestFight();
  player = field.hero('1', { x: 0, y: 0 }, true);
});
afterEach(() => field.end());

/**
 * Gives the handles in the order found. No result at all reads 'nobody', while an empty list reads
 * as an empty string, so the two can be told apart. Priority targets are ignored unless a test
 * passes false.
 */
const find = (more: Partial<SearchParam>, ignorePriority = true): string =>
  RoleSelector.search(
    Object.assign(new SearchParam(player), { rangeArgs: [SkillRangeWay.Circle, 100], limitNum: 9 }, more),
    ignorePriority,
  )
    ?.map(({ data }) => data.handler)
    .join(' ') ?? 'nobody';

test('who is found, and who comes first', () => {
  // The handles are 2 to 6 in this order, so `far` is 2, `near` 3, `weak` 4, `gone` 5 and `ghost`
  // 6.
  const [far, near, weak, gone, ghost] = [90, 10, 50, 300, 20].map((x, i) => field.monster(String(i + 2), { x, y: 0 }));
  weak!.data.setHp(5);
  far!.data.setHp(20);
  far!.data.setHpMax(20);
  // The ghost stands at 20, well inside the circle of 100, yet it appears in none of the results
  // below: this state keeps it from being found.
  ghost!.data.acModel.setBitStatus(Prop.CREATURE_STATE, gameProto.enum_def.EntityState.esStateSuperman, true);
  expect([gone!.data.handler, find({}), find({ limitNum: 1 }), find({ limitNum: 0 })]).toEqual(['5', '3 4 2', '3', '']);
  expect(find({ condition: SearchCondition.lowestHp1 })).toBe('4 2 3');
  expect(find({ condition: SearchCondition.farthest })).toBe('2 4 3');
  expect(find({ condition: SearchCondition.death })).toBe('nobody');
  // Scale 4 stretches the radius from 100 to 400, which takes in `gone` at 300. `near` is left out
  // by name, so `weak` comes first.
  expect(find({ excludeUnit: [near!], scale: 4 })).toBe('4 2 5');
  expect(find({ skillTargetType: Friend, excludeSelf: false })).toBe('1');

  // As a boss `far` moves ahead of nearer units, and with a limit of 1 it takes the only place.
  // Sorting by priority therefore has to come before the cut.
  Object.assign(far!.data, { subType: MonsterType.BOSS });
  vi.spyOn(UserController.getInstance().userInfo, 'priorityTargetChecked', 'get').mockReturnValue(true);
  expect([find({}, false), find({ limitNum: 1 }, false)]).toEqual(['2 3 4', '2']);
});

// `own` and `other` each hold a team and then a guild, where 0 means none. `sides` lists the
// relations that must hold, friend before enemy, and can hold both or neither.
test.each<[string, mode: number, own: number[], other: number[], sides: SkillTargetType[]]>([
  ['in peace nobody is an enemy', pk_Peace, [0, 0], [0, 0], []],
  ['a team holds together in every mode', pk_All, [7, 0], [7, 0], [Friend]],
  ['against all', pk_All, [0, 5], [0, 5], [Enemy]],
  ['a guild holds together', pk_Guild, [0, 5], [0, 5], [Friend]],
  ['against other guilds', pk_Guild, [0, 5], [0, 6], [Enemy]],
  ['a team against others', pk_Team, [7, 0], [8, 0], [Enemy]],
  ['without a team there are no enemies', pk_Team, [0, 0], [8, 0], []],
  ['between servers', pk_Cross, [7, 0], [7, 0], [Friend, Enemy]],
])('heroes: %s', (_, mode, own, other, sides) => {
  const stranger = field.hero('2', { x: 0, y: 0 });
  player.data.setAttr(Prop.PkMode, mode);
  [player, stranger].forEach((unit, i) => {
    const [team, guild] = i ? other : own;
    unit.data.setAttr(Prop.TeamId, team!);
    unit.data.setAttr(Prop.GuildId, guild!);
  });
  expect([Friend, Enemy].filter((side) => RoleSelector.checkPKMode('1', stranger, side))).toEqual(sides);
});

test('a shape around the caster himself has a direction of its own', () => {
  const [above, right] = [
    { x: 0, y: 90 },
    { x: 90, y: 0 },
  ].map((place, i) => field.monster(String(i + 2), place));
  // Caster and target are one unit, so no direction lies between them. The fan then opens to the
  // right and the arm points up, matching the fallbacks in `isInShape`.
  const hits = (skill: number) =>
    RoleSelector.searchBySkill(skill * 10, player, player, field.skill(skill), player.position);
  expect([hits(FAN), hits(ARM)]).toEqual([[right], [above]]);
});

test('shapes grow with whoever uses them, and with a charge', () => {
  player.data.setAttr(Prop.CREATURE_AddAtkDis, 50);
  player.data.setAttr(Prop.CREATURE_AtkDisAddRate, 2000);
  const grown = (...shape: number[]) => FightUtils.getRangeWayBySkillEffect(player, { getRangeWay: () => shape });
  // The flat 50 is added first, then the rate of 2000 in 10000: (300 + 50) * 1.2 = 420. A
  // rectangle's width grows in proportion to its length, 60 * 540 / 400 = 81. Openings, turns and
  // the width of arms stay as they are.
  expect(grown(SkillRangeWay.Circle, 300)).toEqual([1, 420, 0, 0, 0, 0]);
  expect(grown(SkillRangeWay.Rect, 60, 400)).toEqual([2, 81, 540, 0, 0, 0]);
  expect(grown(SkillRangeWay.Rect, 60)).toEqual([2, 60, 60, 0, 0, 0]);
  expect(grown(SkillRangeWay.FanShaped, 90, 300)).toEqual([3, 90, 420, 0, 0, 0]);
  expect(grown(SkillRangeWay.MultiRect, 0, 90, 20, 300, 1)).toEqual([4, 0, 90, 20, 420, 1]);

  // A full charge takes 2000 ms. 500 ms is 25 percent and stays in the first band, 1000 ms is
  // exactly 50 and already in the second, and 2500 ms is 125, which the last band takes because it
  // has no upper end.
  const charged = (time: number) => getChargeScaleFactor('2000#400', '0#0#0|50#0.2#0.1|100#0.5#0.3', time);
  expect([500, 1000, 2500].map(charged)).toEqual([
    [1, 1],
    [1.2, 1.1],
    [1.5, 1.3],
  ]);
  expect(getChargeScaleFactor('', '', 500)).toEqual([1, 1]);
});
