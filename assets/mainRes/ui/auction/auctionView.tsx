/*
 * Assembles the auction window from tabs and five pages built elsewhere. The array fixes the order
 * of the pages, so code that picks one by index depends on it.
 */
import { PageStack, Panel, Tabs, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { AuctionView } from '#src/game/modules/auction/view/AuctionView';
import { bidsPage, worldPage } from './offers';
import { ownPage } from './own';
import { recordPage } from './records';
import { watchPage } from './watch';

const $ = slots(AuctionView);

export default prefab(
  <Window name="auctionView" money={[$.money[0]!, $.money[1]!]}>
    <AuctionView />
    <Panel kind="window" size={[1318, 604]} y={-63} />
    <Tabs x={-643} y={262} slot={$.tabs} />
    <PageStack pages={[worldPage, bidsPage, ownPage, recordPage, watchPage]} slot={$.pages} />
  </Window>,
);
