import type { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import type { VoSkill } from '../../skill/VoSkill';
import type { LearnedSkill } from '../VoCharacter';

/** What happens to the skills of the player's hero. These names travel on the same bus as those of `GameEvent`. */
export class SkillEvent {
  /** The player's skills are others now: all, or the one in a place of the bar. */
  static readonly UPDATE_SKILL_DATA = 'UPDATE_SKILL_DATA';
  /** The player holds the button of a skill that grows with the time. */
  static readonly SKILL_START_CHARGE = 'SKILL_START_CHARGE';
  static readonly SKILL_CANCEL_CHARGE = 'SKILL_CANCEL_CHARGE';
  /** A blow has broken a charge. */
  static readonly SKILL_HIT_STOP_CHARGE = 'SKILL_HIT_STOP_CHARGE';
  static readonly SKILL_RELEASE_END = 'SKILL_RELEASE_END';
  /** A skill keeps the hero from walking. */
  static readonly SKILL_START_DISABLE_MOVE = 'SKILL_START_DISABLE_MOVE';
  static readonly SKILL_END_DISABLE_MOVE = 'SKILL_END_DISABLE_MOVE';
  /** A skill has begun: the skill bar turns to the next. */
  static readonly UPDATE_NEXT_SKILL = 'UPDATE_NEXT_SKILL';
  /** A skill cools down, or is ready again. */
  static readonly UPDATE_SKILL_CD = 'UPDATE_SKILL_CD';
  /** The player presses the button of a skill, aims, or lets go. */
  static readonly SKILL_PRESS = 'SKILL_PRESS';
  /** A picture of a cast has arrived. */
  static readonly SKILL_EFFECT_PLAYED = 'SKILL_EFFECT_PLAYED';
  /** Whether another skill may be used now. */
  static readonly SKILL_CAN_USE = 'SKILL_CAN_USE';
  /** How often a skill was used in this dungeon, itself and in its advanced form. */
  static readonly SKILL_FB_USE_TMS_UPDATE = 'SKILL_FB_USE_TMS_UPDATE';
}

declare module '../../../manager/event/EventMap' {
  interface EventMap {
    UPDATE_SKILL_DATA: [skill?: LearnedSkill, grid?: number];
    SKILL_START_CHARGE: [skill: VoSkill];
    SKILL_CANCEL_CHARGE: [];
    SKILL_HIT_STOP_CHARGE: [];
    SKILL_RELEASE_END: [];
    SKILL_START_DISABLE_MOVE: [milliseconds: number, skillName: string];
    SKILL_END_DISABLE_MOVE: [];
    UPDATE_NEXT_SKILL: [skill: VoSkill];
    UPDATE_SKILL_CD: [skillId: number];
    SKILL_PRESS: [touch: Point, phase: 'start' | 'move' | 'end' | 'cancel', aim?: Point];
    SKILL_EFFECT_PLAYED: [effect: Node];
    SKILL_CAN_USE: [allowed: boolean];
    SKILL_FB_USE_TMS_UPDATE: [skillId: number, uses: number, advancedUses: number];
  }
}
