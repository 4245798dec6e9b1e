import { Skeleton } from '../../../../engine/components/Skeleton';
import { Component } from '../../../../engine/node/Component';
import { type Point, toWorld } from '../../../../engine/node/space';

/** On each weapon. It knows where shots leave it: at the muzzle, if it has one, else at one of its nodes. */
export class Weapon extends Component {
  getFirePosition(index = 0): Point {
    const muzzle = this.getComponent(Skeleton)?.findBone('bullet')?.appliedPose;
    if (muzzle) return toWorld(this.node, { x: muzzle.worldX, y: -muzzle.worldY });
    const place = this.node.children.filter(({ name }) => name === 'fire')[index] ?? this.node;
    return toWorld(place, { x: 0, y: 0 });
  }
}
