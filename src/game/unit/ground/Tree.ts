import { UnitType } from '../../../config/GameDefine';
import type { Node } from '../../../engine/node/Node';
import { tween } from '../../../engine/tween/Tween';
import { Unit } from '../base/Unit';
import type { VoTree } from '../VoTree';

const SWING = [5, -5, 5, -5, 0];
const SWING_SECONDS = 0.1;
const GROW_SECONDS = 0.5;
const SPROUT = 0.1;

/** A tree or an ore that can be gathered. It shakes under a blow, and grows again. */
export class Tree extends Unit<VoTree> {
  override unitType = UnitType.Tree;
  /** How it looks cut down. */
  treeCut: Node | null = null;

  protected override onLoad(): void {
    this.hideCut();
  }
  /** It isn't at rest before it has grown again. */
  protected override begin(): void {}

  private hideCut(): void {
    if (!this.treeCut) return;
    this.treeCut.active = true;
    this.treeCut.opacity = 0;
  }

  override beHitEffect(): void {
    if (!this.body) return;
    const swing = tween(this.body);
    for (const angle of SWING) swing.to(SWING_SECONDS, { angle });
    swing.start();
  }

  override reborn(): void {
    super.reborn();
    this.hideCut();
    this.node.scale = SPROUT;
    tween(this.node)
      .to(GROW_SECONDS, { scale: this.data.scale / 100 }, 'backOut')
      .start();
  }
}
