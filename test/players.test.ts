/*
 * Puts a hero among other players and monsters into the demo world, without a server, and checks
 * how they move, fight and are drawn. What a server would send is given by hand: as events, as
 * attributes set on the units, or as messages passed to their handler. Hero, other players and
 * skill display are made once and shared, and `beforeEach` only stops the hero and sets him back
 * to `START`. Other changes last, so the order of the tests matters: towards the end one player is
 * deleted, and the last test replaces the hero.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../src/App';
import { UnitAnim, UnitType } from '../src/config/GameDefine';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { CFG_SkillLevel } from '../src/config/newCfg/skills/CFG_SkillLevel';
import { host } from '../src/engine/assets/source';
import { ProgressBar } from '../src/engine/components/ProgressBar';
import { Skeleton } from '../src/engine/components/Skeleton';
import { DiskSource } from '../src/engine/host/DiskSource';
import type { Node } from '../src/engine/node/Node';
import { type Point, toWorld } from '../src/engine/node/space';
import { MapHelper } from '../src/game/map/MapHelper';
import { MapManager } from '../src/game/map/MapManager';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { SkillInfoCom } from '../src/game/modules/skill/view/SkillInfoCom';
import { Skill5 } from '../src/game/net/protocol/Skill5';
import { SkillTargetType } from '../src/game/skill/SkillEnums';
import type { VoSkill } from '../src/game/skill/VoSkill';
import { FootprintManager } from '../src/game/unit/actor/player/FootprintManager';
import type { HeroArrowCom } from '../src/game/unit/actor/player/HeroArrowCom';
import type { MyPlayer } from '../src/game/unit/actor/player/MyPlayer';
import type { OtherPlayer } from '../src/game/unit/actor/player/OtherPlayer';
import type { Unit } from '../src/game/unit/base/Unit';
import { UnitState } from '../src/game/unit/base/UnitState';
import { VisibleMode } from '../src/game/unit/base/VisibleMode';
import { fight } from '../src/game/unit/fight/fight';
import { SkillEvent } from '../src/game/unit/fight/SkillEvent';
import { HeroManager } from '../src/game/unit/team/HeroManager';
import { VisibleLodManager } from '../src/game/unit/VisibleLodManager';
import { SystemManager } from '../src/manager/SystemManager';
import { neighbours } from '../src/neighbours';
import { registerAll } from '../src/registerAll';
import { pass, until } from './boot';

const FOREST = 2;
const UNITS = 12;
const START = { x: 2250, y: 1750 };
registerAll();
const { EventManager } = App;

let hero: MyPlayer;
let others: readonly Unit[];
let info: SkillInfoCom;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  host.source = new DiskSource('assets');
  SystemManager.instance.startup();
  // Not awaited: the lines below ask the map itself how far the world has come.
  void showWorld(FOREST, UNITS);
  hero = await until(() => MapManager.curMap?.mainPlayer, 20);
  // The bar and the arrow may come later than the hero, and the tests use both without asking.
  await until(() => MapManager.curMap!.units.length > UNITS && hero.proBarNode && hero.arrowNode);
  info = (await until(() => hero.skillInfoNode)).getComponent(SkillInfoCom)!;
  others = MapManager.curMap!.otherPlayerList;
}, 30_000);

beforeEach(async () => {
  // Stick and walk must end before he is placed, or he would move away from `START` again.
  HeroManager.instance.stopSteering();
  hero.stopMove(true);
  hero.setPosition(START);
  await pass(0.1);
});

/**
 * A grid of three by three places, 50 apart, without its middle at (0, -10). That leaves eight
 * monsters which close the hero in.
 */
const AROUND = [-50, 0, 50]
  .flatMap((x) => [40, -10, -60].map((y) => [x, y] as const))
  .filter(([x, y]) => x || y !== -10);
// In the first case three monsters stand across the way at 150, half of its length of 300, and a
// fourth stands just before them. In the second he is surrounded from the start.
test.each([
  ['goes past others', [[110, -58], ...[-70, 0, 70].map((y) => [150, y] as const)] as const, true],
  ['gives up among others', AROUND, false],
])('a hero on his way %s', async (_, places, isPast) => {
  const { monsterList } = MapManager.curMap!;
  const from = { x: START.x - 150, y: START.y };
  const goal = { x: START.x + 150, y: START.y };
  hero.setPosition(from);
  // The monsters that are not needed must not stand in the way by chance, so all go to a far
  // corner first. The places are then counted from where he sets out, not from `START`.
  for (const monster of monsterList) monster.setPosition({ x: 0, y: 0 });
  places.forEach(([x, y], i) => monsterList[i]!.setPosition({ x: from.x + x, y: from.y + y }));
  const arrived = vi.fn();
  hero.navTo(goal, arrived);
  // The callback comes when he gives up as well as when he arrives, so the loop ends in both
  // cases. Where he stands then tells them apart: he started 300 from the goal, and less than 60
  // counts as past the others.
  while (!arrived.mock.calls.length) await pass(0.5);
  expect(Math.hypot(hero.node.x - goal.x, hero.node.y - goal.y) < 60).toBe(isPast);
  for (const monster of monsterList) monster.setPosition({ x: 0, y: 0 });
});

test('who takes the stick on his way goes where he pulls it, and his way ends when he lets go', async () => {
  const stopped = vi.fn();
  // Asks for the way again at each try, until one is found and he is walking on it.
  await until(() => hero.navTo({ x: START.x - 300, y: START.y }, stopped) && hero.isNavMove());
  HeroManager.instance.startSteering();
  for (let i = 0; i < 5; i++) HeroManager.instance.steer({ x: 0, y: -1 });
  await pass(0.2);
  // While the stick is pulled he leaves his way downwards, yet the way still counts as being
  // walked. It is letting go that ends it, with a single call that names the place where he
  // stands.
  expect([hero.node.y < START.y - 20, hero.isNavMove()]).toEqual([true, true]);
  HeroManager.instance.stopSteering();
  expect([hero.isNavMove(), stopped.mock.calls]).toEqual([false, [[hero.position]]]);
});

test('who was far away and comes near is seen on his mount, and with his weapon as he walks', async () => {
  const other = others[0] as OtherPlayer;
  // Gives undefined when the holder is missing or hidden, so a match means that the clip is
  // playing and can be seen.
  const clipOf = (holder: Node | null): string | undefined =>
    holder?.activeInHierarchy ? holder.getComponentInChildren(Skeleton)?.animation : undefined;
  // The goal is so far off that he keeps walking for the whole test, until he is stopped at its
  // end.
  other.setServerMoveTarget({ x: other.node.x + 2000, y: other.node.y }, 10, 0);
  await pass(0.1);
  other.updateWeapon();
  await until(() => clipOf(other.ske_weapon_node) === UnitAnim.walk);
  // Down to the placeholder and back to the full picture, as for somebody who was far away and
  // comes near.
  for (const mode of [VisibleMode.PLACEHOLDER, VisibleMode.FULL]) other.setVisibleMode(mode);
  // The attribute says which mount it is, the state bit that he sits on it. The call after them
  // draws what both say.
  other.data.setAttr(Prop.RideID, 2);
  other.data.acModel.setBitStatus(Prop.CREATURE_STATE, gameProto.enum_def.EntityState.esStateRide, true);
  fight.effects.showRoleStateEffect(other);
  await until(() => clipOf(other.horseBodyNode) === UnitAnim.walk);
  other.stopServerMovement();
});

test('what takes time ends once: when the bar is full, or when the hero walks off or falls', async () => {
  const told: string[] = [];
  const begin = (): void =>
    hero.beginPro(
      500,
      () => told.push('done'),
      () => told.push('stopped'),
    );
  begin();
  await pass(0.3);
  // After 0.3 of 0.5 seconds the bar stands at 0.6; the tolerance of 0.05 allows for uneven
  // frames.
  expect([hero.isRunningPro(), hero.proBarNode!.node.getComponentInChildren(ProgressBar)!.value]).toEqual([
    true,
    expect.closeTo(0.6, 1),
  ]);
  await pass(0.3);
  // The first bar is already full, so this must not report a stop as well: `told` holds a single
  // 'done' for it.
  hero.interruptPro();
  begin();
  HeroManager.instance.joyMoveDir = { x: 0, y: -1 };
  await pass(0.2);
  expect([told, hero.isRunningPro(), hero.proBarNode!.node.active]).toEqual([['done', 'stopped'], false, false]);
  // No time passes between the start and the fall, so the stick, which is still pulled, cannot be
  // what ends this third bar.
  begin();
  hero.onDead();
  expect([told.length, hero.isRunningPro()]).toEqual([3, false]);
  // The tests that follow need him alive.
  hero.reborn();
});

test('the arrow points at somebody far away before it points at a place, and there only on the way', async () => {
  const { arrow } = hero.arrowNode as HeroArrowCom;
  // Lets a frame pass, so that the arrow has turned, and gives its angle in whole degrees, or null
  // while it is hidden.
  const shown = async (): Promise<number | null> => {
    await pass(0.02);
    return arrow.node.active ? Math.round(arrow.node.angle) : null;
  };
  const [monster] = MapManager.curMap!.monsterList;
  const at = (x: number, y: number): void => monster!.setPosition({ x: START.x + x, y: START.y + y });
  hero.arrowNode!.activePoint({ x: START.x - 800, y: START.y });
  // A place has been set, but he is not on his way, so nothing is shown.
  expect(await shown()).toBeNull();
  const isNavMove = vi.spyOn(hero, 'isNavMove').mockReturnValue(true);
  expect(await shown()).toBe(180);
  // The limit lies at a distance of 200. At 201 the arrow points up at the monster with 90
  // degrees; at exactly 200 the monster is near enough, and the place on the left takes over again
  // with 180.
  at(0, 201);
  hero.activeArrow(monster!.data.handler);
  expect(await shown()).toBe(90);
  at(0, 200);
  expect(await shown()).toBe(180);
  hero.arrowNode!.clearPoint();
  expect(await shown()).toBeNull();
  isNavMove.mockRestore();
  at(0, -2000);
  hero.arrowNode!.clear();
});

test('a charge, a skill that keeps him in place and the wait for a mount are shown as long as they last', async () => {
  let now = 1_000_000;
  // The displays reckon with this clock. Moving it by hand makes the times exact, however long the
  // frames take.
  const clock = vi.spyOn(App.TimeManager, 'serverTimeMs', 'get').mockImplementation(() => now);
  const shown = async (later: number): Promise<boolean[]> => {
    now += later;
    await pass(0.02);
    return [info.nodeCharge.active, info.nodeDisableMove.active, info.nodePreRide.active];
  };
  const lit = (): number => info.chargeMarks.filter((mark) => mark.getChildByName('fill')!.active).length;
  const charged = (charge: string): VoSkill => ({ cfgSkill: { charge } }) as VoSkill;

  EventManager.emitEvent(SkillEvent.SKILL_START_CHARGE, charged('2000'));
  // A charge with a single number has no stages and is not shown.
  expect(await shown(0)).toEqual([false, false, false]);
  EventManager.emitEvent(SkillEvent.SKILL_START_CHARGE, charged('2000#500'));
  EventManager.emitEvent(SkillEvent.SKILL_START_DISABLE_MOVE, 1500, '烈焰风暴');
  EventManager.emitEvent(GameEvent.RIDE_PREPARE_ACTION, 1000);
  // He is moved after the skill has begun. The mark for standing still must stay where he was
  // then, so its x is compared with `START`.
  hero.setPosition({ x: START.x + 300, y: START.y });
  expect(await shown(0)).toEqual([true, true, true]);
  expect([info.remainTime.string, info.nodeDisableMove.x]).toEqual(['1.5s', START.x]);
  expect(await shown(1350)).toEqual([true, true, false]);
  // Of the 2000 ms 1350 have passed, which is 0.675. A mark lights up for each full 500 ms, so two
  // are lit. Of the 1500 ms without moving 150 are left and shown as 0.2s, and the wait of 1000 ms
  // for the mount is over.
  expect([info.chargeBar.value, lit(), info.remainTime.string]).toEqual([0.675, 2, '0.2s']);
  EventManager.emitEvent(SkillEvent.SKILL_CANCEL_CHARGE);
  // At 1550 ms the standing still is over too. Its node hung elsewhere in the meantime, to stay in
  // place, and must return to its parent.
  expect([await shown(200), info.nodeDisableMove.parent]).toEqual([[false, false, false], info.node]);
  clock.mockRestore();
});

test('after the last bullet the magazine fills up again', async () => {
  let now = 1_000_000;
  const clock = vi.spyOn(App.TimeManager, 'serverTimeMs', 'get').mockImplementation(() => now);
  // Ten bullets on five slots make two for each slot, so five bullets fill two and a half.
  const weapon = { getSubType: () => 3, bulletMaxCount: 10, bulletCount: 5, changeBulletCD: 2000 };
  const { EquipmentManager } = neighbours;
  const { getWearEqDataByType } = EquipmentManager;
  EquipmentManager.getWearEqDataByType = () => weapon as never;
  const slots = (): number[] => info.bullets.bulletNumNodes.map(({ fill }) => Math.round(fill * 100) / 100);
  EventManager.emitEvent(GameEvent.EQUIPMENT_WEAR, null);
  expect([info.bullets.node.active, info.bullets.bulletLab.string, slots()]).toEqual([true, '5', [1, 1, 0.5, 0, 0]]);
  weapon.bulletCount = 0;
  EventManager.emitEvent(GameEvent.EQUIPMENT_UPDATE);
  // The last bullet starts the refill, which takes the 2000 ms of `changeBulletCD`; no time has
  // passed yet.
  expect(slots()).toEqual([0, 0, 0, 0, 0]);
  now += 500;
  await pass(0.02);
  // After 500 of 2000 ms a quarter of the magazine is back: 2.5 bullets, which fill 1.25 slots.
  expect(slots()).toEqual([1, 0.25, 0, 0, 0]);
  // With no more than three bullets each has a slot of its own, and the slots left over are
  // hidden.
  weapon.bulletCount = weapon.bulletMaxCount = 3;
  EventManager.emitEvent(GameEvent.EQUIPMENT_UPDATE);
  expect(info.bullets.bulletNumNodes.map(({ node }) => node.active)).toEqual([true, true, true, false, false]);
  // With the true lookup back there is no such weapon, so the whole display goes. This also keeps
  // the stub out of the tests that follow.
  EquipmentManager.getWearEqDataByType = getWearEqDataByType;
  EventManager.emitEvent(GameEvent.EQUIPMENT_WEAR, null);
  expect(info.bullets.node.active).toBe(false);
  clock.mockRestore();
});

test('who walks leaves prints, left and right by turns, and they vanish', async () => {
  const prints = vi.spyOn(FootprintManager.instance, 'createFootprint');
  const layer = MapManager.curMap!.roadLayer;
  // A print with scale 0 has vanished, though its node may still lie in the layer.
  const seen = (): number => layer.children.filter(({ name, scale }) => name === 'footprint' && scale).length;
  hero.resetFootprintSystem();
  HeroManager.instance.joyMoveDir = { x: 0, y: -1 };
  await pass(0.9);
  // The other players leave prints as well. The hero walks straight down from `START`, so his are
  // those with exactly this x.
  const made = prints.mock.calls.filter(([{ x }]) => x === START.x);
  expect(made.map(([, , isLeft]) => isLeft).slice(0, 4)).toEqual([true, false, true, false]);
  // Leaving out the first print shifts the index, so `made[i]` is the print before the current
  // one. He walks downwards, so y must fall by at least 30 from one to the next.
  made.slice(1).forEach(([{ y }], i) => expect(made[i]![0].y - y).toBeGreaterThanOrEqual(30));
  expect(seen()).toBeGreaterThanOrEqual(made.length);
  HeroManager.instance.joyMoveDir = { x: 0, y: 0 };
  // If they walked on there would be new prints all the time, and the layer would never be empty.
  for (const other of others) other.stopServerMovement();
  await until(() => !seen());
});

test('who wants to see no names sees no guilds either, also of those who come later', () => {
  const { infoCom } = others[0]!;
  const seen = (playerInfoShow: number) => {
    App.UserController.userInfo.playerInfoShow = playerInfoShow;
    EventManager.emitEvent(GameEvent.GAME_SET_SHOW_INFO);
    // The guild is set after the choice has been announced, as for a player who comes later. It
    // must keep to the choice and not show itself again.
    infoCom!.updateGuildInfo('守灯人');
    return infoCom!.guildName!.node.active;
  };
  expect([0, 2].map(seen)).toEqual([false, true]);
});

test('free ground is looked for straight on, then nearer, then a little aside', () => {
  // The map is left out of it: each case says by itself which points are free.
  const walkable = vi.spyOn(MapHelper, 'isPassablePoint');
  const find = (isFree: (point: Point) => boolean): Point | null => {
    walkable.mockImplementation((_, point) => isFree(point));
    return hero.findWalkablePosition({ x: 0, y: 0 }, { x: 1, y: 0 }, 100);
  };
  expect(find(() => true)).toEqual({ x: 100, y: 0 });
  // The ground is free up to 60, and the place found must be beyond 55, so the search comes back
  // in small steps and does not give up much of the way.
  expect(find(({ x }) => x <= 60)!.x).toBeGreaterThan(55);
  // The straight line is blocked at any distance, so he turns aside. A turn of 15 degrees over the
  // full 100 gives 100 × sin 15° = 25.9.
  expect(find(({ y }) => y < -1)!.y).toBeCloseTo(-25.9, 1);
  expect(find(() => false)).toBeNull();
  walkable.mockRestore();
});

test('another player has no more weapons than there are places for them', () => {
  const [other] = others as readonly [Unit];
  const cast = { skill_id: CFG_SkillLevel.getList()[0]!.id, skill_level: 1, caster_handler: other.data.handler };
  const before = other.node.children.length;
  // Slots -1 and 7 do not exist and must add nothing. Slot 1 does, so just one node is new after
  // three casts.
  for (const weapon_slot_index of [-1, 7, 1])
    new Skill5().handleMessage(5, 4, new gameProto.s_skill_frame_proxy_4({ ...cast, weapon_slot_index }));
  expect(other.node.children.length).toBe(before + 1);
});

test('a weapon that has pointed at somebody sinks when the cast is over, also if its blow was cut short or it has none', async () => {
  const other = others.at(-1)!;
  await until(() => other.weaponBone);
  const cast = async (clip: string, interrupt?: () => void): Promise<number[]> => {
    // A skill without duration would be over before the weapon could be seen raised. Of those left
    // the shortest is taken, to keep the test quick.
    const rows = CFG_SkillLevel.getList().filter((row) => row.skillAnimationName === clip && row.skillTime > 0);
    const { id, level } = rows.reduce((one, row) => (row.skillTime < one.skillTime ? row : one));
    const replay = {
      skill_id: id,
      skill_level: level,
      caster_handler: other.data.handler,
      direction: { x: 0.6, y: 0.8 },
    };
    new Skill5().handleMessage(5, 4, new gameProto.s_skill_frame_proxy_4(replay));
    await pass(0.1);
    // The direction (0.6, 0.8) has length 1 and an angle of about 53 degrees, which is what the
    // weapon must show during the cast.
    const raised = other.getWeaponBoneAngle();
    interrupt?.();
    await until(() => !other.activeSkills.length);
    // The weapon takes a while to sink after the skill has ended.
    await pass(1);
    return [raised, other.getWeaponBoneAngle()].map(Math.round);
  };
  // The first cast runs to its end. In the second the change of state cuts the blow short while
  // the skill goes on, and the third has no clip at all and is stopped from outside. The casts
  // follow one another because they share one player.
  expect([
    await cast(UnitAnim.attack1),
    await cast(UnitAnim.attack1, () => (other.state = UnitState.idle)),
    await cast('', () => other.stopSkill()),
  ]).toEqual([
    [53, 0],
    [53, 0],
    [53, 0],
  ]);
});

test('the fist stays on the grip through a whole blow', async () => {
  const other = others.at(-1)!;
  const grip = other.ske_weapon_node!.children[0]!.getChildByName('hand')!;
  const gaps: number[] = [];
  const angles = new Set<number>();
  other.play(UnitAnim.attack1, false);
  for (let i = 0; i < 8; i++) {
    await pass(0.05);
    // Grip and hand hang on different parents, so they can only be compared in the coordinates of
    // the world.
    const [at, hand] = [grip, other.handNode!].map((node) => toWorld(node, { x: 0, y: 0 }));
    gaps.push(Math.round(Math.hypot(at!.x - hand!.x, at!.y - hand!.y)));
    angles.add(Math.round(other.handNode!.angle));
  }
  expect(gaps).toEqual(gaps.map(() => 0));
  // A hand that never moved might lie on the grip as well. Several different angles show that the
  // blow was really under way.
  expect(angles.size).toBeGreaterThan(3);
});

test('whom a skill can hit is looked for around the middle of the body', () => {
  const [skill] = CFG_SkillLevel.getList().filter(({ atkRange }) => atkRange > 0);
  hero.data.setAttr(Prop.CREATURE_AddAtkDis, 20);
  hero.data.setAttr(Prop.CREATURE_AtkDisAddRate, 5000);
  // The flat 20 is added first, then the rate, where 5000 means one half more. A skill with range
  // 100 would reach (100 + 20) × 1.5 = 180.
  const range = (skill!.atkRange + 20) * 1.5;
  expect(hero.getSearchEnemyParam(skill!.id, skill!.level)).toMatchObject({
    ...{ casterId: hero.data.handler, rangeArgs: [1, range], atkRange: range },
    ...{ unitType: [UnitType.Hero, UnitType.Monster, UnitType.Pet], skillTargetType: SkillTargetType.Enemy },
    origin: { x: START.x, y: START.y + hero.getBodyHeight() / 2 },
  });
  // An unknown skill gives null instead of a search with made-up values.
  expect([hero.getSearchEnemyParam(-1, 1), hero.selfBattleRange]).toEqual([null, range]);
});

test('of a crowd, those are drawn who matter to the player, and others when they have left', async () => {
  const lod = VisibleLodManager.instance;
  const refreshed: string[] = [];
  // Notes who is refreshed and in which order, instead of drawing effects.
  vi.spyOn(fight.effects, 'refreshVisibleEffects').mockImplementation(({ data }) => refreshed.push(data.handler) > 0);
  const [near, next, far, friend] = [...others] as [Unit, Unit, Unit, Unit];
  // They stand 100, 200, 300 and 400 away, so the friend is the farthest of the four.
  [near, next, far, friend].forEach((other, i) => other.setPosition({ x: START.x + 100 * (i + 1), y: START.y }));
  const seen = (): string[] =>
    others.filter((unit) => unit.getVisibleMode() === VisibleMode.FULL).map(({ data }) => data.handler);
  // `seen` follows the order of the list of players, not their rank, and the names to compare with
  // must be given in that order.
  const names = (...units: readonly Unit[]): string[] => units.map(({ data }) => data.handler);

  lod.setBudget(2);
  expect(seen()).toEqual(names(near, next));
  // Gives him a role of his own, so that the stub below takes him alone for a friend.
  friend.data.acModel.setPropValue(Prop.ENTITY_ID, 77);
  const { roleId } = friend.data.acModel;
  neighbours.FriendManager.isFriend = (id) => id === roleId;
  EventManager.emitEvent(GameEvent.FRIEND_LIST_UPDATE);
  // With room for two the friend comes first in spite of his distance, and the nearest gets the
  // place that is left.
  expect(seen()).toEqual(names(near, friend));
  MapManager.curMap!.deleteForever(near.data);
  // The place of the one who was deleted is filled at once, without waiting for a frame.
  expect(seen()).toEqual(names(next, friend));
  await pass(0.05);
  // Forgets the refreshes caused by the changes above, so that just the one asked for next is
  // noted.
  refreshed.length = 0;
  lod.refreshImmediately();
  await pass(0.05);
  // Here the order is the rank: the friend before the nearer player.
  expect(refreshed).toEqual(names(friend, next));
  // A budget of 0 means no limit, so the three who are left are all drawn in full.
  lod.setBudget(0);
  expect(seen()).toEqual(names(next, far, friend));
});

test('who changes his clothes in the saddle stops what he did, and is told nothing of bullets', async () => {
  const stopped = vi.fn();
  hero.data.acModel.setBitStatus(Prop.CREATURE_STATE, gameProto.enum_def.EntityState.esStateRide, true);
  hero.data.setIsRide();
  hero.beginPro(5000, null, stopped);
  hero.data.setAttr(Prop.HeroId, 2);
  // A change of this attribute makes the map put a new player object in the place of the old one.
  // `hero` still names the old one afterwards, which is why no test may follow that relies on it.
  MapManager.curMap!.updateProperty(hero, new Map([[Prop.HeroId, 2]]) as never);
  // Waits for another player than the old one and yields the skill display of that new player.
  const next = await until(
    () => MapManager.curMap?.mainPlayer !== hero && MapManager.curMap?.mainPlayer?.skillInfoNode,
  );
  // The bar was told once that it had stopped, though nobody interrupted it by hand. The new
  // display starts hidden, since he still sits in the saddle.
  expect([stopped.mock.calls.length, next.active]).toEqual([1, false]);
});
