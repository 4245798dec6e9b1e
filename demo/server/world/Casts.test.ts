/*
 * Checks which casts and blows a hero's page may claim. The table drives a bare Casts with made-up
 * times: begin starts a cast unless it is too early, then strike or show uses up what that cast
 * allows. The two tests after it talk to a running server through a Bot, about a dash not learnt
 * and a leap that is.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { Bot } from '../../Bot';
import { skillRow } from '../hero/skillBook';
import { startServer } from '../startServer';
import { Casts } from './Casts';

const SWING = 101;
const CLAWS = 202;
const FIRE_DASH = 211;
/** The hero whose own skill is a leap. */
const LEAPER = 5;
const LEAP = 405;
/** The first effect of a skill. */
const effectOf = (skill: number): number => skill * 10 + 1;

function begin(casts: Casts, id: number, now: number): boolean {
  const skill = skillRow(id)!;
  const isEarly = casts.isEarly(skill, now);
  // Casts.begin doesn't check the time itself, so isEarly is asked first. With a roll of 1, the
  // lowest, chance holds no effect back.
  if (!isEarly) casts.begin(skill, { x: 0, y: 0 }, 1, now);
  return !isEarly;
}
/**
 * All blows go to the same body, 7, and the first refusal ends the row.
 */
const strike = (casts: Casts, skill: number, times: number, now = 300): boolean =>
  Array.from({ length: times }).every(() => casts.strike(skill, effectOf(skill), 7, now));
/**
 * A single early swing would pass, since isEarly forgives 1000 ms. But begin adds each swing's
 * time to the end of the one before, so at 240 ms the lead grows until it exceeds that.
 */
const swings = (casts: Casts, pause: number): boolean =>
  Array.from({ length: 20 }, (_, i) => i * pause).every(
    (now) => begin(casts, SWING, now) && strike(casts, SWING, 1, now + 280),
  );

test.each<[string, boolean, (casts: Casts) => boolean]>([
  ['a blow out of nothing', false, (casts) => strike(casts, SWING, 1)],
  ['a blow of a swing', true, (casts) => begin(casts, SWING, 0) && strike(casts, SWING, 1)],
  ['two blows of a swing', false, (casts) => begin(casts, SWING, 0) && strike(casts, SWING, 2)],
  ['a blow long after the swing', false, (casts) => begin(casts, SWING, 0) && strike(casts, SWING, 1, 5000)],
  ['the blow of another skill', false, (casts) => begin(casts, SWING, 0) && strike(casts, CLAWS, 1)],
  ['three blows of three claws', true, (casts) => begin(casts, CLAWS, 0) && strike(casts, CLAWS, 3)],
  ['a fourth one', false, (casts) => begin(casts, CLAWS, 0) && strike(casts, CLAWS, 4)],
  ['others see a cast', true, (casts) => begin(casts, SWING, 0) && casts.show(SWING, 0)],
  ['and once more', false, (casts) => begin(casts, SWING, 0) && casts.show(SWING, 0) && casts.show(SWING, 0)],
  ['swing after swing', true, (casts) => swings(casts, 480)],
  ['twice as fast', false, (casts) => swings(casts, 240)],
  ['a skill that has to cool down', false, (casts) => begin(casts, CLAWS, 0) && begin(casts, CLAWS, 1500)],
  ['a skill that has cooled down', true, (casts) => begin(casts, CLAWS, 0) && begin(casts, CLAWS, 3000)],
])('%s: %s', (_, isAllowed, act) => expect(act(new Casts())).toBe(isAllowed));

test('nobody dashes who has not learnt it', async () => {
  const { apiUrl, stop } = await startServer();
  const bot = await Bot.enter(apiUrl, 'ada');
  const begin = (skill_id: number) =>
    bot.answer(gameProto.s_start_use_skill_2, () => bot.say(gameProto.c_start_use_skill_2, { skill_id }));
  const { sue_Success, sue_NotLearn } = gameProto.enum_def.skill_use_errorno;
  expect((await begin(SWING)).result).toBe(sue_Success);
  expect((await begin(FIRE_DASH)).result).toBe(sue_NotLearn);
  // No cast of the dash is running, so these claims must not move him: the refusal below still
  // names his old place.
  for (let i = 0; i < 5; i++)
    bot.say(gameProto.c_damage_entity_3, { skill_id: FIRE_DASH, range_idx: effectOf(FIRE_DASH) });
  const { x, y } = bot.place;
  const refusal = await bot.answer(gameProto.s_actor_move_fail_5, () => bot.walk({ x: x + 1000, y }));
  expect(refusal).toMatchObject({ srv_x: x, srv_y: y });
  await stop();
});

test('a dash carries whoever has learnt it once in a cast, whatever he says it hits', async () => {
  const server = await startServer();
  const bot = await Bot.enter(server.apiUrl, 'bob');
  const { hero } = server.accounts.find('bob')!.client!.player!;
  hero.change({ [CFG_PropId_Const.HeroId]: LEAPER });
  const dash = vi.spyOn(hero, 'dash');
  const skill_id = LEAP;
  await bot.answer(gameProto.s_start_use_skill_2, () => bot.say(gameProto.c_start_use_skill_2, { skill_id }));
  // Strikes are counted for each body apart, so all four could pass as first blows.
  for (const handle of [0, 1, 2, 3])
    bot.say(gameProto.c_damage_entity_3, { handle, skill_id, range_idx: effectOf(LEAP) });
  // Nobody waits for an answer to the claims. The heartbeat follows them, so its answer means that
  // they have been handled before the dashes are counted.
  await bot.answer(gameProto.s_heartbeat_10, () => bot.say(gameProto.c_heartbeat_2));
  expect(dash).toHaveBeenCalledTimes(1);
  await server.stop();
});
