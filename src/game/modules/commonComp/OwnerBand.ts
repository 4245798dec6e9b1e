/*
 * Shows who holds a place: one side value picks the band's picture and the flag, and the name is
 * written beside them.
 */
import type { Label } from '../../../engine/components/Label';
import type { Sprite } from '../../../engine/components/Sprite';
import { BComponent } from '../../component/base/BComponent';
import { Bundles } from '../../utils/Bundles';

export type Side = 'none' | 'red' | 'blue';

const BANDS: Readonly<Record<Side, string>> = {
  none: 'box_xhyz_001',
  red: 'box_xhyz_002',
  blue: 'box_xhyz_003',
};

/** Whose a place is, in the colour of his side. */
export class OwnerBand extends BComponent {
  band!: Sprite;
  flag!: Sprite;
  nameLab!: Label;

  show(side: Side, name = '暂无归属'): void {
    this.band.picture = `${Bundles.CAMPAIGN}campaign/${BANDS[side]}`;
    this.flag.node.active = side !== 'none';
    // With side "none" the flag is hidden and keeps its old picture, as the band alone has one for
    // that case.
    if (side !== 'none') this.flag.picture = `${Bundles.KIT}/flag-${side}`;
    this.nameLab.string = name;
  }
}
