/*
 * Follows whole casts on a field whose clock the tests move by hand. Events are noted with the
 * time at which they happen, so the lists check order and delay together. `testSkills` must run
 * before any cast, as it supplies the settings that the skill numbers stand for.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../../App';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import { TestFight, testSkills } from '../testFight';
import { SkillEffectPlayer } from './view/SkillEffectPlayer';

const [PLAIN, WOUND_UP, LATE_PICTURE, TOO_SHORT, SLOW, SWING] = [1, 2, 3, 4, 5, 6];
const clip = { skillAnimationName: 'attack1' };

testSkills({
  [PLAIN]: [clip, {}],
  [WOUND_UP]: [
    { ...clip, raiseHandTime: 50 },
    { delay: 100, atkFrameBefore: 300 },
  ],
  [LATE_PICTURE]: [clip, { atkFrameEffDelay: 200 }],
  [TOO_SHORT]: [{ ...clip, skillTime: 100 }, { delay: 200 }],
  [SLOW]: [{ cdTime: 5000 }, {}],
  [SWING]: [{ ...clip, actionTime: 600, skillTime: 650 }, {}],
});

let field: TestFight;
beforeEach(() => {
  field = new TestFight();
});
afterEach(() => field.end());

test('a skill goes on cooling down when the hero changes his things', () => {
  // Learning again builds the group anew. The cooldown begun by the cast between the two calls
  // must still be there afterwards.
  const hero = field.hero('1', { x: 0, y: 0 }, true);
  const learn = () => hero.skillLearned.initSkillGroup([[{ id: SLOW, level: 1 }]]);
  learn();
  hero.useSkill(hero.skillLearned.getSkill(SLOW, 1)!, { target: { x: 9, y: 0 } });
  learn();
  expect(hero.skillLearned.getSkill(SLOW, 1)!.cdTime).toBe(App.TimeManager.serverTimeMs + 5000);
});

test('the end of a blow leaves the clip of the next one alone, and no blow is hidden by reeling', () => {
  const hero = field.hero('1', { x: 0, y: 0 }, true);
  const clips: string[] = [];
  const play = hero.playAnim.bind(hero);
  // Notes each clip and then plays it for real, so the timing stays that of the game.
  vi.spyOn(hero, 'playAnim').mockImplementation((name, loop) => {
    clips.push(`${field.now} ${name}`);
    return play(name, loop);
  });
  const swing = () => hero.useSkill(field.skill(SWING), { target: { x: 50, y: 0 } });
  swing();
  field.pass(400);
  hero.hitIng = true;
  swing();
  expect(hero.hitIng).toBe(false);
  // The first blow would end at 600 or 650, in the middle of the second. At 900 the flag must
  // still be set, and 'idle' comes only once, at 1000, which is 600 after the second blow began.
  hero.attackIng = true;
  field.pass(500);
  expect(hero.attackIng).toBe(true);
  field.pass(500);
  expect([clips, hero.attackIng]).toEqual([['0 attack1', '400 attack1', '1000 idle'], false]);
});

// The wind-up adds up: 100 delay and 300 before the strike give 400 for picture and hit, while the
// clip waits only for its own 50. A picture delay holds back the picture alone. In the last row
// the skill ends at 100, before the strike due at 200, so nobody is hit.
test.each([
  ['at once', PLAIN, ['0 attack1', '0 picture', '0 hits 2', '2000 end']],
  ['after its delay and a wind-up', WOUND_UP, ['50 attack1', '400 picture', '400 hits 2', '2000 end']],
  ['before its picture', LATE_PICTURE, ['0 attack1', '0 hits 2', '200 picture', '2000 end']],
  ['nobody, if it is over before', TOO_SHORT, ['0 attack1', '100 end']],
])('a skill strikes %s', (_, skill, moments) => {
  const hero = field.hero('1', { x: 0, y: 0 }, true);
  const enemy = field.monster('2', { x: 50, y: 0 });
  // A second monster farther off; it must not appear among the hits.
  field.monster('3', { x: 500, y: 0 });
  const seen: string[] = [];
  const note = (what: string): void => void seen.push(`${field.now} ${what}`);
  field.onHit((handle) => note(`hits ${handle}`));
  vi.spyOn(SkillEffectPlayer, 'play').mockImplementation(async () => {
    note('picture');
    return null;
  });
  vi.spyOn(hero, 'playAnim').mockImplementation((name) => {
    note(name);
    return 0;
  });
  App.EventManager.addEventListener(SkillEvent.SKILL_RELEASE_END, () => note('end'), field);
  hero.useSkill(field.skill(skill), { target: enemy });
  // Longer than the longest case, which ends at 2000, so anything that came after the end would be
  // noted too.
  field.pass(3000);
  expect(seen).toEqual(moments);
  expect(hero.activeSkills).toEqual([]);
});
