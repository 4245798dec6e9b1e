/*
 * Keeps the handlers of two targets, a strong one that is set outright and a weak one that follows
 * the hero's hits; where both are set, the strong one counts. Changes to either go through mark(),
 * which moves the ring, while showBar() and closeBar() keep the health bar of a boss in step.
 * updateLockTargetState() and onEntityDisappear() drop targets that are dead or gone, and the weak
 * one also when it is too old or too far away.
 */
import { App } from '../../../../App';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { ViewId } from '../../../../config/ViewConst';
import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { FightUtils } from '../../../skill/FightUtils';
import type { VoSkill } from '../../../skill/VoSkill';
import type { Unit } from '../../../unit/base/Unit';
import type { LockTarget } from '../../../unit/fight/fight';
import { VoMonster } from '../../../unit/VoMonster';
import { DetectionCircle } from '../search/DetectionCircle';
import { middleOf } from '../search/middleOf';
import { RoleSelector } from '../search/RoleSelector';

/** Milliseconds after which a target is forgotten that isn't hit any more. */
const DURATION = 20_000;

/**
 * An empty handler, a missing map and an unknown entity all come out as null, so callers need just
 * one check.
 */
const unitOf = (handler: string | null): Unit | null =>
  (handler && MapManager.curMap?.getEntityByHandle(handler)) || null;
export const isAlive = (unit: Unit | null | undefined): unit is Unit => !!unit?.isValidUnit() && !unit.isDie();
const isBoss = (unit: Unit | null): boolean => unit?.data instanceof VoMonster && unit.data.isBoss;

/** Whom the player aims at: the one he has chosen, or else the one whom his hero has just hit. */
export class LockTargetController implements LockTarget {
  static readonly instance = new LockTargetController();
  /** The player's choice. */
  strongLockTargetHandlerId: string | null = null;
  weakLockTargetHandlerId: string | null = null;
  /**
   * Server time in milliseconds at which the weak target was last set or hit again; 0 once it is
   * cleared.
   */
  private lastSetWeakLockTargetTime = 0;
  /** Who is marked, and whose health is shown. */
  private shown: Unit | null = null;
  private barOf: Unit | null = null;

  getLockTargetHandlerId(): string | null {
    return this.strongLockTargetHandlerId ?? this.weakLockTargetHandlerId;
  }
  /** Nothing if he is gone. */
  get target(): Unit | null {
    const unit = unitOf(this.getLockTargetHandlerId());
    return isAlive(unit) ? unit : null;
  }

  setStrongLockTarget(handler: string): void {
    const { strongLockTargetHandlerId: before } = this;
    this.strongLockTargetHandlerId = handler;
    this.mark();
    // Beside a common monster the bar of a boss whom he fights stays.
    if (isBoss(unitOf(handler)) || (before && before !== handler)) this.showBar(handler);
  }
  clearStrongLockTarget(): void {
    this.strongLockTargetHandlerId = null;
    this.mark();
    // A bar that is open passes to the weak target. If that one is no boss, or there is none,
    // showBar() just closes it.
    if (App.ViewManager.isOpened(ViewId.TARGET_HP_BAR)) this.showBar(this.weakLockTargetHandlerId);
  }
  setWeakLockTarget(handler: string): void {
    if (!handler) return;
    this.weakLockTargetHandlerId = handler;
    this.lastSetWeakLockTargetTime = App.TimeManager.serverTimeMs;
    this.mark();
    if (!this.strongLockTargetHandlerId) this.showBar(handler);
  }
  clearWeakLockTarget(): void {
    this.weakLockTargetHandlerId = null;
    this.lastSetWeakLockTargetTime = 0;
    this.mark();
    // While a strong target is set the bar may belong to it, so it is left alone.
    if (!this.strongLockTargetHandlerId) this.closeBar();
  }

  /** A ring under him. */
  private mark(): void {
    const unit = unitOf(this.getLockTargetHandlerId());
    const { shown } = this;
    // Compares units, not handlers: when the choice falls on the unit that is already the weak
    // target, its ring stays untouched.
    if (shown === unit) return;
    this.shown = unit;
    // The unit that loses the ring may have left the map by now, hence the check before it is
    // called.
    if (shown?.isValidUnit()) shown.showLockTargetComp(false);
    unit?.showLockTargetComp(true);
  }

  // The health of a boss, at the top of the screen

  private showBar(handler: string | null): void {
    const unit = unitOf(handler);
    if (unit && this.barOf === unit && App.ViewManager.isOpened(ViewId.TARGET_HP_BAR)) return;
    // Closing comes before the checks, so a switch to somebody who gets no bar still takes the old
    // one away.
    this.closeBar();
    if (!unit || !isBoss(unit) || MapManager.curMap?.rules.replacesTargetBar) return;
    this.barOf = unit;
    App.ViewManager.show(ViewId.TARGET_HP_BAR, { target: unit.node }, { layer: App.gameScene?.underLayer });
  }
  private closeBar(): void {
    this.barOf = null;
    if (App.ViewManager.isOpened(ViewId.TARGET_HP_BAR)) App.ViewManager.closeByUri(ViewId.TARGET_HP_BAR);
  }

  /** Whether a circle around a place touches him. */
  checkLockTargetIsInVaildDistance(distance: number, place: Point, handler = this.getLockTargetHandlerId()): boolean {
    const unit = unitOf(handler);
    return !!unit && DetectionCircle.isCircle(unit.getCollisionBox(), distance, place);
  }
  getTargetWithin(player: Unit, { cfgSkill }: VoSkill): Unit | null {
    const reach = cfgSkill ? FightUtils.getAttackRangeByCfg(player, cfgSkill) : 0;
    return this.checkLockTargetIsInVaildDistance(reach, middleOf(player)) ? this.target : null;
  }

  /**
   * Keeps the present target if it is among the units hit and still in reach. Otherwise the best
   * of the others becomes the weak target, though a strong one goes on taking precedence over it.
   */
  setWeakLockTargetByHits(units: readonly Unit[], distance: number): void {
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero || !units.length) return;
    const origin = middleOf(hero);
    const handler = this.getLockTargetHandlerId();
    const isHit = units.some(({ data }) => data.handler === handler);
    if (isHit && this.checkLockTargetIsInVaildDistance(distance, origin)) {
      // Only the weak target ages, so only its time needs renewing.
      if (handler === this.weakLockTargetHandlerId) this.lastSetWeakLockTargetTime = App.TimeManager.serverTimeMs;
      return;
    }
    const others = units.filter((unit) => isAlive(unit) && unit !== hero);
    const { priorityTargetArr, priorityTarget } = App.UserController.userInfo;
    // If the sorting yields nobody, the first living unit hit is taken. If there is none besides
    // the hero, the weak target stays as it was.
    const [first = others[0]] = RoleSelector.sortUnitsByPriorityTarget(
      others,
      priorityTargetArr,
      priorityTarget,
      origin,
    );
    if (first) this.setWeakLockTarget(first.data.handler);
  }

  /** A hero who stands still keeps his target, however far away. */
  updateLockTargetState(player: Unit, distance: number): void {
    const { weakLockTargetHandlerId: weak, strongLockTargetHandlerId: strong } = this;
    if (weak) {
      const duration = Number(CFGGlobalDefine.getByKey('lock_target_duration')) || DURATION;
      // With the default of 20,000, a target last hit at 50,000 is kept up to 70,000 and dropped
      // from 70,001 on.
      const isOld = this.lastSetWeakLockTargetTime + duration < App.TimeManager.serverTimeMs;
      // The weak handler is passed on purpose: by default the distance to the strong target would
      // be measured.
      const isFar = player.isMoving() && !this.checkLockTargetIsInVaildDistance(distance, middleOf(player), weak);
      if (isOld || isFar || !isAlive(unitOf(weak))) this.clearWeakLockTarget();
    }
    if (strong && !isAlive(unitOf(strong))) this.clearStrongLockTarget();
  }

  onEntityDisappear(handler: string): void {
    // One unit can be both targets, so both handlers are compared.
    if (handler === this.strongLockTargetHandlerId) this.clearStrongLockTarget();
    if (handler === this.weakLockTargetHandlerId) this.clearWeakLockTarget();
  }
}
