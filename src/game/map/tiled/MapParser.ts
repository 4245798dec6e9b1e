import type { MapObject } from '../../../engine/assets/tileMap';
import type { TileMap } from '../../../engine/components/TileMap';
import type { Node } from '../../../engine/node/Node';
import { framework } from '../../../framework/Framework';
import type { MapConfig } from '../MapDefine';
import { QuadtreeManager } from '../quadtree/QuadtreeManager';
import { TileMapData } from './TileMapData';

/** Where the things of the map's file go. Units stand among those of the entity layer, and under those of the build layer. */
interface MapLayers {
  readonly entityLayer: Node;
  readonly buildLayer: Node;
}

/** Milliseconds after the hero has arrived: first what lies at his feet, then the rest. */
const TALL_AFTER = 100;
const TOP_AFTER = 200;

/** Reads a map's file, and sets up what stands on it. */
export class MapParser {
  private map: TileMap | null = null;

  /** Sizes, points and people. */
  parse(map: TileMap, config: MapConfig): TileMapData {
    this.map = map;
    const { width, height, tileWidth, tileHeight } = map.data!;
    const data = new TileMapData(width, height, tileWidth, tileHeight, config);
    for (const { node, objects } of map.groupsOf('entity')) {
      for (const thing of objects) data.place(thing);
      node.active = false;
    }
    return data;
  }

  /** Trees and houses stand among the units, so that a hero can go behind them. */
  parseSurface({ entityLayer, buildLayer }: MapLayers): void {
    const { map } = this;
    if (!map) return;
    for (const { node, objects } of map.groupsOf('object_low')) for (const thing of objects) this.show(node, thing);
    this.move('normal', entityLayer);
    framework.timer.once(TALL_AFTER, this, () => this.move('object_high', entityLayer), null, false);
    framework.timer.once(TOP_AFTER, this, () => this.move('object_top', buildLayer), null, false);
  }

  private move(group: string, layer: Node): void {
    if (!this.map?.isValid || !layer.isValid) return;
    for (const { node, objects } of this.map.groupsOf(group)) {
      for (const thing of objects) {
        const picture = this.show(node, thing);
        if (!picture) continue;
        picture.name = 'map_object';
        // Who stands lower is in front: a thing stands where its foot is.
        const foot = Number(thing.properties.foot ?? 0);
        picture.zIndex = -Math.round(thing.y + foot);
        layer.addChild(picture);
      }
    }
  }

  private show(group: Node, thing: MapObject): Node | null {
    if (!thing.picture) return null;
    const node = group.getChildByName(`img${thing.id}`);
    if (node) QuadtreeManager.instance.addTree(thing, node);
    else console.warn(`地图object缺失:${thing.id}`);
    return node;
  }

  destroy(): void {
    framework.timer.clearAll(this);
    this.map = null;
  }
}
