/*
 * Checks what keeps a skill from being used: the hold of the skill before it, health, silence, the
 * uses in a dungeon, and the pause that the skills of a weapon share. SkillManager answers for the
 * hold and the conditions, the hero's skillLearned for the groups and their pause. SkillManager is
 * a single instance for all tests, so it is cleared before each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { MapManager } from '../../../map/MapManager';
import type { VoSkill } from '../../../skill/VoSkill';
import type { Unit } from '../../../unit/base/Unit';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import { TestFight, testSkills } from '../testFight';
import { SkillManager } from './SkillManager';

const [LONG, SHORT, FREE, BLOOD, RARE, FIRST, SECOND, THIRD] = [1, 2, 3, 4, 5, 6, 7, 8];

testSkills({
  [LONG]: [{ orSkill: 3000, disableMoveTime: 3000, cdTime: 5000 }],
  [SHORT]: [{ orSkill: 1000, disableMoveTime: 1000, cdTime: -1 }],
  [FREE]: [{ orCd: 1 }],
  [BLOOD]: [{ condition: { type: 1, val: 3000 } }],
  [RARE]: [{ fb_use_limit: 2 }],
  [FIRST]: [{}],
  [SECOND]: [{}],
  [THIRD]: [{}],
});

let field: TestFight;
let hero: Unit;
const gate = SkillManager.instance;
beforeEach(() => {
  field = new TestFight();
  hero = field.hero('1', { x: 0, y: 0 }, true);
  gate.clear();
});
afterEach(() => field.end());

test.each([
  ['a shorter one changes nothing', [LONG, SHORT], 3000],
  ['a longer one counts', [SHORT, LONG], 3500],
])('a skill holds the hero and the next skill: %s', (_, skills, end) => {
  // Collects what the event says, so that listeners are known to hear of the release and not just
  // those who ask the gate.
  const told: boolean[] = [];
  App.EventManager.addEventListener(SkillEvent.SKILL_CAN_USE, (allowed) => told.push(allowed), field);
  for (const [i, skill] of skills.entries()) {
    if (i) field.pass(500);
    hero.useSkill(field.skill(skill), {});
  }
  // 500 ms have passed between the casts, so this stops 20 ms before the end, and the next step
  // goes 20 ms beyond it. A LONG cast at 500 holds until 3500; a SHORT one at 500 would end at
  // 1500 and leaves the 3000 of the first as they are.
  field.pass(end - 500 - 20);
  expect([gate.canMove, gate.canUseSkill]).toEqual([false, false]);
  field.pass(40);
  expect([gate.canMove, gate.canUseSkill, told.at(-1)]).toEqual([true, true, true]);
});

test('others neither cool down nor hold the player', () => {
  // Without the third argument he isn't the player's own hero.
  const other = field.hero('2', { x: 50, y: 0 });
  other.useSkill(field.skill(LONG), {});
  expect([gate.canMove, gate.canUseSkill]).toEqual([true, true]);
});

test('what a skill costs: enough health, and few uses in a dungeon', () => {
  // `silence` gets its value on the next line. That works because the function runs later, when
  // the gate asks for the bit.
  const properties = { hp: 300, maxHp: 1000, getBitStatus: (_: number, bit: number) => bit === silence };
  const silence = gameProto.enum_def.EntityState.esStateSilence;
  App.register({ UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: properties }) } }) as never });
  // The condition of 3000 stands for 30 percent: 300 of 1000 is not enough, as health must be
  // above it, and 301 is.
  expect(gate.checkUseSkillConditions(field.skill(BLOOD))).toBe(false);
  properties.hp = 301;
  expect(gate.checkUseSkillConditions(field.skill(BLOOD))).toBe(true);
  expect(gate.getIsDeBuffDisableSkill()).toBe(true);

  // Both uses are spent, but they count only once the map has an fbId.
  const rare = Object.assign(field.skill(RARE), { useTms: 2 });
  expect(gate.checkFBLimitUseSkillTimes(rare)).toBe(true);
  Object.assign(MapManager.curMap!, { fbId: 7 });
  expect(gate.checkFBLimitUseSkillTimes(rare)).toBe(false);
  expect(gate.checkFBLimitUseSkillTimes(Object.assign(rare, { useTms: 1 }))).toBe(true);
});

test('the blows of a weapon take turns, and share their pause', () => {
  const { skillLearned } = hero;
  const entry = (id: number) => ({ id, level: 1 });
  skillLearned.initSkillGroup([[FIRST, SECOND, THIRD].map(entry), [], [entry(FREE)]]);
  const idsOf = (skills: readonly (VoSkill | null)[]) => skills.map((skill) => skill?.skillId ?? 0);
  expect(idsOf(skillLearned.getLatestSkillGroup())).toEqual([FIRST, 0, FREE]);
  // Asks for the successor of each skill together with the index of its group. THIRD goes back to
  // FIRST, and FREE, alone in group 2, follows itself.
  const turns = [FIRST, SECOND, THIRD, FREE].map((id) => skillLearned.getNextSkill(skillLearned.getSkill(id, 1)!));
  expect(turns.map(([next, group]) => [next?.skillId, group])).toEqual([
    [SECOND, 0],
    [THIRD, 0],
    [FIRST, 0],
    [FREE, 2],
  ]);

  // The pause is 500 ms. FREE has orCd set and isn't held by it; FIRST is held at 490 and free at
  // exactly 500.
  vi.spyOn(CFGGlobalDefine, 'getByKey').mockReturnValue('500');
  const [first, free] = [FIRST, FREE].map((id) => skillLearned.getSkill(id, 1));
  const held = () => [first, free].map((skill) => skillLearned.checkIsInCommonUseSkillCD(skill));
  skillLearned.setLastUseSkillTime();
  field.pass(490);
  expect(held()).toEqual([true, false]);
  field.pass(10);
  expect(held()).toEqual([false, false]);

  // Group 1 was empty until now. The other two keep the skill that is next in them.
  skillLearned.updataSkillGroup(1, entry(RARE));
  expect(idsOf(skillLearned.nextSkillInGroup)).toEqual([FIRST, RARE, FREE]);
});
