/*
 * Runs real bars on a stage and checks how far below the screen's top edge each one ends up. Each
 * measurement first steps a frame, because places are only rearranged in `lateUpdate`.
 */
import { expect, test } from 'vitest';
import { App } from '../../../App';
import { Widget } from '../../../engine/components/Widget';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { EventManager } from '../../../manager/event/EventManager';
import { StandsOnTop, TopPlace, TopPlaces } from './TopPlaces';

App.register({ EventManager: () => EventManager.getInstance() });

test('whoever is in the way of others moves them down, however high he is, and they come back when he has gone', () => {
  const screen = new Node('screen');
  screen.setSize(1000, 600);
  const add = (place: TopPlace, top: number, height: number, centerX = 0): Node => {
    const node = screen.addChild(new Node('bar'));
    node.setSize(300, height);
    const seat = node.addComponent(StandsOnTop);
    seat.place = place;
    node.addComponent(Widget).margins = { centerX, top };
    return node;
  };
  const target = add(TopPlace.Target, 40, 80);
  const beside = add(TopPlace.Target, 40, 80, 350);
  const own = add(TopPlace.OwnBar, 10, 100);
  const closing = add(TopPlace.Closing, 90, 50);
  stage.run(screen);
  const tops = (): readonly number[] => {
    stage.step(1 / 60);
    return [closing, target, beside].map(({ y, height }) => 300 - y - height / 2);
  };
  // The own bar fills 10 to 110, so closing drops to 110 + 12 = 122 and ends at 172, which sends
  // the target to 184. The one beside starts at x 200, clear of them all.
  expect(tops()).toEqual([122, 184, 40]);
  own.height = 150;
  expect(tops()).toEqual([172, 234, 40]);
  closing.active = false;
  expect(tops()[1]).toBe(172);
  own.active = false;
  expect([tops()[1], TopPlaces.instance.boxAt(TopPlace.OwnBar)]).toEqual([40, undefined]);
  own.active = true;
  // Both targets now overlap at 350, yet neither moves: only a lower place counts as taken.
  target.getComponent(StandsOnTop)!.moveHome({ centerX: 350 });
  expect([tops()[1], target.x]).toEqual([40, 350]);
});
