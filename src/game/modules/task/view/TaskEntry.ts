import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';

const PADDING = 8;

/** An entry of the tracker is as high as what is to be done takes lines. Its anchor is its upper edge. */
export class TaskEntry extends Component {
  text!: Node;

  protected override onLoad(): void {
    this.text.on('resized', this.fit, this);
    this.fit();
  }
  private fit(): void {
    this.node.height = this.text.height - this.text.y + PADDING;
  }
}
