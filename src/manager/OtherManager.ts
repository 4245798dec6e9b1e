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

  getCloseNode(): Node {
    return instantiate(this.closeNodePrefab);
  }
  getBlackBg(): Node {
    return instantiate(this.blackBgPrefab);
  }
  getFlyItemPrefab(): Node {
    return instantiate(this.flyItemPrefab);
  }
}
