/*
 * Draws the owner of a place as a band, a flag and a name. Both public methods end in `draw`,
 * which takes the band's side apart from the owner's: `show` passes the same for both, while
 * `tell` keeps the band neutral and colours the name instead.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';

export type Side = 'none' | 'red' | 'blue';

const BANDS: Readonly<Record<Side, string>> = {
  none: 'box_xhyz_tulongzhedi_001',
  red: 'box_xhyz_tulongzhedi_003',
  blue: 'box_xhyz_tulongzhedi_002',
};
const NOBODY = '暂无归属';
const COLOURS: Readonly<Record<Side, number>> = { none: ColorUtils.GRAY1, red: ColorUtils.RED, blue: ColorUtils.BLUE };

/** Whose a place is. */
export class OwnerBand extends BComponent {
  band!: Sprite;
  flag!: Sprite;
  nameLab!: Label;

  /** All of it in the colour of his side. */
  show(side: Side, name = NOBODY): void {
    this.draw(side, side, name);
  }
  /** Only the name is. */
  tell(side: Side, name = NOBODY, color = COLOURS[side]): void {
    this.draw('none', side, name);
    // Only here is the name's colour set; `show` leaves whatever colour it has.
    this.nameLab.node.color = color;
  }

  private draw(band: Side, side: Side, name: string): void {
    this.band.picture = `${Bundles.CAMPAIGN}campaign/${BANDS[band]}`;
    // Nobody has no flag: it is hidden, and its picture is not touched.
    this.flag.node.active = side !== 'none';
    if (side !== 'none') this.flag.picture = `${Bundles.KIT}/flag-${side}`;
    this.nameLab.string = name;
  }
}
