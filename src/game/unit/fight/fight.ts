import { CFG_Fuben } from '../../../config/autoCFG/ConfigInterface';
import type { SceneRules } from '../../../config/SceneType';
import type { Point } from '../../../engine/node/space';
import type { SkillState } from '../../skill/SkillEnums';
import type { VoSkill } from '../../skill/VoSkill';
import type { Buff } from '../Buff';
import type { Unit } from '../base/Unit';
import type { LearnedSkill } from '../VoCharacter';

/** How a skill is used. */
export interface CastOptions {
  readonly target?: Unit | Point | null;
  readonly searchParam?: object | null;
  readonly isChargeSkill?: boolean;
  readonly chargeTime?: number;
  /** Of the weapon, in degrees. */
  readonly weaponAngle?: number;
  readonly isFaceLeft?: boolean;
  readonly safeCenterPos?: Point | null;
  readonly notFaceTarget?: boolean;
  /** It shows what somebody else has done. */
  readonly serverNotify?: boolean;
  readonly effectTriggerRate?: number;
}

export interface CastStart extends Omit<CastOptions, 'isChargeSkill' | 'weaponAngle' | 'isFaceLeft'> {
  readonly caster: Unit;
  readonly chargeTime: number;
  readonly attackWeaponAngle: number;
  readonly attactWeaponIsFaceLeft: boolean;
}

/** One use of a skill. */
export interface Skill {
  readonly state: SkillState;
  readonly charging: boolean;
  /** Its clip is under way. */
  readonly isSwinging: boolean;
  readonly voSkill: VoSkill;
  start(options: CastStart): void;
  chargeSkill(caster: Unit): void;
  stopSkill(): void;
  /** Ends a charge without using it. */
  destructCharge(): void;
  onReleaseEnd(): void;
  destroy(): void;
}

/** What a unit has learned. */
export interface SkillLearned {
  readonly skills: readonly VoSkill[];
  /** Whether a skill just used keeps the player from turning. */
  skillLockDir: boolean;
  /** Of each group, the skill whose turn it is. */
  readonly nextSkillInGroup: readonly (VoSkill | null)[];
  initSkillGroup(groups?: readonly (readonly LearnedSkill[])[]): void;
  getSkill(id: number, level: number): VoSkill | null;
  /** The skills of the bar, by their places: of each group, the one cast last. */
  getLatestSkillGroup(): readonly (VoSkill | null)[];
  getIsWearState(group: number): boolean;
  /** Whose turn it is after a skill, and in which group. */
  getNextSkill(skill: VoSkill): readonly [next: VoSkill | null, group: number];
  updateCurrentSkillGroup(skill: VoSkill): void;
  updateNextSkillInGroup(skill: VoSkill): void;
  updataSkillGroup(group: number, entry: LearnedSkill): void;
  /** Any skill holds back the others for a moment. */
  checkIsInCommonUseSkillCD(skill?: VoSkill | null): boolean;
  setLastUseSkillTime(time?: number): void;
  /** Reach of its normal attack, in pixels. */
  getNormalAtkDistance(): number;
  checkSkillLockDirty(): void;
  clear(): void;
}

/** A hit that a unit has yet to show. */
export interface BeHitReport {
  readonly target: Unit;
  readonly effect: object;
}
export interface BeHitAnimator {
  addBeHitReport(report: BeHitReport): void;
  checkAndRunBeHitReport(): void;
  stop(): void;
  clear(): void;
}

export interface FloatingText {
  fly(type: number, value: number, damageType: number, iconPath?: string, text?: string): void;
  destory(): void;
}

/** Lights and marks that states and buffs lay on units. */
export interface UnitEffects {
  clearVisibleBodyEffects(unit: Unit): void;
  refreshVisibleEffects(unit: Unit): boolean;
  clearStateEffect(unit: Unit): void;
  clearBuffEffect(unit: Unit): void;
  addBuffEffect(unit: Unit, buff: Buff, isNew: boolean): void;
  showBuffEffect(unit: Unit, buff: Buff, shown: boolean): void;
  showRoleStateEffect(unit: Unit): void;
  showBeHitFromBuff(unit: Unit, buffId: number): void;
  showBuffMapEffect(unit: Unit, buff: Buff, shown: boolean): void;
  /** An effect of a skill has struck the unit, as the server says. */
  showBeHitFromEffectCfg(unit: Unit, effectId: number): void;
  /** What a blow has done, as a number over the unit: `kind` is one of `CritType`. */
  handleFlyText(unit: Unit, kind: number, value: number, critValue: number, effectId: number): void;
  handleAttributeChange(unit: Unit, attribute: number, value: number): void;
  /** The server moves the player in a flash, so many milliseconds and pixels long. */
  setRoleFlash(player: Unit, target: Point, duration: number, distance: number): void;
}

export enum AutoAttackType {
  /** The player's normal attack. */
  AUTO_NORMAL_ATTACK = 1,
  /** All his skills. */
  AUTO_FULL,
  AUTO_ATTACK_LOCK_TARGET,
  AUTO_ATTACK_BE_MOCKERY,
}
/** Each dungeon says how the player fights by himself. */
export function autoTypeOf(dungeon: number): AutoAttackType {
  const type = CFG_Fuben.getOrNull(dungeon)?.auto_atk_type ?? 0;
  return type in AutoAttackType ? type : AutoAttackType.AUTO_NORMAL_ATTACK;
}

/** The player sends his hero to a hunt, or elsewhere. */
export type Order = 'hunt' | 'way';
/**
 * What a hero does who fights by himself, and lets everybody be meanwhile: he goes to a hunt or elsewhere, is about to be
 * teleported, rides because his player likes to, or visits somebody.
 */
export type Errand = Order | 'teleport' | 'ride' | 'visit';

/** The fight that goes on by itself. */
export interface AutoFight {
  readonly autoAttackType: AutoAttackType | null;
  readonly isAutoAttacking: boolean;
  /** It, or another automatic play, chooses the player's ways. */
  readonly isLeading: boolean;
  stopAutoAttack(byPlayer: boolean): void;
  /** The player has taken the stick, or a skill. */
  takeOver(byPlayer: boolean): void;
  /** The player has sent his hero on an errand. */
  onOrder(errand: Errand, showTip?: boolean): void;
  /** The server was asked for what he is about to do. Until it answers or has refused, he does nothing else. */
  awaitAnswer(answer: Promise<unknown>): void;
  onBitten(): void;
  /** He fights as is usual in a dungeon: in the present one, if none is named. */
  followMap(dungeon?: number): void;
  /** The secret realm is played by itself, which also says when he fights. */
  host(isFighting: boolean): void;
  /** The main screen shows the panels of another scene. They know when its fight has a pause. */
  enterScene(scene: Partial<SceneRules>, isPaused: () => boolean): void;
  leaveScene(): void;
  /** Somebody draws his attacks upon himself, or lets go. */
  onMocked(isOn: boolean): void;
}

/** Whom the player aims at: a target of his own choice, or one that he has just hit. */
export interface LockTarget {
  clearStrongLockTarget(): void;
  clearWeakLockTarget(): void;
  /** Whom the player aims at, if a skill reaches him. */
  getTargetWithin(player: Unit, skill: VoSkill): Unit | null;
  /** A cast has hit them. The nearest becomes the target, if it's within so many pixels. */
  setWeakLockTargetByHits(units: readonly Unit[], distance: number): void;
  /** Lets go a target that is dead, or too far away. */
  updateLockTargetState(player: Unit, distance: number): void;
  onEntityDisappear(handler: string): void;
}

/** Lets the extra weapons of a player fire when they can. */
export interface SlotFire {
  update(dt: number): void;
  /** Another weapon hangs in the slot, or none. */
  setSingleWeapon(slot: number): void;
  /** Server time in milliseconds at which the skill is ready. */
  updateSkillInfo(slot: number, skillId: number, readyAt: number): void;
  clear(): void;
}

export interface Fight {
  readonly createSkill: (skill: VoSkill) => Skill;
  readonly createLearned: (unit: Unit) => SkillLearned;
  readonly createHits: (unit: Unit) => BeHitAnimator;
  readonly createTexts: (unit: Unit) => FloatingText;
  readonly createSlotFire: (player: Unit) => SlotFire;
  readonly auto: AutoFight;
  readonly lock: LockTarget;
  readonly effects: UnitEffects;
  /** Takes all bullets out of the air, and forgets what held the player. */
  readonly leaveMap: () => void;
  /** Lifts what a skill does to the player's legs. */
  readonly letPlayerMove: () => void;
}

const nothing = (): void => {};

/** Mounting and dismounting need no fight. */
export function showRiding(unit: Unit): void {
  const before = unit.data.isRide;
  unit.data.setIsRide();
  const { isRide } = unit.data;
  if (isRide === before) return;
  if (isRide) unit.updateHorse();
  else unit.dismountHorse();
  if (isRide && unit.isMainPlayer()) unit.destructPreRiding();
}

/** Units that live in peace: nobody has learned anything, and no blow leaves a mark. The fight puts itself in here. */
export const fight: { -readonly [Name in keyof Fight]: Fight[Name] } = {
  createSkill: () => {
    throw new Error('A skill was used before there was a fight.');
  },
  createLearned: () => ({
    skills: [],
    skillLockDir: false,
    nextSkillInGroup: [],
    initSkillGroup: nothing,
    getSkill: () => null,
    getLatestSkillGroup: () => [],
    getIsWearState: () => false,
    getNextSkill: () => [null, -1],
    updateCurrentSkillGroup: nothing,
    updateNextSkillInGroup: nothing,
    updataSkillGroup: nothing,
    checkIsInCommonUseSkillCD: () => false,
    setLastUseSkillTime: nothing,
    getNormalAtkDistance: () => 200,
    checkSkillLockDirty: nothing,
    clear: nothing,
  }),
  createHits: () => ({ addBeHitReport: nothing, checkAndRunBeHitReport: nothing, stop: nothing, clear: nothing }),
  createTexts: () => ({ fly: nothing, destory: nothing }),
  createSlotFire: () => ({ update: nothing, setSingleWeapon: nothing, updateSkillInfo: nothing, clear: nothing }),
  auto: {
    autoAttackType: AutoAttackType.AUTO_NORMAL_ATTACK,
    isAutoAttacking: false,
    isLeading: false,
    stopAutoAttack: nothing,
    takeOver: nothing,
    onOrder: nothing,
    awaitAnswer: nothing,
    onBitten: nothing,
    followMap: nothing,
    host: nothing,
    enterScene: nothing,
    leaveScene: nothing,
    onMocked: nothing,
  },
  lock: {
    clearStrongLockTarget: nothing,
    clearWeakLockTarget: nothing,
    getTargetWithin: () => null,
    setWeakLockTargetByHits: nothing,
    updateLockTargetState: nothing,
    onEntityDisappear: nothing,
  },
  effects: {
    clearVisibleBodyEffects: nothing,
    refreshVisibleEffects: () => false,
    clearStateEffect: nothing,
    clearBuffEffect: nothing,
    addBuffEffect: nothing,
    showBuffEffect: nothing,
    showRoleStateEffect: showRiding,
    showBeHitFromBuff: nothing,
    showBuffMapEffect: nothing,
    showBeHitFromEffectCfg: nothing,
    handleFlyText: nothing,
    handleAttributeChange: nothing,
    setRoleFlash(player, target) {
      player.stopMove(true);
      player.setPosition(target);
    },
  },
  leaveMap: nothing,
  letPlayerMove: nothing,
};
