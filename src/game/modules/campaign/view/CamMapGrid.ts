import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import { type CampaignGridVo, CampType } from '../model/CampaignGridVo';
import { PICTURES, type Site } from './CampaignDefind';

const FLAGS: Readonly<Record<number, string>> = {
  [CampType.RED]: 'icon_xhyz_qizhi_001',
  [CampType.BLUE]: 'icon_xhyz_qizhi_002',
};
const NAMES: Readonly<Record<number, number>> = { [CampType.RED]: ColorUtils.RED, [CampType.BLUE]: ColorUtils.BLUE };
const NOBODY = 0xffffff;
const CITY_SCALE = 1.5;
/** A flag stands in the middle of its cell, or at the edge of what is there. */
const ALONE = { x: 0, y: 8, scale: 1 } as const;
const BESIDE = { x: -38, y: 26, scale: 0.7 } as const;

/** What stands on a cell of the map: a city or a find with its name, a flag where somebody is busy, a dot for a reward. */
export class CamMapGrid extends BComponent {
  site!: Node;
  bg!: ResSprite;
  plate!: Node;
  nameLab!: Label;
  missionImg!: Sprite;
  redPoint!: Node;

  show(site: Site | null, cell: CampaignGridVo | undefined, isDone: boolean): void {
    const { owner = 0, flag = 0 } = cell?.gridData ?? {};
    this.site.active = !!site;
    if (site) {
      this.bg.setSpriteFrame(PICTURES, site.picture);
      this.bg.node.scale = site.isCity ? CITY_SCALE : 1;
      this.plate.active = !!site.name;
      this.nameLab.string = site.name;
      this.nameLab.node.color = NAMES[owner] ?? NOBODY;
    }
    const banner = FLAGS[flag];
    this.missionImg.node.active = !!banner;
    if (banner) this.missionImg.picture = `${PICTURES}/${banner}`;
    Object.assign(this.missionImg.node, site ? BESIDE : ALONE);
    this.redPoint.active = isDone;
  }
}
