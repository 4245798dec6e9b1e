import type { Label } from '../../../../engine/components/Label';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

const MEDALS = 3;

/** The first three have medals, all others a number, or a range of them. */
export function showPlace(medal: ResSprite, label: Label, rank: number, last = rank): void {
  const hasMedal = rank >= 1 && rank <= MEDALS;
  medal.node.active = hasMedal;
  label.node.active = !hasMedal;
  if (hasMedal) medal.setSpriteFrame(`${Bundles.ARENA}arena`, `icon_jjc_ph_00${rank}`);
  label.string = last === rank ? String(rank) : `${rank}-${last}`;
}
