import { CFG_SkillBreak } from '../../../../config/autoCFG/ConfigInterface';
import type { DrawnAward } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Bundles } from '../../../utils/Bundles';
import { itemPicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';

export interface DrawnCard {
  readonly name: string;
  readonly picture: string;
  readonly quality: number;
  /** How many, or what a copy turns into. */
  readonly note: string;
  readonly isNew: boolean;
}

/** What a card of a result shows. */
export function drawnCard(award: DrawnAward): DrawnCard {
  const { type, id, count, quality = 0, isNew = false, isBigAward = false } = award;
  if (type === Prop.Skill) {
    const skill = CFG_SkillLevel.getOrNull(id);
    const [pieces] = CFG_SkillBreak.getByKeys(id, quality)?.award ?? [];
    const note = isNew || !pieces ? '' : `已拥有 转化为碎片×${pieces.count}`;
    return { name: skill?.name ?? '', picture: Bundles.SKILL_ICON + (skill?.icon ?? ''), quality, note, isNew };
  }
  const item = GlobalFunc.parseItem(id, type, count, quality) as VoItemData | null;
  return {
    name: item?.getName() ?? '',
    picture: item ? itemPicture(item) : '',
    quality: item?.getQuality() ?? 1,
    note: count > 1 ? `×${count}` : '',
    isNew: isNew || isBigAward,
  };
}
