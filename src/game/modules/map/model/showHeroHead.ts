/*
 * Sets the head picture that belongs to the hero's identity, and leaves the sprite as it is while
 * there is none.
 */
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { MapManager } from '../../../map/MapManager';
import { Bundles } from '../../../utils/Bundles';

/** Marks where the player is. */
export function showHeroHead(picture: ResSprite): void {
  const identity = MapManager.curMap?.mainPlayer?.data.identity;
  if (identity) picture.setSpriteFrame(`${Bundles.HERO}head_${identity}`);
}
