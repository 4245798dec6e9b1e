import { gameProto } from '#proto';
import { type Actor, keep } from '../accounts/Accounts';
import type { Player } from './Player';

type Kind = gameProto.enum_def.ActorDataType;

/** What its numbers mean depends on the kind. No two rows of a kind have the same `id` and `idx`. */
export interface Row {
  readonly id: number;
  readonly idx: number;
  readonly lv: number;
  readonly val: number;
}

const recordsOf = keep('records', () => ({ lists: new Map<Kind, Row[]>() }));

/** What a hero has of a kind: other heroes, costumes, runes. */
export const rowsOfKind = (actor: Actor, kind: Kind): readonly Row[] => recordsOf(actor).lists.get(kind) ?? [];

export const rowOf = (actor: Actor, kind: Kind, id: number, idx = 0): Row | undefined =>
  rowsOfKind(actor, kind).find((row) => row.id === id && row.idx === idx);

/** Changes a row or adds it, and tells him. Numbers that aren't given stay. */
export function setRow(player: Player, kind: Kind, id: number, idx: number, values: Partial<Row>): void {
  const { lists } = recordsOf(player.actor);
  const before = rowOf(player.actor, kind, id, idx);
  const row = { lv: 0, val: 0, ...before, ...values, id, idx };
  const list = lists.get(kind) ?? [];
  if (before) list[list.indexOf(before)] = row;
  else list.push(row);
  lists.set(kind, list);
  player.send(gameProto.s_actor_list_data_change_5, { type: kind, data: { type: kind, ...row } });
}

/** For what he has all along: he gets the whole list, and his client celebrates nothing. */
export function addRows(player: Player, type: Kind, rows: readonly Row[]): void {
  if (!rows.length) return;
  const list = [...rowsOfKind(player.actor, type), ...rows];
  recordsOf(player.actor).lists.set(type, list);
  player.send(gameProto.s_actor_list_data_3, { type, list: list.map((row) => ({ type, ...row })) });
}

export function tellRecords(player: Player): void {
  for (const [type, list] of recordsOf(player.actor).lists)
    player.send(gameProto.s_actor_list_data_3, { type, list: list.map((row) => ({ type, ...row })) });
}
