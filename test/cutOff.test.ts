/*
 * Cuts the line of a real client in the middle of requests and checks that client and server agree
 * afterwards on everything the hero owns. Both sides are written as sorted lines of text, one from
 * the server's objects and one from the client's managers, and compared once he is back. The first
 * test does so for wearing, recycling, storing and using things, the second for a hundred weapon
 * upgrades and their price. They share one hero, so his things carry over.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { gameProto } from '#proto';
import { bagOf, type Item } from '../demo/server/hero/bags';
import { slotLevels } from '../demo/server/hero/gear';
import type { Player } from '../demo/server/hero/Player';
import { wornOf } from '../demo/server/hero/worn';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { armourId } from '../demo/tables/items/armour';
import { THING } from '../demo/tables/items/things';
import { weaponId } from '../demo/tables/items/weapons';
import { rowsOf } from '../demo/tables/table';
import { tables } from '../demo/tables/tables';
import { coins, item } from '../demo/tables/words';
import { App } from '../src/App';
import { ViewId } from '../src/config/ViewConst';
import { stage } from '../src/engine/node/Stage';
import { MapManager } from '../src/game/map/MapManager';
import { BagManager } from '../src/game/modules/bag/model/BagManager';
import { recycleSelected } from '../src/game/modules/bag/model/recycleSelected';
import type { VoItemData } from '../src/game/modules/bag/model/VoItemData';
import { EquipmentManager } from '../src/game/modules/equipment/model/EquipmentManager';
import { openGifts } from '../src/game/modules/equipment/model/useItems';
import { WeaponStrengthPanel } from '../src/game/modules/equipment/upgrade/WeaponStrengthPanel';
import { Bag10 } from '../src/game/net/protocol/Bag10';
import { Equip9 } from '../src/game/net/protocol/Equip9';
import { pass, tap, until } from './boot';
import { isPlaying, play, startClient } from './play';

const { BagType } = gameProto.enum_def;
const BAGS = [BagType.enBag_Weapon, BagType.enBag_Defence, BagType.enBag_Other, BagType.enBag_Depot];

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'gil');
}, 30_000);
afterAll(() => server.stop());

const player = (): Player => server.accounts.find('gil')!.client!.player!;
const bags = () => App.UserController.bagInfo;
/**
 * The bag must hold something: on an empty one this gives undefined, and the request that uses it
 * fails.
 */
const first = (bag: number): VoItemData => bags().getStore(bag).getAll()[0]!;

/** All that he has, as the server knows it, and as the client does. */
function asServed(): string[] {
  // Joins the three parts of the series as the client keeps them in one string, so that both lists
  // can be compared as text.
  const line = (place: string, { series, id, count }: Item): string =>
    `${place}: ${series.time}|${series.series}|${series.server} ${id} x${count}`;
  const worn = [...wornOf(player().actor).pieces].map(([slot, piece]) => line(`slot ${slot}`, piece));
  // Sorted, because the two sides may hold the same things in another order.
  return [...worn, ...BAGS.flatMap((bag) => bagOf(player().actor, bag).map((one) => line(`bag ${bag}`, one)))].sort();
}
function asShown(): string[] {
  const line = (place: string, { series, id, count }: VoItemData): string => `${place}: ${series} ${id} x${count}`;
  const worn = [...EquipmentManager.instance.eqDataMap.values()].map((one) => line(`slot ${one.itemType}`, one));
  const stored = BAGS.flatMap((bag) =>
    bags()
      .getStore(bag)
      .getAll()
      .map((one) => line(`bag ${bag}`, one)),
  );
  return [...worn, ...stored].sort();
}
async function agree(): Promise<void> {
  // A timeout is swallowed here, so that the comparison below fails instead and shows which things
  // differ.
  await until(() => `${asShown()}` === `${asServed()}`, 5).catch(() => {});
  expect(asShown()).toEqual(asServed());
}

/** Of the next answers about things only the first arrives. The server does its part all the same. */
function cutAfterFirstAnswer(answers = /^s_(take|bag|rec)_/): void {
  const { client } = player();
  // Bound before `send` is replaced below; looked up later, it would call the replacement and
  // never end.
  const send = client.send.bind(client) as (type: { name: string }, fields: object) => void;
  let isCut = false;
  Object.assign(client, {
    send(type: { name: string }, fields: object) {
      // Everything passes up to and including the first answer that matches. After that all is
      // dropped, so the client hears of one part of the change but not of the rest.
      if (!isCut) send(type, fields);
      if (isCut || !answers.test(type.name)) return;
      isCut = true;
      // The cut waits for the next turn, so the server can first finish the work that it is
      // sending answers about.
      setTimeout(() => client.socket.terminate());
    },
  });
}

/**
 * The order matters: the fourth takes out of the depot what the third has put there.
 */
const requests: readonly (() => void)[] = [
  () => Equip9.sendPutOn(0, first(BagType.enBag_Weapon).series),
  () => {
    BagManager.instance.setBagSelect(first(BagType.enBag_Defence).series, true);
    recycleSelected(() => {});
  },
  () => {
    const hats = bags().getAllEquips(BagType.enBag_Defence).slice(0, 2);
    Bag10.sendBagToDepot(hats.map((hat) => ({ bag_type: hat.bagType, serises: hat.getSeriesStruct() })));
  },
  () => Bag10.sendDepotToBag([first(BagType.enBag_Depot).series]),
  () => openGifts(first(BagType.enBag_Other), 1),
];

/** Asks, and goes on when he is back in the game. */
async function askAndReturn(ask: () => void): Promise<void> {
  // Remembered before asking. A new map object is the sign that he has entered again, as he also
  // seems to be playing just before the cut.
  const map = MapManager.curMap;
  ask();
  await until(() => MapManager.curMap !== map && isPlaying(), 20);
}

test('whoever is cut off while he wears, recycles, stores or uses things has what the server says he has', async () => {
  // The requests run twice. Each round recycles one piece of armour and stores two, so six pieces
  // are enough for both.
  player().gain([item(weaponId(4, 1)), item(armourId(1, 0), 6), item(THING.redPacket, 9)]);
  await agree();
  for (const ask of requests) {
    const before = asServed();
    cutAfterFirstAnswer();
    await askAndReturn(ask);
    await agree();
    // Both sides would also agree if nothing had happened, so the server must really have carried
    // out the request.
    expect(asServed()).not.toEqual(before);
  }

  // What he asks for without a connection is done when he is back.
  const before = `${asServed()}`;
  player().client.socket.terminate();
  // The client has to have noticed the loss, or the requests would go into a dying connection
  // instead of waiting for the next one.
  await until(() => !App.Socket.checkConnected());
  await askAndReturn(() => requests.forEach((ask) => void ask()));
  await until(() => `${asServed()}` !== before);
  await agree();
  expect(App.UserController.userInfoList).toHaveLength(1); // however often he has come back
}, 90_000);

const WEAPON = 0;
const TOP = 100;
/**
 * The level that the server knows; a slot that was never strengthened counts as 0.
 */
const level = (): number => slotLevels(player().actor).get(WEAPON) ?? 0;

/** Opens the workshop and presses its button until the weapon has reached a level. The answer goes on with it. */
async function strengthenTo(goal: number): Promise<() => void> {
  App.ViewManager.show(ViewId.EQUIPMENT_STRENGTH_MAIN, [WEAPON]);
  const panel = await until(() => stage.scene?.getComponentInChildren(WeaponStrengthPanel));
  const button = await until(() => panel.action.btn.node.activeInHierarchy && panel.action.btn.node);
  // The button may already be there under the loading screen, where a tap wouldn't reach it.
  await until(() => !App.ViewManager.isOpened(ViewId.MAP_LOADING));
  await pass(1);
  const press = (): void => {
    // Coming back may have taken the panel away, so a button that is gone or hidden is left alone.
    if (button.isValid && button.activeInHierarchy) tap(button);
  };
  // Presses at every look, whether or not the last press has been answered, as an impatient player
  // would.
  await until(() => {
    press();
    return level() >= goal;
  }, 60);
  return press;
}

test('whoever presses the button for a hundred upgrades pays each once, also when he is cut off', async () => {
  const { strengthenStone, fineStone } = THING;
  const stones = [strengthenStone, fineStone];
  const owned = () => stones.map((id) => bags().getItemNumById(id));
  player().gain([...stones.map((id) => item(id, 600)), coins(2_000_000)]);
  // The price is worked out from what the client shows, so the gift must have arrived before it is
  // noted.
  await until(() => owned().every((count) => count >= 600));
  const before = owned();

  for (const goal of [30, 60]) {
    const press = await strengthenTo(goal);
    const map = MapManager.curMap;
    // Once he hears the price but not the level, once nothing at all.
    if (goal === 30) cutAfterFirstAnswer(/^s_bag_/);
    else player().client.socket.terminate();
    // Goes on pressing through the cut, so that presses fall before, during and after it. None of
    // them may be paid twice.
    await until(() => {
      press();
      return MapManager.curMap !== map && isPlaying();
    }, 20);
    await agree();
    expect(EquipmentManager.instance.getEquipGridStrong(WEAPON)).toBe(level());
  }
  await strengthenTo(TOP);
  await until(() => EquipmentManager.instance.getEquipGridStrong(WEAPON) === TOP);
  await agree();

  // The price of all steps for this slot, added up from the table that the server also plays by.
  const steps = rowsOf(tables, 'CFG_EquipStrongAttr').filter(({ id }) => id === 1);
  const price = steps.reduce((sum, { count }) => sum + count, 0);
  // Adds up what is missing of both kinds of stone: from 600 and 600 down to 400 and 500 makes 200
  // + 100 = 300. A step paid twice would give more than the price, a free one less.
  const paid = before.reduce((sum, count, i) => sum + count - owned()[i]!, 0);
  expect([level(), paid]).toEqual([TOP, price]);
}, 120_000);
