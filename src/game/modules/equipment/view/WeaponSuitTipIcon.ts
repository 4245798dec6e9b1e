import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';

/** Seat and tint of a slot by the quality of what is in it; 0 is missing. */
const LOOKS: readonly (readonly [seat: string, tint: number])[] = [
  ['box_tips_016', 0x7d7d7d],
  ['box_tips_28', 0xdeede3],
  ['box_tips_29', 0xddedf0],
  ['box_tips_030', 0xe7ddf1],
  ['box_tips_015', 0xf2efd8],
  ['box_tips_032', 0xf2e4d8],
  ['box_tips_031', 0xf0dadb],
  ['box_tips_033', 0xf0dbe5],
  ['box_tips_034', 0xdfeccc],
  ['box_tips_035', 0xcbfff2],
  ['box_tips_036', 0xcce4d5],
];

/** A slot of a suit. */
export class WeaponSuitTipIcon extends BComponent {
  bgSpr!: ResSprite;
  iconSpr!: ResSprite;

  setData(slot: number, isActive: boolean, quality: number): void {
    const [seat, tint] = (isActive && LOOKS[quality]) || LOOKS[0]!;
    this.bgSpr.setSpriteFrame(Bundles.KIT, seat);
    this.iconSpr.setSpriteFrame(Bundles.KIT, `icon_bb_${StringUtils.getIdStr(slot)}`);
    this.iconSpr.node.color = tint;
  }
}
