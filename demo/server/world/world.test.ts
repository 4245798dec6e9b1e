/*
 * Checks how heroes and monsters move, see each other, fight and are spared. The first test talks
 * to one real server through bots and waits for messages; those that need a world build their own
 * and call its tick themselves. Many of them hold the time in a variable `now` that the world
 * reads through a function, so minutes pass at once and only when the test says so. The order of
 * steps within a test matters, since each one builds on the places, health and time that the last
 * has left.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { gameProto, type Int64 } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { Bot } from '../../Bot';
import { chance } from '../../maps/chance';
import { PLANS } from '../../maps/lands';
import { INVADED } from '../../tables/world/fubens';
import { monsterId } from '../../tables/world/monsters';
import { startServer } from '../startServer';
import { ask, testPlayer } from '../testPlayer';
import { Ground } from './Ground';
import { distance, Line, type Place, towards } from './Line';
import { KINDS, Monster } from './Monster';
import { StepCheck } from './StepCheck';
import { TICK_MS, World } from './World';

const server = await startServer();
afterAll(() => server.stop());

/**
 * Messages from the server arrive whenever they like, so this asks again every 5 ms until the
 * condition holds or the poll gives up.
 */
const until = (isTrue: () => unknown) => expect.poll(isTrue, { interval: 5 }).toBeTruthy();

test('players see each other come, walk, travel and go', async () => {
  const ada = await Bot.enter(server.apiUrl, 'ada');
  // One list for all kinds of messages, so that their order is checked too.
  const seen: (string | number)[] = [];
  ada.on(gameProto.s_actor_appear_2, ({ name }) => seen.push(name));
  // Other bodies move in the scene as well. Without this filter their steps would get between
  // Bob's.
  const isHero = (handle: Int64): boolean => Number(handle) < 2 ** 32;
  ada.on(gameProto.s_entity_move_1, ({ handle, dest_x, dest_tick }) => isHero(handle) && seen.push(dest_x, dest_tick));
  ada.on(gameProto.s_entity_flash_3, ({ handle, x }) => isHero(handle) && seen.push('rests', x));
  ada.on(gameProto.s_entity_set_dir_2, ({ handle }) => isHero(handle) && seen.push('turns'));
  ada.on(gameProto.s_entity_disappear_6, ({ handle }) => isHero(handle) && seen.push('gone'));
  const bob = await Bot.enter(server.apiUrl, 'bob');
  const { x, y } = bob.place;
  // Takes everything out of the list, so the next call starts from nothing. Something unexpected
  // fails the comparison here if it has already come, or in the next call if it comes later.
  const heard = async (...expected: typeof seen) => {
    await until(() => seen.length >= expected.length);
    expect(seen.splice(0)).toEqual(expected);
  };
  await heard('bob');
  bob.walk({ x: x + 60, y });
  // 60 pixels in 200 ms, which is 300 a second. The way back further down is 30 pixels and so
  // takes 100 ms.
  await heard(x + 60, 200);
  bob.place = { x: x + 30, y }; // he has stopped on his way there
  bob.walk(bob.place);
  bob.say(gameProto.c_actor_set_dir_2, { dir: 0 });
  await heard('rests', x + 30);

  const point = () => bob.say(gameProto.c_use_finger_tel_21, { sceneid: 1, posx: 33, posy: 19 });
  point();
  bob.say(gameProto.c_teleport_4, { tpid: 2 });
  bob.walk({ x, y });
  // Had the finger or the teleport worked, 'gone' would stand in the list before this step.
  await heard(x, 100); // neither was his to use
  // The flag is a set of bits, and this sets the fourth from below, 8.
  const fourth = 2 ** 3;
  server.accounts.find('bob')!.client!.player!.hero.change({ [Prop.PrivilegeActiveFlag]: fourth, [Prop.QuestId]: 59 });
  point();
  await heard('gone', 'bob');

  // Nine journeys are sent without waiting for any to end. Ada may hear only one farewell, and the
  // last journey decides where he is.
  for (const tpid of [2, 3, 4, 5, 6, 2, 3, 4, 5]) bob.say(gameProto.c_teleport_4, { tpid });
  await heard('gone');
  await until(() => bob.scene === 5);
  await bob.answer(gameProto.s_actor_enter_scene_13, () => bob.say(gameProto.c_teleport_4, { tpid: 1 }));
  await heard('bob');
  bob.leave();
  await heard('gone');
});

test('heroes of another town stand in a village of their own, and meet the others on the grounds of fights', () => {
  const world = new World(() => 0);
  const [near, far] = [testPlayer(world), testPlayer(world)];
  world.leave(far);
  // The server is changed while he is outside, because entering is what picks his village. Both
  // villages have the same id but are different scenes, while the invaded one is the same object
  // for both.
  Object.assign(far.actor, { server: 2 });
  world.enter(far);
  world.stop();
  expect([far.hero.scene!.id, far.hero.scene === near.hero.scene]).toEqual([near.hero.scene!.id, false]);
  expect(world.scene(INVADED, near.actor)).toBe(world.scene(INVADED, far.actor));
});

/**
 * Pixels in a second. The runs below take 200 ms a step, so 60 pixels are just this speed and 90
 * are 450 a second. That gains 150 pixels each second: 450 after 3 seconds are still let through,
 * 1500 after 10 are not.
 */
const SPEED = 300;
const at = (x: number): Place => ({ x, y: 0 });
test.each<[string, boolean, (check: StepCheck) => boolean]>([
  ['a step', true, (check) => check.accept(at(0), at(60), SPEED, 0)],
  ['no step at all', true, (check) => check.accept(at(0), at(0), SPEED, 0)],
  [
    'the next one from where the last was broken off',
    true,
    (check) => check.accept(at(0), at(600), SPEED, 0) && check.accept(at(90), at(150), SPEED, 200),
  ],
  ['one that begins elsewhere', false, (check) => check.accept(at(500), at(560), SPEED, 0)],
  [
    'ten that go nowhere, each farther on',
    false,
    (check) => Array.from({ length: 10 }, (_, i) => at(150 * i)).every((next) => check.accept(next, next, SPEED, 0)),
  ],
  ['ten at once after a bad connection', true, (check) => tenSteps(check, 0)],
  ['his own speed for an hour', true, (check) => runs(check, 60, 3600)],
  ['one and a half times the speed for a moment', true, (check) => runs(check, 90, 3)],
  ['one and a half times the speed for long', false, (check) => runs(check, 90, 10)],
  [
    'a dash',
    true,
    (check) => {
      // This way alone would take more than two seconds, and the next 320 pixels are told at the
      // same moment, so no time has passed that could cover them. The dash between announces just
      // that length.
      check.accept(at(0), at(700), SPEED, 0);
      check.dash(320);
      return check.accept(at(700), at(1020), SPEED, 0);
    },
  ],
  [
    'far away after many dashes on the spot',
    false,
    (check) => {
      // Ten dashes announce 3200 pixels, yet 1500 are refused: unused dashes can't be saved up for
      // one long jump.
      for (let i = 0; i < 10; i++) check.dash(320);
      return check.accept(at(0), at(1500), SPEED, 0);
    },
  ],
])('%s: %s', (_, isAllowed, walk) => expect(walk(new StepCheck(at(0)))).toBe(isAllowed));

/** A step of so many pixels each 200 ms. */
const runs = (check: StepCheck, pixels: number, seconds: number): boolean =>
  Array.from({ length: 5 * seconds }, (_, i) => i).every((i) =>
    check.accept(at(pixels * i), at(pixels * (i + 1)), SPEED, 200 * i),
  );
/**
 * All ten steps carry the same time, as when a connection delivers them late in one go. They make
 * 600 pixels, two seconds of walking, and each begins where the one before ended.
 */
function tenSteps(check: StepCheck, now: number): boolean {
  const { x } = check.end;
  return Array.from({ length: 10 }, (_, i) => x + 60 * i).every((from) =>
    check.accept(at(from), at(from + 60), SPEED, now),
  );
}

test('who stops somewhere else is seen on his way there', () => {
  let now = 1e6;
  const { hero } = testPlayer(new World(() => now));
  const { x, y } = hero.lastEnd;
  const end = { x: x + 150, y };
  // A line without length, 150 pixels from where he stood. He isn't moved there at once but walks
  // at 300 a second, so he is halfway after 250 ms and there after 500.
  expect(hero.step(end, end, now)).toBe(true);
  const way = [0, 250, 500].map((time) => hero.place(now + time).x - x);
  expect(way).toEqual([0, 75, 150]);
  now += 500;
  expect([hero.step(end, end, now), hero.line.timeLeft(now)]).toEqual([true, 0]);
});

test('the way leads around walls', () => {
  // Ones are walls. From column 2, row 2 the only way to column 4, row 3 goes left, over the top
  // row and down the right side. Through the middles of the cells that is 11 cells or 1100 pixels,
  // so the limit of 1200 leaves no room for detours.
  const ground = new Ground({
    impassable_area: ['00000', '01110', '00010', '00010'].map((row) => [...row].map(Number)),
  });
  const goal = ground.middle(4, 3);
  let place = ground.middle(2, 2);
  let length = 0;
  // Stops at the goal, where the distance is 0. The limit of 20 ends a search that goes in
  // circles, which then fails because the goal isn't reached.
  for (let corners = 0; distance(place, goal) && corners < 20; corners++) {
    const next = ground.next(place, goal)!;
    expect(ground.isClear(place, next)).toBe(true);
    length += distance(place, next);
    place = next;
  }
  expect(place).toEqual(goal);
  expect(length).toBeLessThan(1200);
});

test.each([2, 5])('nobody gets through a wall of %i cells, whatever lines he tells', (thickness) => {
  let now = 1e6;
  const { hero } = testPlayer(new World(() => now));
  // Cells are 100 pixels wide, so the wall begins at 400 and its far side lies at 600 or 900. All
  // three rows are alike, which leaves no way around.
  const row = [0, 0, 0, 0, ...Array<number>(thickness).fill(1), 0, 0, 0, 0];
  const ground = new Ground({ impassable_area: Array.from({ length: 3 }, () => row) });
  Object.assign(hero.scene!, { ground });
  const step = (from: number, to: number): boolean => {
    // Two seconds are enough for 600 pixels, more than any line here, so it is the wall that stops
    // him and not his speed.
    now += 2000;
    return hero.step({ x: from, y: 150 }, { x: to, y: 150 }, now);
  };
  const end = (): number => hero.lastEnd.x;
  const ways: Readonly<Record<string, () => void>> = {
    'one long line': () => step(350, 650),
    'into it, then on': () => [step(350, 520), step(520, 640)],
    'many short ones': () => Array.from({ length: 20 }, () => step(end(), end() + 30)),
    'each a little farther on': () => Array.from({ length: 5 }, () => step(end() + 190, end() + 190)),
    'turns in the middle': () => [step(350, 540), step(500, 640), step(540, 650), step(end(), end() + 120)],
  };
  for (const [name, go] of Object.entries(ways)) {
    hero.put({ x: 350, y: 150 });
    go();
    // He must also be able to walk back, so that no trick leaves him stuck in the wall. The name
    // is compared only to show which way failed.
    expect([name, end() < 600, step(end(), 350)]).toEqual([name, true, true]);
  }
});

test('who enters the game is spared until he goes or strikes, but not again and again', () => {
  let now = 1e6;
  const world = new World(() => now);
  const player = testPlayer(world);
  const { hero } = player;
  // Moves the time on before it asks; with 0 it asks about this very moment.
  const isSpared = (seconds: number): boolean => hero.peace.isKept((now += 1000 * seconds));
  const enter = (): void => {
    world.leave(player);
    world.enter(player);
    world.stop();
  };
  world.travel(player, world.scene(2)!, { x: 2000, y: 2000 });
  enter();
  // The entries are worked out in order: ten minutes of standing still keep the peace, then a step
  // of 20 pixels ends it.
  const places = [
    isSpared(600),
    hero.step(hero.lastEnd, { x: hero.lastEnd.x + 20, y: hero.lastEnd.y }, now),
    isSpared(0),
  ];
  expect(places).toEqual([true, true, false]);
  enter();
  expect(isSpared(0)).toBe(true);
  hero.fight(true, now);
  expect(isSpared(0)).toBe(false);
  enter();
  // He has come in again at the same moment as the last time, and after 4 seconds nothing protects
  // him. A minute later a new entry counts again.
  expect(isSpared(4)).toBe(false);
  now += 60_000;
  enter();
  expect(isSpared(0)).toBe(true);
});

test('a monster follows who hurts it, kills him, dies, and another one comes', () => {
  let now = 1e6;
  const world = new World(() => now);
  const pass = (seconds: number): void => {
    // The end is fixed once while the time moves on tick by tick, so even a tenth of a second runs
    // at least one tick.
    for (const end = now + seconds * 1000; now < end; now += TICK_MS) world.tick();
  };
  const heard: string[] = [];
  const player = testPlayer(world, (message) => heard.push(message));
  const { actor, hero } = player;
  const scene = world.scene(2)!;
  world.travel(player, scene, scene.arriveAt());
  // Looks anew at each call, since monsters die and others take their place.
  const find = () => [...scene.bodies.values()].filter((body) => body instanceof Monster);
  const all = find();
  const monster = all.find(({ kind }) => kind.monsterType === 2)!;
  expect(all.filter(({ home }) => scene.ground.isSafe(home) || !scene.ground.isFree(home))).toEqual([]);
  for (const other of all) if (other !== monster) scene.remove(other); // this is between the two

  const { x, y } = monster.home;
  // Right or left of the monster, whichever has no wall between them; otherwise it couldn't come
  // straight at him.
  hero.put([600, -600].map((gap) => ({ x: x + gap, y })).find((place) => scene.ground.isClear(monster.home, place))!);
  scene.hurt(monster, 1, hero);
  pass(5);
  expect(distance(monster.place(now), hero.place(now))).toBeLessThan(200);
  expect(actor.properties.get(Prop.CREATURE_HP)).toBeLessThan(1000);
  pass(60);
  expect(heard).toContain('s_open_relive_dialog_7');
  expect(heard.at(-1)).toBe('s_actor_enter_scene_13');
  pass(20);
  expect(distance(monster.place(now), monster.home)).toBeLessThan(300);
  expect(actor.properties.get(Prop.CREATURE_HP)).toBe(1000);

  // Back on the spot, with the beast beside him, he has a moment.
  hero.put(monster.place(now));
  scene.hurt(monster, 1, hero);
  while (!hero.isDead) pass(0.1);
  hero.revive(true, now);
  pass(2.5);
  expect(actor.properties.get(Prop.CREATURE_HP)).toBe(1000);
  // Goes on in small steps and stops at the first wound, so that he is still alive for the next
  // part.
  for (let i = 0; i < 50 && actor.properties.get(Prop.CREATURE_HP) === 1000; i++) pass(0.1);
  expect(actor.properties.get(Prop.CREATURE_HP)).toBeLessThan(1000);

  // Whoever comes back to the game may first read what it has to tell.
  const left = actor.properties.get(Prop.CREATURE_HP)!;
  hero.peace.comeBack();
  pass(300);
  expect(actor.properties.get(Prop.CREATURE_HP)).toBeGreaterThanOrEqual(left);
  hero.peace.swing();
  // Full health again, so that a loss after the swing can only come from new wounds.
  hero.change({ [Prop.CREATURE_HP]: 1000 });
  pass(5);
  expect(actor.properties.get(Prop.CREATURE_HP)).toBeLessThan(1000);

  scene.hurt(monster, 1e6, hero);
  pass(5);
  expect(find()).not.toContain(monster);
  pass(30);
  // The new monster has the very same home object as the dead one, which tells it from any
  // neighbour.
  expect(find().filter(({ home }) => home === monster.home).length).toBe(1);
});

test('a boss lets pass who only passes, and heals only when nobody fights him, however far from his home', () => {
  let now = 1e6;
  const world = new World(() => now);
  const player = testPlayer(world);
  const { hero } = player;
  world.travel(player, world.scene(2)!, { x: 2000, y: 2000 });
  const scene = hero.scene!;
  for (const body of scene.bodies.values()) if (body instanceof Monster) scene.remove(body);
  const boss = new Monster(KINDS.get(monsterId('toad'))!, { x: 2100, y: 2000 });
  scene.add(boss);
  const pass = (seconds: number, each = (): void => {}): void => {
    for (const end = now + seconds * 1000; now < end; now += TICK_MS) {
      world.tick();
      each();
    }
  };
  pass(4);
  expect(boss.isFighting).toBe(false);
  hero.change({ [Prop.CREATURE_HP]: 1e6 }); // he lives to see it
  for (let i = 0; i < 60 && !boss.isFighting; i++) pass(1); // he strolls, and may look away
  expect(boss.isFighting).toBe(true);

  // He stays alive however long the boss is near, so that only the boss's health is tested.
  vi.spyOn(hero, 'canBeHurt').mockReturnValue(false);
  const health: number[] = [];
  hero.put({ x: boss.home.x + 1500, y: 2000 });
  pass(12, () => {
    scene.hurt(boss, 1, hero);
    health.push(boss.health);
  });
  // Compared with a copy sorted downwards: the health may stand still between two ticks but never
  // rise while he is being hurt, even 1500 pixels from home.
  expect(health).toEqual([...health].sort((a, b) => b - a));
  hero.put({ x: boss.home.x + 2500, y: 2000 });
  pass(20);
  expect(boss.health).toBe(boss.strength.health);
});

test('a crowd that arrives stands beside each other, and in nobody', () => {
  const world = new World(() => 1e6);
  const players = Array.from({ length: 60 }, () => testPlayer(world));
  const scene = world.scene(2)!;
  for (const player of players) world.travel(player, scene, scene.arriveAt());
  const places = players.map(({ hero }) => hero.place(1e6));
  const plan = PLANS.get(2)!;
  const people = plan.all('person').map(({ x, y }) => scene.ground.middle(x, y));
  // Each pair of players is measured once, and every player against all the people who stand
  // there.
  const gaps = places.flatMap((place, i) => [...places.slice(i + 1), ...people].map((other) => distance(place, other)));
  expect(Math.min(...gaps)).toBeGreaterThanOrEqual(80);
});

test('who moves sees who is near, and nobody else', () => {
  let now = 1e6;
  const world = new World(() => now);
  const players = Array.from({ length: 40 }, () => testPlayer(world));
  const { ground, bodies } = world.scene(1)!;
  let throws = 0;
  // The throws are numbered instead of random, so a failure can be repeated.
  const random = (): number => chance(++throws, 0);
  const anywhere = (): Place => ({ x: random() * ground.columns * 100, y: random() * ground.rows * 100 });
  const wrong: unknown[] = [];
  for (let round = 0; round < 40; round++, now += TICK_MS) {
    for (const { hero } of players) {
      const [place, goal] = [hero.place(now), anywhere()];
      if (random() < 0.1) world.travel(hero.player, hero.scene!, goal);
      else hero.line = new Line(place, towards(place, goal, 600), now, 2000);
    }
    world.tick();
    for (const { hero } of players)
      for (const body of bodies.values()) {
        const gap = distance(hero.place(now), body.place(now));
        const isSeen = body.watchers.has(hero);
        // Between 1300 and 2200 pixels both answers are right, so that nobody flickers at an edge:
        // at 1800 a hero may be seen or not. Only unseen neighbours and distant ones still watched
        // are wrong.
        if (body !== hero && (isSeen ? gap > 2200 : gap < 1300)) wrong.push([round, gap, isSeen]);
      }
  }
  expect(wrong).toEqual([]);
});

test('of what he chooses again and again, the others are told the first and the last', () => {
  const world = new World();
  const [ada, bob] = [testPlayer(world), testPlayer(world)];
  for (const player of [ada, bob]) world.enter(player);
  world.stop();
  world.travel(bob, ada.hero.scene!, ada.hero.lastEnd);
  world.tick();
  // Listens only now, so that the messages of Bob's arrival aren't counted.
  const post = vi.spyOn(bob.client, 'post');
  for (let i = 0; i < 100; i++) ask(ada, 'c_set_pk_mode_1', { mode: i % 2 });
  // The first choice reaches Bob at once and the other 99 wait. The next tick sends one message
  // for all of them.
  expect(post).toHaveBeenCalledTimes(1);
  world.tick();
  expect(post).toHaveBeenCalledTimes(2);
});
