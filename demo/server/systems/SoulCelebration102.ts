import { type Fields, gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { RewardList } from '../../../src/config/struct/cells';
import { whenOpen } from '../../tables/core/openings';
import { THING } from '../../tables/items/things';
import { rowsOf, rulesIn } from '../../tables/table';
import { festivals } from '../../tables/town/festivals';
import { item } from '../../tables/words';
import { type Actor, keep } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { EPOCH_MS } from '../clock';
import { gain, owned, pay } from '../hero/goods';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { tell } from '../hero/presence';
import { tellOver } from '../hero/tip';
import { pickByShare } from '../luck';
import { dayTasks } from './dayTasks';
import { isAlive, system } from './system';

const RULES = rulesIn(festivals, 'CFG_SoulCelebrationBase');
const PRIZES = rowsOf(festivals, 'CFG_SoulCelebration');

const { AST_Celebration_Act } = gameProto.enum_def.AwardShowType;
/** Its number among the activities of the calendar. */
const ACTIVITY = 106;
/** It begins when the first players may see it, takes a week, and returns every four weeks. */
const [FIRST_DAY, LASTS, RETURNS] = [7, 7, 28];
const dayInside = (day: number): number => (day < FIRST_DAY ? -1 : (day - FIRST_DAY) % RETURNS);
const isOn = (day = openDay()): boolean => dayInside(day) >= 0 && dayInside(day) < LASTS;

/** The server's second in which the day begins that is so many days from now. */
const midnight = (days: number): number => (new Date().setHours(24 * days, 0, 0, 0) - EPOCH_MS) / 1000;
/** When it runs, as the calendar tells it. */
function celebration(): Fields<gameProto.s_activity_status_5>['acts'] {
  if (!isOn()) return [{ id: ACTIVITY, status: 0 }];
  const inside = dayInside(openDay());
  return [{ id: ACTIVITY, status: 1, open_time: midnight(-inside), close_time: midnight(LASTS - inside) }];
}

/** Every draw whose number ends a hundred keeps the promise, whatever came before. */
const PROMISE = 100;
const TIMES = [1, 10];
/** The number stays until the next celebration, so those who only use free keys get there, too. */
const drawsOf = keep('soulDraws', () => ({ count: 0 }));

const isWelcome = (actor: Actor, day?: number): boolean => isOn(day) && meets(actor, whenOpen(FuncId.SoulActivity));

const tasks = dayTasks(
  'soulTasks',
  '灵魂庆典',
  rowsOf(festivals, 'CFG_SoulCelebrationTask'),
  (day, actor) => isWelcome(actor, day),
  (actor, event, value) => tell(actor, gameProto.s_soul_cele_task_progress_21, { event, value }),
);

function tellAll({ actor }: Player): void {
  tasks.renew(actor);
  tell(actor, gameProto.s_activity_status_5, { acts: celebration() });
  tell(actor, gameProto.s_soul_cele_task_data_20, { event: [...tasks.progress(actor)], list: [...tasks.taken(actor)] });
  tell(actor, gameProto.s_soul_cele_count_23, { count: drawsOf(actor).count });
}

function give(actor: Actor, awards: RewardList): void {
  gain(actor, awards);
  tell(actor, gameProto.s_common_show_awards_7, { awards, show_type: AST_Celebration_Act });
}

/** The feast of the souls: its draws and tasks. */
export const soulCelebration102 = system(
  102,
  FuncId.SoulActivity,
  {
    /** Keys that are missing are bought on the way. The player was asked. */
    c_soul_celebration_count_12(player, { count: times }) {
      const { actor } = player;
      if (!isOn()) return tellOver(player);
      if (!isWelcome(actor) || !TIMES.includes(times)) return;
      const { consume, consumeReplace } = RULES;
      const keys = Math.min(owned(actor, consume), consume.count * times);
      const missing = consume.count * times - keys;
      const price = [
        { ...consume, count: keys },
        { ...consumeReplace, count: consumeReplace.count * missing },
      ];
      if (!pay(actor, price)) return;
      const draws = drawsOf(actor);
      const awards = Array.from({ length: times }, () => {
        const { award } = pickByShare(PRIZES, ({ show_pro }) => show_pro);
        return ++draws.count % PROMISE ? [award] : [award, item(THING.soulChest)];
      });
      tell(actor, gameProto.s_soul_cele_count_23, { count: draws.count });
      give(actor, awards.flat());
    },

    c_soul_celebration_award_13(player, { idx }) {
      if (!isOn()) return tellOver(player);
      const { actor } = player;
      const awards = tasks.take(actor, idx);
      if (!awards) return;
      tell(actor, gameProto.s_soul_cele_task_award_22, { idx, state: 1 });
      give(actor, awards);
    },
  },
  { check: isAlive, enter: tellAll, hour: tellAll },
);
