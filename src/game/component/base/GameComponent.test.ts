import { expect, test } from 'vitest';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { EventManager } from '../../../manager/event/EventManager';
import { BComponent } from './BComponent';

App.register({ EventManager: () => EventManager.getInstance() });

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
  node.active = active;
  const purse = stage.root.addChild(node).addComponent(Purse);
  const send = (type: number): void => App.EventManager.emitEvent(GameEvent.CLOSE_BIND_TIPS, type);
  purse.listen(GameEvent.CLOSE_BIND_TIPS, purse.hear);
  send(1);
  node.destroy();
  send(2);
  purse.listen(GameEvent.CLOSE_BIND_TIPS, purse.hear); // an answer that came late
  send(3);
  expect([purse.heard, App.EventManager.hasEventListener(GameEvent.CLOSE_BIND_TIPS)]).toEqual([[1], false]);
  // @ts-expect-error Nothing of the game is sent on the channel with priorities.
  purse.addListener(GameEvent.CLOSE_BIND_TIPS, purse.hear);
});
