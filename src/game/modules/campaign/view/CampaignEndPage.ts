/*
 * Gives the pages shown after a win their common parts: the site with its name, and the band of
 * the town with a person's name. Subclasses call showSite and showOwner from their onPage and fill
 * the award cells themselves. The fields that may be null are parts a page can do without.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BasePage } from '../../../component/base/BasePage';
import type { CellRow } from '../../../component/lists/CellRow';
import type { OwnerBand } from '../../commonComp/fights/OwnerBand';
import { CampaignMgr } from '../model/CampaignMgr';
import type { Site } from '../model/sites';
import type { CamBagItem } from './CamBagItem';
import type { CampaignBuild } from './CampaignBuild';
import { SIDES } from './CampaignDefind';

/** What the player has won for his town, and what it brings. */
export abstract class CampaignEndPage<Data> extends BasePage<Data> {
  build: CampaignBuild | null = null;
  nameLab!: Label;
  owner: OwnerBand | null = null;
  /** Who guards it, or has felled it. */
  person: Node | null = null;
  personLab: Label | null = null;
  awards!: CellRow<CamBagItem>;

  /**
   * A null site hides the building and empties the name.
   */
  protected showSite(site: Site | null): void {
    this.build?.show(site);
    this.nameLab.string = site?.name ?? '';
  }
  /** Its town is the player's own. */
  protected showOwner(person = '', town = CampaignMgr.instance.getMyServerInfo()?.serverName): void {
    const own = CampaignMgr.instance.getMyServerInfo();
    // The town gives only the name on the band. Its side and colour come from the player's own
    // town, so nothing is drawn while that is unknown.
    if (own && town) this.owner?.tell(SIDES[own.camp]!, town, own.getColor());
    if (this.person) this.person.active = !!person;
    if (!this.personLab || !own) return;
    this.personLab.string = person;
    this.personLab.node.color = own.getColor();
  }
}
