/*
 * Lays the ground of a small map: a ready picture if the bundle has one, otherwise a drawing made
 * from the passable cells. The last scene and size are remembered, so repeated calls with the same
 * values cost little.
 */
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { assets } from '../../../../engine/assets/Assets';
import type { Graphics } from '../../../../engine/components/Graphics';
import type { Sprite } from '../../../../engine/components/Sprite';
import { Component } from '../../../../engine/node/Component';
import type { TileMapData } from '../../../map/tiled/TileMapData';
import { Bundles } from '../../../utils/Bundles';

const WILD = 0x41594a;
const PATH = 0x8d9b6c;

/** The land under the marks of the small map: its picture, or else where one can walk. It lies in its lower left corner. */
export class RadarGround extends Component {
  picture!: Sprite;
  paths!: Graphics;
  private shown = '';

  show(sceneId: number, data: TileMapData, width: number, height: number): void {
    const path = `${Bundles.SMALLMAP}${CFG_Scene.getOrNull(sceneId)?.small_map ?? 'map1'}`;
    this.picture.node.setSize(width, height);
    // The size is part of the key because the drawn boxes are scaled to it; the same land at
    // another size is drawn anew.
    const key = `${sceneId} ${width} ${height}`;
    if (key === this.shown) return;
    this.shown = key;
    const hasPicture = !!assets.bundles.get(assets.bundleOf(path))?.has(path);
    this.picture.picture = hasPicture ? path : '';
    this.paths.clear();
    if (!hasPicture) this.draw(data, width, height);
  }

  /** In each row, cells beside each other are one box. */
  private draw(data: TileMapData, width: number, height: number): void {
    const { mapWidth, mapHeight } = data;
    const [wide, high] = [width / mapWidth, height / mapHeight];
    this.paths.rectangle(0, 0, width, height, WILD);
    for (let row = 0; row < mapHeight; row++)
      for (let from = 0, to = 0; from < mapWidth; from = to + 1) {
        // Runs to the first blocked cell, which the outer loop then skips. Passable cells 0, 1 and
        // 3 with 2 blocked give two boxes, 0 to 2 and 3 to 4.
        for (to = from; to < mapWidth && data.isPassableByWorldPoint(to, row); to++);
        // Rows count from the top but the drawing from the bottom, so of 10 rows, row 0 lies at 9
        // times the height of a cell.
        if (to > from) this.paths.rectangle(from * wide, (mapHeight - row - 1) * high, (to - from) * wide, high, PATH);
      }
  }
}
