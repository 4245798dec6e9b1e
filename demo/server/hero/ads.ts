import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import type { Actor } from '../accounts/Accounts';
import { dayOf, serverSeconds, today } from '../clock';
import { propertyOf } from './body';
import type { Player } from './Player';
import { change } from './presence';
import { hasPrivilege, privilegeValue } from './privilege';
import { rowOf, setRow } from './records';

// Advertisements that pay. That one was watched is only the client's word, so the limits count here.

const { ADT_ADSData } = gameProto.enum_def.ActorDataType;
const { ADST_None } = gameProto.enum_def.ADSLimitType;
const { PT_DayFreeAds, PT_ForeverFreeAds } = gameProto.enum_def.PrivilegeType;
const ADS = rowsOf(tables, 'CFG_ADSConfig');

/** Of a row, `lv` is when he watched last, in the server's seconds, and `val` how often today. Each day begins anew. */
export function beginAdDay({ actor }: Player): void {
  const last = Math.max(0, ...ADS.map(({ id }) => rowOf(actor, ADT_ADSData, id)?.lv ?? 0));
  if (dayOf(last) !== today() && propertyOf(actor, Prop.DayPrivilegeADSTimes))
    change(actor, { [Prop.DayPrivilegeADSTimes]: 0 });
  for (const { id } of ADS) {
    const row = rowOf(actor, ADT_ADSData, id);
    const isOfToday = row && dayOf(row.lv) === today();
    if (!row || (row.val && !isOfToday)) setRow(actor, ADT_ADSData, id, 0, { val: 0 });
  }
}

/** Counts an advertisement. False if he has none left, or too soon after the last one. */
export function useAd(player: Player, id: number): boolean {
  const ad = ADS.find((row) => row.id === id);
  if (!ad || ad.limit_type === ADST_None) return false;
  beginAdDay(player);
  const { lv: last, val: used } = rowOf(player.actor, ADT_ADSData, id)!;
  const now = serverSeconds();
  if (used >= ad.limit_times || now - last < ad.cd) return false;
  setRow(player.actor, ADT_ADSData, id, 0, { lv: now, val: used + 1 });
  skipOne(player.actor);
  return true;
}

/** A privilege spares him the first ones of a day. */
function skipOne(actor: Actor): void {
  const skipped = propertyOf(actor, Prop.DayPrivilegeADSTimes);
  if (!hasPrivilege(actor, PT_ForeverFreeAds) && skipped < privilegeValue(actor, PT_DayFreeAds))
    change(actor, { [Prop.DayPrivilegeADSTimes]: skipped + 1 });
}
