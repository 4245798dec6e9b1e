import { distance, type Point } from '../../../../engine/node/space';
import { Logger } from '../../../../framework/log/Logger';

interface Move {
  readonly target: Point;
  /** Pixels per second. */
  readonly speed: number;
}

const MOST = 30;
/** Targets closer together than this are one. */
const NEAR = 20;

/** Where the server has sent a unit, and it hasn't been yet. */
export class MovementQueue {
  current: Move | null = null;
  private readonly waiting: Move[] = [];

  get length(): number {
    return this.waiting.length;
  }
  /** Nothing waits, and nothing is under way. */
  isEmpty(): boolean {
    return !this.current && !this.waiting.length;
  }

  /** A target near one that waits takes its place. */
  enqueue({ x, y }: Point, speed: number): void {
    const move = { target: { x, y }, speed };
    const isNear = (other: Move | undefined): boolean => !!other && distance(other.target, move.target) < NEAR;
    const last = this.waiting.length - 1;
    const index = isNear(this.waiting[last]) ? last : this.waiting.findIndex(isNear);
    if (index >= 0) this.waiting[index] = move;
    else {
      if (this.waiting.length >= MOST) this.waiting.shift();
      this.waiting.push(move);
    }
  }

  next(): Move | null {
    this.current = this.waiting.shift() ?? null;
    return this.current;
  }
  clear(): void {
    this.current = null;
    this.waiting.length = 0;
  }

  private get all(): readonly Move[] {
    return this.current ? [this.current, ...this.waiting] : this.waiting;
  }
  hasTargetPosition(point: Point, tolerance = 30): boolean {
    return this.all.some(({ target }) => distance(target, point) <= tolerance);
  }

  // For testers

  getStatus(): string {
    const { current, waiting } = this;
    const target = current ? `(${current.target.x}, ${current.target.y})` : '无';
    return `队列长度: ${waiting.length}/${MOST}, 正在处理: ${!!current}, 当前目标: ${target}`;
  }
  printAllMovementItems(): void {
    Logger.trace('--- 开始打印移动队列信息 ---');
    for (const { target, speed } of this.all) Logger.trace(target.x, target.y, speed);
    Logger.trace('--- 打印移动队列信息结束 ---');
  }
}
