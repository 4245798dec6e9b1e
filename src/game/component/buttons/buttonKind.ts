import { Label } from '../../../engine/components/Label';
import type { Sprite } from '../../../engine/components/Sprite';
import { Bundles } from '../../utils/Bundles';

/** The faces of buttons, each with the outline of what is written on it. */
export const BUTTON_OUTLINES = { gold: 0x6b2c0b, plain: 0x1b253b, red: 0x5a101b, off: 0x2c2e34 } as const;
export type ButtonKind = keyof typeof BUTTON_OUTLINES;

/** Gives a button another face. */
export function showButtonKind(face: Sprite, kind: ButtonKind): void {
  face.picture = `${Bundles.KIT}/button-${kind}`;
  for (const child of face.node.children) {
    const label = child.getComponent(Label);
    if (label) label.style = { ...label.style, outline: [2, BUTTON_OUTLINES[kind]] };
  }
}
