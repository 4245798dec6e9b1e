import { AppConfig } from '../../../AppConfig';
import { CFG_SceneNpc_Int } from '../../../config/autoCFG/ConfigInterface';
import { assets } from '../../../engine/assets/Assets';
import type { MapFile } from '../../../engine/assets/tileMap';
import type { Point } from '../../../engine/node/space';
import { windowSize } from '../../../engine/node/windowSize';
import { Bundles } from '../../utils/Bundles';
import type { MapBase } from '../MapBase';

/** How far the camera sees, as a share of the window's size. */
const SIGHT = 0.7;

/**
 * Those who stand around the place where the player arrives come while the ground is still on its way. Else he would see
 * their shadows first, and a dark lamp where a burning one stands. `map` keeps them.
 */
export async function fetchPeople(map: MapBase, tiles: string, arrival: Point): Promise<void> {
  const file = (await assets.load('json', tiles).catch(() => null)) as MapFile | null;
  if (!file) return;
  assets.release('json', tiles);
  if (map.isLoadCancelled()) return; // nobody would give back what it takes now
  const height = file.height * file.tileheight;
  const isNear = ({ x, y }: Point): boolean =>
    Math.abs(x - arrival.x) < windowSize.width * SIGHT && Math.abs(height - y - arrival.y) < windowSize.height * SIGHT;
  for (const { name, properties, ...place } of file.layers.flatMap(({ objects = [] }) => objects)) {
    if (name !== 'npc_task' || !isNear(place)) continue;
    const id = Number(properties?.find((one) => one.name === 'id')?.value);
    const model = CFG_SceneNpc_Int.getOrNull(id)?.model;
    if (!model) continue;
    const folder = `${Bundles.NPC_MODEL}${model}/`;
    const skeleton = `${folder}ske`;
    map.getPrefab(folder + model).catch(() => {}); // whoever shows it hears of it
    const isFigure = assets.bundles.get(AppConfig.getBundleName(skeleton))?.has(skeleton, ['json']);
    if (isFigure) map.getSpineAsset(skeleton).catch(() => {});
  }
}
