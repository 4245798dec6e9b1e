import { Component } from '#src/engine/node/Component';

/** Draws a clip as long as its node is wide, from the left end on. Short ones are thin, too. */
export class Stretched extends Component {
  /** How long the clip is by itself. */
  length = 1;

  override resized(): void {
    const { node, length } = this;
    node.scaleX = node.width / length;
    node.scaleY = Math.min(1, Math.max(0.6, node.scaleX));
  }
}
