/*
 * Checks the facade against small fakes, registered in place of the real managers. `App` merges
 * each registration into the earlier ones and nothing here takes them back, so the first test
 * depends on running before the others. From there calls go through `App` into a fake, and the
 * expectations look at what arrived.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from './App';
import { findViewId, ViewId } from './config/ViewConst';
import { Sprite } from './engine/components/Sprite';
import { Component } from './engine/node/Component';
import { Node } from './engine/node/Node';
import { SocketReader } from './game/net/socket/SocketReader';
import { javaTojs } from './sdk/nativeCallbacks';

test('a manager that nobody registered is named, and the hero is simply not there yet', () => {
  expect(() => App.TimeManager).toThrow('App.TimeManager was used before it was registered.');
  // These two getters look into the makers themselves instead of going through `ask`, so a missing
  // maker gives null and doesn't throw.
  expect([App.acModel, App.tipLayer]).toEqual([null, null]);
  const hero = { acModel: { hp: 5 } };
  let main: typeof hero | null = null;
  App.register({ UserController: () => ({ heroInfo: { getMainHero: () => main } }) as never });
  expect(App.acModel).toBeNull();
  // The registered maker reads `main` at each access, so the hero appears without another
  // registration.
  main = hero;
  expect(App.acModel?.hp).toBe(5);
});

test('icons go to the path picture beside the sprite', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const setSpriteFrame = vi.fn();
  class Picture extends Component {
    setSpriteFrame = setSpriteFrame;
  }
  const node = new Node();
  const sprite = node.addComponent(Sprite);
  App.setSpriteFrame(sprite, '12');
  // So far the node has no component with `setSpriteFrame`: one error is logged and nothing is
  // set.
  expect([error.mock.calls.length, setSpriteFrame.mock.calls.length]).toEqual([1, 0]);
  node.addComponent(Picture);
  App.setSpriteFrame(sprite, '12');
  // The default prefix `image/item/` and the name `12` make the path; the atlas key is empty and
  // no callback is passed on.
  expect(setSpriteFrame).toHaveBeenCalledWith('image/item/12', '', undefined);
});

test('the phone reaches only the callbacks of the adapter, and the log only their names', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const sdk = { chargeEnd: vi.fn(), restartGame: vi.fn() };
  App.register({ SdkManger: () => ({ getSdkBase: () => sdk }) as never });
  // `restartGame` exists on the adapter and still must not be reached. `constructor` is inherited
  // by every plain object, so a bare lookup by name would find it.
  for (const method of ['chargeEnd', 'restartGame', 'constructor']) javaTojs(method, { status: 'secret' });
  expect(sdk.chargeEnd).toHaveBeenCalledWith('{"status":"secret"}');
  expect(sdk.restartGame).not.toHaveBeenCalled();
  expect(log.mock.calls.join()).not.toContain('secret');
});

test('tables find screens by their exact names', () => {
  // `toString` stands for the names that plain objects inherit: they must not pass for screens.
  expect([findViewId('BAG_VIEW'), findViewId('bag_view'), findViewId('toString')]).toEqual([
    'ui/bag/bagUI',
    undefined,
    undefined,
  ]);
  expect(ViewId.ARTIFACT_PAGE).toHaveLength(26);
});

test('messages are sent by their names, and heard from the listeners of the connection', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const reader = new SocketReader();
  const sendBinaryMessage = vi.fn();
  // Bound, because `App.listen` calls it as a method of the fake, which would otherwise become its
  // `this`.
  const addEventListener = reader.addEventListener.bind(reader);
  App.register({ Socket: () => ({ sendBinaryMessage, addEventListener }) as never });
  App.sendByTypeName('c_finished_achieve_1', { id: 7 });
  const [[sent]] = sendBinaryMessage.mock.calls as [[object]];
  expect(sent).toEqual(new gameProto.c_finished_achieve_1({ id: 7 }));

  const heard = vi.fn();
  App.listen(gameProto.c_finished_achieve_1, heard);
  const protoId = gameProto.c_finished_achieve_1.Proto.ID;
  const data = gameProto.c_finished_achieve_1.encode({ id: 8 }).finish();
  // Both go to the same listener. The bytes are decoded and handed on; null is turned away with a
  // warning before decoding, so `heard` is called once.
  for (const one of [data, null]) reader.onMessage({ protoId, data: one });
  expect(heard.mock.calls).toEqual([[new gameProto.c_finished_achieve_1({ id: 8 })]]);
  expect(warn.mock.calls).toEqual([['ret is null']]);
});
