/** What happens to the skills of the player's hero. These names travel on the same bus as those of `GameEvent`. */
export class SkillEvent {
  /** A blow has broken a charge. */
  static readonly SKILL_HIT_STOP_CHARGE = 'SKILL_HIT_STOP_CHARGE';
  static readonly SKILL_RELEASE_END = 'SKILL_RELEASE_END';
}

declare module '../../../manager/event/EventMap' {
  interface EventMap {
    SKILL_HIT_STOP_CHARGE: [];
    SKILL_RELEASE_END: [];
  }
}
