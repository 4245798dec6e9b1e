/*
 * Runs a dice board of 24 squares with lap awards and daily tasks during the opening days. A paid
 * roll goes through walk, which moves the actor's ring and returns the prize of the square he
 * stops on. Finished laps open step awards, which takeSteps marks and hands out on request, or by
 * letter once the days are over. Whatever changes the ring ends in tellRing, which sends its whole
 * state anew.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { CostEntry, RewardList } from '../../../src/config/struct/cells';
import { whenOpen } from '../../tables/core/openings';
import { rowsOf, rulesIn } from '../../tables/table';
import { festivals } from '../../tables/town/festivals';
import { letterFor } from '../../tables/town/letters';
import { item } from '../../tables/words';
import { type Actor, keep, save } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { write } from '../hero/mail';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { tell } from '../hero/presence';
import { exchange, takeBack } from '../hero/remains';
import { tellOver } from '../hero/tip';
import { dayTasks } from './dayTasks';
import { isAlive, system } from './system';

const { AST_Dice } = gameProto.enum_def.AwardShowType;
const RULES = rulesIn(festivals, 'CFG_OpenServerBase');
const LAPS = rowsOf(festivals, 'CFG_OpenCircle');
const SQUARES = rowsOf(festivals, 'CFG_OpenGridLib');
const STEPS = rowsOf(festivals, 'CFG_OpenCircleAward');
const ROUND = 24;
const FACES = 6;
/** So many rolls a request may ask for. */
const ROLLS = [1, 10];

/**
 * The square counts from 0 to 23, laps only grow, and taken holds the ids of step awards already
 * handed out, each once.
 */
const ringOf = keep('launchRing', () => ({ laps: 0, square: 0, taken: [] as number[] }));
const isOver = (): boolean => openDay() > RULES.days;
/**
 * Gives the condition for both rolling and the day tasks: the day is within the event and the
 * actor meets what opens the function.
 */
const isOn = (day: number, actor: Actor): boolean =>
  day <= RULES.days && meets(actor, whenOpen(FuncId.OpenServerCarnival));

const NAME = '开服狂欢';
const tasks = dayTasks('ringTasks', NAME, rowsOf(festivals, 'CFG_OpenTask'), isOn, (actor) => tellRing(actor));

/**
 * Both award flags are sums of powers of two. Step awards 1 and 3 give 2 + 8 = 10; the first task
 * sets the bit worth 2, because its index is raised by one. Adding works as a bit set only while
 * no id appears twice in taken.
 */
function tellRing(actor: Actor): void {
  const { laps, square, taken } = ringOf(actor);
  const fetched = tasks.taken(actor);
  tell(actor, gameProto.s_openserver_info_1, {
    circle_times: laps,
    cur_grid_idx: square,
    circle_award_flag: taken.reduce((flags, id) => flags + 2 ** id, 0),
    task_award_flag: fetched.reduce((flags, isTaken, i) => flags + isTaken * 2 ** (i + 1), 0),
    task_times: [...tasks.progress(actor)],
  });
}

/** What lies there for whoever is on such a lap. */
function prizeOn(square: number, laps: number): RewardList {
  // Lap 0 reads the first row, and laps beyond the table keep using its last row. Squares count
  // from 0 here but from 1 in the table, hence the + 1.
  const { lib_id } = LAPS[laps] ?? LAPS.at(-1)!;
  return SQUARES.find(({ id, idx }) => id === lib_id && idx === square + 1)!.awards;
}

/** Only the square where he stops pays. */
function walk(actor: Actor, steps: number): RewardList {
  const ring = ringOf(actor);
  // Laps must be counted before the square is overwritten. From square 20, a 6 makes 26: one more
  // lap and square 2, whose prize already comes from the new lap's list.
  ring.laps += Math.floor((ring.square + steps) / ROUND);
  ring.square = (ring.square + steps) % ROUND;
  return prizeOn(ring.square, ring.laps);
}

/** Ten rolls often bring the same thing. */
function gather(rewards: RewardList): RewardList {
  // Sums counts by type and id in fresh entries, so the rows of the tables stay unchanged. Two
  // rolls of 5 and 10 of the same thing become one entry of 15.
  const sums = new Map<string, CostEntry>();
  for (const { type, id, count } of rewards) {
    const key = `${type} ${id}`;
    sums.set(key, { type, id, count: count + (sums.get(key)?.count ?? 0) });
  }
  return [...sums.values()];
}

/**
 * Nothing is paid until the event is known to be running. A finished event gets a message, while a
 * closed function or a failed payment ends silently.
 */
function roll(player: Player, price: CostEntry, times: number, stepsOf: () => number): void {
  const { actor } = player;
  if (isOver()) return tellOver(player);
  if (!isOn(openDay(), actor) || !player.pay([price], times)) return;
  // The walks run one after another, each starting where the last one stopped, so the laps gained
  // by an early roll already count for the later ones.
  const awards = gather(Array.from({ length: times }, () => walk(actor, stepsOf())).flat());
  player.gain(awards);
  tellRing(actor);
  player.send(gameProto.s_common_show_awards_7, { awards, show_type: AST_Dice });
}

/** Marks what his laps have earned as fetched, and gives it. */
function takeSteps(actor: Actor): RewardList {
  // Marks before returning, so a second call without new laps finds nothing due. That is what lets
  // renew call it every hour after the end.
  const ring = ringOf(actor);
  const due = STEPS.filter(({ id, lib_id }) => lib_id <= ring.laps && !ring.taken.includes(id));
  ring.taken.push(...due.map(({ id }) => id));
  return due.flatMap(({ awards }) => awards);
}

/**
 * Shared by both kinds of claims, which have already marked the awards as taken when they come
 * here; the save follows the gain, so it covers both.
 */
function give(player: Player, awards: RewardList): void {
  player.gain(awards);
  tellRing(player.actor);
  player.send(gameProto.s_common_show_awards_7, { awards });
  save(player.actor);
}

/** After the last day, what he has won and not fetched follows him. */
function renew({ actor }: Player): void {
  tasks.renew(actor);
  // While the event runs nothing is taken here, and the player fetches his awards himself.
  // Afterwards the first run empties what is due, so later runs write no second letter.
  const left = isOver() ? takeSteps(actor) : [];
  if (left.length) write(actor, { ...letterFor('left', NAME), items: exchange(left) });
  // The coins stay: pets want them, too.
  if (isOver()) takeBack(actor, [item(RULES.normal), item(RULES.special)]);
  tellRing(actor);
}

/** The ring of the opening days: dice, laps and tasks. */
export const launchRing22 = system(
  22,
  FuncId.OpenServerCarnival,
  {
    // The meaning of point depends on normal: with ordinary dice it is the number of rolls, 1 or
    // 10, and with special dice the chosen face from 1 to 6, for a single roll. Other values are
    // ignored before anything is paid.
    c_openserver_run_1(player, { normal, point }) {
      if (normal && ROLLS.includes(point))
        roll(player, item(RULES.normal), point, () => 1 + Math.floor(Math.random() * FACES));
      else if (!normal && Number.isInteger(point) && point >= 1 && point <= FACES)
        roll(player, item(RULES.special), 1, () => point);
    },
    c_openserver_circle_award_2(player) {
      if (isOver()) return tellOver(player);
      const awards = takeSteps(player.actor);
      if (awards.length) give(player, awards);
    },
    c_openserver_task_award_3(player, { id }) {
      if (isOver()) return tellOver(player);
      const awards = tasks.take(player.actor, id);
      if (awards) give(player, awards);
    },
  },
  { check: isAlive, enter: renew, hour: renew },
);
