import type { VoSkill } from '../../skill/VoSkill';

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
}

declare module '../../../manager/event/EventMap' {
  interface EventMap {
    UPDATE_SKILL_DATA: [skill?: VoSkill, grid?: number];
    SKILL_START_CHARGE: [skill: VoSkill];
    SKILL_CANCEL_CHARGE: [];
    SKILL_HIT_STOP_CHARGE: [];
    SKILL_RELEASE_END: [];
    SKILL_START_DISABLE_MOVE: [milliseconds: number, skillName: string];
    SKILL_END_DISABLE_MOVE: [];
    UPDATE_NEXT_SKILL: [skill: VoSkill];
  }
}
