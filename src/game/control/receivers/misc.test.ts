import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { Logger } from '../../../framework/log/Logger';
import { EventManager } from '../../../manager/event/EventManager';
import { ActivityId, ActivityManager } from '../../data/ActivityManager';
import { Misc15 } from '../../net/protocol/Misc15';
import { receiveMisc } from './misc';

Logger.setTags(0);
const events = new EventManager();
let day = 0;
App.register({
  EventManager: () => events,
  TimeManager: () => ({ initSeverTime() {}, getOpenDay: () => day, getCurServerMS: () => 5 }) as never,
});

Misc15.receive(receiveMisc);

test('the server tells the time: once the beginning, and each new day', () => {
  const heard: unknown[] = [];
  for (const name of [GameEvent.INIT_SERVER_TIME, GameEvent.CROSS_DAY, GameEvent.SYNC_SERVER_TIME] as const)
    events.on(name, () => heard.push(name), heard);
  const server = new Misc15();
  const at = (openDay: number): unknown[] => {
    day = openDay;
    server.handleMessage(15, 2, new gameProto.s_sync_server_time_2());
    // Empties the list while returning it, so a call shows just the events of its own message.
    return heard.splice(0);
  };
  // From day 0 to 3 no new day is told, since an earlier day of 0 counts as not known yet. From 3
  // to 4 it is.
  expect([at(0), at(3), at(3), at(4)]).toEqual([
    ['INIT_SERVER_TIME', 'SYNC_SERVER_TIME'],
    ['SYNC_SERVER_TIME'],
    ['SYNC_SERVER_TIME'],
    ['CROSS_DAY', 'SYNC_SERVER_TIME'],
  ]);
});

test('an activity runs until the server says otherwise', () => {
  const { instance } = ActivityManager;
  const server = new Misc15();
  const tell = (id: number, status: number): boolean[] => {
    server.handleMessage(15, 5, new gameProto.s_activity_status_5({ acts: [{ id, status }] }));
    return [instance.isActivityOpen(ActivityId.SoulCelebration), instance.isActivityClose(ActivityId.SoulCelebration)];
  };
  // Activity 1 must not touch 106, which has no record at first and so counts as closed. Status 2
  // is neither open nor closed.
  expect([tell(1, 1), tell(106, 1), tell(1, 0), tell(106, 2)]).toEqual([
    [false, true],
    [true, false],
    [true, false],
    [false, false],
  ]);
});
