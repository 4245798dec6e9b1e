// The game doesn't use this: animations have the names of `UnitAnim`.

/** What a model can do. */
export enum CFG_Model_Action_Const {
  idle = 1,
  walk = 2,
  attack1 = 3,
  attack2 = 4,
  attack5 = 5,
  attack6 = 7,
  attack7 = 8,
  attack9 = 9,
  attack8 = 10,
  attack14 = 11,
  attack10 = 12,
  attack11 = 13,
  attack12 = 14,
  attack13 = 15,
  die = 16,
  idle02 = 17,
  dash = 18,
  hit = 19,
  ride = 20,
}
