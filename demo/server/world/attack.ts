import { gameProto } from '#proto';
import type { Attack } from '../../tables/fight/beasts';
import { BUFF } from '../../tables/fight/buffKinds';
import { rankRow } from '../strength';
import type { Hero } from './Hero';
import { distance, Line, type Place, towards } from './Line';
import type { Monster } from './Monster';
import type { Scene } from './Scene';
import { extentOf, isInside } from './shapes';
import { strike } from './strike';

/** A player sees the light end a moment later, and the server hears of his last step a moment later still. */
const GRACE_MS = 60;
/** Pixels beside the way of a shot that still touch a body. */
const BODY = 45;
const SHOT_STEP_MS = 100;
const BURN_MS = 450;
/** Between places that light up at once. */
const GAP = 20;
const SPREAD = 320;
const FULL_TURN = 360;

/** The direction from one place to another as messages carry it: whole degrees clockwise from up. */
const directionTo = (from: Place, to: Place): number =>
  (Math.round((Math.atan2(to.x - from.x, to.y - from.y) * 180) / Math.PI) + FULL_TURN) % FULL_TURN;
/** Counter-clockwise from the right. */
const radians = (direction: number): number => ((90 - direction) * Math.PI) / 180;

/** One place is where the hero stands, the others lie around it. */
function scatter({ ground }: Scene, middle: Place, { places, shape }: Attack): Place[] {
  const spots = [middle];
  const gap = 2 * extentOf(shape) + GAP;
  for (let tries = 0; spots.length < places && tries < 200; tries++) {
    const [angle, far] = [Math.random() * 2 * Math.PI, gap + Math.random() * (SPREAD - gap)];
    const spot = { x: Math.round(middle.x + Math.cos(angle) * far), y: Math.round(middle.y + Math.sin(angle) * far) };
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
      .map((step) => direction + (step * DENSITY) / far)
      .map((angle) => ({
        x: Math.round(from.x + Math.cos(angle) * far),
        y: Math.round(from.y + Math.sin(angle) * far),
      }))
      .filter((place) => isInside(shape, from, direction, place)),
  );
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
  const { x, y } = from;
  const { handle } = monster;
  // The light has to lie where the blow will fall.
  if (attack.isAnnounced) monster.tell(gameProto.s_sync_entity_postion_4, { handle, cur_x: x, cur_y: y });
  monster.tell(gameProto.s_monster_use_skill_3, {
    handle,
    // Who sees the hero a little farther on would light up other ground.
    target: attack.isAnnounced ? 0 : aim.handle,
    skill_id: attack.skill,
    pixel_x: x,
    pixel_y: y,
    dir,
    poslist: pictures.map((spot) => ({ pos_x: spot.x, pos_y: spot.y })),
  });

  const hit = (isHit: (place: Place) => boolean, percent: number, at: number): boolean => {
    if (monster.isDead || monster.scene !== scene) return false;
    const heroes = [...scene.heroes].filter((hero) => hero.canBeHurt(at) && isHit(hero.place(at)));
    for (const hero of heroes) hurt(monster, hero, attack, percent, at);
    return heroes.length > 0;
  };

  if (attack.way === 'shot') {
    const end = {
      x: x + Math.cos(direction) * extentOf(attack.shape),
      y: y + Math.sin(direction) * extentOf(attack.shape),
    };
    const step = (attack.speed * SHOT_STEP_MS) / 1000;
    const fly = (at: number, place: Place): void => {
      const next = towards(place, end, step);
      const way = new Line(place, next);
      const isOver = hit((hero) => way.distanceTo(hero) < BODY, 100, at) || !distance(next, end);
      if (!isOver && scene.ground.isFree(next)) scene.later(at + SHOT_STEP_MS, (then) => fly(then, next));
    };
    return scene.later(now + attack.blow, (at) => fly(at, from));
  }

  const isIn = (place: Place): boolean =>
    (!attack.isAnnounced && distance(from, place) < BODY) ||
    (spots.length
      ? spots.some((spot) => isInside(attack.shape, spot, 0, place))
      : isInside(attack.shape, from, direction, place));
  const percent = attack.isAnnounced ? 100 * rankRow(monster.rank).strikes : 100;
  const full = now + attack.blow;
  scene.later(full + GRACE_MS, (at) => hit(isIn, percent, at));
  for (let burnt = BURN_MS; burnt <= attack.burns; burnt += BURN_MS)
    scene.later(full + GRACE_MS + burnt, (at) => hit(isIn, 100, at));
  if (attack.leap) {
    const [start, time] = attack.leap;
    scene.later(now + start, (at) => !monster.isDead && monster.slide(spots[0]!, time, at));
  }
}

/** Poison does half of its work afterwards. */
const POISON_SHARE = 0.5;

function hurt(monster: Monster, hero: Hero, { effect, gift }: Attack, percent: number, now: number): void {
  const isPoison = gift?.buff === BUFF.poison;
  hero.tellAll(gameProto.s_entity_beattack_5, { handle: hero.handle, skillEff_Id: effect });
  const damage = strike(monster, hero, { percent: isPoison ? percent * POISON_SHARE : percent, effect }, now);
  if (!damage || !gift?.buff || !gift.seconds || hero.isDead) return;
  hero.buffs.add(gift.buff, gift.seconds, Math.ceil(damage / gift.seconds), monster, now);
}
