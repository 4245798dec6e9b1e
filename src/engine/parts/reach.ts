import { MixFrom, Physics, Skeleton as Pose, type SkeletonData } from '@esotericsoftware/spine-core';
import { lengthOf, Shape } from './Shape';

/** How far something reaches from its origin. */
export interface Reach {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** So often a clip is looked at. */
const LOOKS = 16;
const HERE = { a: 1, b: 0, c: 0, d: 1, worldX: 0, worldY: 0 };

/**
 * How far a figure reaches during some clips, with what hangs on one of its bones. The first part is the figure itself.
 * Clips that a part doesn't have leave it as it was made.
 */
export function reachOf(
  parts: readonly SkeletonData[],
  bone: string,
  held: SkeletonData,
  clips: readonly string[],
): Reach {
  const reach = { left: 0, right: 0, top: 0, bottom: 0 };
  const poses = [...parts, held].map((data) => new Pose(data));
  const hand = poses[0]!.findBone(bone)!.appliedPose;
  for (const clip of clips)
    for (let look = 0; look < LOOKS; look++)
      for (const pose of poses) {
        const animation = pose.data.findAnimation(clip);
        const time = ((animation?.duration ?? 0) * look) / LOOKS;
        pose.setupPose();
        animation?.apply(pose, time, time, false, null, 1, MixFrom.setup, false, false, false);
        pose.updateWorldTransform(Physics.pose);
        // As what follows a bone turns and grows with it.
        const { a, b, c, d, worldX, worldY } = pose.data === held ? hand : HERE;
        const across = Math.hypot(b, d) / Math.hypot(a, c);
        eachCorner(pose, (x, y) => extend(reach, a * x - c * across * y + worldX, c * x + a * across * y + worldY));
      }
  return reach;
}

/** Of all that is seen of it. */
function eachCorner(pose: Pose, tell: (x: number, y: number) => void): void {
  const { pictures, colors, starts, corners } = new Shape().take(pose);
  pictures.forEach((picture, i) => {
    const start = starts[i]!;
    if (picture && colors[i]! >>> 24)
      for (let at = start; at < start + lengthOf(picture); at += 2) tell(corners[at]!, corners[at + 1]!);
  });
}

/** The skeleton's space runs downwards. */
function extend(reach: Reach, x: number, y: number): void {
  reach.left = Math.max(reach.left, -x);
  reach.right = Math.max(reach.right, x);
  reach.top = Math.max(reach.top, -y);
  reach.bottom = Math.max(reach.bottom, y);
}
