/*
 * Builds an overlay as large as the window that shows each atlas's texture in a scrollable column.
 * It hangs on the current scene, or on the stage's root if there is none. The node is returned so
 * that the caller can destroy it too; otherwise it goes when a touch ends on one of the pictures.
 */
import { Layout } from '../../engine/components/Layout';
import { ScrollView } from '../../engine/components/ScrollView';
import { Sprite } from '../../engine/components/Sprite';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { fromWorld } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import { wholeFrame } from '../../engine/parts/Frame';
import { listen } from '../../engine/touch/listen';
import type { MyAtlas } from './MyAtlas';

const HIGHEST = 32767;

/** For testers: all atlases above everything else, one below the other, until one is tapped. */
export function showAtlases(atlases: readonly MyAtlas[], width: number): Node {
  const { width: x, height: y } = windowSize;
  const side = Math.min(x, y);
  const scene = stage.scene ?? stage.root;
  const node = scene.addChild(new Node('DYNAMIC_ATLAS_DEBUG_NODE'));
  // A node's position counts in its parent's space, so the window's middle is converted to the
  // scene's first.
  const middle = fromWorld(scene, { x: x / 2, y: y / 2 });
  node.setPosition(middle.x, middle.y);
  node.setSize(x, y);
  node.zIndex = HIGHEST;
  const content = node.addChild(new Node('CONTENT'));
  content.width = width;
  content.setAnchor(0.5, 1);
  content.setPosition(0, y / 2);
  Object.assign(content.addComponent(Layout), { kind: 'column', resize: 'container' });
  for (const { texture } of atlases) {
    const picture = content.addChild(new Node('ATLAS'));
    // Each picture is a square as wide as the window's shorter side: 800 by 600 gives 600 by 600.
    picture.setSize(side, side);
    listen(picture, 'end', () => node.destroy());
    picture.addComponent(Sprite).frame = wholeFrame(texture.texture, texture.width, texture.height);
  }
  node.join(Object.assign(new ScrollView(), { content, horizontal: true }));
  return node;
}
