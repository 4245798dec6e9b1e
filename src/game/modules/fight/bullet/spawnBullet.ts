/*
 * Looks up a bullet by its id in BulletManager, loads its picture into the map's entity layer,
 * then ties the two together through a BulletComp and hands that to the BulletFlights of the
 * node's parent.
 */
import { EffectSingleCase } from '../../../../framework/animator-effect/EffectSingleCase';
import { MapManager } from '../../../map/MapManager';
import { Bundles } from '../../../utils/Bundles';
import type { EffectBullet } from '../report/ISkillReport';
import { BulletComp } from './BulletComp';
import { BulletFlights } from './BulletFlights';
import { BulletManager } from './BulletManager';

/** Shows a bullet on the map, which lets it fly. One without a picture would never end: it ends at once. */
export async function spawnBullet({ addto, bullet: id }: EffectBullet): Promise<void> {
  const { instance: bullets } = BulletManager;
  const bullet = bullets.getBullet(id);
  if (!bullet) return;
  if (!addto) return bullets.removeBullet(bullet);
  const options = { pos: bullet.start, angle: bullet.keepDirection ? 0 : bullet.moveAngle, active: 0 };
  const layer = MapManager.curMap?.entityLayer ?? null;
  const node = await EffectSingleCase.instance
    .loadAndShow(`${bullet.model}/${bullet.model}`, layer, options, Bundles.BULLET)
    .catch(() => null);
  // While the picture loads, the bullet can be removed or its id can pass to another. The second
  // lookup notices this, and the late picture goes back without the bullet being changed.
  if (bullets.getBullet(id) !== bullet) return EffectSingleCase.instance.put(node);
  if (!node) return bullets.removeBullet(bullet);
  const flight = node.addComponent(BulletComp);
  flight.bullet = bullet;
  bullet.bulletComp = flight;
  node.active = true;
  BulletFlights.of(node.parent!).add(flight);
}
