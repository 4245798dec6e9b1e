/*
 * Plays fights on a World whose clock is the shared variable now, so time passes only where a test
 * adds to it, and each test goes on from the time the last one left. The first two send a client's
 * messages through ask; the others call launch on a monster directly. Each monster a test adds has
 * its think emptied, so that it does nothing on its own. What counts afterwards is health, answers
 * and the bodies in the scene.
 */
import { expect, test } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { MONSTERS } from '../../art/world/cast/numbers';
import { fight } from '../../tables/fight';
import { mannerOf } from '../../tables/fight/beasts';
import { rowsOf } from '../../tables/table';
import { monsterId } from '../../tables/world/monsters';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import { skillRow } from '../hero/skillBook';
import { wornOf } from '../hero/worn';
import { ask, testPlayer } from '../testPlayer';
import { launch } from './attack';
import { GroundSpell } from './GroundSpell';
import { type Place, towards } from './Line';
import { KINDS, Monster } from './Monster';
import { VILLAGE } from './Scene';
import { TICK_MS, World } from './World';

const FOREST = 2;
/** Nobody is there. */
const CLEARING: Place = { x: 2000, y: 2000 };
let now = 1e6;

const EFFECTS = new Map(rowsOf(fight, 'CFG_SkillEffect_Int').map((row) => [row.id, row]));
/**
 * An effect comes before those it leads to, at any depth. The field may hold one id or a list,
 * which flat evens out, and a zero is dropped. An id without a row throws, and a circle of effects
 * would never end.
 */
const effectsOf = (ids: readonly number[]): number[] =>
  ids.flatMap((id) => [id, ...effectsOf([EFFECTS.get(id)!.subEffect].flat().filter(Boolean))]);
const HELPS = [1, 2];

const healthOf = ({ actor }: Player): number => propertyOf(actor, Prop.CREATURE_HP);

test('every skill of heroes and pets is accepted, and hits or helps', () => {
  const world = new World(() => now);
  let result: unknown;
  const player = testPlayer(world, (name, fields) => {
    if (name === 's_start_use_skill_2') result = fields.result;
  });
  const { hero, actor } = player;
  const scene = world.scene(FOREST)!;
  world.travel(player, scene, CLEARING);
  const target = new Monster(KINDS.get(monsterId('boneking'))!, { x: CLEARING.x + 80, y: CLEARING.y });
  scene.add(target);
  target.think = () => {};

  // Skills that follow another one are left out, and so are ids from 600 to 700, both included.
  const plain = rowsOf(fight, 'CFG_Skill_Int').filter(({ id, before_id }) => !before_id && (id < 600 || id > 700));
  const book = actor.memory.get('skillBook') as { skills: { id: number; flag: number }[] };
  wornOf(actor).pieces.get(0)!.bullets = 100;
  const wrong: unknown[] = [];
  // The second round takes only skills with an ex_id. The client still names the plain id there,
  // and flag 2 in the book picks the advanced one, whose row gives the effects and the wait.
  for (const advanced of [false, true])
    for (const { id, ex_id } of advanced ? plain.filter((row) => row.ex_id) : plain) {
      const skill = skillRow(advanced ? ex_id : id)!;
      book.skills = [{ id, flag: advanced ? 2 : 0 }];
      now += 60_000;
      // Starting at 500 health, any healing shows as more than 500, just as any hit shows as less
      // than the target's 1e6.
      hero.change({ [Prop.CREATURE_HP]: 500, [Prop.CREATURE_MP]: 100 });
      target.health = 1e6;
      // Success is a falsy result, so this text makes a skill that gets no answer count as wrong.
      result = 'no answer';
      const heard = ask(player, 'c_start_use_skill_2', { skill_id: id });
      now += skill.orSkill;
      for (const range_idx of effectsOf(skill.effectList)) {
        const { dmgType, targetType } = EFFECTS.get(range_idx)!;
        // Effects that help name the hero himself as the one struck, all others the monster,
        // though the place sent is the monster's in both cases.
        const handle = HELPS.includes(targetType) || dmgType === 14 ? hero.handle : target.handle;
        const place = { pos_x: CLEARING.x + 80, pos_y: CLEARING.y };
        heard.push(...ask(player, 'c_damage_entity_3', { skill_id: id, range_idx, handle, ...place }));
      }
      world.tick();
      const hasWorked = target.health < 1e6 || healthOf(player) > 500 || heard.includes('s_send_buff_list_1');
      if (result || !hasWorked) wrong.push([skill.id, result]);
    }
  expect(wrong).toEqual([]);
});

test('what a cast leaves on the ground strikes whoever stands in it, until it is over', () => {
  const world = new World(() => now);
  const player = testPlayer(world);
  const { hero } = player;
  world.travel(player, world.scene(FOREST)!, CLEARING);
  const scene = hero.scene!;
  const [inside, outside] = [80, 600].map((aside) => {
    const monster = new Monster(KINDS.get(monsterId('boneking'))!, { x: CLEARING.x + aside, y: CLEARING.y });
    monster.think = () => {};
    scene.add(monster);
    return monster;
  });
  const fire = [...EFFECTS.values()].find(({ dmgType }) => dmgType === 34)!;
  const skill = rowsOf(fight, 'CFG_Skill_Int').find(({ effectList }) => effectList.includes(fire.id))!;
  hero.casts.begin(skill, CLEARING, 1, now);
  // Counted after the cast has begun, so that the one new body can come only from the damage
  // message.
  const before = scene.bodies.size;
  const place = { pos_x: CLEARING.x, pos_y: CLEARING.y };
  ask(player, 'c_damage_entity_3', { skill_id: skill.id, range_idx: fire.id, ...place }, 2);
  expect(scene.bodies.size).toBe(before + 1);
  const blows = new Set<number>();
  for (const end = now + 5000; now < end; now += TICK_MS) {
    world.tick();
    // A set keeps each health once, so ticks without a blow add nothing: nine different values are
    // expected within the five seconds.
    blows.add(inside!.health);
  }
  expect([blows.size, outside!.health]).toEqual([9, outside!.strength.health]);
  expect([...scene.bodies.values()].some((body) => body instanceof GroundSpell)).toBe(false);
});

const ATTACKS = Object.keys(MONSTERS).flatMap((name) => {
  const figure = name as keyof typeof MONSTERS;
  const { usual, strong } = mannerOf(figure);
  return [usual, ...strong].map((attack) => [figure, attack] as const);
});
test('whoever stays is hit by every attack of every monster, and whoever leaves the light is not', () => {
  const world = new World(() => now);
  const player = testPlayer(world);
  const { hero } = player;
  world.travel(player, world.scene(FOREST)!, CLEARING);
  const scene = hero.scene!;
  // Those who live here already could strike the hero too, and spoil the measured loss.
  for (const body of scene.bodies.values()) if (body instanceof Monster) scene.remove(body);
  const right = (pixels: number): Place => ({ x: CLEARING.x + pixels, y: CLEARING.y });
  const losses = ATTACKS.map(([figure, attack]) => {
    const monster = new Monster(KINDS.get(monsterId(figure))!, CLEARING);
    monster.think = () => {};
    scene.add(monster);
    // How much health an attack takes from a hero who starts 80 pixels to the right. Health is set
    // anew each time, so calls don't add up. He goes toward the end only if the attack is
    // announced, and the ticks run 600 ms past the blow.
    const lossAt = (end: Place): number => {
      hero.put(right(80));
      hero.change({ [Prop.CREATURE_HP]: 1e6, [Prop.CREATURE_MAXHP]: 1e6 });
      launch(monster, attack, hero, now);
      for (const over = now + attack.blow + 600; now < over; now += TICK_MS) {
        if (attack.isAnnounced) hero.put(towards(right(80), end, 1e4));
        world.tick();
      }
      // What a blow leaves on him must not cost health in the next measurement.
      hero.buffs.clear();
      return 1e6 - healthOf(player);
    };
    // An attack with a safe place is also tried from close by, 100 pixels to the left and 100
    // down.
    const away = [right(800), ...(attack.safe ? [{ x: CLEARING.x - 100, y: CLEARING.y + 100 }] : [])];
    const isFollowed = attack.isAnnounced && away.some((end) => lossAt(end) > 0);
    const result = [figure, attack.skill, lossAt(right(80)) > 0, isFollowed];
    scene.remove(monster);
    return result;
  });
  // Whatever remains names the figure and the skill that missed someone who stayed, or struck
  // someone who left.
  expect(losses.filter(([, , isHit, isFollowed]) => !isHit || isFollowed)).toEqual([]);
});

test('a blow that falls while nobody is there strikes nobody who comes later', () => {
  const world = new World(() => now);
  const player = testPlayer(world);
  const { hero } = player;
  const scene = world.scene(FOREST)!;
  world.travel(player, scene, CLEARING);
  const monster = new Monster(KINDS.get(monsterId('toad'))!, CLEARING);
  monster.think = () => {};
  scene.add(monster);
  const hits = [0, 5000].map((away) => {
    launch(monster, mannerOf('toad').usual, hero, now);
    if (away) world.travel(player, world.scene(VILLAGE)!, CLEARING);
    // No tick runs while he is away, so the blow is long overdue when he returns. With 0 he stays,
    // and the same attack must hit.
    now += away;
    if (away) world.travel(player, scene, CLEARING);
    // Read only after his return, so that nothing the journey does to his health counts as a hit.
    const before = healthOf(player);
    for (const end = now + 1500; now < end; now += TICK_MS) world.tick();
    return healthOf(player) < before;
  });
  expect(hits).toEqual([true, false]);
});
