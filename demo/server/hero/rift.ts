import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardList } from '../../../src/config/struct/cells';
import { type Actor, keep } from '../accounts/Accounts';
import { today } from '../clock';
import { change } from './presence';

const riftOf = keep('rift', () => ({
  ...{ day: 0, isHelping: false, taken: [] as readonly number[] },
  /** What he gets for cards that he couldn't turn any more, since his connection was lost or the server has ended. */
  owed: [] as RewardList,
}));

/** What he has done in the rift. The numbers of the day begin anew at midnight. */
export function riftStateOf(actor: Actor) {
  const state = riftOf(actor);
  if (state.day !== today()) {
    state.day = today();
    change(actor, { [Prop.TeamDungeonCount]: 0, [Prop.TeamDungeonHelpCount]: 0 });
  }
  return state;
}

/** He goes along for others' sake, and keeps the rewards of his day. */
export const isRiftHelper = (actor: Actor): boolean => riftOf(actor).isHelping;
