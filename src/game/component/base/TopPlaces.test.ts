import { expect, test } from 'vitest';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { EventManager } from '../../../manager/event/EventManager';
import { TopPlace, TopPlaces } from './TopPlaces';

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
