import { CFG_BuffType } from '../../../../config/autoCFG/ConfigInterface';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

const ATLAS = `${Bundles.COMMON}propIcon`;

/** An attribute without a picture leaves what is there. */
export function showAttrIcon(sprite: ResSprite | null, type: number): void {
  const icon = CFG_BuffType.getOrNull(type)?.icon;
  if (icon) sprite?.setSpriteFrame(ATLAS, icon);
}
