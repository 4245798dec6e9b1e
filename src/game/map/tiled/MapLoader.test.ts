/*
 * Runs short XML texts through the map reader and the converter beneath it, and compares the
 * header, the grid of cells and the plain records that come out.
 */
import { DOMParser } from '@xmldom/xmldom';
import { expect, test, vi } from 'vitest';
import { MapLoader } from './MapLoader';
import { XmlParser, type XmlTree } from './XmlParser';

// XmlParser takes DOMParser from the global scope, so it has to stand there before a test runs.
vi.stubGlobal('DOMParser', DOMParser);

const MAP = `<map scenename="a" width="3" height="2" tilewidth="100" tileheight="50">
  <!-- ground -->
  <layer name="l" width="3"><data encoding="csv">

1,0,2,
0,0,0
</data></layer>
</map>`;

test('a map as the editor writes it', () => {
  expect(MapLoader.parseTmx({ text: MAP })).toMatchObject({ sceneName: 'a', tileWidth: 100, width: 300, height: 100 });
  expect(MapLoader.parseTmx({ text: '<other/>' })).toBeNull();
  const { map } = XmlParser.toJson(MAP, { parseArrayName: ['layer'] }) as { readonly map: XmlTree };
  const [layer] = map.layer as readonly XmlTree[];
  // The blank line yields no values, fewer than the width of 3, and is dropped; the empty value
  // after the last comma of "1,0,2," is filtered out.
  expect(MapLoader.parsePassableArea(layer!)).toEqual([
    [1, 0, 1],
    [0, 0, 0],
  ]);
});

test('records of elements, lists and texts', () => {
  const text = '<a><b>1</b><b x="2"/><c>3</c><!-- no --></a>';
  const options = { removeLineBreaks: true, removeComments: true, transformTextOnly: true };
  expect(XmlParser.toJson(text, options)).toEqual({ a: { b: ['1', { '@attributes': { x: '2' } }], c: '3' } });
});
