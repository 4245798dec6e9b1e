/*
 * Buys one ware of the pet shop until its limit is used up, with a real client playing against a
 * server in the same process. Money is set on the server and read on the client, so each step
 * waits until the two agree. What the player is told ends up in `tips`, which is emptied before a
 * test.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { Player } from '../demo/server/hero/Player';
import { type RunningServer, startServer } from '../demo/server/startServer';
import { App } from '../src/App';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { PetShopView } from '../src/game/modules/pet/view/PetShopView';
import { ShopBuyView1 } from '../src/game/modules/shop/view/ShopBuyView1';
import { ShopItemItem } from '../src/game/modules/shop/view/ShopItemItem';
import { open, opened, pass, tap, until } from './boot';
import { play, startClient } from './play';

const PRICE = 25;
const LIMIT = 5;
let server: RunningServer;
let buyer: Player;
const tips: string[] = [];

beforeAll(async () => {
  server = await startServer();
  startClient();
  await play(server, 'customer');
  buyer = [...server.home.clients][0]!.player!;
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
}, 60_000);
beforeEach(() => void (tips.length = 0));
afterAll(() => server.stop());

const money = (): number => App.acModel!.getPropValueAsNumber(Prop.BindDomain);

/**
 * Sets the purse to this amount and does not add to it; the wait ends only when the client reads
 * exactly the same number.
 */
async function earn(amount: number): Promise<void> {
  buyer.hero.change({ [Prop.BindDomain]: amount });
  await until(() => money() === amount);
}

/** The first ware of the pet shop, and the dialog behind it. */
async function ask(): Promise<{ card: ShopItemItem; dialog: ShopBuyView1 }> {
  const shop = await open(ViewId.PET_SHOP_VIEW, [], PetShopView);
  const card = shop.node.getComponentsInChildren(ShopItemItem).find(({ mData }) => mData?.idx === 1)!;
  tap(card.node);
  const dialog = await opened(ViewId.ITEM_BUY_VIEW1, ShopBuyView1);
  await pass(0.3);
  return { card, dialog };
}

test('a ware is paid as often as it is bought, until none is left', async () => {
  // 85 coins pay for three pieces at 25, so the purse and not the limit of five sets the maximum.
  // Two pieces then leave 35.
  await earn(PRICE * 3 + 10);
  const { card, dialog } = await ask();
  expect([dialog.step.maxValue, card.limitLab.string]).toEqual([3, `每周可购：${LIMIT}`]);
  dialog.step.setValue(2);
  tap(dialog.buyBtn.node);
  await until(() => money() === PRICE + 10);
  await until(() => card.limitLab.string === `每周可购：${LIMIT - 2}`);
  expect(App.ViewManager.isOpened(ViewId.ITEM_BUY_VIEW1)).toBe(false);

  // Now there is money for nine, and the three pieces left of the limit set the maximum. They cost
  // 75 of 225, which leaves 150.
  await earn(PRICE * 9);
  const rest = (await ask()).dialog;
  expect(rest.step.maxValue).toBe(LIMIT - 2);
  rest.step.setValue(LIMIT - 2);
  tap(rest.buyBtn.node);
  await until(() => money() === PRICE * 6);
  const last = await ask();
  expect(last.card.soldOut.active).toBe(true);
  // The dialog still opens for a ware that is sold out, but buying only brings the tip and leaves
  // the money as it was.
  tap(last.dialog.buyBtn.node);
  expect([tips, money()]).toEqual([['剩余购买数量不足'], PRICE * 6]);
}, 60_000);
