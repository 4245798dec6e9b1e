import { CFG_SkillDrawLibLv } from '../../../../config/autoCFG/ConfigInterface';
import type { DrawnAward } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Bundles } from '../../../utils/Bundles';
import { artifactPicture } from '../../../utils/itemIcon';
import { itemPicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import { fragmentsOf } from '../../commonComp/describeSkill';
import { drawLevel } from './drawLevel';

export interface DrawnCard {
  readonly name: string;
  readonly picture: string;
  readonly quality: number;
  /** How many, or what a copy turns into. */
  readonly note: string;
  /** On its ribbon; empty without one. */
  readonly tag: string;
  /** What the draw is about. It takes its time, and others wait for it. */
  readonly isRare: boolean;
}

/** From this quality on, a weapon is rare. For skills that depends on how good he is at drawing them. */
const RARE_WEAPON = 10;
const rareSkill = (): number => CFG_SkillDrawLibLv.getList()[drawLevel()]?.quality3 ?? Infinity;

/** Of a collectible. The more at once, the better. */
const isPiece = (type: number): boolean => type >= Prop.CollectionPiece1 && type <= Prop.CollectionPiece40;
const PIECE_GRADES: Readonly<Record<number, number>> = { 1: 3, 2: 4, 5: 5, 10: 6 };

const GRAND = 10;
function gradeOf({ type, count, isBigAward }: DrawnAward, item: VoItemData | null, itemGrade: number): number {
  if (isBigAward) return GRAND;
  if (isPiece(type)) return PIECE_GRADES[count] ?? 3;
  return (type === Prop.Item && itemGrade) || (item?.getQuality() ?? 1);
}

/** What a card of a result shows. `itemGrade`: that of plain items; without it they have their own. */
export function drawnCard(award: DrawnAward, itemGrade = 0): DrawnCard {
  const { type, id, count, quality = 0, isNew = false, isBigAward = false } = award;
  if (type === Prop.Skill) {
    const skill = CFG_SkillLevel.getOrNull(id);
    const pieces = fragmentsOf(id, quality);
    const note = isNew || !pieces ? '' : copyNote(pieces.count);
    const picture = Bundles.SKILL_ICON + (skill?.icon ?? '');
    return { name: skill?.name ?? '', picture, quality, note, tag: tagOf(isNew), isRare: quality >= rareSkill() };
  }
  const artifact = CFG_ArtifactItemsEx.getArtifactCfg(type);
  if (artifact)
    return {
      name: isBigAward ? artifact.name : `${artifact.name}X${count}`,
      picture: artifactPicture(artifact.id),
      quality: artifact.quality,
      note: isBigAward ? '神器大奖' : '碎片',
      tag: isBigAward ? '大奖' : '',
      isRare: isBigAward,
    };
  const item = GlobalFunc.parseItem(id, type, count, quality);
  const grade = gradeOf(award, item, itemGrade);
  const isWeapon = StdItemType.isWeapon(item?.itemType ?? 0);
  const name = item?.getName() ?? '';
  return {
    name: isWeapon || type === Prop.Collection ? name : `${name}X${count}`,
    picture: item ? itemPicture(item) : '',
    quality: grade,
    note: isPiece(type) ? '碎片' : '',
    tag: isBigAward ? '大奖' : tagOf(isNew && isWeapon),
    isRare: isBigAward || grade >= RARE_WEAPON,
  };
}

/** What he has already falls into pieces. */
const copyNote = (pieces: number): string => `已拥有 转化为碎片×${pieces}`;
const tagOf = (isNew: boolean): string => (isNew ? '新' : '');
