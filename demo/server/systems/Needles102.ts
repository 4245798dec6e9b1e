/*
 * Runs a game of throws at a wheel, with score steps to fetch and daily tasks beside it. Each
 * throw is paid for and changes the wheel kept with the actor; when a game ends, its knives turn
 * into score and awards, and the score opens the steps. On entering and at each hour the state is
 * sent afresh, and once the last day is over the same routine settles what is left. From then on
 * the three requests only say that it is over.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { RewardList } from '../../../src/config/struct/cells';
import { whenOpen } from '../../tables/core/openings';
import { rowsOf, rulesIn } from '../../tables/table';
import { festivals } from '../../tables/town/festivals';
import { letterFor } from '../../tables/town/letters';
import { LAST_DAYS } from '../../tables/town/rules';
import { some } from '../../tables/words';
import { type Actor, keep, save } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { gain, pay } from '../hero/goods';
import { write } from '../hero/mail';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { tell } from '../hero/presence';
import { exchange, takeBack } from '../hero/remains';
import { tellOver } from '../hero/tip';
import { dayTasks } from './dayTasks';
import { isAlive, system } from './system';

const { CAT_Physic } = gameProto.enum_def.CarnivalActType;
const RULES = rulesIn(festivals, 'CFG_PhysicBase');
const GAMES = rowsOf(festivals, 'CFG_PhysicGame');
const STEPS = rowsOf(festivals, 'CFG_PhysicAward');
/** Of the wheel. */
const FIELDS = 25;
/** A week, from the day on which its button appears to those who were there from the first. */
const DAYS = { open_day: 5, end_day: LAST_DAYS.physics };
const RUNS = 1;
const HIDDEN = 2;

/** `fields` are those that hold a knife. They stay over night. */
const wheelOf = keep('needles', () => ({ fields: [] as number[], score: 0, taken: [] as number[] }));
/**
 * Both ends count. Before the first day the feast is neither on nor over, so nothing is settled
 * yet then.
 */
const runsOn = (day: number): boolean => day >= DAYS.open_day && day <= DAYS.end_day;
const isOver = (): boolean => openDay() > DAYS.end_day;
const isOn = (day: number, actor: Actor): boolean => runsOn(day) && meets(actor, whenOpen(FuncId.PhysicsActivity));

const NAME = '物理狂欢';
const tasks = dayTasks('needleTasks', NAME, rowsOf(festivals, 'CFG_PhysicGameTask'), isOn, (actor, event, value) =>
  tell(actor, gameProto.s_physic_game_task_progress_16, { event, value }),
);

function wheelNow(actor: Actor): { readonly count: number; readonly score: number } {
  const { fields, score } = wheelOf(actor);
  // One bit for each field, with field 1 as the lowest: knives in 1 and 3 give 1 + 4 = 5. It is a
  // sum and no bitwise "or", so a field may stand in the list only once.
  return { count: fields.reduce((mask, field) => mask + 2 ** (field - 1), 0), score };
}
const tellWheel = (actor: Actor): void =>
  tell(actor, gameProto.s_physic_game_data_13, {
    ...wheelNow(actor),
    list: STEPS.map(({ id }) => (wheelOf(actor).taken.includes(id) ? 1 : 0)),
  });

/** Counts the knives in the wheel and empties it. */
function endGame(actor: Actor): RewardList {
  const wheel = wheelOf(actor);
  // A game's row is found by the exact number of knives that stuck. If no row has that number, the
  // game brings neither score nor awards. The count has to be read before the wheel is emptied.
  const game = GAMES.find(({ id }) => id === wheel.fields.length);
  wheel.fields = [];
  wheel.score += game?.score ?? 0;
  return game?.awards ?? [];
}

/** Marks what his score has earned as fetched, and gives it. */
function takeSteps(actor: Actor): RewardList {
  const { score, taken } = wheelOf(actor);
  // Steps stay open until they are fetched, so one request can bring several. Marking them as
  // taken before anything is given keeps a second request from finding them again.
  const due = STEPS.filter((step) => step.score <= score && !taken.includes(step.id));
  taken.push(...due.map(({ id }) => id));
  return due.flatMap(({ awards }) => awards);
}

function show(player: Player, awards: RewardList): void {
  player.gain(awards);
  player.send(gameProto.s_common_show_awards_7, { awards });
  save(player.actor);
}

/** After the last day, what he has won and not fetched follows him, also that of a game he hasn't ended. */
function renew({ actor }: Player): void {
  tasks.renew(actor);
  // The order matters: ending the open game first adds its score, which may reach further steps
  // for the second call. Both calls leave their marks, an empty wheel and the taken steps, so the
  // next hour doesn't send the same steps again.
  const left = isOver() ? [...endGame(actor), ...takeSteps(actor)] : [];
  if (left.length) write(actor, { ...letterFor('left', NAME), items: exchange(left) });
  if (isOver()) takeBack(actor, [...RULES.consume, some(Prop.PhysicCoin, 1)]);
  const carnival = { act_id: CAT_Physic, ...DAYS, stats: runsOn(openDay()) ? RUNS : HIDDEN };
  tell(actor, gameProto.s_carnival_act_list_12, { list: [carnival] });
  tellWheel(actor);
  tell(actor, gameProto.s_physic_game_task_data_15, {
    event: [...tasks.progress(actor)],
    list: [...tasks.taken(actor)],
  });
  // Changes nothing, but buttons are looked through after it.
  tell(actor, gameProto.s_carnival_act_update_17, { info: carnival });
}

/** The feast's wheel: a knife for each throw, and what stuck is counted when one hits another. */
export const needles102 = system(
  102,
  FuncId.PhysicsActivity,
  {
    c_physic_game_use_9(player, { idx }) {
      const { actor } = player;
      if (isOver()) return tellOver(player);
      const isField = Number.isInteger(idx) && idx >= 1 && idx <= FIELDS;
      const wheel = wheelOf(actor);
      // Payment is the last check, so a wrong field or a closed feast costs nothing.
      if (!isField || !isOn(openDay(), actor) || !pay(actor, RULES.consume)) return;
      // A throw at a field that holds a knife is paid for like the others, but its own knife isn't
      // added: with knives in 4 and 9, another at 9 ends the game with two.
      const isMiss = wheel.fields.includes(idx);
      if (!isMiss) wheel.fields.push(idx);
      // A full wheel ends the game too, since no free field is left to throw at. The message after
      // it then shows an empty wheel and the new score.
      if (isMiss || wheel.fields.length === FIELDS) gain(actor, endGame(actor));
      tell(actor, gameProto.s_physic_game_use_14, wheelNow(actor));
    },
    c_physic_game_award_10(player) {
      if (isOver()) return tellOver(player);
      const awards = takeSteps(player.actor);
      if (!awards.length) return;
      // Sent after the steps are marked, so that the list shows them as fetched.
      tellWheel(player.actor);
      show(player, awards);
    },
    c_physic_task_award_11(player, { idx }) {
      if (isOver()) return tellOver(player);
      const awards = tasks.take(player.actor, idx);
      if (!awards) return;
      player.send(gameProto.s_physic_game_task_award_19, { idx, state: 1 });
      show(player, awards);
    },
  },
  { check: isAlive, enter: renew, hour: renew },
);
