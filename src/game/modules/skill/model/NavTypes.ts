import type { ConditionList } from '../../../../config/struct/cells';

export enum NavItemState {
  Locked,
  UnlockedInstalled,
  UnlockedNotInstalled,
}

/** A place for a skill, as the bar of the skill window shows it. */
export interface SkillNavData {
  readonly id: number;
  readonly state: NavItemState;
  /** Kind of place: the tab of skills that fit. */
  readonly type: number;
  /** In the bar. */
  readonly index: number;
  readonly name?: string;
  /** The skill in it. */
  readonly data: { readonly skillId: number; readonly flag: number } | null;
  /** The row of the place. */
  readonly conds: { readonly condition: ConditionList };
}
