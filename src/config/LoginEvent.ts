/** What the screens before the game tell each other. These names travel on the same bus as those of `GameEvent`. */
export class LoginEvent {
  /** Another server was chosen. */
  static readonly SELECT_SERVER_VIEW_CLOSED = 'SELECT_SERVER_VIEW_CLOSED';
  /** All notices are shown. */
  static readonly OPEN_NOTICE_FINISH = 'OPEN_NOTICE_FINISH';
  static readonly PRE_LOADING_PROGRESS = 'PRE_LOADING_PROGRESS';
  static readonly PRE_LOAD_COMPLETE = 'PRE_LOAD_COMPLETE';
  /** The player's answer to the mini-game's question about his data. */
  static readonly CHECK_WX_PRIVACY = 'CHECK_WX_PRIVACY';
  /** The channel has logged the account in. */
  static readonly REQUEST_SERVER_LIST = 'REQUEST_SERVER_LIST';
  static readonly OPEN_PRIVACY_POLICY_URL_VIEW = 'OPEN_PRIVACY_POLICY_URL_VIEW';
  /** It is known where the chosen server is. */
  static readonly SERVER_PARAMS_INITED = 'SERVER_PARAMS_INITED';
  /** One of the player's own servers was chosen: the game starts there at once. */
  static readonly ENTER_GAME = 'LOGIN_ENTER_GAME';
  static readonly SWITCH_ACCOUNT = 'SWITCH_ACCOUNT';
}

declare module '../manager/event/EventMap' {
  interface EventMap {
    SELECT_SERVER_VIEW_CLOSED: [];
    OPEN_NOTICE_FINISH: [];
    PRE_LOADING_PROGRESS: [fraction: number];
    PRE_LOAD_COMPLETE: [];
    CHECK_WX_PRIVACY: [agreed: boolean];
    REQUEST_SERVER_LIST: [];
    OPEN_PRIVACY_POLICY_URL_VIEW: [kind: string];
    SERVER_PARAMS_INITED: [];
    LOGIN_ENTER_GAME: [];
    SWITCH_ACCOUNT: [];
  }
}
