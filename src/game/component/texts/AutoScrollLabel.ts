import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import type { Markup } from '../../../engine/parts/markup';
import type { RichTextEx } from './RichTextEx';

export enum ScrollType {
  /** The text comes in from the right edge. */
  fromEnd,
  /** It stands at its place first. */
  fromStart,
}

/** A line of text that runs to the left through its window, again and again. */
export class AutoScrollLabel extends Component {
  label: RichTextEx | null = null;
  maskNode: Node | null = null;
  scrollType = ScrollType.fromStart;
  /** Pixels a second. */
  scrollSpeed = 30;
  /** A text that fits stands still, unless it comes from the right. */
  notScrollWhenNotExceed = true;
  private onWrap: (() => void) | null = null;
  private receiver: unknown = null;

  /** `onWrap` is called whenever the text has run through. */
  setLabel(text: Markup, onWrap?: (() => void) | null, receiver?: unknown): void {
    const { label, maskNode } = this;
    if (!label) return;
    label.string = text;
    this.onWrap = onWrap ?? null;
    this.receiver = receiver;
    label.node.x = this.scrollType === ScrollType.fromEnd ? (maskNode?.width ?? 0) : 0;
  }

  protected override update(dt: number): void {
    const { label, maskNode, scrollType } = this;
    if (!label || !maskNode) return;
    const { node } = label;
    const isStart = scrollType === ScrollType.fromStart;
    if (this.notScrollWhenNotExceed && isStart && node.width <= maskNode.width) return;
    // The window and the text are placed by their left edges, or both by their middle.
    const isCentred = maskNode.anchorX === 0.5;
    if (!isCentred && maskNode.anchorX !== 0) return;
    node.x -= dt * this.scrollSpeed;
    const way = isCentred ? (node.width + maskNode.width) / 2 : node.width;
    if (node.x >= -way) return;
    node.x = isStart ? 0 : isCentred ? way : maskNode.width;
    this.onWrap?.call(this.receiver);
  }
}
