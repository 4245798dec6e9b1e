/*
 * Hands each donation card its place and refreshes the cards when the donation flag changes, with
 * a tip for each one whose count has grown.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { markup } from '../../../../engine/parts/markup';
import { PlainView } from '../../../component/base/BaseView';
import type { GuildDonateItem } from './GuildDonateItem';

/** The ways to give something to the guild each day. */
export class GuildDonateView extends PlainView {
  donateItems: GuildDonateItem[] = [];

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    this.listenOwn([Prop.guildDonateFlag], this.refresh);
    this.donateItems.forEach((item, i) => item.setData(i));
  }

  private refresh(): void {
    for (const item of this.donateItems) {
      const { row, isNewDonation } = item;
      // The tip comes before the refresh, which would wipe out the difference. The row is certain
      // here because isNewDonation requires it.
      if (isNewDonation) App.showTip(markup`${row!.name}成功!`);
      item.refresh();
    }
  }
}
