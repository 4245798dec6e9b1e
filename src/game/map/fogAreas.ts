import { Node } from '../../engine/node/Node';
import { windowSize } from '../../engine/node/windowSize';
import { fogAreaName } from './hideMap/FogNodePool';
import { QuadtreeManager } from './quadtree/QuadtreeManager';
import { MapRoadUtils } from './road/MapRoadUtils';
import type { TileMapData } from './tiled/TileMapData';

/** A fog is found from everywhere beside it: its rectangle is wider than any map. */
const WIDER = 1_000_000;
const ABOVE = 200;

const cellAt = (x = 0, y = 0) => MapRoadUtils.instance.getPixelByWorldPoint(x, y);

/** A node for each fog that the player can lift. It's shown while the camera comes near. */
export function createFogAreas(layer: Node, { config, fogAreas, width, height }: TileMapData): void {
  for (const id of fogAreas.keys()) {
    const [left, right, top, bottom, hangX, hangY] = config.fog_rect?.[id] ?? [];
    const name = fogAreaName(id);
    if (hangY === undefined || layer.getChildByName(name)) continue;
    const node = layer.addChild(new Node(name));
    node.active = false;
    node.width = width;
    node.height = height;
    node.zIndex = ABOVE - id;
    node.setPosition(-width / 2, -height / 2);
    const hook = cellAt(hangX, hangY);
    const box = {
      x: hook.x - windowSize.height,
      y: hook.y,
      width: cellAt(right, top).x - cellAt(left, bottom).x + WIDER,
      height: cellAt(left, top).y - cellAt(right, bottom).y,
    };
    QuadtreeManager.instance.addFogLayer(id, box, node);
  }
}
