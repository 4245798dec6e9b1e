/*
 * Draws a picture and a text of the same size with one gradient and compares the red at their
 * vertices. Both go through the part's own writers into plain arrays, so no renderer is needed.
 */
import type { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Label } from '../components/Label';
import { Sprite } from '../components/Sprite';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { views } from '../node/View';
import type { Frame } from './Frame';
import { atlas } from './font';
import { LOOK_SIZE, PLACE_SIZE } from './Part';

const square = { texture: {} as Texture, u0: 0, v0: 0, u1: 1, v1: 1 };
const picture: Frame = { ...square, width: 120, height: 37.5 };
views.drawing = true;
// Each letter fills a whole 36 by 45 box: at size 30 that is 30 by 37.5, so four letters cover
// exactly the picture's 120 by 37.5.
atlas.glyph = () => ({ ...square, left: 0, top: 0, right: 36, bottom: 45, isAwaited: false });

/** How red the node is at each of its vertices, by their distance from its left or upper edge. */
function reds(node: Node, axis: 'x' | 'y'): Record<number, number> {
  stage.step(0);
  const part = node.view.parts[0]!;
  const places = new Float32Array(part.attributeSize * PLACE_SIZE);
  const words = new Uint32Array(part.attributeSize * LOOK_SIZE);
  part.writePlaces(places, 0);
  part.writeLooks(new Float32Array(words.buffer), words, 0, 0);
  const found: Record<number, number> = {};
  for (let i = 0; i < part.attributeSize; i++) {
    const color = words[i * LOOK_SIZE + 2]!;
    // Spare quads keep the colour 0 but have their places at 0, 0: counted, they would replace the
    // real value there.
    if (color) found[places[i * PLACE_SIZE + (axis === 'x' ? 0 : 1)]!] = color & 0xff;
  }
  return found;
}

test('a gradient runs across the whole picture or text, and not across each letter', () => {
  const image = new Node();
  const text = new Node();
  for (const node of [image, text]) stage.root.addChild(node).setAnchor(0, 1);
  const sprite = image.addComponent(Sprite);
  const label = text.addComponent(Label);
  sprite.frame = picture;
  label.string = '四个汉字';

  const across = { colors: [0x000000, 0x800000, 0x400000, 0xc00000] };
  sprite.gradient = across;
  label.style = { size: 30, gradient: across };
  expect(reds(image, 'x')).toEqual({ 0: 0, 40: 0x80, 80: 0x40, 120: 0xc0 });
  // Cuts lie at 40 and 80, letters meet at 30, 60 and 90. At 30 the gradient is 0.75 of the way
  // from 0 to 0x80, which gives 0x60.
  expect(reds(text, 'x')).toEqual({ 0: 0, 30: 0x60, 40: 0x80, 60: 0x60, 80: 0x40, 90: 0x60, 120: 0xc0 });

  const down = { colors: [0x200000, 0x800000], vertical: true };
  sprite.gradient = down;
  label.style = { size: 30, gradient: down };
  for (const node of [image, text]) expect(reds(node, 'y')).toEqual({ 0: 0x20, 37.5: 0x80 });
});
