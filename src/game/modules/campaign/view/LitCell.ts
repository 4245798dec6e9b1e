import type { Sprite } from '../../../../engine/components/Sprite';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';
import { CampType } from '../model/CampaignGridVo';

/** A cell of the map with the flag of its town. */
export class LitCell extends BComponent {
  ground!: Sprite;
  flag!: Sprite;

  show(camp: CampType): void {
    const isRed = camp === CampType.RED;
    this.ground.picture = `${Bundles.CAMPAIGN}campaign/box_xhyz_${isRed ? 'hong' : 'lan'}_001`;
    this.flag.picture = `${Bundles.KIT}/flag-${isRed ? 'red' : 'blue'}`;
  }
}
