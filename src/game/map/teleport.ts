import { App, type TeleportOptions, type TeleportPoint } from '../../App';
import { CFG_Teleport } from '../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../config/GameEvent';
import { ConditionStd } from '../../config/struct/ConditionStd';
import type { Point } from '../../engine/node/space';
import { Misc15 } from '../net/protocol/Misc15';
import { request } from '../net/protocol/request';
import type { MyPlayer } from '../unit/actor/player/MyPlayer';
import { type Errand, fight, type Order } from '../unit/fight/fight';
import { MapManager } from './MapManager';

/** Pixels of a cell, in which the server counts. */
export const CELL = 100;
/** Instead of a scene: a point somewhere in the new town, reached on foot. */
export const IN_NEW_TOWN = -1;
/** The teleport that leads into the new town. */
export const TO_NEW_TOWN = 33;
/** Ways to mount: before a walk. */
const FOR_WALK = 4;
/** What a beginner is pointed at when he arrives. */
const GUIDED_BUTTONS = ['btn_skill_05', 'btn_attack_auto'];

/** Brings the hero to a point of the teleport table, if its conditions are met. */
export function teleProtNpc(tpId = 0, options: TeleportOptions = {}): void {
  const { sendToServer = true, guide = false, errand = guide ? 'hunt' : 'way' } = options;
  App.navToCfg = null;
  const point = tpId > 0 ? CFG_Teleport.getOrNull(tpId) : null;
  if (!point) return console.error(`tp表中没有找到id为${tpId}的传送点`);
  if (!ConditionStd.checkAllMet(point.condition, true)) return;
  const map = MapManager.curMap;
  // The question how he comes back stays open. The connection tells him why he can't be teleported.
  if (map?.mainPlayer?.isDie()) return sendToServer ? Misc15.sendTeleport(tpId) : undefined;
  App.ViewManager.closeAll();
  App.showGuide = guide;
  if (sendToServer) return travel(tpId, 'teleport');
  if (!map?.mainPlayer) return;
  const isInTown = point.scene_id === IN_NEW_TOWN;
  if (isInTown ? App.isInNewTown(map.sceneId) : point.scene_id === map.sceneId) return navToFunc(point, errand);
  if (isInTown) App.navToCfg = point;
  travel(isInTown ? TO_NEW_TOWN : tpId, errand);
}
function travel(tpId: number, errand: Errand): void {
  MapManager.curMap?.mainPlayer?.forgetOrders();
  fight.auto.onOrder(errand);
  fight.auto.awaitAnswer(request(() => Misc15.sendTeleport(tpId), 's_actor_enter_scene_13'));
}

export function navToFunc({ x, y }: TeleportPoint, order: Order = 'way'): void {
  App.navToCfg = null;
  const place = { x: x * CELL, y: y * CELL + CELL / 2 };
  mount()?.sendTo(place, (end) => tellArrival(!!end), order);
}
/** The player sends his hero there. */
export function rideTo(place: Point, order: Order = 'way'): void {
  mount()?.navTo(place, null, order);
}

/** The hero, on his mount if he can. Nobody while he is about to mount: then he hears nothing. */
function mount(): MyPlayer | null {
  const hero = MapManager.curMap?.mainPlayer;
  if (!hero || hero.isDie()) return null;
  const { wearHorseId, isRide } = hero.data;
  if (!wearHorseId || isRide) return hero;
  if (hero.isPreRiding) return null;
  App.EventManager.emitEvent(GameEvent.CLICK_RIDE_ON_MINI_MAP);
  Misc15.sendRide(wearHorseId, FOR_WALK);
  return hero;
}

function tellArrival(succeeded: boolean): void {
  console.log(succeeded ? 'dest success' : 'dest fail');
  if (!succeeded || !App.showGuide || fight.auto.isAutoAttacking) return; // a tap there would end his fight
  for (const obj of GUIDED_BUTTONS)
    App.EventManager.emitEvent(GameEvent.SKILL_BAR_SHOW_GUIDE, { obj, showGuide: true });
}
