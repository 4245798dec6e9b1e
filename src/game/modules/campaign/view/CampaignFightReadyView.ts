import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import type { Label } from '../../../../engine/components/Label';
import { BaseView } from '../../../component/base/BaseView';
import type { HeroCom } from '../../commonComp/HeroCom';
import { CampType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';

const MIN_WAIT_TIME = 2000;
/** Three travellers of each town, the middle one before the others. */
const HEROES = [4, 1, 5, 2, 3, 6];

/** The two towns face to face, before one sees their war for the first time. */
export class CampaignFightReadyView extends BaseView {
  /** The red town's first. */
  names: Label[] = [];
  heroes: HeroCom[] = [];

  protected override start(): void {
    for (const [i, camp] of [CampType.RED, CampType.BLUE].entries()) {
      const info = CampaignMgr.instance.getServerInfo(camp);
      if (info) this.names[i]!.string = info.serverName;
    }
    for (const [i, hero] of HEROES.entries()) this.heroes[i]!.changeHero(hero, CFG_Hero.getOrNull(hero)?.weapon ?? 0);
    this.scheduleOnce(this.close, MIN_WAIT_TIME / 1000);
  }
}
