/*
 * Casts effects that strike several times or jump from one unit to the next, and compares the
 * moments and handles of the blows. Each skill gets its settings in testSkills under an id from 1
 * to 8, and a fresh field serves each test. The big table at the end runs the skills against the
 * same row of monsters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SkillDamageType as Kind } from '../../../../skill/SkillEnums';
import { TestFight, testSkills } from '../../testFight';

/**
 * Effect ids follow from these numbers: skill 3 has the effects 30 and 31, skill 4 has 40 and 41.
 * Whoever renumbers the skills must change effectList and subEffect too.
 */
const [FLURRY, CUT, TICKS, LAYERS, CHAIN, FROM_TARGET, HEALING, BOND] = [1, 2, 3, 4, 5, 6, 7, 8];
/**
 * Longer than the 5000 ms that the table lets pass, so a row of blows ends by the effect itself.
 * CUT has 600 instead, and loses the blows at 750 and 1000.
 */
const time = { skillTime: 10_000 };
/**
 * Five blows over 1000 ms, the first at once, leave four gaps of 250.
 */
const flurry = { dmgType: Kind.MultiDamage, effect: '1#1000#5' };
const at = { selectType: 4, rangeWay: { type: 1, val1: 20 } };

testSkills({
  [FLURRY]: [time, flurry],
  [CUT]: [{ skillTime: 600 }, flurry],
  [TICKS]: [
    { ...time, effectList: [30] },
    { dmgType: Kind.TimerExcuteSubEff, effect: '3000#1000', atkFrameBefore: 500, subEffect: 31 },
    at,
  ],
  [LAYERS]: [
    { ...time, effectList: [40] },
    { dmgType: Kind.ExecuteSubEffByBuffOverlay, effect: '7#3#200', subEffect: 41 },
    at,
  ],
  [CHAIN]: [
    { ...time, lockTarget: 1 },
    { dmgType: Kind.PassDamage, effect: '1#200#2' },
  ],
  [FROM_TARGET]: [time, { dmgType: Kind.PassDamage, effect: '1#200#2#1', rangeWay: { type: 1, val1: 150 } }],
  [HEALING]: [time, { dmgType: Kind.PassDamage, effect: '1#200#2', targetType: 2 }],
  [BOND]: [
    { ...time, lockTarget: 1 },
    { dmgType: Kind.LinkBar, effect: '1' },
  ],
});

let field: TestFight;
beforeEach(() => {
  field = new TestFight();
});
afterEach(() => field.end());

test.each([
  ['struck by the chain', CHAIN],
  ['bound by the spell', BOND],
])('who is %s of a monster reels', (_, skill) => {
  const monster = field.monster('1', { x: 0, y: 0 });
  const hero = field.hero('2', { x: 50, y: 0 }, true);
  const reel = vi.spyOn(hero, 'onBeAttack');
  monster.useSkill(field.skill(skill), { target: hero });
  field.pass(100);
  expect(reel).toHaveBeenCalledOnce();
});

/** The hero stands at 0, and his enemies to the right of him, 90 pixels from each other: 2 at 50 is his target. */
test.each([
  ['strikes five times in a second', FLURRY, ['0: 2', '250: 2', '500: 2', '750: 2', '1000: 2']],
  ['strikes no more when the skill is over', CUT, ['0: 2', '250: 2', '500: 2']],
  [
    'strikes at each tick, and sets off another one there',
    TICKS,
    ['500: 2', '500: 2', '1500: 2', '1500: 2', '2500: 2', '2500: 2', '3500: 2', '3500: 2'],
  ],
  ['happens once for three of seven layers', LAYERS, ['0: 2', '200: 2']],
  ['jumps from the target to two others', CHAIN, ['0: 2', '0: 3', '200: 4']],
  ['begins its chain at the target, and spares him', FROM_TARGET, ['0: 3', '0: 4', '200: 5']],
  ['that heals begins with the caster', HEALING, ['0: 1']],
])('an effect %s', (_, skill, expected) => {
  const hero = field.hero('1', { x: 0, y: 0 }, true);
  // Handles start at 2: monster 2 stands at 50, 3 at 140, 4 at 230 and 5 at 320.
  for (const [i, x] of [50, 140, 230, 320].entries()) field.monster(String(i + 2), { x, y: 0 });
  // Seven layers, whichever buff is asked for. Three are needed for one blow, so seven give two,
  // and the layer left over gives none.
  vi.spyOn(hero.data, 'getBuff').mockReturnValue({ getBuffOverlay: () => 7 } as never);
  const hits: string[] = [];
  field.onHit((handle) => hits.push(`${field.now}: ${handle}`));
  hero.useSkill(field.skill(skill), { target: field.unit('2') });
  field.pass(5000);
  expect(hits).toEqual(expected);
});
