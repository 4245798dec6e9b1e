/*
 * Checks the records behind units: how a server message or a property model becomes fields, and
 * how health, buffs and looks change afterwards. Small tables supply the rows the records look up,
 * and `App` is given only the managers they ask for. `own` plays the player's main hero, with
 * handle 7, against which ownership is measured. The camp registered in the monster case stays
 * registered for the cases after it.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../App';
import { testTables } from '../../config/autoCFG/testTables';
import { UnitType } from '../../config/GameDefine';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { EventManager } from '../../manager/event/EventManager';
import type { UserController } from '../../manager/Player';
import { TimeManager } from '../../manager/TimeManager';
import { ActorPropertyModel } from '../data/ActorPropertyModel';
import { GameObject } from './GameObject';
import { PlayerCamp } from './PlayerType';
import { VoHero } from './VoHero';
import { VoMonster } from './VoMonster';
import { VoPet } from './VoPet';
import { VoUnit } from './VoUnit';

const { esStateMockery } = gameProto.enum_def.EntityState;
const [MUSHROOM, TAUNT, POISON] = [8001, 1, 2];

testTables({
  CFG_Monster_Int: { [MUSHROOM]: { id: MUSHROOM, name: '蘑菇', level: 3, scaleModel: 1.5, monsterType: 2, race: 1 } },
  CFG_StdBuff: {
    [TAUNT]: { id: TAUNT, state_params: [{ type: esStateMockery }] },
    [POISON]: { id: POISON, type: 2, interval: 1, state_params: [] },
  },
  CFG_HeroBaseConfig: { 5: { id: 5, model: 1005, activeSkills: 0 } },
  CFG_DressUp: { 9: { id: 9, model: 1009 } },
  CFG_Skill_Int: {},
});
const own = new ActorPropertyModel();
own.setHandler('7');
const events = new EventManager();
App.register({
  EventManager: () => events,
  TimeManager: () => TimeManager.getInstance(),
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: own }) } }) as unknown as UserController,
});

// Both halves are signed: 12884901893 is 3 * 2^32 + 5, and 4294967295 has a low half of all ones,
// read as -1. The second handle, 2^54 + 1, is beyond what a number holds exactly; going through
// one would lose the 1.
test.each([
  ['12884901893', 5, 3],
  ['18014398509481985', 1, 2 ** 22],
  ['9223372036854775807', -1, 2147483647],
  ['4294967295', -1, 0],
  ['-1', -1, -1],
  ['-4294967296', 0, -1],
  ['', 0, 0],
])('the handle %s has the halves %i and %i', (handler, low, high) => {
  expect(Object.assign(new GameObject(), { handler }).splitHandlerTo32Bits()).toEqual({ low, high });
});

test('healing stops at the maximum, damage not at nothing', () => {
  const unit = new VoUnit();
  unit.setHpMax(1000);
  unit.setHp(980);
  unit.addHp(50);
  // 980 + 50 would be 1030; the maximum cuts it to 1000. Then 1000 - 2000 is kept as -1000.
  expect(unit.getHp()).toBe(1000);
  unit.addHp(-2000);
  expect(unit.getHp()).toBe(-1000);
});

test('buffs are known by their instance; the one that taunts names whom to attack', () => {
  const unit = new VoUnit();
  const buff = (idx: number, buff_id: number) =>
    gameProto.s_send_buff_list_1.buff.create({ idx, buff_id, giver: 99, over_time: 0 });
  // Instance 1 comes twice and is listed once, while instances 1 and 2 share a kind and both stay.
  for (const entry of [buff(1, POISON), buff(2, POISON), buff(1, POISON), buff(3, TAUNT)]) unit.updateBuff(entry);
  expect(unit.getBuffArray().map(({ gid }) => gid)).toEqual([1, 2, 3]);
  expect(unit.mockeryData.handler).toBe('99');
  expect(unit.removeBuff(2)).toHaveLength(1);
  // Taking away the poison must not touch the taunt; only the end of instance 3 clears the name.
  expect(unit.mockeryData.handler).toBe('99');
  unit.removeBuff(3);
  expect(unit.mockeryData.handler).toBeNull();
  expect(unit.removeBuff(3)).toEqual([]);
});

test('a monster has no shield from its number, and belongs to the camp of the campaign', () => {
  App.register({ CampaignMgr: () => ({ camp: 2 }) as never });
  // `midx` is the number that must not turn up as a shield. Camp 2 equals the campaign's camp,
  // which makes the monster one's own.
  const message = { common: { handle: 1, id: MUSHROOM, x: 10, y: 20 }, cur_hp: 5, midx: 300, camp: 2, skills: [1, 2] };
  const monster = new VoMonster();
  monster.init(gameProto.s_monster_appear_3.create(message));
  // The table's 1.5 becomes a scale of 150 percent, and `x` is kept as the place of rebirth.
  expect(monster).toMatchObject({ unitType: UnitType.Monster, scale: 150, level: 3, isElite: true, rebornPosX: 10 });
  expect(monster.getShield()).toBe(0);
  expect(monster.camp).toBe(PlayerCamp.Own);
  expect(monster.getSkills().map((group) => group.length)).toEqual([1, 1]);
  const unknown = new VoMonster();
  // Id 1 has no row in the monster table: `init` must get through without one and leave the type
  // at None.
  unknown.init(gameProto.s_monster_appear_3.create({ common: { id: 1 } }));
  expect(unknown.unitType).toBe(UnitType.None);
});

test('a pet is mine if I own it, and as large as the server says', () => {
  const pet = new VoPet();
  // The outer handle, 7, is the one that matches the main hero; 3 is the pet's own. A
  // `model_large` of -2000 takes a fifth off 100, which leaves 80.
  pet.init(gameProto.s_pet_appear_10.create({ common: { handle: 3 }, handle: 7, model_large: -2000, source: 1 }));
  expect(pet).toMatchObject({ camp: PlayerCamp.Own, scale: 80, isTemp: true });
});

test('a hero shows a changed body before a costume before his own', () => {
  const hero = new VoHero();
  const properties = new ActorPropertyModel();
  properties.setPropValue(Prop.HeroId, 5);
  hero.init({ handle: 4, x: 30, y: 40 }, properties);
  // The position of the message goes to the place of rebirth, while `x` stays 0.
  expect(hero).toMatchObject({ dressHeroId: 1005, x: 0, rebornPosX: 30 });
  hero.setAttr(Prop.DressUpHero, 9);
  expect(hero.dressHeroId).toBe(1009);
  // This value is the model itself, whereas hero 5 and costume 9 are looked up in their tables.
  hero.setAttr(Prop.changeModel, 2001);
  expect(hero.dressHeroId).toBe(2001);
  const copy = hero.clone();
  copy.setAttr(Prop.changeModel, 0);
  // With the change at 0 the copy falls back to its costume. The original keeps 2001, so the two
  // don't share properties.
  expect([copy.handler, copy.dressHeroId, hero.dressHeroId]).toEqual(['4', 1009, 2001]);
});

test('out of reach it heals with each interval that is over', () => {
  const now = vi.spyOn(App.TimeManager, 'serverTimeMs', 'get').mockReturnValue(10_000);
  const hero = Object.assign(new VoHero(), { healInterval: 1000, healPercent: 0.125 });
  hero.setHpMax(100);
  hero.setHp(10);
  hero.setOutOfRange();
  const healed = [10_900, 12_500, 13_400, 13_500].map((time) => {
    now.mockReturnValue(time);
    hero.updateHealHp();
    return hero.getHp();
  });
  // An interval heals 12.5. At 12,500 two are over: 10 + 25 = 35. The spare 500 ms are dropped, so
  // 13,400 is too early, and 13,500 brings 47.5, rounded down to 47.
  expect(healed).toEqual([10, 35, 35, 47]);
});
