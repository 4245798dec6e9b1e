export enum UnitState {
  none,
  idle,
  walk,
  attack,
  /** Charging a skill. */
  chase,
  dead,
  collect = 7,
  preRide,
  applyReward,
}
