/** The top tabs of the upgrade window. */
export enum EquipStrengthType {
  WEAPON = 0,
  DEFEND = 1,
  RILIC = 2,
  COMBINE = 3,
}

/** What is done to a piece. The first three are also the tabs of the weapon. */
export enum StrengthViewType {
  STRENGTH = 0,
  REFINE = 1,
  STAR = 2,
  SOUL_CARD = 3,
}

/** The first key of the table of strengthening: the weapon, or any piece of armour and jewellery. */
export enum StrengthEquipType {
  WEAPON = 1,
  DEFEND = 2,
}

/** How a relic came to its new blessing. */
export enum RelicUpgardeType {
  Straight = 1,
  Exchange = 2,
}
