/*
 * Plays short stories with one hero in a fresh world and checks whether he is left in peace at the
 * end. A story mixes names of deeds with pauses in seconds: deeds act on the hero or on his peace
 * at the current time, pauses only push the clock forward. World and deeds share that clock, so
 * the limits in Peace can be tested without waiting.
 */
import { expect, test } from 'vitest';
import { testPlayer } from '../testPlayer';
import type { Hero } from './Hero';
import { World } from './World';

const FOREST = 2;
const DEEDS = {
  enter: ({ peace }: Hero, now: number) => peace.enter(now),
  leave: ({ peace }: Hero, now: number) => peace.leave(now),
  rise: ({ peace }: Hero, now: number) => peace.rise(now),
  comeBack: ({ peace }: Hero) => peace.comeBack(),
  read: ({ peace }: Hero, now: number) => peace.read(now),
  sort: ({ peace }: Hero, now: number) => peace.sort(now),
  swing: ({ peace }: Hero) => peace.swing(),
  // Goes through the hero and not straight to peace.strike, because the town stories also depend
  // on hero.struckAt, which Peace reads but doesn't set.
  strike: (hero: Hero, now: number) => hero.fight(true, now),
  /** With one of the weapons that float beside him. */
  shoot: (hero: Hero, now: number) => hero.fight(false, now),
  /** A step that takes a third of a second. */
  step: (hero: Hero, now: number) => hero.step(hero.lastEnd, { ...hero.lastEnd, x: hero.lastEnd.x + 100 }, now),
  // The shelter goes by his place, so he gets into a town without leaving the scene.
  goToTown: (hero: Hero) => hero.put(hero.scene!.arriveAt()),
};

/** What he does, and the seconds that pass between. */
type Story = readonly (keyof typeof DEEDS | number)[];
// Some stories sit just beside a limit. After 31 seconds away, past LONG_AWAY, entering keeps him
// for DRAWS, 5 seconds, which a step doesn't end: he is kept after 4 and no longer after 6.
test.each<[isKept: boolean, why: string, story: Story]>([
  [false, 'he stands among monsters', []],
  [true, "he has entered the game, and doesn't know yet who lives around him", ['enter', 600]],
  [false, 'he knows it', ['enter', 'step']],
  [false, 'he strikes first', ['enter', 'swing']],
  [true, 'others strike for him', ['enter', 'shoot']],
  [true, 'he enters again and has done nothing', ['enter', 'step', 'enter']],
  [false, 'he enters again and again to strike', ['enter', 'strike', 59, 'enter']],
  [true, 'he has struck long ago', ['enter', 'strike', 61, 'enter']],

  [false, 'he is soon back in his fight', ['leave', 29, 'enter']],
  [true, 'he was reading when his line broke', ['enter', 'leave', 1, 'step', 'enter']],
  [true, 'he is late, and his page draws the ground', ['leave', 31, 'enter', 'step', 4]],
  [false, 'it has drawn the ground', ['leave', 31, 'enter', 6]],
  [false, 'he was late just before', ['leave', 31, 'enter', 6, 'leave', 31, 'enter']],

  [true, 'he has come back to life, and gets away', ['rise', 'step', 2.9]],
  [false, 'he has had time to get away', ['rise', 3]],
  [false, 'he stands up and strikes', ['rise', 'swing']],

  [true, 'he reads how a fight elsewhere ended', ['strike', 'comeBack', 600]],
  [true, 'he looks at what he has found', ['strike', 11, 'read', 600]],
  [false, 'he looks at it in his fight', ['strike', 9, 'read']],
  [true, 'he sorts his bags', ['step', 3, 'sort', 600]],
  [false, 'he sorts them between two steps', ['step', 2, 'sort']],
  [false, 'he sorts them in his fight', ['strike', 9, 'sort']],

  [true, 'he is in a town', ['goToTown', 600, 'step']],
  [false, 'he strikes out of it', ['goToTown', 'strike', 5]],
  [false, 'his extra weapons strike out of it', ['goToTown', 'shoot', 5]],
  [true, 'he has struck out of it a while ago', ['goToTown', 'strike', 5.1]],
])('%s: %s', (isKept, _, story) => {
  let now = 1e6;
  const world = new World(() => now);
  const player = testPlayer(world);
  const { hero } = player;
  world.travel(player, world.scene(FOREST)!, { x: 2000, y: 2000 });
  // Longer than ENTERS_AGAIN, 60 seconds, so an entry made during the setup can't turn down the
  // first one of a story.
  now += 61_000; // since he has entered the game
  for (const part of story)
    if (typeof part === 'number') now += 1000 * part;
    else DEEDS[part](hero, now);
  expect(hero.peace.isKept(now)).toBe(isKept);
});
