import type { Sprite } from '../../../../engine/components/Sprite';
import { BComponent } from '../../../component/base/BComponent';
import type { CampType } from '../model/CampaignGridVo';
import { FLAGS, GROUNDS } from './CampaignDefind';

/** A cell of the map with the flag of its town. */
export class LitCell extends BComponent {
  ground!: Sprite;
  flag!: Sprite;

  show(camp: CampType): void {
    this.ground.picture = GROUNDS[camp]!;
    this.flag.picture = FLAGS[camp]!;
  }
}
