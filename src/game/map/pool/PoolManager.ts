import type { Node } from '../../../engine/node/Node';
import { copy } from '../../../engine/prefab/copy';
import { framework } from '../../../framework/Framework';
import { Pool } from '../../../framework/utils/Pool';

interface Registration {
  readonly pool: Pool<Node>;
  readonly template: Node;
  /** How many are still to be made beforehand. */
  missing: number;
}

/** Nodes made in a frame. The player waits for a map, and needs few of its walls at once. */
const AT_ONCE = 3;

/** Nodes of which many are needed at once, made beforehand from their templates and kept by name. */
export class PoolManager {
  private static made: PoolManager | null = null;
  private readonly pools = new Map<string, Registration>();

  static get instance(): PoolManager {
    PoolManager.made ??= new PoolManager();
    return PoolManager.made;
  }

  /** Takes the place of an earlier pool of that name, whose nodes live on. */
  regPool(name: string, template: Node, count = 100): void {
    if (count <= 0) return console.warn('[PoolManager] 数量必现大于0: ', count);
    this.pools.set(name, { pool: new Pool(() => copy(template), 0), template, missing: count });
    framework.timer.frameLoop(1, this, this.fill);
  }

  private fill(): void {
    const next = [...this.pools.values()].find(({ missing }) => missing > 0);
    if (!next) return framework.timer.clear(this, this.fill);
    for (let i = 0; i < AT_ONCE && next.missing > 0; i++, next.missing--) next.pool.free(copy(next.template));
  }

  /** A pool that has run out makes another one. */
  getNode(name: string): Node | null {
    return this.find(name)?.pool.alloc() ?? null;
  }

  returnPool(name: string, node: Node): void {
    const pool = this.find(name)?.pool;
    if (!pool) return;
    node.detach();
    pool.free(node);
  }

  private find(name: string): Registration | undefined {
    const found = this.pools.get(name);
    if (!found) console.warn('[PoolManager] 没有匹配的缓存池: ', name);
    return found;
  }

  /** Forgets all pools and leaves their nodes alone. */
  clear(): void {
    this.pools.clear();
  }

  clearAll(): void {
    for (const { pool, template } of this.pools.values()) {
      pool.clear((node) => node.destroy());
      template.destroy();
    }
    this.pools.clear();
  }

  /** Another player logs in. */
  static destroy(): void {
    PoolManager.made?.clear();
    PoolManager.made = null;
  }
}
