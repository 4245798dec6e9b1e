import { CFG_BuffType } from '../../../config/autoCFG/ConfigInterface';
import { ComAttr } from '../../../config/struct/ComAttr';
import type { AttrEntry } from '../../../config/struct/cells';
import type { Label } from '../../../engine/components/Label';
import type { Node } from '../../../engine/node/Node';
import type { VirtualViewList } from '../../../framework/game/VirtualList/VirtualViewList';
import { ItemBase } from '../../component/base/ItemBase';
import type { ResSprite } from '../../component/pictures/ResSprite';
import { ColorUtils } from '../../utils/ColorUtils';
import { showAttrIcon } from './attrIcon';
import type { Flash } from './Flash';

export interface GrowingAttr extends AttrEntry {
  readonly nextValue?: number;
  /** This entry shows what it grows to. */
  readonly isShowNext?: boolean;
}

/** Where a single value stands. */
export enum SingleValue {
  Kept = 0,
  /** White, on the left: there is more to come. */
  Now = 1,
  /** Green, on the right: there is no next one. */
  Last = 2,
}
const PLACES: Readonly<Record<SingleValue, readonly [x: number, color: number] | null>> = {
  [SingleValue.Kept]: null,
  [SingleValue.Now]: [26, ColorUtils.WHITE],
  [SingleValue.Last]: [153, ColorUtils.GREEN],
};

/** A row that shows an attribute now and after the next upgrade. */
export class AttrHaveNextCell extends ItemBase<GrowingAttr> {
  labName!: Label;
  nowAttrValue!: Label;
  nextImg!: Node;
  nextAttrValue!: Label;
  /** In rows that show either both values or a single one: the single one. */
  nowAttrValue1: Label | null = null;
  icon: ResSprite | null = null;
  /** Sweeps over the row after an upgrade. */
  saoGuan: Flash | null = null;
  private showsNext = false;

  set setFlag(showsNext: boolean) {
    this.showsNext = showsNext;
  }

  override UpdateItem(entry: GrowingAttr, index = 0, showNext = false, mode = SingleValue.Kept): void {
    super.UpdateItem(entry, index);
    const { type, value, nextValue = 0 } = entry;
    const now = ComAttr.formatValue(type, value);
    this.labName.string = CFG_BuffType.getOrNull(type)?.name ?? this.labName.string;
    this.nowAttrValue.string = now;
    this.nextAttrValue.string = ComAttr.formatValue(type, nextValue);
    showAttrIcon(this.icon, type);

    const single = this.nowAttrValue1;
    const hasNext = showNext || (!single && (this.showsNext || !!entry.isShowNext));
    this.nextImg.active = this.nextAttrValue.node.active = hasNext;
    if (!single) return;
    this.nowAttrValue.node.active = showNext;
    single.node.active = !showNext;
    single.string = now;
    const place = PLACES[mode];
    if (place) [single.node.x, single.node.color] = place;
  }

  playAni(): void {
    this.saoGuan?.play();
  }
}

/** What these rows show has just grown: light sweeps over them. */
export function sweepRows(list: VirtualViewList<GrowingAttr>): void {
  for (const cell of list.GetVisibleItems().values()) cell.getComponent(AttrHaveNextCell)?.playAni();
}
