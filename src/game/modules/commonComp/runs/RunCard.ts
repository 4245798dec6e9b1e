/*
 * Writes a name and a note, then builds one line from the prefab for each rule and fits the card's
 * height to their number.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import { BoxBagDescNode, type Rule } from './BoxBagDescNode';

const HEAD = 62;
const STEP = 32;

/** What a run is about. It is as high as its rules. */
export class RunCard extends BComponent {
  /** Of a rule. */
  rule!: Prefab;
  nameLab!: Label;
  noteLab!: Label;
  rules!: Node;

  show(name: string, note: string, rules: readonly Rule[]): void {
    this.nameLab.string = name;
    this.noteLab.string = note;
    // Lines of an earlier call go first, otherwise the new ones would lie over them.
    this.rules.destroyChildren();
    rules.forEach(({ icon, desc }, i) => {
      const line = this.rules.addChild(instantiate(this.rule));
      line.y = -i * STEP;
      line.getComponent(BoxBagDescNode)!.setData(icon, desc);
    });
    // Three rules stand at 0, -32 and -64 and give 62 + 96 = 158; without rules only the head's 62
    // remain.
    this.node.height = HEAD + rules.length * STEP;
  }
}
