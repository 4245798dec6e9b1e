import { ColorUtils } from '../../../utils/ColorUtils';
import type { NewTalentNode } from '../view/NewTalentNode';
import { attrName, attrPicture, type TalentTree } from './branches';

const NOTHING = { lv: 0, max: 0 };

/** An attribute of a branch, and how far it has grown in a tier. */
export function showAttr(
  cell: NewTalentNode,
  attr: number,
  { lv, max }: ReturnType<TalentTree['progress']> = NOTHING,
): void {
  cell.updataView({ name: attrName(attr), icon: attrPicture(attr), lv, lvMax: max, isClosed: false });
  if (lv < max) cell.LvLab.node.color = ColorUtils.GRAY1;
}
