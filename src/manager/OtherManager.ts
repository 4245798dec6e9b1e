import { Component } from '../engine/node/Component';
import type { Node } from '../engine/node/Node';
import { instantiate, type Prefab } from '../engine/prefab/prefab';

/** Small things that many screens and units need, ready to be copied without loading. Each getter gives a new one. */
export class OtherManager extends Component {
  /** The title bar of full screens. */
  closeNodePrefab!: Prefab;
  /** The picture behind full screens. */
  blackBgPrefab!: Prefab;
  /** The red dot that says that something waits. */
  pbRedPoint!: Prefab;
  /** Icons of rewards on their way. */
  flyItemPrefab!: Prefab;

  /** The name of what lies on the ground, and what is behind it. */
  dropNumRes!: Prefab;
  dropNumBgRes!: Prefab;
  /** The light over it, by its quality from 1. */
  dropBeamPrefabs: readonly Prefab[] = [];

  getCloseNode(): Node {
    return instantiate(this.closeNodePrefab);
  }
  getBlackBg(): Node {
    return instantiate(this.blackBgPrefab);
  }
  getFlyItemPrefab(): Node {
    return instantiate(this.flyItemPrefab);
  }
  getDropNumObject(): Node {
    return instantiate(this.dropNumRes);
  }
  getDropNumBgObject(): Node {
    return instantiate(this.dropNumBgRes);
  }
  /** What is better than all beams has the last one. */
  getDropBeam(quality: number): Node {
    const beams = this.dropBeamPrefabs;
    return instantiate(beams[Math.min(quality, beams.length) - 1]!);
  }
}
