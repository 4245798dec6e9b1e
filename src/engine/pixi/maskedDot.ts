import { Mask } from '../components/Mask';
import { Sprite } from '../components/Sprite';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { standIn } from '../parts/missing';

/**
 * Lies behind all else, cut out by a picture. The first mask of that kind has shaders compiled, and the picture stands still
 * for a tenth of a second: a loading screen can do that, an open window can't.
 */
export function drawMaskedDot(): Node {
  const hole = stage.root.addChild(new Node('masked'));
  hole.zIndex = -1;
  hole.setSize(2, 2);
  Object.assign(hole.addComponent(Mask), { kind: 'picture', frame: standIn.frame });
  const dot = hole.addChild(new Node('dot'));
  dot.setSize(2, 2);
  dot.addComponent(Sprite).frame = standIn.frame;
  return hole;
}
