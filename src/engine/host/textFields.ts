import type { Box } from '../node/space';

/** Design pixels between the border of a field and its text, typed or drawn. */
export const PADDING = 10;

/** How a field begins. Sizes are design pixels. */
export interface FieldOptions {
  readonly text: string;
  readonly placeholder: string;
  /** In UTF-16 units; 0 sets no limit. */
  readonly maxLength: number;
  readonly multiline: boolean;
  readonly secret: boolean;
  readonly fontSize: number;
  readonly color: number;
  /** After each change by the player. While a Chinese word is being composed, its letters don't count yet. */
  readonly onTyped: (text: string) => void;
  /** The Enter key. The field has been left by then. */
  readonly onEntered: () => void;
  /** The player has gone on to something else. */
  readonly onLeft: () => void;
}

/** A field of the host, in which the player types right now. */
export interface Field {
  /** Puts it over a box of the window. */
  place(box: Box): void;
  write(text: string): void;
  close(): void;
}

/** The host of a page puts its fields here. Without one, edit boxes only hold their texts. */
export const textFields: { open: ((options: FieldOptions) => Field) | null } = { open: null };

/** At most so long, and never with half of a character at the end. */
export function cutText(text: string, maxLength: number): string {
  if (!maxLength || text.length <= maxLength) return text;
  const cut = text.slice(0, maxLength);
  return /[\ud800-\udbff]$/.test(cut) ? cut.slice(0, -1) : cut;
}
