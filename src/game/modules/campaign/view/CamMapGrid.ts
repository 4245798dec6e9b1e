import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { CampType } from '../model/CampaignGridVo';
import type { Site } from '../model/sites';
import type { CampaignBuild } from './CampaignBuild';
import { PICTURES } from './CampaignDefind';

const FLAGS: Readonly<Record<number, string>> = {
  [CampType.RED]: 'icon_xhyz_qizhi_001',
  [CampType.BLUE]: 'icon_xhyz_qizhi_002',
};
/** A flag stands in the middle of its cell, or at the edge of what is there. */
const ALONE = { x: 0, y: 8, scale: 1 } as const;
const BESIDE = { x: -38, y: 26, scale: 0.7 } as const;

/** What stands on a cell of the map: a city or a find, a flag where somebody is busy, a dot for a reward. */
export class CamMapGrid extends BComponent {
  build!: CampaignBuild;
  missionImg!: Sprite;
  redPoint!: Node;

  show(site: Site | null, flag: number, isDone: boolean): void {
    this.build.show(site);
    const banner = FLAGS[flag];
    this.missionImg.node.active = !!banner;
    if (banner) this.missionImg.picture = `${PICTURES}/${banner}`;
    Object.assign(this.missionImg.node, site ? BESIDE : ALONE);
    this.redPoint.active = isDone;
  }
}
