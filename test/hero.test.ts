/*
 * Plays the server for a hero in a running world. `tell` hands decoded messages to the socket's
 * dispatch, and the reactions are read from two spies: `show` for the windows that are asked for
 * and `send` for the requests that go out. The world is started once and shared, so the hero, his
 * name and the units around him carry over, and the order of the tests matters. After each test he
 * is brought back to life; other mocks and units are cleared by the tests that made them.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { type Fields, gameProto } from '#proto';
import { App } from '../src/App';
import { UnitAnim } from '../src/config/GameDefine';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { CFGGlobalDefine } from '../src/config/newCfg/core/CFGGlobalDefine';
import { CFG_Item } from '../src/config/newCfg/items/CFG_Item';
import { CFG_Hero } from '../src/config/newCfg/units/CFG_Hero';
import { MAIN_TYPE } from '../src/config/SceneType';
import { ViewId } from '../src/config/ViewConst';
import { host } from '../src/engine/assets/source';
import { DiskSource } from '../src/engine/host/DiskSource';
import { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { keyboard } from '../src/engine/touch/keyboard';
import { UserController } from '../src/game/control/UserController';
import { ActorPropertyModel } from '../src/game/data/ActorPropertyModel';
import { MapManager } from '../src/game/map/MapManager';
import { VoItemData } from '../src/game/modules/bag/model/VoItemData';
import { HeroCom } from '../src/game/modules/commonComp/heroes/HeroCom';
import { EquipmentData } from '../src/game/modules/equipment/model/EquipmentData';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { MainUIControler } from '../src/game/modules/main/view/MainUIControler';
import type { Unit } from '../src/game/unit/base/Unit';
import { HeroManager } from '../src/game/unit/team/HeroManager';
import type { VoMonster } from '../src/game/unit/VoMonster';
import { KeyCode } from '../src/manager/input/Input';
import { SystemManager } from '../src/manager/SystemManager';
import { Store } from '../src/manager/settings/Store';
import { neighbours } from '../src/neighbours';
import { registerAll } from '../src/registerAll';
import { pass, until } from './boot';

const { ActorDataType, EntityState } = gameProto.enum_def;
const HERO = 1;
const SWORD = 1010;
const BOW = 1020;
const STONE = 2001;
const MUSHROOM = 10_001;

/** As if it had come from the server. */
function tell<T>(
  type: (new () => T) & { readonly Proto: { readonly MSG: number; readonly ID: number } },
  fields: Fields<T> = {} as Fields<T>,
): void {
  // The fields are laid over a new message, so those left out keep its defaults. Only the last two
  // digits of the ID are passed on, as the group travels separately in MSG: an ID of 1307 would
  // arrive as 7.
  App.Socket.dispatchDecodedMessage(type.Proto.MSG, type.Proto.ID % 100, Object.assign(new type() as object, fields));
}
const change = (vals: Readonly<Partial<Record<Prop, number>>>): void =>
  tell(gameProto.s_actor_map_data_change_2, { vals });

registerAll();
/**
 * Both spies let calls through until the first beforeEach, so the world starts with real windows
 * and messages.
 */
const show = vi.spyOn(App.ViewManager, 'show');
const send = vi.spyOn(App.Socket, 'sendBinaryMessage');

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(Math, 'random').mockReturnValue(0.99); // nobody talks by chance
  host.source = new DiskSource('assets');
  SystemManager.instance.startup();
  void showWorld(2, 0);
  // Both must hold: the main screen has finished entering the game, and the map has its hero. Each
  // can still be absent at first, hence the optional access.
  await until(() => MainUIControler.instance?.isEnterGameFinish && MapManager.curMap?.mainPlayer, 20);
  await pass(1);
}, 30_000);

beforeEach(() => {
  // The reset forgets calls and behaviour left by the test before. The empty return value then
  // keeps windows from opening and requests from leaving.
  for (const door of [show, send]) door.mockReset().mockReturnValue();
});
// Several tests leave the hero dead, and a dead one neither steers nor dies again.
afterEach(() => change({ [Prop.CREATURE_HP]: 5000, [Prop.CREATURE_STATE]: 0 }));

test('the fallen is asked how he comes back, unless he lives by then', async () => {
  vi.spyOn(CFGGlobalDefine, 'getByKey').mockReturnValue('50');
  const later = (): Promise<unknown> => {
    // Waits 150 ms of real time. The second round shows that the window is asked for within that
    // time, so its absence in the first round is due to the message that closes the dialog.
    const end = Date.now() + 150;
    return until(() => Date.now() > end);
  };
  const ask = (): void => tell(gameProto.s_open_relive_dialog_7, { killer_name: '史莱姆', live_time: 10, type: 1 });
  ask();
  tell(gameProto.s_close_relive_dialog_8);
  await later();
  expect(show).not.toHaveBeenCalled();
  ask();
  await later();
  expect(show.mock.calls).toEqual([
    [ViewId.RELIVE_VIEW, { killerName: '史莱姆', autoReliveTime: 10 }, { single: true }],
  ]);
});

test('he dies once, and in the fight against a guild boss comes back at once', () => {
  const scene = vi.spyOn(MapManager.curMap!, 'sceneType', 'get').mockReturnValue(MAIN_TYPE.guildBoss);
  // States are bits of one number, so death is 2 to the power of its index, sent together with the
  // health of 0.
  const die = (): void => change({ [Prop.CREATURE_HP]: 0, [Prop.CREATURE_STATE]: 2 ** EntityState.esStateDeath });
  die();
  // The same news again must not ask for another revival.
  die();
  expect(MapManager.curMap!.mainPlayer!.isDie()).toBe(true);
  expect(send.mock.calls).toEqual([[new gameProto.c_apply_relive_1({ type: 3 })]]);
  change({ [Prop.CREATURE_HP]: 100, [Prop.CREATURE_STATE]: 0 });
  expect(MapManager.curMap!.mainPlayer!.isDie()).toBe(false);
  // Having lived in between, he dies anew, and a second request goes out.
  die();
  expect(send).toHaveBeenCalledTimes(2);
  scene.mockRestore();
});

test("what was asked for while there was no hero goes out, also if the channel's record can't be read", () => {
  // Text that isn't JSON takes the place of the channel's record; the start must go on in spite of
  // it.
  const tracking = vi.spyOn(App.SdkManger, 'getTrackingInfo').mockReturnValue('<html>');
  vi.spyOn(console, 'error').mockReturnValueOnce();
  const requests = [new gameProto.c_friend_list_5(), new gameProto.c_guild_list_1()];
  // Handed over as a copy, so that the code under test can't change the list that is compared
  // below.
  const flush = vi.spyOn(App.Socket, 'flushPendingMessages').mockReturnValueOnce([...requests]);
  tell(gameProto.s_actor_init_1, {
    handle: HERO,
    name: '青岚',
    map_data: { [Prop.CREATURE_MAXHP]: 5000, [Prop.HeroId]: 1 },
  });
  // Flattening turns the calls into a plain list of messages, of which the last two must be the
  // waiting ones in their old order.
  expect(send.mock.calls.flat().slice(-2)).toEqual(requests); // the bags come first
  expect(App.acModel!.hp).toBe(5000);
  tracking.mockRestore();
  flush.mockRestore();
});

// What is shown depends on kind, level and blessings: a costume at level 1 is presented as new and
// at level 3 as improved, while a mount with a val of 2 brings no window. The rows run in order in
// the same world, so the costume with the id 5 is already known at level 1 when level 3 arrives.
test.each<[what: string, type: number, rows: readonly Fields<gameProto.actor_list_data_info>[], shown: unknown[]]>([
  ['a new costume', ActorDataType.ADT_DressUpData, [{ id: 5, lv: 1 }], [ViewId.DRESSUP_GET_VIEW]],
  ['a better costume', ActorDataType.ADT_DressUpData, [{ id: 5, lv: 3 }], [ViewId.DRESSUPPREVIEW_VIEW]],
  ['a new mount', ActorDataType.ADT_RideData, [{ id: 2, lv: 1 }], [ViewId.MOUNTUP_VIEW]],
  ['a mount with blessings', ActorDataType.ADT_RideData, [{ id: 2, lv: 1, val: 2 }], []],
  ['a record of another kind', ActorDataType.ADT_MysticRecord, [{ id: 2, lv: 1 }], []],
])('%s is shown', (_, type, rows, shown) => {
  for (const row of rows)
    tell(gameProto.s_actor_list_data_change_5, { type, data: new gameProto.actor_list_data_info(row) });
  expect(show.mock.calls.map(([view]) => view)).toEqual(shown);
});

test('fingers take over from the keys, and neither moves who is played by himself or dead', async () => {
  const heroes = HeroManager.instance;
  const { touches } = stage;
  const held = (code: number): void => void keyboard.emit('down', code);
  // Gives the direction as [x, y], rounded so that small fractions don't matter.
  const direction = (): number[] => Object.values(heroes.joyMoveDir).map(Math.round);
  held(KeyCode.D);
  // A single frame is enough for the held key to count.
  stage.step(1 / 60);
  expect(direction()).toEqual([1, 0]);
  touches.send('start', 1, 200, 200);
  // The first finger goes 60 along y from where it began, which outweighs the key that is still
  // down.
  touches.send('move', 1, 200, 260);
  touches.send('move', 2, 260, 200); // another finger, somewhere else
  await pass(0.1);
  expect(direction()).toEqual([0, 1]);
  // With the finger gone the held key steers again, although it was not pressed anew.
  touches.send('cancel', 1, 900, 200);
  await pass(0.1);
  expect(direction()).toEqual([1, 0]);

  // The key is still down here, so the zero comes from his death alone.
  change({ [Prop.CREATURE_HP]: 0, [Prop.CREATURE_STATE]: 2 ** EntityState.esStateDeath });
  await pass(0.1);
  expect(direction()).toEqual([0, 0]);
  change({ [Prop.CREATURE_HP]: 100, [Prop.CREATURE_STATE]: 0 });
  // Released here, or it would steer on in the steps below and in later tests.
  keyboard.emit('up', KeyCode.D);
  await pass(0.1);

  const play = { isRunning: true, stopAutoExecute: vi.fn() };
  // Puts a running automatic play in place of the real controller. A finger then doesn't move the
  // hero; a box asks about it instead.
  App.register({ SecretRealmAutoExecuteController: () => play });
  touches.send('start', 1, 200, 200);
  touches.send('move', 1, 260, 200);
  expect(direction()).toEqual([0, 0]);
  const [[view, box]] = show.mock.calls as unknown as [[string, { fun: () => void; content: string }]];
  expect([view, box.content]).toEqual([ViewId.MsgBoxEx, App.getLanCustom('abyss_attach_tips8')]);
  touches.send('end', 1, 260, 200);
  // The registered object stays in App after this test, so it must no longer claim to be running.
  play.isRunning = false;
});

test('what came before the player was in the game is shown then, once', () => {
  const hangData = { items: [], time: 90 };
  neighbours.BoxBagMgr.hangData = hangData;
  neighbours.ShopMgr.questionData = 2;
  // Leaves and enters again. The settings alone don't finish the entry; it takes the end of
  // loading as well.
  const enter = (): void => {
    MainUIControler.instance!.leaveGame();
    App.EventManager.emitEvent(GameEvent.GAME_SETTING_FINISH);
    expect(MainUIControler.instance!.isEnterGameFinish).toBe(false); // the map is missing
    App.EventManager.emitEvent(GameEvent.FINISH_LOADING);
  };
  enter();
  expect(show.mock.calls).toEqual([[ViewId.SECRET_ATTACH_REWARD_VIEW, hangData]]);
  // The 2 is 0b10: survey 0 is stored as 0 and survey 1 as 1.
  expect([0, 1].map((survey) => Store.getItemServer(Store.QUESTIONNAIRE + survey))).toEqual([0, 1]);
  // Returning an empty list or a list of one filters the requests and narrows their type in the
  // same step.
  const bags = (): number[] =>
    send.mock.calls.flatMap(([request]) => (request instanceof gameProto.c_get_bag_items_1 ? [request.type] : []));
  expect(bags()).toEqual([0, 1, 2, 3, 6]);
  enter();
  // The second entry asks for the five bags again, which makes 10, but the reward window has had
  // its turn and stays at 1.
  expect([show.mock.calls.length, bags().length]).toEqual([1, 10]);
});

test('the server tells who is near, how he fares and when he leaves', async () => {
  const map = MapManager.curMap!;
  const { x, y } = map.mainPlayer!.position;
  // Places a newcomer 100 to the right of the hero, near enough to belong to what he sees.
  const common = (handle: number, id = 0): Fields<gameProto.s_actor_appear_2['common']> => ({
    handle,
    id,
    x: x + 100,
    y,
  });
  // Messages carry handles as numbers while the map looks them up as strings. The wait is needed
  // because a unit need not be there as soon as its message is told.
  const unitOf = (handle: number): Promise<Unit> => until(() => map.getEntityByHandle(String(handle)));

  tell(gameProto.s_actor_appear_2, {
    common: common(50),
    name: '甲',
    vals: { [Prop.HeroId]: 2, [Prop.CREATURE_HP]: 9 },
  });
  const other = await unitOf(50);
  // The server's angle runs the other way round and starts elsewhere: the direction is 90 - dir,
  // so 0 becomes 90 and 270 becomes -180.
  const turned = [0, 90, 180, 270].map((dir) => {
    tell(gameProto.s_entity_set_dir_2, { handle: 50, dir });
    return Math.round(other.direction);
  });
  expect(turned).toEqual([90, 0, -90, -180]);

  tell(gameProto.s_monster_appear_3, { common: common(51, MUSHROOM), cur_hp: 5, max_hp: 5 });
  const monster = await unitOf(51);
  // A function, so that each check asks the unit again; it is dead after one message and alive
  // after the next.
  const isDead = (): boolean => monster.isDie();
  tell(gameProto.s_entity_death_8, { handle: 51 });
  expect(isDead()).toBe(true);
  tell(gameProto.s_entity_prop_change_5, { handle: 51, vals: { [Prop.CREATURE_HP]: 3 } });
  tell(gameProto.s_entity_vest_change_7, { handle: 51, actor_id: HERO, name: '青岚' });
  expect([isDead(), (monster.data as VoMonster).vestActorName]).toEqual([false, '青岚']);
  const left = vi.fn();
  // The mock is both the callback and the owner of the listener, which lets targetOff remove it by
  // the same reference.
  App.EventManager.addEventListener(GameEvent.ENTITY_DISAPPEAR, left, left);
  tell(gameProto.s_entity_disappear_6, { handle: 51 });
  expect([map.getEntityByHandle('51'), left.mock.calls]).toEqual([null, [['51']]]);
  App.EventManager.targetOff(left);

  const arena = vi.spyOn(neighbours.ArenaMgr, 'getCurrentEnemy').mockReturnValue({ name: '夜行人', attack: 77 });
  // The message calls him 影子, but in the arena the name and the attack come from the enemy that
  // the manager holds.
  tell(gameProto.s_monster_appear_3, { common: common(52), heroId: 2, cur_hp: 5, max_hp: 5, name: '影子' });
  const { acModel } = (await unitOf(52)).data;
  expect([acModel.name, acModel.getPropValueAsNumber(Prop.CREATURE_ATTACK)]).toEqual(['夜行人', 77]);
  arena.mockRestore();
  // Takes away the two units that are left, as the next tests use the same map.
  for (const handle of [50, 52]) tell(gameProto.s_entity_disappear_6, { handle });
});

test('a new name is celebrated, a new guild behind it is not', () => {
  // A backslash parts the player's name from his guild. The first entry repeats the name that the
  // hero was started with, the second only adds a guild, and the third alone changes the part in
  // front, so one window is shown. The user's info keeps that part, the model the whole text.
  for (const name of ['青岚', '青岚\\风之团', '流云\\风之团'])
    tell(gameProto.s_change_show_name_11, { handle: HERO, name });
  expect(show.mock.calls).toEqual([[ViewId.CHANGE_NAME_SUCCESS_VIEW]]);
  expect([UserController.getInstance().userInfo.name, App.acModel!.name]).toEqual(['流云', '流云\\风之团']);
});

test('rewards are shown as what they are, but for those that nobody knows or should see', () => {
  const award = (fields: Fields<gameProto.proto_common.AwardInfo>): gameProto.proto_common.AwardInfo =>
    new gameProto.proto_common.AwardInfo({ count: 1, ...fields });
  // Three of six come through. An item without a configuration, the score and an award without a
  // type are dropped, and the sword becomes equipment because of what it is, though its award has
  // the same type as the stone's.
  const items = UserController.getInstance().parseItemList([
    award({ type: Prop.Item, id: SWORD }),
    award({ type: Prop.Item, id: STONE }),
    award({ type: Prop.Item, id: 999_999 }),
    award({ type: Prop.Coin }),
    award({ type: Prop.TreaMapScore }),
    award({}),
  ]);
  // Coins have no id, so their type is compared instead.
  expect(items.map((item) => [item.constructor, item.id || item.type])).toEqual([
    [EquipmentData, SWORD],
    [VoItemData, STONE],
    [VoItemData, Prop.Coin],
  ]);
});

describe('a hero on a screen', () => {
  let display: HeroCom;
  const actor = (values: Readonly<Partial<Record<Prop, number>>>): ActorPropertyModel => {
    const model = new ActorPropertyModel();
    // The given values come last and so win over hero 1 with the sword. The keys arrive as strings
    // and are turned back into numbers.
    for (const [id, value] of Object.entries({ [Prop.HeroId]: 1, [Prop.CREATURE_WeaponId]: SWORD, ...values }))
      model.setPropValue(Number(id), value);
    return model;
  };
  // The third part of the path names the shape: mapThing/model/x/large/ske gives x. Before a
  // weapon is there the result is undefined, which `until` takes as not yet.
  const weapon = (): string | undefined => display.ske_weapon?.path.split('/')[2];
  const shapeOf = (item: number): string => String(CFG_Item.getOrNull(item)!.shape);
  beforeEach(() => {
    display = stage.scene!.addChild(new Node('display')).addComponent(HeroCom);
  });
  afterEach(() => display.node.destroy());

  test('holds his weapon in his fist, also another one, and lies still when he is dead', async () => {
    display.loadHeroActrualy(actor({}), false, UnitAnim.dead, false);
    await until(() => weapon() === shapeOf(SWORD) && display.ske?.data);
    // Long enough for an animation to run out, so he must still lie there and not have gone back
    // to another one.
    await pass(4);
    expect(display.ske!.animation).toBe(UnitAnim.dead);
    display.loadHeroActrualy(actor({ [Prop.CREATURE_WeaponId]: BOW }));
    await until(() => weapon() === shapeOf(BOW));
    // The hand hangs inside the weapon, two levels down, and must have moved over to the new one.
    expect(display.ske_hand!.node.parent!.parent).toBe(display.ske_weapon!.node);
  });

  test('arrives with the weapon that he has taken up on the way', async () => {
    const hero = actor({});
    hero.setHandler('7');
    display.loadHeroActrualy(hero);
    // Changed right after the loading began, before anything could arrive.
    hero.updateProperties(new Map([[Prop.CREATURE_WeaponId, BOW]]));
    // Resolves with the first weapon that appears, so a sword shown for a moment would fail here.
    expect(await until(weapon)).toBe(shapeOf(BOW));
  });

  test('comes down from his mount when he is shown without it', async () => {
    // Not awaited, as the node inside the mount is what tells that it has come.
    void display.getHorseModel(1);
    await until(() => display.node.find('roleNode'));
    display.loadHeroActrualy(actor({}));
    await until(() => weapon() === shapeOf(SWORD));
    expect(display.node.find('roleNode')).toBeNull();
  });

  test('is the one who was asked for last, in the colour that he was given', async () => {
    // Set before there is a body, so the display must remember the colour for the one that
    // arrives.
    display.setColor(0x80ff80);
    // Four wishes without a pause, and the last repeats an earlier one. Loads that arrive late
    // must neither replace hero 2 nor leave a second body.
    for (const HeroId of [3, 2, 1, 2]) display.changeHero(HeroId, SWORD);
    await until(() => weapon() && display.ske?.data);
    await pass(0.5);
    const bodies = display.node.children.filter(({ name }) => name === 'player');
    expect([bodies.length, display.ske!.path, display.ske!.node.color]).toEqual([
      1,
      `mapThing/model/${CFG_Hero.getOrNull(2)!.model}/large/ske`,
      0x80ff80,
    ]);
  });

  test('has the weapons of the abyss around him as long as they are in their slots', async () => {
    // Slot to item. The mock builds its map from this on each call, so a change here is seen at
    // the next reading, with 0 read as an empty slot.
    const carried = new Map([
      [1, SWORD],
      [4, BOW],
    ]);
    const map = vi
      .spyOn(neighbours.BoxBagMgr, 'getMultiWeaponMap')
      .mockImplementation(
        () =>
          new Map([...carried].map(([slot, item_id]) => [slot, item_id ? { getItemCfg: () => ({ item_id }) } : null])),
      );
    const floating = (): string[] =>
      display.node.children
        .flatMap(({ children }) => children)
        .flatMap(({ name }) => name.match(/^mul_weapon_\d/) ?? []);
    // Loaded twice on purpose: the second time must not double the weapons or their six holders.
    for (let i = 0; i < 2; i++) display.loadHeroActrualy(actor({}), true);
    await until(() => floating().length === 2);
    expect(display.node.children.filter(({ name }) => name.startsWith('MultiWeaponNode_')).length).toBe(6);
    carried.set(1, 0);
    App.EventManager.emitEvent(GameEvent.ABYSS_BAG_DATA_CHANGED);
    // Slot 1 is cleared while the event is being handled, without a reload of the hero.
    expect(floating()).toEqual(['mul_weapon_4']);
    map.mockRestore();
  });
});

test('a finger that holds the stick steers on after a change of the map', async () => {
  // Windows open for real again during the change of the map.
  show.mockRestore();
  const { touches } = stage;
  const direction = (): number[] => Object.values(HeroManager.instance.joyMoveDir).map(Math.round);
  touches.send('start', 1, 200, 200);
  touches.send('move', 1, 260, 200);
  expect(direction()).toEqual([1, 0]);
  tell(gameProto.s_actor_enter_scene_13, { sid: 3, px: 2000, py: 1900 });
  await until(() => !MapManager.isMapLoading() && MapManager.curMap?.mainPlayer, 20);
  // The finger was never lifted, yet the new map begins with the hero at rest until it moves
  // again.
  expect(direction()).toEqual([0, 0]);
  // No new start is sent: the direction is still measured from 200, 200, where the finger first
  // came down.
  touches.send('move', 1, 200, 260);
  expect(direction()).toEqual([0, 1]);
  touches.send('end', 1, 200, 260);
  expect(direction()).toEqual([0, 0]);
});
