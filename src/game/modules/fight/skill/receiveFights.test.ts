/*
 * Feeds messages to Skill5 as if they came from the server, and checks what becomes of casts,
 * monsters and the skill book. `receive` builds a message and passes it on, while a replaced
 * Socket puts into `sent` whatever the page would send. Each test starts with a new field, hero
 * and protocol handler.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Fields, gameProto } from '#proto';
import { App } from '../../../../App';
import { Skill5 } from '../../../net/protocol/Skill5';
import type { Unit } from '../../../unit/base/Unit';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import { SkillInfoManager } from '../../skill/model/SkillInfoManager';
import { TestFight, testSkills } from '../testFight';
import { replayOf } from './CastReplay';
import type { Skill } from './Skill';

/**
 * Effects are numbered from the skill id: PLAIN has effect 10, RAIN has 30 and 31. PLAIN and
 * ADVANCED name each other by ex_id and before_id.
 */
const [PLAIN, ADVANCED, RAIN, WEAPON] = [1, 2, 3, 4];
const STRIKES = 10;
testSkills({
  [PLAIN]: [{ ex_id: ADVANCED, cdTime: 5000 }, {}],
  [ADVANCED]: [{ before_id: PLAIN, cdTime: 5000 }, {}],
  [WEAPON]: [{}],
  [RAIN]: [{}, { dmgType: STRIKES, effect: '1#2#50#50#0#100' }, { inheritType: 1 }],
});

let field: TestFight;
let hero: Unit;
let sent: object[];
let server: Skill5;
beforeEach(() => {
  field = new TestFight();
  hero = field.hero('1', { x: 0, y: 0 }, true);
  sent = [];
  server = new Skill5();
  App.register({ Socket: () => ({ sendBinaryMessage: (message: object) => sent.push(message) }) as never });
});
afterEach(() => field.end());

function receive<Message extends object>(
  type: new (fields?: Fields<Message>) => Message,
  fields: Fields<Message>,
): void {
  // The number of a message is the end of its class name: s_start_use_skill_2 gives 2.
  const number = Number(type.name.split('_').at(-1));
  server.handleMessage(5, number, new type(fields));
}

test('an accepted cast is told to others, with the roll; a refused one never happened', () => {
  for (const [result, id] of [
    [0, PLAIN],
    [2, PLAIN],
    [0, ADVANCED],
  ] as const) {
    sent.length = 0;
    const cast = hero.useSkill(field.skill(id), { target: { x: 90, y: 0 } }) as Skill;
    Skill5.sendSkillFrameProxy(replayOf(cast, { x: 90, y: 0 }, { x: 1, y: 0 }));
    // The replay is held until the server has answered.
    expect(sent).toEqual([]);
    // The answer names PLAIN in all three rounds. In the last one the hero has cast ADVANCED,
    // which must be found through its before_id.
    receive(gameProto.s_start_use_skill_2, { result, skill_id: PLAIN, rand_val: 77 });
    expect([cast.effectTriggerRate, cast.destroyed]).toEqual(result ? [0, true] : [77, false]);
    expect(sent).toMatchObject(result ? [] : [{ skill_id: id, effect_trigger_rate: 77, target_pos: { x: 90, y: 0 } }]);
  }
});

test('a cast lands for others where it has landed for its caster', () => {
  const other = field.hero('2', { x: 300, y: 0 });
  const cast = hero.useSkill(field.skill(RAIN), { target: { x: 90, y: 0 } }) as Skill;
  // The hero's own replay is given to hero 2 by another caster_handler, so the two casts can be
  // compared.
  const [message] = [replayOf(cast, { x: 90, y: 0 }, { x: 1, y: 0 })];
  receive(gameProto.s_skill_frame_proxy_4, { ...message, caster_handler: '2' } as never);
  const copy = other.activeSkills[0] as Skill;
  // The landing places are drawn at random, so the copy must take them from the message. Effect 31
  // inherits from 30 and is cast once for each of the two places.
  expect(cast.downPoints).toHaveLength(2);
  expect(copy.downPoints).toMatchObject(cast.downPoints);
  expect([...copy.castings.keys()]).toEqual(['30', 'inherit_effect_31_0', 'inherit_effect_31_1']);
});

test('a monster strikes from where the server has it, and at where its target stands', () => {
  const monster = field.monster('3', { x: 200, y: 0 });
  receive(gameProto.s_monster_use_skill_3, { handle: 3, target: 1, skill_id: PLAIN, pixel_x: 100, pixel_y: 0 });
  // It was seen 100 pixels away from the server's place, more than is tolerated.
  expect(monster.position).toEqual({ x: 100, y: 0 });
  const [cast] = monster.activeSkills as Skill[];
  // The hero leaves after the blow has begun. The skill doesn't lock its target, so it still goes
  // to where he stood.
  hero.setPosition({ x: 500, y: 0 });
  expect(cast!.castings.get('10')!.target).toEqual({ x: 0, y: 0 });
});

test('the skill book keeps what the server says, and a place of the bar holds one skill', () => {
  const book = SkillInfoManager.instance;
  const skill = (id: number, more = {}) => ({ id, lv: 1, ...more });
  receive(gameProto.s_skill_data_100, { skills: [skill(PLAIN, { grid: 2, flag: 2 }), skill(RAIN, { cd_over: 500 })] });
  // PLAIN has come with flag 2, and reads back as ADVANCED.
  expect(book.getSkillVoByGrid(2)).toMatchObject({ id: ADVANCED, level: 1 });
  // Taken before the weapon is set, so WEAPON appears here as false and in the next check as true.
  const own = [PLAIN, ADVANCED, WEAPON].map((id) => field.skill(id).isActive);
  book.replaceWeaponSkill = WEAPON; // the hero has it in his hands, and not in his book
  expect([...own, field.skill(WEAPON).isActive]).toEqual([true, true, false, true]);
  receive(gameProto.s_skill_on_fight_101, { grid: 2, skill_id: RAIN });
  // RAIN has taken place 2, which sends PLAIN to 0, off the bar.
  expect(book.allSkills.map(({ skillGrid }) => skillGrid)).toEqual([0, 2]);
  const told: (number | undefined)[] = [];
  App.EventManager.addEventListener(SkillEvent.UPDATE_SKILL_DATA, (_, grid) => told.push(grid), told);
  receive(gameProto.s_skill_on_fight_101, { grid: 3, skill_id: RAIN });
  expect(told).toEqual([2, 3]); // the place that it has left is empty
  receive(gameProto.s_skill_lv_up_ret_102, { list: [{ skill_id: RAIN, new_lv: 4 }] });
  // The book shows ADVANCED, but the server deletes it by the id of PLAIN.
  receive(gameProto.s_skill_delete_104, { skill_id: PLAIN });
  expect(book.allSkills).toMatchObject([{ skillId: RAIN, skillLv: 4, skillOldLv: 1 }]);
});
