// The game doesn't use this: see `Crowd`.

import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { BComponent } from '../../component/base/BComponent';
import { Crowd } from './Crowd';

/** Moves the crowd on in every frame while it runs. It outlives the scene. */
export class RVOSystem extends BComponent {
  private static made: RVOSystem | null = null;
  static get instance(): RVOSystem {
    if (!RVOSystem.made?.isValid) {
      const node = new Node('RVOSystem');
      RVOSystem.made = node.addComponent(RVOSystem);
      stage.persist(node);
    }
    return RVOSystem.made!;
  }

  readonly crowd = new Crowd();
  runing = false;
  /** Another crowd has another number. */
  rvoTag = 0;

  startup(): void {
    this.runing = true;
  }
  stop(): void {
    this.runing = false;
  }

  refresh(): void {
    this.rvoTag++;
    this.crowd.clear();
  }

  protected override update(dt: number): void {
    if (this.runing) this.crowd.run(dt);
  }
}
