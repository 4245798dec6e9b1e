/*
 * Plays short fights with made-up skills and checks who is hit, in which order, and that no bullet
 * is left over. The set-up puts a bare node in place of each loaded picture, so bullets fly
 * without any assets. `pass` drives the fight, pending promises and the stage in small equal
 * steps. Hits are gathered by handle in one list, which is emptied after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import type { Point } from '../../../../engine/node/space';
import { BoxCollider } from '../../../../engine/physics/BoxCollider';
import { EffectSingleCase } from '../../../../framework/animator-effect/EffectSingleCase';
import { UserController } from '../../../control/UserController';
import { MapManager } from '../../../map/MapManager';
import type { Unit } from '../../../unit/base/Unit';
import { TestFight, testSkills } from '../testFight';
import { BulletManager } from './BulletManager';
import { bodiesIn, columnAt } from './bodies';

/**
 * Values for `selectType`: the second is for a skill whose effect starts from a hit.
 */
const [AIMED, AFTER_HIT] = [2, 4];
const circle = { type: 1, val1: 400 };
/**
 * A skill's row and its one effect. `more` comes last, so it can replace the defaults, as
 * `scattering` does with `selectType`.
 */
const shot = (dmgType: number, effect: string, more: object = {}) =>
  [
    { skillTime: 9000, atkRange: 900 },
    { dmgType, effect, selectType: AIMED, rangeWay: circle, ...more },
  ] as const;
const bolt = { bulletModel: 'bolt', skillSound: '', hitSound: '', hitModel: '', keepDir: 0, skew: 0 };

/**
 * A skill's id is its place in this list, from 1 on, but its bullet's row is the first number of
 * the effect's text. So `homing`, `bouncing`, `scattering` and `aimless` all use row 3.
 */
const SKILLS = {
  volley: shot(7, '1#1#5#1#5#2'),
  piercing: shot(7, '2#1#1#1#0#0'),
  homing: shot(7, '3#1#1#3#0#0'),
  boomerang: shot(7, '2#0#1#6#0#0'),
  thrown: shot(7, '4#0#1#2#0#0'),
  jumping: shot(6, '5#1'),
  bouncing: shot(97, '3#3'),
  scattering: shot(99, '3', { selectType: AFTER_HIT }),
  circling: shot(5, '6#100#1#0#0#0'),
  returning: shot(98, '7#180#0'),
  braking: shot(7, '8#1#1#1#0#0'),
  aimless: shot(7, '3#1#1#1#0#0'),
} as const;
type Name = keyof typeof SKILLS;
const names = Object.keys(SKILLS) as Name[];
// `parameter` is a range or a time, as `vanishType` has it. Row 6 circles for 2900 milliseconds at
// a round a second, so it ends shortly before a fourth pass at its start.
testSkills(Object.fromEntries(names.map((name, i) => [i + 1, SKILLS[name]])), {
  CFG_SkillBullet_Int: {
    1: { ...bolt, id: 1, vanishType: 0, parameter: 400, bulletExpression: '20#0' },
    2: { ...bolt, id: 2, vanishType: 1, parameter: 250, bulletExpression: '20#0' },
    3: { ...bolt, id: 3, vanishType: 5, parameter: 3000, bulletExpression: '20#0#720#0' },
    4: { ...bolt, id: 4, vanishType: 2, parameter: 0, bulletExpression: '300#0' },
    5: { ...bolt, id: 5, vanishType: 4, parameter: 3000, bulletExpression: '20#0' },
    6: { ...bolt, id: 6, vanishType: 3, parameter: 2900, bulletExpression: '360#0' },
    7: { ...bolt, id: 7, vanishType: 1, parameter: 400, bulletExpression: '20#0#720#0' },
    8: { ...bolt, id: 8, vanishType: 1, parameter: 250, bulletExpression: '20#-30' },
  },
});

let field: TestFight;
let layer: Node;
const hits: string[] = [];
beforeEach(() => {
  field = new TestFight();
  field.onHit((handle) => hits.push(handle));
  // Under the stage's root, so that `stage.step` reaches the layer and the bullets in it.
  layer = stage.root.addChild(MapManager.curMap!.entityLayer);
  vi.spyOn(EffectSingleCase.instance, 'show').mockImplementation(async (_name, parent, { pos }) => {
    const node = parent!.addChild(new Node('bullet'));
    node.setPosition(pos!.x, pos!.y);
    node.active = false;
    return node;
  });
});
afterEach(() => {
  // Bullets go first, while the field still stands, since their end may set off something in the
  // fight.
  BulletManager.instance.clear();
  field.end();
  stage.clear();
  hits.length = 0;
});

function tall(unit: Unit): Unit {
  Object.assign(unit.node.addComponent(BoxCollider), { width: 40, height: 60, offsetY: 30 });
  return unit;
}
const bullets = (): Node[] => layer.children.filter(({ name }) => name === 'bullet');

/**
 * Steps of 20 milliseconds, rounded up: 50 pass as 60. The wait between fight and stage lets a
 * picture that was just asked for arrive before the bullets move.
 */
async function pass(milliseconds: number): Promise<void> {
  for (let passed = 0; passed < milliseconds; passed += 20) {
    field.pass(20);
    await Promise.resolve();
    stage.step(0.02);
  }
}

/** In a row, the target first in the list but not always nearest; the last one stands beyond most ranges. */
const places: readonly Point[] = [
  { x: 200, y: 0 },
  { x: 100, y: 0 },
  { x: 350, y: 0 },
];

// The hero is '1', and the monsters at 200, 100 and 350 are '2', '3' and '4'. So `piercing`, with
// its range of 250, meets '3' before '2' and never comes to '4'. `braking` slows from 20 by 30 a
// second and turns after two thirds of a second: '2' is hit once, because it hasn't let go of him
// when it turns, but '3' is hit again on the way back.
test.each<[Name, string, string[]]>([
  ['volley', 'hits the first in its way, and nobody more often than it may', ['3', '3']],
  ['piercing', 'flies through everybody as far as it reaches', ['3', '2']],
  ['homing', 'touches only its target', ['2']],
  ['boomerang', 'hits on its way there and back, and is caught', ['3', '2', '2', '3', '1']],
  ['thrown', 'comes down on its target', ['2']],
  ['jumping', 'goes on to the next, as often as it may', ['3', '2']],
  ['bouncing', 'comes back when everybody was hit', ['2', '3', '4', '2']],
  ['scattering', 'hits everybody but its target', ['3', '4']],
  ['circling', 'hits at each pass', ['3', '3', '3']],
  ['returning', 'ends at its caster', ['2', '3', '1']],
  ['braking', 'flies back before its range ends', ['3', '2', '3']],
])('%s: a bullet that %s', async (name, _, expected) => {
  const hero = tall(field.hero('1', { x: 0, y: 0 }, true));
  const enemies = places.map((place, i) => tall(field.monster(String(i + 2), place)));
  // All aim at '2', though '3' stands nearer: this tells bullets that hit whoever is in their way
  // from those that seek their target.
  hero.useSkill(field.skill(names.indexOf(name) + 1), { target: enemies[0] });
  await pass(3500);
  expect(hits).toEqual(expected);
  expect([bullets(), BulletManager.instance.getBulletByParams(1, names.indexOf(name) + 1)]).toEqual([[], []]);
});

test('a bullet that vanishes with its target ends at once if it has none', async () => {
  const hero = tall(field.hero('1', { x: 0, y: 0 }, true));
  const skill = names.indexOf('aimless') + 1;
  hero.useSkill(field.skill(skill), { target: tall(field.monster('2', places[2]!)) });
  await pass(60);
  const [bullet] = BulletManager.instance.getBulletByParams(1, skill);
  // The bullet is under way by now. Without a target `hasNoAim` holds, and 40 milliseconds are
  // enough for the next step to notice.
  bullet!.casting.target = null;
  await pass(40);
  expect(bullets()).toEqual([]);
});

test('bullets of others are unseen if the player hides what others do', async () => {
  const { userInfo } = UserController.getInstance();
  vi.spyOn(userInfo, 'unshowOtherSkillEffect', 'get').mockReturnValue(true);
  field.hero('1', { x: 0, y: 0 }, true);
  const other = tall(field.hero('2', { x: 0, y: 0 }));
  const enemy = tall(field.monster('3', places[2]!));
  for (const hero of [field.unit('1'), other])
    hero.useSkill(field.skill(names.indexOf('piercing') + 1), { target: enemy });
  await pass(60);
  // Both bullets exist, and only the other hero's is transparent.
  expect(bullets().map(({ opacity }) => opacity)).toEqual([255, 0]);
});

test('the end of the map ends all bullets, and what they set off in the end shoots no more', async () => {
  const hero = tall(field.hero('1', { x: 0, y: 0 }, true));
  const enemy = tall(field.monster('2', places[0]!));
  const skill = names.indexOf('volley') + 1;
  hero.useSkill(field.skill(skill), { target: enemy });
  await pass(60);
  const [bullet] = BulletManager.instance.getBulletByParams(1, skill);
  // Shoots again from within the end of a bullet.
  const told = vi.fn(() => hero.useSkill(field.skill(skill), { target: enemy }));
  bullet!.setOnCastingCallback(told);
  // Meanwhile `isClearing` makes `load` refuse. Otherwise each new bullet would join the map that
  // is being looped over, and be ended in its turn.
  BulletManager.instance.clear();
  expect(told).toHaveBeenCalledExactlyOnceWith(bullet!.end);
  await pass(20);
  expect([bullets(), BulletManager.instance.getBulletByParams(1, skill)]).toEqual([[], []]);

  const column = columnAt(places[0]!.x);
  // At 200 he stands in column 1, from 128 to 256. Clearing the bullets leaves the bodies of the
  // last step in place.
  expect(bodiesIn(column).map(({ unit }) => unit)).toEqual([enemy]);
  // The end of the layer also ends its BulletFlights, which forgets the bodies.
  layer.destroy(); // whoever stood there isn't kept in memory
  await pass(20);
  expect(bodiesIn(column)).toEqual([]);
});
