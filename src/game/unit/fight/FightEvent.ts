/** What the fight and the player's ways tell the screens. These names travel on the same bus as those of `GameEvent`. */
export class FightEvent {
  /** The hero is on his way to a place, by himself. */
  static readonly START_NAVIGATION = 'START_NAVIGATION';
  static readonly STOP_NAVI_WALK = 'STOP_NAVI_WALK';
}

declare module '../../../manager/event/EventMap' {
  interface EventMap {
    START_NAVIGATION: [];
    STOP_NAVI_WALK: [];
  }
}
