/*
 * Checks that each prefab reference taken for a rising text is released when the map goes. Three
 * texts are submitted to the shared board, their layer is destroyed, and the board is cleared,
 * after which the asset store must hold no references.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { assets } from '../../../../../engine/assets/Assets';
import { host } from '../../../../../engine/assets/source';
import { Node } from '../../../../../engine/node/Node';
import { stage } from '../../../../../engine/node/Stage';
import { prefab } from '../../../../../engine/prefab/prefab';
import { Logger } from '../../../../../framework/log/Logger';
import { FloatingBoard } from './FloatingBoard';

const PREFAB = 'ui/common/number';

beforeAll(() => {
  Logger.setTags(0);
  // Without an Animation the board treats the text as still and plans 1500 ms for it.
  const tree = { node: {}, components: [], children: [] };
  host.source = { ...host.source, files: async () => [`${PREFAB}.tsx`], prefab: async () => prefab(tree) };
});

test('texts that rise while the map ends give their prefab back', async () => {
  const layer = stage.root.addChild(new Node('layer'));
  const place = () => ({ x: 0, y: 0, clip: 0 });
  // Three are far below the limit of 20 for a type, so none waits. No spare node exists yet, so
  // each loads its own and takes its own reference.
  for (let i = 0; i < 3; i++)
    FloatingBoard.instance.submit({ type: 1, prefab: PREFAB, place, layer: () => layer, write() {} });
  await vi.waitFor(() => expect(layer.children).toHaveLength(3));
  layer.destroy();
  // The layer goes first, as when a map ends. The board must release by its own list of shown
  // nodes, since the layer can't be asked any more.
  FloatingBoard.instance.clear();
  await vi.waitFor(() => expect([...assets.references]).toEqual([]));
});
