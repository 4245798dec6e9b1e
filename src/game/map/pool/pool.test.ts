/*
 * Takes walls from the pools by way of their wrapper classes, gives one back, and checks which
 * warnings `PoolManager` prints when a pool is refused or gone.
 */
import { expect, test, vi } from 'vitest';
import { Node } from '../../../engine/node/Node';
import { PoolManager } from './PoolManager';
import { PoolEdgeRigidBody, PoolTiledMapPolygon } from './wallPools';

test('walls come from pools that never run dry, until the map stops', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  PoolEdgeRigidBody.regPool('', new Node('wall'), 1);
  // Both keys lead to the same pool. It was registered for one node, so a second has to be copied
  // on demand.
  const walls = ['', 'any'].map((key) => PoolEdgeRigidBody.getNode(key));
  expect(walls.map((wall) => wall?.name)).toEqual(['wall', 'wall']);
  PoolEdgeRigidBody.returnPool('', walls[0]!);
  expect(PoolEdgeRigidBody.getNode('')).toBe(walls[0]);
  expect(warn).not.toHaveBeenCalled();

  // A count of 0 is refused before the pool is stored, so the next line finds none and warns too.
  PoolTiledMapPolygon.regPool('7', new Node(), 0);
  expect(PoolTiledMapPolygon.getNode('7')).toBeNull();
  PoolManager.instance.clearAll();
  expect(PoolEdgeRigidBody.getNode('')).toBeNull();
  expect(warn.mock.calls).toEqual([
    ['[PoolManager] 数量必现大于0: ', 0],
    ['[PoolManager] 没有匹配的缓存池: ', 'Polygon7'],
    ['[PoolManager] 没有匹配的缓存池: ', 'EdgeRigidBody'],
  ]);
});
