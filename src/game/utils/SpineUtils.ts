import { Skeleton } from '../../engine/components/Skeleton';
import type { Node } from '../../engine/node/Node';
import type { Point } from '../../engine/node/space';
import { LoadUtils } from '../../framework/assets/LoadUtils';
import { Logger } from '../../framework/log/Logger';

interface PlayOptions {
  readonly loop?: boolean;
  readonly autoDestroy?: boolean;
  readonly onComplete?: (node: Node, skeleton: Skeleton) => void;
}

export class SpineUtils {
  /** Seconds. */
  static getSpineCurAniDuration(skeleton: Skeleton): number {
    return skeleton.durationOf(skeleton.animation);
  }

  /** Begins when the skeleton has its data. `onComplete` hears each round from now on. */
  static playSpineAni(skeleton: Skeleton, name: string, loop = false, onComplete?: () => void): void {
    if (skeleton.data && !skeleton.animations.includes(name)) return Logger.log('没有动画', name);
    if (onComplete) skeleton.onComplete = onComplete;
    skeleton.loop = loop;
    skeleton.animation = name;
  }

  /**
   * Plays an animation of a prefab that is made for it, and ends it after the first round unless `autoDestroy` is off.
   * Rejects with null if there is no such prefab, or no skeleton in it.
   */
  static async loadAndPlaySpineAni(
    path: string,
    parent: Node,
    position: Point,
    name: string,
    { loop = false, autoDestroy = true, onComplete }: PlayOptions = {},
  ): Promise<Node> {
    const node = await new Promise<Node | null>((resolve) => LoadUtils.loadPrefabNode(path, resolve));
    if (!node) throw null;
    // It may also end with the map that it lies on.
    node.attend({ stop: () => LoadUtils.releaseAsset(path) });
    const skeleton = node.getComponentInChildren(Skeleton);
    if (!skeleton || !parent.isValid) {
      if (!skeleton) Logger.log('没有骨骼动画', path);
      node.destroy();
      throw null;
    }
    parent.addChild(node).setPosition(position.x, position.y);
    SpineUtils.playSpineAni(skeleton, name, loop, () => {
      onComplete?.(node, skeleton);
      if (autoDestroy && node.isValid) node.destroy();
    });
    return node;
  }
}
