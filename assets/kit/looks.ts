import type { Gradient } from '#src/engine/parts/gradient';
import type { TextStyle } from '#src/engine/parts/text';

/** Colours of texts by their meaning. */
export const COLORS = {
  name: 0xffffff,
  body: 0xd3d8de,
  note: 0x838790,
  off: 0x686a6f,
  gain: 0x30e57c,
  loss: 0xfb5762,
  level: 0xeed757,
  player: 0x65b4ff,
  heading: 0xfff0cf,
  paper: 0x68564e,
  paperTitle: 0x905114,
} as const;
export type ColorName = keyof typeof COLORS;

const TITLE: Gradient = { colors: [0xfff6d6, 0xffd98a, 0xe39a45], vertical: true };
const INK = 0x151517;
const BLACK = [2, 0x000000] as const;

/** Sizes and outlines of texts by their role. */
export const LOOKS = {
  windowTitle: { size: 34, face: 'title', outline: [3, 0x23110c], gradient: TITLE },
  title: { size: 28, face: 'title', outline: [2.5, 0x23110c], gradient: TITLE },
  heading: { size: 19, outline: [1.5, 0x2a130a] },
  itemName: { size: 23, outline: [2, INK] },
  question: { size: 22 },
  toast: { size: 21 },
  body: { size: 20 },
  small: { size: 18 },
  tiny: { size: 16 },
  field: { size: 18, outline: [1.75, INK] },
  fieldSmall: { size: 16, outline: [1.5, INK] },
  tab: { size: 22 },
  /** Green or red on gold. */
  price: { size: 20, outline: [3, INK] },
  /** Numbers that are the news of a screen. */
  amount: { size: 30, outline: [2, INK] },
  sum: { size: 62, outline: [3, 0x23110c] },
} as const satisfies Record<string, TextStyle>;
export type LookName = keyof typeof LOOKS;

/** The role of a text, and what is different about this one. */
export interface TextLook {
  readonly look?: LookName;
  readonly size?: number;
  /** `black` is what most texts over pictures have: 2 wide. */
  readonly outline?: TextStyle['outline'] | 'black';
}
export const styleOf = ({ look = 'body', size, outline }: TextLook): TextStyle => {
  const role: TextStyle = LOOKS[look];
  return { ...role, size: size ?? role.size, outline: outline === 'black' ? BLACK : (outline ?? role.outline) };
};

/** By the number of the grade; 0 has none. */
export const GRADES = [
  0xd3d8de, 0x74cea6, 0x72b6e3, 0xca80ee, 0xe4ad57, 0xfe7d23, 0xff5a59, 0xff94ff, 0xf6f86d, 0x58e2f4, 0xffffff,
] as const;

/** Frames of the interface lie in one atlas, so that a screen is one draw call. */
export const kit = (name: string): string => (name.includes('/') ? name : `ui/common/common/${name}`);
