import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { MAIN_TYPE } from '../../../../config/SceneType';
import { MapManager } from '../../../map/MapManager';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { ElementBossMgr, invadersOf, isInvaded, type SceneBosses } from '../../elementalBoss/model/ElementBossMgr';
import { BossPos } from './BossPos';
import { BossSysMgr } from './BossSysMgr';

/** A boss is down, and nobody knows for how long. */
const FOR_LONG = 100;
/** Rows of a theme that are always there: its lord, and his guards. */
const ROWS_OF_THEME = 2;

const bosses = BossSysMgr.instance;
const invasion = ElementBossMgr.instance;
const sceneOf = (sid: number): number => (sid > 0 ? sid : MapManager.curMapId);
const tell = (event: 'MAP_BOSSINFO_CHANGE' | 'BOSS_SYS_INFO' | 'ELEMENTALBOSSINFO_CHANGE'): void =>
  App.EventManager.emitEvent(GameEvent[event]);

/** One that is known only changes its time. */
function keepOnMap(bossId: number, scene: number, x: number, y: number, relive: number): BossPos {
  const key = BossPos.getKey(bossId, x, y, scene);
  const known = bosses.getBossPos(key);
  known?.tell(relive);
  const boss = known ?? new BossPos(bossId, scene, x, y, relive);
  bosses.setBossPos(key, boss);
  return boss;
}
function keepOnLine(bossId: number, scene: number, x: number, y: number, relive: number): void {
  const key = BossPos.getKey2(scene, bossId);
  const known = bosses.getBossPos2(key);
  if (known) known.tell(relive);
  else bosses.setBossPos2(key, new BossPos(bossId, scene, x, y, relive));
}

const invaders = (rows?: number) => invadersOf(invasion.getTheme(), rows);

/** `seconds` without any relive: it is down for long. */
function keepInvader(id: number, scene: number, isDown: boolean, seconds: number): void {
  const [x, y] = invaders().find((boss) => boss.id === id)?.pos ?? [0, 0];
  const key = BossPos.getKey(id, x, y, scene);
  const known = bosses.getBossPos(key);
  if (known) known.tell(isDown ? FOR_LONG : seconds, seconds);
  else bosses.setBossPos(key, new BossPos(id, scene, x, y, seconds, true));
}

function loseInvader(id: number, scene: number): void {
  const [x, y] = invaders().find((boss) => boss.id === id)!.pos;
  bosses.setBossPos(BossPos.getKey(id, x, y, scene), new BossPos(id, scene, x, y, FOR_LONG, true));
}

function tellInvaders(message: SceneBosses, isBigMap: boolean, isAll: boolean): void {
  if (isAll) invasion.updateMapMonInfos(message, isBigMap);
  else invasion.refMapMonInfos(message, isBigMap);
  tell('MAP_BOSSINFO_CHANGE');
  tell('ELEMENTALBOSSINFO_CHANGE');
}

/** Where bosses are, and how they fare. */
export const receiveBosses = (): Receivers<15> => ({
  s_minimap_boss_info_8({ sid, bosses: list }) {
    const scene = sceneOf(sid);
    const known = list.map(({ id, x, y, relive }) => keepOnMap(id, scene, x, y, relive));
    if (known.length && CFG_Scene.getOrNull(scene)?.type === MAIN_TYPE.elementBoss1)
      invasion.initSmallMapBossInfo(known);
    tell('MAP_BOSSINFO_CHANGE');
  },

  s_boss_panel_info_9({ labels }) {
    for (const { mid, bosses: lines } of labels)
      for (const { sid, relive } of lines) keepOnLine(mid, sid, 0, 0, relive);
    tell('BOSS_SYS_INFO');
  },

  s_boss_state_chage_10({ sid, mid, x, y, relive }) {
    const scene = sceneOf(sid);
    keepOnMap(mid, scene, x, y, relive);
    keepOnLine(mid, scene, x, y, relive);
    tell('MAP_BOSSINFO_CHANGE');
    tell('BOSS_SYS_INFO');
  },

  s_boss_first_kill_12(message) {
    bosses.setBossFirstKill(message);
    App.EventManager.emitEvent(GameEvent.FIRST_BOSS_KILL_Data_CHANGE);
  },

  /** All that are there: whom it leaves out is down. */
  s_scene_boss_hp_info_13(message) {
    const scene = sceneOf(message.sid);
    const isBigMap = isInvaded(scene);
    if (isBigMap)
      for (const { id } of invaders(ROWS_OF_THEME)) {
        const told = message.bosses.find((boss) => boss.id === id);
        if (told) keepInvader(id, scene, !told.hp_pct && !told.rfs_left_time, told.rfs_left_time);
        else loseInvader(id, scene);
      }
    tellInvaders(message, isBigMap, true);
  },

  s_scene_boss_hp_change_14(message) {
    const scene = sceneOf(message.sid);
    const isBigMap = isInvaded(scene);
    if (isBigMap)
      for (const { id, hp_pct, rfs_left_time } of message.bosses) keepInvader(id, scene, !hp_pct, rfs_left_time);
    tellInvaders(message, isBigMap, false);
  },
});
