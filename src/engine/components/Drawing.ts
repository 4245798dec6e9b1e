import { Component } from '../node/Component';
import { frame } from '../node/frame';
import { views } from '../node/View';
import type { Part } from '../parts/Part';

const NO_PARTS: readonly Part[] = [];

/**
 * A component that draws something on its node. Whatever changes asks for `repaint`; the parts are then written once,
 * at the end of the frame. Sizes that follow from the content are set at once: see `Label`.
 */
export abstract class Drawing extends Component {
  static override copied = true;

  /** What it draws, from back to front. */
  parts: readonly Part[] = NO_PARTS;
  #asked = false;
  #isLate = false;

  /** Writes `parts` for the present values and the size of the node. */
  protected abstract paint(): void;

  /** For setters: what is drawn no longer fits the values. */
  protected repaint(): void {
    if (this.#asked || !this.node || !views.drawing) return;
    this.#asked = true;
    frame.unpainted.push(this);
  }

  /** For the frame loop. What is hidden may never be seen: it is painted when it appears, and its letters drawn. */
  repaintNow(): void {
    this.#asked = false;
    this.#isLate = !this.life.enabled;
    if (this.isValid && !this.#isLate) this.paint();
  }

  override becameVisible(): void {
    if (this.#isLate) this.repaint();
  }

  protected setParts(parts: readonly Part[]): void {
    const before = this.parts;
    this.parts = parts;
    if (isSame(parts, before)) this.node.view.changed();
    else this.node.collectParts();
  }

  override resized(): void {
    this.repaint();
  }

  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(enabled: boolean) {
    if (enabled === super.enabled) return;
    super.enabled = enabled;
    if (this.node && this.parts.length) this.node.collectParts();
  }

  override destroy(): void {
    const { node } = this;
    super.destroy();
    if (node?.isValid && this.parts.length) node.collectParts();
  }
}

function isSame(parts: readonly Part[], before: readonly Part[]): boolean {
  if (parts === before) return true;
  if (parts.length !== before.length) return false;
  for (let i = 0; i < parts.length; i++) if (parts[i] !== before[i]) return false;
  return true;
}
