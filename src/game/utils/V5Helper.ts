// The game doesn't use this: its texts are written with `markup`.

import { App } from '../../App';
import { CFG_Item } from '../../config/newCfg/items/CFG_Item';
import type { Markup } from '../../engine/parts/markup';

export class V5Helper {
  /** Fills {0}, {1}, … by the kind of each value: SHOW takes it as it is, ITEM the name of that item, others nothing. */
  static convertFormat(template: Markup, kinds: readonly string[], values: readonly (Markup | number)[]): Markup {
    let text: string = template;
    kinds.slice(0, values.length).forEach((kind, i) => {
      const value = values[i]!;
      const shown = kind === 'SHOW' ? String(value) : kind === 'ITEM' ? nameOf(value) : '';
      text = text.replace(`{${i}}`, () => shown);
    });
    return text as Markup;
  }
}

function nameOf(id: string | number): string {
  const item = CFG_Item.getOrNull(Number(id));
  return item ? App.getLan(item.name) : '';
}
