/** What the end of the connection means. It keeps its value until somebody sets another one. */
export enum CloseFlag {
  /** The connection broke: the reconnect policy takes over. */
  Default = 0,
  /** The player returns from a cross server. */
  CrossToDefaultServer = 1,
  ToCrossServer = 2,
}

/**
 * Carries out a switch of servers. The game flow above the network brings it. Both answer false while the player is on his
 * way already: then the connection that was lost is the new one, and it is to be restored.
 */
export interface ServerSwitch {
  initCrossSrvData(): boolean;
  initCrossSrvToCommonData(): boolean;
}
