import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { Bundles } from '../../../utils/Bundles';
import { type GuildTab, GuildWindow } from './GuildWindow';

/** The hall: the player's guild with its members, and all other guilds. */
export class GuildMainView extends GuildWindow {
  protected override tabs: readonly GuildTab[] = [
    { navText: '公会信息', redType: Dot.GUILD_INFO_PAGE, Bundle: Bundles.KIT, img: 'func-guild' },
    { navText: '公会列表', Bundle: Bundles.KIT, img: 'func-rank' },
  ];

  override getViewName(): string {
    return '公会信息';
  }
}
