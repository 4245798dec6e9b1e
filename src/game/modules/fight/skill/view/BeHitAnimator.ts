/*
 * Queues the effects reported for one unit and plays them together when checkAndRunBeHitReport is
 * called. The class of an effect decides whether it becomes a blow, a picture, a pull or a flash.
 * Pulls and flashes run as components on the unit's node and are remembered, so that stop can end
 * them. While they move the main player, they also rewrite the hero's movement target.
 */
import { CFG_StdBuff } from '../../../../../config/autoCFG/ConfigInterface';
import type { Point } from '../../../../../engine/node/space';
import { Logger } from '../../../../../framework/log/Logger';
import { SkillDamageType } from '../../../../skill/SkillEnums';
import type { MyPlayer } from '../../../../unit/actor/player/MyPlayer';
import type { Unit } from '../../../../unit/base/Unit';
import type { BeHitReport, BeHitAnimator as Hits } from '../../../../unit/fight/fight';
import { HeroManager } from '../../../../unit/team/HeroManager';
import { RoleEffect } from '../../common/RoleEffect';
import { EffectBuff, EffectDamage, EffectFlash, EffectMove, EffectRecovery } from '../../report/ISkillReport';
import { RoleFlashComp } from '../../shift/RoleFlashComp';
import { RoleMoveComp } from '../../shift/RoleMoveComp';
import type { RoleShiftComp } from '../../shift/RoleShiftComp';

/** What the server has done to a unit, shown in its next frame. */
export class BeHitAnimator implements Hits {
  private beHits: BeHitReport[] = [];
  private components: RoleShiftComp[] = [];
  private isGone = false;

  constructor(private readonly target: Unit) {}

  addBeHitReport(report: BeHitReport): void {
    // Nothing sets the flag back, so after clear every later report is dropped.
    if (!this.isGone) this.beHits.push(report);
  }
  checkAndRunBeHitReport(): void {
    if (!this.beHits.length) return;
    // The queue is swapped before the loop, so a report added while these play waits for the next
    // call.
    const hits = this.beHits;
    this.beHits = [];
    for (const { effect } of hits) this.onRoleBeHit(effect);
  }

  private onRoleBeHit(effect: object): void {
    const { target } = this;
    if (effect instanceof EffectDamage) this.showBlow(effect);
    else if (effect instanceof EffectRecovery) {
      if (effect.effectCfg) void RoleEffect.skill(target, effect.effectCfg);
    } else if (effect instanceof EffectBuff) void RoleEffect.buffHit(target, CFG_StdBuff.getOrNull(effect.buffId));
    else if (effect instanceof EffectMove) this.pull(effect);
    else if (effect instanceof EffectFlash) this.flash(effect);
  }

  private showBlow({ playHitAni, effectCfg, caster }: EffectDamage): void {
    const { target } = this;
    // The unit may have died between the report and this call, and then neither reaction nor
    // picture is shown.
    if (target.isDie()) return;
    if (playHitAni) target.beHitEffect();
    target.onBeAttack(playHitAni);
    if (effectCfg?.dmgType === SkillDamageType.Bullet) void RoleEffect.bulletHitEffect(effectCfg, target);
    else if (effectCfg) void RoleEffect.skill(target, effectCfg, { caster });
  }

  private pull({ time, dir, v0: v, targetDistance, targetPos, sendMove }: EffectMove): void {
    // This must come before the new component is added, because the lookup goes by type and could
    // not tell the two apart afterwards.
    this.checkRemoveMoveComp();
    const move = this.target.node.addComponent(RoleMoveComp);
    Object.assign(move, { time, dir, v, targetDistance, targetPos });
    move.updateCallBack = (_from, to) => this.onMoveUpdate(to, sendMove);
    move.callback = () => {
      // A hero with a target left finishes his movement here, unless he is being steered.
      if (this.hero?.movementController.nextTarget && !HeroManager.instance.isSteered)
        this.hero.movementController.completeMovement();
    };
    this.keep(move);
  }
  private flash({ time, dir, v, targetPos }: EffectFlash): void {
    if (time <= 0 && targetPos) this.target.setPosition(targetPos);
    const running = this.target.node.getComponent(RoleFlashComp);
    if (running) Logger.error('已经存在闪现组件');
    // A running flash is taken over with new values and callbacks, and only a fresh one joins the
    // list.
    const move = running ?? this.target.node.addComponent(RoleFlashComp);
    Object.assign(move, { time, dir, v });
    move.updateCallBack = (_from, to) => this.onMoveUpdate(to, false);
    move.callback = () => {
      const controller = this.hero?.movementController;
      if (!controller) return;
      // The goal becomes the place where the hero now stands, so completing the movement does not
      // lead him to an older one.
      controller.nextTarget = this.target.position;
      controller.completeMovement();
    };
    if (!running) this.keep(move);
  }
  /** To end it when the unit dies. */
  private keep(move: RoleShiftComp): void {
    // Ended moves are dropped at each addition: with two ended and one running, the list holds two
    // afterwards.
    this.components = [...this.components.filter(({ isValid }) => isValid), move];
  }

  /** Only the player's own hero has a way that must not be lost. */
  private get hero(): MyPlayer | null {
    return this.target.isMainPlayer() ? (this.target as MyPlayer) : null;
  }
  private onMoveUpdate(to: Point, isSent: boolean): void {
    const { hero } = this;
    if (!hero) return;
    hero.movementController.nextTarget = { x: to.x, y: to.y };
    if (isSent) hero.sendMovementSync();
  }

  /** Nobody is pulled in two directions. */
  checkRemoveMoveComp(): void {
    this.target.node.getComponent(RoleMoveComp)?.stop();
  }
  stop(): void {
    // The list is emptied before the first stop, so a callback that comes back here finds nothing
    // to end twice.
    for (const move of this.components.splice(0)) if (move.isValid) move.stop();
  }
  clear(): void {
    // Running moves are untouched by this; only stop ends them.
    this.isGone = true;
    this.beHits = [];
  }
}
