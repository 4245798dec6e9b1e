import { GameComponent } from '../../component/base/GameComponent';
import type { VoEntity } from '../VoEntity';

/** Something that the map has made from a record. What it loads is given back when it ends. */
export abstract class Entity<Data extends VoEntity = VoEntity> extends GameComponent {
  /** Path of the prefab from which the map made it. */
  bundlePath = '';

  protected record!: Data;
  private isRemoving = false;

  get data(): Data {
    return this.record;
  }
  set data(data: Data) {
    this.record = data;
  }

  removeSelf(): void {
    if (this.isRemoving || !this.node?.isValid) return;
    this.isRemoving = true;
    this.node.destroy();
  }
}
