/** A question to the player. Its model adds its class by declaration merging. */
export interface MsgBoxModel {
  /** Under which the player's "not again today" is kept; empty if the box doesn't offer it. */
  readonly recordKey: string;
}
