/*
 * Buys things in the shop through the real client and checks after each purchase that the server
 * and the screen agree on what was gained and spent. The first test breaks a payment at different
 * moments, by closing the shop or cutting the connection, and compares four numbers before and
 * after. The second taps twice in quick succession and expects a single purchase. Both use one
 * server and one account, so the purchases add up, and the first test's steps depend on their
 * order.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { propertyOf } from '../demo/server/hero/body';
import { boughtTimes } from '../demo/server/hero/orders';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import { MapManager } from '../src/game/map/MapManager';
import { MsgBoxView } from '../src/game/modules/msgBox/view/MsgBoxView';
import { getRmbBuyCount } from '../src/game/modules/shop/model/offers';
import { MysteryItem } from '../src/game/modules/shop/view/MysteryItem';
import { ShopItemItem } from '../src/game/modules/shop/view/ShopItemItem';
import { ShopRmbItem } from '../src/game/modules/shop/view/ShopRmbItem';
import { ShopView } from '../src/game/modules/shop/view/ShopView';
import { open, opened, pass, tap, until } from './boot';
import { isPlaying, play, startClient } from './play';

const [PACK, DIAMONDS] = [2, 300];
let server: RunningServer;
const tips: string[] = [];

beforeAll(async () => {
  server = await startServer({ isTest: true });
  startClient();
  await play(server, 'payer');
  // The spy replaces the real tip, so tips are only collected. The array is emptied in place
  // before each test, because this closure keeps pushing into the same one.
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
  player().hero.change({ [Prop.QuestId]: 59 });
}, 60_000);
beforeEach(() => void (tips.length = 0));
afterAll(() => server.stop());

/**
 * Looked up anew on each call, since a reconnect gives the account another client and player.
 */
const player = (): Player => server.accounts.find('payer')!.client!.player!;
const PURSE = [Prop.Doamin, Prop.GoldMoney, Prop.AllRechargeCount];
/**
 * The order matters: the number of purchases is at index 3, where before[3] looks for it, and
 * asShown() lists the same four.
 */
const asServed = (): number[] => [
  ...PURSE.map((id) => propertyOf(player().actor, id)),
  boughtTimes(player().actor, PACK),
];
const asShown = (): number[] => [...PURSE.map((id) => App.acModel!.getPropValueAsNumber(id)), getRmbBuyCount(PACK)];

/** The pack in the shop, ready for a tap. */
async function findPack(): Promise<Node> {
  const shop = await open(ViewId.SHOP_VIEW, [0], ShopView);
  const cards = () => shop.node.getComponentsInChildren(ShopRmbItem);
  const card = await until(() => cards().find(({ mData }) => mData?.id === PACK));
  await uncover();
  return card.node;
}
/** What the last payment has brought may still be on its way to the screen. */
async function uncover(): Promise<void> {
  // The pause gives a loading screen or an award window time to appear; without it the check could
  // pass too early and the tap would hit a covered shop.
  await pass(0.5);
  const isCovered = (): unknown =>
    stage.scene?.find('LOADING')?.activeInHierarchy || App.ViewManager.isOpened(ViewId.MAP_LOADING);
  await until(() => !isCovered());
  App.ViewManager.closeByUri(ViewId.AWARD_POP_VIEW);
}
/** Whoever has vouchers is asked whether he wants to pay with them. */
async function ask(pack: Node): Promise<MsgBoxView> {
  tap(pack);
  const box = await opened(ViewId.MsgBox, MsgBoxView);
  await pass(0.3);
  return box;
}
async function comeBack(cut: () => void): Promise<void> {
  // The old map is remembered before the cut, as a different map object is the sign that the
  // client has entered again.
  const map = MapManager.curMap;
  cut();
  await until(() => MapManager.curMap !== map && isPlaying(), 20);
}
const cutNow = (): void => player().client.socket.terminate();
/** The server does its part, and none of its answers arrives. */
function cutBeforeAnswer(): void {
  const { client } = player();
  // Only this one connection goes mute: the order still comes in and is carried out, but its
  // answers are dropped.
  Object.assign(client, { send() {}, post() {} });
  const deaf = setInterval(() => {
    // As soon as the server has counted one more purchase than before, the connection is cut. This
    // relies on before being taken ahead of the tap.
    if (boughtTimes(player().actor, PACK) <= before[3]!) return;
    clearInterval(deaf);
    client.socket.terminate();
  });
}
let before: number[] = [];

/** How much more there is of everything, on both sides. */
async function change(): Promise<number[]> {
  // The screen lags behind the server, so both are compared as text until they match, and only
  // then is the difference taken.
  await until(() => `${asShown()}` === `${asServed()}`, 5);
  return asServed().map((value, i) => value - before[i]!);
}

test('wherever it breaks, a payment brings its goods once and costs once, on both sides', async () => {
  // First with the vouchers that everybody gets, then as a test.
  const [price, first, bought] = [30, 2 * DIAMONDS, 1];
  const changes: number[][] = [];
  const steps: readonly ((pack: Node) => unknown)[] = [
    async (pack) => tap((await ask(pack)).cancelBtn.node),
    async (pack) => {
      tap((await ask(pack)).okBtn.node);
      // The shop is closed right after the yes, and the goods must arrive all the same.
      App.ViewManager.closeByUri(ViewId.SHOP_VIEW);
    },
    tap,
    (pack) =>
      comeBack(() => {
        // The connection has to be mute before the tap, or an early answer could slip through.
        cutBeforeAnswer();
        tap(pack);
      }),
    (pack) =>
      comeBack(() => {
        // Here the order is reversed: the tap comes first and the cut follows at once.
        tap(pack);
        cutNow();
      }),
  ];
  for (const [i, step] of steps.entries()) {
    const pack = await findPack();
    // Taken after the shop is ready and before the step, so that each step is measured on its own.
    before = asServed();
    await step(pack);
    await pass(0.5);
    // Steps 0 and 4 are left out, as the first buys nothing and the last may not, and waiting for
    // them could fail.
    if ([1, 2, 3].includes(i)) await until(() => asServed()[3] !== before[3]); // on a busy machine it takes a while
    changes.push(await change());
  }
  const nothing = [0, 0, 0, 0];
  // Paid as a test, the purchase adds 300 diamonds and 30 to the recharge total and leaves the
  // vouchers alone. Paid with vouchers, it also takes 30 of them.
  const whole = [DIAMONDS, 0, price, bought];
  expect(changes.slice(0, 4)).toEqual([nothing, [first, -price, price, bought], whole, whole]);
  // Here it is open whether the order was on its way; but then it is there with all that belongs to it.
  expect([nothing, whole]).toContainEqual(changes[4]);
}, 120_000);

test('two quick taps buy the last piece once, and nothing else when the merchant has changed his wares', async () => {
  const items = await open(ViewId.SHOP_VIEW, [4], ShopView);
  const free = await until(() =>
    items.node.getComponentsInChildren(ShopItemItem).find(({ mData }) => mData && !mData.price[0]?.count),
  );
  await uncover();
  expect(free.mIndex).toBe(0);
  tap(free.node);
  tap(free.node);
  await until(
    () => free.mData && items.node.getComponentsInChildren(ShopItemItem).some(({ soldOut }) => soldOut.active),
  );
  // The second tap must not even lead to a tip.
  expect(tips).toEqual([]);

  const shop = await open(ViewId.SHOP_VIEW, [1], ShopView);
  // The wares change while the shop is already open, so the taps below meet the new ones.
  player().reach('hour');
  player().hero.change({ [Prop.BindStarCoin]: 500 });
  const goods = await until(() => shop.node.getComponentsInChildren(MysteryItem).find(({ mData }) => mData));
  await pass(2.2);
  tap(goods.node);
  tap(goods.node);
  const paid = () => 500 - propertyOf(player().actor, Prop.BindStarCoin);
  await until(paid);
  // A second purchase, if there were one, gets time to arrive before the count.
  await pass(0.5);
  const sold = shop.node.getComponentsInChildren(MysteryItem).filter(({ soldOut }) => soldOut.active);
  // One piece is sold and the whole sum paid equals its price; paying twice would make the sum too
  // large.
  expect([sold.length, sold[0]!.price.voItem!.count]).toEqual([1, paid()]);
}, 60_000);
