import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { Bundles } from '../../../utils/Bundles';
import { type GuildTab, GuildWindow } from './GuildWindow';

/** Where guild coins are spent. */
export class GuildShopMainView extends GuildWindow {
  protected override tabs: readonly GuildTab[] = [
    { navText: '公会商店', redType: Dot.GUILD_SHOP_PAGE, Bundle: Bundles.KIT, img: 'func-shop' },
  ];

  override getViewName(): string {
    return '公会商店';
  }
}
