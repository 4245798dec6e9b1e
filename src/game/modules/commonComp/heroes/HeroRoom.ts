import { UnitAnim } from '../../../../config/GameDefine';
import { SKELETON_UPDATED } from '../../../../engine/components/Skeleton';
import type { Node } from '../../../../engine/node/Node';
import { type Reach, reachOf } from '../../../../engine/parts/reach';
import { framework } from '../../../../framework/Framework';
import { BComponent } from '../../../component/base/BComponent';
import { HeroCom } from './HeroCom';

/** Where a hero stands, and how large he is, while there's room enough. */
type Place = Pick<Node, 'x' | 'scale'>;

interface Guest {
  readonly node: Node;
  readonly place: Place;
  /** Of this room's pixels, in one of his place. */
  readonly unit: number;
  /** How far he reaches at his full size. */
  readonly reach: Reach;
}

/**
 * Knows how much room the heroes below its node have, and how much each needs with his weapon: some are longer than he is.
 * All become as small as it takes for whoever needs most, so that those beside each other have one size.
 */
export class HeroRoom extends BComponent {
  /** How far each may reach from his place, in pixels of this node. */
  left = Infinity;
  right = Infinity;
  top = Infinity;
  bottom = Infinity;
  /** So far he may step aside for his weapon. */
  aside = 0;
  /** What they do there. */
  clips: readonly string[] = [UnitAnim.idle];
  private readonly places = new WeakMap<Node, Place>();

  protected override onLoad(): void {
    // Bodies and weapons come one after the other.
    this.node.onRise(SKELETON_UPDATED, () => framework.timer.callLater(this, this.fit), this);
  }

  private fit(): void {
    if (!this.isValid) return;
    const guests = this.node.getComponentsInChildren(HeroCom).flatMap((hero) => this.measure(hero) ?? []);
    const share = Math.min(1, ...guests.map(({ reach }) => this.shareOf(reach)));
    for (const { node, place, unit, reach } of guests) {
      node.scale = place.scale * share;
      const over = Math.max(0, reach.right * share - this.right) - Math.max(0, reach.left * share - this.left);
      node.x = place.x - over / unit;
    }
  }

  /** Nothing while he is still on his way. */
  private measure({ node, ske, ske_foot, ske_weapon }: HeroCom): Guest | null {
    const place = this.places.get(node) ?? { x: node.x, scale: node.scaleY };
    this.places.set(node, place);
    if (!ske?.data || !ske_foot?.data || !ske_weapon?.data) return null;
    let unit = 1;
    for (let up = node.parent; up && up !== this.node; up = up.parent) unit *= up.scaleY;
    const size = place.scale * unit;
    const { left, right, top, bottom } = reachOf([ske.data, ske_foot.data], 'weapon', ske_weapon.data, this.clips);
    return {
      node,
      place,
      unit,
      reach: { left: left * size, right: right * size, top: top * size, bottom: bottom * size },
    };
  }

  /** Of his full size, with which he fits. */
  private shareOf({ left, right, top, bottom }: Reach): number {
    return Math.min(
      (this.left + this.right) / (left + right),
      (this.left + this.aside) / left,
      (this.right + this.aside) / right,
      this.top / top,
      this.bottom / bottom,
    );
  }
}
