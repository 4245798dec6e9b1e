/*
 * Opens the auction window at the watch list and saves it without a chosen range of levels, after
 * which relics of both steps must count as watched. The verdict comes from auctionMgr and not from
 * the page, so the test covers the whole way from the button to the shared model.
 */
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { relicId } from '../demo/tables/items/armour';
import { ViewId } from '../src/config/ViewConst';
import { auctionMgr } from '../src/game/modules/auction/model/AuctionMgr';
import { AuctionTab } from '../src/game/modules/auction/model/kinds';
import { VoAuctionItem } from '../src/game/modules/auction/model/VoAuctionItem';
import { AuctionMyConcern } from '../src/game/modules/auction/view/AuctionMyConcern';
import { AuctionView } from '../src/game/modules/auction/view/AuctionView';
import { boot, open, tap, until } from './boot';

test('whoever saves his watch list without a range of levels looks for relics of all levels', async () => {
  await boot();
  const [low, high] = [0, 1].map(
    (step) => new VoAuctionItem(new gameProto.auction_item_data({ item: { id: relicId(10, step), strong: 11 } })),
  );
  const isWatched = (): boolean[] => [low!, high!].map((item) => auctionMgr.isMyConcernItem(item));
  const window = await open(ViewId.AUCTION_VIEW, { tab: AuctionTab.MY_CONCERN }, AuctionView);
  const page = await until(() => window.node.getComponentInChildren(AuctionMyConcern));
  const { rangeSelector, saveBtn } = page;
  const chosen = (): unknown[] => [rangeSelector.rangeLabel_l.string, rangeSelector.open[0]!.active];
  expect([isWatched(), chosen()]).toEqual([
    [false, false],
    ['', true],
  ]);
  // Nothing is awaited after the tap: the model and the page both have to change within it. The
  // empty label then reads '0', and the first part of the selector is no longer active.
  tap(saveBtn.node);
  expect([isWatched(), chosen()]).toEqual([
    [true, true],
    ['0', false],
  ]);
});
