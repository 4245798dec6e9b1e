/*
 * Turns the server's messages about fights into changes on the map, in the hero's skills and in
 * the skill book. receiveFights returns a handler for each message; those that concern a unit look
 * it up by its handle and do nothing if it isn't on the map. Casts come as an answer to the
 * player's own, as a monster's, as a skill set off for the hero, or as a replay. Cooldowns arrive
 * as time left and are kept as server time, and data is stored before the unit on the map is told
 * to update.
 */
import { gameProto, type Int64 } from '#proto';
import { App } from '../../../../App';
import { CFG_AbyssItems } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Point } from '../../../../engine/node/space';
import { Logger } from '../../../../framework/log/Logger';
import { UserController } from '../../../control/UserController';
import { EntityManager } from '../../../map/EntityManager';
import { MapManager } from '../../../map/MapManager';
import type { KeepMessage, Receivers } from '../../../net/protocol/BaseProtocol';
import { Skill5 } from '../../../net/protocol/Skill5';
import { FightUtils } from '../../../skill/FightUtils';
import { SkillDamageType } from '../../../skill/SkillEnums';
import { VoSkill } from '../../../skill/VoSkill';
import { RemoteActor } from '../../../unit/actor/base/RemoteActor';
import { Player } from '../../../unit/actor/player/Player';
import type { Unit } from '../../../unit/base/Unit';
import { angleOf } from '../../../unit/base/UnitBody';
import { fight } from '../../../unit/fight/fight';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import { VoHero } from '../../../unit/VoHero';
import { Int64Utils } from '../../../utils/Int64Utils';
import { MathUtils } from '../../../utils/MathUtils';
import { SkillInfoManager } from '../../skill/model/SkillInfoManager';
import { playReplay, replayOf } from './CastReplay';
import { Skill } from './Skill';
import { SkillManager } from './SkillManager';

const { CritType } = gameProto.enum_def;
/** A monster that is seen farther from where it casts is put there. */
const TOLERANCE = 30;
const RADIANS = Math.PI / 180;
/** Of a slot beside somebody's hero. */
const WEAPONS = 9;

const textOf = (handle: Int64): string => Int64Utils.longToString(handle);
const unitOf = (handle: Int64): Unit | null => MapManager.curMap?.getEntityByHandle(textOf(handle)) ?? null;
const player = () => MapManager.curMap?.mainPlayer ?? null;
/**
 * `own` is the hero's skill and `id` the one the server names. If the hero has skill 2, whose
 * predecessor is 1, a message about 1 means it too. The arguments can't be swapped.
 */
const isSame = (own: number, id: number): boolean => own === id || CFG_SkillLevel.getBeforeSkillId(own) === id;

/**
 * A new object for each cast, so the places and targets written into it don't touch a skill that
 * the hero has learned.
 */
function ofServer(id: number): VoSkill {
  const skill = new VoSkill();
  skill.init(id, 1);
  return skill;
}
const towards = (from: Point, to: Point): Point => {
  // Two equal points have the length 0; dividing by 1 then gives the direction 0, 0 and not NaN.
  // From 0, 0 to 30, 40 it is 0.6, 0.8.
  const length = Math.hypot(to.x - from.x, to.y - from.y) || 1;
  return { x: (to.x - from.x) / length, y: (to.y - from.y) / length };
};
/**
 * The direction must have length 1, or the distance is stretched.
 */
const along = (from: Point, { x, y }: Point, distance: number): Point => ({
  x: from.x + x * distance,
  y: from.y + y * distance,
});

/** The record of a player on the map, or of the own hero who isn't there yet. */
function heroOf(handle: Int64): VoHero | null {
  const record = EntityManager.instance.getEntityById(textOf(handle), MapManager.mainMapId);
  const { heroInfo } = UserController.getInstance();
  // The own hero's record is there before he is on the map, so messages that come early still
  // reach it. A record of something other than a hero gives null.
  if (!record && textOf(handle) === heroInfo.mainHeroHandle) return heroInfo.getMainHero();
  return record instanceof VoHero ? record : null;
}
const ownHero = (): VoHero | null => player()?.data ?? UserController.getInstance().heroInfo.getMainHero();

/** Learned by the hero, and in the book. */
function setReadyAt(id: number, time: number): void {
  // The learned skills and the book keep the time separately. Both are set before the event, so
  // whoever hears it reads the new time.
  for (const skill of player()?.skillLearned.skills ?? []) if (isSame(skill.skillId, id)) skill.cdTime = time;
  SkillInfoManager.instance.setReadyAt(id, time);
  App.EventManager.emitEvent(SkillEvent.UPDATE_SKILL_CD, id);
}

/** The cast has begun before the server could refuse it. */
function takeBack(cast: Skill, hero: Unit): void {
  // Time 0 is long past, so the skill is ready again at once.
  setReadyAt(cast.voSkill.skillId, 0);
  SkillManager.instance.stopCurSkill(cast, hero);
}

/** Whoever else is there waits for the map, and so do the weapons that float beside him. */
export const keepWeapons: KeepMessage = (subCmdId, message) =>
  subCmdId === WEAPONS &&
  textOf((message as gameProto.s_send_mj_weapons_9).handle) !== UserController.getInstance().heroInfo.mainHeroHandle &&
  MapManager.holdBack(5, subCmdId, message);

/** What the server says of fights. */
export const receiveFights = (): Receivers<5> => ({
  s_damage_other_val_1({ handle, val, type, crit_val, skillEff_Id }) {
    const unit = unitOf(handle);
    if (!unit) return;
    const { effects } = fight;
    effects.handleFlyText(unit, type, Number(val), Number(crit_val), skillEff_Id);
    // An id that isn't in the effect table gives null here, and so counts as no wall.
    const isWall = CFG_SkillEffect.getOrNull(skillEff_Id)?.dmgType === SkillDamageType.FireWall;
    if (isWall || type === CritType.emCT_CounterAtk) effects.showBeHitFromEffectCfg(unit, skillEff_Id);
    if (type === CritType.emCT_Buff) effects.showBeHitFromBuff(unit, skillEff_Id);
    unit.sourceTarget = player();
  },
  s_entity_beattack_5({ handle, skillEff_Id }) {
    const unit = unitOf(handle);
    if (unit) fight.effects.showBeHitFromEffectCfg(unit, skillEff_Id);
  },
  s_notify_attr_change_7({ handle, attr_type, attr_val }) {
    const unit = unitOf(handle);
    if (unit && !unit.isDie()) fight.effects.handleAttributeChange(unit, attr_type, attr_val);
  },

  // Casts

  s_start_use_skill_2({ result, skill_id, rand_val }) {
    const hero = player();
    // The same skill may be running more than once, so the latest cast is taken. One that is still
    // charging is passed over.
    const cast = hero?.activeSkills.findLast(({ charging, voSkill }) => !charging && isSame(voSkill.skillId, skill_id));
    // Comes before the returns below, so the waiting replay is settled even if the hero or his
    // cast is gone. A result of 0 lets it go out with the roll; any other passes null, and it is
    // dropped.
    Skill5.settleSkillFrameProxy(skill_id, result ? null : rand_val);
    if (result) Logger.error('使用技能失败:', result, skill_id);
    if (!hero || !(cast instanceof Skill)) return;
    if (result) takeBack(cast, hero);
    else cast.effectTriggerRate = rand_val;
  },

  s_monster_use_skill_3(message) {
    const caster = unitOf(message.handle);
    if (!caster) return;
    const place = { x: message.pixel_x, y: message.pixel_y };
    // Must come before the cast, which starts from where the caster stands. The aim is still
    // reckoned from `place`, since a small difference is left uncorrected.
    putBack(caster, place);
    const skill = ofServer(message.skill_id);
    skill.downPoints = message.poslist.map(({ pos_x, pos_y }) => ({ x: pos_x, y: pos_y }));
    skill.targetList = message.tar_list.map((handle) => ({ handler: textOf(handle), distance: 0 }));

    const unit = unitOf(message.target);
    // Without a target on the map the direction of the message has to do.
    const aim = unit ? towards(place, unit.position) : MathUtils.angleCWToVector(message.dir);
    // From 100, 0 to the right with a range of 300, the point is 400, 0. A skill without a range
    // strikes at the place itself.
    const point = unit?.position ?? along(place, aim, skill.cfgSkill?.atkRange ?? 0);
    // The caster turns first, because the weapon angle and the side he faces are read from him for
    // the cast.
    caster.onSkillDirectionUpdate(aim);
    caster.useSkill(skill, {
      target: skill.isLockTargetSkill() && unit ? unit : point,
      weaponAngle: caster.weaponBone ? caster.getWeaponBoneAngle() : angleOf(aim),
      isFaceLeft: caster.body ? caster.isFaceLeft : aim.x < 0,
      safeCenterPos: { x: message.safe_x - place.x, y: message.safe_y - place.y },
      notFaceTarget: !unit && !skill.cfgSkill?.skillAnimationName,
    });
  },

  s_skill_frame_proxy_4: playReplay,

  /** He does it without the player. */
  s_notify_trigger_skill_12({ skill_id, angle, handle }) {
    const hero = player();
    if (!hero) return;
    const skill = ofServer(skill_id);
    if (!skill.cfgSkill) return;
    // An angle of 0 counts as none, and the skill then looks for a target.
    const isAimed = !!skill.cfgSkill.passiveDir && !!angle;
    // An aimed skill has no target. Otherwise a handle other than 0 names the unit, and 0 leaves
    // the choice to the lock, which searches within the skill's range.
    const unit = isAimed ? null : Number(handle) ? unitOf(handle) : fight.lock.getTargetWithin(hero, skill);
    const weaponAngle = isAimed ? MathUtils.getAngleFromAngleCw(angle) : hero.getWeaponBoneAngle();
    const direction = { x: Math.cos(weaponAngle * RADIANS), y: Math.sin(weaponAngle * RADIANS) };
    const reach = FightUtils.getAttackRangeByCfg(hero, skill.cfgSkill);
    // With no unit, the skill goes as far as it reaches in the direction of the weapon: from 0, 0
    // at 90 degrees with a reach of 200, that is 0, 200.
    const place = unit?.position ?? along(hero.position, direction, reach);
    const cast = hero.useSkill(skill, {
      target: unit && skill.isLockTargetSkill() ? unit : place,
      weaponAngle,
      isFaceLeft: hero.isFaceLeft,
      serverNotify: true,
      notFaceTarget: !skill.cfgSkill.skillAnimationName,
    });
    if (!(cast instanceof Skill)) return;
    // Gets the same direction and place as the cast, so that others see it go the same way.
    const replay = replayOf(cast, unit, direction, place);
    Skill5.sendSkillFrameProxy({ ...replay, landing_points: [], random_targets: [] }, true);
  },

  // What the hero can do

  s_actor_skillcd_6({ skillid, leftcd }) {
    // With 5000 ms left at server time 10000, the skill is ready at 15000.
    if (player()) setReadyAt(skillid, App.TimeManager.serverTimeMs + leftcd);
  },
  s_notify_transfer_skill_13({ active, skill_id }) {
    const { instance: book } = SkillInfoManager;
    // Read before it is overwritten: when the weapon skill goes, its own settings decide whether
    // the end of the movement lock is announced.
    const before = book.replaceWeaponSkill;
    book.replaceWeaponSkill = active ? skill_id : null;
    if (!active && before && CFG_SkillLevel.getOrNull(before)?.guide)
      App.EventManager.emitEvent(SkillEvent.SKILL_END_DISABLE_MOVE);
    // Comes last, when the book already has the new weapon skill or null.
    player()?.skillLearned.initSkillGroup();
  },
  s_notify_skilluse_fbtms_14({ skill_id, tms, ex_tms }) {
    // The learned skill and the entry in the book are both given the counts, before the event
    // tells of them.
    const learned = player()?.skillLearned.skills.filter(({ skillId }) => isSame(skillId, skill_id)) ?? [];
    const entry = SkillInfoManager.instance.getSkillById(skill_id);
    for (const skill of [...learned, ...(entry ? [entry] : [])]) {
      skill.useTms = tms;
      skill.ex_useTms = ex_tms;
    }
    App.EventManager.emitEvent(SkillEvent.SKILL_FB_USE_TMS_UPDATE, skill_id, tms, ex_tms);
  },

  // What holds him

  s_send_absorb_data_8({ handle, speed }) {
    const hero = player();
    const puller = unitOf(handle);
    // Both must be on the map: the hero who is pulled, and the one who pulls him.
    if (hero && puller) hero.data.absorbData = { pos: puller.position, absorbDeltaMs: speed };
  },
  s_send_attach_data_15({ handle }) {
    const hero = player();
    if (hero) hero.data.attachmentData = { handler: textOf(handle) };
  },
  s_gather_monster_16: ({ handle, time }) =>
    App.EventManager.emitEvent(GameEvent.START_GATHER_MONSTER, textOf(handle), time),

  // The weapons that float beside heroes

  s_send_mj_weapons_9({ handle, grid, item_info }) {
    // A message without an item id empties the slot, as null is stored for it.
    const item = item_info?.id
      ? {
          id: Int64Utils.getInt64Struct(item_info.series),
          bulletCount: item_info.bullets,
          getItemCfg: () => CFG_AbyssItems.getOrNull(item_info.id),
        }
      : null;
    // The record is changed first. The unit gets just the number of the slot, and has to find the
    // new weapon in its data.
    heroOf(handle)?.updateSingleMulWeaponData(grid, item, 0);
    const unit = unitOf(handle);
    if (unit instanceof Player) unit.updateMultiWeaponByIndex(grid);
  },
  s_send_mj_skill_cd_10({ grid, skillid, left_cd }) {
    // The time left becomes server time here as well.
    ownHero()?.updateSingleMulWeaponCD(grid, skillid, App.TimeManager.serverTimeMs + left_cd);
    player()?.updateMultiWeaponSingleCD(grid);
  },
  s_mj_weapon_bullets_11: ({ series, bullets }) =>
    ownHero()?.updateWeaponAttrValue(Int64Utils.getInt64Struct(series), bullets),
});

/** The server moves monsters and pets. Where one casts, it stands. */
function putBack(caster: Unit, place: Point): void {
  const { x, y } = caster.position;
  // Players are left where they are, whatever the message says.
  if (!caster.isMonster() && !caster.isPet()) return;
  // A monster seen at 120 stays there if the server has it at 100; one at 200 is moved.
  if (Math.hypot(x - place.x, y - place.y) <= TOLERANCE) return;
  Logger.error('怪物位置与服务器不一致', caster.data.handler, { x, y }, place);
  // A remote actor may be able to finish its way to the place by itself, and then nothing is left
  // to do.
  if (caster instanceof RemoteActor && caster.checkAndCompleteMovementTo(place)) return;
  // Movement stops before the new place is set, so that the old way doesn't carry the caster off
  // again.
  caster.stopServerMovement();
  caster.setPosition(place);
}
