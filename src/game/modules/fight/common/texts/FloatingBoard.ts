import { Animation } from '../../../../../engine/components/Animation';
import type { Node } from '../../../../../engine/node/Node';
import type { Point } from '../../../../../engine/node/space';
import { LoadUtils } from '../../../../../framework/assets/LoadUtils';
import { framework } from '../../../../../framework/Framework';

/** Of one kind, over all units. */
const MAX_ACTIVE_COUNT_PER_TYPE = 20;
/** Milliseconds of a text that doesn't move. */
const STILL = 1500;
const SCALE = 0.8;

export interface FlyStart extends Point {
  /** To which side it flies. */
  readonly clip: number;
}

export interface FlyRequest {
  readonly type: number;
  readonly prefab: string;
  /** Asked when the text starts, since it may have waited. */
  readonly place: () => FlyStart;
  /** Nothing when whoever it belongs to has gone. */
  readonly layer: () => Node | null;
  readonly write: (text: Node) => void;
}

interface Kind {
  shown: number;
  readonly waiting: FlyRequest[];
}

/** All texts that rise from units. Too many at once tell nothing, so later ones wait; what has risen is used again. */
export class FloatingBoard {
  static readonly instance = new FloatingBoard();
  private readonly kinds = new Map<number, Kind>();
  private readonly spare = new Map<string, Node[]>();
  /** With their prefabs. */
  private readonly shown = new Map<Node, string>();

  submit(request: FlyRequest): void {
    const kind = this.kindOf(request.type);
    if (kind.waiting.length || kind.shown >= MAX_ACTIVE_COUNT_PER_TYPE) kind.waiting.push(request);
    else void this.show(request, kind);
  }

  private kindOf(type: number): Kind {
    let kind = this.kinds.get(type);
    if (!kind) this.kinds.set(type, (kind = { shown: 0, waiting: [] }));
    return kind;
  }

  private async show(request: FlyRequest, kind: Kind): Promise<void> {
    const { prefab } = request;
    if (!request.layer()) return this.next(kind);
    kind.shown++;
    const node = this.spare.get(prefab)?.pop() ?? (await load(prefab));
    const layer = request.layer();
    if (!node || !layer) {
      if (node) this.keep(node, prefab);
      kind.shown--;
      return this.next(kind);
    }
    const { x, y, clip: side } = request.place();
    this.shown.set(node, prefab);
    node.active = true;
    node.setPosition(x, y);
    node.scale = SCALE;
    layer.addChild(node);
    request.write(node);
    const animation = node.getComponent(Animation);
    const clip = animation?.clips[side] ?? animation?.clips[0];
    const seconds = (clip && animation!.play(clip.name)) || STILL / 1000;
    framework.timer.once(seconds * 1000, node, () => {
      if (!this.shown.delete(node)) return;
      this.keep(node, prefab);
      kind.shown--;
      this.next(kind);
    });
  }

  private next(kind: Kind): void {
    const request = kind.shown < MAX_ACTIVE_COUNT_PER_TYPE && kind.waiting.shift();
    if (request) void this.show(request, kind);
  }

  private keep(node: Node, prefab: string): void {
    if (!node.isValid) return;
    node.detach();
    const spare = this.spare.get(prefab);
    if (spare) spare.push(node);
    else this.spare.set(prefab, [node]);
  }

  /** The map is gone, and its layers with it. */
  clear(): void {
    for (const [node, prefab] of this.shown) {
      framework.timer.clearAll(node);
      node.destroy();
      LoadUtils.releaseAsset(prefab);
    }
    this.shown.clear();
    this.kinds.clear();
    for (const [prefab, nodes] of this.spare) {
      for (const node of nodes) node.destroy();
      LoadUtils.releaseAsset(prefab, nodes.length);
    }
    this.spare.clear();
  }
}

const load = (prefab: string): Promise<Node | null> =>
  new Promise((resolve) => LoadUtils.loadPrefabNode(prefab, resolve));
