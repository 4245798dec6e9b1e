/*
 * Checks how a hero's build turns into messages to the server. Small config tables, a bag, a held
 * weapon and a socket that records what is sent stand in for the game. The test then changes the
 * book, the bag and the hand step by step, and compares the result of applyBuild and the recorded
 * messages.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { CFG_SkillGrid_Int } from '../../../../config/newCfg/skills/CFG_SkillGrid_Int';
import type { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import { Int64Utils } from '../../../utils/Int64Utils';
import { applyBuild, buildOf, hasWeapon } from './builds';
import { SkillInfo } from './SkillInfo';
import { SkillInfoManager } from './SkillInfoManager';

/** By the kinds of places that they take, in the order in which a build names them. */
const KINDS = [1, 3, 2, 4];
const WEAPON = 50;
const skill = (id: number, skillSonType: number) => ({
  [id]: { 1: { id, level: 1, skillFarType: 3, attsType: 1, skillSonType } },
});
testTables({
  CFG_Skill_Int: Object.assign({}, ...KINDS.map((kind) => skill(10 + kind, kind))),
  CFG_Item_Int: { [WEAPON]: { id: WEAPON, conds: [{ value: 30 }] } },
  CFG_SkillGrid: Object.fromEntries([1, 2, 3, 4].map((id) => [id, { id, type: id, condition: [] }])),
} as never);

/**
 * The place of kind 1 offers two skills; buildOf takes the first, so 99 never turns up in the
 * build.
 */
const hero = {
  weapon: WEAPON,
  skillList: KINDS.map((kind) => (kind === 1 ? [11, 99] : 10 + kind)),
} as never as CFG_Hero;
const book = SkillInfoManager.instance;
const learn = (id: number, grid = 0): void => void book.put(new SkillInfo({ id, lv: 1, grid, flag: 0n } as never));
const copy = (series: string, itemQuality: number, itemConfigId = WEAPON) => ({
  series,
  itemConfigId,
  itemType: 0,
  itemQuality,
});

let bag: object[];
let held: object | null;
const sent: object[] = [];
App.register({
  TimeManager: () => ({ serverTimeMs: 0 }) as never,
  Socket: () => ({ sendBinaryMessage: (message: object) => sent.push(message) }) as never,
  UserController: () =>
    ({ bagInfo: { getAllEquips: () => bag }, heroInfo: { getMainHero: () => ({ acModel: { lv: 30 } }) } }) as never,
  EquipmentManager: () => ({ getWearEqDataByType: () => held }) as never,
});
// The socket keeps pushing into the same array, so it is emptied in place. The book is a singleton
// and would carry skills over to another test.
beforeEach(() => {
  sent.length = 0;
  book.clear();
  [bag, held] = [[], null];
});

test('a build puts what the player has into open places, and the best copy of its weapon into his hand', () => {
  vi.spyOn(CFG_SkillGrid_Int, 'checkAchieve').mockImplementation((place) => place !== 4);
  expect(buildOf(hero).map(({ id }) => id)).toEqual([11, 13, 12, 14]);
  expect([applyBuild(hero), hasWeapon(WEAPON)]).toEqual([false, false]);
  learn(11, 1);
  for (const id of [12, 13, 14]) learn(id);
  // Series 5 has the highest quality but is another weapon. Of the two copies with quality 4 the
  // sort keeps the earlier one first, so 7 is chosen over the held copy of quality 3.
  bag = [copy('5', 9, WEAPON + 1), copy('6', 3), copy('7', 4), copy('8', 4)];
  held = copy('9', 3);
  expect(applyBuild(hero)).toBe(true);
  // Messages follow the order of the places, not that of the build. Skill 11 is already on the bar
  // and place 4 is closed, so neither is sent.
  expect(sent).toMatchObject([
    { grid: 2, skill_id: 12 },
    { grid: 3, skill_id: 13 },
    { series: Int64Utils.parseStruct('7') },
  ]);

  // applyBuild sends requests but leaves the book as it is, so the test plays the server's part
  // and puts 12 into place 2 and 13 into place 3.
  for (const id of [12, 13]) learn(id, id - 10);
  // A copy that is as good stays in his hand, another weapon doesn't.
  held = copy('9', 4);
  expect(applyBuild(hero)).toBe(false);
  // Quality is compared just between copies of the same weapon, so a different one of quality 5
  // still gives way to a copy of quality 4.
  held = copy('9', 5, WEAPON + 1);
  expect(applyBuild(hero)).toBe(true);
});
