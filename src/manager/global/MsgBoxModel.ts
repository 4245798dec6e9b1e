/** A question to the player. Callbacks run only together with their target. */
export interface MsgBoxModel {
  /** Under which the player's "not again today" is kept; empty if the box doesn't offer it. */
  readonly recordKey: string;
  callOkCallback(): void;
  showCost(thingType: number, thingId: number, num: number, front: string, back: string): void;
  setOKCallBack(callback: () => void, target: unknown): void;
  setTodayShowCallBack(callback: () => void, target: unknown, recordKey: string): void;
}
