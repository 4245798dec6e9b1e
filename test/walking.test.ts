/*
 * Walks a hero through a real map without a server. What he would send is caught by spies and read
 * as lines from one point to the next, and what a server would say is handed in through `tell`.
 * Orders reach him in three ways: by stick through `HeroManager`, by a tap, or by `navTo` and
 * `sendTo`. Hero, map and monsters are shared by all tests; before each one he is stopped and put
 * back to `START`, but a pace, a mount or a monster that a test has changed is put back by that
 * test itself.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Fields, gameProto } from '#proto';
import { App } from '../src/App';
import { CFG_StdBuff } from '../src/config/autoCFG/ConfigInterface';
import { UnitAnim } from '../src/config/GameDefine';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../src/config/newCfg/items/CFG_Item';
import { host } from '../src/engine/assets/source';
import { Skeleton } from '../src/engine/components/Skeleton';
import { DiskSource } from '../src/engine/host/DiskSource';
import { type Point, seenPlace } from '../src/engine/node/space';
import { MapHelper } from '../src/game/map/MapHelper';
import { MapManager } from '../src/game/map/MapManager';
import { goAndWait } from '../src/game/modules/boxBag/model/goAndWait';
import { SkillManager } from '../src/game/modules/fight/skill/SkillManager';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { Movement1 } from '../src/game/net/protocol/Movement1';
import { SkillState } from '../src/game/skill/SkillEnums';
import { VoSkill } from '../src/game/skill/VoSkill';
import { FootprintManager } from '../src/game/unit/actor/player/FootprintManager';
import type { MyPlayer } from '../src/game/unit/actor/player/MyPlayer';
import { OtherPlayer } from '../src/game/unit/actor/player/OtherPlayer';
import type { BuffEntry } from '../src/game/unit/Buff';
import { UnitBuffIcon } from '../src/game/unit/base/UnitBuffIcon';
import { UnitState } from '../src/game/unit/base/UnitState';
import { fight, type Skill } from '../src/game/unit/fight/fight';
import { SkillEvent } from '../src/game/unit/fight/SkillEvent';
import { HeroManager } from '../src/game/unit/team/HeroManager';
import { SystemManager } from '../src/manager/SystemManager';
import { registerAll } from '../src/registerAll';
import { pass, tapAt, until } from './boot';

const FOREST = 2;
const START = { x: 2250, y: 1750 };
/** The longest line of a hero with 30 pixels a step, rounded. */
const STEP = 32;

type Line = [fromX: number, fromY: number, toX: number, toY: number];

/**
 * Nothing is sent; the calls of the mock are the record from which `lines` reads.
 */
const send = vi.spyOn(Movement1, 'sendMove').mockImplementation(() => {});
vi.spyOn(Movement1, 'sendSetDir').mockImplementation(() => {});
/**
 * Hands out the lines since the last call and empties the record, so a second call right after it
 * gives an empty list.
 */
const lines = (): Line[] => send.mock.calls.splice(0) as Line[];
const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

let hero: MyPlayer;

/** As if it had come from the server. */
function tell<T>(
  type: (new () => T) & { readonly Proto: { readonly MSG: number; readonly ID: number } },
  fields: Fields<T>,
): void {
  // The message gets its fields directly and skips decoding. The number within its group is the
  // last two digits of the ID.
  App.Socket.dispatchDecodedMessage(type.Proto.MSG, type.Proto.ID % 100, Object.assign(new type() as object, fields));
}

/**
 * Sets the state as the server would and then has the hero redrawn, since the bit alone does not
 * put him on a mount.
 */
function ride(on: boolean): void {
  hero.data.acModel.setBitStatus(Prop.CREATURE_STATE, gameProto.enum_def.EntityState.esStateRide, on);
  fight.effects.showRoleStateEffect(hero);
}

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  host.source = new DiskSource('assets');
  registerAll();
  SystemManager.instance.startup();
  const shown = vi.fn();
  // Not awaited, because time in the game passes only while `until` lets it; awaiting the promise
  // here could block for good.
  void showWorld(FOREST, 3).then(shown);
  await until(() => shown.mock.calls.length);
  hero = await until(() => MapManager.curMap?.mainPlayer);
  await pass(1);
}, 30_000);

// The stick goes first, or it would set him in motion again. The lines are emptied last, after the
// pause, so that nothing from the stop is counted in the test.
beforeEach(async () => {
  HeroManager.instance.stopSteering();
  hero.stopMove(true);
  hero.setPosition(START);
  await pass(0.2);
  lines();
});

test('sent to a chest while he is on his way somewhere else, he stops there and opens it', async () => {
  const [chest, opened] = [{ x: START.x + 350, y: START.y }, vi.fn()];
  const takeBreath = () => new Promise((resolve) => setTimeout(resolve, 110)); // orders that follow faster are one
  await takeBreath();
  // Away from the chest, so that he has to turn round on his way: he goes left while the chest
  // lies 350 pixels to the right.
  hero.navTo({ x: START.x - 600, y: START.y });
  await pass(0.4);
  expect(hero.isNavMove()).toBe(true);
  await takeBreath();
  goAndWait(chest, opened);
  await pass(6);
  expect(distance(hero.position, chest)).toBeLessThan(150);
  // Six seconds are enough to get there and to wait; the callback must have come once, not once
  // for each of the two orders.
  expect(opened).toHaveBeenCalledOnce();
  await takeBreath();
});

test('a tap leads the hero around what is in his way, in lines that the server can follow', async () => {
  const goal = { x: 2050, y: 1950 };
  // Makes sure that the straight way is blocked, since otherwise the test would prove nothing
  // about going around.
  expect(MapHelper.isPassablePoint(START, goal, hero)).toBe(false);
  const { x, y } = seenPlace(hero.node.parent!, goal);
  tapAt(x, y);
  // Two waits are needed: he does not move yet right after the tap, so waiting only for the end
  // would be over at once.
  await until(() => hero.isNavMove());
  await until(() => !hero.isNavMove());
  await pass(0.1);
  expect(distance(hero.position, goal)).toBeLessThan(STEP);
  expect(hero.state).toBe(UnitState.idle);
  const walked = lines();
  let last: Point = START;
  for (const [fromX, fromY, toX, toY] of walked) {
    // The server knows him only from these lines, so each must begin exactly where the one before
    // it ended, the first at `START`.
    expect({ x: fromX, y: fromY }).toEqual(last);
    last = { x: toX, y: toY };
    expect(distance({ x: fromX, y: fromY }, last)).toBeLessThan(STEP);
  }
  // In a straight line it is already about 283 pixels, and with fewer than 32 a line the detour
  // cannot be done in a few.
  expect(walked.length).toBeGreaterThan(8);
  // Once he has arrived, nothing more may be reported.
  await pass(0.5);
  expect(lines()).toEqual([]);
});

test('the stick turns him at the end of a line; let go, he walks that line to its end', async () => {
  const { instance } = HeroManager;
  instance.startSteering();
  instance.steer({ x: 0, y: -1 });
  await pass(0.1);
  // Comes while he is still on the first line. He finishes it at 1720 and turns only there, so no
  // line ends halfway.
  instance.joyMoveDir = { x: -1, y: 0 };
  await pass(0.2);
  instance.stopSteering();
  await pass(0.3);
  // Two lines of 30 pixels, one up and one to the left. The second is walked to its end although
  // the stick was released during it.
  expect(lines()).toEqual([
    [2250, 1750, 2250, 1720],
    [2250, 1720, 2220, 1720],
  ]);
  expect([distance(hero.position, { x: 2220, y: 1720 }) < 3, hero.state]).toEqual([true, UnitState.idle]);
});

test('stopped in the middle of a line of his way, he tells where he rests', async () => {
  // `navTo` may refuse an order, so it is given again until it is accepted and he really walks.
  await until(() => hero.navTo({ x: START.x, y: START.y - 600 }) && hero.isNavMove());
  await pass(0.3);
  hero.stopMove();
  const { x, y } = hero.position;
  const [fromX, fromY, toX, toY] = lines().at(-1)!;
  // The last line has no length: it begins and ends at the place where he stopped, in whole
  // pixels.
  expect([fromX, fromY, toX, toY]).toEqual([x, y, x, y].map(Math.round));
  await pass(0.3);
  expect([hero.position, lines()]).toEqual([{ x, y }, []]);
});

test('he looks where he is steered, and leaves prints on both sides of his way', async () => {
  const { instance } = HeroManager;
  const looks: number[][] = [];
  FootprintManager.instance.clear(); // old ones serve again, in their old places
  // Steers him along y in both directions and finally along x, with the stick set to zero in
  // between so that each direction is a new one.
  for (const y of [1, -1, 0]) {
    instance.joyMoveDir = { x: 0, y: 0 };
    instance.steer({ x: y ? 0 : 1, y });
    await pass(0.3);
    const [aim, neck] = ['body_direction', 'neck'].map((name) => hero.ske!.findBone(name)!);
    // The aim is measured from its place in the setup pose. Adding 0 turns a -0 left by `trunc`
    // into 0, since `toEqual` tells the two apart.
    looks.push([aim!.pose.y - aim!.data.setupPose.y, Math.trunc(neck!.appliedPose.rotation) + 0]);
  }
  expect(looks).toEqual([
    [300, 13],
    [-300, -13],
    [0, 0],
  ]);
  // Last he walked along x, so the difference in y is how far a print lies beside his way: 5
  // pixels for each of the two newest.
  const prints = MapManager.curMap!.roadLayer.children.filter(({ name }) => name === 'footprint').slice(-2);
  expect(prints.map(({ y }) => Math.abs(Math.round(y - hero.node.y)))).toEqual([5, 5]);
});

test('at a wall he takes one step aside, and goes on when the stick says something new', async () => {
  const bank = { x: 2727, y: 3470 }; // half a step from the water on the right, and right below a tree
  hero.setPosition(bank);
  HeroManager.instance.startSteering();
  const steps: unknown[] = [];
  for (let i = 0; i < 2; i++) {
    const { x, y } = hero.position;
    HeroManager.instance.steer({ x: 0.9, y: 0.4 });
    // A second would be enough for about five steps, so a single one shows that he stopped
    // although the stick is still pushed.
    await pass(1);
    steps.push([hero.node.x - x, hero.node.y - y, hero.state]);
  }
  // First he slips 30 pixels to the right, and when steered again 30 along y. Each time he then
  // stands idle and does not run against the wall.
  expect(steps).toEqual([
    [30, 0, UnitState.idle],
    [0, -30, UnitState.idle],
  ]);
});

test.each<[string, pace: number]>([
  ['walker', 30],
  ['rider', 84],
])('a %s goes past somebody beside a wall without turning back', async (_, pace) => {
  const monster = MapManager.curMap!.monsterList[0]!;
  // His own pace is kept to be restored at the end, because the tests after this one use the same
  // hero.
  const [slow, goal] = [hero.movePixel, { x: 1450, y: 3750 }];
  monster.setPosition({ x: 1638, y: 4163 });
  hero.data.setAttr(Prop.CREATURE_MovePixel, pace);
  hero.setPosition({ x: 1850, y: 4450 });
  await until(() => hero.navTo(goal) && hero.isNavMove());
  const way = hero.getAllPath().map(({ px, py }) => ({ x: px, y: py }));
  // The slice begins at the second point, so `way[i]` is the point before `point`, and the sum is
  // the length of the planned way.
  const length = way.slice(1).reduce((sum, point, i) => sum + distance(point, way[i]!), 0);
  // At most 15 seconds, so that a hero who runs to and fro fails at the checks and does not hang
  // the test.
  for (let i = 0; i < 60 && hero.isNavMove(); i++) await pass(0.25);
  const walked = lines().reduce((sum, [fromX, fromY, x, y]) => sum + Math.hypot(x - fromX, y - fromY), 0);
  expect(distance(hero.position, goal)).toBeLessThanOrEqual(pace);
  // Turning back would make the walked way longer than the planned one; 5 percent are left for
  // getting round the monster.
  expect(walked).toBeLessThan(1.05 * length);
  hero.data.setAttr(Prop.CREATURE_MovePixel, slow);
  monster.setPosition({ x: 0, y: 0 });
});

test.each([42, 84, 108, 131, 178])('a rider with %i pixels a step goes on to the end of his way', async (pace) => {
  const slow = hero.movePixel;
  hero.data.setAttr(Prop.CREATURE_MovePixel, pace);
  ride(true);
  hero.setPosition({ x: 2551, y: 1941 });
  await until(() => hero.navTo({ x: 1550, y: 2050 }) && hero.isNavMove());
  const way = hero.getAllPath().map(({ px, py }) => ({ x: px, y: py }));
  const length = way.slice(1).reduce((sum, point, i) => sum + distance(point, way[i]!), 0);
  let seconds = 0;
  // One frame at a time, so that the duration is known to a sixtieth of a second.
  for (; hero.isNavMove(); seconds += 1 / 60) await pass(1 / 60);
  ride(false);
  hero.data.setAttr(Prop.CREATURE_MovePixel, slow);
  // For the end of each line, the index of the nearest point of the way. Indexes such as 0, 1, 1,
  // 3 go forward; 0, 2, 1 would mean that he rode back, and sorting would change them.
  const passed = lines().map(([, , x, y]) => {
    const away = way.map((point) => distance(point, { x, y }));
    return away.indexOf(Math.min(...away));
  });
  expect(passed).toEqual([...passed].sort((a, b) => a - b));
  expect(distance(hero.position, way.at(-1)!)).toBeLessThanOrEqual(pace);
  // With 42 pixels a step, a way of 840 may take 840 / 210 = 4 seconds and a tenth more. A pause
  // between steps would exceed that.
  expect(seconds).toBeLessThan(length / (5 * pace) + 0.1); // a fifth of a second for each step
});

test('a fast rider who has cut the corner before a narrow bridge rides across it', async () => {
  const [slow, goal] = [hero.movePixel, { x: 2950, y: 1250 }];
  hero.data.setAttr(Prop.CREATURE_MovePixel, 108);
  hero.setPosition({ x: 2480, y: 1280 });
  await until(() => hero.navTo(goal) && hero.isNavMove());
  // At 108 pixels a step, two seconds are time for about 1080, more than twice the straight
  // distance of some 470, so being late means being stuck.
  await pass(2);
  expect(distance(hero.position, goal)).toBeLessThan(108);
  hero.data.setAttr(Prop.CREATURE_MovePixel, slow);
});

test('pushed into a corner he stands still', async () => {
  HeroManager.instance.joyMoveDir = { x: 0, y: 1 };
  // Long enough to run into the corner from `START`. In the second after that he must neither move
  // nor show a walk, although the stick is still pushed.
  await pass(15);
  const corner = hero.position;
  await pass(1);
  expect([hero.position, hero.state]).toEqual([corner, UnitState.idle]);
});

test('nobody walks through a monster; who stands in one may leave', async () => {
  const monster = MapManager.curMap!.monsterList[0]!;
  // Puts the monster at `x` on his line, pushes the stick to the right and returns how far he got
  // from `START`.
  const walkRight = async (x: number): Promise<number> => {
    monster.setPosition({ x, y: START.y });
    HeroManager.instance.joyMoveDir = { x: 1, y: 0 };
    await pass(1.2);
    return hero.node.x - START.x;
  };
  // The monster stands 100 pixels ahead, so he has to stop before that.
  expect(await walkRight(START.x + 100)).toBeLessThan(100);
  hero.setPosition(START);
  hero.movementController.resetToIdle();
  // Now it stands exactly where he does. In 1.2 seconds there is time for about six steps or 180
  // pixels, and more than 140 shows that he was not held.
  expect(await walkRight(START.x)).toBeGreaterThan(140);
  monster.setPosition({ x: 0, y: 0 });
});

test('sent off while he strikes, he goes to the last place he was told, once all skills have ended', async () => {
  // Only what the hero asks of a running skill; as long as it is in his list, he counts as
  // striking.
  const striking = { state: SkillState.Casting, voSkill: VoSkill.create(), onReleaseEnd() {} } as unknown as Skill;
  hero.attackIng = true;
  hero.activeSkills.push(striking);
  const [first, second] = [vi.fn(), vi.fn()];
  // `undefined` means that the order is kept for later. The second one takes the place of the
  // first, whose callback is therefore never called.
  expect(hero.navTo({ x: START.x, y: START.y - 300 }, first, 'way')).toBeUndefined();
  expect(hero.navTo({ x: START.x - 300, y: START.y }, second, 'way')).toBeUndefined();
  // One skill has ended, but another is still in the list, so he goes on waiting.
  App.EventManager.emitEvent(SkillEvent.SKILL_RELEASE_END);
  expect([hero.isNavMove(), hero.isPreNavMove()]).toEqual([false, true]);
  hero.activeSkills.length = 0;
  hero.attackIng = false;
  App.EventManager.emitEvent(SkillEvent.SKILL_RELEASE_END);
  await until(() => second.mock.calls.length);
  expect([first.mock.calls.length, distance(hero.position, { x: START.x - 300, y: START.y }) < 2 * STEP]).toEqual([
    0,
    true,
  ]);
});

test('sent off before a skill is over, and right after he was stopped on another way, he goes', async () => {
  const place = { x: START.x - 300, y: START.y };
  const skill = hero.useSkill(VoSkill.create(), { target: { x: START.x, y: START.y - 100 } });
  await until(() => hero.navTo({ x: START.x, y: START.y - 300 }) && hero.isNavMove());
  // The stop concerns the way he was on; the order given right after it must survive, though the
  // skill ends only later.
  hero.stopMove();
  hero.navTo(place, null, 'way');
  skill.onReleaseEnd();
  await until(() => distance(hero.position, place) < 2 * STEP);
});

// `x` is where he ends, as a distance from `START`. A later order of the player replaces the
// waiting one, the stick cancels it, and the automatic fight may not displace it.
test.each<[string, after: () => unknown, x: number]>([
  ['nothing', () => {}, -210],
  ['another order', () => hero.navTo({ x: START.x + 210, y: START.y }, null, 'way'), 210],
  ['a tap', () => hero.navTo({ x: START.x + 210, y: START.y }), 210],
  ['the stick', () => [HeroManager.instance.startSteering(), HeroManager.instance.stopSteering()], 0],
  ['the automatic fight', () => hero.navTo({ x: START.x + 210, y: START.y }, null, 'play'), -210],
])(
  'an order waits as long as a blow holds him; after %s he goes where the player wants him last',
  async (_, after, x) => {
    SkillManager.instance.canMove = false;
    expect(hero.navTo({ x: START.x - 210, y: START.y }, null, 'way')).toBeUndefined();
    after();
    await pass(0.2);
    // Still held, so none of the orders may have moved him yet.
    expect(hero.position).toEqual(START);
    SkillManager.instance.canMove = true;
    // First the waiting order has to become a way and then the way has to end; while it only
    // waits, `isNavMove` is false and would end the second wait too early.
    await until(() => !hero.isPreNavMove());
    await until(() => !hero.isNavMove());
    expect(Math.abs(hero.position.x - START.x - x)).toBeLessThan(STEP);
  },
);

test('who was to go after his skill, and falls first, stays where he comes back', async () => {
  hero.attackIng = true;
  hero.navTo({ x: START.x, y: START.y - 300 }, null, 'way');
  // Death has to drop the waiting order. Otherwise the end of the skill would send him off, and he
  // would not be at `START` after his return.
  hero.onDead();
  App.EventManager.emitEvent(SkillEvent.SKILL_RELEASE_END);
  hero.reborn();
  await pass(0.3);
  expect([hero.position, hero.state]).toEqual([START, UnitState.idle]);
});

test('a blow keeps his body busy, not his legs, and afterwards he walks as before', async () => {
  // Body and feet are skeletons of their own, so each can play another clip.
  const clips = (): (string | undefined)[] => [hero.ske!.animation, hero.ske_foot!.animation];
  HeroManager.instance.joyMoveDir = { x: 0, y: -1 };
  await pass(0.1);
  hero.playAnim(UnitAnim.attack1);
  HeroManager.instance.stopSteering();
  await pass(0.2);
  expect(clips()).toEqual([UnitAnim.attack1, UnitAnim.idle]);
  // The clip of the blow has to run out first; only then can the body join the legs again.
  await until(() => !hero.attackIng);
  HeroManager.instance.joyMoveDir = { x: 0, y: 1 };
  await pass(0.1);
  expect(clips()).toEqual([UnitAnim.walk, UnitAnim.walk]);
});

test('sent elsewhere on his way, he turns at the end of the line; who sent him first is told where he arrives', async () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const goal = { x: START.x - 250, y: START.y - 250 };
  await until(() => hero.navTo({ x: START.x, y: START.y - 600 }, first) && hero.isNavMove());
  await pass(0.3);
  await new Promise((resolve) => setTimeout(resolve, 110)); // taps in quick succession are one
  hero.navTo(goal, second);
  await until(() => first.mock.calls.length);
  // With `navTo` the first callback stays and is told at the new goal, while the second is not
  // called at all.
  expect([second.mock.calls.length, distance(hero.position, goal) < 2 * STEP]).toEqual([0, true]);
});

test('two who send him one after the other are each told their own end; a beginner is shown his buttons at the last', async () => {
  const goal = { x: START.x - 250, y: START.y - 250 };
  // Each returns the flag as it is at the moment of the call, so the results show whether the
  // guide was on for that callback.
  const [first, second] = [vi.fn(() => App.showGuide), vi.fn(() => App.showGuide)];
  await until(() => hero.sendTo({ x: START.x, y: START.y - 600 }, first) && hero.isNavMove());
  await pass(0.3);
  App.showGuide = true;
  const turn = hero.position;
  hero.sendTo(goal, second);
  // Unlike `navTo`, `sendTo` tells the first one at once, with the place where the hero turns off.
  expect([first.mock.calls, second.mock.calls]).toEqual([[[turn]], []]);
  await until(() => second.mock.calls.length);
  // The flag was already set when the first was called, yet it read `false`: the guide is held
  // back at a way that was cut short and shown at the real end.
  expect([first, second].map(({ mock }) => mock.results.map(({ value }) => value))).toEqual([[false], [true]]);
  expect(distance(hero.position, goal)).toBeLessThan(2 * STEP);
  App.showGuide = false;
});

test('where the server says that he is, he is', async () => {
  const arrived = vi.fn();
  await until(() => hero.navTo({ x: 2050, y: 1950 }, arrived) && hero.isNavMove());
  await pass(0.5);
  // The server rejects his move and names another place. His way ends there, and whoever sent him
  // is told that place, not the goal.
  tell(gameProto.s_actor_move_fail_5, { srv_x: 1900, srv_y: 1900 });
  await pass(0.5);
  expect([hero.position, arrived.mock.calls]).toEqual([{ x: 1900, y: 1900 }, [[{ x: 1900, y: 1900 }]]]);
});

test('carried off his way, he turns back to it at once', async () => {
  await until(() => hero.navTo({ x: START.x - 300, y: START.y }) && hero.isNavMove());
  await pass(0.3);
  lines();
  // 200 pixels off his way, under his own handle, as the server would report it for any unit.
  const [handle, cur_x, cur_y] = [Number(hero.data.handler), START.x, START.y + 200];
  tell(gameProto.s_sync_entity_postion_4, { handle, cur_x, cur_y });
  await pass(0.1);
  const [[, fromY, , toY]] = lines() as [Line];
  // The first line after that already begins at the new place and leads back towards smaller y.
  expect([fromY, toY < fromY]).toEqual([cur_y, true]);
});

test('another player follows the server, and is at once where he has no time to go', async () => {
  const other = await until(() => MapManager.curMap!.units.find((unit) => unit instanceof OtherPlayer));
  const handle = Number(other.data.handler);
  const { x: cur_x, y: cur_y } = other.position;
  // `dest_tick` is the time for the way in milliseconds, and he moves only along x.
  const move = (dest_x: number, dest_tick: number): void =>
    tell(gameProto.s_entity_move_1, { handle, cur_x, cur_y, dest_x, dest_y: cur_y, dest_tick });
  move(cur_x + 200, 1000);
  await pass(0.5);
  // After half of the 1000 ms he has done half of the 200 pixels; the precision of -1 allows an
  // error of up to 5.
  expect(other.node.x).toBeCloseTo(cur_x + 100, -1);
  expect(other.state).toBe(UnitState.walk);
  await pass(0.6);
  expect(other.position).toEqual({ x: cur_x + 200, y: cur_y });
  // With no time or a negative one there is nothing to walk, so he must be there without any frame
  // in between.
  for (const time of [0, -5]) {
    move(cur_x + time, time);
    expect(other.position).toEqual({ x: cur_x + time, y: cur_y });
  }
});

test('of weapons that are asked for quickly, the last one is held, once', async () => {
  const held = (): (string | undefined)[] =>
    hero.ske_weapon_node!.children.map((weapon) => weapon.getComponent(Skeleton)?.path);
  // All three are asked for before any skeleton can have loaded, so their loads overlap.
  for (const weapon of [1020, 1030, 1040]) {
    hero.data.setAttr(Prop.CREATURE_WeaponId, weapon);
    hero.updateWeapon();
  }
  const last = `mapThing/weapon/${CFG_Item.getOrNull(1040)!.shape}/ske`;
  await until(() => held().includes(last));
  // Gives the weapons that were replaced time to arrive late; they must not be hung beside the
  // last one.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(held()).toEqual([last]);
  hero.data.setAttr(Prop.CREATURE_WeaponId, 0);
  hero.updateWeapon();
  expect(held()).toEqual([]);
});

test('an extra weapon hangs in its slot once, and stops shooting when its owner is gone', async () => {
  // Puts an item into slot 2 and updates the hero; without an id the slot is emptied.
  const hang = (item_id?: number): void => {
    const item = item_id ? { id: '1', bulletCount: 1, getItemCfg: () => ({ item_id }) } : null;
    hero.data.updateSingleMulWeaponData(2, item, 0);
    hero.updateMultiWeaponByIndex(2);
  };
  const hung = (): (string | undefined)[] =>
    hero.getMultiWeaponNode(2)!.children.map((weapon) => weapon.getComponent(Skeleton)?.path);
  const last = `mapThing/weapon/${CFG_Item.getOrNull(1030)!.shape}/ske`;
  // The same weapon comes first and last, so the late skeleton of the first order could be taken
  // for the right one and hang there twice.
  for (const item of [1030, 1020, 1030]) hang(item);
  // The cooldowns belong to the skills of the weapon held now; none of the one in between may
  // remain.
  expect([...hero.data.mulWeaponData.get(2)!.CD.keys()]).toEqual(CFG_Item.getOrNull(1030)!.skills);
  await until(() => hung().includes(last));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(hung()).toEqual([last]);

  const told: string[] = [];
  const tells = (name: string) => () => void told.push(name);
  // Replaces the skill by one that only notes what is done to it, so that the order of the calls
  // can be compared.
  const createSkill = vi.spyOn(fight, 'createSkill').mockImplementation((voSkill) => ({
    ...{
      state: SkillState.None,
      charging: false,
      isSwinging: false,
      voSkill,
      chargeSkill: tells(''),
      destructCharge: tells(''),
    },
    ...{ start: tells('start'), stopSkill: tells('stop'), onReleaseEnd: tells('end'), destroy: tells('destroy') },
  }));
  hero.mulWeaponUseSkill(2, VoSkill.create(), { x: -1, y: 0 }, {});
  hero.onDead();
  // Death stops the shot and then destroys it, without the regular end.
  expect(told).toEqual(['start', 'stop', 'destroy']);
  createSkill.mockRestore();
  hero.reborn();
  hang();
  expect(hung()).toEqual([]);
});

test('icons of buffs keep their places; those of ended buffs go', async () => {
  const { buffIconList } = await until(() => hero.infoCom);
  const shown = (): (number | undefined)[] =>
    buffIconList!.node.getComponentsInChildren(UnitBuffIcon).map(({ buffInfo }) => buffInfo?.gid);
  const [row] = CFG_StdBuff.getList().filter(({ icon }) => icon);
  // The index identifies one buff, while the row is the same for all, so the icons can be told
  // apart only by it.
  const give = (idx: number): void =>
    hero.data.updateBuff({ idx, buff_id: row!.id, over_time: 0, overlay: 1, is_new: true } as BuffEntry);
  for (const idx of [1, 2, 3]) give(idx);
  hero.updateBuffIconList();
  await until(() => shown().length === 3);
  hero.data.removeBuff(1);
  give(4);
  // Buff 1 goes and 4 comes in a single update. The result is there without a wait, with 2 and 3
  // still in front and the new one behind them.
  hero.updateBuffIconList();
  expect(shown()).toEqual([2, 3, 4]);
});

test('a rider sits in the saddle, and stands as before when he has got off', async () => {
  const place = (): Point => ({ x: hero.ske!.node.x, y: hero.ske!.node.y });
  const before = place();
  hero.data.setAttr(Prop.RideID, 2);
  ride(true);
  // The mount has to load first; when it is there, he is lifted by more than 30.
  await until(() => place().y > before.y + 30);
  hero.data.setAttr(Prop.RideID, 3);
  hero.updateHorse(); // another one, while he rides
  // He gets off while the second mount may still be loading. It must not appear afterwards, and he
  // must stand at his old height.
  ride(false);
  await pass(0.1);
  expect([place(), hero.horseBodyNode!.children]).toEqual([before, []]);
});

test('who takes another shape on his way stays where he is', async () => {
  await until(() => hero.navTo({ x: START.x - 300, y: START.y }) && hero.isNavMove());
  await pass(0.1);
  // Another hero ID makes the map build a new main player.
  tell(gameProto.s_actor_map_data_change_2, { vals: { [Prop.HeroId]: 2 } });
  // `hero` still holds the former player, and the preparation before each test would go on using
  // him, so a test added after this one needs the new player first.
  const changed = await until(() => MapManager.curMap!.mainPlayer !== hero && MapManager.curMap!.mainPlayer);
  await pass(0.3);
  expect([HeroManager.instance.isSteered, changed.state]).toEqual([false, UnitState.idle]);
});
