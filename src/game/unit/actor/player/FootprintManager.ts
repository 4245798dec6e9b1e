import { Sprite } from '../../../../engine/components/Sprite';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { framework } from '../../../../framework/Framework';
import { MapManager } from '../../../map/MapManager';

const PICTURE = 'effect/footprint/print';
const SEEN = 130;
const RADIANS = Math.PI / 180;

/** From the feet of whoever walks: behind, to the side, and how much further ahead one foot is. */
const BEHIND = 3;
const BESIDE = 5;
const STRIDE = 5;
/** Closer together, prints of different walkers would be a smear. */
const APART = 5;

/** Milliseconds. */
const LIFE = 3000;
const FADE_START = 900;
const FADE = 2700;
/** Few changes of colour: each of them sends the looks of the whole map to the graphics card. */
const FADE_STEP = 150;

interface Print {
  readonly node: Node;
  since: number;
}

/** What heroes leave on the ground for some seconds. */
export class FootprintManager {
  private static made: FootprintManager | null = null;
  static get instance(): FootprintManager {
    FootprintManager.made ??= new FootprintManager();
    return FootprintManager.made;
  }

  /** The oldest first. */
  private readonly prints: Print[] = [];
  /** Their nodes stay on the map, without a size: the batch of the map then needn't be built again. */
  private readonly spare: Print[] = [];
  private layer: Node | null = null;
  private last: Point | null = null;

  /** `direction` in degrees, as units look. */
  createFootprint(walker: Point, direction: number, isLeft: boolean): void {
    const layer = MapManager.curMap?.roadLayer;
    if (!layer) return;
    if (layer !== this.layer) this.clear();
    this.layer = layer;
    const { x, y } = this.calculateFootprintPosition(walker, direction, isLeft);
    if (this.last && Math.hypot(x - this.last.x, y - this.last.y) < APART) return;
    this.last = { x, y };
    const print = this.take(layer);
    const { node } = print;
    node.setPosition(x, y);
    node.angle = direction;
    node.scale = 1;
    node.opacity = SEEN;
    print.since = Date.now();
    this.prints.push(print);
    if (this.prints.length === 1) framework.timer.loop(FADE_STEP, this, this.fade);
  }

  calculateFootprintPosition({ x, y }: Point, direction: number, isLeft: boolean): Point {
    const angle = direction * RADIANS;
    const side = isLeft ? -1 : 1;
    const along = side * STRIDE - BEHIND;
    return {
      x: x + Math.cos(angle) * along - Math.sin(angle) * BESIDE * side,
      y: y + Math.sin(angle) * along + Math.cos(angle) * BESIDE * side,
    };
  }

  private take(layer: Node): Print {
    const old = this.spare.pop();
    if (old) return old;
    const node = layer.addChild(new Node('footprint'));
    node.addComponent(Sprite).picture = PICTURE;
    return { node, since: 0 };
  }

  private fade(): void {
    const now = Date.now();
    while (this.prints[0] && now - this.prints[0].since >= LIFE) {
      const print = this.prints.shift()!;
      print.node.scale = 0;
      this.spare.push(print);
    }
    for (const { node, since } of this.prints) {
      const age = now - since - FADE_START;
      if (age <= 0) break;
      node.opacity = SEEN * (1 - age / FADE);
    }
    if (!this.prints.length) framework.timer.clear(this, this.fade);
  }

  /** For a new map. */
  clear(): void {
    framework.timer.clearAll(this);
    for (const { node } of [...this.prints.splice(0), ...this.spare.splice(0)]) node.destroy();
    this.layer = null;
    this.last = null;
  }
}
