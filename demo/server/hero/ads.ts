import { gameProto } from '#proto';
import { tables } from '../../tables/tables';
import { serverSeconds, today } from '../clock';
import { rowsOf } from '../world/rowsOf';
import type { Player } from './Player';
import { rowOf, setRow } from './records';

// Advertisements that pay. That one was watched is only the client's word, so the limits count here.

const { ADT_ADSData } = gameProto.enum_def.ActorDataType;
const { ADST_None } = gameProto.enum_def.ADSLimitType;
const ADS = rowsOf(tables, 'CFG_ADSConfig');
const DAY = 86_400;

/** Of a row, `lv` is when he watched last, in the server's seconds, and `val` how often today. Each day begins anew. */
export function beginAdDay({ actor }: Player): void {
  for (const { id } of ADS) {
    const row = rowOf(actor, ADT_ADSData, id);
    const isOfToday = row && Math.floor(row.lv / DAY) === today();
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
  return true;
}
