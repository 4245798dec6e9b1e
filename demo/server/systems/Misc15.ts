/*
 * Tells the client the server's time on entering and every hour, and keeps its settings as plain
 * bytes that come back when the player enters again.
 */
import { gameProto } from '#proto';
import { serverSeconds } from '../clock';
import type { Player } from '../hero/Player';
import { SETTINGS_SIZE, settingsOf } from '../hero/settings';
import { transfer } from './Default0';
import { ALWAYS, system } from './system';

const tellTime = (player: Player): void => player.send(gameProto.s_sync_server_time_2, { cur_time: serverSeconds() });

export const misc15 = system(
  15,
  ALWAYS,
  {
    // Settings of any other size are ignored, and the earlier ones stay.
    c_game_setting_1({ actor }, { setting }) {
      // A copy: his own `slice` would keep all that has come with it.
      if (setting.length === SETTINGS_SIZE) settingsOf(actor).bytes = new Uint8Array(setting);
    },
    // Does nothing when this is already the cross server.
    c_cross_to_raw_srv_27(player) {
      if (!player.server.crossServer) transfer(player);
    },
  },
  {
    // Days change.
    hour: tellTime,
    enter(player) {
      tellTime(player);
      player.send(gameProto.s_game_setting_3, { setting: settingsOf(player.actor).bytes });
    },
  },
);
