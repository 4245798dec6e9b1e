import { App } from '../../../../App';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import type { SceneRules } from '../../../../config/SceneType';
import { neighbours } from '../../../../neighbours';
import { MapHelper } from '../../../map/MapHelper';
import { MapManager } from '../../../map/MapManager';
import { FightUtils } from '../../../skill/FightUtils';
import type { VoSkill } from '../../../skill/VoSkill';
import type { OnArrival } from '../../../unit/actor/base/Actor';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import type { Unit } from '../../../unit/base/Unit';
import { FightEvent } from '../../../unit/fight/FightEvent';
import { type AutoFight, autoTypeOf, type Errand, AutoAttackType as Type } from '../../../unit/fight/fight';
import { middleOf } from '../search/middleOf';
import { checkSkillConsume } from '../skill/consume';
import { SkillManager } from '../skill/SkillManager';
import { castSkill, towards } from './castSkill';
import { isAlive, LockTargetController } from './LockTargetController';
import { PlayerWish } from './PlayerWish';
import { isPressing } from './pressing';
import { Rest } from './Rest';
import { findNearerTarget, getCurrentTarget, isGiven, isWithin, searchNewTarget, searchRange } from './targets';

/** Seconds between two decisions, and until he takes up a fight again. */
const INTERVAL = 0.2;
const PAUSE = 0.5;
/** How long to look for a way. */
const STEPS = 5000;
const NORMAL_ATTACK = 1;
const MONSTER_SKILLS = [3, 4];
const LAST = 9999;

/** Lets the hero fight by himself: five times a second he casts at somebody, goes to him, or waits. */
export class AutoAttackController implements AutoFight {
  static readonly instance = new AutoAttackController();

  /** How he fights. The last two ways don't ask whether the fight is switched on. Nothing once a taunt has ended. */
  autoAttackType: Type | null = Type.AUTO_NORMAL_ATTACK;
  private isOn = false;
  /** To whom he is on his way. */
  private pursued: Unit | null = null;
  private sinceCheck = 0;
  private readonly wish = new PlayerWish();
  private readonly resting = new Rest();

  // On and off

  get isAutoAttacking(): boolean {
    return this.isOn;
  }
  set isAutoAttacking(isOn: boolean) {
    this.isOn = isOn;
    this.followMap();
  }
  /** Whether he is at it or not: from now on again as the map says. */
  followMap(dungeon = MapManager.curMap?.fbId ?? 0): void {
    this.autoAttackType = autoTypeOf(dungeon);
  }
  get isLeading(): boolean {
    const isFighting = this.isOn && !this.resting.isOn && this.autoAttackType !== Type.AUTO_NORMAL_ATTACK;
    return isFighting || neighbours.SecretRealmAutoExecuteController.isRunning;
  }

  startAutoAttack(): void {
    this.isAutoAttacking = true;
    this.sinceCheck = 0;
    this.resting.end();
    this.wish.hear(true, false);
    App.EventManager.dispatchEvent(FightEvent.START_AUTO_ATTACK, true);
  }
  stopAutoAttack(byPlayer: boolean): void {
    this.isAutoAttacking = false;
    this.resting.end();
    this.wish.hear(false, byPlayer);
    this.letGo();
    App.EventManager.dispatchEvent(FightEvent.START_AUTO_ATTACK, false, byPlayer);
  }
  private letGo(): void {
    this.pursued = null;
    const hero = MapManager.curMap?.mainPlayer;
    if (isAlive(hero)) hero.stopMove();
  }

  enterScene(scene: Partial<SceneRules>, isPaused: () => boolean): void {
    this.wish.enter(scene, isPaused);
    if (scene.autoFight) this.startAutoAttack();
  }
  leaveScene(): void {
    if (!this.wish.leave().keepsAutoFight) this.stopAutoAttack(false);
  }
  /** Then he uses all that he has, whatever is usual in the realm. */
  host(isFighting: boolean): void {
    if (isFighting) {
      this.startAutoAttack();
      this.autoAttackType = Type.AUTO_FULL;
    } else if (this.isOn) this.stopAutoAttack(false);
  }
  /** The player steers, or uses a skill himself. */
  takeOver(byPlayer: boolean): void {
    if (this.isOn && this.autoAttackType === Type.AUTO_FULL) this.stopAutoAttack(byPlayer);
  }
  /** The hero has something else to do. That ends the two smaller kinds of fight. */
  otherLogicTryStopAutoAttack(showTip = true): void {
    const { autoAttackType: type } = this;
    if (!this.isOn || (type !== Type.AUTO_NORMAL_ATTACK && type !== Type.AUTO_ATTACK_LOCK_TARGET)) return;
    this.stopAutoAttack(false);
    if (showTip) App.showTip('取消自动攻击');
  }
  onOrder(errand: Errand, showTip = false): void {
    this.otherLogicTryStopAutoAttack(showTip);
    this.rest(errand);
  }
  /** A whole fight waits for the end of the errand. In dungeons it waits only on the way to a hunt. */
  rest(errand: Errand): void {
    if (!this.isOn || this.autoAttackType !== Type.AUTO_FULL) return;
    if (MapManager.curMap?.fbId && errand !== 'hunt') return;
    if (!this.resting.isOn) this.letGo();
    this.resting.begin(errand);
  }
  awaitAnswer(answer: Promise<unknown>): void {
    void this.resting.awaitAnswer(answer);
  }
  onBitten(): void {
    this.resting.onBitten();
  }
  /** The player has chosen somebody. His hero goes for him at once, wherever he was sent before. */
  pick(handler: string): void {
    if (!this.isOn) this.autoAttackType = Type.AUTO_ATTACK_LOCK_TARGET;
    this.resting.end();
    MapManager.curMap?.mainPlayer?.forgetOrders();
    LockTargetController.instance.setStrongLockTarget(handler);
  }
  onMocked(isOn: boolean): void {
    if (isOn) this.autoAttackType = Type.AUTO_ATTACK_BE_MOCKERY;
    if (isOn || this.autoAttackType !== Type.AUTO_ATTACK_BE_MOCKERY) return;
    if (this.isOn) this.followMap();
    else this.autoAttackType = null;
  }

  // Deciding

  canFindTarget(radius = searchRange()): boolean {
    const hero = MapManager.curMap?.mainPlayer;
    return isAlive(hero) && !!searchNewTarget(hero, radius, true);
  }

  update(dt: number): void {
    const { autoAttackType: type } = this;
    const isMocked = type === Type.AUTO_ATTACK_BE_MOCKERY;
    const isActing = this.isOn || isMocked || type === Type.AUTO_ATTACK_LOCK_TARGET;
    this.sinceCheck += dt;
    if (this.sinceCheck < (isActing ? INTERVAL : PAUSE)) return;
    this.sinceCheck = 0;
    if (!isMocked && this.resting.check()) return;
    if (!this.isOn && this.wish.isDue) this.startAutoAttack();
    else if (isActing) this.executeAutoAttack();
  }

  private executeAutoAttack(): void {
    const hero = MapManager.curMap?.mainPlayer;
    const gate = SkillManager.instance;
    if (!isAlive(hero) || hero.isRunningPro()) return;
    if (!gate.canUseSkill || gate.getIsDeBuffDisableSkill() || isPressing()) return;
    const target = getCurrentTarget(hero, this.pursued);
    this.getAutoUseSkills(hero).some((skill) => this.checkCastConditions(hero, skill) && this.use(skill, hero, target));
  }

  /** False if it's the turn of the next skill. */
  private use(skill: VoSkill, hero: MyPlayer, target: Unit | null): boolean {
    const row = skill.cfgSkill!;
    if (skill.getSelectTypeIsSelfOrFirend() && row.isPreSelectFriend()) return this.castSkill(hero, skill, hero);
    const reach = FightUtils.getAttackRangeByCfg(hero, row);
    if (target && isWithin(hero, target, reach)) return this.castSkill(hero, skill, target);

    if (this.autoAttackType === Type.AUTO_NORMAL_ATTACK) {
      const near = searchNewTarget(hero, reach);
      return !!near && this.castSkill(hero, skill, near);
    }
    if (target) return this.pursueTarget(hero, target, reach);
    if (this.autoAttackType !== Type.AUTO_FULL) return true;

    const found = searchNewTarget(hero, reach, true);
    this.pursued = found;
    if (!found) return false;
    return isWithin(hero, found, reach) ? this.castSkill(hero, skill, found) : this.pursueTarget(hero, found, reach);
  }

  // With what

  /** The most important kind first. But for a whole fight he only strikes. */
  getAutoUseSkills(hero: MyPlayer): VoSkill[] {
    const groups = hero.skillLearned.nextSkillInGroup;
    const ranks = CFG_ClientEx.getValue(CFG_Client_Const.auto_attack_rank) ?? [];
    const rank = ({ cfgSkill }: VoSkill): number => {
      const place = ranks.indexOf(cfgSkill!.skillFarType);
      return place < 0 ? LAST : place;
    };
    return (this.autoAttackType === Type.AUTO_FULL ? groups : groups.slice(0, 1))
      .flatMap((skill) => skill ?? [])
      .filter((skill) => skill.isActive && !!skill.cfgSkill?.auto_use && !this.checkIsDisableSkill(skill, hero))
      .sort((a, b) => rank(a) - rank(b));
  }

  /** What somebody who is possessed, taunted or changed can't do. */
  checkIsDisableSkill(skill: VoSkill, { data }: Unit): boolean {
    const kind = skill.cfgSkill?.skillFarType ?? 0;
    if (data.isMockery && kind !== NORMAL_ATTACK) return true;
    const possesses = skill.isAttachmentSkill();
    if (possesses ? data.isBeAttached : data.isAttachment) return true;
    return data.isChangeModel && MONSTER_SKILLS.includes(kind);
  }

  /** While his weapon's blow cools down, he casts nothing else either. */
  private checkCastConditions(hero: MyPlayer, skill: VoSkill): boolean {
    const { cfgSkill, cdTime } = skill;
    const now = App.TimeManager.serverTimeMs;
    const limits = cfgSkill?.fuben_limit ?? [];
    if (limits.length && !limits.includes(MapManager.curMap?.fbId ?? 0)) return false;
    const learned = hero.skillLearned;
    if (cdTime > now || learned.checkIsInCommonUseSkillCD(skill)) return false;
    const groups = learned.getLatestSkillGroup();
    if (groups.length > 1 && (groups[0]?.cdTime ?? 0) > now) return false;
    const gate = SkillManager.instance;
    return checkSkillConsume(skill) && gate.checkUseSkillConditions(skill) && gate.checkFBLimitUseSkillTimes(skill);
  }

  // To whom

  /** He goes there. Whom he has found himself he leaves for somebody nearer. */
  private pursueTarget(hero: MyPlayer, target: Unit, reach: number): true {
    if (this.autoAttackType === Type.AUTO_FULL && !isGiven(hero, target)) {
      const nearer = findNearerTarget(hero, target, reach);
      if (nearer && nearer !== this.pursued) {
        this.pursued = null;
        LockTargetController.instance.clearWeakLockTarget(); // or he would stand between the two for ever
        hero.stopMove();
        return true;
      }
    }
    if (this.pursued === target && hero.isNavMove()) return true;
    this.pursued = target;
    App.showGuide = false;
    const place = MapHelper.getRandomPassAblePoint(target.position, 100, 50);
    const arrive: OnArrival = (end) => (end && isWithin(hero, target, reach)) || (this.pursued = null);
    hero.navTo(place, arrive, 'play', STEPS);
    return true;
  }

  private castSkill(hero: MyPlayer, skill: VoSkill, target: Unit): true {
    const place = middleOf(target);
    castSkill(hero, skill, target, towards(hero.position, place), { place });
    return true;
  }
}
