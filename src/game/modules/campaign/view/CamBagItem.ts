import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { RewardList } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { CellRow } from '../../../component/lists/CellRow';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';

/** For what one gets it, where not everybody does. */
export enum RewardMark {
  None,
  Dragon,
  Guardian,
  Rebate,
}
const WORDS: Readonly<Record<number, string>> = {
  [RewardMark.Dragon]: '屠龙',
  [RewardMark.Guardian]: '守护',
  [RewardMark.Rebate]: '返利',
};

/** A reward of the war. */
export class CamBagItem extends BComponent {
  bagItem!: bagItem;
  tag!: Node;
  tagLab!: Label;

  initForShow(item: VoItemData, mark: number = RewardMark.None): void {
    this.bagItem.initForShow(item, true);
    const word = WORDS[mark];
    this.tag.active = !!word;
    this.tagLab.string = word ?? '';
  }
}

/** The awards, and after them the score with its mark. For whoever has found something first, it comes first. */
export function showRewards(
  row: CellRow<CamBagItem>,
  awards: RewardList,
  score = 0,
  mark = RewardMark.None,
  isFirst = false,
): void {
  const points = score > 0 ? GlobalFunc.parseItem(0, Prop.SparkExpScore, score) : null;
  const items = GlobalFunc.parseItems(awards);
  const all = (isFirst ? [points, ...items] : [...items, points]).filter((item) => item !== null);
  row.fill(all, (cell, item) => cell.initForShow(item, item === points ? mark : RewardMark.None));
}
