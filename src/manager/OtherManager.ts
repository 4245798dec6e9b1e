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
  /** How many of an item lie on the ground, and what stands behind that number. */
  dropNumRes!: Prefab;
  dropNumBgRes!: Prefab;
  /** The light over an item on the ground, by quality from 1. */
  dropBeamPrefabs: readonly Prefab[] = [];

  getCloseNode(): Node {
    return instantiate(this.closeNodePrefab);
  }
  getBlackBg(): Node {
    return instantiate(this.blackBgPrefab);
  }
  getRedPoint(): Node {
    return instantiate(this.pbRedPoint);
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
  /** Qualities beyond the last beam have the last one. */
  getDropBeam(quality: number): Node {
    const beams = this.dropBeamPrefabs;
    return instantiate(beams[Math.min(Math.max(quality, 1), beams.length) - 1]!);
  }
}
