// The game doesn't use this: prefabs hold others as tags, and code calls `instantiate`.

import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';

export enum PrefabInstanceScaleType {
  None,
  /** As wide as the holder, in its own proportions. */
  Width,
  Height,
}

/** Holds one thing made from a prefab, and fits it to its own size. */
export class PrefabInstance extends Component {
  prefab: Prefab | null = null;
  /** To choose from while the game runs. */
  prefabList: readonly Prefab[] = [];
  scaleType = PrefabInstanceScaleType.Width;
  private instance: Node | null = null;

  protected override onLoad(): void {
    this.make();
  }

  setPrefab(prefab: Prefab | null | undefined): void {
    if (prefab === this.prefab) return;
    this.instance?.destroy();
    this.instance = null;
    this.prefab = prefab ?? null;
    this.make();
  }

  setPrefabById(index: number): void {
    this.setPrefab(this.prefabList[index]);
  }

  getPrefabNode(): Node | null {
    return this.instance;
  }

  getPrefabComponent<Wanted extends Component>(type: new () => Wanted): Wanted | null {
    this.make();
    return this.instance?.isValid ? this.instance.getComponent(type) : null;
  }

  private make(): void {
    if (!this.prefab || this.instance) return;
    const { node, scaleType } = this;
    const instance = instantiate(this.prefab);
    if (scaleType === PrefabInstanceScaleType.Width) instance.scale = node.width / instance.width;
    else if (scaleType === PrefabInstanceScaleType.Height) instance.scale = node.height / instance.height;
    this.instance = node.addChild(instance);
  }
}
