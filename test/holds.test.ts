/*
 * Plays a hero on a real server through the real client and checks that both sides agree while
 * something holds him: a boss that pulls, a ghost that takes him in, a soul he has borrowed. One
 * server, one player and one map serve all cases. Each case begins with meet, which clears the
 * scene of monsters and places a single idle one; the case then puts a buff on the hero or
 * launches an attack on the server and waits for the client to show it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { launch } from '../demo/server/world/attack';
import { KINDS, Monster } from '../demo/server/world/Monster';
import { mannerOf } from '../demo/tables/fight/beasts';
import { BUFF } from '../demo/tables/fight/buffKinds';
import { SOUL_THROW } from '../demo/tables/fight/move';
import { monsterId } from '../demo/tables/world/monsters';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { MapManager } from '../src/game/map/MapManager';
import { AutoAttackController } from '../src/game/modules/fight/auto/AutoAttackController';
import { pass, until } from './boot';
import { isPlaying, play, startClient } from './play';

// What takes hold of a hero, as his player sees it.

const FOREST = 2;
const CLEARING = { x: 2000, y: 2000 };
const auto = AutoAttackController.instance;
let server: RunningServer;
let player: Player;
/**
 * Asked for anew each time, because travelling to the forest changes the current map and its main
 * player.
 */
const own = () => MapManager.curMap!.mainPlayer!;
/**
 * Buffs, attacks and the question whether he can be hurt all take the time of the server's world,
 * not that of the client.
 */
const now = (): number => server.home.world.clock();
/** Between where he sees himself and where the server has him. */
const gap = (): number => Math.abs(player.hero.lastEnd.x - own().position.x);

/** It stands there, and waits. */
async function meet(figure: 'ghost' | 'boneking', pixels: number): Promise<Monster> {
  const monster = new Monster(KINDS.get(monsterId(figure))!, { x: CLEARING.x + pixels, y: CLEARING.y });
  // Without thoughts of its own it does only what the case tells it, so nothing else can move or
  // hurt the hero.
  monster.think = () => {};
  const { hero } = player;
  // What an earlier case left behind goes first, so the new monster is the only one he can aim at.
  for (const body of hero.scene!.bodies.values()) if (body instanceof Monster) hero.scene!.remove(body);
  hero.scene!.add(monster);
  // With a million health he outlives whatever a case does to him.
  hero.change({ [Prop.CREATURE_MAXHP]: 1e6, [Prop.CREATURE_HP]: 1e6 });
  // The server has it at once, the client only when the news arrives; the client looks it up by
  // the handle as text.
  await until(() => MapManager.curMap!.getEntityByHandle(String(monster.handle)));
  return monster;
}

beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'ada');
  player = [...server.home.clients][0]!.player!;
  const { world } = server.home;
  world.travel(player, world.scene(FOREST)!, CLEARING);
  await until(() => isPlaying() && MapManager.curMap!.sceneId === FOREST, 20);
  await pass(0.5);
}, 60_000);
afterAll(() => server.stop());

test('a boss pulls the hero nearer, and the server agrees with where he is', async () => {
  const king = await meet('boneking', 350);
  player.hero.buffs.add(BUFF.pulled, 2, 0, king, now());
  // The king stands 350 to the right, so passing 180 means that the hero has come more than half
  // of the way.
  await until(() => own().position.x > CLEARING.x + 180, 4);
  await until(() => !own().data.isAbsorb && gap() < 30, 4);
});

test('a ghost takes the hero in and lets go of him, at the latest when it dies; his fight has ended', async () => {
  const ghost = await meet('ghost', 250);
  // Its thoughts are switched off, so the ghost's first strong attack is launched by hand.
  const possess = (): void => launch(ghost, mannerOf('ghost').strong[0]!, player.hero, now());
  // The boss has pulled him away from the clearing, and the distances below count from there.
  player.hero.put(CLEARING);
  // He has to be fighting beforehand, or the false below would prove nothing.
  auto.startAutoAttack();
  possess();
  await until(() => own().data.isAttachment, 5);
  // He is drawn to the very place of the ghost: 2000 + 250 = 2250.
  await until(() => own().position.x === CLEARING.x + 250);
  expect([auto.isAutoAttacking, own().node.opacity, player.hero.canBeHurt(now())]).toEqual([false, 0, false]);
  const taken = now();
  await until(() => now() > taken + 500); // what he had told of his last steps arrives
  ghost.suffer(1e9, player.hero);
  await until(() => !own().data.isAttachment && gap() < 30, 4);
  expect([auto.isAutoAttacking, own().node.opacity]).toEqual([false, 255]);
});

test('a borrowed soul is thrown with the next blow', async () => {
  const ghost = await meet('ghost', 300);
  const blow = (): number => own().skillLearned.getLatestSkillGroup()[0]!.skillId;
  // Noted before the buff comes, to recognise the return of the ordinary blow.
  const usual = blow();
  auto.startAutoAttack();
  player.hero.buffs.add(BUFF.soulTaken, 20, 0, player.hero, now());
  await until(() => blow() === SOUL_THROW);
  // Automatic fighting throws the soul by itself; once it is gone, the first skill of the group is
  // the usual one again.
  await until(() => blow() === usual, 8);
  expect(player.hero.buffs.hasSoul).toBe(false);
  // The throw needs time to fly, so the loss of health is waited for and not read at once.
  await until(() => ghost.health < ghost.strength.health, 5);
});
