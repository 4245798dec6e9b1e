/*
 * Turns one finger on a skill button into a cast. onStart checks the skill and claims the press,
 * onMove keeps direction and distance, and onEnd, or update once a charge is full, calls release,
 * which finds a target and hands over to castSkill. As long as finger isn't null, this button owns
 * the stick and the range that all buttons share. Each way out of a press ends in reset, which
 * gives them back; drop first discards a charge, and breakOff also stops what the hero is doing.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { MapEvent } from '../../../../config/MapEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Point } from '../../../../engine/node/space';
import { listen, type Touch } from '../../../../engine/touch/listen';
import { placeIn } from '../../../../engine/touch/Touches';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import { TIPS_TYPE } from '../../../../manager/global/costs';
import { GameController } from '../../../control/GameController';
import { MapManager } from '../../../map/MapManager';
import { FightCfgUtils } from '../../../skill/FightCfgUtils';
import { FightUtils } from '../../../skill/FightUtils';
import type { VoSkill } from '../../../skill/VoSkill';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import { FightLogger } from '../../../unit/fight/FightLogger';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import { HeroManager } from '../../../unit/team/HeroManager';
import type { Joystick } from '../../commonComp/fights/Joystick';
import { AutoAttackController } from '../auto/AutoAttackController';
import { castSkill, dismount, towards } from '../auto/castSkill';
import { LockTargetController } from '../auto/LockTargetController';
import { isPressing, press, release } from '../auto/pressing';
import type { Aim } from '../report/ISkillReport';
import { middleOf } from '../search/middleOf';
import { RoleSelector } from '../search/RoleSelector';
import { hasEnough } from '../skill/consume';
import type { Skill } from '../skill/Skill';
import { SkillManager } from '../skill/SkillManager';
import type { NodeSkillRange } from './NodeSkillRange';
import { SkillFace } from './SkillFace';

/** Pixels that a finger may move without aiming. */
const ACTIVATE_THRESHOLD = 5;
/** A finger that rests so long sees where the skill would go. */
const HOLD = 1000;
/**
 * Milliseconds between two hints about missing mana.
 */
const MANA_TIP_PAUSE = 3000;
/**
 * Compared by identity: direction is this very object until the finger has moved far enough.
 */
const NOWHERE: Point = { x: 0, y: 0 };
/** Pages of the skill book, by place. */
const PAGES = [0, 0, 1, 1, 3];

/**
 * Types the data with which SKILL_PAGE is opened, as onRefused does.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SKILL_PAGE]: { readonly page: number; readonly index: number };
  }
}

/** What all buttons of the bar share: one of them is pressed at a time. */
export interface AimTools {
  /** Follows the finger. */
  readonly stick: Joystick;
  readonly range: NodeSkillRange | null;
  showCancleSkillArea(isShown: boolean): void;
}

/** A button of the skill bar. A tap casts at whoever is near; who drags aims, and lets go to cast. */
export class SkillBtn extends SkillFace {
  /**
   * Has to be set before the first touch, since onStart uses it unchecked.
   */
  tools!: AimTools;
  /**
   * The touch that holds this button, or null. Other fingers are ignored meanwhile.
   */
  private finger: number | null = null;
  private begin = NOWHERE;
  /** Of length 1 as soon as the finger has moved, and how far it has, up to the length of the stick. */
  private direction = NOWHERE;
  private pull = 0;
  /** Server time. 0 without a charge. */
  private chargeStart = 0;
  /**
   * Kept so that drop can end it. It may be null although chargeStart is set.
   */
  private charge: Skill | null = null;

  protected override onLoad(): void {
    listen(this.node, 'start', (touch) => this.onStart(touch));
    listen(this.node, 'move', (touch) => this.onMove(touch));
    listen(this.node, 'end', (touch) => this.onEnd(touch));
    // Who has aimed lets go somewhere beside the button.
    listen(this.node, 'cancel', (touch) => this.onEnd(touch));
    // The buttons all listen, but only the one under a finger has something to break off.
    this.listen(SkillEvent.SKILL_HIT_STOP_CHARGE, () => this.finger !== null && this.breakOff());
    this.listen(GameEvent.UNIT_DIE, (unit) => unit.isMainPlayer() && this.reset());
    // The hero who aimed has gone: by a portal, or because the connection broke.
    this.listen(MapEvent.Map_INIT_COMPLETE, this.reset);
    App.ViewManager.behind.add(this.onBehind);
  }
  /** The bar is hidden under the player's finger, … */
  protected override onDisable(): void {
    if (this.finger !== null) this.drop();
  }
  /** … or a full screen opens over it. */
  private readonly onBehind = (isShown: boolean): void => {
    if (!isShown) this.onDisable();
  };

  protected override onDestroy(): void {
    // The set belongs to the view manager, so the callback would stay there after the button is
    // gone.
    App.ViewManager.behind.delete(this.onBehind);
  }

  private get hero(): MyPlayer | null {
    // A dead hero counts as none, which makes the touch handlers give up.
    const hero = MapManager.curMap?.mainPlayer;
    return hero && !hero.isDie() ? hero : null;
  }
  /**
   * First the time at which the skill goes off by itself, then the least time it needs. With 3000
   * and 500, letting go after 300 casts nothing, after 1200 it casts, and at 3000 update casts
   * without waiting for the finger.
   */
  private get chargeTimes(): readonly number[] {
    return FightCfgUtils.getSplitArgs(this.skill?.cfgSkill?.charge).map(Number);
  }

  // Pressing

  private onStart(touch: Touch): void {
    // Done before the checks, so even a refused touch ends the guide.
    if (this.guide.active)
      App.EventManager.emitEvent(GameEvent.SKILL_BAR_SHOW_GUIDE, { obj: this.node.name, showGuide: false });
    const { hero, skill } = this;
    if (!hero || !skill || !this.canPress(hero, skill)) return;
    const { stick } = this.tools;
    this.finger = touch.id;
    const begin = { x: touch.startX, y: touch.startY };
    // Measured in the button's own space, like the points in onMove that it is subtracted from.
    this.begin = placeIn(this.node, begin);
    // From now on canPress refuses the other buttons, until reset releases it.
    press(this);
    stick.show();
    stick.setStartPoint(placeIn(stick.node.parent!, begin));
    stick.resetCursor();
    dismount(hero);
    this.startCharge(hero, skill);
    AutoAttackController.instance.takeOver(true);
    // Moving shows the range sooner. The timer has to be cleared in reset, or a short tap would
    // bring up the range after the cast.
    framework.timer.once(HOLD, this, this.showRange);
    App.EventManager.emitEvent(SkillEvent.SKILL_PRESS, touch, 'start');
  }

  private canPress(hero: MyPlayer, skill: VoSkill): boolean {
    const gate = SkillManager.instance;
    if (this.isNotCanUseSkill || isPressing() || !gate.checkFBLimitUseSkillTimes(skill, true)) return false;
    // cdTime is the server time at which the skill is ready: with 5000 it is refused at 4999 and
    // allowed at 5000.
    if (!gate.canUseSkill || this.checkIsDisableSkill() || skill.cdTime > App.TimeManager.serverTimeMs) return false;
    if (hero.skillLearned.checkIsInCommonUseSkillCD(skill)) return false;
    if (this.isShort(skill)) return false;
    return gate.checkUseSkillConditions(skill, true) && !GameController.instance.checkSecretRealmAutoExcute(true);
  }
  /** The player hears what he lacks. */
  private isShort({ cfgSkill }: VoSkill): boolean {
    const cost = cfgSkill?.consume?.find((one) => !hasEnough(one));
    if (!cost) return false;
    // Asked a second time with a tip type, for the sake of the hint.
    if (cost.type !== Prop.CREATURE_MP) return !hasEnough(cost, TIPS_TYPE.default);
    const gate = SkillManager.instance;
    const now = App.TimeManager.serverTimeMs;
    // The time lies in the shared manager, so the pause holds for all buttons. After a hint at
    // 10000, taps before 13000 are refused without a word.
    if (gate.lastShowMpNotEnoughTime > now) return true;
    gate.lastShowMpNotEnoughTime = now + MANA_TIP_PAUSE;
    App.showTip(App.getLanCustom('mp_not_enough'));
    return true;
  }

  private onMove(touch: Touch): void {
    const { hero, skill, finger } = this;
    const gate = SkillManager.instance;
    if (touch.id !== finger || !skill || !gate.canUseSkill) return;
    if (!skill.cfgSkill?.ignore_denyuse && gate.getIsDeBuffDisableSkill()) return;
    if (!hero) return this.reset();
    const { x, y } = placeIn(this.node, touch);
    const [dx, dy] = [x - this.begin.x, y - this.begin.y];
    const length = Math.hypot(dx, dy);
    const { stick } = this.tools;
    // Past the stick's length only the direction counts: with a maximum of 80, a finger 120 away
    // pulls 80, which is a share of 1.
    this.pull = Math.min(length, stick.maxLength);
    // Near the start the last direction stays, as a few pixels say little about where the finger
    // points and a length of 0 couldn't be divided by.
    if (length > ACTIVATE_THRESHOLD) this.direction = { x: dx / length, y: dy / length };
    stick.cursor.setPosition(this.direction.x * this.pull, this.direction.y * this.pull);
    this.showRange();
    if (this.isAimed) hero.onSkillDirectionUpdate(this.direction, undefined, true);
    App.EventManager.emitEvent(SkillEvent.SKILL_PRESS, touch, 'move', this.direction);
  }
  /**
   * A finger that was dragged out and brought back to within 5 pixels counts as a tap again,
   * though direction still holds its last value.
   */
  private get isAimed(): boolean {
    return this.pull > ACTIVATE_THRESHOLD;
  }
  /** Until the finger has moved, it lies where the hero looks. */
  private showRange(): void {
    const { hero, skill, direction, tools } = this;
    if (!hero || !skill) return;
    const way = direction === NOWHERE ? this.ahead(hero) : direction;
    tools.range?.updateSkillRange(skill, way, this.pull / tools.stick.maxLength);
  }

  private onEnd(touch: Touch): void {
    const { skill, hero, finger } = this;
    // The touch was refused at the start, or its press is already over, for example because a full
    // charge went off.
    if (finger === null) return this.onRefused();
    if (touch.id !== finger) return;
    App.EventManager.emitEvent(SkillEvent.SKILL_PRESS, touch, 'end');
    const gate = SkillManager.instance;
    // Read and cleared before any return below, so that a cancel can't carry over to the next
    // press.
    const isCancelled = gate.cancleCurSkill;
    gate.cancleCurSkill = false;
    if (!hero || !skill || !gate.canUseSkill || this.isNotCanUseSkill || this.checkIsDisableSkill()) return this.drop();
    // With a charge only that is given up; without one, breakOff stops whatever skill the hero has
    // under way.
    if (isCancelled) return this.charge ? this.drop() : this.breakOff();
    const charged = this.chargeStart ? App.TimeManager.serverTimeMs - this.chargeStart : 0;
    // A skill without a charge has chargeStart 0 and skips this.
    if (this.chargeStart && charged < (this.chargeTimes[1] ?? 0)) {
      Logger.log('蓄力时间不足', skill.skillId);
      return this.drop();
    }
    this.release(hero, skill, charged);
  }

  /** A tap that pressed nothing. */
  private onRefused(): void {
    if (this.isNotCanUseSkill) return App.showTip('不能在该场景使用此技能');
    // An empty place leads to the skill book: place 2 opens index 1, and a place beyond the table
    // index 0.
    if (!this.skill && this.isNotWear)
      App.ViewManager.show(ViewId.SKILL_PAGE, { page: 0, index: PAGES[this.place] ?? 0 });
  }

  // Charging

  private startCharge(hero: MyPlayer, skill: VoSkill): void {
    // Fewer than two times means that the skill isn't charged.
    if (this.chargeTimes.length < 2) return;
    this.charge = hero.chargeSkill(skill) as Skill | null;
    this.chargeStart = App.TimeManager.serverTimeMs;
    App.EventManager.emitEvent(SkillEvent.SKILL_START_CHARGE, skill);
  }
  protected override update(): void {
    super.update();
    const { hero, skill, chargeStart } = this;
    if (!chargeStart || !hero || !skill) return;
    const charged = App.TimeManager.serverTimeMs - chargeStart;
    // Happens once per press, since reset puts chargeStart back to 0. When the finger lifts later,
    // onEnd finds none and casts nothing.
    if (charged >= (this.chargeTimes[0] ?? 0)) this.release(hero, skill, charged);
  }

  // Casting

  /** A skill that needs somebody is cast at nobody else. */
  private release(hero: MyPlayer, skill: VoSkill, chargeTime: number): void {
    const picked = skill.isLockTargetSkill() ? this.pick(hero, skill) : null;
    if (skill.isLockTargetSkill() && !picked) return this.drop();
    // Comes before findTarget, which asks the same controller for the locked target.
    if (picked) LockTargetController.instance.setWeakLockTarget(picked.data.handler);
    const { direction, isAimed, pull } = this;
    const share = pull / this.tools.stick.maxLength;
    // An aimed skill without a picked unit goes to the place under the finger; in other cases
    // findTarget decides.
    const target =
      isAimed && !picked ? this.placeAt(hero, skill, direction, share) : this.findTarget(hero, skill, picked);
    const pointed = isAimed ? direction : this.ahead(hero);
    // A unit as the target overrules the finger, so the hero turns to whoever he hits. A mere
    // place keeps the aimed direction, or for a tap the way ahead.
    const way = isUnit(target) ? towards(hero.position, middleOf(target)) : pointed;
    FightLogger.log(() => `技能释放 ${skill.skillId} 方向: ${way.x} ${way.y} 距离百分比: ${share}`);
    const isChargeSkill = this.chargeStart > 0;
    // Forgotten before the cast, so that a drop set off by it wouldn't end this charge as a
    // cancelled one.
    this.charge = null;
    castSkill(hero, skill, target, way, { isChargeSkill, chargeTime });
    this.flash();
    this.reset();
  }

  /** Under the finger's aim, or for a tap whoever is near. */
  private pick(hero: MyPlayer, skill: VoSkill): Unit | null {
    const aimed = this.tools.range?.tempSelectTarget ?? null;
    // An aimed unit that doesn't suit the skill ends the choice; nobody else is searched for in
    // its place.
    if (aimed?.isValidUnit() && !aimed.isDie())
      return RoleSelector.lockTargetSkillCanSelectUnit(aimed, skill, hero, true) ? aimed : null;
    // Dragged out, but nobody lies under the aim: no replacement from nearby and no hint.
    if (this.pull >= ACTIVATE_THRESHOLD) return null;
    const isFriendly = skill.getSelectTypeIsSelfOrFirend() && skill.cfgSkill!.isPreSelectFriend();
    const near = this.search(hero, skill, isFriendly).find((unit) =>
      RoleSelector.lockTargetSkillCanSelectUnit(unit, skill, hero),
    );
    if (!near) App.showTip('附近没有适合的目标，无法释放技能。');
    return near ?? null;
  }
  private search(hero: MyPlayer, skill: VoSkill, isFriendly: boolean): readonly Unit[] {
    const row = skill.cfgSkill!;
    const param = isFriendly
      ? hero.getSearchFriendParam(FightUtils.getAttackRangeByCfg(hero, row), row.preSelectType)
      : hero.getSearchEnemyParam(skill.skillId, skill.skillLv);
    return (param && RoleSelector.search(param)) ?? [];
  }

  /** A friend if the skill picks one, else his target if it's near, else the first enemy, else the air before him. */
  private findTarget(hero: MyPlayer, skill: VoSkill, picked: Unit | null): Aim {
    const row = skill.cfgSkill!;
    const picksFriend = row.isPreSelectFriend();
    const locked = LockTargetController.instance.getTargetWithin(hero, skill);
    if (picked) {
      // Someone locked and within reach goes before the picked one if the skill may select him.
      // Only a tap with a skill that picks friends keeps the picked one regardless.
      if (!locked || (picksFriend && !this.isAimed)) return picked;
      return RoleSelector.lockTargetSkillCanSelectUnit(locked, skill, hero) ? locked : picked;
    }
    // The share of 0 matters with selectPoint: the place is then the hero's own middle. Without
    // it, the place lies the full reach ahead.
    const air = this.placeAt(hero, skill, this.ahead(hero), 0);
    if (skill.getSelectTypeIsSelfOrFirend() && !row.preSelectType) return air;
    // A function, so that the search only runs when its result is needed: at once for friends, and
    // for enemies only without a locked target.
    const first = (): Unit | undefined => this.search(hero, skill, picksFriend)[0];
    return (picksFriend ? (first() ?? locked) : (locked ?? first())) ?? air;
  }
  private ahead(hero: MyPlayer): Point {
    // A movement stick pushed by 0.1 or less counts as resting, and the way he faces is taken.
    const { joyMoveDir } = HeroManager.instance;
    return Math.hypot(joyMoveDir.x, joyMoveDir.y) > 0.1 ? joyMoveDir : hero.getFacingDirection2D();
  }
  private placeAt(hero: MyPlayer, { cfgSkill }: VoSkill, { x, y }: Point, share: number): Point {
    // With selectPoint the finger sets the distance: a reach of 300 and a share of 0.5 give 150.
    // Without it, the distance is the full 300 whatever the share.
    const reach = FightUtils.getAttackRangeByCfg(hero, cfgSkill!) * (cfgSkill!.selectPoint ? share : 1);
    const from = middleOf(hero);
    return { x: from.x + x * reach, y: from.y + y * reach };
  }

  // The end

  /** With the press ends whatever the hero has begun, but for what goes on by itself. */
  private breakOff(): void {
    const { hero } = this;
    hero?.destructCharge();
    hero?.stopSkill();
    // Already ended through the hero, so drop mustn't end it again.
    this.charge = null;
    this.drop();
  }
  /** Nothing is cast. */
  private drop(): void {
    const { charge, hero } = this;
    if (charge && hero) {
      charge.destructCharge();
      hero.stopSkill(charge);
    }
    hero?.resetPlayerHeadBoneY();
    this.reset();
  }
  private reset(): void {
    framework.timer.clear(this, this.showRange);
    // Deaths and new maps reach all buttons. One without a finger has to stop here, or it would
    // hide the stick and the range from the button that is using them.
    if (this.finger === null) return;
    // The imported function that frees the bar, not the method of the same name.
    release(this);
    this.finger = null;
    this.direction = NOWHERE;
    this.pull = 0;
    this.charge = null;
    // Also sent after a charged cast, since release ends here too.
    if (this.chargeStart) App.EventManager.emitEvent(SkillEvent.SKILL_CANCEL_CHARGE);
    this.chargeStart = 0;
    this.tools.stick.hide();
    this.tools.range?.clearSkillRange();
    this.tools.showCancleSkillArea(false); // the finger may lie there still
    // Taken from the map directly, because the getter hides a dead hero, whose flag has to be
    // cleared as well.
    const hero = MapManager.curMap?.mainPlayer;
    if (hero) hero.preAttacking = false;
  }
}
