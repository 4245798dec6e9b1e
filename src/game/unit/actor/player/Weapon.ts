import { Skeleton } from '../../../../engine/components/Skeleton';
import { Component } from '../../../../engine/node/Component';
import { type Point, toWorld } from '../../../../engine/node/space';

/** On each weapon. It knows where shots leave it: at the muzzle, if it has one. */
export class Weapon extends Component {
  getFirePosition(): Point {
    const muzzle = this.getComponent(Skeleton)?.findBone('bullet')?.appliedPose;
    return toWorld(this.node, muzzle ? { x: muzzle.worldX, y: -muzzle.worldY } : { x: 0, y: 0 });
  }
}
