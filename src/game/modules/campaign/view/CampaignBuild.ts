import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { MonsterCom } from '../../commonComp/MonsterCom';
import { type CampaignGridVo, CampGridType } from '../model/CampaignGridVo';
import { cityOf, findOf, PICTURES, type Site } from './CampaignDefind';

/** What stands on a cell, large: a city, a find, or a beast. */
export class CampaignBuild extends BComponent {
  buildImg!: ResSprite;
  monster!: MonsterCom;
  private beast = 0;

  /** Gives what it is, for those who tell its name. */
  setBuild(id: number, owner: number): Site | null {
    return this.show(cityOf(id, owner));
  }
  setEvent(cell: Pick<CampaignGridVo, 'gridData'>): Site | null {
    const { type, id = 0 } = cell.gridData ?? {};
    return this.show(findOf(cell), type === CampGridType.BOSS_EVENT ? id : 0);
  }

  private show(site: Site | null, beast = 0): Site | null {
    this.buildImg.node.active = !!site && !beast;
    if (site) this.buildImg.setSpriteFrame(PICTURES, site.picture);
    if (beast !== this.beast) {
      this.beast = beast;
      if (beast) void this.monster.loadMonster(beast);
      else this.monster.clear();
    }
    return site;
  }
}
