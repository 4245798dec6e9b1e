/*
 * Ends the server in the middle of a fight and checks what a player has when he comes back.
 * `wayfarer` makes a player far enough for all of it, a case of `FIGHTS` brings him into a fight,
 * and `restart` ends the server and lets him enter a new world with the same actor. Only the date
 * is faked, and the worlds read it, so time goes on just where a test moves it. What players are
 * told is gathered in `heard`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { abyss } from '../../tables/adventure/abyss';
import { quests } from '../../tables/adventure/story';
import { rowsOf } from '../../tables/table';
import { some } from '../../tables/words';
import type { Actor } from '../accounts/Accounts';
import { standingOf } from '../hero/arena';
import { propertyOf } from '../hero/body';
import { owned } from '../hero/goods';
import { Player } from '../hero/Player';
import { findOn, Kind, usedBy, warOf } from '../hero/war';
import { ask, testPlayer } from '../testPlayer';
import { bring } from '../town/lamps';
import type { Den } from '../world/Den';
import { Monster } from '../world/Monster';
import { World } from '../world/World';
import { fillChest } from './boxBags';
import { found } from './Guild11';
import { openSide } from './SideRuns100';
import { arrange, woundsOf } from './warFights';

const PETS = 4;
/** It's worth abyss coins. */
const TREASURE = rowsOf(abyss, 'CFG_AbyssItems').find(
  ({ awards: [first] }) => first?.award[0]?.type === Prop.AbyssMoney,
)!.id;
/** A Monday at noon. */
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 5, 1, 12), toFake: ['Date'] }));
// Other tests need the real clock again.
afterEach(() => void vi.useRealTimers());

/**
 * Keeps just the latest message of each name, whichever wayfarer heard it.
 */
const heard = new Map<string, Record<string, unknown>>();
const world = (): World => new World(() => Date.now());
function wayfarer(): Player {
  const player = testPlayer(world(), (name, fields) => heard.set(name, fields));
  player.hero.change({ [Prop.QuestId]: quests.length, [Prop.CREATURE_LEVEL]: 80, [Prop.Doamin]: 1e5 });
  bring(player.actor.account.accounts);
  return player;
}
/**
 * Ten ticks make a second. The clock moves 100 ms before each, because the world takes its time
 * from it.
 */
function pass(player: Player, seconds: number): void {
  for (let i = 0; i < seconds * 10; i++) {
    vi.setSystemTime(Date.now() + 100);
    player.server.world.tick();
  }
}
function strike({ hero }: Player, damage: number): void {
  // Loops over a copy, since a blow may take a body out of the scene.
  for (const body of [...hero.scene!.bodies.values()])
    if (body instanceof Monster) hero.scene!.hurt(body, damage, hero);
}

/** The server ends, in good order or not, and he comes back to the next one. He may have lost his connection before. */
function restart({ actor, client, server }: Player, isStopped: boolean, isAway = false): Player {
  // Kept aside, because the client lets go of him before he leaves.
  const left = client.player!;
  client.player = null;
  // He lost his connection earlier, so he leaves while the server isn't ending yet.
  if (isAway) left.reach('leave');
  Object.assign(server, { isEnding: isStopped });
  // In good order he leaves while `isEnding` is set. When the server is killed, nobody leaves and
  // the world isn't stopped.
  if (isStopped && !isAway) left.reach('leave');
  if (isStopped) server.world.stop();
  for (const { memory } of actor.account.accounts.actors)
    for (const [name, state] of memory) memory.set(name, structuredClone(state));
  // The flag falls and the new world stands before he enters, so that he comes into a running
  // server.
  Object.assign(server, { isEnding: false, world: world() });
  const player = new Player(actor, client);
  client.player = player;
  player.reach('enter');
  server.world.stop();
  return player;
}

const warIn = ({ account }: Actor) => warOf(account.accounts, () => null as never)!;
/**
 * The first cell of this kind that nobody holds. There must be one, or reading index 0 fails.
 */
const cellWith = (actor: Actor, kind: Kind): number =>
  [...warIn(actor).cells].find(([cell, { by }]) => !by && findOn(cell)?.kind === kind)![0];
/**
 * What he has left is his energy less what the war says he has used.
 */
const energy = (actor: Actor): number => propertyOf(actor, Prop.sparkExpeditionEnergy) - usedBy(actor, warIn(actor));

/** What he does, and what he has then: before it, and after the restart. */
const FIGHTS: Record<string, { begin(player: Player): void; has(actor: Actor): unknown }> = {
  "a duel of the arena isn't lost": {
    begin(player) {
      ask(wayfarer(), 'c_arena_info_1');
      ask(player, 'c_arena_info_1');
      ask(player, 'c_arena_pk_list_2');
      ask(player, 'c_arena_fight_4', { idx: 1 });
    },
    // Both must be as before: neither points nor the week's count of duels may change by a fight
    // cut short.
    has: (actor) => [standingOf(actor)?.points ?? 0, propertyOf(actor, Prop.arenaWeekCount)],
  },
  'a duel of the war gives its energy back': {
    begin(player) {
      arrange(player, Kind.Find, 1);
      const grid = cellWith(player.actor, Kind.Find);
      // Another player holds the cell now, so that going there means a duel.
      warIn(player.actor).cells.set(grid, { town: 2, by: wayfarer().actor.id });
      ask(player, 'c_spark_expedition_pvp_4', { grid });
    },
    has: energy,
  },
  'the boss of the guild can be fought again': {
    begin(player) {
      // His id in the name keeps the guilds of several cases apart.
      found(player.actor, `灯${player.actor.id}`, { recruit: '灯', icon: 1, colour: 1, enterType: 1, levelLimit: 0 });
      ask(player, 'c_guild_boss_enter_18');
      strike(player, 1e6);
    },
    // Asks anew each time, so the count comes from the server that runs now. Without an answer it
    // is 0, as for somebody without a guild.
    has(actor) {
      const player = actor.account.client!.player!;
      ask(player, 'c_guild_boss_init_17');
      return heard.get('s_guild_boss_init_15')?.count ?? 0;
    },
  },
  'a dungeon that has opened by chance opens again': {
    begin(player) {
      openSide(player.actor, PETS, 1);
      ask(player, 'c_abyss_trigger_enter_fuben_15');
      pass(player, 30);
      // From here on `heard` holds only what is said after these thirty seconds.
      heard.clear();
    },
    has: () => heard.get('s_abyss_trigger_fuben_10')?.id ?? PETS,
  },
};
const ENDS = [
  { how: 'stops', isStopped: true, isAway: false },
  { how: 'is killed', isStopped: false, isAway: false },
];

// Two ends times four fights make eight tests. `$how` and `$what` in the title come from the
// merged fields.
test.each(ENDS.flatMap((end) => Object.entries(FIGHTS).map(([what, fight]) => ({ ...end, what, ...fight }))))(
  'when the server $how, $what',
  ({ isStopped, begin, has }) => {
    const player = wayfarer();
    // Must be read before `begin`, as the fight may already have cost something.
    const before = has(player.actor);
    begin(player);
    // Makes sure that he really is in a fight. Otherwise the comparison below would prove nothing.
    expect(player.hero.scene!.isLand).toBe(false);
    expect(has(restart(player, isStopped).actor)).toEqual(before);
  },
);

test.each([...ENDS, { how: 'stops while he is away', isStopped: true, isAway: true }])(
  'when the server $how, nobody is beaten: all that he has found in the realm is his',
  ({ isStopped, isAway }) => {
    const player = wayfarer();
    ask(player, 'c_abyss_enter_1', { type: gameProto.AbyssFbType.AbyssWonderland, level: 1, rate: 1 });
    fillChest(player.actor, 1, [{ id: TREASURE, quality: 1 }]);
    // Reads the same actor after each restart: `restart` makes a new Player, but keeps the actor.
    const wealth = (): number => owned(player.actor, some(Prop.AbyssMoney, 1));
    const before = wealth();
    const next = restart(player, isStopped, isAway);
    const after = wealth();
    expect(after).toBeGreaterThan(before);
    // A second restart must bring nothing more, so the treasure is paid out once.
    restart(next, isStopped);
    expect(wealth()).toBe(after);
  },
);

test('a realm that is over says no more of its curse', () => {
  const player = wayfarer();
  ask(player, 'c_abyss_enter_1', { type: gameProto.AbyssFbType.AbyssWonderland, level: 1, rate: 1 });
  // `ask` returns the names of the messages that the request brought.
  const told = ask(player, 'c_abyss_leave_3');
  expect(told).toContain('s_abyss_fuben_status_7');
  expect(told).not.toContain('s_abyss_sync_progress_8');
});

test('a beast of the war keeps its wounds when the server ends', () => {
  const player = wayfarer();
  arrange(player, Kind.Beast, 1);
  const cell = cellWith(player.actor, Kind.Beast);
  const visit = (who: Player): number => {
    ask(who, 'c_spark_expedition_fuben_5', { grid: cell });
    return (who.hero.scene as Den).left;
  };
  visit(player);
  const { sleeper } = player.hero.scene as Den;
  // Half its health gone leaves 5000, so an unhurt beast counts 10,000.
  sleeper.suffer(sleeper.health / 2, player.hero);
  const next = restart(player, true);
  // The wounds are read before `visit` goes in again, so the first value is what the war itself
  // has kept.
  expect([woundsOf(warIn(next.actor), cell), visit(next)]).toEqual([5000, 5000]);

  // Who has felled it has had his fight.
  strike(next, 1e9);
  // Read after the beast has fallen. Unlike the duel that was cut short, this fight gives no
  // energy back at the restart.
  const before = energy(next.actor);
  expect(energy(restart(next, true).actor)).toBe(before);
});
