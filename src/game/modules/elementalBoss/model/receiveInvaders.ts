import { App } from '../../../../App';
import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { MAIN_TYPE } from '../../../../config/SceneType';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { BossPos, sceneOf } from '../../bossSys/model/BossPos';
import { BossSysMgr } from '../../bossSys/model/BossSysMgr';
import { ElementBossMgr, invadersOf, isInvaded } from './ElementBossMgr';

/** A boss is down, and nobody knows for how long. */
const FOR_LONG = 100;
/** Rows of a theme that are always there: its lord, and his guards. */
const ROWS_OF_THEME = 2;

const bosses = BossSysMgr.instance;
const invasion = ElementBossMgr.instance;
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

function announce(): void {
  App.EventManager.emitEvent(GameEvent.MAP_BOSSINFO_CHANGE);
  App.EventManager.emitEvent(GameEvent.ELEMENTALBOSSINFO_CHANGE);
}

/** How those fare who came with the planet. They are among the bosses of their scenes. */
export const receiveInvaders = (): Receivers<15> => ({
  s_minimap_boss_info_8({ sid, bosses: list }) {
    const scene = sceneOf(sid);
    if (list.length && CFG_Scene.getOrNull(scene)?.type === MAIN_TYPE.elementBoss1)
      invasion.initSmallMapBossInfo(
        list.flatMap(({ id, x, y }) => bosses.getBossPos(BossPos.getKey(id, x, y, scene)) ?? []),
      );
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
    invasion.updateMapMonInfos(message, isBigMap);
    announce();
  },

  s_scene_boss_hp_change_14(message) {
    const scene = sceneOf(message.sid);
    const isBigMap = isInvaded(scene);
    if (isBigMap)
      for (const { id, hp_pct, rfs_left_time } of message.bosses) keepInvader(id, scene, !hp_pct, rfs_left_time);
    invasion.refMapMonInfos(message, isBigMap);
    announce();
  },
});
