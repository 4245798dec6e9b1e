/*
 * Checks how long components hear events and how their redraws are gathered, on the real event bus
 * and stage. `Purse` notes what reaches it in `heard`, so each test sends events and compares that
 * list. The bus and the stage are shared by both tests, so each one destroys its node.
 */
import { expect, test } from 'vitest';
import { App } from '../../../App';
import { dynEvent, GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { framework } from '../../../framework/Framework';
import { EventManager } from '../../../manager/event/EventManager';
import { BComponent } from './BComponent';

// The own hero has the handler '1', which `listenOwn` compares with the handle sent along with a
// property.
App.register({
  EventManager: () => EventManager.getInstance(),
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: { handler: '1' } }) } }) as never,
});

class Purse extends BComponent {
  readonly heard: number[] = [];

  hear(type: number): void {
    this.heard.push(type);
  }
}

test.each([
  ['shown', true],
  ['never shown', false],
])('a component that was %s hears events until it ends', (_, active) => {
  const node = new Node();
  // Set before the node joins the stage, so that in the second case the component is never active
  // at all.
  node.active = active;
  const purse = stage.root.addChild(node).addComponent(Purse);
  const send = (type: number): void => App.EventManager.emitEvent(GameEvent.CLOSE_BIND_TIPS, type);
  purse.listen(GameEvent.CLOSE_BIND_TIPS, purse.hear);
  const isHeard = (): boolean => App.EventManager.hasEventListener(GameEvent.CLOSE_BIND_TIPS);
  send(1);
  node.destroy();
  expect(isHeard()).toBe(false); // what is seldom sent would hold it for hours
  send(2);
  // `listen` checks `isValid` first, so nothing is registered after the end and the 3 isn't heard.
  purse.listen(GameEvent.CLOSE_BIND_TIPS, purse.hear); // an answer that came late
  send(3);
  expect([purse.heard, isHeard()]).toEqual([[1], false]);
  // @ts-expect-error Nothing of the game is sent on the channel with priorities.
  purse.addListener(GameEvent.CLOSE_BIND_TIPS, purse.hear);
});

test('a component hears of the own hero only, and draws once a frame', () => {
  const purse = stage.root.addChild(new Node()).addComponent(Purse);
  const change = (handle: string, value: number): void =>
    App.EventManager.emitEvent(dynEvent(GameEvent.ACMODEL_PROP, Prop.Coin), handle, `${value}`, 0);
  purse.listenOwn([Prop.Coin, Prop.StarCoin], (value) => purse.hear(Number(value)));
  change('1', 5);
  change('2', 6);
  // The 6 came with handle '2' and was dropped. `splice(0)` also empties the list for the next
  // part.
  expect(purse.heard.splice(0)).toEqual([5]);

  // Both events add the same function to a set, so three events lead to one draw. It ends the
  // component, and `drawDue` checks `isValid` before each draw, which leaves out the 1.
  purse.redrawOn([GameEvent.ITEM_CHANGE, GameEvent.MOUNT_DATA_CHANGE], () => {
    purse.hear(0);
    purse.node.destroy();
  });
  purse.redrawOn([GameEvent.ITEM_CHANGE], () => purse.hear(1)); // it has ended by then
  for (const event of [GameEvent.ITEM_CHANGE, GameEvent.MOUNT_DATA_CHANGE, GameEvent.ITEM_CHANGE] as const)
    App.EventManager.emitEvent(event);
  // Events only note what is due; the drawing waits for `framework.execute()`.
  expect(purse.heard).toEqual([]);
  framework.execute();
  expect(purse.heard).toEqual([0]);
});
