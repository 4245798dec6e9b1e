// The game doesn't use this: its maps come packed, and `MapParser` reads them.

import { XmlParser, type XmlTree } from './XmlParser';

/** What a map's file says of itself. Sizes in pixels. */
interface MapHeader<Asset> {
  readonly sceneName: string | undefined;
  readonly mapName: string | undefined;
  readonly tileWidth: number;
  readonly tileHeight: number;
  readonly width: number;
  readonly height: number;
  readonly asset: Asset;
}

/** Reads maps as the editor writes them, before they are packed. */
export class MapLoader {
  /** Null if the text holds no map. */
  static parseTmx<Asset extends { readonly text: string }>(asset: Asset): MapHeader<Asset> | null {
    const { map } = XmlParser.toJson(asset.text, { removeLineBreaks: true, parseArrayName: ['layer'] });
    if (!map) return null;
    const own = ((map as XmlTree)['@attributes'] ?? {}) as Readonly<Record<string, string>>;
    const [tileWidth, tileHeight] = [Number(own.tilewidth), Number(own.tileheight)];
    return {
      sceneName: own.scenename,
      mapName: own.mapname,
      tileWidth,
      tileHeight,
      width: Number(own.width) * tileWidth,
      height: Number(own.height) * tileHeight,
      asset,
    };
  }

  /** Rows from the top, with 1 where a cell has a tile. `layer` is an element of the converted tree. */
  static parsePassableArea(layer: XmlTree): number[][] {
    const width = Number((layer['@attributes'] as XmlTree).width);
    const data = layer.data as XmlTree | string;
    const text = typeof data === 'string' ? data : String(data['#text'] ?? '');
    return text
      .split('\n')
      .map((line) =>
        line
          .split(',')
          .map((value) => value.trim())
          .filter(Boolean),
      )
      .filter((values) => values.length >= width)
      .map((values) => values.map((value) => (value === '0' ? 0 : 1)));
  }
}
