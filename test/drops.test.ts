/*
 * Feeds hand-made drop messages into the client's socket dispatcher and watches the ground objects
 * that come of them, with assets read from disk and no server behind them. `drop` builds a
 * message, `fall` dispatches it and waits until the map holds the object. Loot requests end in a
 * spy, so nothing answers a pick-up. The tests share one map, and a clock and a handle counter
 * that run on from test to test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Fields, gameProto } from '#proto';
import { THING } from '../demo/tables/items/things';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { host } from '../src/engine/assets/source';
import { guard } from '../src/engine/guard';
import { DiskSource } from '../src/engine/host/DiskSource';
import { MapManager } from '../src/game/map/MapManager';
import { BagManager } from '../src/game/modules/bag/model/BagManager';
import { itemPicture } from '../src/game/modules/bag/model/itemPictures';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import { Loot12 } from '../src/game/net/protocol/Loot12';
import type { DropObject } from '../src/game/unit/ground/DropObject';
import { DropObjectFlyPool } from '../src/game/unit/ground/DropObjectFlyPool';
import { GlobalFunc } from '../src/manager/GlobalFunc';
import { SystemManager } from '../src/manager/SystemManager';
import { registerAll } from '../src/registerAll';
import { pass, until } from './boot';

const HERO = 1;
/** Stands for any of them. */
const SOUL_CARD = 694;
const FAR = { x: 2000, y: 1700 };
/**
 * The entity type sits above the lower 32 bits of a handle. It is multiplied, because a shift
 * would cut the number to 32 bits. `handle - KIND` gives back the lower part, which is what a loot
 * request carries.
 */
const KIND = gameProto.enum_def.EntityType.enDropItem * 2 ** 32;
let handle = KIND;
/**
 * Server time in milliseconds, moved by hand. The messages carry seconds, so 1_000_000 here is
 * 1000 there.
 */
let now = 1_000_000;
const ask = vi.spyOn(Loot12, 'sendLootRequest').mockImplementation(() => {});

beforeAll(async () => {
  host.source = new DiskSource('assets');
  registerAll();
  SystemManager.instance.startup();
  for (const name of ['log', 'info', 'warn'] as const) vi.spyOn(console, name).mockImplementation(() => {});
  void showWorld(1, 0);
  await until(() => MapManager.curMap?.mainPlayer);
  vi.spyOn(App.TimeManager, 'serverTimeMs', 'get').mockImplementation(() => now);
}, 30_000);
beforeEach(() => ask.mockClear());

function drop(fields: Fields<gameProto.s_drop_item_appear_4> = {}, place = FAR, id: number = THING.redPotion) {
  // Expiry counts from the clock at the time of the call: at 1_000_000 the owner's right ends at
  // 1015 and the drop at 1060. `fields` is spread last and so replaces the defaults.
  const seconds = now / 1000;
  return Object.assign(new gameProto.s_drop_item_appear_4(), {
    common: { handle: ++handle, id, ...place },
    ...{ type: Prop.Item, count: 3, owner_id: HERO, owner_expire: seconds + 15, expire_time: seconds + 60 },
    ...fields,
  });
}
/**
 * The default is read at call time, so without an argument it waits for the drop built last.
 */
const lying = async (own = handle): Promise<DropObject> =>
  (await until(() => MapManager.curMap!.getEntityByHandle(String(own)))) as unknown as DropObject;

function fall(...what: Parameters<typeof drop>): Promise<DropObject> {
  const { MSG, ID } = gameProto.s_drop_item_appear_4.Proto;
  App.Socket.dispatchDecodedMessage(MSG, ID % 100, drop(...what));
  return lying();
}

test('the hero picks up what he walks over; what the server leaves there lies there again', async () => {
  const { x, y } = MapManager.curMap!.mainPlayer!.position;
  const drop = await fall({}, { x: x + 20, y });
  expect([drop.numNode!.active, drop.ico.getUrl()]).toEqual([true, expect.stringContaining('image/item/')]);
  now += 999;
  await pass(0.2);
  expect(ask).not.toHaveBeenCalled();
  // The request goes out 1000 ms after the drop appeared; at 999 it is still held back.
  now += 1;
  await pass(0.2);
  expect(ask.mock.calls).toEqual([[handle - KIND]]);
  expect([drop.node.opacity, drop.numNode!.active, DropObjectFlyPool.instance.activeCount]).toEqual([0, false, 1]);
  // From here on timeouts are in the test's hand, so it needn't sit out the wait for an answer
  // that the spy swallows. Timeouts set earlier would stay real, and advanceTimersByTime wouldn't
  // move them.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  await pass(0.3);
  expect(DropObjectFlyPool.instance.activeCount).toBe(0);
  vi.advanceTimersByTime(5000);
  vi.useRealTimers();
  expect([drop.node.opacity, drop.isPicking, drop.numNode!.active]).toEqual([255, false, true]);
});

test('a soul card lies there as it looks in the bag', async () => {
  const card = await fall({}, FAR, SOUL_CARD);
  const inBag = itemPicture(GlobalFunc.parseItem(SOUL_CARD, Prop.Item, 1)!);
  expect([card.ico.getUrl(), inBag]).toEqual([inBag, expect.stringContaining('image/equipment/')]);
});

test.each<[what: string, fields: Fields<gameProto.s_drop_item_appear_4>, isFull: boolean, later: number, tip?: string]>(
  [
    ['his own', {}, false, 0],
    ["another's", { owner_id: 9 }, false, 0, '非本人归属，请稍后拾取'],
    ["another's, after a while", { owner_id: 9 }, false, 15_000],
    ["another team's", { team_id: 4 }, false, 0, '非本人归属，请稍后拾取'],
    ['without room', {}, true, 0, '该道具背包已满，请清理背包'],
  ],
)('who may take it: %s', async (_, fields, isFull, later, tip) => {
  const showTip = vi.spyOn(App, 'showTip').mockReset();
  vi.spyOn(BagManager.instance, 'isFull').mockReturnValue(isFull);
  vi.spyOn(BagManager.instance, 'checkCanPutInBag').mockReturnValue(!isFull);
  const drop = await fall(fields);
  // In the third row this is 16 s after the fall, past the 15 s for which the drop belongs to its
  // owner.
  now += 1000 + later;
  // Asked three times, the drop gives its tip once at most, and the answer stays the same.
  expect([drop.canPick(), drop.canPick(), drop.canPick(false)]).toEqual([!tip, !tip, !tip]);
  expect(showTip.mock.calls).toEqual(tip ? [[tip]] : []);
});

test('money of an unknown kind lies there with all that fell with it', async () => {
  const report = vi.spyOn(guard, 'report').mockImplementation(() => {});
  const { MSG, ID } = gameProto.s_drop_item_appear_batch_13.Proto;
  // The money is built first and so has the handle before the potion's, which is how both are
  // found below.
  const items = [drop({ type: 99_999 }), drop()];
  App.Socket.dispatchDecodedMessage(
    MSG,
    ID % 100,
    Object.assign(new gameProto.s_drop_item_appear_batch_13(), { items }),
  );
  const [money, potion] = await Promise.all([lying(handle - 1), lying()]);
  expect([money!.canPick(), potion!.data.getName(), report.mock.calls.length]).toEqual([
    true,
    expect.stringMatching(/./),
    1,
  ]);
});

test('what nobody takes is gone a second after its time, with its name', async () => {
  const drop = await fall({ expire_time: now / 1000 + 1 });
  const name = drop.numNode!;
  // Expiry is 1 s ahead and removal comes 1 s after that, so at 1999 ms the drop still lies there.
  now += 1999;
  await pass(0.2);
  expect(drop.isValidUnit()).toBe(true);
  now += 1;
  await pass(0.2);
  expect([drop.isValidUnit(), name.isValid]).toEqual([false, false]);
});

test('its name lies below it, and a light over what is worth more; a ball of health has neither', async () => {
  // Gives the layer of each node and its height relative to the drop, and passes null through for
  // a node that the drop doesn't have.
  const layersOf = ({ numNode, numBgNode, beamNode }: DropObject): unknown[] =>
    [numNode, numBgNode, beamNode].map((node) => node && [node.parent!.name, node.y - FAR.y]);
  const label = [
    ['dropLabLayer', -30],
    ['dropImgLayer', -30],
  ];
  expect(layersOf(await fall({ type: Prop.Coin }, FAR, 0))).toEqual([...label, null]);
  expect(layersOf(await fall())).toEqual([...label, ['effectLayer', 0]]);
  expect(layersOf(await fall({ type: Prop.Buff }))).toEqual([null, null, null]);
});
