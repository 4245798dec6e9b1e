import { Component } from '../node/Component';
import type { Collider } from './Collider';
import { physics } from './physics';

/** `static` is for walls: two of them never touch, and only they block. */
type BodyType = 'static' | 'dynamic';

/**
 * Lets the colliders of its node take part in the physics, from the component's start on. It goes where code puts the
 * node, and contacts are told to each `ContactListener` on the node.
 */
export class RigidBody extends Component {
  static override copied = true;

  #type: BodyType = 'dynamic';
  #reports = true;
  #blocked = false;
  #velocityX = 0;
  #velocityY = 0;

  get type(): BodyType {
    return this.#type;
  }
  set type(type: BodyType) {
    if (type === this.#type) return;
    this.#type = type;
    this.apply();
  }

  /** Whether the components of this node hear of its contacts. */
  get reports(): boolean {
    return this.#reports;
  }
  set reports(reports: boolean) {
    if (reports === this.#reports) return;
    this.#reports = reports;
    this.apply(); // pairs in which nobody was interested were never looked at
  }

  /** Walls hold it up: for dashes and other special moves. Else nothing ever pushes it off its path. */
  get blocked(): boolean {
    return this.#blocked;
  }
  set blocked(blocked: boolean) {
    if (blocked === this.#blocked) return;
    this.#blocked = blocked;
    this.apply();
  }

  /** In pixels a second. It moves the node. */
  get velocityX(): number {
    return this.#velocityX;
  }
  set velocityX(velocity: number) {
    this.#velocityX = velocity;
  }
  get velocityY(): number {
    return this.#velocityY;
  }
  set velocityY(velocity: number) {
    this.#velocityY = velocity;
  }

  get colliders(): Collider[] {
    return this.node.components.filter(
      (component): component is Collider => 'makeShape' in component && component.enabled,
    );
  }

  /** Takes over changed colliders. Whatever touches them begins to do so anew. */
  apply(): void {
    if (this.life.started) physics.refresh(this);
  }

  protected override start(): void {
    physics.refresh(this, true);
  }
  protected override onEnable(): void {
    this.apply();
  }
  protected override onDisable(): void {
    this.apply();
  }
}
