/*
 * Ties the player's hero, the map and its creatures to the rest of the game, as one record of
 * small functions. Server messages go to the receivers by protocol, events and property changes to
 * the handlers under `hears` and `follows`, and questions about conditions are answered from the
 * current state. Nearly everything is wrapped in a function, so singletons are looked up when
 * asked for and not while modules load. The flags of Misc15 are shared state: login, a lost
 * connection and the clearing of the store all set them.
 */
import { gameProto } from '#proto';
import { App } from '../App';
import { CFG_PropId_Const as Prop } from '../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../config/newCfg/core/FuncId';
import { Store } from '../manager/settings/Store';
import { neighbours } from '../neighbours';
import { ReportType } from '../sdk/Sdk';
import { GameController } from './control/GameController';
import { receiveActor } from './control/receivers/actor';
import { keepBuffs, keepEntities, receiveBuffs, receiveEntities } from './control/receivers/entities';
import { receiveMisc } from './control/receivers/misc';
import { keepMovement, receiveMovement } from './control/receivers/movement';
import { receiveRecords } from './control/receivers/records';
import { receiveScene } from './control/receivers/scene';
import { relive } from './control/relive';
import { ActivityId, ActivityManager } from './data/ActivityManager';
import { ActorDataStrategyFactory } from './data/ActorDataStrategyFactory';
import { PrivilegeMgr } from './data/PrivilegeMgr';
import { TaskMgr } from './data/TaskMgr';
import type { Feature } from './Feature';
import { EntityManager } from './map/EntityManager';
import { MapManager } from './map/MapManager';
import { PoolManager } from './map/pool/PoolManager';
import * as teleport from './map/teleport';
import { WorldMap } from './map/WorldMap';
import { Misc15 } from './net/protocol/Misc15';
import { BuffIconNodePoolManager } from './unit/base/BuffIconNodePoolManager';
import { NpcManager } from './unit/npc/NpcManager';
import { VisibleLodManager } from './unit/VisibleLodManager';
import type { VoUnit } from './unit/VoUnit';

/**
 * Adds to an interface that another module declares. This exists for the compiler only and puts
 * nothing into `neighbours` at run time.
 */
declare module '../neighbours' {
  interface Neighbours {
    WorldMap: new () => WorldMap;
    MapManager: {
      /** A monster or pet has died and faded: it leaves the map for good. */
      bury(unit: VoUnit): void;
      /** In the abyss, the guide arrow of the player turns to this unit. */
      pointAt(handler: string): void;
    };
    GameController: { isCanControlPlayer(): boolean; isObeyed(): boolean };
    /** Whether this townsperson has cleared the fog around himself. */
    NpcManager: { isActiveFogNpc(id: number): boolean };
  }
}

const { ActorCondition } = gameProto.enum_def;

/**
 * Used at login and again when the store is cleared, so that both leave the flag in the same
 * state.
 */
const awaitSettings = (): void => {
  Misc15.awaitsSettings = true;
};

/** The player's hero, the map that he walks and whoever is there. */
export const world = {
  managers: {
    // Some entries give the single instance, others the class or the module itself. A caller of
    // MapManager therefore still has to go through its `instance` or its static fields.
    VisibleLodManager: () => VisibleLodManager.instance,
    Teleport: () => teleport,
    ActorDataStrategyFactory: () => ActorDataStrategyFactory,
    GameController: () => GameController.instance,
    MapManager: () => MapManager,
    NpcManager: () => NpcManager.instance,
    WorldMap: () => WorldMap,
  },
  receives: {
    Default0: receiveScene,
    Movement1: receiveMovement,
    // Two receivers share this protocol. If both had a handler under the same key, the one from
    // receiveRecords would win, as it's spread last.
    Property2: () => ({ ...receiveActor(), ...receiveRecords() }),
    Buff3: receiveBuffs,
    Misc15: receiveMisc,
    Observer16: receiveEntities,
  },
  keeps: { Movement1: keepMovement, Observer16: keepEntities, Buff3: keepBuffs },
  hears: {
    LOGIN_SUCCESS: awaitSettings,
    // The connection was lost. With the next login the server says anew where the hero is, and whether he lives.
    RECONNECT_START: () => {
      // The old map is dropped and the revival closed before new data comes in, since both could
      // contradict what the next login tells.
      MapManager.instance.clearOldMapInfo();
      relive.close();
      // Read anew from the stored settings of this server. Any value but 1, including a missing
      // one, means false.
      Misc15.isAhead = Store.getItemServer(Store.GAME_SET) === 1;
    },
  },
  follows: { [Prop.CREATURE_LEVEL]: () => App.SdkManger.report(ReportType.UpgradeLv) },
  conditions: {
    met: {
      // The value is the type of privilege. Only null counts as unmet, so parameters that are
      // empty or zero still meet the condition.
      [ActorCondition.emAC_PrivilegeByType]: ({ value }) =>
        PrivilegeMgr.instance.getPrivilegeParamsByType(value) !== null,
      [ActorCondition.emAC_NeedInCross]: () => App.UserController.userInfo.isCrossSrv,
      [ActorCondition.emAC_NotInCross]: () => !App.UserController.userInfo.isCrossSrv,
      // Of all servers whose heroes meet, the oldest one counts.
      [ActorCondition.emAC_CrossOpen]: ({ value }) =>
        (neighbours.ElementBossMgr.getMaxOpenDay() || App.TimeManager.getOpenDay()) >= value,
      // Tasks may ask for a zone, or for being away from it.
      [ActorCondition.emAC_IsInZoneId]: ({ value, values }) => {
        // Without a current map there is no zone, and then neither form of the condition is met,
        // not even "away from it".
        const zone = MapManager.curMap?.zoneId;
        // A first extra value of 0 turns the question round. With value 3 and values [0], a hero
        // in zone 5 gives false !== true and is accepted, while one in zone 3 gives true !== true
        // and isn't. Without extra values the zones simply have to be equal.
        return zone !== undefined && (zone === value) !== (values?.[0] === 0);
      },
    },
    hidden: {
      // Before there is a hero model the result is false, so the function isn't hidden.
      [FuncId.BossKillRecharge]: () => !!App.acModel?.isAllGetBossKillReward(),
      [FuncId.SoulActivity]: () => ActivityManager.instance.isActivityClose(ActivityId.SoulCelebration),
    },
  },
  forgets: {
    'PoolManager.destroy': () => PoolManager.destroy(),
    'EntityManager.destroy': () => EntityManager.instance.destroy(),
    'ActorDataStrategyFactory.clear': () => ActorDataStrategyFactory.clear(),
    'MapManager.clearOldMapInfo': () => MapManager.instance.clearOldMapInfo(),
    'MapManager.deathData': () => {
      // The field is static and outlives any map, so it has to be emptied by hand.
      MapManager.deathData = null;
    },
    'NpcManager.clear': () => NpcManager.instance.clear(),
    'NpcManager.clearData': () => NpcManager.instance.clearData(),
    'Store.clear': () => {
      // The name is that of a step in GameData which already clears the store. A step that takes
      // its place must do so itself, hence the call at the end. The two flags go back with it,
      // because they follow from settings that are about to vanish.
      awaitSettings();
      Misc15.isAhead = false;
      Store.clear();
    },
    'BuffIconNodePoolManager.clear': () => BuffIconNodePoolManager.instance.destroy(),
    'ActivityManager.clearActivityData': () => ActivityManager.instance.clearActivityData(),
    'TaskMgr.clear': () => TaskMgr.instance.clear(),
  },
} satisfies Feature;
