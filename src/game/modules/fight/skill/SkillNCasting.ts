import { CFG_SkillEffect } from '../../../../config/newCfg/skills/CFG_SkillEffect';
import { CFG_SkillModel } from '../../../../config/newCfg/skills/CFG_SkillModel';
import { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import { UserController } from '../../../control/UserController';
import { MapManager } from '../../../map/MapManager';
import { FightCfgUtils } from '../../../skill/FightCfgUtils';
import { FightUtils } from '../../../skill/FightUtils';
import { SearchParam } from '../../../skill/SearchParam';
import { SkillDamageType, SkillRangeWay, SkillSelectType, SkillState } from '../../../skill/SkillEnums';
import type { VoSkill } from '../../../skill/VoSkill';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import { UnitState } from '../../../unit/base/UnitState';
import { FightLogger } from '../../../unit/fight/FightLogger';
import { fight } from '../../../unit/fight/fight';
import { Bundles } from '../../../utils/Bundles';
import { BulletManager } from '../bullet/BulletManager';
import { RoleBullet } from '../bullet/RoleBullet';
import { SkillSoundManager } from '../common/SkillSoundManager';
import { BattleReport } from '../report/BattleReport';
import type { Aim, SkillReport } from '../report/ISkillReport';
import { RoleAttack } from '../report/RoleAttack';
import { RoleCamp } from '../search/RoleCamp';
import { RoleSelector } from '../search/RoleSelector';
import { SearchSafeArea } from '../search/SearchSafeArea';
import { aimOf, originOf } from './aim';
import type { Skill } from './Skill';
import { SkillManager } from './SkillManager';
import { SkillAnimator } from './view/SkillAnimator';
import { SkillEffectAdapter } from './view/SkillEffectAdapter';
import { SkillEffectPlayer } from './view/SkillEffectPlayer';
import { SkillRange } from './view/SkillRange';

const NOTHING: readonly number[] = [];
/** Milliseconds until the charge is seen. */
const CHARGE_DELAY = 100;
/** Element 3 of `charge`: he may walk while he charges. */
const MAY_WALK = '1';
/** Element 3 of a bullet's `effect`: it follows its target. */
const HOMING = 3;

/**
 * One effect of a cast, from its delay over the blow frame to its end. Each kind of effect is a class of its own, which
 * mostly replaces what happens at the blow frame: `onCasting`.
 */
export class SkillNCasting {
  // From `init` on. A casting ends with its cast.
  skill!: Skill;
  caster!: Unit;
  effectId = 0;
  /** Its row. The charge has none. */
  effect: CFG_SkillEffect | null = null;
  /** Effects that a single effect sets off. */
  subEffects: readonly number[] = [];
  target: Aim | null = null;
  chargeTime = 0;
  castPoint: Point = { x: 0, y: 0 };
  /** Degrees of the bullet that has set this off. */
  parentBulletAngle = 0;
  /** It happens at a place that another effect has drawn. */
  inheritRandomPos: Point | null = null;

  /** Local time of its beginning, after the delay. */
  startTime = 0;
  /** Where the warning stood: there it strikes, wherever the target has gone. */
  targetPoint: Point | null = null;
  /** Hits that its pictures have yet to show. */
  readonly srs: SkillReport[] = [];
  downPoints: Point[] = [];
  randomTargetList: VoSkill['targetList'] = [];

  private readonly subCastings: SkillNCasting[] = [];
  /** How many times its sub-effects have been set off. */
  subEffectExcuteCount = 0;

  animator: SkillAnimator | null = null;
  readonly effectNodes: Node[] = [];
  skillRange: SkillRange | null = null;
  private rangeRoot: Node | null = null;
  private stopped = false;

  get voSkill(): VoSkill {
    return this.skill.voSkill;
  }
  /** Nothing of it goes on, and what arrives late isn't wanted. */
  get isOver(): boolean {
    return this.stopped || this.skill.destroyed;
  }
  /** The numbers that its kind reads from the column `effect`. */
  get numbers(): number[] {
    return FightCfgUtils.getSplitArgs(this.effect?.effect).map(Number);
  }
  /** Warnings on the ground lie in here. */
  get skillRangeRootNode(): Node {
    if (!this.rangeRoot) {
      this.rangeRoot = new Node('skillRange');
      this.rangeRoot.zIndex = 1; // whatever burns on the ground, warnings are seen
      MapManager.curMap?.skillBottomLayer.addChild(this.rangeRoot);
    }
    return this.rangeRoot;
  }

  // Beginning

  /** For the charge, which has no effect. */
  initTarget(skill: Skill, caster: Unit): void {
    this.skill = skill;
    this.caster = caster;
    this.initAnimator();
  }
  initEffect(effectId: number): void {
    this.effectId = effectId;
    this.effect = CFG_SkillEffect.getOrNull(effectId);
    const { subEffect = 0 } = this.effect ?? {};
    this.subEffects = typeof subEffect === 'object' ? subEffect : subEffect > 0 ? [subEffect] : NOTHING;
  }
  init(
    skill: Skill,
    caster: Unit,
    target: Aim | null,
    chargeTime = 0,
    castPoint: Point = caster.position,
    parentBulletAngle = 0,
  ): void {
    Object.assign(this, { skill, caster, chargeTime, castPoint, parentBulletAngle });
    this.updateTarget(this.inheritRandomPos ?? target);
    this.initAnimator();
  }
  initAnimator(): void {
    this.animator ??= new SkillAnimator();
    this.animator.init(this.skill, this.caster, this.effectId, this.target, this);
  }
  updateTarget(target: Aim | null): void {
    this.target = this.getSkillTarget(this.caster, target);
  }
  getSkillTarget(caster: Unit, target: Aim | null): Aim | null {
    if (this.voSkill.isLockTargetSkill() && isUnit(target)) return target;
    return aimOf(this.effect, caster, target);
  }

  onStartCharge(): void {
    const { caster, voSkill } = this;
    const charge = FightCfgUtils.getSplitArgs(voSkill.cfgSkill?.charge);
    if (charge.length > 3 && charge[3] !== MAY_WALK && caster.isMainPlayer()) {
      caster.stopMove();
      caster.footState = UnitState.idle;
      SkillManager.instance.canMove = false;
    }
    framework.timer.once(CHARGE_DELAY, this, this.showCharge);
  }
  private showCharge(): void {
    const { caster } = this;
    caster.state = UnitState.chase;
    caster.playAnim(this.voSkill.cfgSkill?.chargeAnimationName ?? '', true);
    this.animator?.playChargeEffect();
  }

  onStartCast(): void {
    const { effect } = this;
    if (effect) return void framework.timer.once(effect.delay, this, this.onCastingEffect);
    Logger.error('技能效果配置不存在', this.effectId);
    this.skill.onReleaseEnd();
  }
  onCastingEffect(): void {
    const { effect, caster, skill } = this;
    if (this.isOver || !effect) return;
    if (caster.isDie() && !this.voSkill.cfgSkill?.stillExcute) return Logger.log('【技能】角色已死亡，无法释放技能');
    if (effect.triggerRate && skill.effectTriggerRate > effect.triggerRate) return;
    this.onPrecast();
    this.onPrecastEnd();
    const { timer } = framework;
    const blow = effect.atkFrameBefore;
    timer.once(effect.atkFrameEffDelay || blow, this, this.onAttackFrameEffect);
    timer.once(blow, this, this.onAttackFrame);
    if (this.isOver) return;
    this.showEffectAnimation();
    this.onSkillWarning();
  }

  onPrecast(): void {
    this.startTime = Date.now();
    this.animator?.playPrecastEffect(this.chargeTime);
    this.log('进入前摇阶段');
  }
  onPrecastEnd(): void {
    this.skill.state = SkillState.Casting;
    this.log('进入释放阶段');
  }
  private log(phase: string): void {
    const { caster, skill } = this;
    FightLogger.log(
      () =>
        `【${caster.data.playerName}】释放【${skill.voSkill.cfgSkill?.name}】播放【${skill.animName}】技能,${phase}`,
    );
  }
  showEffectAnimation(): void {
    if (this.effect?.animationName) this.caster.playAnim(this.effect.animationName, false);
  }

  // The blow frame

  /** Its picture at the target. It may come earlier or later than the hits. */
  onAttackFrameEffect(): void {
    if (this.skill.state !== SkillState.None && this.effect?.isNormalType()) this.playerAttackEffect();
  }
  onAttackFrame(): void {
    if (this.skill.state !== SkillState.None) this.onSkillCasting();
  }
  onSkillCasting(): void {
    if (this.isOver) return;
    this.onCasting();
    if (this.isOver) return;
    this.onAnimatorCasting();
    this.onPostcast();
  }
  onAnimatorCasting(): void {
    for (let report = this.srs.shift(); report && this.animator; report = this.srs.shift()) {
      this.animator.isr = report;
      this.animator.casting();
    }
  }
  onPostcast(): void {
    this.skill.state = SkillState.Back;
    for (let report = this.srs.shift(); report && this.animator; report = this.srs.shift()) {
      this.animator.isr = report;
      this.animator.onAttackBack();
    }
    this.log('进入后摇阶段');
  }

  /** What the effect does. */
  onCasting(): void {
    const { caster, target, voSkill } = this;
    FightLogger.log(() => `${caster.data.playerName}的技能【${voSkill.cfgSkill?.name}】释放`);
    const report = BattleReport.casting(this, target);
    const kind = this.effect?.dmgType;
    if (kind === SkillDamageType.Normal) this.onCastNormal(report, caster, target, voSkill);
    else if (kind === SkillDamageType.Catapult) this.onCatapult(report, caster, target);
    else this.onCastSkill(report, caster, target, voSkill);
  }

  /** Hits whom it was aimed at. */
  onCastNormal(report: SkillReport, caster: Unit, target: Aim | null, skill: VoSkill): void {
    if (!isUnit(target) || !target.isValidUnit() || !skill.isLockTargetSkill())
      return this.onCastSkill(report, caster, target, skill);
    this.lockOn([target]);
    this.hit(report, [target]);
  }

  /** Hits whoever is in its shape. */
  onCastSkill(report: SkillReport, caster: Unit, target: Aim | null, skill: VoSkill): void {
    if (!target) return;
    const hits = skill.isLockTargetSkill() ? [target] : this.search();
    this.lockOn(hits);
    if (hits) this.hit(report, hits);
    if (!hits && this.effect?.subEffectTimes) this.createSubEffect(this.subEffects, caster, target);
  }

  /** Whom the effect touches now, or nothing if nobody. */
  search(exclude?: readonly Unit[]): Unit[] | null {
    const { effectId, caster, targetPoint, target, voSkill, castPoint, startTime, chargeTime } = this;
    const aim = targetPoint ?? target;
    if (!aim) return null;
    return RoleSelector.searchBySkill(effectId, caster, aim, voSkill, castPoint, startTime, chargeTime, exclude);
  }

  /** For each whom it hits: its sound, a report, and what that sets off. Only heroes decide whom they hit: the server does it for others. */
  hit(report: SkillReport, targets: readonly Aim[]): void {
    for (const target of targets) {
      this.playerSkillHitSound(target);
      this.report(report, target);
      this.createSubEffect(this.subEffects, this.caster, target);
    }
  }
  report(report: SkillReport, target: Aim): void {
    if (this.caster.isHero()) this.reportOfAnybody(report, target);
  }
  /** Some kinds show the hits of monsters and pets, too, before the server tells what they did. */
  protected reportOfAnybody(report: SkillReport, target: Aim): void {
    const { caster, effect, voSkill } = this;
    if (effect) BattleReport.skill(report, target, RoleAttack.skill(caster, target, voSkill, effect));
  }

  /** The player aims at whom his cast has hit first. */
  lockOn(hits: readonly Aim[] | null | undefined): void {
    if (!this.skill.setLockTarget || !this.caster.isMainPlayer()) return;
    const units = hits?.filter(isUnit);
    if (!units?.length) return;
    fight.lock.setWeakLockTargetByHits(units, this.voSkill.cfgSkill?.atkRange ?? 0);
    this.skill.setLockTarget = false;
  }

  /** A bullet that jumps from one to the next. */
  onCatapult(report: SkillReport, caster: Unit, target: Aim | null): void {
    const { effect } = this;
    if (!effect || !target) return;
    const search = new SearchParam(caster);
    search.rangeArgs = FightUtils.getRangeWayBySkillEffect(caster, effect);
    search.origin = caster.position;
    search.unitType = RoleCamp.getOtherUnitType(caster.data.unitType);
    for (const bullet of RoleBullet.catapultBullet(effect.id, caster, target, this.skill, search) ?? []) {
      const aim = BulletManager.instance.getBullet(bullet.bullet)?.target;
      BattleReport.skill(report, aim ?? null, bullet);
    }
  }

  // Sub-effects

  checkHasSubEffect(): boolean {
    return this.subEffects.length > 0;
  }
  /** With a limit of n they happen n + 1 times. */
  checkSubEffectCountIsLimit(): boolean {
    const limit = this.effect?.subEffectTimes ?? 0;
    return limit > 0 && this.subEffectExcuteCount > limit;
  }
  createSubEffect(ids: readonly number[], caster: Unit, target: Aim | null, parentBulletAngle = 0): void {
    if (!ids.length || this.checkSubEffectCountIsLimit()) return;
    const { skill } = this;
    for (const id of ids) {
      const effect = CFG_SkillEffect.getOrNull(id);
      if (!effect) continue;
      const casting = skill.build(effect);
      casting.initEffect(id);
      this.subCastings.push(casting);
      if (!skill.checkTriggerConditions(id)) continue;
      const aim = this.aimOfSubEffect(effect, target, parentBulletAngle);
      casting.init(skill, caster, aim, this.chargeTime, this.castPoint, parentBulletAngle);
      casting.onStartCast();
      if (this.isOver) return;
    }
    this.subEffectExcuteCount++;
  }
  private aimOfSubEffect(effect: CFG_SkillEffect, target: Aim | null, angle: number): Aim | null {
    if (effect.dmgType === SkillDamageType.Bullet) {
      const follows = Number(FightCfgUtils.getSplitArgs(effect.effect)[3]) === HOMING;
      return follows || angle || !isUnit(target) ? target : target.getWorldAimingPoint();
    }
    return effect.selectType === SkillSelectType.InheritParentEffectPos ? this.target : target;
  }

  // What the ground shows before

  onSkillWarning(): void {
    const { effect, target, caster, skill } = this;
    const time = Number(FightCfgUtils.getSplitArgs(effect?.skillWarning)[1]);
    if (!effect || !target || !(time > 0)) return;
    const shape = FightUtils.getRangeWayBySkillEffect(caster, effect);
    if (shape[0] === SkillRangeWay.None) return;
    const { x, y } = isUnit(target) ? target.position : target;
    this.targetPoint = { x, y };
    const { bg, fill } = effect.warningTexture ?? {};
    this.clearSkillRange();
    this.skillRange = new SkillRange();
    this.skillRange.attach(this.skillRangeRootNode);
    this.skillRange.draw(
      originOf(effect, caster, this.targetPoint, this.castPoint, shape[5]),
      this.targetPoint,
      shape,
      time,
      0,
      this.chargeScale[0],
      bg && `${Bundles.SKILL_WARNING}${bg}`,
      fill && `${Bundles.SKILL_WARNING}${fill}`,
      effect.safe_area && new SearchSafeArea(effect.safe_area, skill.safeCenterPos),
    );
    framework.timer.once(time, this, this.clearSkillRange);
  }
  clearSkillRange(): void {
    this.skillRange?.clearDraw();
    this.skillRange?.destroy();
    this.skillRange = null;
  }
  /** How much a charge widens the shape, and the pictures. */
  get chargeScale(): readonly [range: number, effect: number] {
    const { charge = '', chargeEffect = '' } = this.voSkill.cfgSkill ?? {};
    return RoleSelector.getChargeScaleFactor(charge, chargeEffect, this.chargeTime);
  }

  // Pictures and sounds of the blow

  getAttackEffectId(effect: CFG_SkillEffect): number {
    return Number(effect.effect) || 0;
  }
  playerAttackEffect(): void {
    const { target, effect } = this;
    if (target && effect) this.playTargetModel(this.getAttackEffectId(effect), this.caster, target);
  }
  /** The pictures that a row of the looks has for its target, or exactly `at` a place. */
  playTargetModel(modelId: number, caster: Unit, target: Aim, angle = 0, at: Point | null = null): void {
    const model = modelId > 0 ? CFG_SkillModel.getOrNull(modelId) : null;
    if (!model?.targetModel || !UserController.getInstance().userInfo.isShowOtherEffect(this.caster)) return;
    const scale = at ? 1 : this.chargeScale[1];
    for (const entry of model.targetModel.split('|')) {
      const place = SkillEffectAdapter.create(
        entry.split('#'),
        caster,
        target,
        this.skill,
        this.effect,
        at ? [0, 0] : model.getOffset(1),
      );
      place.scaleX *= scale;
      place.scaleY *= scale;
      if (angle) place.angle = angle;
      if (at) Object.assign(place, { position: at, flipX: caster.isFaceLeft });
      const { effectId } = place;
      void SkillEffectPlayer.play(place).then((node) => {
        if (!node) return Logger.error('特效实例化出错:', effectId);
        if (this.isOver || this.caster.isDie()) node.destroy();
        else this.effectNodes.push(node);
      });
    }
  }
  stopPlayerAttackEffect(): void {
    for (const node of this.effectNodes.splice(0)) node.destroy();
  }

  playerSkillHitSound(struck: Aim): void {
    this.playHitSound(Number(this.effect?.effect), struck);
  }
  playHitSound(modelId: number, struck: Aim): void {
    const { hitSound } = (modelId > 0 && CFG_SkillModel.getOrNull(modelId)) || {};
    if (hitSound) SkillSoundManager.instance.playHit(this.caster, hitSound, struck);
  }

  // What a whole cast shares

  getDownPoints(): Point[] {
    return this.downPoints;
  }
  setDownPoints(points: Point[]): void {
    this.downPoints = points;
  }
  getRandomTargets(): VoSkill['targetList'] {
    return this.randomTargetList;
  }
  setRandomTargets(targets: VoSkill['targetList']): void {
    this.randomTargetList = targets;
  }

  // Its end

  /** Its own timers and pictures. What it has set off goes on until it's destroyed. */
  stop(): void {
    if (this.stopped || !this.skill) return;
    this.stopped = true;
    this.animator?.stop();
    this.animator?.reset();
    this.animator = null;
    framework.timer.clearAll(this);
    this.clearSkillRange();
    this.stopPlayerAttackEffect();
  }
  destroy(): void {
    this.stop();
    this.rangeRoot?.destroy();
    this.rangeRoot = null;
    for (const casting of this.subCastings.splice(0)) casting.destroy();
    this.srs.length = 0;
  }
}
