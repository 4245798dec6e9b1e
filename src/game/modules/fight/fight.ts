/*
 * Gathers the parts of fighting into one feature object, through which the rest of the program
 * reaches them. It holds almost no logic: its entries create objects for a unit, pass events on to
 * shared instances, or answer conditions. Most instances are looked up inside functions, so at the
 * moment of the call, while the controllers for `auto` and `lock` are taken as soon as the module
 * loads. `leaveMap` and `forgets` clear what those shared instances have gathered.
 */
import { gameProto } from '#proto';
import type { Feature } from '../../Feature';
import { Skill5 } from '../../net/protocol/Skill5';
import type { Player } from '../../unit/actor/player/Player';
import { SkillInfoManager } from '../skill/model/SkillInfoManager';
import { AutoAttackController } from './auto/AutoAttackController';
import { GatherController } from './auto/GatherController';
import { LockTargetController } from './auto/LockTargetController';
import { isPressing } from './auto/pressing';
import { WeaponAutoAttackController } from './auto/WeaponAutoAttackController';
import { BulletManager } from './bullet/BulletManager';
import { BeHitEffectPlayer } from './common/BeHitEffectPlayer';
import { SkillSoundManager } from './common/SkillSoundManager';
import { Sparks } from './common/Sparks';
import { FloatingBoard } from './common/texts/FloatingBoard';
import { FloatingText } from './common/texts/FloatingText';
import { keepWeapons, receiveFights } from './skill/receiveFights';
import { Skill } from './skill/Skill';
import { SkillLearned } from './skill/SkillLearned';
import { SkillManager } from './skill/SkillManager';
import { BeHitAnimator } from './skill/view/BeHitAnimator';

/**
 * Merged into the `Neighbours` interface for the type checker only. Callers who go by it see just
 * these members, so one that they need has to be added here as well as in its class.
 */
declare module '../../../neighbours' {
  interface Neighbours {
    /** False while a skill holds the player in place. */
    SkillManager: { readonly canMove: boolean };
    GatherController: {
      /** The hero is busy with it. */
      readonly gatheringMonster: boolean;
      update(dt: number): void;
    };
  }
}

const { ActorCondition } = gameProto.enum_def;

/** How heroes and monsters fight. */
export const fight = {
  managers: {
    SkillManager: () => SkillManager.instance,
    SkillSoundManager: () => SkillSoundManager.instance,
    GatherController: () => GatherController.instance,
  },
  receives: {
    Skill5: () => {
      // Must come before `receiveFights`, whose result alone is returned.
      Skill5.forgetSkillFrameProxies();
      return receiveFights();
    },
  },
  keeps: { Skill5: keepWeapons },
  fights: {
    createSkill: (skill) => new Skill(skill),
    createLearned: (unit) => new SkillLearned(unit),
    createHits: (unit) => new BeHitAnimator(unit),
    createTexts: (unit) => new FloatingText(unit),
    // The cast is not checked at run time, so the caller has to pass a player.
    createSlotFire: (player) => new WeaponAutoAttackController(player as Player),
    auto: AutoAttackController.instance,
    lock: LockTargetController.instance,
    effects: BeHitEffectPlayer,
    // Undoes the hold that a skill puts on the player, which others read as `canMove`.
    letPlayerMove: () => {
      SkillManager.instance.canMove = true;
    },
    // These instances outlive the map, so what belongs to it must be dropped by hand. The board
    // gives its prefabs back, and Sparks forgets its paths, so that the next cast loads them
    // again.
    leaveMap: () => {
      BulletManager.instance.clear();
      FloatingBoard.instance.clear();
      Sparks.instance.destroy();
      // Without this, tracks of stopped sounds would stay counted, and with five of them an
      // ordinary sound would be heard only half the time.
      SkillSoundManager.instance.forgetTracks();
      SkillManager.instance.clear();
    },
  },
  hears: {
    RECONNECT_START: () => SkillInfoManager.instance.reconnectClear(),
    START_GATHER_MONSTER: (handler, time) => GatherController.instance.onStartGatherMonster(handler, time),
    SERVER_OPERATOR_RESULT: (succeeded, operation) =>
      GatherController.instance.onServerOperatorResult(succeeded, operation),
  },
  conditions: {
    met: {
      [ActorCondition.emAC_SkillActiveType]: ({ value }) => SkillInfoManager.instance.isSkillActiveList(value),
      // A skill that is ready still doesn't count as usable while `isPressing` holds.
      [ActorCondition.emAc_CanUseSkill]: ({ value }) => !isPressing() && SkillManager.instance.isReady(value),
    },
  },
  forgets: {
    'SkillInfoManager.clear': () => SkillInfoManager.instance.clear(),
    'GatherController.clear': () => GatherController.instance.clear(),
  },
} satisfies Feature;
