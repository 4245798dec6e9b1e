import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { ResSprite } from '../../../component/pictures/ResSprite';

// How the cells of items fill their parts. A prefab leaves out what it doesn't need.

export function show(node: Node | null | undefined, visible: boolean): void {
  if (node) node.active = visible;
}

export function write(label: Label | null, text: string): void {
  if (label) label.string = text;
}

/** A small mark with a number, hidden without one. */
export function badge(node: Node | null, label: Label | null, value: number, unit = ''): void {
  show(node, value > 0);
  if (value > 0) write(label, value + unit);
}

/** Nothing is shown while the picture loads: never that of the item before. */
export function paint(sprite: ResSprite | null, path: string, key?: string): void {
  if (!sprite) return;
  const hasPicture = !!path && key !== '';
  sprite.node.active = hasPicture;
  if (!hasPicture) return;
  if (sprite.getUrl() !== path || sprite.getKey() !== (key ?? '')) sprite.spriteFrame = null;
  sprite.setSpriteFrame(path, key);
}
