import type { Fields, gameProto } from '#proto';
import type { Point } from '../../engine/node/space';
import { Int64Utils } from '../utils/Int64Utils';

export type EntityCommon = gameProto.proto_common.EntityCommon;

/** A handle's two halves, as signed 32-bit numbers. */
interface Halves {
  readonly low: number;
  readonly high: number;
}

const HALF = 2 ** 32;

/** Something with a place on the map. */
export class GameObject {
  /** The entity's 64-bit handle as decimal text: its key everywhere. */
  handler = '';
  /** Low half of the handle. */
  entityId = 0;
  /** High half of the handle: what kind of entity the server takes it for. */
  type = 0;
  id = 0;
  model = 0;
  x = 0;
  y = 0;
  /** In degrees, clockwise from straight up. */
  dir = 0;
  width = 0;
  height = 0;

  private _active: boolean | undefined;

  /** Whether it's at work. A change calls `onEnable` or `onDisable`. */
  get active(): boolean {
    return !!this._active;
  }
  set active(active: boolean) {
    if (active === this._active) return;
    this._active = active;
    if (active) this.onEnable();
    else this.onDisable();
  }
  protected onEnable(): void {}
  protected onDisable(): void {}

  /** Without the common part of its message an entity has the handle "0". */
  parseEntity(common: Fields<EntityCommon> | null): void {
    this.handler = Int64Utils.longToString(common?.handle);
    this.id = common?.id ?? 0;
    this.model = common?.model ?? 0;
    this.x = common?.x ?? 0;
    this.y = common?.y ?? 0;
    this.dir = common?.dir ?? 0;
    const { low, high } = this.splitHandlerTo32Bits();
    this.entityId = low;
    this.type = high;
  }

  /** Digit by digit: a handle may have more of them than a number holds. */
  splitHandlerTo32Bits(): Halves {
    const isNegative = this.handler.startsWith('-');
    let [low, high] = [0, 0];
    for (const digit of isNegative ? this.handler.slice(1) : this.handler) {
      low = 10 * low + Number(digit);
      high = (10 * high + Math.floor(low / HALF)) % HALF;
      low %= HALF;
    }
    if (!isNegative) return { low: low | 0, high: high | 0 };
    return { low: -low | 0, high: low ? ~high : -high | 0 };
  }

  /** 0 if a number can't hold the handle exactly. */
  getHandlerNum(): number {
    return Int64Utils.toSafeNumber(this.handler || '0') ?? 0;
  }

  getPosition(out: Point = { x: 0, y: 0 }): Point {
    out.x = this.x;
    out.y = this.y;
    return out;
  }

  getSize(out = { width: 0, height: 0 }): { width: number; height: number } {
    out.width = this.width;
    out.height = this.height;
    return out;
  }
}
