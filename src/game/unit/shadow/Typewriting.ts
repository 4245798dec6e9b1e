import { RichText } from '../../../engine/components/RichText';
import { Component } from '../../../engine/node/Component';

const SECONDS = 0.1;

/** Shows a rich text letter by letter; a tag counts as one. */
export class Typewriting extends Component {
  private text = '';
  private shown = 0;
  private onDone: (() => void) | null = null;

  type(text: string, onDone: (() => void) | null = null): void {
    this.text = text;
    this.shown = 0;
    this.onDone = onDone;
    this.schedule(this.next, SECONDS);
  }

  private readonly next = (): void => {
    const { text, shown } = this;
    if (shown >= text.length) {
      this.unschedule(this.next);
      this.onDone?.();
      return;
    }
    const end = text[shown] === '<' ? text.indexOf('>', shown) : -1;
    this.shown = Math.max(end, shown) + 1;
    this.node.getComponentInChildren(RichText)!.string = text.slice(0, this.shown);
  };
}
