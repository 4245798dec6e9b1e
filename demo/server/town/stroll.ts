import { PLANS } from '../../maps/lands';
import { rule } from '../../residents/cast';
import { TOWNS } from '../accounts/homeServers';
import { chance } from '../hero/residents';
import { Comrade } from '../world/Comrade';
import { arrivalOf } from '../world/Ground';
import type { Hero } from '../world/Hero';
import { distance, Line, type Place } from '../world/Line';
import { isTaken } from '../world/population';
import { type Scene, VILLAGE } from '../world/Scene';
import type { Town } from './Town';

/** They take turns so often. */
const TURN_MS = 1_800_000;
/** Pixels from where players arrive: there they are met, and each finds a place of his own. */
const AROUND = 900;
const APART = 230;
/** Nobody hides townspeople, nor walks over their feet. */
const [WIDTH, HEIGHT] = [130, 200];
const BESIDE = 90;
const [SHORTEST, LONGEST] = [150, 450];
/** Chance, each second, that somebody who stands goes on. */
const RESTLESS = 0.03;
const TRIES = 40;

const peopleIn = ({ ground }: Scene): readonly Place[] =>
  PLANS.get(VILLAGE)!
    .all('person')
    .map(({ x, y }) => ground.middle(x, y));

/** Where somebody could stand, without hiding anybody. */
function isFree(town: Town, scene: Scene, place: Place, own?: Comrade): boolean {
  const { ground, heroes } = scene;
  const isNear = ({ line }: Comrade | Hero): boolean => distance(line.to, place) < APART;
  return (
    distance(place, arrivalOf(VILLAGE)) <= AROUND &&
    // In a crowd most places fail by this.
    ![...heroes].some(isNear) &&
    ![...town.comrades.values()].some((one) => one !== own && isNear(one)) &&
    ground.hasRoom(place) &&
    ground.isSafe(place) &&
    !isTaken(ground, VILLAGE, place) &&
    !peopleIn(scene).some(({ x, y }) => Math.abs(x - place.x) < WIDTH && Math.abs(y - place.y) < HEIGHT)
  );
}

/** A place somewhere around another. Null where all is full. */
function find(town: Town, middle: Place, near: number, far: number, suits: (place: Place) => boolean): Place | null {
  for (let i = 0; i < TRIES; i++) {
    const [angle, length] = [town.luck() * 2 * Math.PI, near + Math.sqrt(town.luck()) * (far - near)];
    const place = {
      x: Math.round(middle.x + Math.cos(angle) * length),
      y: Math.round(middle.y + Math.sin(angle) * length),
    };
    if (suits(place)) return place;
  }
  return null;
}

/** A few of those who are there stand about in the village of their town, and now and then take a few steps. */
export function stroll(town: Town, now: number): void {
  for (const server of TOWNS) {
    const village = town.server.world.scene(VILLAGE, { server })!;
    if (!village.heroes.size) continue;
    const strollers = [...town.comrades.values()].filter(
      ({ isFollowing, actor }) => !isFollowing && actor.server === server,
    );
    change(town, village, server, now, strollers);
    walk(town, village, now, strollers);
  }
}

/** Others come, and some go. */
function change(town: Town, scene: Scene, server: number, now: number, strollers: readonly Comrade[]): void {
  const turn = Math.floor(now / TURN_MS);
  const order = (id: number): number => chance('stroll', id, turn);
  const wanted = town.there
    .filter(({ role }) => role.town === server)
    .sort((a, b) => order(a.role.id) - order(b.role.id))
    .slice(0, rule('stroll')[0]);
  // Who went along with somebody may have been left in another land.
  for (const one of strollers)
    if (one.scene !== scene || !wanted.some(({ actor }) => actor === one.actor)) {
      town.comrades.delete(one.handle);
      one.scene?.remove(one);
    }
  for (const { actor } of wanted) {
    if (town.comrades.has(actor.id)) continue;
    const place = find(town, arrivalOf(VILLAGE), 0, AROUND, (spot) => isFree(town, scene, spot));
    if (!place) continue;
    const comrade = new Comrade(actor, place);
    town.comrades.set(actor.id, comrade);
    scene.add(comrade);
  }
}

function walk(town: Town, scene: Scene, now: number, strollers: readonly Comrade[]): void {
  const { ground } = scene;
  const people = peopleIn(scene);
  for (const one of strollers) {
    if (one.scene !== scene || one.line.timeLeft(now) || town.luck() > RESTLESS) continue;
    const from = one.place(now);
    const isClear = (to: Place): boolean =>
      ground.isClear(from, to) && people.every((person) => new Line(from, to).distanceTo(person) >= BESIDE);
    const to = find(town, from, SHORTEST, LONGEST, (spot) => isFree(town, scene, spot, one) && isClear(spot));
    if (to) one.stroll(to, now);
  }
}
