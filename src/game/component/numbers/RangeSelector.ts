import { App } from '../../../App';
import { CFG_AuctionFollow } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import type { Label } from '../../../engine/components/Label';
import type { Node } from '../../../engine/node/Node';
import type { Prefab } from '../../../engine/prefab/prefab';
import type { VirtualViewList } from '../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../base/BComponent';
import type { UIButton } from '../buttons/UIButton';
import { RangeSelectorItem } from './RangeSelectorItem';

const NONE = -1;

/** The lower and the upper end of a range. */
type Ends<Value> = readonly [lower: Value, upper: Value];
const LOWER = 0;
const UPPER = 1;
type Side = typeof LOWER | typeof UPPER;

/**
 * A range out of a list of numbers, such as the levels of wanted items. Each end has a drop-down, which offers only what
 * keeps the ends in order. An end that wasn't chosen counts as the extreme on its side.
 */
export class RangeSelector extends BComponent {
  leftList!: VirtualViewList;
  rightList!: VirtualViewList;
  itemPrefab!: Prefab;
  rangeLabel_l!: Label;
  rangeLabel_r!: Label;
  leftBtn!: UIButton;
  rightBtn!: UIButton;
  /** The two panels. */
  leftNode!: Node;
  rightNode!: Node;
  /** Lies behind the open panel: a tap beside it closes it. */
  clickBg!: UIButton;
  /** −1 stands for an end that isn't chosen. */
  onSelect: ((lower: number, upper: number) => void) | null = null;

  private values: readonly number[] = [];
  private chosen: Ends<number> = [NONE, NONE];
  private isReady = false;

  protected override onLoad(): void {
    this.close();
    this.leftBtn.setOnClick(() => this.toggle(LOWER), this);
    this.rightBtn.setOnClick(() => this.toggle(UPPER), this);
    this.clickBg.setOnClick(this.close, this);
  }

  // What the screen does

  init(values: readonly number[], lower = NONE, upper = NONE): void {
    this.values = values.toSorted((a, b) => a - b);
    const ends = [lower, upper].map((end) => (values.includes(end) ? end : NONE)) as [number, number];
    this.chosen = ends[0] > ends[1] && ends[1] !== NONE ? [NONE, NONE] : ends;
    this.prepare();
    this.showEnds();
  }

  getRange(): { left: number; right: number } {
    const [left, right] = this.complete();
    return { left, right };
  }

  getSelectedData(): [lower: number, upper: number] {
    this.close();
    return [...this.complete()];
  }

  /** Takes the ends as they are. */
  setRange(lower: number, upper: number): void {
    this.chosen = [lower, upper];
    this.showEnds();
    this.onSelect?.(lower, upper);
  }

  reset(): void {
    this.setRange(NONE, NONE);
    for (const side of [LOWER, UPPER] as const) if (this.panels[side].active) this.reload(side);
  }

  /** Fills in the end that is missing beside a chosen one. */
  private complete(): Ends<number> {
    const [lower, upper] = this.chosen;
    if (lower !== NONE || upper !== NONE)
      this.chosen = [lower === NONE ? this.values[0]! : lower, upper === NONE ? this.values.at(-1)! : upper];
    this.showEnds();
    return this.chosen;
  }

  private showEnds(): void {
    [this.rangeLabel_l, this.rangeLabel_r].forEach((label, side) => {
      const end = this.chosen[side as Side];
      label.string = end === NONE ? '' : `${end}`;
    });
  }

  // What the player does

  private toggle(side: Side): void {
    const opens = !this.panels[side].active;
    this.close();
    this.clickBg.node.active = true;
    this.panels[side].active = opens;
    if (opens) this.reload(side);
  }

  private close(): void {
    for (const panel of this.panels) panel.active = false;
    this.clickBg.node.active = false;
  }

  private pick(side: Side, value: number): void {
    const [lower, upper] = this.chosen;
    if (side === LOWER) this.chosen = [value, upper < value ? NONE : upper];
    else this.chosen = [lower > value ? NONE : lower, value];
    this.showEnds();
    this.onSelect?.(...this.chosen);
    const event = side === LOWER ? GameEvent.RANGE_SELECTOR_LEFT_CLICK : GameEvent.RANGE_SELECTOR_RIGHT_CLICK;
    App.EventManager.emitEvent(event, value);
    this.close();
  }

  // The two lists

  private get panels(): Ends<Node> {
    return [this.leftNode, this.rightNode];
  }
  private get lists(): Ends<VirtualViewList> {
    return [this.leftList, this.rightList];
  }

  private offered(side: Side): readonly number[] {
    const [lower, upper] = this.chosen;
    if (side === UPPER) return this.values.filter((value) => value >= lower);
    return upper === NONE ? this.values : this.values.filter((value) => value <= upper);
  }

  private prepare(): void {
    if (this.isReady) return;
    this.isReady = true;
    this.lists.forEach((list, index) => {
      const side = index as Side;
      list.RegisterTemplate('item', this.itemPrefab, true);
      list.SetCallbacks({
        onItemUpdate: (cell, place) => this.draw(side, cell, place),
        onLoadFinished: () => this.scroll(side),
      });
    });
  }

  private reload(side: Side): void {
    this.lists[side].ReloadData(new Array<string>(this.offered(side).length).fill('item'));
  }

  private draw(side: Side, cell: Node, place: number): void {
    const value = this.offered(side)[place];
    if (value === undefined) return;
    cell.getComponent(RangeSelectorItem)?.updateItem(value, value === this.chosen[side], () => this.pick(side, value));
  }

  /** To the chosen end, to what suits the player's level, or to where that side begins. */
  private scroll(side: Side): void {
    const offered = this.offered(side);
    const recommended = CFG_AuctionFollow.getOrNull(App.acModel?.lv ?? 0)?.recommend[side];
    const start = side === LOWER ? offered.at(-1) : offered[0];
    const target = this.chosen[side] === NONE ? (recommended ?? start) : this.chosen[side];
    this.lists[side].ScrollToIndex(offered.indexOf(target ?? NONE));
  }
}
