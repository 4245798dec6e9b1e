import { gameProto } from '#proto';
import type { Attack } from '../../tables/fight/beasts';
import { BUFF } from '../../tables/fight/buffKinds';
import { rankRow } from '../hero/strength';
import type { Hero } from './Hero';
import { distance, Line, type Place, towards } from './Line';
import type { Monster } from './Monster';
import type { Scene } from './Scene';
import { extentOf, isInside, quarterOf } from './shapes';
import { strike } from './strike';

/** A player sees the light end a moment later, and the server hears of his last step a moment later still. */
const GRACE_MS = 60;
/** Nobody steps out of a bite. It counts with the tick that is nearest to its sound. */
const HALF_TICK_MS = 50;
/** Pixels beside the way of a shot that still touch a body. */
const BODY = 45;
const SHOT_STEP_MS = 100;
const BURN_MS = 450;
/** Between places that light up at once. */
const GAP = 20;
const SPREAD = 420;
const FULL_TURN = 360;

/** The direction from one place to another as messages carry it: whole degrees clockwise from up. */
const directionTo = (from: Place, to: Place): number =>
  (Math.round((Math.atan2(to.x - from.x, to.y - from.y) * 180) / Math.PI) + FULL_TURN) % FULL_TURN;
/** Counter-clockwise from the right. */
const radians = (direction: number): number => ((90 - direction) * Math.PI) / 180;

const ahead = ({ x, y }: Place, direction: number, pixels: number): Place => ({
  x: Math.round(x + Math.cos(direction) * pixels),
  y: Math.round(y + Math.sin(direction) * pixels),
});

/** One place is where the hero stands, the others lie around it. */
function scatter({ ground }: Scene, middle: Place, { places, shape }: Attack): Place[] {
  const spots = [middle];
  const gap = 2 * extentOf(shape) + GAP;
  for (let tries = 0; spots.length < places && tries < 200; tries++) {
    const spot = ahead(middle, Math.random() * 2 * Math.PI, gap + Math.random() * (SPREAD - gap));
    if (ground.isFree(spot) && spots.every((one) => distance(one, spot) >= gap)) spots.push(spot);
  }
  return spots;
}

/** Places that fill a lane or a fan, about this far from each other. */
const DENSITY = 150;
function fill(shape: Attack['shape'], from: Place, direction: number): Place[] {
  const length = extentOf(shape);
  const rows = Math.round(length / DENSITY);
  return Array.from({ length: rows }, (_, row) => ((row + 0.7) * length) / rows).flatMap((far) =>
    [-2, -1, 0, 1, 2]
      .map((step) => ahead(from, direction + (step * DENSITY) / far, far))
      .filter((place) => isInside(shape, from, direction, place)),
  );
}

/** Pixels between a hero and who has leapt at him: on top of him, it would hide him. */
const LANDS_BESIDE = 230;
function besideOf({ x, y }: Place, from: Place, { ground }: Scene): Place {
  const side = from.x < x ? -1 : 1;
  const places = [side, -side].map((way) => ({ x: x + way * LANDS_BESIDE, y: y + 30 }));
  return places.find((place) => ground.isFree(place)) ?? { x, y };
}

/** One attack on its way. */
interface Course {
  readonly monster: Monster;
  readonly attack: Attack;
  readonly scene: Scene;
  readonly from: Place;
  /** In radians. */
  readonly direction: number;
  /** Those that light up. */
  readonly spots: readonly Place[];
}

/** Begins an attack. Everybody sees it; who is still in its way when its time has come is hit. */
export function launch(monster: Monster, attack: Attack, aim: Hero, now: number): void {
  const scene = monster.scene!;
  const from = monster.place(now);
  const to = aim.place(now);
  const dir = directionTo(from, to);
  const direction = radians(dir);
  const spots = attack.way === 'places' ? scatter(scene, to, attack) : [];
  const pictures = attack.isFilled ? fill(attack.shape, from, direction) : spots;
  const { handle } = monster;
  // The light has to lie where the blow will fall.
  if (attack.isAnnounced) monster.tell(gameProto.s_sync_entity_postion_4, { handle, cur_x: from.x, cur_y: from.y });
  monster.tell(gameProto.s_monster_use_skill_3, {
    handle,
    // Who sees the hero a little farther on would light up other ground.
    target: attack.isAnnounced ? 0 : aim.handle,
    skill_id: attack.skill,
    pixel_x: from.x,
    pixel_y: from.y,
    dir,
    poslist: pictures.map(({ x, y }) => ({ pos_x: x, pos_y: y })),
  });
  const course = { monster, attack, scene, from, direction, spots };
  if (attack.way === 'shot') shoot(course, now + attack.blow);
  else fall(course, now + attack.blow);
  if (!attack.leap) return;
  const [start, time] = attack.leap;
  const end = besideOf(spots[0]!, from, scene);
  scene.later(now + start, (at) => !monster.isDead && monster.slide(end, time, at));
}

/** The blow, and what burns after it. */
function fall(course: Course, full: number): void {
  const { attack, scene, from, direction, spots, monster } = course;
  const isIn = (place: Place): boolean => {
    if (spots.length) return spots.some((spot) => isInside(attack.shape, spot, 0, place));
    if (attack.safe?.includes(quarterOf(from, place))) return false;
    const isTouched = !attack.isAnnounced && distance(from, place) < BODY;
    return isTouched || isInside(attack.shape, from, direction, place);
  };
  const percent = attack.isAnnounced ? 100 * rankRow(monster.rank).strikes * attack.force : 100;
  const time = full + (attack.isAnnounced ? GRACE_MS : -HALF_TICK_MS);
  scene.later(time, (at) => hit(course, isIn, percent, at));
  for (let burnt = BURN_MS; burnt <= attack.burns; burnt += BURN_MS)
    scene.later(time + burnt, (at) => hit(course, isIn, 100, at));
}

/** A shot flies until it meets a body, a wall or its end. */
function shoot(course: Course, start: number): void {
  const { attack, scene, from, direction } = course;
  const length = extentOf(attack.shape);
  const end = ahead(from, direction, length);
  const fly = (at: number, place: Place): void => {
    const next = towards(place, end, (attack.speed * SHOT_STEP_MS) / 1000);
    const way = new Line(place, next);
    const isOver = hit(course, (hero) => way.distanceTo(hero) < BODY, 100, at) || !distance(next, end);
    if (!isOver && scene.ground.isFree(next)) scene.later(at + SHOT_STEP_MS, (then) => fly(then, next));
  };
  scene.later(start, (at) => fly(at, from));
}

/** Hits all heroes in some places; true if there is one. What a dead monster has begun comes to nothing. */
function hit(
  { monster, attack, scene }: Course,
  isThere: (place: Place) => boolean,
  percent: number,
  now: number,
): boolean {
  if (monster.isDead || monster.scene !== scene) return false;
  const heroes = [...scene.heroes].filter(
    (hero) => hero.wasIn(scene, now) && hero.canBeHurt(now) && isThere(hero.place(now)),
  );
  for (const hero of heroes) hurt(monster, hero, attack, percent, now);
  return heroes.length > 0;
}

/** Poison does half of its work afterwards. */
const POISON_SHARE = 0.5;

function hurt(monster: Monster, hero: Hero, { effect, gift }: Attack, percent: number, now: number): void {
  const isPoison = gift?.buff === BUFF.poison;
  const damage = strike(monster, hero, { percent: isPoison ? percent * POISON_SHARE : percent, effect }, now);
  if (!damage) return;
  hero.tellAll(gameProto.s_entity_beattack_5, { handle: hero.handle, skillEff_Id: effect });
  if (gift?.buff && gift.seconds && !hero.isDead && !isSpared(monster, hero, gift.buff, now))
    hero.buffs.add(gift.buff, gift.seconds, Math.ceil(damage / gift.seconds), monster, now);
}

/** Only monsters of late lands take hold of heroes. */
const HOLDS_FROM_LEVEL = 50;
/** Whoever was possessed has his peace for so long. */
const PEACE_MS = 60_000;
const possessedAt = new WeakMap<Hero, number>();
function isSpared({ kind }: Monster, hero: Hero, buff: number, now: number): boolean {
  if (buff !== BUFF.pulled && buff !== BUFF.possessed) return false;
  if (kind.level < HOLDS_FROM_LEVEL) return true;
  if (buff === BUFF.pulled) return false;
  if (now < (possessedAt.get(hero) ?? Number.NEGATIVE_INFINITY) + PEACE_MS) return true;
  possessedAt.set(hero, now);
  return false;
}
