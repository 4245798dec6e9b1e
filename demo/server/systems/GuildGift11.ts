/*
 * Keeps one shared price per guild and day, which falls with each member's cut, and sells the
 * day's gift at that price. Guild state holds the day and the cuts; a member's own marks for
 * having cut, bought or called are properties of the hero. Both kinds of daily state are reset
 * lazily, on the first read of a new day, so code must go through cutsOf and hasCut before it
 * writes or trusts them. Players act through one message with a type number, while residents reach
 * the same cut function through the habit.
 */
import { type Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { rowsOf } from '../../tables/table';
import { guild as guildTables } from '../../tables/town/guild';
import { readTown } from '../../tables/town/read';
import { TIMES } from '../../tables/town/rules';
import { type Actor, keep, save, shownName } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { serverSeconds, today } from '../clock';
import { propertyOf } from '../hero/body';
import { pay, present } from '../hero/goods';
import { briefings, DONE, NO_GUILD, type Refusal, tellWhy } from '../hero/guildMembers';
import { type Guild, leaderOf, memberOf, membersOf, RULES, tellGuild } from '../hero/guilds';
import { change, tell } from '../hero/presence';
import { companies, isHisHour, plan } from '../town/guilds';
import { remark } from '../town/guildTalk';
import type { Town } from '../town/Town';
import { say } from './Chat7';
import { system } from './system';

// The gift of the day, whose price the members cut together.

const GIFTS = rowsOf(guildTables, 'CFG_GuildGiftBag');
/** What is left of the price after each cut. */
const PRICES = rowsOf(guildTables, 'CFG_GuildGiftBargain').map(({ lastNum }) => lastNum);
/**
 * One price per cut, so the length of the table is also the limit of cuts in a day.
 */
const CUTS = PRICES.length;
const MERCHANTS = new Map(readTown('guild-gifts').map(({ id, merchant }) => [Number(id), merchant!]));
const LINK = '<on click="onClickGuildBargain"><color=#30e57c>【来砍一刀】</color></on>';
/** So many answer a call. */
const ANSWERS = 3;
const PRICE = RULES.gift_init_consume;

type Cut = Fields<gameProto.guild_gift_bargain>;
const stateOf = keep('guild gift', (_: Guild) => ({ day: 0, cuts: [] as readonly Cut[] }));

/** The cuts of today. */
function cutsOf(guild: Guild): readonly Cut[] {
  const state = stateOf(guild);
  if (state.day !== today()) Object.assign(state, { day: today(), cuts: [] });
  return state.cuts;
}
/**
 * Without cuts the index is -1, which finds nothing, so the full price holds. After two cuts it is
 * PRICES[1].
 */
const priceOf = (guild: Guild): number => PRICES[cutsOf(guild).length - 1] ?? PRICE.count;
/**
 * Both ends of the range count. No fitting row gives undefined, and then buy and call refuse.
 */
const todaysGift = () => GIFTS.find(({ range: [first = 0, last = 0] }) => first <= openDay() && openDay() <= last);

const daysOf = keep('gift days', () => ({ day: 0 }));
/** Whoever has cut or bought yesterday may do it again. */
function beginDay(actor: Actor): void {
  const state = daysOf(actor);
  if (state.day === today()) return;
  state.day = today();
  // A mark that is already 0 is left alone, which spares a needless change.
  if (propertyOf(actor, Prop.guildBargainDo)) change(actor, { [Prop.guildBargainDo]: 0 });
  if (propertyOf(actor, Prop.guildBargainBuy)) change(actor, { [Prop.guildBargainBuy]: 0 });
}

const tellGift = (member: Actor, guild: Guild): void =>
  tell(member, gameProto.s_guild_gift_data_22, {
    ...{ isInit: true, lastMoney: priceOf(guild), list: [...cutsOf(guild)] },
  });
briefings.push(tellGift);

export const hasCut = (actor: Actor): boolean => {
  // The reset comes first, or yesterday's mark would still count as a cut of today.
  beginDay(actor);
  return propertyOf(actor, Prop.guildBargainDo) > 0;
};

export function cut(actor: Actor): Refusal {
  const guild = memberOf(actor);
  if (!guild) return NO_GUILD;
  if (hasCut(actor)) return '已砍价';
  const before = priceOf(guild);
  // This read also clears yesterday's list. Storing a cut without it would leave the old day in
  // the state, and the next cutsOf would throw the new cut away.
  const cuts = cutsOf(guild);
  if (cuts.length >= CUTS) return '最后一刀已被别人砍走，可以直接购买';
  // The money is what this cut takes off. With a full price of 100 and prices 90 and 75, the first
  // cut is worth 10 and the second 15. The check above keeps the index inside the table.
  const own = {
    ...{ aid: actor.id, name: shownName(actor), money: before - PRICES[cuts.length]!, time: serverSeconds() },
  };
  stateOf(guild).cuts = [...cuts, own];
  change(actor, { [Prop.guildBargainDo]: 1 });
  // The guild hears of the new cut alone, with isInit false; tellGift sends the whole list with
  // isInit true.
  tellGuild(guild, gameProto.s_guild_gift_data_22, { isInit: false, lastMoney: priceOf(guild), list: [own] });
  save(actor, leaderOf(guild));
  return DONE;
}

/** At the price of this moment. */
export function buy(actor: Actor): Refusal {
  const guild = memberOf(actor);
  const gift = todaysGift();
  if (!guild || !gift) return NO_GUILD;
  // hasCut must run before the purchase mark is read below, because it clears yesterday's marks.
  const canStillCut = !hasCut(actor) && cutsOf(guild).length < CUTS;
  if (propertyOf(actor, Prop.guildBargainBuy)) return '已购买';
  if (canStillCut) return '先砍一刀，再买更划算';
  if (!pay(actor, [{ ...PRICE, count: priceOf(guild) }])) return '绑定钻石不足';
  change(actor, { [Prop.guildBargainBuy]: 1 });
  present(actor, gift.awards);
  save(actor);
  return DONE;
}

/** The guilds that were called since somebody last listened. */
const called = new WeakSet<Guild>();

function call(actor: Actor): Refusal {
  const guild = memberOf(actor);
  const gift = todaysGift();
  if (!guild || !gift) return NO_GUILD;
  const now = serverSeconds();
  // The property holds the second at which the rest ends, not its length.
  if (propertyOf(actor, Prop.guildBargainCD) > now) return '召集砍价冷却中...';
  change(actor, { [Prop.guildBargainCD]: now + TIMES.guild.callsRest });
  called.add(guild);
  say(actor, gameProto.enum_def.ChatMsgType.Channel_Guild, `${MERCHANTS.get(gift.id)}${LINK}`);
  return DONE;
}

/** Residents cut once a day, after a call sooner. Players always find a cut that is left for them. */
function cutAlong(town: Town, now: number): void {
  for (const { guild, residents } of companies(town)) {
    // Members who aren't residents and haven't cut yet: a cut is held back for each of them.
    const waiting = membersOf(guild).filter((one) => !residents.includes(one) && !hasCut(one)).length;
    // With 10 cuts in all, 6 made and 3 players waiting, 9 < 10 lets one resident cut. After that
    // 7 + 3 is no longer below 10.
    const isFree = (): boolean => cutsOf(guild).length + waiting < CUTS;
    const next = residents.find((one) => isFree() && !hasCut(one) && isHisHour('cuts', one, now));
    if (next && cut(next) === DONE) remark(town, now, next, 'bargain');
    // Deleting tells whether there was a call and uses it up, so one call is answered in one pass.
    if (!called.delete(guild)) continue;
    const others = residents.filter((one) => !hasCut(one)).slice(0, ANSWERS);
    for (const one of others)
      plan(town, now, `cut ${one.id} ${today()}`, 'accept', () => {
        // Checked again when the plan is carried out: by then the cuts may be taken, or he may
        // have left the guild.
        if (isFree() && memberOf(one) === guild && cut(one) === DONE)
          remark(town, town.server.world.clock(), one, 'bargain');
      });
  }
}

const ACTS: Readonly<Record<number, (actor: Actor) => Refusal>> = { 1: cut, 2: buy, 3: call };

/** The gift whose price all cut. */
export const guildGift11 = system(
  11,
  FuncId.Guild,
  {
    c_guild_gift_oper_24: (player, { type }) => tellWhy(player, ACTS[type]?.(player.actor) ?? DONE),
  },
  {
    habit: cutAlong,
    enter: ({ actor }) => beginDay(actor),
    /** At midnight another one comes. */
    hour({ actor }) {
      beginDay(actor);
      const guild = memberOf(actor);
      if (guild) tellGift(actor, guild);
    },
  },
);
