// The game doesn't use this: pictures move by `Animation`.

import { Sprite } from '../../../engine/components/Sprite';
import { Component } from '../../../engine/node/Component';
import type { Frame } from '../../../engine/parts/Frame';
import { PathFrame } from './PathFrame';

declare module '../../../engine/node/Node' {
  interface NodeEvents {
    /** A movie clip has shown all its frames once more. */
    completeTimes: [];
    complete: [];
  }
}

/** Shows the pictures of a sheet one after the other: those of one row, or of all. */
export class MovieClip extends Component {
  /** Path of the sheet. */
  texture = '';
  /** Seconds that each picture stands. */
  interval = 0.1;
  /** 0 plays for ever. */
  playTimes = 0;
  row = 4;
  col = 4;
  rowIndex = 0;
  /** Plays all rows in turn. */
  isAll = false;
  autoPlayOnLoad = true;
  /** Ends the node with the last play. */
  autoDestroy = false;
  /** The columns that are played, up to but not with `end`. 0 takes all. */
  begin = 0;
  end = 0;

  private running = false;
  private frames: readonly Frame[] = [];
  private sprite: Sprite | null = null;
  private readonly loading = new PathFrame();
  private countdown = 0;
  private column = 0;
  private shown = 0;
  private cycles = 0;

  protected override onLoad(): void {
    this.running = this.autoPlayOnLoad;
    const begin = (sheet: Frame | null): void => {
      if (sheet) this.init(sheet, this.row, this.col, this.playTimes);
    };
    if (this.texture && !this.frames.length) this.loading.want(this.texture, '', begin, () => {});
  }

  protected override onDestroy(): void {
    this.loading.drop();
  }

  protected override update(dt: number): void {
    if (!this.running || !this.frames.length) return;
    if (this.playTimes > 0 && this.cycles >= this.playTimes) {
      this.running = false;
      return;
    }
    this.countdown -= dt;
    if (this.countdown > 0) return;
    if (this.isAll) [this.begin, this.end] = [0, this.col];
    this.countdown = this.interval;
    this.step();
    if (++this.shown >= this.col) this.endRow();
  }

  init(sheet: Frame, rows: number, cols: number, playTimes = 0): void {
    Object.assign(this, { row: rows, col: cols, playTimes, end: this.end || cols });
    this.frames = cut(sheet, rows, cols);
    this.sprite = this.getComponent(Sprite) ?? this.node.addComponent(Sprite);
    this.reset();
    this.show(0);
    this.node.setSize(sheet.width / cols, sheet.height / rows);
    this.step();
  }

  /** A finished clip needs it before it plays again. */
  reset(): void {
    this.countdown = this.shown = this.cycles = 0;
    this.column = this.begin;
  }

  play(): void {
    this.running = true;
    this.step();
  }

  stop(): void {
    this.running = false;
  }

  gotoAndPlay(column: number): void {
    this.running = true;
    this.column = this.clamp(column);
  }

  gotoAndStop(column: number): void {
    this.running = false;
    this.column = this.clamp(column);
    this.show(this.column);
  }

  private clamp(column: number): number {
    return Math.min(this.col - 1, Math.max(0, column));
  }

  private show(column: number): void {
    this.rowIndex = Math.min(this.row - 1, Math.max(0, this.rowIndex));
    if (this.sprite) this.sprite.frame = this.frames[this.rowIndex * this.col + column] ?? null;
  }

  private step(): void {
    if (this.begin === this.end) return;
    this.show(this.column);
    this.column = this.column + 1 < this.end ? this.column + 1 : this.begin;
  }

  private endRow(): void {
    this.shown = 0;
    if (this.isAll && ++this.rowIndex < this.row) return;
    if (this.isAll) this.rowIndex = 0;
    this.cycles++;
    this.node.emit('completeTimes');
    if (this.playTimes === 0 || this.cycles < this.playTimes) return;
    this.node.emit('complete');
    if (this.autoDestroy) this.node.destroy();
  }
}

/** Row by row from the upper left. */
function cut(sheet: Frame, rows: number, cols: number): Frame[] {
  const [width, height] = [(sheet.u1 - sheet.u0) / cols, (sheet.v1 - sheet.v0) / rows];
  return Array.from({ length: rows * cols }, (_, i) => {
    const u0 = sheet.u0 + (i % cols) * width;
    const v0 = sheet.v0 + Math.floor(i / cols) * height;
    const size = { width: sheet.width / cols, height: sheet.height / rows };
    return { texture: sheet.texture, ...size, u0, v0, u1: u0 + width, v1: v0 + height };
  });
}
