/*
 * Puts the pictures that belong to a skill on sprites that the caller hands over.
 */
import { ImgPathMgr } from '../../../manager/res/ImgPathMgr';
import type { ResSprite } from '../../component/pictures/ResSprite';
import { Bundles } from '../../utils/Bundles';

export const COMMON = `${Bundles.COMMON}common`;

/** The sign of a damage type. */
export function showElement(sprite: ResSprite, damageType: number): void {
  sprite.setSpriteFrame(COMMON, ImgPathMgr.getAttrsTypePng(damageType));
}

export function showSkillIcon(sprite: ResSprite, icon: string): void {
  // With an empty icon name the sprite keeps the picture it had.
  if (icon) sprite.setSpriteFrame(Bundles.SKILL_ICON + icon);
}
