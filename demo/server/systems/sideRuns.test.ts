/*
 * These tests take a hero through the side dungeons: one is opened for his actor, the dice are
 * cast, he enters, chooses a blessing, fights and leaves. Each test has its own world and clock,
 * and reads the state from the last message of each kind. The state goes from step 1, where the
 * blessing is open, to 2 for the fight and 3 for the result. Most of them then check that what was
 * won is paid once, whatever way the run ended.
 */
import { expect, test } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardEntry } from '../../../src/config/struct/cells';
import { AbyssTriggerFubenType as Side } from '../../../src/game/modules/boxBag/model/sideDungeons';
import { abyss } from '../../tables/adventure/abyss';
import { rulesIn } from '../../tables/table';
import { propertyOf } from '../hero/body';
import { owned } from '../hero/goods';
import { ask, reload, testPlayer } from '../testPlayer';
import { Drop } from '../world/Drop';
import { Monster } from '../world/Monster';
import { World } from '../world/World';
import { findSide, openSide } from './SideRuns100';
import { jump } from './Task8';

/** What the first wave of the pets' dungeon brings most of. */
const [[MEAT]] = rulesIn(abyss, 'CFG_AbyssTriggerBase').pet_awards_list as unknown as readonly [readonly [RewardEntry]];

/**
 * Sets up a hero in a world of his own and gives short names to what the tests do and read.
 * Messages are kept by name, the newest only, while tips are collected one by one so that repeated
 * ones can be counted.
 */
function traveller() {
  let now = 1000;
  const world = new World(() => now);
  const tips: unknown[] = [];
  const last: Record<string, Readonly<Record<string, unknown>>> = {};
  const player = testPlayer(world, (name, fields) => {
    last[name] = fields;
    if (name === 's_tipmsg_with_str_2') tips.push(fields.str);
  });
  const { hero, actor } = player;
  jump(player, 45);
  hero.change({ [Prop.CREATURE_LEVEL]: 40 });
  const wait = (seconds: number): void => {
    for (let i = 0; i < seconds * 10; i++) {
      now += 100;
      world.tick();
    }
  };
  // Looks into the hero's scene at the moment of the call, so it has to be called again after he
  // has changed scenes or a new wave has come.
  const all = <Kind>(kind: new (...values: never[]) => Kind): Kind[] =>
    [...hero.scene!.bodies.values()].filter((body): body is never => body instanceof kind);
  // The scene in home is the one where he stands now, before any dungeon, and serves to recognize
  // his return.
  return {
    ...{ player, hero, actor, tips, wait, all, home: hero.scene },
    offer: () => last.s_abyss_trigger_fuben_10,
    state: () => last.s_abyss_trigger_fuben_sync_14,
    passed: () => last.s_abyss_trigger_fuben_pass_11?.count,
    // Strikes only those who are there now and still have health. A wave that appears because of
    // it needs another call.
    slay: () => all(Monster).forEach((one) => one.health && hero.scene!.hurt(one, 1e9, hero)),
    coins: () => propertyOf(actor, Prop.Coin),
    // The dice have to be cast before entering, or the request is ignored and he stays where he
    // is.
    enter(kind: Side) {
      openSide(actor, kind, 3);
      ask(player, 'c_abyss_trigger_ran_rate_17', {}, 2);
      ask(player, 'c_abyss_trigger_enter_fuben_15');
    },
    // Takes the first blessing that was offered, so he must have entered before.
    bless: () =>
      ask(player, 'c_abyss_trigger_choice_weapon_16', {
        id: (last.s_abyss_trigger_weapon_list_13!.list as number[])[0]!,
      }),
  };
}

test('a boss drops as many pieces as the dice say, of the suit one likes; what still lies there comes along', () => {
  const { player, hero, wait, all, enter, bless, slay, state, offer, home, actor } = traveller();
  openSide(actor, Side.BOSS, 3);
  ask(player, 'c_abyss_trigger_enter_fuben_15'); // the dice lie there still
  expect([hero.scene, offer()!.rate]).toEqual([home, 0]);
  enter(Side.BOSS);
  const { rate } = state()!;
  expect(state()).toMatchObject({ step: 1, id: Side.BOSS });
  bless();
  expect([state()!.step, hero.slots.size]).toEqual([2, 6]);
  slay();
  expect(state()).toMatchObject({ step: 3, win: 1 });
  wait(2);
  // At least as many as the dice said: the boss may leave more, but not fewer.
  expect(all(Drop).length).toBeGreaterThanOrEqual(rate as number);
  expect(ask(player, 'c_abyss_trigger_leave_19')).toContain('s_common_show_awards_7');
  // Leaving takes the blessing's slots away again and uses up the offer: its id is 0, and another
  // request to enter is answered with nothing.
  expect([hero.scene, hero.slots.size, offer()!.id]).toEqual([home, 0, 0]);
  expect(ask(player, 'c_abyss_trigger_enter_fuben_15')).toEqual([]);
});

test('who is beaten by the boss goes home alive', () => {
  const { player, hero, enter, bless, wait, state, home } = traveller();
  enter(Side.BOSS);
  bless();
  wait(1);
  hero.hurt(1e9, '', 1000);
  expect(state()).toMatchObject({ step: 3, win: 0 });
  wait(2);
  expect(hero.isDead).toBe(false); // pages of the dead ask for nothing
  ask(player, 'c_abyss_trigger_leave_19');
  expect(hero.scene).toBe(home);
});

test('treasures pay what they carry, also after a lost connection, and once', () => {
  const { player, enter, bless, slay, state, coins } = traveller();
  enter(Side.TREASURE);
  bless();
  // Three kinds of treasure with 12, 6 and 3 of each, 21 in all. Once they are slain, all three
  // counts are down to 0.
  expect(state()!.last_monsters).toEqual([12, 6, 3]);
  const before = coins();
  slay();
  expect(state()).toMatchObject({ step: 3, win: 1, last_monsters: [0, 0, 0] });
  player.reach('leave');
  const paid = coins();
  expect(paid).toBeGreaterThan(before + 1000);
  // Leaving a second time must not pay again, so the coins are compared with those after the
  // first.
  player.reach('leave');
  expect(coins()).toBe(paid);
});

test('whoever comes back too late is told how it ended without him, once', () => {
  const { player, enter, bless, wait, tips } = traveller();
  enter(Side.TREASURE);
  bless();
  let back = player;
  // Both rounds stay away for 61 seconds, but only the first has a run to tell about. A second tip
  // would show that the word isn't cleared once it's given.
  for (let times = 0; times < 2; times++) {
    back = reload(back, () => wait(61));
    wait(6);
  }
  expect(tips).toEqual([expect.stringContaining('奇遇副本提前结束')]);
});

test('where no treasure is near, the nearest one comes', () => {
  const { enter, bless, hero, wait, all } = traveller();
  enter(Side.TREASURE);
  bless();
  const monsters = all(Monster);
  // One treasure is left, and the hero is put more than 800 away from where it belongs. Within 1.5
  // seconds it has to turn to him by itself.
  for (const one of monsters.slice(1)) hero.scene!.hurt(one, 1e9, hero);
  const far = monsters[0]!.home;
  hero.put(hero.scene!.ground.beside(far, ({ x, y }) => Math.hypot(x - far.x, y - far.y) > 800));
  wait(1.5);
  expect(monsters[0]!.isFighting).toBe(true);
});

test.each<[end: string, act: (one: ReturnType<typeof traveller>) => void]>([
  ['he gives up', ({ player }) => ask(player, 'c_abyss_trigger_give_up_18', {}, 2)],
  ['he falls', ({ hero }) => hero.hurt(1e9, '', 1000)],
  ['his time is over', ({ wait }) => wait(181)],
])('waves that he has passed are paid when %s', (_, act) => {
  const one = traveller();
  const { enter, bless, slay, state, passed, player, actor, hero, home } = one;
  enter(Side.PET);
  bless();
  // Two calls in a row without a tick: the next wave stands there as soon as the last one has
  // fallen. With the third begun, two are passed and have to be paid, however it ends.
  slay();
  slay();
  expect(state()!.idx).toBe(3);
  act(one);
  expect([passed(), state()!.step]).toEqual([2, 3]);
  const brought = owned(actor, MEAT);
  expect(brought).toBeGreaterThan(0);
  // Whoever has lost the page of the result asks for it again, and isn't paid again.
  expect(ask(player, 'c_abyss_trigger_give_up_18')).toEqual(['s_abyss_trigger_fuben_pass_11']);
  expect(owned(actor, MEAT)).toBe(brought);
  expect(ask(player, 'c_abyss_trigger_leave_19')).not.toContain('s_abyss_trigger_fuben_pass_11');
  expect([hero.scene, hero.isDead]).toEqual([home, false]);
});

test('who leaves before the fight can come back; who thinks too long gets some blessing', () => {
  const { player, enter, state, wait, offer, hero } = traveller();
  enter(Side.FUWEN);
  // He is still at step 1, so the offer stays and he can enter again without new dice.
  ask(player, 'c_abyss_trigger_leave_19');
  expect(offer()!.id).toBe(Side.FUWEN);
  ask(player, 'c_abyss_trigger_enter_fuben_15');
  // No blessing is chosen. After 27 seconds one has been given to him, and the fight has begun
  // with all 6 slots.
  wait(27);
  expect([state()!.step, hero.slots.size]).toEqual([2, 6]);
});

test('the realm opens two a day', () => {
  const { actor, offer } = traveller();
  const found = new Set<unknown>();
  for (let i = 0; i < 60; i++) {
    findSide(actor, 1);
    // The set tells messages apart by identity. An offer that is read again without a new message
    // counts once, and those with id 0 are left out at the end, so two remain after 60 tries.
    found.add(offer());
    openSide(actor, 0 as Side, 1); // it has gone
  }
  expect([...found].filter((one) => (one as { id: number } | undefined)?.id).length).toBe(2);
});
