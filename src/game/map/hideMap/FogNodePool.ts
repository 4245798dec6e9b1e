import { Node } from '../../../engine/node/Node';
import { ResSprite } from '../../component/pictures/ResSprite';
import { MapManager } from '../MapManager';

const MOST = 200;

/** The name of the node that hides a part of the map. */
export const fogAreaName = (id: number): string => `fogArea_${id}`;

/** The clouds over the parts of a map that the player hasn't opened. They are kept while none is in view. */
export class FogNodePool {
  private static made: FogNodePool | null = null;
  static get instance(): FogNodePool {
    FogNodePool.made ??= new FogNodePool();
    return FogNodePool.made;
  }

  private nodes: Node[] = [];

  createNode(): Node {
    return this.nodes.pop() ?? new Node('fog').addComponent(ResSprite).node;
  }

  cacheNode(node: Node): void {
    node.detach();
    if (this.nodes.length < MOST) this.nodes.push(node);
    else node.destroy();
  }

  clearFogLayer(id: number): void {
    const layer = MapManager.curMap?.fogLayer;
    if (!layer?.isValid) return;
    const area = layer.getChildByName(fogAreaName(id));
    if (area) for (const node of [...area.children].reverse()) this.cacheNode(node);
    else console.log('>>>>>>>>!!!!!找不到迷雾层:', id);
  }

  /** When a map stops, before its layers go. */
  clear(): void {
    for (const node of this.nodes.splice(0)) node.destroy();
  }
}
