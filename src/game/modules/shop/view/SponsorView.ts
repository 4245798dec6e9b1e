/*
 * Lists the sponsor cards and begins at the first one with a red point. When the SponsorFlag
 * property changes, the list is read and filled again, without another scroll.
 */
import type { CFG_Sponsor } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import { isSponsorRedPoint, listedSponsors } from '../model/sponsors';

/** Cards with privileges, each woken once and for ever. */
export class SponsorView extends PlainView {
  list!: VirtualViewList<CFG_Sponsor>;

  override showMask = true;

  protected override start(): void {
    this.list.SetItemAppearAnimation(FADE_IN);
    const cards = listedSponsors();
    this.list.ShowData(cards);
    // findIndex gives -1 when no card has a red point, and the list then starts at the top.
    this.list.ScrollToIndex(Math.max(0, cards.findIndex(isSponsorRedPoint)), 0);
    this.listenOwn([Prop.SponsorFlag], () => this.list.UpdateData(listedSponsors()));
  }
}
