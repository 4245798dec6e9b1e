import { TouchBlock } from '../../engine/components/TouchBlock';
import { Node } from '../../engine/node/Node';
import { listen } from '../../engine/touch/listen';
import { FillWindow } from './FillWindow';
import type { View } from './View';

/** Milliseconds. The second half of a double tap isn't meant for the sheet that the first half has brought. */
const DOUBLE_TAP = 300;

/** The dark sheet under the topmost screen that wants one. A tap on it closes that screen, if it allows it. */
export class ViewMask {
  private sheet: Node | null = null;
  private isLoading = false;
  /** Where the last screen with a mask was opened. */
  private layer: Node | null = null;
  private above: View | null = null;
  private aboveSince = 0;

  constructor(
    private readonly views: ReadonlyMap<string, View>,
    private readonly loadContent: () => Promise<Node>,
    private readonly close: (view: View) => void,
  ) {}

  /** Puts it where it belongs now. A screen that brings a mask along names its layer. */
  place(layer: Node | null = null): void {
    if (layer) {
      this.layer = layer;
      if (!this.sheet?.isValid) return this.load();
    }
    const { sheet } = this;
    if (!sheet?.isValid) return;
    const masked = [...this.views.values()].filter((view) => view.showMask && isShown(view));
    const latest = masked.at(-1);
    sheet.active = !!latest;
    if (!latest) {
      this.above = null;
      return;
    }

    // After the last masked screen of a layer was closed, those of another layer have it.
    const parent = masked.some(({ node }) => node.parent === this.layer) ? this.layer! : latest.node.parent!;
    const top = masked.filter(({ node }) => node.parent === parent).reduce(higher);
    if (top !== this.above) this.aboveSince = Date.now();
    this.above = top;
    this.layer = parent;
    parent.addChild(sheet);
    sheet.siblingIndex = top.node.siblingIndex; // it came from the end: now it lies directly under the screen
    const background = sheet.find('maskBg');
    if (background) background.opacity = top.maskOpacity;
    const hint = sheet.find('propName');
    if (hint) hint.active = top.canClickBgClose && top.showMaskTips;
  }

  /** The sheet isn't shown before it has its content, and not at all if that is missing: the next screen tries again. */
  private load(): void {
    if (this.isLoading) return;
    this.isLoading = true;
    this.loadContent().then(
      (content) => {
        this.isLoading = false;
        const sheet = new Node('_mainMask');
        sheet.addComponent(FillWindow);
        sheet.addComponent(TouchBlock);
        listen(sheet, 'end', () => this.tapped());
        sheet.addChild(content);
        this.sheet = sheet;
        this.place();
      },
      () => {
        this.isLoading = false;
      },
    );
  }

  private tapped(): void {
    if (this.above?.canClickBgClose && Date.now() - this.aboveSince > DOUBLE_TAP) this.close(this.above);
  }

  destroy(): void {
    this.sheet?.destroy();
  }
}

const isShown = ({ node }: View): boolean => node.isValid && node.active && !!node.parent;

/** Of equal ones the first. */
const higher = (one: View, other: View): View => (other.node.siblingIndex > one.node.siblingIndex ? other : one);
