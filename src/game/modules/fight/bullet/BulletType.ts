/** How a bullet moves. */
export enum BulletAttackType {
  Line = 1,
  Parabola,
  HomingTarget,
  /** Home on its target, and through everybody on the way. */
  HomingTargetStrike,
  Orbiting,
  Boomerang,
}

/** How the bullets of a volley lie to each other. */
export enum BulletAttackShap {
  /** Side by side. */
  Rectangle = 1,
  /** From one place into several directions. */
  Sector,
}

/** When a bullet ends. */
export enum BulletDisappear {
  /** At its first hit, or at the end of its range. */
  DistanceHit,
  /** At the end of its range: it flies on through whomever it hits. */
  Distance,
  /** At its first hit, or where it was aimed. */
  Target,
  /** At its first hit, or after its time. */
  Time,
  /** It jumps from unit to unit. */
  TrackingStriking,
  /** When it reaches its target, or its target is gone. */
  HomingTarget,
}
