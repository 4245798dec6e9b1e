/*
 * Checks that logging out wipes the player's data in a fixed order and goes on past a step that
 * throws. The stubs write their names into one shared list, which shows what ran and when. The
 * data is cleared twice, first fully and then as for a change of server.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../App';
import { guard } from '../engine/guard';
import { GameData } from './GameData';
import type { UserController } from './Player';
import { Store } from './settings/Store';
import type { TimeManager } from './TimeManager';
import { PopupManager } from './views/PopupManager';

test('the next player sees nothing of the last one, even if a step fails', () => {
  // Replaced so that the failure can be looked at below.
  const report = vi.spyOn(guard, 'report').mockImplementation(() => {});
  const popups = vi.spyOn(PopupManager.instance, 'destroy').mockImplementation(() => {});
  const done: string[] = [];
  const player = {
    accountId: 5,
    userInfoList: [{}],
    heroInfo: { destroy: () => done.push('hero') },
    bagInfo: {
      destroy: () => {
        throw new Error('bag');
      },
    },
  };
  App.register({
    Misc15: () => ({ sendSetting: () => {}, sendHangupData: () => {} }),
    GameData: () => GameData,
    UserController: () => player as unknown as UserController,
    TimeManager: () => ({ stopSecondTimer: () => done.push('clock') }) as unknown as TimeManager,
  });
  // Registered in the opposite order on purpose of the check: a step keeps the place that its name
  // has in GameData, so the auction still runs first.
  GameData.onClear({
    'GatherController.clear': () => done.push('gather'),
    'AuctionMgr.clearAuctionItems': () => done.push('auction'),
  });
  Store.setItemServer(3, 1);
  App.isLoadMapFinish = true;

  App.clearGameData();
  // splice(0) also empties the list, so the second round starts afresh. The clock and the
  // gathering come after the failing bag.
  expect(done.splice(0)).toEqual(['auction', 'hero', 'clock', 'gather']);
  expect([player.accountId, player.userInfoList, App.isLoadMapFinish, Store.getItemServer(3)]).toEqual([
    0,
    [],
    false,
    0,
  ]);
  expect(report.mock.calls).toEqual([[new Error('bag'), 'clearGameData UserController.bagInfo']]);

  App.clearGameData(true); // to another server
  // The auction step is skipped on a switch.
  expect(done).toEqual(['hero', 'clock', 'gather']);
  expect(popups.mock.calls).toEqual([[false], [true]]);
});
