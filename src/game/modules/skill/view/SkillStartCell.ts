import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import type { AttrEntry, AttrList } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import type { RowLight } from '../../commonComp/lights/RowLight';

export interface StarStep {
  readonly level: number;
  readonly descAttr: AttrList;
  /** It is reached. */
  readonly isLock: boolean;
  readonly isNew: boolean;
}

const PERCENT = 1;
const gainOf = ({ type, value }: AttrEntry): string => {
  const kind = CFG_BuffType.getOrNull(type);
  return `${kind?.name ?? ''}+${kind?.showType === PERCENT ? `${value / 100}%` : value}`;
};

/** A star of a skill, and what it adds. */
export class SkillStartCell extends ItemBase<StarStep> {
  stars!: CollectionStarCell;
  attrDesc!: Label;
  reached!: Node;
  lockIcon!: Node;
  /** One ground or the other. */
  openBg!: Node;
  lockBg!: Node;
  /** In the news of a star, over the frame that stays. */
  highlight: RowLight | null = null;

  override UpdateItem(step: StarStep, index = 0): void {
    super.UpdateItem(step, index);
    this.stars.UpdateStar(step.level, 0, false, step.isLock);
    this.attrDesc.string = step.descAttr.map(gainOf).join('  ');
    this.attrDesc.node.color = step.isLock ? ColorUtils.GREEN : ColorUtils.GRAY2;
    this.reached.active = this.openBg.active = step.isLock;
    this.lockIcon.active = this.lockBg.active = !step.isLock;
    this.SetSelected(step.isNew);
  }

  /** Once, if this star is the new one. */
  playNew(): void {
    if (this.mData?.isNew) this.highlight?.play();
  }
}
