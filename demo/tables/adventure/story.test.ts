/*
 * Holds the finished tables against the files of the journey and the code of the demo server, so
 * that a number, a map or an order of tasks that no longer fits makes a test fail. The hunted
 * tasks and the ways to their prey are worked out once, when the module loads, and shared by the
 * tests after them. Where whole tables are searched, a test collects the rows that break its rule
 * and compares them with an empty list, so that a failure names them.
 */
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { CFG_Client_Const } from '../../../src/config/newCfg/core/CFG_Client_Const';
import type { ConditionList } from '../../../src/config/struct/cells';
import { levelRow, rankRow, strengthOfMonster } from '../../server/hero/strength';
import { carriedTo, groundOf, walkedTo } from '../../server/world/Ground';
import { distance, type Place } from '../../server/world/Line';
import { KINDS } from '../../server/world/Monster';
import { populate } from '../../server/world/population';
import { JOURNEY, readJourney } from '../journey';
import { rowsOf, rulesIn } from '../table';
import { tables } from '../tables';
import { fromLevel, onTask } from '../words';
import { LANDS } from '../world/scenes';
import { quests } from './story';

test('monsters fight and pay as the journey has fitted them', () => {
  const kinds = new Map(rowsOf(tables, 'CFG_Monster_Int').map((row) => [row.id, row]));
  for (const { id, name, health, attack, defence, exp, coins } of readJourney('monsters')) {
    const kind = kinds.get(Number(id))!;
    const [row, rank] = [levelRow(kind.level), rankRow(kind.monsterType)];
    const strength = strengthOfMonster(kind);
    // The name stands in front so that a failure tells which monster is off. A kill pays what the
    // monster's level pays times the factor of its rank.
    expect([kind.name, strength, row.kill_exp * rank.exp, row.kill_coins * rank.coins]).toEqual([
      name,
      { health: Number(health), attack: Number(attack), defence: Number(defence) },
      Number(exp),
      Number(coins),
    ]);
  }
});

// It prints a line a day: day, level, task, attack, usual attack, …
test('the players of the simulation live by the same levels and tasks', { timeout: 60_000 }, () => {
  // A script that ends with an error makes this call throw, so the test fails before a line is
  // read.
  const text = execFileSync(process.execPath, [join(JOURNEY, 'simulate.mjs')], { encoding: 'utf8' });
  // Days are the lines that start with a number and a tab. Remarks drop out here, but the search
  // for waiting players still goes through the whole text.
  const days = text.split('\n').flatMap((line) => (/^\d+\t/.test(line) ? [line.split('\t').map(Number)] : []));
  expect(days.length).toBeGreaterThan(40);
  // Up to task 25 nobody waits for a level, and afterwards an emblem says how to get there.
  expect(text.match(/.*(waits for level|no emblem says).*/g)).toBeNull();
  // Tasks count from 1, the array from 0. A task past the end, or one without a condition, gives
  // infinity, which no level reaches, so the comparison with it fails.
  const levelOf = (task: number): number => quests[task - 1]?.condition[0]?.value ?? Number.POSITIVE_INFINITY;
  for (const [, level = 0, task = 0, , usual] of days) {
    expect(usual).toBe(levelRow(level).hero_attack);
    expect(level).toBeGreaterThanOrEqual(levelOf(task));
  }
});

const { achieve_KillMonsterOnId: KILLS } = gameProto.enum_def.AchieveEventID;
/**
 * Tasks that ask for a single kill stay out: they need no pack.
 */
const HUNTED = rowsOf(tables, 'CFG_Achieve').filter(({ type, isTask, count }) => type === KILLS && isTask && count > 1);
/**
 * A way to a pack has the number of its monster, so an id that is a kind marks such a way.
 */
const WAYS = rowsOf(tables, 'CFG_Teleport').filter(({ id }) => KINDS.has(id));

/** Beside the hero, and above or below him: so far the smallest display shows who stands there. */
const [BESIDE, ABOVE] = [750, 320];
/** From the home of somebody who strolls around it. Who comes for a boss is spared for a while; others he would lure. */
const NOTICED: Readonly<Record<string, number>> = { gentle: 0, fierce: 500, mimic: 200, boss: 650 };
/**
 * For a boss who isn't the prey himself. He has to be farther off than the 650 of a boss who is
 * hunted.
 */
const LURED = 880;

test('there is a way to all who are hunted: the first of them is in sight where it ends, and notices nobody yet', () => {
  // Without this a hunted kind that has no way would go unnoticed, as the search below runs over
  // the ways alone.
  expect(WAYS.map(({ id }) => id)).toEqual(expect.arrayContaining(HUNTED.map(({ params }) => params[0])));
  const kinds = new Map(readJourney('monsters').map((kind) => [Number(kind.id), kind]));
  const bad = WAYS.filter((way) => {
    const ground = groundOf(way.scene_id);
    const all = populate(ground, way.scene_id);
    const isSeen = (end: Place): boolean =>
      all.some(
        ({ kind, home }) =>
          kind.id === way.id && Math.abs(home.x - end.x) <= BESIDE && Math.abs(home.y - end.y) <= ABOVE,
      );
    // Everybody on the map counts here, the prey included, while only the prey counts as seen.
    const isNoticed = (end: Place): boolean =>
      all.some(({ kind, home }) => {
        const { figure = '', temper = '' } = kinds.get(kind.id)!;
        // The order matters: a foreign boss comes first, then the figure, then the temper. So a
        // fierce mimic notices from 200, not from 500. The 0 of gentle ones is never undercut, so
        // they notice nobody.
        const from = temper === 'boss' && kind.id !== way.id ? LURED : (NOTICED[figure] ?? NOTICED[temper]!);
        return distance(home, end) < from;
      });
    // A way has two ends, one for who walks and one for who is carried, and it is bad as soon as
    // either fails. An end on safe ground fails too.
    return [walkedTo(way), carriedTo(way, ground)].some(
      (end) => ground.isSafe(end) || !ground.hasRoom(end) || !isSeen(end) || isNoticed(end),
    );
  });
  expect(bad).toEqual([]);
});

/** So far a hero sees who fights by himself. */
const SIGHT = Number(
  rowsOf(tables, 'CFG_Client').find(({ id }) => id === CFG_Client_Const.auto_attack_search_range)!.value,
);

test('so many live together that a hunter always sees the next one', () => {
  const few = HUNTED.filter(({ params: [prey = 0], count }) => {
    const way = WAYS.find(({ id }) => id === prey)!;
    const all = populate(groundOf(way.scene_id), way.scene_id).filter(({ kind }) => kind.id === prey);
    // If a monster is back after 20 seconds and each takes 6, then 1 + ceil(20 / 6) = 5 are
    // enough. A task that counts only 3 needs no more than 3.
    const { seconds, respawn_s } = rankRow(all[0]!.rank);
    // By then the first one is back.
    const enough = Math.min(count, 1 + Math.ceil(respawn_s / seconds));
    // If nobody is in sight of the end, the set holds undefined, and the check of one in the loop
    // keeps it from adding others.
    const seen = new Set([all.find(({ home }) => distance(home, walkedTo(way)) < SIGHT)]);
    // A set also visits what is added while it is walked through, so sight spreads from one to the
    // next: if A sees B and B sees C, then C counts, though A doesn't see it. Nobody is added
    // twice, so the loop ends.
    for (const one of seen) for (const next of all) if (one && distance(one.home, next.home) < SIGHT) seen.add(next);
    return seen.size < enough;
  });
  expect(few).toEqual([]);
});

test('a way to gentle monsters ends so near to one that the first blow meets it', () => {
  const gentle = readJourney('monsters').flatMap(({ id, temper }) => (temper === 'gentle' ? Number(id) : []));
  const ways = WAYS.filter(({ id }) => gentle.includes(id));
  const far = ways.filter((way) =>
    populate(groundOf(way.scene_id), way.scene_id).every(({ home }) => distance(home, walkedTo(way)) > 100),
  );
  // The first value keeps the test from passing just because no way to gentle monsters was found.
  expect([ways.length > 0, far]).toEqual([true, []]);
});

test('in the forest nobody lives so near to a great boss that hunters are drawn to him', () => {
  const all = populate(groundOf(LANDS.forest), LANDS.forest);
  const bosses = all.filter(({ rank }) => rank === 3);
  const isNear = ({ home }: (typeof all)[number]): boolean => bosses.some((boss) => distance(home, boss.home) < 1200);
  // The number of bosses is fixed as well, since without bosses nobody would be near to one.
  // Bosses may live near each other. They are told apart by identity, so both lists have to come
  // from the same call of populate.
  expect([bosses.length, all.filter((one) => !bosses.includes(one) && isNear(one))]).toEqual([2, []]);
});

test('what a task asks for is open at its level, and so is all that its guide shows', () => {
  const { AchieveEventID: Event, ActorCondition: Condition } = gameProto.enum_def;
  const [functions, guides] = [rowsOf(tables, 'CFG_Function'), rowsOf(tables, 'CFG_Guide')];
  /** What must be open there besides. */
  const places: Readonly<Record<number, (about: number) => ConditionList>> = {
    // Only this entry uses what the task is about, its first parameter. The others look at the
    // first condition or the first row of their table.
    [Event.achieve_TakeHeroId]: (hero) => rowsOf(tables, 'CFG_HeroBaseConfig').find(({ id }) => id === hero)!.unlock,
    [Event.achieve_PetFight]: () => rulesIn(tables, 'CFG_PetGlobal').pet_battle_condition.slice(0, 1),
    [Event.achieve_FuwenTakeOn]: () => rowsOf(tables, 'CFG_FuWenUnlock')[0]!.unlock_conditions,
    [Event.achieve_TakeOnElementEquip]: () => fromLevel(rowsOf(tables, 'CFG_ElementEquip')[0]!.on_lv),
  };
  const closed = quests.filter(({ id, condition, achieve }) => {
    const level = condition[0]?.value ?? 1;
    // For task 12 a condition on task 11 holds, one on task 12 itself doesn't. Conditions of other
    // kinds count as closed, and an empty or absent list as open.
    const isOpen = (conditions: ConditionList = []): boolean =>
      conditions.every(({ type, value = 0 }) =>
        type === Condition.emAC_FinishedQuest ? value < id : type === Condition.emAC_Level && value <= level,
      );
    const { type, params, funcId } = rowsOf(tables, 'CFG_Achieve').find((goal) => goal.id === achieve)!;
    const { conditons, func = '' } = functions.find((one) => one.id === funcId) ?? {};
    const way = rowsOf(tables, 'CFG_Teleport').find(
      (one) => func.split(',')[0] === '@@tpFunc' && func.split(',')[1] === `${one.id}`,
    );
    const guide = guides.find(({ conditions = [] }) =>
      conditions.some((one) => one.type === onTask(id)[0]!.type && one.value === id),
    );
    // All steps of a guide share its id. For each, these are the functions that open the window it
    // points at.
    const windows = guides
      .filter((step) => step.id === guide?.id)
      .map(({ view }) => functions.filter((one) => one.func.split(',')[1] === view));
    // One open door is enough for a window, and a window that no function opens is not held
    // against the task.
    const isShown = windows.every((doors) => !doors.length || doors.some((door) => isOpen(door.conditons)));
    return (
      !isShown || ![conditons, way?.condition, places[type]?.(params[0]!)].every((conditions) => isOpen(conditions))
    );
  });
  expect(closed.map(({ id }) => id)).toEqual([]);
});
