import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { RewardList } from '../../../src/config/struct/cells';
import { rowsOf } from '../../tables/table';
import { shops } from '../../tables/town/shops';
import { type Actor, keep, save } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { propertyOf } from '../hero/body';
import { give, isClaimed, note } from '../hero/claims';
import { meets } from '../hero/meets';
import { dayBreaks } from '../hero/orders';
import type { Player } from '../hero/Player';
import { change, tell } from '../hero/presence';
import { isAlive, system } from './system';

const WEEK = rowsOf(shops, 'CFG_SevenDayLogin');
const SURVEYS = rowsOf(shops, 'CFG_Survey');

const visitsOf = keep('visits', () => ({ lastDay: 0 }));
const surveysOf = keep('surveys', () => ({ answered: new Set<number>() }));

/** Several things open by how many days somebody has come. He needn't come on one after the other. */
function countVisit({ actor }: Player): void {
  const visits = visitsOf(actor);
  if (visits.lastDay === openDay()) return;
  for (const begin of dayBreaks) begin(actor); // what opens today had nothing to fetch yesterday
  visits.lastDay = openDay();
  const days = propertyOf(actor, Prop.LoginDays) + 1;
  change(actor, { [Prop.LoginDays]: days, [Prop.sevenDayLoginNum]: days });
}

/** All that waits in a row of the first week, noted as fetched. */
function takeRow(actor: Actor, flags: Prop, row: 'awards' | 'exAwards'): RewardList {
  const due = WEEK.filter(
    ({ day }) => day <= propertyOf(actor, Prop.sevenDayLoginNum) && !isClaimed(actor, flags, day - 1),
  );
  const places = due.map(({ day }) => day - 1);
  note(actor, flags, places);
  return due.flatMap((one) => one[row]);
}

export const surveyOf = (id: number) => SURVEYS.find((survey) => survey.id === id);
export const hasAnswered = (actor: Actor, survey: number): boolean => surveysOf(actor).answered.has(survey);

/** Whoever answers a survey is thanked, once for each. */
export function thankFor(actor: Actor, id: number): boolean {
  const survey = surveyOf(id);
  if (!survey || hasAnswered(actor, id) || !meets(actor, survey.show_condition)) return false;
  surveysOf(actor).answered.add(id);
  give(actor, survey.awards);
  tellSurveys(actor);
  save(actor);
  return true;
}
const tellSurveys = (actor: Actor): void => {
  const flag = [...surveysOf(actor).answered].reduce((sum, id) => sum + 2 ** (id - 1), 0);
  tell(actor, gameProto.s_survey_flag_24, { flag });
};

/** Gifts for whoever comes: each day of the first week, and for his opinion. */
export const benefits15 = system(
  15,
  FuncId.SevenDayLogin,
  {
    c_get_seven_day_login_award_16({ actor }) {
      const awards = takeRow(actor, Prop.sevenDayNomalAwardFlag, 'awards');
      const isDouble = propertyOf(actor, Prop.sevenDayChargeFlag) > 0;
      give(actor, isDouble ? [...awards, ...takeRow(actor, Prop.sevenDayExAwardFlag, 'exAwards')] : awards);
    },
  },
  {
    check: isAlive,
    enter(player) {
      countVisit(player);
      tellSurveys(player.actor);
    },
    hour: countVisit,
  },
);
