import type { Sprite } from '../../../../engine/components/Sprite';
import { BComponent } from '../../../component/base/BComponent';
import type { CampType } from '../model/CampaignGridVo';
import { baseOf, FLAGS, GROUNDS } from './CampaignDefind';

/** A cell of the map with the flag of its town, on its base. */
export class LitCell extends BComponent {
  base!: Sprite;
  ground!: Sprite;
  flag!: Sprite;

  show(camp: CampType): void {
    this.base.picture = baseOf(camp);
    this.ground.picture = GROUNDS[camp]!;
    this.flag.picture = FLAGS[camp]!;
  }
}
