import { gameProto } from '#proto';
import { App } from '../../../../App';
import { UnitType } from '../../../../config/GameDefine';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import type { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { framework } from '../../../../framework/Framework';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import type { TIPS_TYPE } from '../../../../manager/global/costs';
import { neighbours } from '../../../../neighbours';
import { MapHelper } from '../../../map/MapHelper';
import { MapManager } from '../../../map/MapManager';
import { isInRun } from '../../../map/teleport';
import { Property2, ReliveType } from '../../../net/protocol/Property2';
import { FightUtils } from '../../../skill/FightUtils';
import { SearchParam } from '../../../skill/SearchParam';
import { SkillRangeWay, SkillTargetType } from '../../../skill/SkillEnums';
import type { VoSkill } from '../../../skill/VoSkill';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import type { Unit } from '../../../unit/base/Unit';
import { FightEvent } from '../../../unit/fight/FightEvent';
import { type AutoFight, autoTypeOf, AutoAttackType as Type } from '../../../unit/fight/fight';
import { HeroManager } from '../../../unit/team/HeroManager';
import { VoMonster } from '../../../unit/VoMonster';
import { DetectionCircle } from '../search/DetectionCircle';
import { middleOf } from '../search/middleOf';
import { RoleCamp } from '../search/RoleCamp';
import { RoleSelector } from '../search/RoleSelector';
import { SkillManager } from '../skill/SkillManager';
import { castSkill, towards } from './castSkill';
import { findPack } from './findPack';
import { findHunt, isHunting, isWanted } from './isWanted';
import { LockTargetController } from './LockTargetController';
import { LootWalk } from './LootWalk';
import { isPressing } from './pressing';

const { enPowderBucket, enStaticObject, enGatherMonster } = gameProto.enum_def.EntityType;
/** What stands there to be gathered, blown up or looked at. */
export const NO_ENEMIES = [enPowderBucket, enStaticObject, enGatherMonster];
/** Seconds between two decisions. */
const INTERVAL = 0.2;
/** The screen of a dungeon ends its own fight a little after the way back. */
const RETURN_MS = 1500;
/** So near to where they live he waits until others come. */
const ARRIVED = 250;
/** How long to look for a way. */
const STEPS = 5000;
const NORMAL_ATTACK = 1;
const MONSTER_SKILLS = [3, 4];
const LAST = 9999;
/** Whoever is so near is fought first, whatever the task asks for. */
const CLOSE = 220;
/** Wider than any land. */
const ANYWHERE = 1e5;
/** How many times farther he looks for whom his task asks for, and for anybody when he has nothing else to do. */
const WANTED_RANGE = 2;

const isAlive = (unit: Unit | null): unit is Unit => !!unit?.isValidUnit() && !unit.isDie();
const isBoss = ({ data }: Unit): boolean => data instanceof VoMonster && data.isBoss;
const isWithin = (hero: Unit, unit: Unit, radius: number): boolean =>
  !unit.isDie() && DetectionCircle.isCircle(unit.getCollisionBox(), radius, middleOf(hero));

type Cost = NonNullable<CFG_SkillLevel['consume']>[number];
export const hasEnough = ({ id, type, count }: Cost, tip?: TIPS_TYPE): boolean =>
  !!GlobalFunc.parseItem(id, type, count)?.getEnough(tip);
/** The player has what the skill costs. */
export const checkSkillConsume = ({ cfgSkill }: VoSkill): boolean =>
  (cfgSkill?.consume ?? []).every((cost) => hasEnough(cost));

/** He was sent somewhere, has fallen, or somebody took hold of him. */
type Pause = 'way' | 'death' | 'hold';

/** Lets the hero fight by himself. */
export class AutoAttackController implements AutoFight {
  private static made: AutoAttackController | null = null;
  static get instance(): AutoAttackController {
    AutoAttackController.made ??= new AutoAttackController();
    return AutoAttackController.made;
  }

  autoAttackType = Type.AUTO_NORMAL_ATTACK;
  /** The player has seen what it does. */
  isKnown = false;
  private isOn = false;
  /** What broke off a fight of his own; when that is over, he fights on. */
  private pause: Pause | null = null;
  /** He was sent to wait: there he goes after nobody. */
  private isWaiting = false;
  /** The dungeon where he is; 0 in the open. */
  private dungeon = 0;
  /** He fought by himself in the open when he went into a dungeon: back again, he fights on. */
  private isExpected = false;
  /** He comes out of a dungeon. */
  private isBack = false;
  private sinceCheck = 0;
  /** No blow held him back when he was last asked. */
  private wasFree = true;
  /** To whom he is on his way. */
  private pursued: Unit | null = null;
  private readonly loot = new LootWalk();

  get isAutoAttacking(): boolean {
    return this.isOn;
  }
  set isAutoAttacking(isOn: boolean) {
    this.isOn = isOn;
    // Whoever is taunted stays so, whatever the player taps.
    const isTaunted = !!MapManager.curMap?.mainPlayer?.data.isMockery;
    if (!isTaunted || this.autoAttackType !== Type.AUTO_ATTACK_BE_MOCKERY) this.takeTypeOfMap();
  }
  private takeTypeOfMap(): void {
    this.autoAttackType = autoTypeOf(MapManager.curMap?.fbId ?? 0);
  }
  private get isForced(): boolean {
    const { autoAttackType: type } = this;
    return type === Type.AUTO_ATTACK_LOCK_TARGET || type === Type.AUTO_ATTACK_BE_MOCKERY;
  }
  get isLeading(): boolean {
    const isFighting = this.isOn && this.autoAttackType !== Type.AUTO_NORMAL_ATTACK;
    return isFighting || neighbours.SecretRealmAutoExecuteController.isRunning;
  }

  // On and off

  startAutoAttack(): void {
    this.pause = null;
    this.isWaiting = false;
    this.isAutoAttacking = this.isKnown = true;
    this.sinceCheck = 0;
    App.EventManager.emitEvent(FightEvent.START_AUTO_ATTACK, true);
  }
  stopAutoAttack(byPlayer: boolean): void {
    this.pause = null;
    this.isWaiting = false;
    this.isAutoAttacking = false;
    this.pursued = null;
    const hero = MapManager.curMap?.mainPlayer;
    if (isAlive(hero ?? null)) hero!.stopMove();
    App.EventManager.emitEvent(FightEvent.START_AUTO_ATTACK, false, byPlayer);
  }
  private stopFor(pause: Pause): void {
    this.stopAutoAttack(false);
    this.pause = pause;
  }
  /** The hero has something else to do. In dungeons a whole fight goes on. */
  otherLogicTryStopAutoAttack(showTip = true): void {
    const isWhole = this.autoAttackType === Type.AUTO_FULL && !!MapManager.curMap?.fbId;
    if (!this.isOn || isWhole || this.autoAttackType === Type.AUTO_ATTACK_BE_MOCKERY) return;
    this.stopFor('way');
    if (showTip) App.showTip('取消自动攻击');
  }
  /** The player has sent him to an enemy. */
  fightOnArrival(): void {
    if (!this.isOn) this.pause = 'way';
  }
  /** The player has sent him to wait: there he strikes whoever comes near, and stays. */
  waitOnArrival(): void {
    if (!this.isOn) this.isWaiting = this.pause === 'way';
    else if (!this.dungeon) this.stay();
  }
  /** A way has ended. In town he waits for the next one, and so he does while the player steers. */
  onArrival(): void {
    const { curMap } = MapManager;
    const hero = curMap?.mainPlayer ?? null;
    if (this.pause !== 'way' || !isAlive(hero) || curMap!.fbId || HeroManager.instance.isTeamMove) return;
    if (curMap!.getEntityIsInSafeArea(hero)) return;
    const stays = this.isWaiting;
    this.startAutoAttack();
    if (stays) this.stay();
  }
  /** He goes after nobody, but fights with all he has. */
  private stay(): void {
    if (!this.isWaiting || this.autoAttackType !== Type.AUTO_NORMAL_ATTACK)
      App.showTip('自动战斗守在这里，想四处打怪就重新点一次自动');
    this.autoAttackType = Type.AUTO_NORMAL_ATTACK;
    this.isWaiting = true;
  }
  /** He is on his way to the map that is the present one by now. */
  onLeaveMap(): void {
    const dungeon = MapManager.curMap?.fbId ?? 0;
    this.isBack = !!this.dungeon && !dungeon;
    if (!MapManager.curMap) this.isExpected = false;
    else if (dungeon && !this.dungeon) this.isExpected = this.isOn || this.pause === 'way';
    this.dungeon = dungeon;
  }
  /** Also the one from a dungeon. */
  onEnterMap(): void {
    const { curMap } = MapManager;
    // Some fights leave it on. In town he rests, instead of hunting before its gates.
    const isHome = !!curMap?.mainPlayer && !curMap.fbId && curMap.getEntityIsInSafeArea(curMap.mainPlayer);
    if (this.isBack && isHome) {
      if (this.isOn) this.stopAutoAttack(false);
      this.pause = null;
      this.isExpected = false;
    }
    this.onArrival();
    if (this.isExpected && !this.dungeon) framework.timer.once(RETURN_MS, this, this.fightOn);
  }
  private fightOn(): void {
    if (this.dungeon || !this.isExpected) return;
    this.isExpected = false;
    this.fightOnArrival();
    this.onArrival();
  }
  /** The player takes over. */
  takeOver(byPlayer: boolean): void {
    if (this.isOn && this.autoAttackType === Type.AUTO_FULL) this.stopAutoAttack(byPlayer);
  }
  onSteer(): void {
    this.takeOver(false);
  }
  onOrder(showTip = false): void {
    this.isWaiting = false;
    this.otherLogicTryStopAutoAttack(showTip);
  }
  onDeath(): void {
    if (this.isOn || this.pause === 'hold') this.stopFor('death');
    else this.stopAutoAttack(false);
  }
  /** Whoever pays to stand up where he lies goes on with the fight. */
  onRebirth(): void {
    const { curMap } = MapManager;
    if (this.pause !== 'death') return;
    this.pause = null;
    // Without an answer he comes back in safety.
    const isBack = Property2.reliveType === ReliveType.InPlace;
    if (isBack && curMap?.mainPlayer && !curMap.getEntityIsInSafeArea(curMap.mainPlayer)) this.startAutoAttack();
  }
  onHeld(isHeld: boolean): void {
    if (isHeld && this.isOn) this.stopFor('hold');
    if (isHeld || this.pause !== 'hold') return;
    this.pause = null;
    const { curMap } = MapManager;
    const hero = curMap?.mainPlayer ?? null;
    if (isAlive(hero) && !curMap!.getEntityIsInSafeArea(hero)) this.startAutoAttack();
  }
  onMocked(isOn: boolean): void {
    if (isOn) this.autoAttackType = Type.AUTO_ATTACK_BE_MOCKERY;
    if (isOn || this.autoAttackType !== Type.AUTO_ATTACK_BE_MOCKERY) return;
    this.takeTypeOfMap();
    if (!this.isOn) MapManager.curMap?.mainPlayer?.stopNavMove(); // the player leads him again
  }

  canFindTarget(radius = this.searchRange): boolean {
    const hero = MapManager.curMap?.mainPlayer;
    return !!hero && isAlive(hero) && !!this.searchNewTarget(hero, radius, true);
  }

  // Deciding

  update(dt: number): void {
    if (!this.isOn && !this.isForced) return;
    this.sinceCheck += dt;
    // One blow follows the other without a pause.
    const { canUseSkill } = SkillManager.instance;
    const isFreed = canUseSkill && !this.wasFree;
    this.wasFree = canUseSkill;
    if (this.sinceCheck < INTERVAL && !isFreed) return;
    this.sinceCheck = 0;
    this.executeAutoAttack();
  }

  executeAutoAttack(): void {
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero || !isAlive(hero) || hero.isRunningPro() || isPressing()) return;
    const gate = SkillManager.instance;
    if (!gate.canUseSkill || gate.getIsDeBuffDisableSkill()) return;
    const target = this.getCurrentTarget(hero);
    if (this.canLeave(target) && this.loot.go(hero, true)) return;
    for (const skill of this.getAutoUseSkills(hero)) if (this.tryToUse(hero, skill, target)) return;
  }

  /** Where others come again and again, no fight ends: what he has won would lie there until it's gone. */
  private canLeave(target: Unit | null): boolean {
    const isChosen = !!target && target.data.handler === LockTargetController.instance.strongLockTargetHandlerId;
    return this.autoAttackType === Type.AUTO_FULL && !(target && isBoss(target)) && !isChosen;
  }

  /** False if it's the turn of the next skill. */
  private tryToUse(hero: MyPlayer, skill: VoSkill, target: Unit | null): boolean {
    const { cfgSkill } = skill;
    if (!cfgSkill || !this.checkCastConditions(hero, skill)) return false;
    if (skill.getSelectTypeIsSelfOrFirend() && cfgSkill.isPreSelectFriend())
      // Nobody shouts a war cry at an empty town.
      return (!!target || this.canFindTarget()) && this.cast(hero, skill, hero);
    const reach = FightUtils.getAttackRangeByCfg(hero, cfgSkill);
    const staysHere = this.autoAttackType === Type.AUTO_NORMAL_ATTACK;
    if (target && isWithin(hero, target, reach)) return this.cast(hero, skill, target);
    if (target && !staysHere) return this.pursueTarget(hero, target, reach);
    if (!target && this.isForced) return true;
    const found = this.searchNewTarget(hero, reach, !staysHere);
    this.pursued = staysHere ? this.pursued : found;
    if (!found) return !staysHere && (this.loot.go(hero) || this.goHunting(hero, reach));
    return isWithin(hero, found, reach) ? this.cast(hero, skill, found) : this.pursueTarget(hero, found, reach);
  }

  /** Nobody lives where he stands: he goes where his task sends him, or to the nearest who suit him. */
  private goHunting(hero: MyPlayer, reach: number): boolean {
    if (hero.isNavMove()) return true;
    if (MapManager.curMap!.fbId) {
      // Whoever went home in a run of his own would wait there until the time is up.
      const [left] = (isInRun() && search(hero, ANYWHERE)) || [];
      return !!left && this.pursueTarget(hero, left, reach);
    }
    const { x, y } = hero.position;
    const hunt = findHunt() ?? findPack({ x, y });
    if (hunt && Math.hypot(hunt.x - x, hunt.y - y) >= ARRIVED) return !!hero.navTo(hunt, null, { steps: STEPS });
    // A boss may cost a try of the day: nobody crosses the land to one that he hasn't chosen.
    const next = search(hero, WANTED_RANGE * this.searchRange)?.find((unit) => !isBoss(unit) || isWanted(unit));
    return !!next && this.pursueTarget(hero, next, reach);
  }

  /** The most important kind first. But for a whole fight he only strikes. */
  getAutoUseSkills(hero: MyPlayer): VoSkill[] {
    const groups = hero.skillLearned.nextSkillInGroup;
    const ranks = CFG_ClientEx.getValue(CFG_Client_Const.auto_attack_rank) ?? [];
    const rank = ({ cfgSkill }: VoSkill): number => {
      const place = ranks.indexOf(cfgSkill!.skillFarType);
      return place < 0 ? LAST : place;
    };
    return (this.autoAttackType === Type.AUTO_FULL || this.isWaiting ? groups : groups.slice(0, 1))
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

  checkCastConditions(hero: MyPlayer, skill: VoSkill): boolean {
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

  // Whom

  getCurrentTarget(hero: Unit): Unit | null {
    const taunter = MapManager.curMap?.getEntityByHandle(hero.data.mockeryData.handler ?? '') ?? null;
    if (isAlive(taunter)) return taunter;
    const { target } = LockTargetController.instance;
    if (target && !this.isAside(hero, target)) return target;
    if (!isAlive(this.pursued)) this.pursued = null;
    return this.pursued;
  }

  /** A blow that was meant for others has hit him as well, and he isn't near enough to keep the hero from his task. */
  private isAside(hero: Unit, target: Unit): boolean {
    const { strongLockTargetHandlerId: chosen } = LockTargetController.instance;
    if (this.autoAttackType !== Type.AUTO_FULL || target.data.handler === chosen) return false;
    return !isWanted(target) && !isWithin(hero, target, CLOSE) && !!this.findWanted(hero);
  }

  private get searchRange(): number {
    return CFG_ClientEx.getValue(CFG_Client_Const.auto_attack_search_range) ?? 0;
  }
  searchNewTarget(hero: Unit, radius: number, isWidened = false): Unit | null {
    const { searchRange } = this;
    const found = this.doSearch(hero, radius);
    if (!isWidened || (found && (isWanted(found) || isWithin(hero, found, CLOSE)))) return found;
    const near = found ?? this.doSearch(hero, searchRange);
    return near && isWanted(near) ? near : (this.findWanted(hero) ?? near);
  }
  /** Farther away than others: the way to a boss ends where it hasn't noticed him yet. */
  private findWanted(hero: Unit): Unit | null {
    return (isHunting() && search(hero, WANTED_RANGE * this.searchRange)?.find(isWanted)) || null;
  }
  /** What his task asks for, then bosses. Outside of dungeons he leaves other players alone. */
  doSearch(hero: Unit, radius: number): Unit | null {
    const found = search(hero, radius) ?? [];
    return found.find(isWanted) ?? found.find(isBoss) ?? found[0] ?? null;
  }

  /** He goes there, but not past somebody nearer, unless his task or the player sends him. */
  pursueTarget(hero: MyPlayer, target: Unit, reach: number): true {
    const lock = LockTargetController.instance;
    const isChosen = this.isForced || target.data.handler === lock.strongLockTargetHandlerId;
    if (this.autoAttackType === Type.AUTO_FULL && !isChosen && this.loot.go(hero)) return true;
    // On a new map others are seen first.
    const wanted = isChosen || isWanted(target) ? null : this.findWanted(hero);
    if (wanted) {
      lock.clearWeakLockTarget();
      return this.pursueTarget(hero, wanted, reach);
    }
    if (this.autoAttackType === Type.AUTO_FULL && !isChosen) {
      const nearer = this.findNearerTarget(hero, target, reach);
      if (nearer && nearer !== this.pursued) {
        this.pursued = null;
        // Whom he has hit last would hold him between the two.
        lock.clearWeakLockTarget();
        hero.stopMove();
        return true;
      }
    }
    if (this.pursued === target && hero.isNavMove()) return true;
    this.pursued = target;
    App.showGuide = false;
    const place = MapHelper.getRandomPassAblePoint(target.position, 100, 50);
    hero.navTo(place, (end) => (end && isWithin(hero, target, reach)) || (this.pursued = null), { steps: STEPS });
    return true;
  }
  private findNearerTarget(hero: Unit, target: Unit, reach: number): Unit | null {
    const middle = middleOf(hero);
    const far = ({ position }: Unit): number => Math.hypot(position.x - middle.x, position.y - middle.y);
    const isSent = isWanted(target);
    const others = (search(hero, reach) ?? []).filter(
      (unit) => unit !== target && far(unit) < far(target) && (!isSent || isWanted(unit)),
    );
    return others.sort((a, b) => far(a) - far(b))[0] ?? null;
  }

  private cast(hero: MyPlayer, skill: VoSkill, target: Unit): true {
    castSkill(hero, skill, target, towards(hero.position, middleOf(target)));
    return true;
  }
}

/** On open ground he leaves elites and bosses above his level alone, unless he is sent. */
const isTooStrong = (unit: Unit): boolean =>
  unit.data instanceof VoMonster &&
  (unit.data.isBoss || unit.data.isElite) &&
  unit.data.level > (App.acModel?.lv ?? 0) &&
  !isWanted(unit);

function search(hero: Unit, radius: number): Unit[] | null {
  const param = new SearchParam(hero);
  const isDungeon = (MapManager.curMap?.fbId ?? 0) > 0;
  param.rangeArgs = [SkillRangeWay.Circle, radius];
  param.origin = param.selfPosition = middleOf(hero);
  param.unitType = isDungeon ? RoleCamp.getOtherUnitType(hero.data.unitType) : [UnitType.Monster];
  param.limitNum = 99;
  param.skillTargetType = SkillTargetType.Enemy;
  param.excludeEntityType = NO_ENEMIES;
  const found = RoleSelector.search(param);
  return isDungeon ? found : (found?.filter((unit) => !isTooStrong(unit)) ?? null);
}
