/** What the fight and the player's ways tell the screens. These names travel on the same bus as those of `GameEvent`. */
export class FightEvent {
  /** The hero is on his way to a place, by himself. */
  static readonly START_NAVIGATION = 'START_NAVIGATION';
  static readonly STOP_NAVI_WALK = 'STOP_NAVI_WALK';
  /** Somebody has attacked the player. */
  static readonly BE_ATTACKED_MARK_UPDATE = 'BE_ATTACKED_MARK_UPDATE';
  /** The hero begins to fight by himself, or stops. */
  static readonly START_AUTO_ATTACK = 'START_AUTO_ATTACK';
}

declare module '../../../manager/event/EventMap' {
  interface EventMap {
    START_NAVIGATION: [];
    STOP_NAVI_WALK: [];
    BE_ATTACKED_MARK_UPDATE: [handler: string];
    /** `byPlayer` when the player has stopped it himself. */
    START_AUTO_ATTACK: [name: string, isOn: boolean, byPlayer?: boolean];
  }
}
