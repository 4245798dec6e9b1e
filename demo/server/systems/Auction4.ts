/*
 * Lets heroes offer goods, bid on them, take them back and fetch what past trades left for them.
 * The requests that change something first call the market, and whatever text it returns goes
 * through answer, which shows a refusal as a tip and says whether to go on. Entering sends him
 * both the market and his own trades, so later requests start from pages he already has.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { Actor } from '../accounts/Accounts';
import type { Series } from '../hero/bags';
import { propertyOf } from '../hero/body';
import { count } from '../hero/deeds';
import {
  bid,
  fetchTrades,
  findOffer,
  offer,
  offerAgain,
  takeBack,
  tellMarket,
  tellTrades,
  watchClock,
} from '../hero/market';
import type { Player } from '../hero/Player';
import { tell } from '../hero/presence';
import { tip } from '../hero/tip';
import { restock, trade } from '../town/trade';
import { system } from './system';

const { achieve_AcutionAdd } = gameProto.enum_def.AchieveEventID;

/**
 * True means the market agreed. Callers that have nothing more to do drop the result with void.
 */
function answer(player: Player, refusal: string): boolean {
  if (refusal) tip(player, refusal);
  return !refusal;
}

/** His page still shows something that has gone. */
const forget = (actor: Actor, series: Series | null): void =>
  tell(actor, gameProto.s_send_auction_delete_23, { series });

/** What heroes sell each other. */
export const auction4 = system(
  4,
  FuncId.Auction,
  {
    c_get_auction_data_20: tellMarket,
    c_get_auction_record_25: ({ actor }) => tellTrades(actor),

    c_on_auction_21(player, { series, price }) {
      const { actor } = player;
      const found = findOffer(actor.account.accounts, series);
      if (!found) {
        tip(player, '这件物品已经被买走或下架');
        return forget(actor, series);
      }
      if (!answer(player, bid(actor, found, price))) return;
      // The bid itself doesn't say whether it ended the sale, so the offer is looked up once more:
      // if it has gone, this bid bought it, otherwise it still stands and he has only bid.
      const isBought = !findOffer(actor.account.accounts, series);
      tip(player, isBought ? '购买成功，请到“交易记录”领取' : '出价成功');
    },
    c_add_auction_22(player, { series, money_type_idx: currency, initial_price: start, final_price: final }) {
      // Only an accepted new offer counts as a deed. Offering the same thing again doesn't.
      if (answer(player, offer(player.actor, series, { currency, start, final })))
        count(player.actor, achieve_AcutionAdd);
    },
    c_re_auction_24(player, { series, money_type_idx: currency, initial_price: start, final_price: final }) {
      answer(player, offerAgain(player.actor, series, { currency, start, final }));
    },
    c_cancel_auction_23: (player, { series }) => void answer(player, takeBack(player.actor, series)),
    c_takeback_auction_27: (player, { series }) => void answer(player, takeBack(player.actor, series)),
    c_receive_auction_return_26: (player, { record_id }) => void answer(player, fetchTrades(player.actor, record_id)),
  },
  {
    enter(player) {
      const { actor } = player;
      // Goes before tellMarket, so that the page he gets already shows the market as it is
      // afterwards.
      restock(actor.account.accounts, propertyOf(actor, Prop.CREATURE_LEVEL));
      tellMarket(player);
      tellTrades(actor);
      watchClock(actor.account.accounts);
    },
    habit: trade,
  },
);
