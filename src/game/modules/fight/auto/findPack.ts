import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { CELL } from '../../map/model/goTo';
import { placeOf, suitingHunts } from '../../task/model/goOn';

/** The nearest pack of this land that suits the hero. All lines of a land have the same ones. */
export function findPack({ x, y }: Point): Point | null {
  const mapOf = (scene: number): string | undefined => CFG_Scene.getOrNull(scene)?.mapResource;
  const here = mapOf(MapManager.curMapId);
  const far = (place: Point): number => Math.hypot(place.x - x, place.y - y);
  const [nearest] = suitingHunts()
    .map(({ id }) => placeOf(id)!)
    .filter(({ scene_id }) => mapOf(scene_id) === here)
    .map((place) => ({ x: place.x * CELL, y: (place.y + 0.5) * CELL }))
    .sort((a, b) => far(a) - far(b));
  return nearest ?? null;
}
