/*
 * Sets up the shared guild window with a single shop tab, whose label equals the window's own
 * name.
 */
import { Bundles } from '../../../utils/Bundles';
import { type GuildTab, GuildWindow } from './GuildWindow';

/** Where guild coins are spent. */
export class GuildShopMainView extends GuildWindow {
  protected override tabs: readonly GuildTab[] = [{ navText: '公会商店', Bundle: Bundles.KIT, img: 'func-shop' }];

  override getViewName(): string {
    return '公会商店';
  }
}
