// The game doesn't use this: `letters.ts` reads the address, and `CommonUtils` greys.

import type { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { decode } from '../../../../platform/pageParams';
import { CommonUtils, type GreyOptions } from '../../../utils/CommonUtils';

/** Small helpers of the login screens. */
export class LoginUtils {
  /** A parameter of the page's address, however its name is written. Null if there is none. */
  static getQueryString(name: string): string | null {
    const wanted = name.toLowerCase();
    for (const piece of (globalThis.location?.search ?? '').slice(1).split('&')) {
      const end = piece.indexOf('=');
      if (end >= 0 && decode(piece.slice(0, end)).toLowerCase() === wanted) return decode(piece.slice(end + 1));
    }
    return null;
  }

  /** Every order is as likely as any other. */
  static shuffleArray(list: unknown[]): void {
    for (let i = list.length - 1; i > 0; i--) {
      const j = Math.floor(Math.random() * (i + 1));
      [list[i], list[j]] = [list[j], list[i]];
    }
  }

  /** Anywhere below the root, which is the running scene if none is given. */
  static find(name: string, root: Node | null = stage.scene): Node | null {
    return root?.find(name) ?? null;
  }

  static setNodeSpriteGray(node: Node | null, grey: boolean, options?: GreyOptions): void {
    CommonUtils.setNodeSpriteGray(node, grey, options);
  }
}
