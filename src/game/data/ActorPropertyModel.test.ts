/*
 * Checks that ActorPropertyModel reads and writes single bits of 64-bit words without losing
 * digits, and that a change sets off the right events in the right order. The model with handler 7
 * is registered as the main hero's, so its changes count as the player's own, while those of
 * handler 8 don't.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { EventManager } from '../../manager/event/EventManager';
import type { UserController } from '../../manager/Player';
import { ActorPropertyModel } from './ActorPropertyModel';

const own = new ActorPropertyModel();
own.setHandler('7');
const events = new EventManager();
App.register({
  EventManager: () => events,
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: own }) } }) as unknown as UserController,
});

beforeEach(() => events.clear());

// 274877906944 is 2 to the 38th, and 4294967296 is 2 to the 32nd, whose bit 32 must not show up as
// bit 0. 9007199254740993 is 2 to the 53rd plus 1, which a number can't hold without losing bit 0.
// In -1 all 64 bits are set.
test.each([
  ['274877906944', 38, true],
  ['64', 38, false],
  ['4294967296', 32, true],
  ['4294967296', 0, false],
  ['-1', 63, true],
  ['9007199254740993', 0, true],
])('flags keep every digit: %s has bit %i: %s', (word, bit, on) => {
  const model = new ActorPropertyModel();
  model.setPropValue(Prop.CREATURE_STATE, word);
  expect(model.getBitStatus(Prop.CREATURE_STATE, bit)).toBe(on);
  model.setBitStatus(Prop.CREATURE_STATE, bit, !on);
  expect(model.getBitStatus(Prop.CREATURE_STATE, bit)).toBe(!on);
  model.setBitStatus(Prop.CREATURE_STATE, bit, on);
  // Switching a bit and back restores the word, but as unsigned text: -1 comes back as
  // 18446744073709551615.
  expect(model.getPropValue(Prop.CREATURE_STATE)).toBe(String(BigInt.asUintN(64, BigInt(word))));
});

test('each change is told with its owner; a burst of fragments once; the player hears of his own', () => {
  vi.useFakeTimers();
  const heard: unknown[] = [];
  events.addEventListener('ACMODEL_PROP10', (...values) => heard.push(values), heard);
  events.addEventListener(GameEvent.SKILLFRAGMENT_CHANGE, () => heard.push('fragments'), heard);
  events.addEventListener(GameEvent.MY_ACMODEL_PROP, (id) => heard.push(id), heard);
  // The clone takes over handler 7 too, so without a new one it would pass for the player's.
  const other = own.clone();
  other.setHandler('8');
  other.updateProperties(new Map([[Prop.CREATURE_HP, '30']]));
  own.updateProperties(
    new Map([Prop.CREATURE_HP, Prop.SkillPiece1, Prop.SkillPiece1 + 1].map((id): [number, string] => [id, '5'])),
  );
  // Longer than the pause of 50 ms, so the one timer for both pieces has fired.
  vi.advanceTimersByTime(60);
  vi.useRealTimers();
  expect(heard).toEqual([
    ['8', '30', 30],
    ['7', '5', 5],
    Prop.CREATURE_HP,
    Prop.SkillPiece1,
    Prop.SkillPiece1 + 1,
    'fragments',
  ]);
});
