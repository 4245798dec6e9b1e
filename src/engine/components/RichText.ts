import { guard } from '../guard';
import type { Component } from '../node/Component';
import { contains, ownBox, type Point } from '../node/space';
import type { Frame } from '../parts/Frame';
import { atlas, type Face, SOLID } from '../parts/font';
import { rampOver } from '../parts/gradient';
import type { Markup } from '../parts/markup';
import { Quads } from '../parts/Quads';
import { type Link, plainText, type RichPiece, readMarkup } from '../parts/readMarkup';
import { joinTexts, layOut, type Paragraph, type Segment, type TextStyle, writeText } from '../parts/text';
import { listen, type Touch } from '../touch/listen';
import { placeIn } from '../touch/Touches';
import { Drawing } from './Drawing';
import { type Align, indent } from './Label';

type RichSegment = Segment<RichPiece>;

/** A component whose methods may be called by links in a text beside it lists their names. */
interface LinkClass {
  readonly links?: readonly string[];
}

/** How far a finger may slip between pressing and releasing a link. */
const SLACK = 20;
const BOLD = 0.6;
/** Of an underline. On a small screen that is one pixel, and a thinner line falls between two. */
const THINNEST = 2;

/**
 * A text with colours, sizes, pictures and links. Everything is laid out and measured in the call that sets it, and drawn
 * by this one component. For the tags see `markup.ts`.
 */
export class RichText extends Drawing {
  #string: Markup = '';
  #size = 20;
  #face: Face = 'text';
  #maxWidth = 0;
  #lineHeight = 0;
  #align: Align = 'left';
  #outline: TextStyle['outline'];
  #paragraph: Paragraph<RichPiece> = { segments: [], widths: [], width: 0, height: 0 };
  #listening = false;

  get string(): Markup {
    return this.#string;
  }
  set string(text: Markup) {
    text = String(text ?? '') as Markup; // tables also give numbers
    if (text === this.#string) return;
    this.#string = text;
    this.measure();
  }

  get size(): number {
    return this.#size;
  }
  set size(size: number) {
    this.#size = size;
    this.measure();
  }

  get face(): Face {
    return this.#face;
  }
  set face(face: Face) {
    this.#face = face;
    this.measure();
  }

  /** Longer lines are broken there; 0 breaks only where the text says so. */
  get maxWidth(): number {
    return this.#maxWidth;
  }
  set maxWidth(width: number) {
    this.#maxWidth = width;
    this.measure();
  }

  get lineHeight(): number {
    return this.#lineHeight;
  }
  set lineHeight(height: number) {
    this.#lineHeight = height;
    this.measure();
  }

  get align(): Align {
    return this.#align;
  }
  set align(align: Align) {
    this.#align = align;
    this.repaint();
  }

  /** Of all pieces that have none of their own. */
  get outline(): TextStyle['outline'] {
    return this.#outline;
  }
  set outline(outline: TextStyle['outline']) {
    this.#outline = outline;
    this.repaint();
  }

  /** What stands where: a piece gives one segment for each line that it touches. */
  get segments(): readonly RichSegment[] {
    return this.#paragraph.segments;
  }

  get lines(): number {
    return this.#paragraph.widths.length;
  }

  override joined(): void {
    this.measure();
  }

  /** Lets a game's own tags change a piece before it is measured. Its text is still markup. */
  protected refine(piece: RichPiece): RichPiece {
    return piece;
  }

  /** The picture of that name, if it is there. */
  protected findImage(_name: string): Frame | null {
    return null;
  }

  /** Lays the same text out again: its pictures may have another size now. */
  measure(): void {
    const { node } = this;
    if (!node) return;
    const pieces = this.read(this.#string);
    this.#paragraph = layOut(pieces, this.#maxWidth || Infinity, this.#lineHeight);
    node.setSize(
      this.#align === 'left' ? this.#paragraph.width : this.#maxWidth || this.#paragraph.width,
      this.#paragraph.height,
      this,
    );
    if (!this.#listening && pieces.some(({ link }) => link)) {
      this.#listening = true;
      listen(node, 'start', (touch) => this.begin(touch), { target: this });
      listen(node, 'end', (touch) => this.click(touch), { target: this });
    }
    this.repaint();
  }

  /** What another text would need here. Nothing changes. */
  heightOf(text: string, maxWidth = this.#maxWidth): number {
    return layOut(this.read(text), maxWidth || Infinity, this.#lineHeight).height;
  }

  private read(text: string): RichPiece[] {
    return readMarkup(text, this.#size, this.#face).map((piece) => {
      const refined = this.refine(piece);
      return this.fitImage(refined.text.includes('&') ? { ...refined, text: plainText(refined.text) } : refined);
    });
  }

  private fitImage(piece: RichPiece): RichPiece {
    if (!piece.image) return piece;
    const { name, width, height } = piece.image;
    const frame = this.findImage(name);
    const scale =
      frame && width && !height ? width / frame.width : frame && height && !width ? height / frame.height : 1;
    const picture = { width: width || (frame?.width ?? 0) * scale, height: height || (frame?.height ?? 0) * scale };
    return { ...piece, picture };
  }

  // Links

  /** A touch beside all links belongs to whatever lies beneath. */
  private begin(touch: Touch): void {
    if (!this.linkAt(placeIn(this.node, touch))) touch.through = true;
  }

  private click(touch: Touch): void {
    if (Math.hypot(touch.x - touch.startX, touch.y - touch.startY) > SLACK) return;
    const link = this.linkAt(placeIn(this.node, touch));
    if (link) this.follow(link, touch);
  }

  linkAt(place: Point): Link | null {
    if (!contains(ownBox(this.node), place)) return null;
    const { x, y, height } = ownBox(this.node);
    const [left, top] = [place.x - x, y + height - place.y];
    const { segments } = this.#paragraph;
    const hit = segments.find((segment) => {
      const start = this.leftOf(segment);
      return left >= start && left < start + segment.width && top >= segment.top && top < segment.top + segment.height;
    });
    return hit?.piece.link ?? null;
  }

  /** Texts come from servers and players: only what a class lists in `links` can be called by them. */
  protected follow({ handler, parameter }: Link, touch: Touch): void {
    for (const component of [...this.node.components]) {
      if (!component.enabled || !(component.constructor as LinkClass).links?.includes(handler)) continue;
      const method = (component as Component & Record<string, (touch: Touch, parameter: string) => void>)[handler]!;
      guard.run(`link ${handler}`, () => method.call(component, touch, parameter));
    }
  }

  private leftOf({ left, line }: RichSegment): number {
    if (this.#align === 'left') return left;
    return left + indent(this.#align, this.node.width, this.#paragraph.widths[line]!);
  }

  // Drawing

  protected override paint(): void {
    if (!atlas.glyph) return;
    const { node } = this;
    const spare = this.parts.toReversed() as Quads[];
    const parts: Quads[] = [];
    const x = -node.width * node.anchorX;
    const y = -node.height * (1 - node.anchorY);
    for (const segment of this.#paragraph.segments) {
      const { piece, width, height } = segment;
      const left = Math.round(x + this.leftOf(segment));
      const top = Math.round(y + segment.top);
      if (piece.image) {
        const frame = this.findImage(piece.image.name);
        if (frame?.texture) parts.push(drawImage(spare.pop() ?? new Quads(node.view), frame, left, top, width, height));
        continue;
      }
      const place = {
        left,
        top,
        size: piece.size,
        color: piece.color,
        ramp: piece.gradient && rampOver(piece.gradient, left, top, width, height),
      };
      const outline = piece.outline ?? this.#outline;
      const { face, size, bold } = piece;
      const write = (around: TextStyle['outline']): void =>
        writeText(
          node.view,
          spare,
          parts,
          segment.text,
          around ? { face, size, outline: around } : { face, size },
          place,
        );
      if (outline || !bold) write(outline && [outline[0] + (bold ? BOLD : 0), outline[1]]);
      // The faces have one weight each: bold letters are drawn over a narrow band of their own colour.
      if (bold) write([BOLD, piece.color ?? node.color]);
      if (piece.underline) drawLine(parts, spare, node.view, piece, left, top + height * 0.92, width);
    }
    joinTexts(parts);
    this.setParts(parts);
  }
}

function drawImage(quads: Quads, frame: Frame, left: number, top: number, width: number, height: number): Quads {
  quads.setTexture(frame.texture!);
  quads.reset(1, null);
  quads.color = 0xffffff;
  quads.add(left, top, left + width, top + height, frame.u0, frame.v0, frame.u1, frame.v1);
  return quads;
}

function drawLine(
  parts: Quads[],
  spare: Quads[],
  view: Quads['view'],
  piece: RichPiece,
  left: number,
  top: number,
  width: number,
): void {
  const { texture, u0, v0, u1, v1 } = atlas.glyph!(piece.face, SOLID, 0);
  const [u, v] = [(u0 + u1) / 2, (v0 + v1) / 2];
  const quads = spare.pop() ?? new Quads(view);
  quads.setTexture(texture);
  quads.reset(1, null);
  quads.color = parts.at(-1)?.color ?? null;
  quads.add(left, top, left + width, top + Math.max(THINNEST, piece.size / 14), u, v, u, v);
  parts.push(quads);
}
