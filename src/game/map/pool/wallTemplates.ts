/*
 * Builds the template nodes for walls and hands them to the pools, which copy them. Both kinds
 * start as the same static body and differ in their collider: a box for blocked cells, a polygon
 * for each shaped tile.
 */
import { GameGroup } from '../../../config/GameDefine';
import { Node } from '../../../engine/node/Node';
import { BoxCollider } from '../../../engine/physics/BoxCollider';
import { PolygonCollider } from '../../../engine/physics/PolygonCollider';
import { RigidBody } from '../../../engine/physics/RigidBody';
import { type MapConfig, type PolygonTile, TILE_HEIGHT, TILE_WIDTH } from '../MapDefine';
import { PoolEdgeRigidBody, PoolPreloadNum, PoolTiledMapPolygon } from './wallPools';

function wall(name: string): Node {
  const node = new Node(name);
  node.group = GameGroup.wall;
  // A copy is switched on by `QuadtreeManager` once it has its place on the map layer.
  node.active = false;
  const body = node.addComponent(RigidBody);
  body.type = 'static';
  body.reports = false;
  return node;
}

/** What all blocked cells are made from. */
export function regTiledMapRigidBody(): void {
  const node = wall('ImpassableArea');
  const box = node.addComponent(BoxCollider);
  box.width = TILE_WIDTH;
  box.height = TILE_HEIGHT;
  // The pools fill by three nodes a frame, one pool after the other, so 400 take 134 frames.
  PoolEdgeRigidBody.regPool('', node, PoolPreloadNum.EdgeRigidBody);
}

/** What the tiles with a shape of their own are made from. */
export function regTiledMapPolygon(tiles: MapConfig['polygon_tile'] = {}): void {
  // Each `gid` gets its own pool, and a map without such tiles registers none.
  for (const [gid, { points }] of Object.entries<PolygonTile>(tiles)) {
    const node = wall('Polygon');
    node.addComponent(PolygonCollider).points = points.map(([x, y]) => ({ x, y }));
    PoolTiledMapPolygon.regPool(gid, node, PoolPreloadNum.TiledMapPolygon);
  }
}
