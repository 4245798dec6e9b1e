import type { Label } from '../../../../engine/components/Label';
import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';

/** How strong the hero was, and how strong he is now. */
export class HeroPowerTip extends Component {
  oldnum!: Label;
  num!: Label;
  body: Node | null = null;
  private before = 0;
  private after = 0;

  /** Before it is shown. */
  initTip(before: number, after: number): void {
    this.before = before;
    this.after = after;
  }

  protected override onLoad(): void {
    this.oldnum.string = `${this.before}`;
    this.num.string = `${this.after}`;
  }
}
