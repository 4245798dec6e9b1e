/** What the lists of items are made of. */
export enum BagListItemType {
  BagItem = 'BagItem',
  /** A slot that can be bought. */
  BagLockItem = 'BagLockItem',
  /** A free slot. */
  BagNullItem = 'BagNullItem',
  BaoshiBagItem = 'BaoshiBagItem',
}

export enum PropertyListItemType {
  AttrComp2 = 'AttrComp2',
}

export enum BagAutoRecListItemType {
  AutoItem = 'AutoItem',
}
