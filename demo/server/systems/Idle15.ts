import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { idle } from '../../tables/adventure/idle';
import { FLOOR, readRuns } from '../../tables/adventure/runs';
import { whenOpen } from '../../tables/core/openings';
import { THING } from '../../tables/items/things';
import { share, thing } from '../../tables/journey';
import { rulesIn } from '../../tables/table';
import { item } from '../../tables/words';
import { type Actor, keep, save } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { bagOf, bagsOf, type Item, putInto } from '../hero/bags';
import { propertyOf } from '../hero/body';
import { gain, pay, present } from '../hero/goods';
import { meets } from '../hero/meets';
import { rolled } from '../hero/pieces';
import { fits, layPiece, setCount } from '../hero/piles';
import { change, tell } from '../hero/presence';
import { privilegeValue } from '../hero/privilege';
import { isUnwanted, payWorth } from '../hero/recycling';
import { armourAt } from '../hero/reward';
import { system } from './system';

// What the lamp gathers while its hero rests. The server's clock alone counts: a page may sleep, or believe any time.

const { enBag_Hangup } = gameProto.enum_def.BagType;
const { PT_OfflineAFKMaxTime, PT_HangupAwardRateAdd } = gameProto.enum_def.PrivilegeType;

const { initTotalAwardNum: FIRST_SECONDS, sys_open_id: FUNCTION } = rulesIn(idle, 'CFG_HangUpBase');
const MINUTE = 60;
const HOUR = 3600;
/** Cleared floors that let the lamp walk longer. The month card is a privilege. */
const LONGER = readRuns('idle')
  .map(({ floor, hours }) => ({ floor: Number(floor), seconds: Number(hours) * HOUR }))
  .filter(({ floor }) => floor);

/** Numbers of the hero, by the property that shows how much has been gathered. */
const MONEY = {
  exp: { shown: Prop.hangUpExp, paid: Prop.AwardExp },
  coin: { shown: Prop.hangUpCoin, paid: Prop.Coin },
  abyssMoney: { shown: Prop.hangUpMoney, paid: Prop.AbyssMoney },
} as const;
const MONIES = Object.entries(MONEY);
const THINGS = ['strengthenStone', 'petFood', 'carrot'] as const;
/** A piece of armour for so much time. */
const ARMOUR_SECONDS = 2 * HOUR;

/** Parts of things that aren't whole yet, by their names. */
const gatheredOf = keep('idle', () => ({ parts: new Map<string, number>() }));

const capOf = (actor: Actor): number =>
  LONGER.reduce(
    (sum, { floor, seconds }) => sum + (propertyOf(actor, Prop.AbyssLevel) >= floor ? seconds : 0),
    FIRST_SECONDS + privilegeValue(actor, PT_OfflineAFKMaxTime),
  );

/** Whole ones of what has grown. The rest waits. */
function grow(actor: Actor, name: string, amount: number): number {
  const { parts } = gatheredOf(actor);
  const all = (parts.get(name) ?? 0) + amount;
  const whole = Math.floor(all + 1e-9);
  parts.set(name, all - whole);
  return whole;
}

function layAside(actor: Actor, { id, count, ...rolls }: Pick<Item, 'id' | 'count' | 'quality'>): void {
  const pile = rolls.quality ? undefined : bagOf(actor, enBag_Hangup).find((item) => item.id === id);
  if (pile) return setCount(actor, enBag_Hangup, pile, pile.count + count);
  const series = { time: serverSeconds(), series: ++bagsOf(actor).lastSeries, server: actor.server };
  const item = { series, id, count, ...rolled({ id, quality: 0, strong: 0, ...rolls }) };
  putInto(actor, enBag_Hangup, item);
  tell(actor, gameProto.s_bag_add_new_item_2, { type: enBag_Hangup, item });
}

/** Adds what has come since the last time. Never more than the lamp can carry, and nothing for a clock that was set back. */
export function settleIdle(actor: Actor): void {
  const floor = propertyOf(actor, Prop.AbyssLevel);
  const cap = capOf(actor);
  if (!floor || !meets(actor, whenOpen(FUNCTION))) return change(actor, { [Prop.hangUpTotalTime]: cap });
  const now = serverSeconds();
  const last = propertyOf(actor, Prop.hangUpNextCalcInitTime) || now;
  const before = propertyOf(actor, Prop.hangUpFinishCount);
  const seconds = Math.max(0, Math.min(now - last, cap - before));
  const minutes = (seconds / MINUTE) * (1 + privilegeValue(actor, PT_HangupAwardRateAdd) / 100);
  const amount = (name: string): number => grow(actor, name, minutes * share('idle', name, floor, FLOOR * floor));
  const shown = MONIES.map(([name, { shown }]) => [shown, propertyOf(actor, shown) + amount(name)] as const);
  for (const name of THINGS) {
    const count = amount(name);
    if (count) layAside(actor, { id: thing(name).id, count });
  }
  for (let pieces = grow(actor, 'armour', seconds / ARMOUR_SECONDS); pieces > 0; pieces--)
    layAside(actor, armourAt(FLOOR * floor));
  change(actor, {
    ...Object.fromEntries(shown),
    [Prop.hangUpNextCalcInitTime]: now,
    [Prop.hangUpFinishCount]: before + seconds,
    [Prop.hangUpTotalTime]: cap,
  });
}

/** It is poured in by itself, but not for a few minutes' gains. */
const OIL = [item(THING.doubleCard)];
const OIL_SECONDS = HOUR;

/** False if his bags are too full: then all of it stays where it is. */
function takeIdle(actor: Actor): boolean {
  settleIdle(actor);
  const items = [...bagOf(actor, enBag_Hangup)];
  const things = items.map(({ id, count, quality = 0 }) => ({ type: Prop.Item, id, count, quality }));
  if (!fits(actor, things)) return false;
  const money = MONIES.map(([, { shown, paid }]) => ({ type: paid, id: 0, count: propertyOf(actor, shown) })).filter(
    ({ count }) => count > 0,
  );
  const isLong = propertyOf(actor, Prop.hangUpFinishCount) >= OIL_SECONDS;
  change(actor, {
    ...Object.fromEntries(MONIES.map(([, { shown }]) => [shown, 0])),
    [Prop.hangUpFinishCount]: 0,
  });
  for (const [i, gathered] of items.entries()) {
    const piece = { ...gathered };
    setCount(actor, enBag_Hangup, gathered, 0);
    // A piece comes as he has seen it.
    if (!piece.quality) gain(actor, [things[i]!]);
    else if (isUnwanted(actor, piece)) payWorth(actor, [piece]);
    else layPiece(actor, piece);
  }
  gain(actor, money);
  // The page has shown what was gathered; this it learns now.
  if (isLong && pay(actor, OIL)) present(actor, [...money, ...things.filter(({ quality }) => !quality)]);
  save(actor);
  return true;
}

/** Gains of a hero whom nobody plays. */
export const idle15 = system(
  15,
  FuncId.AbyssHangupReward,
  {
    c_get_hangup_data_18: ({ actor }) => settleIdle(actor),
    c_get_hangup_award_19: ({ actor }) => void takeIdle(actor),
  },
  { routine: ['c_get_hangup_data_18'], enter: ({ actor }) => settleIdle(actor) },
);
