import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import { ComAttr } from '../../../../config/struct/ComAttr';
import type { AttrEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ItemBase } from '../../../component/base/ItemBase';
import { land, returnLater, slideIn } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RowLight } from '../lights/RowLight';
import { showAttrIcon } from './attrIcon';

export interface GrowingAttr extends AttrEntry {
  readonly nextValue?: number;
  /** This entry shows what it grows to. */
  readonly isShowNext?: boolean;
  /** Where its numbers aren't written as everywhere. */
  readonly write?: (type: number, value: number) => string;
}

/** A row that shows an attribute now and after the next upgrade. */
export class AttrHaveNextCell extends ItemBase<GrowingAttr> {
  labName!: Label;
  nowAttrValue!: Label;
  nextImg!: Node;
  nextAttrValue!: Label;
  /** In rows that tell when a value is the last one: it stands here while no next one follows. */
  nowAttrValue1: Label | null = null;
  icon: ResSprite | null = null;
  /** Behind the letters, after an upgrade. */
  saoGuan: RowLight | null = null;
  private showsNext = false;
  /** Where the value stands before the next one. */
  private nowPlace: number | null = null;

  set setFlag(showsNext: boolean) {
    this.showsNext = showsNext;
  }

  override UpdateItem(entry: GrowingAttr, index = 0): void {
    super.UpdateItem(entry, index);
    const { type, value, nextValue = 0, write = ComAttr.formatValue } = entry;
    const now = write(type, value);
    this.labName.string = CFG_BuffType.getOrNull(type)?.name ?? this.labName.string;
    this.nowAttrValue.string = now;
    this.nextAttrValue.string = write(type, nextValue);
    showAttrIcon(this.icon, type);

    const hasNext = this.showsNext || !!entry.isShowNext;
    this.nextImg.active = this.nextAttrValue.node.active = hasNext;
    const { node } = this.nowAttrValue;
    const single = this.nowAttrValue1;
    if (single) {
      single.string = now;
      single.node.active = !hasNext;
      node.active = hasNext;
      return;
    }
    this.nowPlace ??= node.x;
    // Alone it stands at the row's end, as values do everywhere.
    node.x = hasNext ? this.nowPlace : this.nextAttrValue.node.x;
  }

  /** The row lights up, and its new number lands. */
  playAni(): void {
    this.saoGuan?.play();
    for (const value of [this.nowAttrValue, this.nowAttrValue1]) if (value) land(value.node);
    if (this.nextAttrValue.node.active) returnLater(this.nextAttrValue.node);
  }
}

const ROW_SECONDS = 0.05;
const [RESULT_SECONDS, SLIDE_SECONDS] = [0.6, 0.18];

/** In the news of a star or a grade: what it brings slides in after it, and what the attributes are now lands. */
export function bringRows(list: VirtualViewList<GrowingAttr>): void {
  slideIn(list.node, RESULT_SECONDS);
  list.scheduleOnce(() => {
    for (const node of list.GetVisibleItems().values()) {
      const next = node.getComponent(AttrHaveNextCell)?.nextAttrValue.node;
      if (next) land(next);
    }
  }, RESULT_SECONDS + SLIDE_SECONDS);
}

/** What these rows show has just grown: one after another lights up. */
export function sweepRows(list: VirtualViewList<GrowingAttr>): void {
  [...list.GetVisibleItems().values()].forEach((node, i) => {
    const row = node.getComponent(AttrHaveNextCell);
    row?.scheduleOnce(() => row.playAni(), (i + 1) * ROW_SECONDS);
  });
}
