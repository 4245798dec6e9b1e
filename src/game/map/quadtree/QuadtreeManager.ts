import type { Node } from '../../../engine/node/Node';
import type { Box } from '../../../engine/node/space';
import { framework } from '../../../framework/Framework';
import { neighbours } from '../../../neighbours';
import { FogNodePool } from '../hideMap/FogNodePool';
import { MapManager } from '../MapManager';
import { PoolManager } from '../pool/PoolManager';
import { PoolEdgeRigidBody, PoolTiledMapPolygon } from '../pool/wallPools';
import { MapQuadtree } from './MapQuadtree';
import { RectangleIndex } from './RectangleIndex';
import { WaitTimer } from './WaitTimer';
import { WallBodies } from './WallBodies';

interface Scenery extends Box {
  readonly node: Node;
}

/** A person or a house. It knows itself whether it can be met now. */
interface NpcRecord extends Scenery {
  readonly npc: { showSelfNode(): void; hideSelfNode(): void };
  readonly isMet: () => boolean;
}

interface Fog extends Scenery {
  readonly id: number;
}

/** A tile that has a shape of its own. */
interface PolygonWall extends Box {
  readonly gid: string;
}

/** Pixels that the view may drift before it is looked at again. */
const DRIFT = 60;
const NOWHERE: Box = { x: 0, y: 0, width: 0, height: 0 };

/** Shows what stands on the map only while the camera sees it, and keeps walls only near the view. */
export class QuadtreeManager {
  private static shared: QuadtreeManager | null = null;

  private readonly scenery = new MapQuadtree<Scenery>();
  private readonly fogs = new MapQuadtree<Fog>();
  private readonly npcs = new RectangleIndex<NpcRecord>();
  private shownNpcs = new Set<NpcRecord>();

  private readonly edges = { impassable: new RectangleIndex<Box>(), fog: new RectangleIndex<Box>() };
  private readonly polygons = new RectangleIndex<PolygonWall>();
  private readonly parked = new WaitTimer<Node>((node) => node.destroy());
  private readonly park = (node: Node): void => {
    node.active = false;
    this.parked.add(node);
  };
  /** One that was just left serves again before a new one is taken. */
  private readonly buildEdge = (wall: Box): Node | null =>
    this.build(wall, this.parked.get() ?? PoolEdgeRigidBody.getNode(''));
  private readonly walls = {
    impassable: new WallBodies<Box>(this.buildEdge, this.park),
    fog: new WallBodies<Box>(this.buildEdge, this.park),
    polygon: new WallBodies<PolygonWall>(
      ({ gid, ...box }) => this.build({ ...box, y: box.y + box.height / 2 }, PoolTiledMapPolygon.getNode(gid)),
      (node) => node.destroy(),
    ),
  };

  private view = NOWHERE;
  /** Something was added since the last look. */
  private hasNew = false;

  static get instance(): QuadtreeManager {
    QuadtreeManager.shared ??= new QuadtreeManager();
    return QuadtreeManager.shared;
  }

  // What there is

  /** The node is shown when the view next reaches it. */
  addTree(box: Box, node: Node): void {
    node.active = false;
    this.hasNew = true;
    this.scenery.insert({ ...boxOf(box), node });
  }

  addFogLayer(id: number, box: Box, node: Node): void {
    node.active = false;
    this.hasNew = true;
    this.fogs.insert({ ...boxOf(box), id, node });
  }

  addNpc(box: Box, node: Node, npc: NpcRecord['npc'], isMet: NpcRecord['isMet']): void {
    this.hasNew = true;
    const record = { ...boxOf(box), node, npc, isMet };
    this.npcs.add(record);
    // The next look shows it, or hides what it has in other layers.
    node.active = false;
    this.shownNpcs.add(record);
  }

  /** Somebody now stands so far from where he stood. */
  moveNpc(node: Node, dx: number, dy: number): void {
    const all = this.npcs.all;
    this.npcs.clear();
    for (const one of all) this.npcs.add(one.node === node ? { ...one, x: one.x + dx, y: one.y + dy } : one);
    this.hasNew = true;
  }

  /** The place of a wall is its middle. */
  addEdgeRigidBodyTree(wall: Box): void {
    this.hasNew = true;
    this.edges.impassable.add(wall);
  }
  addEdgeFogTree(wall: Box): void {
    this.hasNew = true;
    this.edges.fog.add(wall);
  }
  addPolygonTree(gid: number, box: Box): void {
    this.hasNew = true;
    this.polygons.add({ ...boxOf(box), gid: String(gid) });
  }

  clearEdgeRigidBodyTree(): void {
    this.edges.impassable.clear();
  }
  clearEdgeFogTree(): void {
    this.edges.fog.clear();
  }
  clearPolygonTree(): void {
    this.polygons.clear();
  }

  // What is seen

  /** Looks again if the view has moved far enough, or if asked to. */
  update(view: Box, force = false): void {
    if (equal(view, this.view) && !force && !this.hasNew) return;
    this.hasNew = false;
    this.view = boxOf(view);
    this.froceUpdate();
  }

  froceUpdate(): void {
    // A little later: what was just put on the map has its place by then. Each call has its own look: a fast rider would
    // put off a common one for ever.
    framework.timer.frameOnce(2, this, this.show, null, false);
    this.walls.polygon.show(this.polygons.query(this.view));
    this.walls.impassable.show(this.edges.impassable.query(this.view));
    this.walls.fog.show(this.edges.fog.query(this.view));
  }

  private show(): void {
    this.showNpcs();
    this.scenery.retrieve(this.view, activate, deactivate);
    this.fogs.retrieve(
      this.view,
      (fogs) => this.showFogs(fogs),
      (fogs) => {
        deactivate(fogs);
        for (const { id } of fogs) FogNodePool.instance.clearFogLayer(id);
      },
    );
  }

  /** One a frame is dressed. */
  private showFogs(fogs: readonly Fog[]): void {
    let frames = 0;
    for (const { id, node } of fogs) {
      node.active = !neighbours.NpcManager.isActiveFogNpc(id);
      if (node.active)
        framework.timer.frameOnce(++frames, this, () => MapManager.curMap?.createFogArea(id), null, false);
      else FogNodePool.instance.clearFogLayer(id);
    }
  }

  /** People come and go with their quests, also while they are in view. */
  private showNpcs(): void {
    const near = this.npcs.query(this.view);
    for (const record of new Set([...this.shownNpcs, ...near])) {
      const visible = near.has(record) && record.isMet();
      if (record.node.isValid) record.node.active = visible;
      if (visible) record.npc.showSelfNode();
      else record.npc.hideSelfNode();
    }
    this.shownNpcs = near;
  }

  private build({ x, y }: Box, node: Node | null): Node | null {
    const layer = MapManager.curMap?.mapLayer;
    if (!node || !layer) return null;
    node.setPosition(x, y);
    layer.addChild(node);
    node.active = true;
    return node;
  }

  /** When the map stops. */
  removeAllData(): void {
    for (const tree of [this.scenery, this.fogs, this.npcs, this.polygons, ...Object.values(this.edges)]) tree.clear();
    for (const bodies of Object.values(this.walls)) bodies.clear();
    this.parked.clear();
    this.shownNpcs.clear();
    this.view = NOWHERE;
    framework.timer.clearAll(this);
    PoolManager.instance.clearAll();
  }
}

const equal = (a: Box, b: Box): boolean =>
  Math.abs(a.x - b.x) <= DRIFT &&
  Math.abs(a.y - b.y) <= DRIFT &&
  Math.abs(a.width - b.width) <= DRIFT &&
  Math.abs(a.height - b.height) <= DRIFT;

const boxOf = ({ x, y, width, height }: Box): Box => ({ x, y, width, height });

const switchNodes =
  (active: boolean) =>
  (things: readonly Scenery[]): void => {
    for (const { node } of things) if (node.isValid) node.active = active;
  };
const activate = switchNodes(true);
const deactivate = switchNodes(false);
