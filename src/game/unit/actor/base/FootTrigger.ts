import { Component } from '../../../../engine/node/Component';
import { isUnit } from '../../base/IUnit';
import type { Actor } from './Actor';

/** On the collider at an actor's feet: whatever is touched there finds whose feet they are. */
export class FootTrigger extends Component {
  selfActor: Actor | null = null;

  get actor(): Actor | null {
    this.selfActor ??= (this.node?.parent?.components.find(isUnit) as Actor | undefined) ?? null;
    return this.selfActor;
  }
}
