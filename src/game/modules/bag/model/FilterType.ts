/** Lists that the player can narrow down, each by two choices. */
export enum FilterType {
  Weapon = 1,
  Defence = 2,
  Relic = 3,
  SoulCard = 4,
  SoulCardRecycle = 5,
}

/** What a list is narrowed down to. 0 is everything. */
export interface FilterChoice {
  readonly id: number;
  readonly sName: string;
}

export const ALL: FilterChoice = { id: 0, sName: '全部' };
