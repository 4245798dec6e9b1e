import { gameProto } from '#proto';
import { type Actor, keep } from '../accounts/Accounts';
import { tell } from './presence';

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
export function setRow(actor: Actor, kind: Kind, id: number, idx: number, values: Partial<Row>): void {
  const { lists } = recordsOf(actor);
  const before = rowOf(actor, kind, id, idx);
  const row = { lv: 0, val: 0, ...before, ...values, id, idx };
  const list = lists.get(kind) ?? [];
  if (before) list[list.indexOf(before)] = row;
  else list.push(row);
  lists.set(kind, list);
  tell(actor, gameProto.s_actor_list_data_change_5, { type: kind, data: { type: kind, ...row } });
}

/** It has run out. */
export function removeRow(actor: Actor, kind: Kind, id: number): void {
  const { lists } = recordsOf(actor);
  lists.set(
    kind,
    rowsOfKind(actor, kind).filter((row) => row.id !== id || row.idx !== 0),
  );
  tell(actor, gameProto.s_actor_list_data_del_4, { list: [{ type: kind, id, idx: 0 }] });
}

/** For what he has all along: he gets the whole list, and his client celebrates nothing. */
export function addRows(actor: Actor, type: Kind, rows: readonly Row[]): void {
  if (!rows.length) return;
  const list = [...rowsOfKind(actor, type), ...rows];
  recordsOf(actor).lists.set(type, list);
  tell(actor, gameProto.s_actor_list_data_3, { type, list: list.map((row) => ({ type, ...row })) });
}

export function tellRecords(actor: Actor): void {
  for (const [type, list] of recordsOf(actor).lists)
    tell(actor, gameProto.s_actor_list_data_3, { type, list: list.map((row) => ({ type, ...row })) });
}
