/*
 * Shows one casting: pictures and sound of the cast itself, then what each hit in the report does
 * to its target. init must come first, since the other methods read the skill, caster and target
 * it stores. Pictures are loaded asynchronously and join effectList only if the casting still
 * stands when they arrive. stop takes away the pictures and ends the caster's own moves, while
 * reset forgets the skill and cancels waiting sounds.
 */
import { App } from '../../../../../App';
import { CFG_StdBuff } from '../../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillEffect } from '../../../../../config/newCfg/skills/CFG_SkillEffect';
import { CFG_SkillModel } from '../../../../../config/newCfg/skills/CFG_SkillModel';
import type { Node } from '../../../../../engine/node/Node';
import type { Point } from '../../../../../engine/node/space';
import { framework } from '../../../../../framework/Framework';
import { Logger } from '../../../../../framework/log/Logger';
import { UserController } from '../../../../control/UserController';
import { FightUtils } from '../../../../skill/FightUtils';
import { SkillRangeWay } from '../../../../skill/SkillEnums';
import { isUnit } from '../../../../unit/base/IUnit';
import type { Unit } from '../../../../unit/base/Unit';
import { FightLogger } from '../../../../unit/fight/FightLogger';
import { SkillEvent } from '../../../../unit/fight/SkillEvent';
import { RoleEffect } from '../../common/RoleEffect';
import { SkillSoundManager } from '../../common/SkillSoundManager';
import {
  type Aim,
  EffectBuff,
  EffectBullet,
  EffectDamage,
  EffectDash,
  EffectMove,
  EffectPushBack,
  EffectRecovery,
  type SkillHit,
  type SkillReport,
} from '../../report/ISkillReport';
import { RoleAttack } from '../../report/RoleAttack';
import { completeMoveAt, moveUnit } from '../../shift/moveUnit';
import type { RoleShiftComp } from '../../shift/RoleShiftComp';
import type { Skill } from '../Skill';
import type { SkillNCasting } from '../SkillNCasting';
import { SkillEffectAdapter } from './SkillEffectAdapter';
import { SkillEffectPlayer } from './SkillEffectPlayer';
import { weaponOfSlot } from './weaponOfSlot';

/** Which measures of a shape its picture follows, in width and in length. */
const MEASURES: Readonly<Partial<Record<SkillRangeWay, readonly [x: number, y: number]>>> = {
  [SkillRangeWay.Circle]: [1, 1],
  [SkillRangeWay.Rect]: [1, 2],
  [SkillRangeWay.FanShaped]: [2, 2],
  [SkillRangeWay.MultiRect]: [3, 4],
  [SkillRangeWay.CenterPosRect]: [1, 2],
};

/**
 * Scales multiply those of the picture and alpha replaces its value. A missing angle leaves the
 * one chosen by the adapter.
 */
interface Look {
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly offset?: readonly [x: number, y: number];
  readonly alpha?: number;
  readonly angle?: number;
}

/** What is seen and heard of a casting. Whom it hits is decided elsewhere. */
export class SkillAnimator {
  /** What is shown now. */
  isr: SkillReport | null = null;
  /** Pictures that go when the casting ends. Some castings lead them. */
  readonly effectList: Node[] = [];
  /** Moves of the caster himself. */
  private readonly components: RoleShiftComp[] = [];
  private skill: Skill | null = null;
  private caster!: Unit;
  private effectId = 0;
  private target: Aim | null = null;
  private owner!: SkillNCasting;

  init(skill: Skill, caster: Unit, effectId: number, target: Aim | null, owner: SkillNCasting): void {
    // The keys must match the field names exactly. Renaming a field without its key here would not
    // be noticed by the type check.
    Object.assign(this, { skill, caster, effectId, target, owner });
  }

  private get effect(): CFG_SkillEffect | null {
    return CFG_SkillEffect.getOrNull(this.effectId);
  }
  /** The player may have hidden what others do. */
  private get isShown(): boolean {
    // Without a skill nothing counts as shown, so no picture starts after reset.
    const caster = this.skill?.caster;
    return !!caster && UserController.getInstance().userInfo.isShowOtherEffect(caster);
  }

  // The cast itself

  playChargeEffect(): void {
    this.playEffect(this.skill?.voSkill.cfgSkill?.chargeModel ?? '');
  }

  playPrecastEffect(_chargeTime: number, angle?: number): void {
    const { skill, caster, effect, owner } = this;
    // Effects of bullet type get no picture or sound from here.
    if (!skill || !caster.isValidUnit() || !this.isShown || !effect || effect.isBulletType()) return;
    const model = CFG_SkillModel.getOrNull(owner.getAttackEffectId(effect));
    if (!model) return;
    const [x, y] = this.getAtkRangeScale(effect);
    const { scale = 1, alpha = 255 } = this.weaponLook(skill);
    // Charge, weapon and reach are multiplied: a charge scale of 1.5, a weapon scale of 0.5 and a
    // reach grown twofold give 1.5.
    const size = owner.chargeScale[1] * scale;
    const look = { scaleX: size * x, scaleY: size * y, offset: model.getOffset(0), alpha };
    // An angle of 0 is treated like none, and the picture keeps its own.
    this.playEffect(this.ownPictures(model), angle ? { ...look, angle } : look);

    const { skillSound, soundDelay = 0 } = model;
    if (!skillSound || skill.voSkill.fromWeaponSlotIndex) return;
    // The timer is bound to this object, so that reset can cancel a sound that is still waiting.
    framework.timer.once(soundDelay, this, this.playSound, `skill/${skillSound}`);
  }
  private playSound(name: string): void {
    SkillSoundManager.instance.play(this.caster, name);
  }

  /** Some pictures only the caster sees, and some have a face of the player's hero. */
  private ownPictures({ selfModel, otherNotShow }: CFG_SkillModel): string {
    const { heroInfo } = UserController.getInstance();
    const isOwn = this.caster.data.handler === heroInfo.mainHeroHandle;
    // With otherNotShow at 1, the picture is left out unless the caster is the player's main hero.
    if (!selfModel || (otherNotShow === 1 && !isOwn)) return '';
    // The quotes are plain, so this looks for the literal placeholder in the table's text, and
    // only its first occurrence is replaced. Without a main hero the id is 0.
    return selfModel.replace('${heroId}', String(heroInfo.getMainHero()?.idExcel ?? 0));
  }
  /** Casts of a weapon that floats beside the hero are smaller and paler. */
  private weaponLook({ voSkill, caster }: Skill): { readonly scale?: number; readonly alpha?: number } {
    const item = weaponOfSlot(caster, voSkill.fromWeaponSlotIndex);
    // A weapon without values of its own counts as full size and full alpha.
    return item ? { scale: item.fbWeaponSkillScale ?? 1, alpha: item.fbWeaponSkillAlpha ?? 255 } : {};
  }

  /** A caster who reaches farther has larger pictures. */
  getAtkRangeScale(effect: CFG_SkillEffect): readonly [x: number, y: number] {
    // The first entry of a range is its shape, the later ones its measures. A rectangle of 100 by
    // 200 that has grown to 100 by 300 gives [1, 1.5].
    const before = effect.getRangeWay();
    const after = FightUtils.getRangeWayBySkillEffect(this.caster, effect);
    // A measure that is zero or missing in the table cannot be divided by, so it counts as not
    // grown.
    const grown = (measure: number): number => (before[measure] ? after[measure]! / before[measure] : 1);
    // A shape without an entry in MEASURES yields 0 here and so keeps its scale of 1.
    const [x, y] = MEASURES[after[0]] ?? [0, 0];
    return x ? [grown(x), grown(y)] : [1, 1];
  }

  /** Pictures as the tables list them, divided by "|". */
  playEffect(list: string, { scaleX = 1, scaleY = 1, offset, alpha = 255, angle }: Look = {}): void {
    const { skill, caster } = this;
    // A list of fewer than two characters means no picture, which is how a missing charge model
    // ends.
    if (list.length < 2 || !skill || !this.isShown) return;
    // An entry such as "a#1|b" makes two pictures, the second with the default layer, direction
    // and seat.
    for (const entry of list.split('|')) {
      const picture = SkillEffectAdapter.create(entry.split('#'), caster, this.target, skill, this.effect, offset);
      picture.scaleX *= scaleX;
      picture.scaleY *= scaleY;
      picture.alpha = alpha;
      if (angle) picture.angle = angle;
      // The node arrives later, when the casting may be over, so keep checks the state again at
      // that moment.
      void SkillEffectPlayer.play(picture).then((node) => this.keep(node, picture.effectId));
    }
  }
  private keep(node: Node | null, path: string): void {
    if (!node) return Logger.error('特效实例化出错:', path);
    const { skill } = this;
    // A late picture is destroyed if the skill is gone or the caster has died, unless the skill
    // goes on after death by stillExcute. Once in the list after stop had run, it would stay on
    // the screen.
    if (!skill || skill.destroyed || (this.caster.isDie() && !skill.voSkill.cfgSkill?.stillExcute)) {
      node.destroy();
      return;
    }
    // The node joins the list before the event goes out, so a listener that stops the casting
    // removes this one too.
    this.effectList.push(node);
    App.EventManager.emitEvent(SkillEvent.SKILL_EFFECT_PLAYED, node);
  }

  // What it does to others

  casting(): void {
    FightLogger.log(() => `【${this.skill?.voSkill.cfgSkill?.name}】瞬发受击动画`);
    this.onAttackBack();
  }
  onAttackBack(): void {
    for (const hit of this.isr?.hits ?? []) this.onRoleHit(hit);
  }

  onRoleHit({ target, effect }: SkillHit): void {
    // Bullets are handled before the target is checked, because they do not need a unit as target.
    // Everything below does.
    if (effect instanceof EffectBullet) return RoleAttack.bullet(effect);
    if (!isUnit(target)) return;
    const row = effect.effectCfg;
    if (effect instanceof EffectDamage) {
      // The dead show no reaction and no picture.
      if (target.isDie()) return;
      if (effect.playHitAni) target.beHitEffect();
      target.onBeAttack(effect.playHitAni);
      if (row) void RoleEffect.skill(target, row, { caster: effect.caster, shakes: effect.isShakeScreen });
    } else if (effect instanceof EffectRecovery) {
      if (row) void RoleEffect.skill(target, row);
    } else if (effect instanceof EffectBuff) {
      void RoleEffect.buffHit(target, CFG_StdBuff.getOrNull(effect.buffId), this.caster);
    } else if (effect instanceof EffectMove || effect instanceof EffectDash || effect instanceof EffectPushBack) {
      const move = moveUnit(target, effect, (end) => this.onChargeComplete(end));
      // Only the caster's own moves are kept, so stop does not interrupt those of other units.
      if (target === this.caster) this.components.push(move);
    }
  }

  /** He stands where the server expects him. */
  onChargeComplete(end?: Point): void {
    // Without an end point, or for a caster who is not the main player, nothing is completed.
    if (end && this.caster.isMainPlayer()) completeMoveAt(this.caster, end);
  }

  // Its end

  stop(): void {
    // The array is emptied in place, so whoever holds effectList sees it empty too and a second
    // stop does nothing.
    for (const node of this.effectList.splice(0)) node.destroy();
    for (const move of this.components.splice(0)) if (move.isValid) move.stop();
  }
  reset(): void {
    // Pictures and moves are not touched here, so stop has to be called for them.
    this.skill = this.target = this.isr = null;
    framework.timer.clearAll(this);
  }
}
