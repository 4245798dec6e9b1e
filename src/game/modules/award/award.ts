/*
 * Connects the award message of Misc15 with showAwards, and has noteOwned run before each draw so
 * that wasOwned can answer for its result.
 */
import type { Feature } from '../../Feature';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { Misc15 } from '../../net/protocol/Misc15';
import { noteOwned } from './model/draws';
import { showAwards } from './model/showAwards';

const receiveAwards = (): Receivers<15> => {
  Misc15.beforeDraw = noteOwned;
  return { s_common_show_awards_7: showAwards };
};

/** What the player has just received. */
export const award = { receives: { Misc15: receiveAwards } } satisfies Feature;
