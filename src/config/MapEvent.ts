/** What is told while a map loads and opens. These names travel on the same bus as those of `GameEvent`. */
export class MapEvent {
  static readonly LOAD_MAP_PROGRESS = 'LOAD_MAP_PROGRESS';
  static readonly LOAD_MAP_COMPLETE = 'LOAD_MAP_COMPLETE';
  static readonly Map_INIT_COMPLETE = 'Map_INIT_COMPLETE';
  /** Asks the map to start loading. */
  static readonly START_MAP_LOAD = 'MAP_START_LOAD';
  /** The map is loaded and shown, with the player's own hero on it. */
  static readonly MAP_ACTIVE = 'MAP_ACTIVE';
  /** The screen that covered the change of maps is gone. */
  static readonly MAP_REMOVE_LOAD = 'MAP_REMOVE_LOAD';
  /** The player's own hero has been added, once a map. */
  static readonly ENTER_WORLD_SUCCESS = 'ENTER_WORLD_SUCCESS';
}

declare module '../manager/event/EventMap' {
  interface EventMap {
    LOAD_MAP_PROGRESS: [fraction: number];
    LOAD_MAP_COMPLETE: [dungeonId: number];
    Map_INIT_COMPLETE: [];
    MAP_START_LOAD: [];
    MAP_ACTIVE: [];
    MAP_REMOVE_LOAD: [];
    ENTER_WORLD_SUCCESS: [];
  }
}
