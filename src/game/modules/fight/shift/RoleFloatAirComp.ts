/*
 * Throws the child named Body up and lets it fall back within `time` milliseconds, while the node
 * itself stays in place. Colliders are off from loading until the last flight on the node has
 * ended.
 */
import { Component } from '../../../../engine/node/Component';
import { Collider } from '../../../../engine/physics/Collider';
import { framework } from '../../../../framework/Framework';

/** Frames a second for which `a` is given. */
const FRAMES = 60;

/** A blow throws the unit into the air. Nothing touches it until it's down again. */
export class RoleFloatAirComp extends Component {
  time = 0;
  /** Pixels a frame, each second. */
  a = -40;
  callback: (() => void) | null = null;
  private v = 0;
  private height = 0;
  private isOver = false;

  protected override onLoad(): void {
    this.setColliders(false);
  }
  protected override start(): void {
    // Half the flight goes up, so the speed has to be used up at half time. With `a` -40 and 1000
    // ms it starts at 20, is 0 after 500 ms and ends at -20.
    this.v = (-this.a * this.time) / 2000;
    framework.timer.once(this.time, this, this.stop);
  }
  protected override onDestroy(): void {
    framework.timer.clearAll(this);
  }

  protected override update(dt: number): void {
    this.v += this.a * dt;
    this.rise(this.v * dt * FRAMES);
  }
  private rise(height: number): void {
    const body = this.node.getChildByName('Body');
    if (body) body.y += height;
    this.height += height;
  }

  stop(): void {
    if (this.isOver) return;
    this.isOver = true;
    // Steps of uneven length don't add up to exactly zero, so whatever height is left is taken
    // back.
    this.rise(-this.height);
    // Flights can overlap on one node. An earlier one that ends must leave the colliders off for
    // those still in the air.
    const isAlone = this.node.getComponents(RoleFloatAirComp).every((other) => other === this || other.isOver);
    if (isAlone) this.setColliders(true);
    this.callback?.();
    this.destroy();
  }
  private setColliders(enabled: boolean): void {
    for (const collider of this.node.getComponents(Collider)) collider.enabled = enabled;
  }
}
