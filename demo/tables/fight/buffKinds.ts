/** Buffs by what they do. */
export const BUFF = {
  burning: 701,
  poison: 702,
  bleeding: 703,
  frozen: 704,
  stunned: 705,
  slow: 706,
  silenced: 707,
  rooted: 708,
  cursed: 709,
  weak: 710,
  soulLost: 713,
  taunted: 714,
  attack: 721,
  tough: 722,
  haste: 725,
  shield: 726,
  soulTaken: 735,
  /** Lies on the ground until somebody picks it up. */
  heart: 736,
  pulled: 737,
  possessed: 738,
} as const;
