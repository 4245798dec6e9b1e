/*
 * Turns the server's boss messages into entries of BossSysMgr and then tells the views by events.
 * Two books are kept: one by boss, place and scene for the maps, one by scene and boss for the
 * lists of lines. Events follow the storing, once per message, so listeners find the whole list in
 * place.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { BossPos, sceneOf } from './BossPos';
import { BossSysMgr } from './BossSysMgr';

const bosses = BossSysMgr.instance;

/** One that is known only changes its time. */
function keepOnMap(bossId: number, scene: number, x: number, y: number, relive: number): void {
  const key = BossPos.getKey(bossId, x, y, scene);
  const known = bosses.getBossPos(key);
  // The same object is changed, not replaced, so whoever holds it sees the new time.
  if (known) known.tell(relive);
  else bosses.setBossPos(key, new BossPos(bossId, scene, x, y, relive));
}
/**
 * The key has no place in it, so x and y count only when the entry is made; the panel message
 * passes 0, 0.
 */
function keepOnLine(bossId: number, scene: number, x: number, y: number, relive: number): void {
  const key = BossPos.getKey2(scene, bossId);
  const known = bosses.getBossPos2(key);
  if (known) known.tell(relive);
  else bosses.setBossPos2(key, new BossPos(bossId, scene, x, y, relive));
}

/** Where bosses are, and how they fare. */
export const receiveBosses = (): Receivers<15> => ({
  s_minimap_boss_info_8({ sid, bosses: list }) {
    for (const { id, x, y, relive } of list) keepOnMap(id, sceneOf(sid), x, y, relive);
    App.EventManager.emitEvent(GameEvent.MAP_BOSSINFO_CHANGE);
  },

  s_boss_panel_info_9({ labels }) {
    for (const { mid, bosses: lines } of labels)
      for (const { sid, relive } of lines) keepOnLine(mid, sceneOf(sid), 0, 0, relive);
    App.EventManager.emitEvent(GameEvent.BOSS_SYS_INFO);
  },

  // One change touches both books, hence both events.
  s_boss_state_chage_10({ sid, mid, x, y, relive }) {
    const scene = sceneOf(sid);
    keepOnMap(mid, scene, x, y, relive);
    keepOnLine(mid, scene, x, y, relive);
    App.EventManager.emitEvent(GameEvent.MAP_BOSSINFO_CHANGE);
    App.EventManager.emitEvent(GameEvent.BOSS_SYS_INFO);
  },

  s_boss_first_kill_12(message) {
    bosses.setBossFirstKill(message);
    App.EventManager.emitEvent(GameEvent.FIRST_BOSS_KILL_Data_CHANGE);
  },
});
