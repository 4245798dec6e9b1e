/*
 * Checks what becomes of a run while its player is gone and after he returns. A runner starts one
 * of five kinds of runs in a world of his own, whose time moves when the test lets it tick; away
 * then takes him out, lets seconds pass and brings him back as a new player with the same actor.
 * Up to a minute the run waits for him, and beyond that it ends without him and pays what he has
 * earned. Tests compare the state before and after, together with the messages sent in between.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardEntry } from '../../../src/config/struct/cells';
import { AbyssTriggerFubenType as Side } from '../../../src/game/modules/boxBag/model/sideDungeons';
import { abyss } from '../../tables/adventure/abyss';
import { rulesIn } from '../../tables/table';
import { propertyOf } from '../hero/body';
import { boxBagsOf } from '../hero/boxThings';
import { owned } from '../hero/goods';
import { Player } from '../hero/Player';
import { ask, reload, testPlayer } from '../testPlayer';
import { Monster } from '../world/Monster';
import type { Outing } from '../world/Outing';
import { World } from '../world/World';
import { fillChest, layIn } from './boxBags';
import { openSide } from './SideRuns100';
import { jump } from './Task8';

const { AbyssNormal, AbyssWonderland } = gameProto.AbyssFbType;
/** What the first wave of the pets' dungeon brings most of. */
const [[MEAT]] = rulesIn(abyss, 'CFG_AbyssTriggerBase').pet_awards_list as unknown as readonly [readonly [RewardEntry]];
const GUN = 209;
const CROWN = 2108;

/**
 * Two things are taken out of a chest at once, so that there are belongings to be kept or lost.
 */
const run = (type: gameProto.AbyssFbType) => (player: Player) => {
  ask(player, 'c_abyss_enter_1', { type, level: 1, rate: 1 });
  fillChest(
    player.actor,
    1,
    [GUN, CROWN].map((id) => ({ id, quality: 1 })),
  );
  layIn(player.actor);
};
/**
 * The side dungeon has to be opened for the actor before he can ask for its rate and enter.
 */
const side = (kind: Side) => (player: Player) => {
  openSide(player.actor, kind, 3);
  ask(player, 'c_abyss_trigger_ran_rate_17');
  ask(player, 'c_abyss_trigger_enter_fuben_15');
};
const KINDS: Readonly<Record<string, (player: Player) => void>> = {
  abyss: run(AbyssNormal),
  realm: run(AbyssWonderland),
  'boss dungeon': side(Side.BOSS),
  'treasure dungeon': side(Side.TREASURE),
  'dungeon for pets': side(Side.PET),
};
/**
 * Abyss runs and side dungeons report their state under different names; whichever came last is
 * used.
 */
const STATUS = ['s_abyss_fuben_status_7', 's_abyss_trigger_fuben_sync_14'];
const BLESSINGS = 's_abyss_trigger_weapon_list_13';

/** In the middle of a run. */
function runner(begin: (player: Player) => void) {
  vi.useFakeTimers({ now: new Date(2026, 5, 1, 12), toFake: ['Date'] });
  const told: [name: string, fields: Readonly<Record<string, unknown>>][] = [];
  // Reads the faked Date at each call, so the world follows every step of wait.
  const world = new World(() => Date.now());
  // Each absence replaces the player, so whatever needs the present one has to go through this
  // variable.
  let player = testPlayer(world, (name, fields) => told.push([name, fields]));
  jump(player, 45);
  player.hero.change({ [Prop.CREATURE_LEVEL]: 60 });
  const home = player.hero.scene!;
  const wait = (seconds: number): void => {
    // Ten ticks a second, 100 ms each, as the world would miss what happens in between if the
    // clock jumped.
    for (let i = 0; i < seconds * 10; i++) {
      vi.setSystemTime(Date.now() + 100);
      world.tick();
    }
  };
  begin(player);
  // Can be read after begin has taken him there, and stays the scene of the run even when he is
  // sent home.
  const scene = player.hero.scene as Outing;
  return {
    ...{ told, home, scene, wait, actor: player.actor, server: player.server },
    // A getter, since a plain field would keep the hero from before the first absence.
    get hero() {
      return player.hero;
    },
    ask: (name: 'c_abyss_trigger_choice_weapon_16', fields: { id: number }) => ask(player, name, fields),
    /** For so many seconds. */
    away(seconds: number): void {
      // Emptied first, so that told holds what was sent during the absence and on his return.
      told.length = 0;
      player = reload(player, () => wait(seconds));
    },
    last: (names: readonly string[]) => told.findLast(([name]) => names.includes(name))?.[1],
    tips: () => told.flatMap(([name, { str, type }]) => (name === 's_tipmsg_with_str_2' && type ? [str] : [])),
  };
}
type Runner = ReturnType<typeof runner>;

const bless = (one: Runner): unknown => {
  // Where no blessing was offered, id is undefined and nothing is asked.
  const [id] = (one.last([BLESSINGS])?.list ?? []) as number[];
  return id && one.ask('c_abyss_trigger_choice_weapon_16', { id });
};
/** All that has to be the same afterwards, and what he is told of it. */
const stateOf = ({ hero, scene, actor, last }: Runner) => ({
  ...{ scene: hero.scene, place: hero.lastEnd, health: propertyOf(actor, Prop.CREATURE_HP) },
  things: boxBagsOf(actor).things,
  weapons: [...hero.slots],
  monsters: [...scene.bodies.values()].flatMap((body) => (body instanceof Monster ? [[body, body.health]] : [])),
  status: { ...last(STATUS), total_time: 0 },
});

test.each(Object.entries(KINDS))('whoever is soon back in the %s goes on where he was, unhurt', (_, begin) => {
  const one = runner(begin);
  bless(one);
  // Enough health to outlast five seconds of fighting; the 500 set below is the figure that must
  // come through unchanged.
  one.hero.change({ [Prop.CREATURE_HP]: 1e6 });
  one.wait(5);
  const { scene, hero, told } = one;
  // Every monster is after him, so if the fight went on without him, he would be hurt or they
  // would have moved on.
  for (const body of scene.bodies.values()) if (body instanceof Monster) body.follow(hero);
  one.hero.change({ [Prop.CREATURE_HP]: 500 });
  const before = stateOf(one);
  // Both absences are compared with the state before the first one, so the second may not add any
  // change.
  for (const seconds of [0, 40]) {
    one.away(seconds);
    expect([seconds, stateOf(one)]).toEqual([seconds, before]);
    expect(hero.canBeHurt(Date.now())).toBe(false); // his page still loads
    const names = told.map(([name]) => name);
    const weapons = names.filter((name) => name === 's_send_mj_weapons_9');
    expect(weapons).toHaveLength(hero.slots.size);
    // The last weapon has to be told after the last status.
    expect(names.lastIndexOf('s_send_mj_weapons_9')).toBeGreaterThan(
      names.findLastIndex((name) => STATUS.includes(name)),
    );
    expect(names.includes(BLESSINGS)).toBe(false); // he has chosen
  }
  one.wait(6);
  expect(one.tips()).toEqual([]);
});

test('a blessing can be chosen until its time is over, also by whoever was away', () => {
  const one = runner(KINDS['dungeon for pets']!);
  const offered = one.last([BLESSINGS]);
  one.away(10);
  expect([one.last([BLESSINGS]), one.last(STATUS)]).toMatchObject([offered, { step: 1 }]);
  // Choosing is not held up by his absence: after 40 seconds in all the offer is gone, the step
  // has moved on and he has six weapons.
  one.away(30);
  expect([one.last([BLESSINGS]), one.last(STATUS), one.hero.slots.size]).toMatchObject([undefined, { step: 2 }, 6]);
  one.wait(168); // the fight has begun without him
  expect(one.last(STATUS)).toMatchObject({ step: 3 });
});

test.each<[how: string, leave: (one: Runner) => void]>([
  ['is away for too long', (one) => one.away(61)],
  [
    'has fallen before',
    (one) => {
      one.hero.hurt(1e9, '', Date.now());
      one.away(1);
    },
  ],
  [
    'comes back after its end',
    (one) => {
      // The realm ends within the next thirty seconds, so he is late although he was away for less
      // than a minute.
      one.wait(1180);
      one.away(30);
    },
  ],
])('the realm ends without whoever %s, and he hears it once', (_, leave) => {
  const one = runner(KINDS.realm!);
  leave(one);
  const paid = propertyOf(one.actor, Prop.AbyssMoney);
  // He is back in the scene he came from, with neither the things nor the weapons of the run.
  expect([one.hero.scene, boxBagsOf(one.actor).things, one.hero.slots.size]).toEqual([one.home, [], 0]);
  one.wait(6);
  expect(one.tips()).toEqual([expect.stringContaining('连线中断，秘境之行提前结束')]);
  // This clears what was told, so a second notice or a second payment would show.
  one.away(1);
  one.wait(6);
  expect([one.tips(), propertyOf(one.actor, Prop.AbyssMoney)]).toEqual([[], paid]);
});

test('a run that is there when he logs in waits until he has entered', () => {
  // The rest copies the getter's value, so one.hero stays the hero who left.
  const { home, scene, wait, actor, ...one } = runner(KINDS['dungeon for pets']!);
  const { client } = one.hero.player;
  const left = client.player!;
  // Leaving and coming back are done by hand here, because time has to pass between logging in and
  // entering, which reload doesn't allow for.
  client.player = null;
  left.reach('leave');
  wait(59.9);
  const back = new Player(actor, client);
  client.player = back;
  // Login came at 59.9 seconds and entering at 60.9. The minute is over by then, but logging in
  // has already stopped the count.
  vi.setSystemTime(Date.now() + 1000);
  back.reach('enter');
  // He must go straight to the run, without being put into his home scene first.
  expect([back.hero.scene === scene, home.heroes.size]).toEqual([true, 0]);
});

test('waves that he has passed are paid to whoever comes back too late, once', () => {
  const one = runner(KINDS['dungeon for pets']!);
  bless(one);
  // Copied into a list first, as killing them may change the bodies being walked through.
  const slain = [...one.scene.bodies.values()].filter((body) => body instanceof Monster);
  for (const monster of slain) one.scene.hurt(monster, 1e9, one.hero);
  const meat = (): number => owned(one.actor, MEAT);
  // Nothing is paid while the run still goes on.
  expect(meat()).toBe(0);
  one.away(61);
  const paid = meat();
  one.away(61);
  expect([paid > 0, meat()]).toEqual([true, paid]);
});

test('who lies among the treasures gets up again, though his page is a new one', () => {
  const one = runner(KINDS['treasure dungeon']!);
  bless(one);
  one.hero.hurt(1e9, '', Date.now());
  one.away(1);
  // Unlike in the realm, having fallen doesn't end this run: he is still there and still dead.
  expect([one.hero.scene, one.hero.isDead]).toEqual([one.scene, true]);
  one.wait(4);
  expect(one.hero.isDead).toBe(false);
});
