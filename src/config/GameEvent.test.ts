/*
 * Checks event names at run time and listener parameters at compile time; Vitest strips types
 * unchecked, so only a type check catches a wrong payload.
 */
import { expect, test } from 'vitest';
import type { EventMap } from '../manager/event/EventMap';
import { dynEvent, GameEvent } from './GameEvent';
import { MapEvent } from './MapEvent';

/**
 * Never calls the listener: `Name` just picks its parameter types.
 */
const listen = <Name extends keyof EventMap>(name: Name, _listener: (...values: EventMap[Name]) => void) => name;

test('a listener compiles only if it takes what its event carries', () => {
  listen(GameEvent.ITEM_ADD, (_item, bagType) => bagType.toFixed());
  // @ts-expect-error The bag's type is a number.
  listen(GameEvent.ITEM_ADD, (_item, bagType: string) => bagType);
  // @ts-expect-error Nothing is ever sent under the bare name of a family.
  listen(GameEvent.ACMODEL_PROP, () => {});
  listen(MapEvent.LOAD_MAP_PROGRESS, (fraction) => fraction.toFixed());

  // 'ACMODEL_PROP10' fits the map's `ACMODEL_PROP${number}` key, hence three values.
  const hitPoints = listen(dynEvent(GameEvent.ACMODEL_PROP, 10), (handle, _value, change) => handle.repeat(change));
  expect([hitPoints, dynEvent(GameEvent.ACTOR_DATA_CHANGE, '0')]).toEqual(['ACMODEL_PROP10', 'ACTOR_DATA_CHANGE0']);
});

// The filter keeps mismatched pairs, so a failure shows them.
test('each name is its own text', () => {
  expect(Object.entries(GameEvent).filter(([name, text]) => name !== text)).toEqual([]);
  expect(GameEvent.SHOW_MAIN_UI).toBe('SHOW_MAIN_UI');
});
