import type { ConditionList } from '../../../../config/struct/cells';
import type { RedPointParams } from '../../../../manager/redPoint/RedPointNodeManager';

/** A button of a navigation bar. Screens add what they need of their own. */
export interface NavBtnData {
  readonly navText?: string;
  /** Atlas of the icon. */
  readonly Bundle?: string;
  readonly img?: string;
  /** The icon while the button is chosen. Without it the icon stays the same. */
  readonly img1?: string;
  readonly redType?: string;
  readonly redParam?: RedPointParams;
  /** The function of the game behind the button: its conditions take the place of the button's own. */
  readonly funId?: number;
  readonly showConds?: ConditionList;
  readonly clickConds?: ConditionList;
  /** In a long bar, the button also vanishes with the other entries to its function. */
  readonly useHide?: boolean | number;
  /** In a long bar: how the button's node is called, before its place. */
  readonly name?: string;
  /** Page of a `ViewStack`. */
  readonly pageIndex?: number;
  readonly data?: unknown;
}
