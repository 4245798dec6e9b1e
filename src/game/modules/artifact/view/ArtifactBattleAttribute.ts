/*
 * Shows one effect row in one of two layouts: the current value beside the next one, or a single
 * value when the row has no next. UpdateItem fills both layouts and then toggles their nodes, so a
 * reused item can switch either way. playAni adds the sweep of light and runs land on the current
 * value.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import { land } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import { showAttrIcon } from '../../commonComp/attributes/attrIcon';
import type { RowLight } from '../../commonComp/lights/RowLight';
import type { EffectRow } from '../model/effectRows';

/** A line about deeds: now and after the next level, or a single value, green if it was the last. */
export class ArtifactBattleAttribute extends ItemBase<EffectRow> {
  icon!: ResSprite;
  nameLab!: Label;
  nowAttr!: Label;
  nextAttr!: Label;
  nextImg!: Node;
  /** The single value. */
  nowAttr1!: Label;
  saoGuan!: RowLight;

  override UpdateItem(row: EffectRow, index = 0): void {
    super.UpdateItem(row, index);
    const showNext = !!row.nextAttr;
    showAttrIcon(this.icon, row.type);
    this.nameLab.string = row.nameStr;
    // Both labels take the current value, so the layout switch below touches nothing but nodes.
    this.nowAttr.string = this.nowAttr1.string = row.nowAttr;
    this.nextAttr.string = row.nextAttr;
    for (const node of [this.nowAttr.node, this.nextAttr.node, this.nextImg]) node.active = showNext;
    this.nowAttr1.node.active = !showNext;
    this.nowAttr1.node.color = row.isLast ? ColorUtils.GREEN : ColorUtils.WHITE;
  }

  playAni(): void {
    this.saoGuan.play();
    // Covers both layouts, so the caller needn't know which one is active.
    for (const { node } of [this.nowAttr, this.nowAttr1]) land(node);
  }
}
