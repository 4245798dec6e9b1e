import { atlas, LINE_HEIGHT } from '../parts/font';
import { layOver } from '../parts/gradient';
import type { Quads } from '../parts/Quads';
import { joinTexts, layOut, type Paragraph, type TextStyle, widthOf, writeText } from '../parts/text';
import { Drawing } from './Drawing';

export type Align = 'left' | 'center' | 'right';

const DEFAULT_STYLE: TextStyle = { size: 20 };

/** A text in the node's colour. The node's size is right as soon as the text or its style is set. */
export class Label extends Drawing {
  #string = '';
  #style = DEFAULT_STYLE;
  #maxWidth = 0;
  #wrap = 0;
  #lineHeight = 0;
  #align: Align = 'left';
  #scale = 1;
  #paragraph: Paragraph | null = null;

  get string(): string {
    return this.#string;
  }
  set string(text: string) {
    text = String(text); // tables and messages also give numbers
    if (text === this.#string) return;
    this.#string = text;
    this.measure();
  }

  get style(): TextStyle {
    return this.#style;
  }
  set style(style: TextStyle) {
    this.#style = style;
    this.measure();
  }

  get size(): number {
    return this.#style.size;
  }
  set size(size: number) {
    this.style = { ...this.#style, size };
  }

  /** A longer line shrinks to this width; 0 lets it grow. */
  get maxWidth(): number {
    return this.#maxWidth;
  }
  set maxWidth(width: number) {
    this.#maxWidth = width;
    this.measure();
  }

  /** The text is broken into lines of this width, and the node grows in height; 0 breaks it only where it says so. */
  get wrap(): number {
    return this.#wrap;
  }
  set wrap(width: number) {
    this.#wrap = width;
    this.measure();
  }

  /** Pixels from line to line; 0 takes what the font needs. */
  get lineHeight(): number {
    return this.#lineHeight;
  }
  set lineHeight(height: number) {
    this.#lineHeight = height;
    this.measure();
  }

  /** Of several lines, or of a short line in its `wrap`. */
  get align(): Align {
    return this.#align;
  }
  set align(align: Align) {
    this.#align = align;
    this.repaint();
  }

  private measure(): void {
    const { node } = this;
    if (!node) return;
    const { size, face = 'text' } = this.#style;
    const text = this.#string;
    if (this.#wrap || text.includes('\n')) {
      this.#paragraph = layOut([{ text, face, size }], this.#wrap || Infinity, this.#lineHeight);
      const { width, height } = this.#paragraph;
      this.#scale = this.#maxWidth && !this.#wrap ? Math.min(1, this.#maxWidth / width) : 1;
      node.setSize((this.#wrap || width) * this.#scale, height * this.#scale, this);
    } else {
      this.#paragraph = null;
      const width = widthOf(text, face, size);
      this.#scale = this.#maxWidth ? Math.min(1, this.#maxWidth / width) : 1;
      node.setSize(width * this.#scale, this.#lineHeight || size * LINE_HEIGHT, this);
    }
    this.repaint();
  }

  override joined(): void {
    this.measure();
  }

  protected override paint(): void {
    if (!atlas.glyph) return;
    const { node } = this;
    const style = this.#style;
    const spare = this.parts.toReversed() as Quads[];
    const parts: Quads[] = [];
    const ramp = style.gradient ? layOver(node, style.gradient) : null;
    const size = style.size * this.#scale;
    const left = -node.width * node.anchorX;
    const top = -node.height * (1 - node.anchorY);
    if (this.#paragraph) {
      const { segments, widths } = this.#paragraph;
      for (const segment of segments) {
        const place = {
          left: Math.round(
            left + indent(this.#align, node.width, widths[segment.line]! * this.#scale) + segment.left * this.#scale,
          ),
          top: Math.round(top + segment.top * this.#scale),
          size,
          ramp,
        };
        writeText(node.view, spare, parts, segment.text, style, place);
      }
      joinTexts(parts);
    } else if (this.#string) {
      const place = {
        left: Math.round(left),
        top: Math.round(top + (node.height - size * LINE_HEIGHT) / 2),
        size,
        ramp,
      };
      writeText(node.view, spare, parts, this.#string, style, place);
    }
    this.setParts(parts);
  }
}

/** Where a line of that width begins. */
export const indent = (align: Align, room: number, width: number): number =>
  align === 'left' ? 0 : align === 'center' ? (room - width) / 2 : room - width;
