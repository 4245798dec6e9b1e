import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { rowsOf } from '../../tables/table';
import { readTown } from '../../tables/town/read';
import { shops } from '../../tables/town/shops';
import { type Actor, keep } from '../accounts/Accounts';
import { propertyOf } from './body';
import { change } from './presence';
import { rowOf } from './records';

type Privilege = RowOf<'CFG_PrivilegeConfig'>;
const { ADT_DressUpData, ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;
const { PT_DayFreeAds, PT_AbyssAwardRate, PT_HeroPortraitFull } = gameProto.enum_def.PrivilegeType;

const PRIVILEGES = rowsOf(shops, 'CFG_PrivilegeConfig');
/** The best one counts, where all others add up. */
const LARGEST: readonly number[] = [PT_DayFreeAds, PT_AbyssAwardRate];

/** Of each privilege, the card that wakes it, and the looks that do the same. */
const CARDS = new Map(readTown('privileges').map(({ id, card }) => [Number(id), Number(card)]));
const LOOKS: Readonly<Record<number, number>> = { 9: 55, 10: 56, 17: 60, 18: 61, 19: 46 };
/** Those that come with a month card. */
const OF_MONTH_CARDS: Readonly<Record<number, number>> = { 7: 1, 8: 1, 20: 2 };
const MONTH_CARDS = new Map(rowsOf(shops, 'CFG_MonthCard').map(({ id, recharge_id }) => [id, recharge_id]));

/** What he has woken by itself, for ever. */
const wokenOf = keep('privileges', () => ({ woken: new Set<number>() }));

/** Whoever has raised a hero's own clothes shows his whole face. */
const starOf = (actor: Actor, look: number): number => rowOf(actor, ADT_DressUpData, look)?.lv ?? 0;

function isAwake(actor: Actor, { id, type, params = 0 }: Privilege): boolean {
  const card = CARDS.get(id) ?? 0;
  return (
    wokenOf(actor).woken.has(id) ||
    (card > 0 && Math.floor(propertyOf(actor, Prop.SponsorFlag) / 2 ** (card - 1)) % 2 === 1) ||
    (id in LOOKS && starOf(actor, LOOKS[id]!) > 0) ||
    (id in OF_MONTH_CARDS && !!rowOf(actor, ADT_RmbBuyRecord, MONTH_CARDS.get(OF_MONTH_CARDS[id]!)!)) ||
    (type === PT_HeroPortraitFull && starOf(actor, params) > 1)
  );
}

/** After anything that wakes some or lets them sleep: a card, a look, a month that is over. */
export function renewPrivileges(actor: Actor): void {
  const mask = PRIVILEGES.reduce((sum, row) => sum + (isAwake(actor, row) ? 2 ** (row.id - 1) : 0), 0);
  if (mask !== propertyOf(actor, Prop.PrivilegeActiveFlag)) change(actor, { [Prop.PrivilegeActiveFlag]: mask });
}
export function wakePrivilege(actor: Actor, id: number): void {
  wokenOf(actor).woken.add(id);
  renewPrivileges(actor);
}

/** One property has a bit for each privilege, by its number. */
export const isPrivilegeActive = (actor: Actor, id: number): boolean =>
  Math.floor(propertyOf(actor, Prop.PrivilegeActiveFlag) / 2 ** (id - 1)) % 2 === 1;

/** Whether a hero may do something that others may not. */
export const hasPrivilege = (actor: Actor, kind: gameProto.enum_def.PrivilegeType): boolean =>
  isPrivilegeActive(actor, PRIVILEGES.find(({ type }) => type === kind)!.id);

/** What all privileges of a kind give him. */
export const privilegeValues = (actor: Actor, kind: gameProto.enum_def.PrivilegeType): number[] =>
  PRIVILEGES.filter(({ id, type }) => type === kind && isPrivilegeActive(actor, id)).map(({ params = 0 }) => params);

/** How much more of something he has; 0 without any. */
export function privilegeValue(actor: Actor, kind: gameProto.enum_def.PrivilegeType): number {
  const values = privilegeValues(actor, kind);
  return LARGEST.includes(kind) ? Math.max(0, ...values) : values.reduce((sum, value) => sum + value, 0);
}
