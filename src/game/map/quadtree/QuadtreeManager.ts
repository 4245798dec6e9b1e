import type { Node } from '../../../engine/node/Node';
import type { Box } from '../../../engine/node/space';
import { framework } from '../../../framework/Framework';
import { RectangleIndex } from './RectangleIndex';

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

/** What the present view asks of the map: whether a fog was lifted, and to dress one that comes into view. */
interface FogRules {
  isLifted(id: number): boolean;
  createFogArea(id: number): void;
}

/** Pixels that the view may drift before it is looked at again. */
const DRIFT = 60;

/** Shows what stands on the map only while the camera sees it. */
export class QuadtreeManager {
  private static shared: QuadtreeManager | null = null;

  fogRules: FogRules = { isLifted: () => false, createFogArea: () => {} };
  private readonly scenery = new RectangleIndex<Scenery>();
  private readonly fogs = new RectangleIndex<Fog>();
  private readonly npcs = new RectangleIndex<NpcRecord>();
  private shownScenery = new Set<Scenery>();
  private shownFogs = new Set<Fog>();
  private shownNpcs = new Set<NpcRecord>();
  private view: Box = { x: 0, y: 0, width: 0, height: 0 };
  /** Something was added since the last look. */
  private hasNew = false;

  static get instance(): QuadtreeManager {
    QuadtreeManager.shared ??= new QuadtreeManager();
    return QuadtreeManager.shared;
  }

  /** The node is shown when the view next reaches it. */
  addTree(box: Box, node: Node): void {
    node.active = false;
    this.hasNew = true;
    this.scenery.add({ ...boxOf(box), node });
  }

  addFogLayer(id: number, box: Box, node: Node): void {
    node.active = false;
    this.hasNew = true;
    this.fogs.add({ ...boxOf(box), id, node });
  }

  addNpc(box: Box, node: Node, npc: NpcRecord['npc'], isMet: NpcRecord['isMet']): void {
    this.hasNew = true;
    this.npcs.add({ ...boxOf(box), node, npc, isMet });
  }

  /** Looks again if the view has moved far enough, or if asked to. */
  update(view: Box, force = false): void {
    const { x, y, width, height } = this.view;
    const isSame = [view.x - x, view.y - y, view.width - width, view.height - height].every(
      (by) => Math.abs(by) <= DRIFT,
    );
    if (isSame && !force && !this.hasNew) return;
    this.hasNew = false;
    this.view = boxOf(view);
    this.froceUpdate();
  }

  froceUpdate(): void {
    // A little later: what was just put on the map has its place by then.
    framework.timer.frameOnce(2, this, this.show);
  }

  private show(): void {
    this.shownScenery = swap(this.shownScenery, this.scenery.query(this.view), (node, visible) => {
      node.active = visible;
    });
    let frames = 0;
    const fogs = this.fogs.query(this.view);
    for (const fog of fogs) {
      if (this.shownFogs.has(fog) || this.fogRules.isLifted(fog.id)) continue;
      framework.timer.frameOnce(++frames, this, () => this.fogRules.createFogArea(fog.id), null, false);
    }
    this.shownFogs = swap(this.shownFogs, fogs, (node, visible, { id }) => {
      node.active = visible && !this.fogRules.isLifted(id);
    });
    // People come and go with their quests, also while they are in view.
    const near = this.npcs.query(this.view);
    for (const record of new Set([...this.shownNpcs, ...near])) {
      const visible = near.has(record) && record.isMet();
      if (record.node.isValid) record.node.active = visible;
      if (visible) record.npc.showSelfNode();
      else record.npc.hideSelfNode();
    }
    this.shownNpcs = near;
  }

  /** When the map stops. */
  removeAllData(): void {
    for (const index of [this.scenery, this.fogs, this.npcs]) index.clear();
    this.shownScenery.clear();
    this.shownFogs.clear();
    this.shownNpcs.clear();
    this.view = { x: 0, y: 0, width: 0, height: 0 };
    framework.timer.clearAll(this);
  }
}

const boxOf = ({ x, y, width, height }: Box): Box => ({ x, y, width, height });

/** Touches only what came into view or left it. */
function swap<Thing extends Scenery>(
  before: Set<Thing>,
  now: Set<Thing>,
  show: (node: Node, visible: boolean, thing: Thing) => void,
): Set<Thing> {
  for (const thing of before) if (!now.has(thing) && thing.node.isValid) show(thing.node, false, thing);
  for (const thing of now) if (!before.has(thing) && thing.node.isValid) show(thing.node, true, thing);
  return now;
}
