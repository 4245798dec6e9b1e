import { AppConfig } from '../../../../AppConfig';
import { CFG_SkillDrawLibLv } from '../../../../config/autoCFG/ConfigInterface';
import type { DrawnAward } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { RewardEntry } from '../../../../config/struct/cells';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Bundles } from '../../../utils/Bundles';
import { artifactPicture } from '../../../utils/itemIcon';
import { itemPicture, prizeFrame } from '../../bag/model/itemPictures';
import { fragmentsOf } from '../../commonComp/skills/describeSkill';
import { skillFrame } from '../../commonComp/skills/skillPictures';

/** What a card of a result shows. */
export interface DrawnCard {
  readonly name: string;
  readonly picture: string;
  readonly quality: number;
  readonly count: number;
  /** "Piece", or what makes it great. */
  readonly note: string;
  /** On its ribbon; empty without one. */
  readonly tag: string;
  /** What the draw is about. It takes its time, and others wait for it. */
  readonly isRare: boolean;
  /** Its light, which goes on while it lies open, begins with its face, when it has landed, or not at all. */
  readonly light: 'face' | 'landing' | 'none';
  /** Of the whole card. Empty without one of its own. */
  readonly frame: string;
  readonly skill: CFG_SkillLevel | null;
  /** What a copy turns into. */
  readonly copy: RewardEntry | null;
}
const PLAIN = { note: '', tag: '', isRare: false, light: 'face', frame: '', skill: null, copy: null } as const;
const NEW = '新';
const GRAND_TAG = '大奖';
const PIECE = '碎片';

/** From this quality on, a weapon is rare. */
const RARE_WEAPON = 10;
/** For skills that depends on how good the player was at drawing them. */
const rareSkill = (): number => CFG_SkillDrawLibLv.getList()[AppConfig.lastSkillDrawLv]?.quality3 ?? Infinity;

function skillCard({ id, quality = 0, isNew = false }: DrawnAward): DrawnCard {
  const skill = CFG_SkillLevel.getOrNull(id);
  const isRare = quality >= rareSkill();
  return {
    ...PLAIN,
    name: skill?.name ?? '',
    picture: Bundles.SKILL_ICON + (skill?.icon ?? ''),
    quality,
    count: 1,
    tag: isNew ? NEW : '',
    isRare,
    light: isNew && isRare ? 'landing' : 'none',
    frame: `${Bundles.SKILL_IMGS}/${skillFrame(quality)}`,
    skill,
    copy: isNew ? null : (fragmentsOf(id, quality) ?? null),
  };
}

function artifactCard({ id, name, quality }: CFG_ArtifactItemsEx, { count, isBigAward }: DrawnAward): DrawnCard {
  const card = { ...PLAIN, name, picture: artifactPicture(id), quality };
  return isBigAward
    ? { ...card, count: 1, note: '神器大奖', tag: GRAND_TAG, isRare: true }
    : { ...card, name: `${name}X${count}`, count, note: PIECE };
}

const isPiece = (type: number): boolean => type >= Prop.CollectionPiece1 && type <= Prop.CollectionPiece40;
/** Of pieces of collectibles: the more at once, the better. */
const PIECE_GRADES: Readonly<Record<number, number>> = { 1: 3, 2: 4, 5: 5, 10: 6 };

/** The quality of grand prizes. */
export const GRAND = 10;

/** `itemGrade`: that of plain items; without it they have their own. */
function itemCard({ type, id, count, quality, isNew, isBigAward }: DrawnAward, itemGrade: number): DrawnCard {
  const item = GlobalFunc.parseItem(id, type, count, quality);
  const name = item?.getName() ?? '';
  const card = { ...PLAIN, picture: item ? itemPicture(item) : '', count };
  if (isBigAward) return { ...card, name, quality: GRAND, tag: GRAND_TAG, isRare: true };
  if (isPiece(type)) return { ...card, name: `${name}X${count}`, quality: PIECE_GRADES[count] ?? 3, note: PIECE };
  const grade = (type === Prop.Item && itemGrade) || (item?.getQuality() ?? 1);
  if (!StdItemType.isWeapon(item?.itemType ?? 0))
    return { ...card, name: type === Prop.Collection ? name : `${name}X${count}`, quality: grade };
  const isRare = grade >= RARE_WEAPON;
  return { ...card, name, quality: grade, tag: isNew ? NEW : '', isRare, light: 'landing', frame: prizeFrame(grade) };
}

export function drawnCard(award: DrawnAward, itemGrade = 0): DrawnCard {
  if (award.type === Prop.Skill) return skillCard(award);
  const artifact = CFG_ArtifactItemsEx.getArtifactCfg(award.type);
  return artifact ? artifactCard(artifact, award) : itemCard(award, itemGrade);
}
