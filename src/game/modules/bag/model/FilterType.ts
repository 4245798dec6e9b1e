/** Lists that the player can narrow down, each by two choices. */
export enum FilterType {
  Weapon = 1,
  Defence = 2,
  Relic = 3,
  SoulCard = 4,
  SoulCardRecycle = 5,
}
