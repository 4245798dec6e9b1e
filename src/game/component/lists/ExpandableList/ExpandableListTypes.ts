export enum ExpandState {
  Collapsed,
  Expanded,
}

/** What a row shows. `id` and `customData` are for the screen, which gets the item back when it is tapped. */
export interface ExpandableItem<Data = unknown> {
  readonly text?: string;
  /** A frame of the atlas `iconBundle`. */
  readonly icon?: string;
  readonly iconBundle?: string;
  readonly redType?: string;
  readonly redParam?: unknown;
  readonly id?: number;
  readonly customData?: Data;
}

export interface ExpandableGroup<Data = unknown> extends ExpandableItem<Data> {
  readonly children?: readonly ExpandableItem<Data>[];
}

/** A row of the list, as its cell gets it. */
export interface ExpandableRow<Data = unknown> {
  readonly type: 'group' | 'child';
  readonly data: ExpandableGroup<Data>;
  readonly groupIndex: number;
  /** −1 for the header of a group. */
  readonly childIndex: number;
  /** An open group, or the chosen one of its children. */
  isOn: boolean;
}
