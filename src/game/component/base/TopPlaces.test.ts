import { expect, test } from 'vitest';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { Widget } from '../../../engine/components/Widget';
import { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { EventManager } from '../../../manager/event/EventManager';
import { StandsOnTop, TopPlace, TopPlaces } from './TopPlaces';

App.register({ EventManager: () => EventManager.getInstance() });

test('whoever appears at the top of the screen moves those below him, and they come back when he has gone', () => {
  const places = new TopPlaces();
  const first = (): number => places.topOf(TopPlace.FirstLine, 3);
  const seen: number[][] = [];
  App.EventManager.on(GameEvent.TOP_PLACES_CHANGE, () =>
    seen.push([first(), places.topOf(TopPlace.Target, 42), places.topOf(TopPlace.MoreLines, 0)]),
  );
  places.take(TopPlace.FirstLine, 53);
  places.take(TopPlace.Target, 148);
  places.take(TopPlace.OwnBar, 128);
  places.take(TopPlace.OwnBar, 128); // nobody need hear of that
  places.take(TopPlace.Run, 109);
  places.leave(TopPlace.Target);
  places.leave(TopPlace.Target);
  places.leave(TopPlace.Run);
  expect(seen).toEqual([
    [3, 42, 53],
    [3, 42, 148],
    [3, 128, 148],
    [109, 128, 148],
    [109, 128, 53],
    [3, 128, 53],
  ]);
});

test('the bar of a target stands below that of the fight, however high that is, and news below both', () => {
  const screen = new Node('screen');
  screen.setSize(1000, 600);
  const add = (place: TopPlace, top: number, height: number): Node => {
    const node = screen.addChild(new Node('bar'));
    node.setSize(300, height);
    node.addComponent(Widget).margins = { centerX: 0, top };
    node.addComponent(StandsOnTop).place = place;
    return node;
  };
  const own = add(TopPlace.OwnBar, 10, 100);
  const target = add(TopPlace.Target, 40, 80);
  stage.run(screen);
  const tops = (): readonly number[] => [
    300 - target.y - target.height / 2,
    TopPlaces.instance.topOf(TopPlace.MoreLines, 0),
  ];
  expect(tops()).toEqual([122, 214]);
  own.height = 150;
  expect(tops()).toEqual([172, 264]);
  own.active = false;
  expect(tops()).toEqual([40, 132]);
  target.active = false;
  expect(TopPlaces.instance.topOf(TopPlace.MoreLines, 0)).toBe(0);
});
