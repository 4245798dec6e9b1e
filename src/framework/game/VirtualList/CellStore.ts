import type { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { instantiate, type Prefab } from '../../../engine/prefab/prefab';

/** As many as a full screen shows, and a few more. */
const MOST = 64;

/**
 * Cells that outlive their list, for the next one of its kind: a window that is opened again and again finds them as it has
 * left them, and opens in half the time. They end with the scene.
 */
export class CellStore {
  private static readonly stores = new WeakMap<Prefab, CellStore>();
  private readonly cells: Node[] = [];

  private constructor(
    private readonly prefab: Prefab,
    private readonly tidy: (cell: Node) => void,
  ) {}

  /** `tidy` undoes what an owner did to a cell and the next one wouldn't. */
  static of(prefab: Prefab, tidy: (cell: Node) => void = () => {}): CellStore {
    let store = CellStore.stores.get(prefab);
    if (!store) CellStore.stores.set(prefab, (store = new CellStore(prefab, tidy)));
    return store;
  }

  /** What came last is taken first. */
  take(): Node {
    return this.cells.pop() ?? instantiate(this.prefab);
  }

  give(cell: Node): void {
    if (this.cells.length >= MOST) return cell.destroy();
    if (!this.cells.length) stage.events.once('sceneChange', this.clear, this);
    this.tidy(cell);
    cell.detach(true);
    this.cells.push(cell);
  }

  private clear(): void {
    for (const cell of this.cells.splice(0)) cell.destroy();
  }
}
