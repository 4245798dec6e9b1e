import { UnitType } from '../../../config/GameDefine';
import { Skeleton } from '../../../engine/components/Skeleton';
import type { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import { Unit } from '../base/Unit';
import type { VoGroundEffect } from '../VoGroundEffect';

interface GroundPlace {
  readonly parent?: Node | null;
  readonly angle?: number;
  readonly flipX?: boolean;
  readonly flipY?: boolean;
  readonly scale?: number;
  readonly place?: Point;
}

/** What a skill leaves on the ground for a while. The server says how long. */
export class GroundEffect extends Unit<VoGroundEffect> {
  /** Pictures that are there from the start play once. */
  protected override onEnable(): void {
    const skeleton = this.node.getChildByName('ske')?.getComponent(Skeleton);
    const [first] = skeleton?.animations ?? [];
    if (first) skeleton!.play(first);
  }

  init({ parent, angle, flipX = false, flipY = false, scale = 1, place }: GroundPlace = {}): void {
    const { node } = this;
    if (parent?.isValid) parent.addChild(node);
    if (angle !== undefined) node.angle = angle;
    if (flipX) node.scaleX = -1;
    if (flipY) node.scaleY = -1;
    node.scaleX *= scale || 1;
    node.scaleY *= scale || 1;
    this.setPosition(place);
  }

  /** It goes out at once. */
  override onDead(): void {
    super.onDead();
    this.removeSelf();
  }
}

export class FireWall extends GroundEffect {
  override unitType = UnitType.FireWall;
}
export class GroundAura extends GroundEffect {
  override unitType = UnitType.GroundAura;
}
