/*
 * Drives a unit from frame to frame along the way that its `ServerWalk` holds. `update` runs the
 * base class first, then advances the walk, and last calls the hook of the present state,
 * `onIdleLogic` or `onApplyRewardLogic`, both empty here for subclasses to fill. Death empties the
 * walk's queue and turns the colliders off; `openCollision` turns them on again. In debug mode an
 * outline is drawn at load and stays until death.
 */
import { AppConfig } from '../../../../AppConfig';
import { Graphics } from '../../../../engine/components/Graphics';
import { Label } from '../../../../engine/components/Label';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { BoxCollider } from '../../../../engine/physics/BoxCollider';
import { Collider } from '../../../../engine/physics/Collider';
import { MapManager } from '../../../map/MapManager';
import { UnitState } from '../../base/UnitState';
import type { VoCharacter } from '../../VoCharacter';
import { Actor } from './Actor';

const OUTLINE = 0xa90f0f;
const OUTLINE_WIDTH = 8;

/** A unit that only the server moves: monsters and pets. */
export abstract class RemoteActor<Data extends VoCharacter> extends Actor<Data> {
  private graphicsNode: Node | null = null;

  protected override onLoad(): void {
    if (AppConfig.isDebug) this.draw();
  }

  protected override update(dt: number): void {
    if (MapManager.curMap?.isPause()) return;
    // Stands ahead of the next check, so that hit effects of buffs go on even while the unit
    // sleeps or is imprisoned.
    if (!this.isDie()) this.checkShowBuffHitEffect();
    if (this.sleep || this.isImprisoned()) return;
    super.update(dt);
    this.walk?.update(dt);
    if (this.state === UnitState.idle) this.onIdleLogic(dt);
    else if (this.state === UnitState.applyReward) this.onApplyRewardLogic(dt);
  }
  onIdleLogic(_dt: number): void {}
  protected onApplyRewardLogic(_dt: number): void {}

  checkAndCompleteMovementTo(point: Point, tolerance?: number): boolean {
    return !!this.walk?.snapTo(point, tolerance);
  }
  /** What the server has asked for goes on. */
  override stopMove(): void {
    // An attack under way keeps its state, and a dead unit must not go back to idle, which would
    // start the idle animation.
    if (!this.attackIng && !this.isDie()) this.state = UnitState.idle;
  }

  /** Nothing hits it any more, and where it was sent is forgotten. */
  override onDead(): void {
    super.onDead();
    this.walk?.queue.clear();
    this.setColliders(false);
    this.graphicsNode?.destroy();
    this.graphicsNode = null;
  }
  override openCollision(): void {
    this.setColliders(true);
  }
  private setColliders(enabled: boolean): void {
    for (const collider of this.node.getComponents(Collider)) collider.enabled = enabled;
  }

  /** For testers: how much room it takes, or how far it chases, and its handle. */
  private draw(): void {
    this.graphicsNode = this.node.addChild(new Node('graphicsNode'));
    const graphics = this.graphicsNode.addComponent(Graphics);
    const box = this.node.getComponent(BoxCollider);
    if (box) {
      const [left, low] = [box.offsetX - box.width / 2, box.offsetY - box.height / 2];
      const [right, high] = [left + box.width, low + box.height];
      // The first corner comes again at the end to close the outline. A box 40 wide with offset 0
      // runs from -20 to 20.
      const corners = [
        { x: left, y: low },
        { x: right, y: low },
        { x: right, y: high },
        { x: left, y: high },
        { x: left, y: low },
      ];
      graphics.line(corners, OUTLINE_WIDTH, OUTLINE);
    } else graphics.ring(0, 0, this.data.chaseRange, OUTLINE_WIDTH, OUTLINE);
    this.graphicsNode.addChild(new Node('handler')).addComponent(Label).string = this.data.handler;
  }
}
