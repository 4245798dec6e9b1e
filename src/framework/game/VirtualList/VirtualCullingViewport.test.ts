/*
 * Drives a culling viewport through a list, a missing window and a grid of two columns, and reads
 * off which records reach `onUpdateItem`. The window is 100 high, and the content at first hangs
 * from its upper edge.
 */
import { expect, test, vi } from 'vitest';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { LayoutType, VirtualCullingViewport } from './VirtualCullingViewport';

test('only what lies in the window has a cell', () => {
  const view = stage.root.addChild(new Node('window'));
  view.setSize(200, 100);
  const content = view.addChild(new Node('between')).addChild(new Node('content'));
  content.setAnchor(0.5, 1);
  content.y = 50;
  const viewport = new VirtualCullingViewport<string>();
  viewport.templateNode = content.addChild(new Node('template'));
  viewport.templateNode.setSize(200, 50);
  const update = vi.fn();
  viewport.onUpdateItem = (_, ...values) => update(...values);
  content.join(viewport);
  // Emptying the spy's record makes each call report only the updates since the one before, those
  // made by `SetData` included.
  const shown = (): string[] => {
    viewport.RefreshVisible();
    return update.mock.calls.splice(0).map(([item]) => item);
  };

  viewport.SetData(['a', 'b', 'c', 'd', 'e']);
  // Five cells of 50 and four gaps of 10 make 290. The middle of "b" is 60 + 25 below the top.
  expect([content.width, content.height, content.children[2]!.y]).toEqual([200, 290, -85]);
  expect(shown()).toEqual(['a', 'b']);
  expect(shown()).toEqual([]);
  content.y = 100; // "a" touches the edge only
  expect(shown()).toEqual(['b', 'c']);
  viewport.getCustomViewNode = () => null;
  expect(shown()).toHaveLength(5);
  viewport.getCustomViewNode = null;

  viewport.layoutType = LayoutType.VER_GRID;
  viewport.gridCols = 2;
  viewport.templateNode.setSize(100, 50);
  content.y = 50;
  viewport.SetData(['a', 'b', 'c', 'd', 'e']);
  expect([content.width, content.height, shown()]).toEqual([210, 170, ['a', 'b', 'c', 'd']]);
  viewport.SetData(null);
  expect([content.width, content.height, content.children.length]).toEqual([210, 0, 1]);
});
