import { TouchBlock } from '../../engine/components/TouchBlock';
import { Node } from '../../engine/node/Node';
import { listen } from '../../engine/touch/listen';
import { FillWindow } from './FillWindow';
import type { View } from './View';

/** The dark sheet under the topmost screen that wants one. A tap on it closes that screen, if it allows it. */
export class ViewMask {
  private sheet: Node | null = null;
  private isLoading = false;
  private above: View | null = null;

  constructor(
    private readonly views: ReadonlyMap<string, View>,
    private readonly loadContent: () => Promise<Node>,
    private readonly close: (view: View) => void,
  ) {}

  /** Puts it where it belongs now. */
  place(): void {
    const { sheet } = this;
    const masked = [...this.views.values()].filter((view) => view.showMask && isShown(view));
    if (!sheet?.isValid) return masked.length ? this.load() : undefined;
    sheet.active = !!masked.length;
    if (!masked.length) {
      this.above = null;
      return;
    }
    const top = masked.reduce((one, other) => (isDrawnOver(other.node, one.node) ? other : one));
    this.above = top;
    top.node.parent!.addChild(sheet);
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
    if (this.above?.canClickBgClose) this.close(this.above);
  }

  destroy(): void {
    this.sheet?.destroy();
  }
}

export const isShown = ({ node }: View): boolean => node.isValid && node.activeInHierarchy;

/** Screens lie on several layers, but never in each other. */
export function isDrawnOver(one: Node, other: Node): boolean {
  const [way, otherWay] = [one, other].map(wayTo);
  const fork = way!.findIndex((node, i) => node !== otherWay![i]);
  const { drawOrder } = way![fork - 1]!;
  return drawOrder.indexOf(way![fork]!) > drawOrder.indexOf(otherWay![fork]!);
}

/** From the root down. */
function wayTo(node: Node): Node[] {
  const way: Node[] = [];
  for (let up: Node | null = node; up; up = up.parent) way.unshift(up);
  return way;
}
