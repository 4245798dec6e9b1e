/*
 * Handles the messages of protocol 15: it sets the server's clock, takes over or sends settings,
 * passes news of activities to ActivityManager and marks a coming arrival by teleport. Other code
 * learns of the results mostly through events. The handlers for the time share isInit and openDay,
 * which live as long as the set of handlers that one call of receiveMisc makes.
 */
import { App } from '../../../App';
import { CFG_Teleport } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import { StoreMgr } from '../../../manager/settings/StoreMgr';
import { ActivityManager } from '../../data/ActivityManager';
import { MapManager } from '../../map/MapManager';
import { IN_NEW_TOWN, TO_NEW_TOWN } from '../../map/teleport';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { Misc15 } from '../../net/protocol/Misc15';
import { applySettings } from '../applySettings';

/** The server's clock, the player's settings, and what runs at present. */
export const receiveMisc = (): Receivers<15> => {
  let isInit = false;
  let openDay = 0;
  return {
    // The socket closes next, and tells why.
    s_kick_actor_1() {},
    s_sync_server_time_2({ cur_time }) {
      const { TimeManager, EventManager } = App;
      // Set first, because the day and the time are read from the same manager below, and
      // listeners may ask it too.
      TimeManager.initSeverTime(cur_time);
      const day = TimeManager.getOpenDay();
      // openDay is 0 until a message has given a day, so the first message can't count as a new
      // day.
      if (openDay && day > openDay) EventManager.emitEvent(GameEvent.CROSS_DAY);
      openDay = day;
      if (!isInit) EventManager.emitEvent(GameEvent.INIT_SERVER_TIME, TimeManager.getCurServerMS());
      isInit = true;
      EventManager.emitEvent(GameEvent.SYNC_SERVER_TIME);
    },

    s_game_setting_3({ setting }) {
      // An empty setting leaves awaitsSettings and isAhead as they are, and no event follows.
      if (!setting.length) return;
      Misc15.awaitsSettings = false;
      // If isAhead is set, what the server sent is not taken over: the settings go out instead,
      // and GAME_SETTING_FINISH isn't told here.
      if (Misc15.isAhead) {
        Misc15.isAhead = false;
        return Misc15.sendSetting();
      }
      StoreMgr.initServerSetting(setting);
      applySettings();
      App.EventManager.emitEvent(GameEvent.GAME_SETTING_FINISH);
    },

    s_game_rank_4() {},
    s_activity_status_5: (message) => ActivityManager.instance.initActivityData(message),
    s_activity_progress_6: ({ id, progress }) => ActivityManager.instance.updateProgress(id, progress),
    // Gates lead on without a light.
    s_teleport_11({ tpid }) {
      // A tpid without a record gives null and leaves the mark alone. The receiver for scenes uses
      // the mark up on arrival.
      if (tpid === TO_NEW_TOWN || CFG_Teleport.getOrNull(tpid)?.scene_id === IN_NEW_TOWN) MapManager.isTransfer = true;
    },
    s_material_merge_success_23: () => App.EventManager.emitEvent(GameEvent.MATERIAL_MERGE_SUCCESS),
  };
};
