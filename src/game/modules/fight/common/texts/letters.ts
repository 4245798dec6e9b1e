import type { TextStyle } from '../../../../../engine/parts/text';
import { DamageType } from '../../../../unit/fight/DamageType';

type Colors = readonly [top: number, bottom: number, rim: number];

/** The colours of an element tell what has struck. What the player himself loses is red. */
const COLORS: Readonly<Record<DamageType, Colors>> = {
  [DamageType.None]: [0xff5a4a, 0xff0202, 0x2a0608],
  [DamageType.Physical]: [0xffffff, 0xffe3b8, 0x5a1420],
  [DamageType.fire]: [0xfff2a8, 0xff8a2a, 0x5e1208],
  [DamageType.ice]: [0xffffff, 0x7fdcff, 0x123a6e],
  [DamageType.light]: [0xfffbe0, 0xffd54a, 0x5c3300],
  [DamageType.dark]: [0xffe6ff, 0xc98aff, 0x2d1052],
  [DamageType.random]: [0xff5a4a, 0xff0202, 0x2a0608],
};

/** A strong blow of plain steel glows. */
const GLOWING: Colors = [0xfff2a8, 0xff9a2a, 0x7a1408];

const SIZE = 30;
const CRITICAL_SIZE = 48;

/** A word without a number, such as for a blow that missed. */
export const WORD_ALONE: TextStyle = {
  size: 40,
  outline: [3, 0x2a2140],
  gradient: { colors: [0xffffff, 0xc9dcff], vertical: true },
};

/** How a number over a unit is written. */
export function lettersOf(element: DamageType, isCritical: boolean): TextStyle {
  const isGlowing = isCritical && element === DamageType.Physical;
  const [top, bottom, rim] = isGlowing ? GLOWING : (COLORS[element] ?? COLORS[DamageType.None]);
  return {
    size: isCritical ? CRITICAL_SIZE : SIZE,
    outline: [isCritical ? 4 : 3, rim],
    gradient: { colors: [top, bottom], vertical: true },
  };
}
