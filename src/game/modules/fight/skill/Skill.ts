import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { framework } from '../../../../framework/Framework';
import { UserController } from '../../../control/UserController';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { MapManager } from '../../../map/MapManager';
import { includeDownPointsDamageType, includeRandTargetDamageType, SkillState } from '../../../skill/SkillEnums';
import type { VoSkill } from '../../../skill/VoSkill';
import type { Player } from '../../../unit/actor/player/Player';
import type { Unit } from '../../../unit/base/Unit';
import { UnitState } from '../../../unit/base/UnitState';
import { FightLogger } from '../../../unit/fight/FightLogger';
import type { Skill as Cast, CastStart } from '../../../unit/fight/fight';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import { HeroManager } from '../../../unit/team/HeroManager';
import { SkillInfoManager } from '../../skill/model/SkillInfoManager';
import { Sparks } from '../common/Sparks';
import { middleOf } from '../search/middleOf';
import { SkillManager } from './SkillManager';
import { SkillNCasting } from './SkillNCasting';
import { SkillNCastingBuilder } from './SkillNCastingBuilder';
import { SkillEffectAdapter } from './view/SkillEffectAdapter';
import { SkillEffectPlayer } from './view/SkillEffectPlayer';

/** Milliseconds after which his legs may turn the hero again. */
const TURN_TIME = 100;
/** Marks a skill with a cut-in. */
const ULTIMATE = 2;
const { stc_EntityType } = gameProto.enum_def.SkillTriggerCondType;

/** The camera may have been led away. A hero who is steered, or finds his way, has it already. */
function lookAtHero(hero: Unit): void {
  if (!HeroManager.instance.isTeamMove && !hero.isNavMove()) HeroManager.instance.updateCameraPosition();
}

/**
 * One use of a skill: a casting for each of its effects, and what holds for all of them. All clients that see the caster
 * run the same; only the player's own cast is held back by the gate, and only his hits are told to the server.
 */
export class Skill implements Cast {
  /** A copy of its own. */
  readonly voSkill: VoSkill;
  readonly animName: string;
  caster!: Unit;
  /** By the id of their effect, in the order of the table. */
  readonly castings = new Map<string, SkillNCasting>();
  /** Shows the charge. */
  private casting: SkillNCasting | null = null;

  state = SkillState.None;
  charging = false;
  /** Its clip is under way. */
  isSwinging = false;
  /** It has left its caster: nothing of it goes on. */
  destroyed = false;

  chargeTime = 0;
  attackWeaponAngle = 0;
  attackWeaponIsFaceLeft = false;
  /** The server's roll, from 1 to 10000. Effects with a lower chance stay away. 0 until it's known. */
  effectTriggerRate = 0;
  /** Where a warning leaves a gap, seen from the caster. */
  safeCenterPos: Point | null = null;
  notFaceTarget = false;
  serverNotify = false;
  /** The middle of the caster's body when the cast began. */
  castPoint: Point = { x: 0, y: 0 };
  /** The first whom it hits becomes the player's target. */
  setLockTarget = false;

  /** What its castings have drawn, for everybody who sees the cast. */
  downPoints: Point[] = [];
  targetList: VoSkill['targetList'] = [];

  private ultSkillEffNode: Node | null = null;

  constructor(skill: VoSkill) {
    this.voSkill = skill.clone();
    this.animName = skill.cfgSkill?.skillAnimationName ?? '';
    this.makeCastings();
  }

  private get cfg() {
    return this.voSkill.cfgSkill;
  }
  /** It's the player himself who casts, and not a weapon that floats beside him. */
  private get isOwn(): boolean {
    return this.caster.isMainPlayer() && !this.voSkill.fromWeaponSlotIndex;
  }

  // Castings

  build(effect: CFG_SkillEffect): SkillNCasting {
    return SkillNCastingBuilder.build(effect);
  }

  /**
   * A cast that somebody else has begun brings the places that his client has drawn. Effects that inherit them happen at
   * each of those that stand before them in the list.
   */
  private makeCastings(): void {
    const { downPoints, targetList } = this.voSkill;
    const copies: (readonly [effect: CFG_SkillEffect, place: Point])[] = [];
    for (const id of this.cfg?.effectList ?? []) {
      const effect = CFG_SkillEffect.getOrNull(id);
      if (!effect) continue;
      const drawsPoints = includeDownPointsDamageType.includes(effect.dmgType);
      if (downPoints.length && !drawsPoints && effect.inheritType === 1) {
        for (const place of this.downPoints) copies.push([effect, place]);
        continue;
      }
      const casting = this.add(String(id), effect);
      if (downPoints.length && drawsPoints) {
        this.downPoints = downPoints;
        casting.setDownPoints(downPoints);
      }
      if (targetList.length && includeRandTargetDamageType.includes(effect.dmgType))
        casting.setRandomTargets(targetList);
    }
    copies.forEach(([effect, place], index) => {
      this.add(`inherit_effect_${effect.id}_${index}`, effect).inheritRandomPos = place;
    });
  }
  private add(key: string, effect: CFG_SkillEffect): SkillNCasting {
    const casting = this.build(effect);
    casting.initEffect(effect.id);
    this.castings.set(key, casting);
    return casting;
  }

  /** Some effects only some kinds of units have. */
  checkTriggerConditions(effectId: number): boolean {
    const conditions = CFG_SkillEffect.getOrNull(effectId)?.trigger_conditions ?? [];
    const kind = this.caster.data.type;
    return conditions.every(({ type, params }) => type !== stc_EntityType || !params || params.includes(kind));
  }

  // Charging

  chargeSkill(caster: Unit): void {
    this.caster = caster;
    this.attackWeaponAngle = caster.getWeaponBoneAngle();
    this.attackWeaponIsFaceLeft = caster.isFaceLeft;
    this.casting = new SkillNCasting();
    this.casting.initTarget(this, caster);
    this.casting.onStartCharge();
    this.charging = true;
  }
  destructCharge(): void {
    this.charging = false;
    this.onActionEnd();
    this.canChangeDir(this.caster);
  }

  // The cast

  start(options: CastStart): void {
    const { caster, target = null, notFaceTarget = false, chargeTime } = options;
    const { cfgSkill, fromWeaponSlotIndex } = this.voSkill;
    if (target !== caster && !fromWeaponSlotIndex && !notFaceTarget) caster.lookAtTarget(target);
    this.charging = false;
    this.caster = caster;
    this.notFaceTarget = notFaceTarget;
    this.chargeTime = chargeTime;
    if (!notFaceTarget) this.unLockMove(true);
    this.attackWeaponAngle = options.attackWeaponAngle;
    this.attackWeaponIsFaceLeft = options.attactWeaponIsFaceLeft;
    this.effectTriggerRate = options.effectTriggerRate ?? 0;
    this.safeCenterPos = options.safeCenterPos ?? null;
    this.serverNotify = !!options.serverNotify;
    FightLogger.log(() => `技能释放开始角度:${this.attackWeaponAngle} isleft:${this.attackWeaponIsFaceLeft}`);

    const { timer } = framework;
    timer.once(cfgSkill?.raiseHandTime ?? 0, this, fromWeaponSlotIndex ? this.multiWeaponRaiseHand : this.raiseHand);
    this.castPoint = middleOf(caster);
    Sparks.instance.fetch(cfgSkill?.effectList ?? []);
    this.setLockTarget = this.isOwn;
    for (const casting of [...this.castings.values()]) {
      if (this.checkTriggerConditions(casting.effectId)) this.startCasting(casting, target);
      if (this.destroyed) return;
    }
    this.checkShowUltSkillEffect();
    this.startCd();
    timer.once(Math.max(0, cfgSkill?.skillTime ?? 0), this, this.onReleaseEnd);
    if (this.destroyed) return;
    timer.once(TURN_TIME, this, this.canChangeDir, caster);
    this.lockMove();
    if (cfgSkill?.actionTime) timer.once(cfgSkill.actionTime, this, this.onActionEnd);
    if (this.isOwn) SkillManager.instance.denyOtherSkill(cfgSkill?.orSkill ?? 0);
  }

  private startCasting(casting: SkillNCasting, target: Unit | Point | null): void {
    casting.init(this, this.caster, target, this.chargeTime, this.castPoint);
    const kind = casting.effect?.dmgType ?? 0;
    if (includeDownPointsDamageType.includes(kind) && !this.downPoints.length)
      this.downPoints = casting.getDownPoints();
    if (includeRandTargetDamageType.includes(kind) && !this.targetList.length)
      this.targetList = casting.getRandomTargets();
    casting.onStartCast();
  }

  private raiseHand(): void {
    const { caster, animName } = this;
    this.state = SkillState.Front;
    caster.state = UnitState.attack;
    if (!animName) return;
    this.isSwinging = true;
    // Who reels under a blow plays no other clip: he would strike without moving.
    caster.clearAniState();
    caster.playAnim(animName, false);
  }
  private multiWeaponRaiseHand(): void {
    this.state = SkillState.Front;
    (this.caster as Player).playMultiWeaponAnimation(this.voSkill.fromWeaponSlotIndex, this.animName);
  }

  /** From now on the player's way turns his hero again. */
  canChangeDir(unit: Unit): void {
    if (unit.isMainPlayer()) unit.preAttacking = false;
  }

  /** The clip of another blow, which may have begun meanwhile, is left alone. */
  private onActionEnd(): void {
    const { caster } = this;
    this.isSwinging = false;
    if (!caster.isDie() && !caster.isSwinging)
      caster.state = caster.footState = caster.isMoving() ? UnitState.walk : UnitState.idle;
    this.log(caster.data.playerName, '动作结束');
  }
  private log(name: string, phase: string): void {
    FightLogger.log(() => `【${name}】释放【${this.cfg?.name}】播放【${this.animName}】技能,${phase}`);
  }

  // What it does to the player's legs

  private unLockMove(isHalt: boolean): void {
    const { caster } = this;
    if (this.voSkill.fromWeaponSlotIndex) return;
    if (caster.isMainPlayer()) {
      lookAtHero(caster);
      SkillManager.instance.unlockMove();
    }
    if (isHalt && !this.serverNotify) caster.stopMove();
  }
  private lockMove(): void {
    const { caster, cfg } = this;
    const time = cfg?.disableMoveTime ?? 0;
    if (time <= 0 || this.voSkill.fromWeaponSlotIndex) return;
    if (!caster.isMainPlayer()) {
      if (caster.isHero()) caster.stopMove();
      return;
    }
    const isHeld = SkillManager.instance.lockMove(time, () => {
      if (!caster.isValidUnit()) return;
      lookAtHero(caster);
      caster.stopMove();
    });
    if (isHeld && cfg?.guide) App.EventManager.emitEvent(SkillEvent.SKILL_START_DISABLE_MOVE, time, cfg.name);
  }

  /** Below 0 it's always ready. */
  private startCd(): void {
    const { cfg, voSkill } = this;
    if (!cfg || !this.isOwn) return;
    const cooldown = ((MapManager.curMap?.fbId ?? 0) > 0 && cfg.fb_cd) || cfg.cdTime;
    const end = cooldown < 0 ? -1 : App.TimeManager.serverTimeMs + cooldown;
    const learned = this.caster.skillLearned.getSkill(voSkill.skillId, voSkill.skillLv);
    if (learned) learned.cdTime = end;
    SkillInfoManager.instance.setReadyAt(voSkill.skillId, end);
    if (cooldown >= 0) App.EventManager.emitEvent(SkillEvent.UPDATE_SKILL_CD, voSkill.skillId);
  }

  /** The cut-in of the player's greatest skills. */
  private checkShowUltSkillEffect(): void {
    const { heroInfo } = UserController.getInstance();
    const { caster } = this;
    if (this.cfg?.skillSonType !== ULTIMATE || caster.data.handler !== heroInfo.mainHeroHandle) return;
    let text = CFG_ClientEx.getValue(CFG_Client_Const.ult_skill_effect) ?? '';
    if (text.includes('${heroId}')) {
      const heroId = heroInfo.getMainHero()?.idExcel ?? 0;
      if (!PrivilegeMgr.instance.getShowHeroPortraitFull(heroId)) return;
      text = text.replace('${heroId}', String(heroId));
    }
    if (!text) return;
    void SkillEffectPlayer.play(SkillEffectAdapter.create(text.split('#'), caster, null, this)).then((node) => {
      if (this.destroyed || caster.isDie()) node?.destroy();
      else this.ultSkillEffNode = node;
    });
  }

  // Its end

  /** Its time is over, or another action cuts it short. */
  onReleaseEnd(): void {
    const { caster } = this;
    if (this.destroyed) return;
    framework.timer.clear(this, this.onReleaseEnd);
    this.state = SkillState.None;
    this.log(caster.data.handler, '技能结束');
    const slot = this.voSkill.fromWeaponSlotIndex;
    if (caster.isDie()) {
      this.allowOtherSkill(true);
      caster.removeSkill(this);
    } else if (slot) (caster as Player).removeMulWeaponSkill(slot, this);
    else if (caster.isValidUnit()) caster.stopSkill(this);
    else this.stopSkill();
  }

  private allowOtherSkill(force = false): void {
    if (this.isOwn && this.cfg?.orSkill) SkillManager.instance.allowOtherSkill(force);
  }

  /** The caster calls it, and then lets go of the cast. */
  stopSkill(): void {
    const { caster } = this;
    if (!this.notFaceTarget) this.unLockMove(!caster.isNavMove()); // he was sent off since the blow
    this.charging = false;
    this.allowOtherSkill();
    if (caster.state === UnitState.attack && (caster.isMonster() || caster.isPet())) caster.state = UnitState.none;
    this.end();
    App.EventManager.emitEvent(SkillEvent.SKILL_RELEASE_END);
  }

  destroy(): void {
    this.end();
    this.destroyed = true;
    this.charging = false;
  }

  private end(): void {
    framework.timer.clearAll(this);
    this.casting?.destroy();
    this.casting = null;
    for (const casting of this.castings.values()) casting.destroy();
    this.castings.clear();
    this.state = SkillState.None;
    this.isSwinging = false;
    this.ultSkillEffNode?.destroy();
    this.ultSkillEffNode = null;
  }
}
