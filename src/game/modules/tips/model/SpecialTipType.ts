/** Banners of what happens in the secret realm. */
export enum SpecialTipType {
  WONDERLAND_BOX = 1,
  WONDERLAND_BOSS = 2,
}
