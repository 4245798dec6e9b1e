/*
 * Builds one node under the given parent, with a turned root in it for each lane. On that root lie
 * a background of full length and a fill that reaches the same length when the time is up. Either
 * is left out if it has no picture.
 */
import { Sprite } from '../../../../../engine/components/Sprite';
import { Node } from '../../../../../engine/node/Node';
import { tween } from '../../../../../engine/tween/Tween';
import { MathUtils } from '../../../../utils/MathUtils';
import type { Lane } from '../../bullet/volley';

/**
 * A lane of thickness 4 is drawn 10 high, one of 30 stays 30.
 */
const THINNEST = 10;

interface Look {
  /** Milliseconds until the lanes are full. */
  readonly time: number;
  readonly thickness: number;
  /** Paths of pictures, or nothing. */
  readonly bg: string;
  readonly fill: string;
}

/** Lights up the lanes in which bullets are about to fly. Whoever shows it takes it away. */
export function warnOfLanes(parent: Node, lanes: readonly Lane[], { time, thickness, bg, fill }: Look): Node {
  const warning = parent.addChild(new Node('bulletWarning'));
  const height = Math.max(THINNEST, thickness);
  for (const { start, end } of lanes) {
    const length = MathUtils.getDistance(start, end);
    const lane = warning.addChild(new Node('bulletWarningRoot'));
    lane.setPosition(start.x, start.y);
    // With the root turned, the strips lie along its own x axis and only their width has to
    // change.
    lane.angle = MathUtils.getAngle(start, end);
    if (bg) strip(lane, 'bulletWarningBg', bg, height).width = length;
    if (!fill) continue;
    // The tween counts in seconds, so 1500 milliseconds become 1.5.
    tween(strip(lane, 'bulletWarningFill', fill, height))
      .to(time / 1000, { width: length })
      .start();
  }
  return warning;
}

function strip(lane: Node, name: string, picture: string, height: number): Node {
  const node = lane.addChild(new Node(name));
  // Anchored at the left edge and half the height, a strip grows away from the start and stays
  // centred on the lane.
  node.setAnchor(0, 0.5);
  const sprite = node.addComponent(Sprite);
  sprite.size = 'custom';
  sprite.picture = picture;
  node.height = height;
  return node;
}
