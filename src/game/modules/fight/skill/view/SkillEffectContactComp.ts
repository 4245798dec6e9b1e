import { Component } from '../../../../../engine/node/Component';
import type { Node } from '../../../../../engine/node/Node';
import { type Point, toWorld } from '../../../../../engine/node/space';
import type { Unit } from '../../../../unit/base/Unit';

/** The cast to which a picture belongs. */
export interface ContactOwner {
  readonly caster: Unit;
  /** Whom such a place of the world touches. */
  searchByPoint(point: Point): readonly Unit[];
  onCastingFromEffectContact(unit: Unit): void;
}

const MIDDLE: Point = { x: 0, y: 0 };

/** Makes the picture of a skill hurt: whoever comes near one of its `attackNodes` is hit, but not too often. */
export class SkillEffectContactComp extends Component {
  attackNodes: Node[] = [];
  private owner: ContactOwner | null = null;
  /** Milliseconds. */
  private singleTargetInterval = 200;
  private readonly unitsLastHitTime = new Map<Unit, number>();

  init(owner: ContactOwner, singleTargetInterval: number): void {
    this.owner = owner;
    this.singleTargetInterval = singleTargetInterval;
  }

  /** For monsters and pets, the server does it. */
  protected override update(): void {
    const { owner, unitsLastHitTime } = this;
    if (!owner || owner.caster.isMonster() || owner.caster.isPet()) return;
    const now = Date.now();
    for (const node of this.attackNodes) {
      if (!node.isValid) continue;
      for (const unit of owner.searchByPoint(toWorld(node, MIDDLE))) {
        if (now - (unitsLastHitTime.get(unit) ?? -Infinity) < this.singleTargetInterval) continue;
        unitsLastHitTime.set(unit, now);
        owner.onCastingFromEffectContact(unit);
      }
    }
  }
}
