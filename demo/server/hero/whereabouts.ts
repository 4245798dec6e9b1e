import { roleOf } from '../../residents/cast';
import { readJourney } from '../../tables/journey';
import { Prop } from '../../tables/words';
import { LANDS } from '../../tables/world/scenes';
import type { Scene } from '../above';
import { type Actor, keep } from '../accounts/Accounts';
import { EPOCH_MS, serverSeconds } from '../clock';
import { propertyOf } from './body';
import { playerOf } from './presence';
import { isHere } from './residents';

/** The lands, and from which level on somebody hunts there. */
const HUNTS = Object.entries(LANDS).map(([land, scene]) => {
  const levels = readJourney('monsters').filter((monster) => monster.land === land);
  return { scene, from: Math.min(...levels.map(({ level }) => Number(level))) };
});

/** The scene where a hero is now. Residents whom nobody sees hunt in the land that suits them. */
export function sceneOf(actor: Actor, inSight: readonly (Scene | null | undefined)[] = []): number {
  const scene = playerOf(actor)?.hero.scene ?? inSight.find((one) => one?.bodies.has(actor.id));
  if (scene) return scene.id;
  const level = propertyOf(actor, Prop.CREATURE_LEVEL);
  return HUNTS.findLast(({ from }) => from <= level)?.scene ?? LANDS.forest;
}

const HALF_HOUR = 1800;
const LONGEST = 7 * 86_400;

const farewellOf = keep('farewell', () => ({ at: 0 }));
export const noteFarewell = (actor: Actor): void => void (farewellOf(actor).at = serverSeconds());

/** When somebody who isn't there left, in the server's seconds. */
export function awaySince(actor: Actor): number {
  const role = roleOf(actor.account.name);
  if (!role) return farewellOf(actor).at || actor.createdAt;
  let at = serverSeconds();
  for (const end = at - LONGEST; at > end && !isHere(role, EPOCH_MS + at * 1000); ) at -= HALF_HOUR;
  return at;
}
