import { RichText } from '../../../engine/components/RichText';
import { Component } from '../../../engine/node/Component';
import { atlas } from '../../../engine/parts/font';
import type { Markup } from '../../../engine/parts/markup';

const STEP = /<[^<>]*>|&\w+;|./sy;

/** Shows a rich text letter by letter; tags and signs such as &lt; count as one. */
export class Typewriting extends Component {
  /** Set before it starts. */
  text: Markup = '';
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
    // A text isn't seen while one of its letters is still being drawn: none of them waits for its turn.
    const { face } = this.node.getComponentInChildren(RichText)!;
    for (const letter of this.removeRichTextTags(this.text)) atlas.glyph?.(face, letter, 0);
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
    STEP.lastIndex = index;
    this.index += STEP.exec(text)![0].length;
    this.node.getComponentInChildren(RichText)!.string = text.slice(0, this.index) as Markup;
  };

  /** What is left to read. */
  removeRichTextTags(text: string): string {
    return text.replace(/<[^<>]*>/g, '');
  }
}
