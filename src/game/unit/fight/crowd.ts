import { UserController } from '../../control/UserController';
import { MapManager } from '../../map/MapManager';
import type { Unit } from '../base/Unit';

/** Pixels from the player's hero within which others fight beside him. */
const BESIDE = 500;
/** So many of them are seen in full light. */
const FEW = 2;
const LEAST_LIGHT = 0.3;
/** Of the body of somebody who stands before him. */
const VEILED = 90;
/** Half as wide as two bodies. */
const WIDTH = 70;

const othersNear = (hero: Unit): readonly Unit[] =>
  (MapManager.curMap?.otherPlayerList ?? []).filter((one) => one.isValidUnit() && hero.getDistance(one) < BESIDE);

/**
 * How bright the pictures of a cast are. The more fight beside the player's hero, the paler is what each of the others does:
 * together they would hide him, and the warnings on the ground.
 */
export const lightOf = (caster: Unit): number =>
  UserController.getInstance().userInfo.isOfOthers(caster) ? lightOfOthers() : 1;
export function lightOfOthers(): number {
  const hero = MapManager.curMap?.mainPlayer;
  return hero ? Math.max(LEAST_LIGHT, Math.min(1, FEW / othersNear(hero).length)) : 1;
}

/** In a crowd one sees the player's hero through those who stand before him. */
export function lookThrough(hero: Unit): void {
  const isCrowd = othersNear(hero).length > FEW;
  const { x, y } = hero.node;
  for (const { node, body } of MapManager.curMap?.otherPlayerList ?? []) {
    if (!body?.isValid) continue;
    const below = y - node.y;
    const isBefore = isCrowd && Math.abs(node.x - x) < WIDTH && below > 0 && below < hero.getBodyHeight();
    body.opacity = isBefore ? VEILED : 255;
  }
}
