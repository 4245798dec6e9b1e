import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { neighbours } from '../../../../neighbours';
import { MsgBox } from '../../msgBox/model/MsgBox';
import type { VoItemData } from './VoItemData';

export const hasGrown = ({ star, refineLv, blessLv }: VoItemData): boolean => star > 0 || refineLv > 0 || blessLv > 0;

/** From this quality on, a piece that is rarer than the worn one isn't let go in passing. */
const RARE = 6;
export function isTreasure(item: VoItemData): boolean {
  if (!StdItemType.isEquip(item.itemType) || item.getQuality() < RARE) return false;
  return item.getQuality() > (neighbours.EquipmentManager.getWearEqDataByType(item.itemType)?.getQuality() ?? 0);
}

/** Before something precious goes, the player is asked: what he has put into it isn't paid back. */
export function askToLose([first, ...others]: readonly VoItemData[], deed: Markup, go: () => unknown): unknown {
  if (!first) return go();
  const box = new MsgBox();
  box.showVertical(
    markup`选中的<color=#EED757>${first.getName()}</color>${others.length ? markup`等` : markup``}很珍贵，${deed}后连同星级、精炼和祝福都无法找回，确定${deed}吗？`,
  );
  box.setOKCallBack(() => void go(), box);
  GlobalFunc.showMsgBox(box);
  return undefined;
}
