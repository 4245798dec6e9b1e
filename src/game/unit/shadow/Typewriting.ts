import { RichText } from '../../../engine/components/RichText';
import { Component } from '../../../engine/node/Component';

/** Shows a rich text letter by letter; a tag counts as one. */
export class Typewriting extends Component {
  /** Set before it starts. */
  text = '';
  /** Seconds from letter to letter. */
  interval = 0.1;
  /** How many characters are shown. */
  index = 0;
  finsh = false;
  private onFinish: (() => void) | null = null;

  /** One step after the last letter. */
  setFinishCallBack(caller: unknown, method: () => void): void {
    this.onFinish = () => method.call(caller);
  }

  protected override start(): void {
    this.index = 0;
    this.finsh = false;
    this.schedule(this.showText, this.interval);
  }

  private readonly showText = (): void => {
    const { text, index } = this;
    if (index >= text.length) {
      this.finsh = true;
      this.unschedule(this.showText);
      this.onFinish?.();
      return;
    }
    const end = text[index] === '<' ? text.indexOf('>', index) : -1;
    this.index = Math.max(end, index) + 1;
    this.node.getComponentInChildren(RichText)!.string = text.slice(0, this.index);
  };

  /** What is left to read. */
  removeRichTextTags(text: string): string {
    return text.replace(/<[^>]*>/g, '');
  }
}
