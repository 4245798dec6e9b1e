import { gameProto } from '#proto';
import { bosses } from '../../tables/adventure/bosses';
import { rowsOf } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { heirloom } from '../accounts/heirlooms';
import { townOf } from '../accounts/homeServers';
import { serverSeconds } from '../clock';
import { summaryOf } from './heroes';
import { playersOf, tell } from './presence';
import { rowOf, setRow } from './records';

// How often each hero has felled a boss, and who of his town was the first.

const { ADT_BossKillData } = gameProto.enum_def.ActorDataType;
const FIRSTS = rowsOf(bosses, 'CFG_BossFirstKill');
const KNOWN = new Set(FIRSTS.map(({ boss_id }) => boss_id));

interface First {
  readonly boss: number;
  readonly tick: number;
  isTaken: boolean;
}
/** Whoever deletes his hero gives his glory back. */
const firsts = heirloom<{ kills: readonly First[] }>('first kills', () => null);

export function firstOf(reader: Actor, boss: number): { readonly actor: Actor; readonly first: First } | null {
  for (const actor of firsts.keepers(reader.account.accounts)) {
    const first =
      townOf(actor.server) === townOf(reader.server) && firsts.of(actor)!.kills.find((one) => one.boss === boss);
    if (first) return { actor, first };
  }
  return null;
}

/** Nobody in his town has felled it yet. */
export const isUnbeaten = (reader: Actor, boss: number): boolean => KNOWN.has(boss) && !firstOf(reader, boss);

export const tellFirsts = (reader: Actor, only = FIRSTS.map(({ boss_id }) => boss_id)): void =>
  tell(reader, gameProto.s_boss_first_kill_12, {
    list: only.map((boss_id) => {
      const known = firstOf(reader, boss_id);
      return known
        ? { boss_id, actor: summaryOf(known.actor), tick: known.first.tick, is_get: known.first.isTaken }
        : { boss_id };
    }),
  });

export const killsOf = (actor: Actor, boss: number) => rowOf(actor, ADT_BossKillData, boss) ?? { lv: 0, val: 0 };
/** Bit 0 is the gift for everybody, the others are steps. */
export const noteTaken = (actor: Actor, boss: number, val: number): void =>
  setRow(actor, ADT_BossKillData, boss, 0, { val });

/** He has felled it, or helped. Only whose it was can be the first. */
export function countBoss(actor: Actor, boss: number, isOwn: boolean): void {
  if (!KNOWN.has(boss)) return;
  setRow(actor, ADT_BossKillData, boss, 0, { lv: killsOf(actor, boss).lv + 1 });
  if (!isOwn || !isUnbeaten(actor, boss)) return;
  const kills = firsts.of(actor)?.kills ?? [];
  firsts.give(actor, { kills: [...kills, { boss, tick: serverSeconds(), isTaken: false }] });
  for (const { actor: other } of playersOf(actor.account.accounts))
    if (townOf(other.server) === townOf(actor.server)) tellFirsts(other, [boss]);
}
