import { gameProto } from '#proto';
import type { RewardList } from '../../../src/config/struct/cells';
import { letterFor } from '../../tables/town/letters';
import { type Actor, keep } from '../accounts/Accounts';
import { openDay } from '../accounts/opening';
import { watchers } from '../hero/deeds';
import { write } from '../hero/mail';
import { dayBreaks } from '../hero/orders';
import { playerOf } from '../hero/presence';
import { exchange } from '../hero/remains';
import { KINDS } from '../world/Monster';

// Three feasts of a server's first days ask for the same: what somebody does today counts for each that runs.

const { achieve_FubenIdCnt, achieve_DailyRecharge, achieve_KillMonsterOnId, achieve_ArenaTimes } =
  gameProto.enum_def.AchieveEventID;
const { AbyssNormal, AbyssWonderland } = gameProto.AbyssFbType;

/** The kinds of tasks, as their tables number them. */
enum Kind {
  Abyss,
  Yuan,
  Boss,
  Arena,
  Login,
  Floor,
}
const KINDS_OF_TASKS = 6;
const BOSS = 3;
const DUNGEON = 100;

/** What kind of task a deed counts for, if any. */
function kindOf(event: gameProto.enum_def.AchieveEventID, about: number | null): Kind | null {
  if (event === achieve_FubenIdCnt && about === DUNGEON + AbyssNormal) return Kind.Abyss;
  if (event === achieve_FubenIdCnt && about === DUNGEON + AbyssWonderland) return Kind.Floor;
  if (event === achieve_KillMonsterOnId && KINDS.get(about!)?.monsterType === BOSS) return Kind.Boss;
  if (event === achieve_DailyRecharge) return Kind.Yuan;
  return event === achieve_ArenaTimes ? Kind.Arena : null;
}

interface Task {
  readonly id: number;
  readonly type: number;
  readonly cnt: number;
  readonly prob: RewardList;
}
export interface DayTasks {
  /** Before anything else, on entering and each hour. A new day begins anew; what was reached and not fetched comes by letter. */
  renew(actor: Actor): void;
  /** How far he is today, by kind of task. */
  progress(actor: Actor): readonly number[];
  /** By task: 1 was fetched. */
  taken(actor: Actor): readonly number[];
  /** What a task brings, once; null if there is nothing to fetch. */
  take(actor: Actor, id: number): RewardList | null;
}

/**
 * The daily tasks of a feast. They are kept under `key`, and letters call the feast by its `name`. `isOn` says on which days of
 * the server it runs for him, and `tell` how a player hears that he has come farther with a kind:
 *
 *     const tasks = dayTasks('needleTasks', '物理狂欢', TASKS, (day) => day <= 7, (actor, event, value) =>
 *       tell(actor, gameProto.s_physic_game_task_progress_16, { event, value }));
 */
export function dayTasks(
  key: string,
  name: string,
  tasks: readonly Task[],
  isOn: (day: number, actor: Actor) => boolean,
  tell: (actor: Actor, kind: number, value: number) => void,
): DayTasks {
  const stateOf = keep(key, () => ({ day: 0, done: Array<number>(KINDS_OF_TASKS).fill(0), taken: [] as number[] }));
  const isDue = (actor: Actor, { id, type, cnt }: Task): boolean => {
    const { day, done, taken } = stateOf(actor);
    return isOn(day, actor) && done[type]! >= cnt && !taken.includes(id);
  };

  function renew(actor: Actor): void {
    const state = stateOf(actor);
    const day = openDay();
    if (state.day === day) return;
    const left = state.day ? tasks.filter((task) => isDue(actor, task)).flatMap(({ prob }) => prob) : [];
    state.day = day;
    state.taken = [];
    state.done = Array<number>(KINDS_OF_TASKS).fill(0);
    state.done[Kind.Login] = 1;
    if (!left.length) return;
    const items = isOn(day, actor) ? left : exchange(left);
    write(actor, { ...letterFor('left', `${name}的每日任务`), items }); // the feast itself may go on
  }
  // A payment may arrive while he is away. He hasn't come that day.
  dayBreaks.push((actor) => {
    if (playerOf(actor)) renew(actor);
  });

  watchers.push((actor, event, about, times) => {
    const kind = kindOf(event, about);
    if (kind === null || !playerOf(actor)) return;
    renew(actor);
    const { day, done } = stateOf(actor);
    if (!isOn(day, actor)) return;
    done[kind]! += times;
    tell(actor, kind, done[kind]!);
  });

  return {
    renew,
    progress: (actor) => stateOf(actor).done,
    taken: (actor) => tasks.map(({ id }) => (stateOf(actor).taken.includes(id) ? 1 : 0)),
    take(actor, id) {
      renew(actor);
      const task = tasks.find((one) => one.id === id);
      if (!task || !isDue(actor, task)) return null;
      stateOf(actor).taken.push(id);
      return task.prob;
    },
  };
}
