import { expect, test } from 'vitest';
import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import { Label } from '../../../../../engine/components/Label';
import { Widget } from '../../../../../engine/components/Widget';
import { Node } from '../../../../../engine/node/Node';
import { stage } from '../../../../../engine/node/Stage';
import { windowSize } from '../../../../../engine/node/windowSize';
import { instantiate, prefab } from '../../../../../engine/prefab/prefab';
import { EventManager } from '../../../../../manager/event/EventManager';
import { BaseView } from '../../../../component/base/BaseView';
import { ToldPlace } from './ToldPlace';

const { width, height } = windowSize;
const root = new Node('screen');
root.setSize(width, height);
root.setPosition(width / 2, height / 2);
const offer = prefab(
  <node name="offer" size={[300, 0]} anchor={[0, 1]}>
    <Widget />
    <ToldPlace overWorld={{ right: 10, top: 200 }} overWindows={{ left: 300, top: 0 }} onJourneys={{ right: -300 }} />
    <node name="text" anchor={[0, 1]}>
      <Label string="立即装备" />
    </node>
  </node>,
);

test('what is told covers no word of a window, nor what else is told', () => {
  const view = root.addChild(new Node('window')).addComponent(BaseView);
  const money = view.node.addChild(new Node('money'));
  money.addComponent(Label).string = '3420';
  money.setPosition(-width / 2 + 400, height / 2 - 30);
  const views = new Map([['window', view]]);
  App.register({
    EventManager: () => EventManager.getInstance(),
    ViewManager: () => ({ views }),
  } as never);
  stage.run(root);
  const top = root.addChild(new Node('top'));
  top.setSize(width, height);
  const [first, second] = [offer, offer].map((one) => top.addChild(instantiate(one)));
  /** From the upper left corner. */
  const places = (): readonly number[][] => {
    App.EventManager.emitEvent(GameEvent.VIEW_CLOSE, '');
    for (let frames = 0; frames < 30; frames++) stage.step(1 / 60);
    return [first!, second!].map(({ x, y }) => [x + width / 2, height / 2 - y].map(Math.round));
  };
  for (const one of [first!, second!]) one.height = 48;
  // There is no window: side by side over the world.
  expect(places()).toEqual([
    [width - 310, 200],
    [width - 610, 200],
  ]);
  view.isBaseView = true;
  const [[x, y]] = places() as [[number, number], unknown];
  expect([y, x >= 300 && x < 420]).toEqual([0, false]);
  money.active = false;
  expect(places()[0]).toEqual([300, 0]);
  view.shows = 'journey';
  expect(places().map(([x]) => x)).toEqual([width, width]); // out of sight
});
