/*
 * Turns messages about entities and buffs into records, and brings the units on the map in line
 * with them. A record holds the data and a unit is its figure on the current map; either may be
 * missing, so handlers look them up separately by the handle's text. While the map loads, the two
 * keep functions put messages aside. Whatever passes changes the record first, then the unit, and
 * then mostly tells the rest of the game by an event.
 */
import type { gameProto, Int64 } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_Client_Const } from '../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../config/newCfg/core/CFG_ClientEx';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../config/ViewConst';
import { Logger } from '../../../framework/log/Logger';
import { neighbours } from '../../../neighbours';
import { ActorPropertyModel } from '../../data/ActorPropertyModel';
import { EntityManager } from '../../map/EntityManager';
import { MapManager } from '../../map/MapManager';
import type { KeepMessage, Receivers } from '../../net/protocol/BaseProtocol';
import type { Unit } from '../../unit/base/Unit';
import { fight } from '../../unit/fight/fight';
import { PlayerCamp } from '../../unit/PlayerType';
import { VoDropItem } from '../../unit/VoDropItem';
import type { VoEntity } from '../../unit/VoEntity';
import { VoFireWall } from '../../unit/VoFireWall';
import { VoGroundAura } from '../../unit/VoGroundAura';
import { VoHero } from '../../unit/VoHero';
import { VoMonster } from '../../unit/VoMonster';
import { VoPet } from '../../unit/VoPet';
import { VoUnit } from '../../unit/VoUnit';
import { Int64Utils } from '../../utils/Int64Utils';
import { UserController } from '../UserController';

const add = (record: VoEntity): void => {
  // Nothing that the tables don't know gets onto the map.
  if (record.unitType) EntityManager.instance.add(record, MapManager.mainMapId);
};
const unitOf = (handler: string): Unit | null => MapManager.curMap?.getEntityByHandle(handler) ?? null;
/**
 * The player's own hero is looked up in the user controller, so he is found even without an entry
 * in the entity manager. Records that aren't units, such as dropped items, count as not found.
 */
function recordOf(handler: string): VoUnit | null {
  const own = UserController.getInstance().heroInfo.getMainHero();
  if (own?.handler === handler) return own;
  const record = EntityManager.instance.getEntityById(handler, MapManager.mainMapId);
  return record instanceof VoUnit ? record : null;
}
const textOf = (handle: Int64): string => Int64Utils.longToString(handle);

function appear<Message>(record: VoEntity & { init(message: Message): void }, message: Message): void {
  // init has to come first: add() looks at unitType and leaves out a record that has none.
  record.init(message);
  add(record);
}

// Everything waits for the map, except what happens to the player himself.
export const keepEntities: KeepMessage = (subCmdId, message) => {
  // False lets the message through to its receiver; true says that it has been stored. The system
  // number is stored with it, 16 here and 3 for buffs, so that it can find its receiver later.
  if (!MapManager.isMapLoading()) return false;
  Logger.log(`[Observer16] 地图正在加载，暂存实体消息: 16, ${subCmdId}`);
  MapManager.addPendingEntity(16, subCmdId, message);
  return true;
};
export const keepBuffs: KeepMessage = (subCmdId, message) => {
  const handle = message && 'handle' in message ? textOf(message.handle as Int64) : '';
  // Buffs on the player's own hero pass even during loading, since his record doesn't depend on
  // the map. Those of others would not find their records yet.
  if (!MapManager.isMapLoading() || handle === UserController.getInstance().heroInfo.mainHeroHandle) return false;
  MapManager.addPendingEntity(3, subCmdId, message);
  return true;
};

/** Who and what is near the player. */
export const receiveEntities = (): Receivers<16> => ({
  s_actor_appear_2({ common, name, vals }) {
    const properties = new ActorPropertyModel();
    const values = Int64Utils.processInt32Int64Map(vals);
    // The model is filled before the hero is built on it. The same values pass through
    // updateProperties once he holds the model, and only then is he added.
    properties.setSafeMapData(values);
    properties.name = name;
    const hero = new VoHero();
    hero.init(common, properties);
    hero.camp = PlayerCamp.Neutral;
    properties.updateProperties(values);
    add(hero);
  },

  s_monster_appear_3(message) {
    // A hero id above 0 marks a fighter that must look like a player. He becomes a hero record and
    // skips the monster's state and the boss view.
    if (message.heroId > 0) return add(copyOfPlayer(message));
    const monster = new VoMonster();
    monster.init(message);
    // The state is a 64-bit value. As text it keeps bits that a plain number would lose above
    // 2^53.
    monster.setAttr(Prop.CREATURE_STATE, textOf(message.state));
    add(monster);
    announce(monster);
  },

  s_drop_item_appear_4: (message) => appear(new VoDropItem(), message),
  s_drop_item_appear_batch_13({ items }) {
    for (const message of items) appear(new VoDropItem(), message);
  },
  s_fire_appear_9: (message) => appear(new VoFireWall(), message),
  s_ground_aura_12: (message) => appear(new VoGroundAura(), message),
  s_pet_appear_10: (message) => appear(new VoPet(), message),

  s_entity_prop_change_5({ handle, vals }) {
    const handler = textOf(handle);
    const changes = Int64Utils.processInt32Int64Map(vals);
    const unit = unitOf(handler);
    // This must be read before the update, which can give the unit hit points again. A dead unit
    // that goes from 0 to 300 is revived below; a living one that goes from 500 to 300 is not.
    const wasDead = unit?.isDie();
    // Without a unit the record still takes the changes, so a figure made from it later starts
    // with current values.
    (unit?.data ?? recordOf(handler))?.acModel.updateProperties(changes);
    if (!unit) return;
    MapManager.curMap!.updateProperty(unit, changes);
    if (!wasDead || unit.getHp() <= 0) return;
    Logger.log('实体恢复血量，执行复活', handler);
    MapManager.curMap!.rebornUnit(unit);
  },

  s_entity_disappear_6({ handle }) {
    // Record, unit and pending revival are removed independently, because one can exist without
    // the others. The event follows even if none was found.
    const handler = textOf(handle);
    const record = EntityManager.instance.getEntityById(handler, MapManager.mainMapId);
    if (record) EntityManager.instance.remove(record, MapManager.mainMapId);
    MapManager.curMap?.deleteForeverByHandle(handler);
    MapManager.curMap?.removeReborn(Number(handler)); // the dead have no record any more
    App.EventManager.emitEvent(GameEvent.ENTITY_DISAPPEAR, handler);
  },

  s_entity_vest_change_7({ handle, actor_id, name }) {
    const record = recordOf(textOf(handle));
    // Only monsters can change their vest; for other records the message has no effect.
    if (!(record instanceof VoMonster)) return;
    record.changeVest(actor_id, name);
    App.EventManager.emitEvent(GameEvent.ENTITY_VEST_CHANGE, record.handler);
  },

  s_entity_death_8({ handle }) {
    // The player's own death is left to the actor receiver, which reads it from his state. A unit
    // that is already dead doesn't die twice.
    const unit = unitOf(textOf(handle));
    if (!unit) Logger.log('实体死亡--找不到实体', textOf(handle));
    else if (!unit.isMainPlayer() && !unit.isDie()) unit.onDead();
  },

  s_change_show_name_11({ handle, name }) {
    const handler = textOf(handle);
    const record = recordOf(handler);
    // Taken before the new name goes in, since both names come from the same model.
    const before = record?.acModel.pureName;
    if (record) record.acModel.name = name;
    unitOf(handler)?.refreshShowName();
    const { heroInfo, userInfo } = UserController.getInstance();
    // The success view is for a real change of the player's own name. If he had none before, or
    // the pure name is the same as before, only the label is refreshed.
    if (handler !== heroInfo.mainHeroHandle || !record || !before || before === record.acModel.pureName) return;
    userInfo.name = record.acModel.pureName;
    App.EventManager.emitEvent(GameEvent.CHANGE_NAME_SUCCESS);
    App.ViewManager.show(ViewId.CHANGE_NAME_SUCCESS_VIEW);
  },
});

/** Some dungeons say which boss has come. */
function announce({ isBoss, id }: VoMonster): void {
  if (!isBoss) return;
  const dungeons = CFG_ClientEx.getValue(CFG_Client_Const.boss_ready_fb);
  // Without a map the search is for dungeon 0. A missing table entry means that no boss is
  // announced.
  if (dungeons?.includes(MapManager.curMap?.fbId ?? 0)) App.ViewManager.show(ViewId.BOSS_READY_VIEW, { bossId: id });
}

/** An opponent in the arena: he looks like a player and fights by himself. */
function copyOfPlayer(message: gameProto.s_monster_appear_3): VoHero {
  const properties = new ActorPropertyModel();
  // This message brings separate fields where a player's brings a map of values, so they are
  // matched to property ids here. Hit points are 64-bit and go in as text.
  const values: readonly (readonly [Prop, number | string])[] = [
    [Prop.CREATURE_HP, textOf(message.cur_hp)],
    [Prop.CREATURE_MAXHP, textOf(message.max_hp)],
    [Prop.HeroId, message.heroId],
    [Prop.CREATURE_WeaponId, message.weaponId],
    [Prop.CREATURE_LEVEL, message.lv],
    [Prop.DressUpHero, message.hero_appear],
    [Prop.DressUpWeapon, message.weapon_appear],
    [Prop.DressUpHead, message.head_appear],
    [Prop.TitleId, message.title],
    [Prop.Icon, message.icon],
    [Prop.IconFrame, message.icon_frame],
  ];
  for (const [id, value] of values) properties.setPropValue(id, value);
  // Whom the player has challenged, he knows better than this message.
  const enemy = neighbours.ArenaMgr.getCurrentEnemy();
  // The attack comes from the challenged enemy alone; when none is known it isn't set. The name
  // falls back to the one in the message.
  if (enemy) properties.setPropValue(Prop.CREATURE_ATTACK, enemy.attack);
  properties.avatarUrl = message.url;
  properties.name = enemy?.name ?? message.name;
  const hero = new VoHero();
  hero.init(message.common, properties);
  // Players who appear by s_actor_appear_2 are neutral; this copy is there to be fought.
  hero.camp = PlayerCamp.Enemy;
  return hero;
}

/** What lies on units. */
export const receiveBuffs = (): Receivers<3> => ({
  s_send_buff_list_1({ handle, buffs }) {
    const record = recordOf(textOf(handle));
    if (!record) return Logger.log('[Buff3] applySendBuffList 找不到voUnit:', textOf(handle));
    // All entries go into the record before the event, so listeners see the complete list. This
    // happens even if no unit is on the map to show them.
    for (const entry of buffs) record.updateBuff(entry);
    App.EventManager.emitEvent(GameEvent.ACTOR_BUFF_CHANGE, record.handler);
    const unit = unitOf(record.handler);
    if (!unit) return;
    for (const { buff_id, is_new } of buffs) {
      // The effects need the buff as the record holds it, not the raw entry. One that the record
      // doesn't hold after the update is skipped.
      const buff = record.getBuff(buff_id);
      if (!buff) continue;
      fight.effects.addBuffEffect(unit, buff, is_new);
      fight.effects.showBuffMapEffect(unit, buff, true);
    }
    unit.updateBuffIconList();
  },
  s_remove_buff_2({ handle, idx }) {
    const record = recordOf(textOf(handle));
    if (!record) return Logger.log('[Buff3] applyRemoveBuff 找不到voUnit:', textOf(handle));
    // The record no longer holds these buffs, so the returned ones are the only way to know which
    // effects to end. The icons are redrawn from what is left.
    const removed = record.removeBuff(idx);
    App.EventManager.emitEvent(GameEvent.ACTOR_BUFF_CHANGE, record.handler);
    const unit = unitOf(record.handler);
    if (!unit) return;
    unit.updateBuffIconList();
    for (const buff of removed) {
      fight.effects.showBuffMapEffect(unit, buff, false);
      fight.effects.showBuffEffect(unit, buff, false);
    }
  },
});
