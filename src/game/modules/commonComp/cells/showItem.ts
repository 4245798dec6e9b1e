import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { CELLS, cellFrame, itemPicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';

/** The picture of an item, or of the item that stands for a currency. */
export function showPicture(sprite: ResSprite | null, item: VoItemData): void {
  const path = itemPicture(item);
  if (path) sprite?.setSpriteFrame(path);
}

export function showFrame(sprite: ResSprite | null, quality: number): void {
  sprite?.setSpriteFrame(CELLS, cellFrame(quality));
}

/** The head of a tip. */
export function showHeadGrade(background: ResSprite, grade: number): void {
  background.setSpriteFrame(`${Bundles.COMMON}commonDb`, `box_tips_${StringUtils.getIdStr(grade)}`);
}
