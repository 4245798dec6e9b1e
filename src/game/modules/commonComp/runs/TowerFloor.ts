import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';
import { show } from '../cells/cellParts';

export interface Floor {
  readonly number: number;
  readonly state: 'passed' | 'open' | 'closed';
  /** What is missing besides the floor below it. */
  readonly lock?: string;
  readonly isChosen?: boolean;
  readonly hasDot?: boolean;
  /** The way up ends here. */
  readonly isLast?: boolean;
  /** It is lit: the next floor is open. */
  readonly leadsOn?: boolean;
}

/** A floor of a tower that is climbed from below. */
export class TowerFloor extends BComponent {
  frame!: Sprite;
  face!: Node;
  numberLab!: Label;
  passed!: Node;
  open!: Node;
  closed!: Node;
  lockLab!: Label;
  dot!: Node;
  /** To the floor above, and its light. */
  way!: Node;
  litWay!: Node;

  show({ number, state, lock = '', isChosen = false, hasDot = false, isLast = false, leadsOn = false }: Floor): void {
    this.frame.picture = `${Bundles.KIT}/panel-card${isChosen ? '-selected' : ''}`;
    this.face.opacity = state === 'closed' ? 130 : 255;
    this.numberLab.string = `${number}`;
    this.passed.active = state === 'passed';
    this.open.active = state === 'open';
    this.closed.active = state === 'closed';
    this.lockLab.string = lock;
    show(this.dot, hasDot);
    this.way.active = !isLast;
    this.litWay.active = leadsOn;
  }
}
