import { App } from '../../../../App';
import { neighbours } from '../../../../neighbours';
import { TimeFormat, timeText } from '../../../component/numbers/CustomTimeLab';

const HOUR = 3600;

/** How long others have been looked for, as minutes and seconds. */
export function searchTime(): string {
  const seconds = Math.max(0, App.TimeManager.serverTime - neighbours.TeamManager.getMatchStartTime());
  return timeText((Math.floor(seconds) % HOUR) * 1000, TimeFormat.Clock);
}
