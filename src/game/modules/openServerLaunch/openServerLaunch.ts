/*
 * Connects the carnival's state to the rest of the game: the server's message goes into the shared
 * manager, events then tell the views, and the red dot asks the same manager.
 */
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { OpenServerLaunchMgr } from './model/OpenServerLaunchMgr';

const launch = OpenServerLaunchMgr.instance;

const receiveRing = (): Receivers<22> => ({
  s_openserver_info_1(message) {
    // Read before `setData` replaces the state, or there would be nothing to compare with. It is
    // undefined at the first message, which therefore never counts as a new lap.
    const laps = launch.openServerData?.circle_times;
    launch.setData(message);
    App.EventManager.emitEvent(GameEvent.OPEN_SERVER_INFO_UPDATE);
    if (laps !== undefined && laps !== message.circle_times) App.EventManager.emitEvent(GameEvent.DICE_CIRCLE_CHANGE);
  },
});

/** The carnival of a server's first days, with its ring of dice, and what both carnivals sell. */
export const openServerLaunch = {
  receives: { OpenServe22: receiveRing },
  dots: () => [
    group('OPEN_SERVER_RED'),
    dot('OPEN_SERVER_PAGE1', 'OPEN_SERVER_RED', () => launch.hasDiceRedPoint(), [
      'ITEM_CHANGE',
      'OPEN_SERVER_INFO_UPDATE',
    ]),
  ],
  forgets: { 'OpenServerLaunchMgr.clearData': () => launch.clearData() },
} satisfies Feature;
