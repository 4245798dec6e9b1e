/** Kind of cell. */
export enum TabListItemType {
  TabItem1 = 'TabItem1',
}

/** Which list an entry belongs to: all of them announce what is chosen to everybody. */
export enum TabItemType {
  TabAuctionType1 = 'TabAuctionType1',
  TabAuctionType2 = 'TabAuctionType2',
  TabAuctionType3 = 'TabAuctionType3',
  TabBagRecycleType = 'TabBagRecycleType',
  /** Of a dialog, over which no other one opens. */
  TabItemType1 = 'TabItemType1',
  TabItemType2 = 'TabItemType2',
  TabTeamSubTargetType = 'TabTeamSubTargetType',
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
  /** A screen with a single list may know its entries themselves. */
  readonly tabItemType?: TabItemType;
}

declare module '../../../../config/GameEvent' {
  interface EventRecords {
    tab: TabRecord;
  }
}
