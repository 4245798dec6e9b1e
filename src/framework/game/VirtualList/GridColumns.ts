import { easings } from '../../../engine/tween/easing';
import { spanOf } from './axes';
import type { VirtualViewList } from './VirtualViewList';

interface Columns {
  readonly cols: number;
  /** Of the view. */
  readonly width: number;
}

/** Lets a grid grow from few columns to many, or back, together with its view. The left edge stays. */
export class GridColumns<Data> {
  private from: Columns | null = null;
  private to: Columns | null = null;
  private seconds = 0;
  private passed = 0;
  /** How far the grid was scrolled, from 0 to 1. */
  private share = 0;

  constructor(private readonly list: VirtualViewList<Data>) {}

  change(from: Columns, to: Columns, seconds: number): void {
    this.drop();
    const share = this.list.scroll.share;
    this.show(from);
    this.list.relayout();
    this.from = from;
    this.to = to;
    this.seconds = seconds;
    this.passed = 0;
    this.share = share;
    if (seconds > 0) this.list.schedule(this.step);
    else this.finish();
  }

  private readonly step = (dt: number): void => {
    const { list, from, to, seconds } = this;
    if (!from || !to) return;
    const isFirst = this.passed === 0;
    this.passed += dt;
    if (this.passed >= seconds) return this.finish();
    const share = easings.cubicOut(this.passed / seconds);
    const mix = (start: number, end: number): number => start + (end - start) * share;
    this.show({ cols: mix(from.cols, to.cols), width: mix(from.width, to.width) }, to.cols);
    if (isFirst) list.relayout();
    else {
      list.UpdateContentSize();
      list.nodeManager.MoveAll();
      list.UpdateList();
    }
    list.scroll.toShare(this.share);
  };

  private finish(): void {
    this.drop();
    this.list.relayout();
    this.list.scroll.toShare(this.share);
  }

  /** Ends a running change where it leads to. */
  drop(): void {
    const { to } = this;
    this.list.unschedule(this.step);
    this.from = this.to = null;
    if (to) this.show(to);
  }

  /** On the way the cells have the width of a column count between two whole ones. */
  private show({ cols, width }: Columns, whole = cols): void {
    const { list } = this;
    const { view } = list;
    list.cols = whole;
    list.dataManager.UpdateCellWidth((width - spanOf(cols, 0, list.girdVertColsSpacing)) / cols);
    const left = view.x - view.width * view.anchorX;
    if (view.anchorX) view.setAnchor(0, view.anchorY);
    view.x = left;
    view.width = width;
  }
}
