/*
 * Handles cards that pay out daily and privileges bought with soul cards. A purchase record shows
 * that a card is held, and a property for each card remembers when it was last fetched. From these
 * two dueOf decides what is owed, fetch gives it, and endCards clears away what has expired, on
 * entering, every hour and before each claim.
 */
import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { RewardList } from '../../../src/config/struct/cells';
import { ENGINE } from '../../tables/growth/looks';
import { BOSS_CARDS } from '../../tables/items/privilegeCards';
import { rowsOf } from '../../tables/table';
import { shops } from '../../tables/town/shops';
import { item } from '../../tables/words';
import type { Actor } from '../accounts/Accounts';
import { dayOf, serverSeconds, today } from '../clock';
import { propertyOf, strengthen } from '../hero/body';
import { renewClaims, SOUL_CLAIMS } from '../hero/bossClaims';
import { sellers } from '../hero/orders';
import type { Player } from '../hero/Player';
import { change } from '../hero/presence';
import { isPrivilegeActive, renewPrivileges, wakePrivilege } from '../hero/privilege';
import { removeRow, rowOf, setRow } from '../hero/records';
import { tellEnd } from '../hero/tip';
import { owns } from '../hero/wardrobe';
import { isAlive, system } from './system';

type Card = RowOf<'CFG_MonthCard'>;
const { ADT_DressUpData, ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;
const CARDS = rowsOf(shops, 'CFG_MonthCard');
const DAY = 86_400;
/** The first of the two privileges with the bosses of the soul cards. */
const FIRST_OF_BOSSES = 26;

/**
 * Card ids start at 1, so card 1 uses the first property and card 2 the second. Each holds the
 * time of the last fetch in seconds, and zero means never.
 */
const claimOf = ({ id }: Card): Prop => [Prop.LastGetMonthCardRewardTime, Prop.LastForeverCardRewardTime][id - 1]!;

/** What he can fetch now: something once, something each day. */
function dueOf(actor: Actor, card: Card): RewardList {
  // Without a purchase, or with a fetch already made today, nothing is due. The first fetch brings
  // the single reward and the daily one together, later ones only the daily one.
  const last = propertyOf(actor, claimOf(card));
  if (!rowOf(actor, ADT_RmbBuyRecord, card.recharge_id) || (last && dayOf(last) === today())) return [];
  return last ? card.daily_reward : [...card.once_reward, ...card.daily_reward];
}

function fetch(player: Player, card: Card): void {
  const awards = dueOf(player.actor, card);
  if (!awards.length) return;
  player.gain(awards);
  // This stamp makes dueOf return nothing for the rest of the day, so asking again gives nothing.
  change(player.actor, { [claimOf(card)]: serverSeconds() });
  player.send(gameProto.s_common_show_awards_7, { awards });
}

/** The first one brings a companion, who stays. */
sellers.push((actor, offer) => {
  // A companion he already owns is left as it is, so buying the card again does not set it back to
  // level 1.
  if (offer !== CARDS[0]!.recharge_id || owns(actor, ENGINE)) return;
  setRow(actor, ADT_DressUpData, ENGINE, 0, { lv: 1 });
  strengthen(actor);
});

/** Who never came for what his card gives once gets it at the end. */
function endCards(player: Player): void {
  const { actor } = player;
  for (const card of CARDS) {
    const bought = rowOf(actor, ADT_RmbBuyRecord, card.recharge_id);
    // The record keeps its starting time in lv, and whole days are compared: a card of 30 days
    // ends when the thirtieth day after that start begins, whatever the hour. Cards without a
    // number of days never end.
    if (!bought || !card.days || today() < dayOf(bought.lv + card.days * DAY)) continue;
    // Must come before the record is removed, because dueOf gives nothing without it.
    if (!propertyOf(actor, claimOf(card))) fetch(player, card);
    removeRow(actor, ADT_RmbBuyRecord, card.recharge_id);
    tellEnd(player, '月卡到期了，它带来的绑定钻石、挂机时间和秘境托管到此为止，可以再次激活');
  }
  renewPrivileges(actor);
}

/** Cards that bring something every day. */
export const monthCards15 = system(
  15,
  FuncId.MonthlyCard,
  {
    c_get_month_card_reward_17(player, { id }) {
      // Expired cards go first, so the claim below cannot draw another daily reward from them.
      endCards(player);
      const card = CARDS.find((one) => one.id === id);
      if (card) fetch(player, card);
    },
  },
  { check: isAlive, enter: endCards, hour: endCards },
);

/** The privileges of those who hunt for soul cards. */
export const soulPrivileges15 = system(
  15,
  FuncId.SoulCard,
  {
    c_activity_privilege_32(player, { id }) {
      // Id 26 is the first card and 27 the second; ids outside the list find no card and are
      // refused.
      const card = BOSS_CARDS[id - FIRST_OF_BOSSES];
      // Payment is tried last, so asking for a privilege that is still active costs no card.
      if (!card || isPrivilegeActive(player.actor, id) || !player.pay([item(card)])) return;
      wakePrivilege(player.actor, id);
      renewClaims(player.actor, SOUL_CLAIMS);
    },
  },
  { check: isAlive },
);
