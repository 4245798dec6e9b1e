/** Kind of cell. */
export enum TabListItemType {
  TabItem1 = 'TabItem1',
}

/** What an entry shows. Screens add what they need of their own. */
export interface TabData1 {
  /** The screen's own value. */
  readonly index: number;
  readonly name: string;
  readonly quality: number;
  /** Of the name in the list, instead of the colour of its quality. */
  readonly showColor?: number;
  /** Atlas and name of a picture. */
  readonly bundle?: string;
  readonly icon?: string;
  /** May refuse the choice: gets the place of the entry. */
  readonly clickCheckFunc?: (this: unknown, index: number) => boolean;
  readonly checkFuncObj?: unknown;
}

/** An entry of a `TabCom`. */
export interface TabRecord {
  readonly type: TabListItemType;
  readonly data: TabData1;
}

declare module '../../../../config/GameEvent' {
  interface EventRecords {
    tab: TabRecord;
  }
}
