/*
 * Fills one row of 300 with two, four, six and then one cell of 80, and checks the entries, the
 * outer edges and whether the row scrolls. The same row is used throughout, so the last case also
 * shows that a row that has scrolled can stop.
 */
import { expect, test } from 'vitest';
import { ScrollView } from '../../../engine/components/ScrollView';
import { Component } from '../../../engine/node/Component';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import type { Prefab } from '../../../engine/prefab/prefab';
import { CellRow } from './CellRow';

class Cell extends Component {
  entry = 0;
}
const cell: Prefab = {
  tree: { node: { size: [80, 80] }, components: [{ type: Cell, values: [] }], children: [] },
  pictures: [],
};

test('has a cell for each entry: a longer row gets smaller cells, and then scrolls', () => {
  const node = stage.root.addChild(new Node('row'));
  node.setSize(300, 80);
  const content = node.addChild(new Node('content'));
  content.setAnchor(0, 0.5);
  const row = Object.assign(new CellRow<Cell>(), { of: Cell, cell, content, gap: 10 });
  node.join(row);
  const show = (count: number): unknown => {
    row.fill(Array.from(Array(count).keys()), (made, entry) => (made.entry = entry));
    stage.step(0.05);
    const { cells } = row;
    const [first, last] = [cells[0]!.node, cells.at(-1)!.node];
    // A cell's x is its middle, so its edge lies half of 80 away, times its scale.
    const edges = [first.x - 40 * first.scale, last.x + 40 * last.scale].map((x) => Math.round(content.x + x));
    return { entries: cells.map(({ entry }) => entry), edges, scrolls: !!node.getComponent(ScrollView)?.enabled };
  };
  expect(show(2)).toEqual({ entries: [0, 1], edges: [-85, 85], scrolls: false });
  expect(show(4)).toEqual({ entries: [0, 1, 2, 3], edges: [-150, 150], scrolls: false });
  // Six cells need 6 * 90 - 10 = 530. The scale stops at 0.7, which gives 371, and from -150 that
  // reaches 221.
  expect(show(6)).toEqual({ entries: [0, 1, 2, 3, 4, 5], edges: [-150, 221], scrolls: true });
  expect(show(1)).toEqual({ entries: [0], edges: [-40, 40], scrolls: false });
});
