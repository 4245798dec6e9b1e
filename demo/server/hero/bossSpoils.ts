import type { RewardList } from '../../../src/config/struct/cells';
import { bosses } from '../../tables/adventure/bosses';
import { readJourney } from '../../tables/journey';
import { rowsOf } from '../../tables/table';
import { keep } from '../accounts/Accounts';
import { today } from '../clock';
import type { Player } from './Player';
import { tip } from './tip';

const FIELD = 1;
/** Without those that come by chance: every boss may leave such things. */
const SPOILS = new Map(
  rowsOf(bosses, 'CFG_BossInfo')
    .filter(({ id }) => id === FIELD)
    .map(({ mid, awards }) => [mid, awards.filter(({ tabType }) => !tabType)]),
);
const MOST = Number(readJourney('activities').find(({ activity }) => activity === 'boss')!.per_day);
const spoilsOf = keep('boss spoils', () => ({ day: 0, count: 0 }));

/** What the window of the bosses promises for one of the open lands. So many leave it to him in a day. */
export function spoilsFor(player: Player, boss: number): RewardList {
  const spoils = SPOILS.get(boss);
  if (!spoils) return [];
  const state = spoilsOf(player.actor);
  if (state.day !== today()) Object.assign(state, { day: today(), count: 0 });
  if (state.count < MOST) {
    state.count++;
    return spoils;
  }
  tip(player, `今天的首领宝物已经拿满${MOST}次，明天还有`);
  return [];
}
