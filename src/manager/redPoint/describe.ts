import { dynEvent, GameEvent } from '../../config/GameEvent';
import { CFG_PropId_Const } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../config/newCfg/core/CFGFunction';
import type { FuncId } from '../../config/newCfg/core/FuncId';
import type { RedPointConfig, RedPointEvent } from './RedPointConfig';
import type { RedPointId } from './RedPointType';

// The words in which features describe their red dots. A parent may stand in the record of another feature.

/** Shows while something below it does. */
export const group = (id: RedPointId, parentId?: RedPointId): RedPointConfig => ({ id, parentId });

/** `checkFunc` is asked again after each of the events. With parameters there is a dot for each. */
export const dot = <Param>(
  id: RedPointId,
  parentId: RedPointId | null,
  checkFunc: (param: Param) => unknown,
  updateEvents: readonly RedPointEvent[],
  paramList?: readonly Param[],
): RedPointConfig => ({ id, parentId: parentId ?? undefined, checkFunc, updateEvents, paramList });

/** Nothing waits where the player can't go yet. */
export const ifOpen =
  <Param>(way: FuncId, checkFunc: (param: Param) => boolean) =>
  (param: Param): boolean =>
    CFGFunction.canOpen(way, false) && checkFunc(param);

/** Changes of the hero's properties. */
export const props = (...names: (keyof typeof CFG_PropId_Const)[]): RedPointEvent[] =>
  names.map((name) => dynEvent(GameEvent.ACMODEL_PROP, CFG_PropId_Const[name]));
/** Changes of the lists that the server keeps for the player. */
export const data = (kind: number): RedPointEvent => dynEvent(GameEvent.ACTOR_DATA_CHANGE, kind);

export const count = (length: number): number[] => Array.from({ length }, (_, i) => i);
interface Table {
  getList(): readonly { readonly id: number }[];
}
/** One dot for each row, by its place in the table. */
export const places = (table: Table): number[] => count(table.getList().length);
export const idAt = (table: Table, place: number): number => table.getList()[place]!.id;
export const ids = (table: Table): number[] => table.getList().map(({ id }) => id);
