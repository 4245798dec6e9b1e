/*
 * Wires the world's modules together, once per run: it fills hooks on the map, player,
 * surroundings, store and socket, names what a full clear of the game data must empty, and listens
 * to login, reconnect and scene events. Most hooks are closures that look up the current map or
 * manager when they are called, so they keep working after a map has been replaced.
 */
import '../data/conditions';
import './receivers/actor';
import './receivers/crossing';
import './receivers/entities';
import './receivers/movement';
import './receivers/records';
import './receivers/scene';
import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { MapEvent } from '../../config/MapEvent';
import { MAIN_TYPE } from '../../config/SceneType';
import { EffectSingleCase } from '../../framework/animator-effect/EffectSingleCase';
import { GameData } from '../../manager/GameData';
import { Store } from '../../manager/settings/Store';
import { StoreMgr } from '../../manager/settings/StoreMgr';
import { CameraController } from '../camera/CameraController';
import { ActivityManager } from '../data/ActivityManager';
import { ActorDataStrategyFactory } from '../data/ActorDataStrategyFactory';
import { TaskMgr } from '../data/TaskMgr';
import { EntityManager } from '../map/EntityManager';
import { MapManager } from '../map/MapManager';
import { PoolManager } from '../map/pool/PoolManager';
import * as teleport from '../map/teleport';
import { WorldMap } from '../map/WorldMap';
import { Misc15 } from '../net/protocol/Misc15';
import { Socket } from '../net/socket/Socket';
import { MyPlayer } from '../unit/actor/player/MyPlayer';
import { BuffIconNodePoolManager } from '../unit/base/BuffIconNodePoolManager';
import { NpcManager } from '../unit/npc/NpcManager';
import { surroundings } from '../unit/surroundings';
import { VisibleLodManager } from '../unit/VisibleLodManager';
import { HyperlinkHandler } from '../utils/HyperlinkHandler';
import { CrossController } from './CrossController';
import { GameController } from './GameController';
import { awaitSettings, sendSettings } from './receivers/misc';
import { onHeroArrived } from './receivers/scene';
import { relive } from './relive';

let isConnected = false;

/** The connection was lost. With the next login the server says anew where the hero is, and whether he lives. */
function forgetWorld(): void {
  // Only the old map info and the revive dialog go here. Entity records, tasks and settings are
  // left to the full clear registered below.
  MapManager.instance.clearOldMapInfo();
  relive.close();
}

/** Joins the rooms that make up the world, before its first scene. */
export function connectWorld(): void {
  // A second call ends here, so the clear steps and event listeners aren't registered again.
  if (isConnected) return;
  isConnected = true;
  App.register({
    VisibleLodManager: () => VisibleLodManager.instance,
    Teleport: () => teleport,
  });
  HyperlinkHandler.teleport = teleport.teleProtNpc;
  // Each step is a closure, so its manager is looked up when the data is cleared and not now.
  GameData.onClear({
    'PoolManager.destroy': () => PoolManager.destroy(),
    'EntityManager.destroy': () => EntityManager.instance.destroy(),
    'ActorDataStrategyFactory.clear': () => ActorDataStrategyFactory.clear(),
    'MapManager.clearOldMapInfo': () => MapManager.instance.clearOldMapInfo(),
    'MapManager.deathData': () => {
      MapManager.deathData = null;
    },
    'NpcManager.clear': () => NpcManager.instance.clear(),
    'NpcManager.clearData': () => NpcManager.instance.clearData(),
    'Store.clear': () => {
      // The same call as after LOGIN_SUCCESS: a cleared store has to wait for its settings again.
      awaitSettings();
      Store.clear();
    },
    'BuffIconNodePoolManager.clear': () => BuffIconNodePoolManager.instance.destroy(),
    'ActivityManager.clearActivityData': () => ActivityManager.instance.clearActivityData(),
    'TaskMgr.clear': () => TaskMgr.instance.clear(),
  });
  MapManager.createMap = () => new WorldMap();
  // Takes a message that is already decoded, under its system and sub command. That is the same
  // pair under which keepEntities and keepBuffs put messages aside while a map loads.
  MapManager.dispatch = (systemId, subCmdId, data) =>
    App.Socket.dispatchDecodedMessage(systemId, subCmdId, data as object);
  MyPlayer.isControlled = () => GameController.instance.isCanControlPlayer();
  surroundings.bury = (record) => MapManager.curMap?.deleteForever(record);
  surroundings.pointAt = (handler) => {
    // The map is read at the moment of the call. Outside the abyss, or before there is a map or a
    // hero on it, no arrow is shown.
    const map = MapManager.curMap;
    if (map?.sceneType === MAIN_TYPE.abyssFuben) map.mainPlayer?.activeArrow(handler);
  };
  Store.sendSetting = sendSettings;
  Misc15.getServerSetting = () => StoreMgr.getServerSetting();
  App.EventManager.addEventListener(GameEvent.LOGIN_SUCCESS, awaitSettings, connectWorld);
  App.EventManager.addEventListener(MapEvent.ENTER_WORLD_SUCCESS, onHeroArrived, connectWorld);
  App.EventManager.addEventListener(GameEvent.RECONNECT_START, forgetWorld, connectWorld);
  Socket.serverSwitch = CrossController.instance;
  // The actor receiver emits this after it has stored the new hero record, so arrive() can already
  // find the hero in the user controller.
  App.EventManager.addEventListener(
    GameEvent.CREATE_ROLE_SUCCESS,
    () => CrossController.instance.arrive(),
    connectWorld,
  );
  App.EventManager.addEventListener(GameEvent.ENTER_GAME, () => CrossController.instance.tellWhy(), connectWorld);
  // Without a camera controller the shake is dropped, not kept for later.
  EffectSingleCase.instance.shakeCamera = (times) => CameraController.instance?.shake(times);
}
