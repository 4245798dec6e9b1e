import type { CostList, Link } from './cells';

/**
 * What the tables ask of the game above them. The models that know the answers put them here at the start of the game;
 * until then the player owns nothing and no link leads anywhere.
 */
export const player = {
  /** Whether all of it could be paid now. Shows nothing. */
  canPay: (_costs: CostList): boolean => false,
  /** Whether the server's list of this kind (an `ActorDataType`) holds the id. */
  owns: (_kind: number, _id: number): boolean => false,
  /** A bit of the settings that the server keeps for the player. */
  hasSetting: (_bit: number): boolean => false,
  /** Runs the command of a link. A window gets the numbers after its own; a teleport shows its guide on arrival. */
  follow: (_link: Link, _more: { readonly numbers: readonly number[]; readonly showGuide: boolean }): void => {},
};
