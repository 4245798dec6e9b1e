/*
 * Turns a loaded map into nodes and hides the ground that lies outside the window. Setting the
 * data, or joining a node, rebuilds everything: one child for each layer, holding either square
 * pieces of ground or image objects. Each piece paints its own tiles and is listed with its box in
 * map pixels. After the camera has moved, these boxes are compared with the window's corners, and
 * the pieces' views are switched on or off.
 */
import type { MapLayer, MapObject, Tile, TiledMap } from '../assets/tileMap';
import { Component } from '../node/Component';
import { Node } from '../node/Node';
import type { Box } from '../node/space';
import { windowSize } from '../node/windowSize';
import { Quads } from '../parts/Quads';
import { placeIn } from '../touch/Touches';
import { Drawing } from './Drawing';
import { Sprite } from './Sprite';

/** Tiles on each side of a piece of ground that is shown or hidden as a whole. */
const CHUNK = 8;

/** A piece of a tile layer. */
class Ground extends Drawing {
  /** In rows from the top of the map. */
  tiles: readonly { readonly tile: Tile; readonly column: number; readonly row: number }[] = [];
  /**
   * Map pixels of one cell. Like the tiles, these are plain fields that ask for no repaint, so
   * they are filled before the piece joins its node.
   */
  tileWidth = 0;
  tileHeight = 0;

  /**
   * Collects the tiles by texture, with one Quads for each, in the order in which the textures
   * first occur.
   */
  protected override paint(): void {
    const parts = new Map<unknown, Quads>();
    for (const { tile, column, row } of this.tiles) {
      const { frame, bleed } = tile;
      if (!frame.texture) continue;
      let part = parts.get(frame.texture);
      if (!part) {
        part = new Quads(this.node.view);
        // Room for the case that all tiles share this texture.
        part.reset(this.tiles.length, null);
        part.setTexture(frame.texture);
        parts.set(frame.texture, part);
      }
      // The frame includes its bleed, so it starts that much earlier: with tiles of 100 and a
      // bleed of 1, column 0 covers -1 to 101 and overlaps its neighbour.
      const x = column * this.tileWidth - bleed;
      const y = row * this.tileHeight - bleed;
      part.add(x, y, x + frame.width, y + frame.height, frame.u0, frame.v0, frame.u1, frame.v1);
    }
    this.setParts([...parts.values()]);
  }
}

/**
 * Draws a map of tiles. Each layer is a child of its name; image objects are children of theirs, named "img" and their id.
 * Only the ground that can be seen is drawn. The node's (0, 0) is the map's lower left corner.
 */
export class TileMap extends Component {
  #data: TiledMap | null = null;
  private chunks: { readonly node: Node; readonly box: Box }[] = [];
  private seen = '';

  get data(): TiledMap | null {
    return this.#data;
  }
  set data(data: TiledMap | null) {
    this.#data = data;
    // Without a node the data is only kept; `joined` builds from it later.
    if (this.node) this.build();
  }

  override joined(): void {
    this.build();
  }

  /** Map pixels. */
  get size(): { width: number; height: number } {
    const { width = 0, height = 0, tileWidth = 0, tileHeight = 0 } = this.#data ?? {};
    return { width: width * tileWidth, height: height * tileHeight };
  }

  /** Those whose name contains a text. */
  groupsOf(text: string): readonly { readonly node: Node; readonly objects: readonly MapObject[] }[] {
    const layers = this.#data?.layers ?? [];
    // Layer i belongs to child i, because `build` adds one child for each layer, in order. Adding,
    // removing or reordering children of the map's node by hand would pair objects with the wrong
    // node.
    return layers.flatMap(({ name, objects }, i) =>
      objects && name.includes(text) ? [{ node: this.node.children[i]!, objects }] : [],
    );
  }

  private build(): void {
    const { node } = this;
    // All children go, also those added by others, so nodes taken from `groupsOf` or `find` don't
    // outlast new data.
    node.destroyChildren();
    this.chunks = [];
    // Makes the next `lateUpdate` judge the new pieces even if the window hasn't moved.
    this.seen = '';
    const { width, height } = this.size;
    node.setAnchor(0, 0);
    node.setSize(width, height);
    for (const layer of this.#data?.layers ?? []) {
      const child = node.addChild(new Node(layer.name));
      child.active = layer.visible;
      child.opacity = layer.opacity * 255;
      if (layer.tiles) this.addGround(child, layer.tiles);
      else this.addObjects(child, layer.objects);
    }
  }

  private addGround(layer: Node, tiles: NonNullable<MapLayer['tiles']>): void {
    const { width, height, tileWidth, tileHeight } = this.#data!;
    for (let top = 0; top < height; top += CHUNK) {
      for (let left = 0; left < width; left += CHUNK) {
        const own: Ground['tiles'][number][] = [];
        for (let row = top; row < Math.min(height, top + CHUNK); row++) {
          for (let column = left; column < Math.min(width, left + CHUNK); column++) {
            const tile = tiles[row * width + column];
            if (tile) own.push({ tile, column: column - left, row: row - top });
          }
        }
        if (!own.length) continue;
        const node = new Node();
        const ground = new Ground();
        Object.assign(ground, { tiles: own, tileWidth, tileHeight });
        // Nodes count y upwards, tiles downwards from the top, so a piece sits at its upper left
        // corner. With 24 rows of 100, the piece from row 8 gets y 1600, and its box reaches from
        // 800 to 1600.
        node.setPosition(left * tileWidth, (height - top) * tileHeight);
        node.join(ground);
        layer.addChild(node);
        const size = CHUNK * tileHeight;
        this.chunks.push({ node, box: { x: node.x, y: node.y - size, width: CHUNK * tileWidth, height: size } });
      }
    }
  }

  private addObjects(group: Node, objects: readonly MapObject[]): void {
    for (const { id, x, y, width, height, picture, visible } of objects) {
      // Objects without a picture get no node; they are still found through `groupsOf`.
      if (!picture) continue;
      const node = group.addChild(new Node(`img${id}`));
      node.setAnchor(0, 0);
      node.setPosition(x, y);
      node.setSize(width, height);
      node.active = visible;
      const sprite = new Sprite();
      sprite.frame = picture;
      // Keeps the size from the map, even 0 by 0, which would otherwise give way to the picture's
      // own.
      sprite.size = 'custom';
      node.join(sprite);
    }
  }

  /** After the camera has moved. */
  protected override lateUpdate(): void {
    const low = placeIn(this.node, { x: 0, y: 0 });
    const high = placeIn(this.node, { x: windowSize.width, y: windowSize.height });
    const { tileWidth = 1, tileHeight = 1 } = this.#data ?? {};
    const corners = [low.x / tileWidth, low.y / tileHeight, high.x / tileWidth, high.y / tileHeight];
    // The pieces are judged again only when a corner enters another tile: with tiles of 100,
    // moving from 120 to 190 changes nothing. The extra tile below covers such moves, so it can't
    // be smaller than this step.
    const seen = corners.map(Math.floor).join();
    if (seen === this.seen) return;
    this.seen = seen;
    for (const { node, box } of this.chunks) {
      // One tile more on each side than can be seen now.
      node.view.visible =
        box.x < high.x + tileWidth &&
        box.x + box.width > low.x - tileWidth &&
        box.y < high.y + tileHeight &&
        box.y + box.height > low.y - tileHeight;
    }
  }
}
