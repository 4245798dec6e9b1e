/*
 * Runs the town's people, monsters, pets and buildings in a real world loaded once from disk, and
 * checks what the player would see of them. Setup starts the systems, shows the village and keeps
 * its map and hero for the tests to share. Townspeople are tested by moving the hero near them and
 * reading the back layer. Monsters and pets enter as decoded server messages, and are then looked
 * up by handle once they are complete. Managers and map carry over from one test to the next, so
 * the test that clears the townspeople has to stay last.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { type Fields, gameProto } from '#proto';
import { TALK_REACH } from '../demo/tables/core/constants';
import { App } from '../src/App';
import { UnitAnim } from '../src/config/GameDefine';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { MAIN_TYPE } from '../src/config/SceneType';
import { ViewId } from '../src/config/ViewConst';
import { host } from '../src/engine/assets/source';
import { Label } from '../src/engine/components/Label';
import { RichText } from '../src/engine/components/RichText';
import { DiskSource } from '../src/engine/host/DiskSource';
import type { Node } from '../src/engine/node/Node';
import { markup } from '../src/engine/parts/markup';
import { TaskAcceptType, TaskCommitType, TaskMgr } from '../src/game/data/TaskMgr';
import { MapManager } from '../src/game/map/MapManager';
import type { WorldMap } from '../src/game/map/WorldMap';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import type { Monster } from '../src/game/unit/actor/monster/Monster';
import type { Pet } from '../src/game/unit/actor/pet/Pet';
import type { MyPlayer } from '../src/game/unit/actor/player/MyPlayer';
import type { Unit } from '../src/game/unit/base/Unit';
import { UnitState } from '../src/game/unit/base/UnitState';
import { VisibleMode } from '../src/game/unit/base/VisibleMode';
import { NPC_TASK_PREFAB_PATH, NpcStatus } from '../src/game/unit/npc/NpcDefine';
import { NpcManager } from '../src/game/unit/npc/NpcManager';
import { TaskNpc } from '../src/game/unit/npc/TaskNpc';
import { PetShowType } from '../src/game/unit/PlayerType';
import { SystemManager } from '../src/manager/SystemManager';
import { neighbours } from '../src/neighbours';
import { registerAll } from '../src/registerAll';
import { finishStory, pass, tap, until } from './boot';

const VILLAGE = 1;
const GUARD = 3;
const COOK = 2;
const SMITH = 4;
const ALCHEMIST = 5;
const DOOR = 10;
const [SLIME, BOSS, CHEST] = [10_001, 10_051, 10_091];
let map: WorldMap;
let hero: MyPlayer;
/**
 * Counted up before each use, so the first unit gets 2 ** 32 + 1 and no two units made here share
 * a handle. The map is asked for it as a string.
 */
let handle = 2 ** 32;

/** As if it had come from the server. */
function tell<T>(
  type: (new () => T) & { readonly Proto: { readonly MSG: number; readonly ID: number } },
  fields: Fields<T>,
): void {
  // Goes in behind the decoding step, so no bytes are needed. The message is a fresh instance with
  // the given fields laid over it; fields left out keep what the constructor gave them. The ID is
  // cut to its last two digits by % 100.
  App.Socket.dispatchDecodedMessage(type.Proto.MSG, type.Proto.ID % 100, Object.assign(new type() as object, fields));
}
/** Its bars come a little later than the unit. */
async function arrive<Kind extends Unit>(own: number): Promise<Kind> {
  // Waits in two stages: first for the map to know the handle, then for the info bar and the
  // skeleton data. Tests read both without further checks, so returning after the first stage
  // would make them fail now and then.
  const unit = await until(() => map.getEntityByHandle(String(own)));
  await until(() => unit.infoCom && unit.ske?.data);
  return unit as Kind;
}
async function meet(id: number, place = { x: 3000, y: 1700 }): Promise<Monster> {
  // Kept in a local, because the shared counter may move on while arrive is still waiting.
  const own = ++handle;
  tell(gameProto.s_monster_appear_3, { common: { handle: own, id, ...place }, cur_hp: 5, max_hp: 5 });
  return arrive(own);
}

beforeAll(async () => {
  // The asset source is set before the systems start and the world loads, since what follows reads
  // its assets through it.
  host.source = new DiskSource('assets');
  registerAll();
  SystemManager.instance.startup();
  finishStory();
  for (const name of ['log', 'info', 'warn'] as const) vi.spyOn(console, name).mockImplementation(() => {});
  // Not awaited: readiness is judged by polling for the hero and then for more than 12
  // townspeople, and only after that are map and hero read.
  void showWorld(VILLAGE, 0);
  await until(() => MapManager.curMap?.mainPlayer);
  await until(() => NpcManager.instance.getAllTaskNpc().length > 12);
  await pass(0.5);
  map = MapManager.curMap!;
  hero = map.mainPlayer!;
}, 60_000);
// Takes back spies only. Event listeners and values assigned to managers outlive a test, which is
// why tests that add listeners also remove them.
afterEach(() => void vi.restoreAllMocks());

// Townspeople

const npc = (id: number): TaskNpc => NpcManager.instance.getTaskNpc(id) as TaskNpc;
/**
 * Hidden panels may remain among the children, so a panel counts only while it is active. An empty
 * list means that nobody is offering anything.
 */
const onScreen = (): Node[] =>
  App.LayerManager.getBackLayer()!.children.filter(({ name, active }) => name === 'base_control' && active);
/**
 * Puts the hero to the left of the figure at the same height, so distance is the whole gap between
 * them. The pass afterwards lets the world notice the move before anything is read.
 */
async function standBy({ node }: TaskNpc, distance = 100): Promise<void> {
  hero.setPosition({ x: node.x - distance, y: node.y });
  await pass(0.5);
}

test('who stands beside somebody is offered what he does, and whoever leaves is not', async () => {
  await standBy(npc(GUARD));
  // Taking the rest apart proves that one panel is up, not merely at least one.
  const [panel, ...others] = onScreen();
  expect(others).toEqual([]);
  // He gives the first task of the story, and knows the way to the bosses.
  expect(['talkItem', 'Item'].map((name) => panel!.find(name)!.active)).toEqual([true, true]);
  // One unit beyond the reach is enough to make the panel go.
  await standBy(npc(GUARD), TALK_REACH + 1);
  expect(onScreen()).toEqual([]);
  const [upper, lower] = [npc(SMITH).node, npc(ALCHEMIST).node];
  // Five off the midpoint towards the alchemist: with a gap of 200 he would be 95 away in height
  // and the smith 105. Both could be near enough, yet just the nearer one may show a panel.
  hero.setPosition({ x: upper.x, y: (upper.y + lower.y) / 2 - 5 });
  await pass(0.5);
  const [alchemist, ...rest] = onScreen();
  expect([alchemist!.find('labName')!.getComponent(Label)!.string, rest]).toEqual(['合成', []]);
  // The stub keeps the tap from opening a real view; what matters is that one tap asks for one.
  const open = vi.spyOn(App.ViewManager, 'showByLink').mockImplementation(() => {});
  tap(alchemist!.find('Item')!);
  expect(open).toHaveBeenCalledOnce();
});

test('he talks about the task that he gives or takes back, and the first talk is pointed at', async () => {
  const show = vi.spyOn(App.ViewManager, 'show').mockImplementation(() => {});
  // Sums up the scene as one string: the active parts of the panel in a fixed order, then the
  // active icons of the flag over the map. An empty string means neither. It takes the first panel
  // for granted, so the figure must have one even when he has no task to discuss.
  const seen = async (
    id: number,
    acceptType: TaskAcceptType,
    commitType: TaskCommitType,
    curTask = 1,
  ): Promise<string> => {
    // Written straight into the shared manager, and not undone after the test. Every call
    // therefore sets all three values, with curTask falling back to 1.
    Object.assign(TaskMgr.instance, { curTask, acceptType, commitType });
    await standBy(npc(id));
    const names = ['talkItem', 'yindao_01'].filter((name) => onScreen()[0]!.find(name)!.active);
    const flag = map.topUILayer.children.find(({ name, active }) => name === 'talkFlag' && active);
    return [...names, ...(flag?.children.filter(({ active }) => active).map(({ name }) => name) ?? [])].join(' ');
  };
  // Giving a task shows the talk item, the pointer and flagIcon2. Taking one back, tested below,
  // shows the talk item and flagIcon without the pointer.
  expect(await seen(GUARD, TaskAcceptType.Npc, TaskCommitType.Auto)).toBe('talkItem yindao_01 flagIcon2');
  tap(onScreen()[0]!.find('talkItem')!);
  const lines = {
    dialogs: [
      '旅人，你终于来了！',
      '镇口的灯昨晚灭了，没有灯，谁也不敢出门。',
      '它就在桥那头。你走近一点，它会认得你。',
    ],
    npcIds: [GUARD, GUARD, GUARD],
  };
  expect(show).toHaveBeenLastCalledWith(ViewId.TASK_NPC_DIALOG_VIEW, { ...lines, taskId: 1, isAccept: true });
  expect(await seen(GUARD, TaskAcceptType.Auto, TaskCommitType.Npc)).toBe('talkItem flagIcon');
  // The same types as in the line before, but with curTask 0, so there is nothing to talk about.
  expect(await seen(GUARD, TaskAcceptType.Auto, TaskCommitType.Npc, 0)).toBe('');
  expect(await seen(GUARD, TaskAcceptType.Auto, TaskCommitType.Auto)).toBe('');
  // The cook gets the very settings that made the guard speak, which shows that the task belongs
  // to one figure and not to whoever stands near.
  expect(await seen(COOK, TaskAcceptType.Npc, TaskCommitType.Auto)).toBe('');
});

test('the door out of a dungeon offers nothing, but is pointed at once it opens', async () => {
  const place = { id: DOOR, x: 3000, y: 2000 };
  const door = (await map.factory.createNpc(map.skillBottomLayer, NPC_TASK_PREFAB_PATH, TaskNpc, place))!;
  // The door is made by hand, so it has to be registered by hand too; activeTaskNpc below finds it
  // by this id.
  NpcManager.instance.addTaskNpc(DOOR, door);
  const heard = vi.fn();
  App.EventManager.addEventListener(GameEvent.NPC_TASK_ACTIVE_PAYMENT, heard);
  const point = vi.spyOn(hero, 'activeArrow2');
  door.setParams(DOOR);
  expect([door.controller!.state, point.mock.calls]).toEqual([NpcStatus.Disabled, []]);
  // The hero stands exactly on the door, so the empty screen checked below cannot be put down to
  // distance.
  hero.setPosition(place);
  NpcManager.instance.activeTaskNpc(DOOR);
  App.EventManager.emitEvent(GameEvent.NPC_STATE_CHECK);
  await pass(0.5);
  // Each mock.calls is a list of argument lists, so [[DOOR]] means one call with DOOR as its sole
  // argument. A second arrow or event would fail here.
  expect([door.controller!.state, point.mock.calls, heard.mock.calls]).toEqual([NpcStatus.Active, [[DOOR]], [[DOOR]]]);
  expect(onScreen()).toEqual([]);
  App.EventManager.removeEventListener(GameEvent.NPC_TASK_ACTIVE_PAYMENT, heard);
  // Removing the door also takes it out of the manager's register, which the next line relies on.
  door.removeSelf();
  expect(NpcManager.instance.hasTaskNpc(DOOR)).toBe(false);
});

test('what he says waits for his figure, and takes the place of the price', async () => {
  const guard = npc(GUARD);
  // The hero may say something of his own meanwhile.
  const isSaid = (): boolean =>
    map.topUILayer.getComponentsInChildren(RichText).some(({ string }) => string === '你好');
  guard.showDialog(markup`你好`, 500);
  await until(isSaid);
  // The flag is made transparent while he speaks and comes back to full opacity once the words are
  // gone.
  expect(guard.nodeFlag!.opacity).toBe(0);
  await until(() => !isSaid());
  expect(guard.nodeFlag!.opacity).toBe(255);
});

// Monsters and pets

test('a chest glows until it is opened; others give by the clock, and count down', async () => {
  const chest = await meet(CHEST);
  await until(() => chest.state === UnitState.idle); // it has fallen from the sky
  // Lets a moment pass first, since clip, glow and countdown are refreshed as the world runs and
  // not at the assignment.
  const look = async (): Promise<unknown[]> => {
    await pass(0.1);
    return [chest.currentClipName, chest.paramNode!.active, chest.infoCom!.countLab!.string];
  };
  expect(await look()).toEqual([UnitAnim.idle, true, '']);
  expect(chest.paramNode!.y - chest.node.y).toBe(66);
  vi.spyOn(neighbours.BoxBagMgr, 'isOpened').mockReturnValue(true);
  expect(await look()).toEqual([UnitAnim.idle2, false, '']);

  // Takes back the isOpened stub in mid-test, so the chest counts as unopened again.
  vi.restoreAllMocks();
  // The copy inherits from the real config and overrides flags on itself alone, so other chests
  // with the same config are not changed.
  chest.data.cfgMonster = Object.assign(Object.create(chest.data.cfgMonster), { flags: { GatherLimit: 1 } });
  const { OpenServerBossMgr } = neighbours;
  // The label shows whole seconds. The 300 ms above 125 leave room for the two looks that both
  // expect 125.
  OpenServerBossMgr.nextRewardShowTimeMs = App.TimeManager.serverTimeMs + 125_300;
  expect(await look()).toEqual([UnitAnim.idle, true, '125']);
  // The first question is answered with idle2 and later ones with idle, so the chest plays the
  // reward clip once and can then return to idle.
  vi.spyOn(OpenServerBossMgr, 'getCurGatherLimitMonsterAnimation')
    .mockReturnValue(UnitAnim.idle)
    .mockReturnValueOnce(UnitAnim.idle2);
  // The array is evaluated from left to right, so the state is read after look has let time pass.
  expect([await look(), chest.state]).toEqual([[UnitAnim.idle2, true, '125'], UnitState.applyReward]);
  OpenServerBossMgr.nextRewardShowTimeMs = 0;
  await until(() => chest.state === UnitState.idle);
  expect(await look()).toEqual([UnitAnim.idle, true, '']);
  chest.removeSelf();
  expect(chest.paramNode!.isValid).toBe(false);
});

test('a monster walks to where it is sent, also while it strikes, and stands still when nothing follows', async () => {
  // The server clock stands still until now is raised, so the time limits below can be hit to the
  // millisecond while frames go on running.
  let now = 1_000_000;
  vi.spyOn(App.TimeManager, 'serverTimeMs', 'get').mockImplementation(() => now);
  const slime = await meet(SLIME);
  const { x, y } = slime.position;
  // 50 units at 200 make 0.25, which agrees with the arrival time 250 ms ahead.
  slime.setServerMoveTarget({ x: x + 50, y }, 200, now + 250);
  await pass(0.1);
  expect([slime.state, slime.isServerMoving()]).toEqual([UnitState.walk, true]);
  // While asleep it holds its place; once awake it goes on to the same target.
  slime.sleep = true;
  const held = slime.position;
  await pass(0.5);
  expect(slime.position).toEqual(held);
  slime.sleep = false;
  // Changing the state must not cancel the move: it arrives at x + 50 and is still attacking.
  slime.state = UnitState.attack;
  await pass(0.5);
  expect([slime.position, slime.state]).toEqual([{ x: x + 50, y }, UnitState.attack]);

  slime.state = UnitState.walk;
  await pass(0.1);
  // With no new target, 200 ms is still within the wait and 201 ms is past it, so the walk ends on
  // that last millisecond.
  now += 200;
  await pass(0.1);
  expect(slime.state).toBe(UnitState.walk);
  now += 1;
  await pass(0.1);
  expect(slime.state).toBe(UnitState.idle);

  // Sent to where it stands already, it goes on marking time until it should have arrived.
  slime.state = UnitState.walk;
  slime.setServerMoveTarget(slime.position, 200, now + 500);
  await pass(0.1);
  // Arrival was due after 500 ms, so 800 ms is 300 ms late and still walking; one more millisecond
  // makes it idle.
  now += 800;
  await pass(0.1);
  expect(slime.state).toBe(UnitState.walk);
  now += 1;
  await pass(0.1);
  expect(slime.state).toBe(UnitState.idle);

  slime.setServerMoveTarget({ x, y }, 10, now + 5000);
  // The distance is measured from the target x, not from the slime, which stands at x + 50: 31 is
  // refused and the move goes on, 30 is accepted. On success it is put at the point passed in, not
  // at the target.
  expect([slime.checkAndCompleteMovementTo({ x: x + 31, y }), slime.isServerMoving()]).toEqual([false, true]);
  expect([slime.checkAndCompleteMovementTo({ x: x + 30, y }), slime.isServerMoving()]).toEqual([true, false]);
  expect(slime.position).toEqual({ x: x + 30, y });
});

test('in the secret realm the strength of the dead flies away, but not that of bosses', async () => {
  const told: unknown[] = [];
  const energy = (): void => void told.push('energy');
  const death = (): void => void told.push('death');
  App.EventManager.addEventListener(GameEvent.WONDERLAND_MONSTER_FLY_ENERGY, energy);
  App.EventManager.addEventListener(GameEvent.MONSTER_DIE, death);
  // Dies before the scene is changed, so it adds a death and no energy.
  (await meet(SLIME)).onDead();
  vi.spyOn(map, 'sceneType', 'get').mockReturnValue(MAIN_TYPE.secretRealm);
  (await meet(BOSS)).onDead();
  // Adds energy first and then death, the last two entries of told; the boss before it added a
  // death alone.
  (await meet(SLIME)).onDead();
  expect(told).toEqual(['death', 'death', 'energy', 'death']);
  App.EventManager.removeEventListener(GameEvent.WONDERLAND_MONSTER_FLY_ENERGY, energy);
  App.EventManager.removeEventListener(GameEvent.MONSTER_DIE, death);
});

/**
 * The fields are spread last, so a test can override any default. A handle among them sits beside
 * common.handle: it names the owner, not the pet.
 */
async function call(fields: Fields<gameProto.s_pet_appear_10>): Promise<Pet> {
  const own = ++handle;
  tell(gameProto.s_pet_appear_10, {
    common: { handle: own, id: 1, model: 3001, x: 3000, y: 1700 },
    name: '小蜥',
    cur_hp: 5,
    max_hp: 5,
    ...fields,
  });
  return arrive(own);
}

test('a pet has its name only, and no simple figure; what a skill calls throws a shadow if it holds a weapon', async () => {
  const TEMPORARY = 1;
  const WEAPON = 1010;
  const [own, armed] = [
    await call({ handle: hero.data.acModel.getPropValueAsNumber(Prop.ENTITY_ID), type: PetShowType.ChangeColor }),
    await call({ source: TEMPORARY, weapon: WEAPON, type: PetShowType.SemiTransparent }),
  ];
  await until(() => armed.shadowNode);
  expect([own.isMyPetOrSummon(), armed.isMyPetOrSummon(), own.shadowNode]).toEqual([true, false, null]);
  expect([own.infoCom!.nameLab.node.color, armed.infoCom!.nameLab.node.color]).toEqual([0x00ff00, 0xffffff]);
  // One type tints the skeleton. The other halves the opacity of the body, while the node around
  // it stays at 255.
  expect([own.ske!.node.color, armed.body!.opacity, armed.node.opacity]).toEqual([0xa66d6d, 128, 255]);

  const isNamed = (): boolean => own.infoCom!.labelNode.active;
  own.setVisibleMode(VisibleMode.PLACEHOLDER);
  // A pet has no placeholder figure, so asking for one reads back as HIDDEN and the name goes too.
  expect([own.getVisibleMode(), isNamed()]).toEqual([VisibleMode.HIDDEN, false]);
  own.setVisibleMode(VisibleMode.FULL);
  expect([isNamed(), own.infoCom!.nameLab.node.active, own.infoCom!.levelLab.node.active]).toEqual([true, true, false]);

  // Not awaited, yet call runs up to its first wait at once, so handle already holds this pet's
  // number on the next line. That lets the pet be hidden before its name bar exists.
  const coming = call({});
  (await until(() => map.getEntityByHandle(String(handle)))).setVisibleMode(VisibleMode.HIDDEN);
  expect((await coming).infoCom!.labelNode.active).toBe(false); // his name comes later than he
});

// The register of the map

test('a building stands there once, however often it is asked for', async () => {
  const shell = NpcManager.instance.npcShellLists[0]!;
  const { id, cfgId } = shell.npcData;
  expect(shell.handler).toBe(`npc_7_${id}_${cfgId}`);
  const first = await until(() => shell.getSkin());
  // Switching the shell off destroys the figure at once, and getSkin gives null instead of the
  // dead node.
  shell.active = false;
  expect([first.isValid, shell.getSkin()]).toEqual([false, null]);
  // Switched with no wait between, so a second load can begin before the first is done. The pass
  // below gives a late one time to turn up, and still one node may stand there.
  for (const active of [true, false, true]) shell.active = active;
  await until(() => shell.getSkin());
  await pass(0.5);
  expect(map.buildLayer.children.filter(({ name }) => name === `npc_${id}`)).toHaveLength(1);
});

test('with the map its people go; what was open to the player stays so until another one logs in', () => {
  const { instance } = NpcManager;
  const guard = npc(GUARD);
  // Removes the figures and their panel but keeps the record of who has been activated; clearData
  // below is what wipes that.
  instance.clear();
  expect([guard.isValid, instance.hasTaskNpc(GUARD), instance.getAllTaskNpc()]).toEqual([false, false, []]);
  expect(App.LayerManager.getBackLayer()!.find('base_control')).toBeNull();
  expect(instance.isActiveTaskNpc(GUARD)).toBe(true);
  instance.clearData();
  expect(instance.isActiveTaskNpc(GUARD)).toBe(false);
});
