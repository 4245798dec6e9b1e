import { gameProto } from '#proto';
import type { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardList } from '../../../src/config/struct/cells';
import type { Actor } from '../accounts/Accounts';
import { propertyOf } from './body';
import { gain, summed } from './goods';
import { change, tell } from './presence';

// Rewards that are fetched once each. One of the hero's numbers has a bit for each, by their places from 0.

export const isClaimed = (actor: Actor, flags: Prop, place: number): boolean =>
  Math.floor(propertyOf(actor, flags) / 2 ** place) % 2 === 1;

export function note(actor: Actor, flags: Prop, places: readonly number[]): void {
  const more = places.filter((place) => !isClaimed(actor, flags, place)).reduce((sum, place) => sum + 2 ** place, 0);
  if (more) change(actor, { [flags]: propertyOf(actor, flags) + more });
}

/** Notes it before he gets it, so that nothing can give it twice. */
export function claim(actor: Actor, flags: Prop, places: readonly number[], awards: RewardList): void {
  note(actor, flags, places);
  give(actor, awards);
}

/** His page shows him what he got. */
export function give(actor: Actor, awards: RewardList): void {
  gain(actor, awards);
  if (awards.length) tell(actor, gameProto.s_common_show_awards_7, { awards: summed(awards) });
}
