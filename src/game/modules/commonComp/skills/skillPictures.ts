/*
 * Puts the pictures of a skill on sprites that the caller owns, taking frame names from the path
 * manager or building them from the quality.
 */
import { ImgPathMgr } from '../../../../manager/res/ImgPathMgr';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';

/** The sign of a damage type. */
export function showElement(sprite: ResSprite | null, damageType: number): void {
  sprite?.setSpriteFrame(Bundles.KIT, ImgPathMgr.getAttrsTypePng(damageType));
}

/** For which place of the bar it is meant. */
export function showSkillKind(sprite: ResSprite, kind: number): void {
  sprite.setSpriteFrame(Bundles.KIT, ImgPathMgr.getTypePng(kind));
}

/**
 * Frame numbers run one ahead of the quality: quality 3 asks for the id string of 4.
 */
export const skillFrame = (quality: number): string => `skill-box_jn_${StringUtils.getIdStr(quality + 1)}`;
export function showSkillFrame(sprite: ResSprite, quality: number): void {
  sprite.setSpriteFrame(Bundles.SKILL_IMGS, skillFrame(quality));
}

export function showSkillIcon(sprite: ResSprite, icon: string): void {
  // An empty name leaves the sprite with the picture it had.
  if (icon) sprite.setSpriteFrame(Bundles.SKILL_ICON + icon);
}
