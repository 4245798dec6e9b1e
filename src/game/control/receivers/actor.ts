/*
 * Keeps the player's own hero in step with the server. The first message builds his record and
 * announces it; later ones change his properties, from which death and revival are worked out, and
 * open or close the revive dialog. The handlers share one flag that tells whether the present
 * death has been dealt with. The record belongs to the user controller and can exist without a
 * unit on the map, so map steps are skipped where there is none.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFGGlobalDefine } from '../../../config/newCfg/core/CFGGlobalDefine';
import type { SceneRules } from '../../../config/SceneType';
import { ViewId } from '../../../config/ViewConst';
import { Logger } from '../../../framework/log/Logger';
import { RedPointManager } from '../../../manager/redPoint/RedPointManager';
import { ReportType } from '../../../sdk/Sdk';
import { ActorPropertyModel } from '../../data/ActorPropertyModel';
import { EntityManager } from '../../map/EntityManager';
import { MapManager } from '../../map/MapManager';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { Default0 } from '../../net/protocol/Default0';
import { Property2, ReliveType } from '../../net/protocol/Property2';
import { UnitState } from '../../unit/base/UnitState';
import { FightEvent } from '../../unit/fight/FightEvent';
import { fight } from '../../unit/fight/fight';
import { RandomChatType } from '../../unit/PlayerType';
import { VoHero } from '../../unit/VoHero';
import { Int64Utils } from '../../utils/Int64Utils';
import { relive } from '../relive';
import { UserController } from '../UserController';

const { esStateDeath } = gameProto.enum_def.EntityState;
const MODEL = 1;

/** What follows where a death ends the fight. */
const DEATHS: Readonly<Record<NonNullable<SceneRules['death']>, () => void>> = {
  loses: () => App.ViewManager.show(ViewId.ABYSS_FAIL_VIEW, { isDead: true }),
  settles: () => Property2.sendRelive2(ReliveType.AfterFight),
};

/** The player's own hero: who he is, what he has, and how he dies and comes back. */
export const receiveActor = (): Receivers<2> => {
  // Lives as long as this set of receivers. die() sets it; a new login or a property change that
  // leaves the hero with hit points resets it.
  let isDead = false;

  const die = (): void => {
    // Property changes can keep coming while the hero lies dead, each with the death state still
    // set. Only the first may stop the fight, open the view or send the request.
    if (isDead) return;
    isDead = true;
    const map = MapManager.curMap;
    const hero = map?.mainPlayer;
    if (!map || !hero) return;
    hero.onDead();
    fight.auto.stopAutoAttack(false);
    fight.lock.clearWeakLockTarget();
    fight.lock.clearStrongLockTarget();
    // A scene without a death rule adds no step of its own here; the hero's chat line follows
    // either way.
    const { death } = map.rules;
    if (death) DEATHS[death]();
    hero.updateRandomChat(RandomChatType.Dead);
  };

  return {
    s_actor_init_1(message) {
      isDead = false;
      const player = UserController.getInstance();
      App.TimeManager.initOpenServerTime(message.raw_open_time);
      Object.assign(player.userInfo, {
        rawServer: message.raw_srv,
        curServer: message.cur_srv,
        iconUrl: message.ico_url,
      });
      const properties = new ActorPropertyModel();
      // The values must be in before the check for missing hit points below, which fills them up
      // from maxHp.
      properties.setSafeMapData(Int64Utils.processInt32Int64Map(message.map_data));
      properties.name = message.name;
      // The user record gets the pure name that the model derives from the full one, so the
      // model's name has to be set first.
      player.userInfo.name = properties.pureName;
      // Who logs in without hit points starts anew.
      if (!properties.hp) properties.setPropValue(Prop.CREATURE_HP, properties.maxHp);
      const hero = new VoHero();
      hero.init({ handle: message.handle, model: MODEL, id: 0 }, properties);
      hero.isMainPlayer = true;
      // The hero is stored before the events go out, because their listeners may ask the user
      // controller for him.
      player.heroInfo.setVo(hero);
      App.EventManager.emitEvent(GameEvent.MainUI_Update);
      App.EventManager.emitEvent(GameEvent.CREATE_ROLE_SUCCESS);
      App.SdkManger.report(ReportType.EnterGame);
      RedPointManager.instance.initLater();
      uploadSdkData();
    },

    s_actor_map_data_change_2({ vals, buff_chg }) {
      const hero = UserController.getInstance().heroInfo.getMainHero();
      if (!hero) return;
      const changes = Int64Utils.processInt32Int64Map(vals);
      // The record takes the changes first, so that the map works with new values when it updates
      // the unit.
      hero.acModel.updateProperties(changes, buff_chg);
      const unit = MapManager.curMap?.mainPlayer;
      if (unit) MapManager.curMap!.updateProperty(unit, changes);
      // Death is read from the state, revival from the hit points. With 0 left the handler stops
      // and the flag stays set; a change to 500 resets it, and if the unit on the map is still in
      // its dead state, the revival is announced.
      if (hero.has(esStateDeath)) die();
      if (hero.getHp() <= 0) return;
      isDead = false;
      if (unit?.state === UnitState.dead) App.EventManager.emitEvent(GameEvent.HERO_REBORN_SITU);
    },

    s_actor_attacker_add_6({ handle }) {
      const handler = Int64Utils.longToString(handle);
      // Only heroes carry the mark. The event goes out for every attacker, even one without a
      // record.
      const record = EntityManager.instance.getEntityById(handler, MapManager.mainMapId);
      if (record instanceof VoHero) record.isAttackedSelfMark = true;
      App.EventManager.emitEvent(FightEvent.BE_ATTACKED_MARK_UPDATE, handler);
    },

    s_open_relive_dialog_7(message) {
      // A missing or unreadable setting parses to NaN and gives 1000; so does 0. A text such as
      // "2500" gives 2500.
      const delay = Number.parseInt(CFGGlobalDefine.getByKey('show_dead_tips_time') ?? '', 10) || 1000;
      relive.open(message, delay);
    },
    s_close_relive_dialog_8() {
      relive.close();
      // Revival in place uses the same event as regained hit points do. After any other kind the
      // hero, if he is on the map, is made to stop moving.
      if (Property2.reliveType === ReliveType.InPlace) App.EventManager.emitEvent(GameEvent.HERO_REBORN_SITU);
      else MapManager.curMap?.mainPlayer?.stopMove(true);
    },
  };
};

/** What the channel wants to know. A text that can't be read is skipped: entering the game goes on. */
function uploadSdkData(): void {
  const tracking = App.SdkManger.getTrackingInfo();
  if (!tracking) return;
  try {
    const data = JSON.parse(tracking) as Record<string, string>;
    // Missing device info becomes an empty object, and the tracking data is then sent without the
    // two ids. One try covers both texts, so if either can't be read nothing is sent.
    const device = JSON.parse(App.SdkManger.getDeviceInfo() || '{}') as Record<string, string>;
    if (Object.keys(device).length) Object.assign(data, { pemu_id: device.platform_uid, user_id: device.user_id });
    Default0.sendUploadSdkData(data);
  } catch (error) {
    Logger.error('SDK数据无法解析', error);
  }
}
