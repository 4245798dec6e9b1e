import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { boughtTimes } from '../demo/server/hero/orders';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { propertyOf } from '../demo/server/systems/Property2';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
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
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
  player().hero.change({ [Prop.QuestId]: 59 });
}, 60_000);
beforeEach(() => void (tips.length = 0));
afterAll(() => server.stop());

const player = (): Player => server.accounts.find('payer')!.client!.player!;
const PURSE = [Prop.Doamin, Prop.GoldMoney, Prop.AllRechargeCount];
const asServed = (): number[] => [
  ...PURSE.map((id) => propertyOf(player().actor, id)),
  boughtTimes(player().actor, PACK),
];
const asShown = (): number[] => [...PURSE.map((id) => App.acModel!.getPropValueAsNumber(id)), getRmbBuyCount(PACK)];

/** Taps the pack in the shop, up to the question whether he wants to pay. */
async function choosePack(): Promise<MsgBoxView> {
  const shop = await open(ViewId.SHOP_VIEW, [0], ShopView);
  const cards = () => shop.node.getComponentsInChildren(ShopRmbItem);
  const card = await until(() => cards().find(({ mData }) => mData?.id === PACK));
  await pass(0.5);
  // What the last one has brought may still be on its way to the screen.
  const isCovered = (): unknown =>
    stage.scene?.find('LOADING')?.activeInHierarchy || App.ViewManager.isOpened(ViewId.MAP_LOADING);
  await until(() => !isCovered());
  App.ViewManager.closeByUri(ViewId.AWARD_POP_VIEW);
  tap(card.node);
  const box = await opened(ViewId.MsgBox, MsgBoxView);
  await pass(0.3);
  return box;
}
async function comeBack(cut: () => void): Promise<void> {
  const map = MapManager.curMap;
  cut();
  await until(() => MapManager.curMap !== map && isPlaying(), 20);
}
const cutNow = (): void => player().client.socket.terminate();
/** The server does its part, and none of its answers arrives. */
function cutBeforeAnswer(): void {
  const { client } = player();
  Object.assign(client, { send() {}, post() {} });
  const deaf = setInterval(() => {
    if (boughtTimes(player().actor, PACK) <= before[3]!) return;
    clearInterval(deaf);
    client.socket.terminate();
  });
}
let before: number[] = [];

/** How much more there is of everything, on both sides. */
async function change(): Promise<number[]> {
  await until(() => `${asShown()}` === `${asServed()}`, 5);
  return asServed().map((value, i) => value - before[i]!);
}

test('wherever it breaks, a payment brings its goods once and costs once, on both sides', async () => {
  // First with the vouchers that everybody gets, later as a test.
  const [price, first, bought] = [30, 2 * DIAMONDS, 1];
  const changes: number[][] = [];
  const steps: readonly ((box: MsgBoxView) => unknown)[] = [
    (box) => tap(box.cancelBtn.node),
    (box) => {
      tap(box.okBtn.node);
      App.ViewManager.closeByUri(ViewId.SHOP_VIEW);
    },
    (box) => tap(box.okBtn.node),
    (box) =>
      comeBack(() => {
        cutBeforeAnswer();
        tap(box.okBtn.node);
      }),
    (box) =>
      comeBack(() => {
        tap(box.okBtn.node);
        cutNow();
      }),
    async (box) => {
      const map = MapManager.curMap;
      cutNow();
      await until(() => !App.Socket.checkConnected());
      tap(box.okBtn.node);
      await until(() => MapManager.curMap !== map && isPlaying(), 20);
    },
  ];
  for (const step of steps) {
    const box = await choosePack();
    before = asServed();
    await step(box);
    await pass(0.5);
    changes.push(await change());
  }
  const whole = [DIAMONDS, 0, price, bought];
  expect(changes.slice(0, 4)).toEqual([[0, 0, 0, 0], [first, -price, price, bought], whole, whole]);
  // Here it is open whether the order was on its way; but then it is there with all that belongs to it.
  expect([[0, 0, 0, 0], whole]).toContainEqual(changes[4]);
  expect([changes[5], tips]).toEqual([[0, 0, 0, 0], expect.arrayContaining(['网络还没有连上，请稍后再试'])]);
}, 120_000);

test('a server that is not for tests grants nothing, and the player hears it', async () => {
  Object.assign(server.home, { isTest: false });
  before = asServed();
  tap((await choosePack()).okBtn.node);
  await until(() => tips.includes('没有成功，请再看一眼'));
  expect(await change()).toEqual([0, 0, 0, 0]);
  Object.assign(server.home, { isTest: true });
}, 30_000);

test('two quick taps buy the last piece once, and nothing else when the merchant has changed his wares', async () => {
  const items = await open(ViewId.SHOP_VIEW, [4], ShopView);
  const free = await until(() =>
    items.node.getComponentsInChildren(ShopItemItem).find(({ mData }) => mData && !mData.price[0]?.count),
  );
  await pass(0.5);
  expect(free.mIndex).toBe(0);
  tap(free.node);
  tap(free.node);
  await until(
    () => free.mData && items.node.getComponentsInChildren(ShopItemItem).some(({ soldOut }) => soldOut.active),
  );
  expect(tips).toEqual([]);

  const shop = await open(ViewId.SHOP_VIEW, [1], ShopView);
  player().reach('hour');
  player().hero.change({ [Prop.BindStarCoin]: 500 });
  const goods = await until(() => shop.node.getComponentsInChildren(MysteryItem).find(({ mData }) => mData));
  await pass(2.2);
  tap(goods.node);
  tap(goods.node);
  const paid = () => 500 - propertyOf(player().actor, Prop.BindStarCoin);
  await until(paid);
  await pass(0.5);
  const sold = shop.node.getComponentsInChildren(MysteryItem).filter(({ soldOut }) => soldOut.active);
  expect([sold.length, sold[0]!.price.voItem!.count]).toEqual([1, paid()]);
}, 60_000);
