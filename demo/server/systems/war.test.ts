import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { quests } from '../../tables/adventure/story';
import { signOf } from '../../tables/adventure/war';
import { Accounts } from '../accounts/Accounts';
import { mailOf } from '../hero/mail';
import { besides, CITIES, cellsOf, errandRow, findOn, isCity, RULES, ranking, sideOf, warriors } from '../hero/war';
import { ask, testPlayer } from '../testPlayer';
import { accountOf, CAST } from '../town/cast';
import { bring } from '../town/lamps';
import { count } from './deeds';

const DAY = 86_400_000;
/** A Monday, here, at ten in the morning. */
const MONDAY = new Date(2026, 5, 1, 10).getTime();
beforeEach(() => void vi.useFakeTimers({ now: MONDAY, toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

function wayfarer(town = 1) {
  const heard = new Map<string, Record<string, unknown>>();
  const player = testPlayer(undefined, (name, fields) => heard.set(name, fields));
  const { actor } = player;
  Object.assign(actor, { server: town });
  for (const property of [Prop.QuestId, Prop.CREATURE_LEVEL]) actor.properties.set(property, quests.length);
  const told = ask(player, 'c_spark_expedition_1');
  const war = () => bring(actor.account.accounts)!.war;
  /** A cell beside his land. */
  const next = (fits: (cell: number) => boolean): number =>
    [...war().cells]
      .filter(([, { town: owner }]) => owner === sideOf(actor))
      .flatMap(([cell]) => besides(cell))
      .find((cell) => !war().cells.has(cell) && !isCity(cell) && fits(cell))!;
  return { player, actor, heard, told, war, next };
}

test('a cell is lit by an errand that is done in time; energy is spent once, and others see who is busy there', () => {
  const [one, other] = [wayfarer(), wayfarer(2)];
  expect(one.told.filter((name) => name.startsWith('s_spark'))).toEqual([
    ...['s_spark_exp_actor_data_12', 's_spark_expedition_1', 's_spark_expedition_init_2', 's_spark_exp_clac_11'],
  ]);
  const cell = one.next((near) => !findOn(near));
  ask(one.player, 'c_spark_expedition_act_3', { grid: cell });
  expect(one.heard.get('s_spark_expedition_cnt_sco_3')).toMatchObject({ count: RULES.event_consume, score: 0 });
  expect(other.heard.get('s_spark_expedition_grid_4')).toMatchObject({ grid: { grid: cell, owner: 0, flag: 1 } });
  // Neither twice, nor far away, nor beside the map.
  for (const grid of [cell, 1600, -1, 5000]) ask(one.player, 'c_spark_expedition_act_3', { grid });
  expect(warriors.of(one.actor)).toMatchObject({ used: RULES.event_consume, errands: [{ cell }] });

  ask(one.player, 'c_spark_exp_task_award_7', { grid: cell });
  expect(one.war().cells.has(cell)).toBe(false);
  const errand = errandRow(warriors.of(one.actor)!.errands[0]!.idx);
  count(one.actor, errand.event, errand.params[0] ?? null, errand.count);
  ask(one.player, 'c_spark_exp_task_award_7', { grid: cell });
  ask(one.player, 'c_spark_exp_task_award_7', { grid: cell });
  expect([one.war().cells.get(cell), one.war().scores.get(one.actor.id)?.week]).toEqual([
    { town: 1, by: one.actor.id },
    errand.score,
  ]);
  expect(other.heard.get('s_spark_expedition_grid_4')).toMatchObject({ grid: { grid: cell, owner: 1, flag: 0 } });

  // Too slow: the cell is free again.
  const late = one.next((near) => !findOn(near));
  ask(one.player, 'c_spark_expedition_act_3', { grid: late });
  vi.setSystemTime(MONDAY + DAY / 4);
  ask(other.player, 'c_spark_expedition_rank_2', { type: 1 });
  expect(one.heard.get('s_spark_exp_delete_task_8')).toEqual({ grid: late });
  expect([one.war().cells.has(late), warriors.of(one.actor)!.errands]).toEqual([false, []]);
});

test('a find is there at once, with its finder as its guardian', () => {
  const { player, actor, heard, war } = wayfarer();
  const cell = [...Array(1681).keys()].find((one) => signOf(one) === 'G')!;
  war().cells.set(besides(cell)[0]!, { town: 1, by: actor.id });
  ask(player, 'c_spark_expedition_act_3', { grid: cell });
  expect(heard.get('s_spark_exp_show_win_9')).toMatchObject({ grid: cell, type: 2, buildId: 1, firstBuild: 1 });
  ask(player, 'c_spark_exp_grid_info_9', { grid: cell });
  expect(heard.get('s_spark_exp_grid_detail_info_10')).toMatchObject({ grid: cell, aid: actor.id, buildId: 1 });
});

test('midnight gives energy back and pays each day once: to whoever asks, or by letter', () => {
  const { player, actor, heard, war } = wayfarer();
  const letters = () => mailOf(actor).mails.length + mailOf(actor).waiting.length;
  ask(player, 'c_spark_expedition_act_3', { grid: wayfarer().next((near) => !findOn(near)) });
  const before = letters();
  vi.setSystemTime(MONDAY + DAY);
  ask(player, 'c_spark_expedition_1');
  expect(heard.get('s_spark_exp_actor_data_12')).toMatchObject({ count: 0 });
  expect(heard.get('s_spark_exp_clac_11')).toMatchObject({ state: 1 });
  expect(ask(player, 'c_spark_exp_award_8')).toContain('s_spark_exp_clac_state_19');
  expect(ask(player, 'c_spark_exp_award_8')).toEqual([]);
  vi.setSystemTime(MONDAY + 2 * DAY);
  war();
  expect(letters()).toBe(before);
  vi.setSystemTime(MONDAY + 3 * DAY);
  war();
  expect(letters()).toBe(before + 1);
});

test('residents play a week by the clock alone: the fronts meet, Sunday rests, and the next war begins anew', () => {
  const accounts = new Accounts();
  for (const role of CAST.filter(({ level }) => level > 50))
    accounts.createActor(accounts.login(accountOf(role))!, role.town, { name: role.name, sex: 1, job: 1, icon: 1 });
  const at = (days: number): NonNullable<ReturnType<typeof bring>> => {
    vi.setSystemTime(MONDAY + days * DAY);
    return bring(accounts)!;
  };
  const monday = at(0);
  const land = (): number => cellsOf(monday.war)[0] + cellsOf(monday.war)[1];
  const first = land();
  expect(at(0).lit.size).toBe(0); // nothing twice
  at(0.3);
  expect(land()).toBeGreaterThan(first);
  const saturday = at(5.5).war;
  const [left, right] = cellsOf(saturday);
  const front = [...saturday.cells].filter(([cell, { town }]) =>
    besides(cell).some((next) => saturday.cells.get(next)?.town === 3 - town),
  );
  expect([left > 200, right > 200, front.length > 0, saturday.slayers.size > 0]).toEqual([true, true, true, true]);
  const places = ranking(saturday, 'week').map(({ rank }) => rank);
  expect(new Set(places).size).toBe(places.length);

  const sunday = at(6).war;
  expect([sunday.winner > 0, sunday.report!.cells]).toEqual([true, cellsOf(sunday)]);
  const next = at(7).war;
  expect(cellsOf(next).every((cells) => cells < 60)).toBe(true);
  expect(CITIES.slice(0, 2).map(({ id, grid }) => next.cells.get(grid)?.town === id)).toEqual([true, true]);
});
