/*
 * Drops a fading print behind the hero, left and right in turn, whenever he has walked far enough
 * from the last one. Each print is a node of its own in the road layer and destroys itself after
 * its tween, so nothing here keeps track of them.
 */
import { Sprite } from '../../../../engine/components/Sprite';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { tween } from '../../../../engine/tween/Tween';
import { MapManager } from '../../../map/MapManager';
import { UnitState } from '../../base/UnitState';
import type { MyPlayer } from './MyPlayer';

const PICTURE = 'effect/footprint/print';
const APART = 30;
const BESIDE = 7;
const BEHIND = 10;
const FADE_SECONDS = 1.2;
const SEEN = 110;
const RADIANS = Math.PI / 180;

/** What the hero's feet leave on the ground for a moment. */
export class Footprints {
  private last: Point | null = null;
  private isLeft = false;

  constructor(private readonly hero: MyPlayer) {}

  update(): void {
    const { hero, last } = this;
    const { x, y } = hero.node;
    if (hero.state !== UnitState.walk || hero.data.isRide) return;
    // The distance is measured between positions of the hero, not between prints, which lie to
    // either side.
    if (last && Math.hypot(x - last.x, y - last.y) < APART) return;
    this.last = { x, y };
    this.isLeft = !this.isLeft;
    const layer = MapManager.curMap?.roadLayer;
    if (!layer) return;
    const angle = hero.direction * RADIANS;
    const side = this.isLeft ? BESIDE : -BESIDE;
    const print = layer.addChild(new Node('footprint'));
    print.addComponent(Sprite).picture = PICTURE;
    // For a hero at (100, 100) with direction 0, the left print lies at (90, 107) and the right
    // one at (90, 93).
    print.setPosition(
      x - Math.cos(angle) * BEHIND - Math.sin(angle) * side,
      y - Math.sin(angle) * BEHIND + Math.cos(angle) * side,
    );
    // With direction 90 the picture shows unturned.
    print.angle = hero.direction - 90;
    print.opacity = SEEN;
    tween(print)
      .to(FADE_SECONDS, { opacity: 0 })
      .call(() => print.destroy())
      .start();
  }
}
