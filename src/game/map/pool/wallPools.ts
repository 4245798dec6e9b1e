import type { Node } from '../../../engine/node/Node';
import { PoolManager } from './PoolManager';

export enum PoolResourceName {
  Polygon = 'Polygon',
  RigidBody = 'EdgeRigidBody',
}

/** How many are made as soon as a map's file is read. */
export enum PoolPreloadNum {
  EdgeRigidBody = 400,
  TiledMapPolygon = 20,
}

/** Pools whose names follow from a key. */
export class PoolBase {
  static getName(_key: string): string {
    console.error('有Pool没有重写这个方法');
    return 'PoolBase';
  }

  static regPool(key: string, template: Node, count: number): void {
    PoolManager.instance.regPool(this.getName(key), template, count);
  }
  static getNode(key: string): Node | null {
    return PoolManager.instance.getNode(this.getName(key));
  }
  static returnPool(key: string, node: Node): void {
    PoolManager.instance.returnPool(this.getName(key), node);
  }

  // Both for all pools, not only for these.

  static clearPool(): void {
    PoolManager.instance.clear();
  }
  static clearAll(): void {
    PoolManager.instance.clearAll();
  }
}

/** One wall is like the other. */
export class PoolEdgeRigidBody extends PoolBase {
  static override getName(): string {
    return PoolResourceName.RigidBody;
  }
}

/** Each kind of tile has a shape of its own. */
export class PoolTiledMapPolygon extends PoolBase {
  static override getName(gid: string): string {
    return PoolResourceName.Polygon + gid;
  }
}
