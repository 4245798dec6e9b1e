import { App } from '../../../../../App';
import type { Label } from '../../../../../engine/components/Label';
import { ColorUtils } from '../../../../utils/ColorUtils';

export const tagOf = (kind: 'attr' | 'sub' | 'range', type = 0): string =>
  App.getLanCustom(`item_${kind}_type_${type}`);

/** A few words about a thing, each on a field of its own. That of its element has the element's colour. */
export function showTags(tags: readonly Label[], words: readonly string[], element?: number): void {
  tags.forEach((tag, i) => {
    tag.node.parent!.active = !!words[i];
    tag.string = words[i] ?? '';
  });
  if (element !== undefined) tags[0]!.node.color = Number.parseInt(ColorUtils.getAttrsTypeColor(element).slice(1), 16);
}
