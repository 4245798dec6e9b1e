/*
 * Puts the head picture of the main hero into the given sprite, or leaves the sprite untouched if
 * there is no main hero.
 */
import { App } from '../../../../App';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

/** The face of the player's hero. */
export function showHeroHead(picture: ResSprite): void {
  const identity = App.UserController.heroInfo.getMainHero()?.identity;
  if (identity) picture.setSpriteFrame(`${Bundles.HERO}head_${identity}`);
}
