import { Graphics } from '../../engine/components/Graphics';
import { Label } from '../../engine/components/Label';
import { Layout, type LayoutKind } from '../../engine/components/Layout';
import { RichText } from '../../engine/components/RichText';
import type { Component } from '../../engine/node/Component';
import type { Node } from '../../engine/node/Node';
import { DESIGN_HEIGHT, DESIGN_WIDTH } from '../../engine/node/Stage';
import { ownBox } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import { layOut } from '../../engine/parts/text';

/** A layout whose children don't exist yet. */
interface LayoutPlan {
  readonly layoutType?: LayoutKind;
  readonly paddingTop?: number;
  readonly paddingBottom?: number;
  readonly spacingY?: number;
  readonly childrenHeights?: readonly number[];
  // Of grids
  readonly paddingLeft?: number;
  readonly paddingRight?: number;
  readonly spacingX?: number;
  readonly layoutWidth?: number;
  readonly childrenWidths?: readonly number[];
}

// Each looks for an end sign, and is only used where one follows: a text without any isn't searched for each beginning.
const TAG = /<[^>]*>/g;
const BRACKETS = /\[[^\]]*\]/g;
/** What stands between these tags is kept as it is. */
const [KEPT_BEGIN, KEPT_END] = [/<gr>/i, /<\/gr>/i];
/** Ideographs, and the signs that take as much room. */
const WIDE = /[\u2014\u2026\u2190-\u{10ffff}]/u;
/** Width of all other letters for each pixel of the font's size. */
const LATIN_WIDTH = 0.6;

const isShown = (component: Component | null | undefined): component is Component =>
  !!component?.isValid && component.node.isValid;

/** Sizes of texts and layouts, and the ends of nodes. */
export class ViewUtil {
  // Trees

  /** Everything below a node by its name. Names with a blank are left out; of equal ones the last counts. */
  static nodeTreeInfoLite(node: Node | null | undefined, found = new Map<string, Node>()): Map<string, Node> {
    for (const child of node?.isValid ? node.children : []) {
      if (!child.name.includes(' ')) found.set(child.name, child);
      ViewUtil.nodeTreeInfoLite(child, found);
    }
    return found;
  }

  static findNodes(pattern: RegExp, node: Node | null | undefined, found: Node[] = []): Node[] {
    for (const child of node?.isValid ? node.children : []) {
      pattern.lastIndex = 0;
      if (pattern.test(child.name)) found.push(child);
      ViewUtil.findNodes(pattern, child, found);
    }
    return found;
  }

  static destroyNode(node: Node | null | undefined): void {
    node?.destroy();
  }

  static destroyAllComponent(node: Node | null | undefined): void {
    if (!node?.isValid) return;
    for (const component of [...node.components]) component.destroy();
    for (const child of node.children) ViewUtil.destroyAllComponent(child);
  }

  /** Makes a node's box visible. */
  static debugNode(node: Node | null | undefined): void {
    if (!node?.isValid) return;
    const { x, y, width, height } = ownBox(node);
    const graphics = node.getComponent(Graphics) ?? node.addComponent(Graphics);
    graphics.clear().rectangle(x, y, width, height, 0xff0000, 128);
  }

  // Scales

  /** As large as possible within the limits, in whole pixels. */
  static uniformScale(
    width: number,
    height: number,
    maxWidth: number,
    maxHeight: number,
  ): { width: number; height: number } {
    const scale = Math.min(maxWidth / width, maxHeight / height);
    return { width: Math.floor(width * scale), height: Math.floor(height * scale) };
  }

  /** For pictures of the design's size that must reach all edges of the screen. */
  static resizeScale(): { x: number; y: number } {
    const { width, height } = windowSize;
    const scale = width / height < DESIGN_WIDTH / DESIGN_HEIGHT ? height / DESIGN_HEIGHT : width / DESIGN_WIDTH;
    return { x: scale, y: scale };
  }

  // Heights

  static calLayoutHeight(plan: LayoutPlan | null | undefined): number {
    if (!plan) return 0;
    const { layoutType, paddingTop = 0, paddingBottom = 0, spacingY = 0, childrenHeights = [] } = plan;
    const heights = childrenHeights.map((height) => Math.max(0, height));
    const rows = layoutType === 'column' ? heights : layoutType === 'row' ? [Math.max(0, ...heights)] : gridRows(plan);
    const gaps = Math.max(0, rows.length - 1) * spacingY;
    return Math.max(0, rows.reduce((sum, height) => sum + height, 0) + gaps + paddingTop + paddingBottom);
  }

  /** What a text needs on a label or rich text. Nothing on it changes. */
  static calTextHeight(component: Component | null | undefined, text?: string, width?: number): number {
    if (!isShown(component)) return 0;
    const room = width ?? component.node.width;
    if (component instanceof RichText) {
      const content = text ?? component.string;
      return content ? component.heightOf(content, room > 0 ? room : component.maxWidth) : 0;
    }
    if (!(component instanceof Label)) return 0;
    const content = text ?? component.string;
    const { size, face = 'text' } = component.style;
    return content ? layOut([{ text: content, face, size }], room || Infinity, component.lineHeight).height : 0;
  }

  /** Texts have their size as soon as they are set; only layouts wait for the end of the frame. */
  static getTextHeight(node: Node | null | undefined): number {
    return node?.isValid ? node.height : 0;
  }

  static getNodeHeight(node: Node | null | undefined): number {
    ViewUtil.refreshNodeTree(node);
    return ViewUtil.getTextHeight(node);
  }

  /** Lines up the children now, and gives the height. */
  static refreshLayout(layout: Layout | null | undefined): number {
    if (!isShown(layout)) return 0;
    layout.updateLayout();
    return layout.node.height;
  }

  /** All layouts in a node, the inner ones first. */
  static refreshNodeTree(node: Node | null | undefined): void {
    if (!node?.isValid) return;
    const layout = node.getComponent(Layout);
    if (layout) layout.updateLayout();
    else for (const child of node.children) ViewUtil.refreshNodeTree(child);
  }

  // Lines of chat messages

  static _stripHtmlTags(text: string | null | undefined): string {
    return strip(text ?? '').trim();
  }

  /** The same, but what stands in "<gr>" stays word for word. */
  static _stripHtmlTagsCustom(text: string | null | undefined): string {
    const pieces = (text ?? '').split(KEPT_END);
    const rest = strip(pieces.pop()!);
    const shown = pieces.map((piece) => {
      const begin = piece.search(KEPT_BEGIN);
      return begin < 0 ? strip(piece) : strip(piece.slice(0, begin)) + piece.slice(begin + '<gr>'.length);
    });
    return (shown.join('') + rest).trim();
  }

  /** An estimate that needs no font. */
  static _getTextLines(text: string | null | undefined, fontSize: number, maxWidth: number): string[] {
    if (!text || maxWidth <= 0) return [text ?? ''];
    const lines = text.split(/\r?\n/).flatMap((piece) => {
      const rows: string[] = [];
      let row = '';
      let width = 0;
      for (const letter of piece) {
        const step = fontSize * (WIDE.test(letter) ? 1 : LATIN_WIDTH);
        if (row && width + step > maxWidth) {
          rows.push(row);
          [row, width] = ['', 0];
        }
        row += letter;
        width += step;
      }
      return row ? [...rows, row] : rows;
    });
    return lines.length ? lines : [text];
  }
}

/** Without tags and without what stands in brackets. */
const strip = (text: string): string => cut(cut(text, TAG, '>'), BRACKETS, ']');

function cut(text: string, pattern: RegExp, lastSign: string): string {
  const end = text.lastIndexOf(lastSign) + 1;
  return text.slice(0, end).replace(pattern, '') + text.slice(end);
}

/** Heights of the rows of a grid, filled from the left as the layout does it. */
function gridRows(plan: LayoutPlan): number[] {
  const { layoutType, childrenHeights = [], childrenWidths = [], spacingX = 0 } = plan;
  if (layoutType !== 'grid') return [];
  const { paddingLeft = 0, paddingRight = 0, layoutWidth = 0 } = plan;
  const room = layoutWidth - paddingLeft - paddingRight + 0.01; // sums of fractions miss by a hair
  const rows: number[] = [];
  let along = Infinity;
  childrenHeights.forEach((height, i) => {
    const width = childrenWidths[i] ?? 0;
    if (along + width > room) {
      rows.push(0);
      along = 0;
    }
    rows[rows.length - 1] = Math.max(rows.at(-1)!, height);
    along += width + spacingX;
  });
  return rows;
}
