/*
 * Opens the tip, gift, bag and recycling views in a booted app, clicks their buttons and checks
 * what is shown and what would be sent. Spies put the requests for wearing and using items into
 * `sent` and the messages for the player into `tips`, so a test reads the outcome of a click from
 * these lists. What the hero wears is whatever the tests put into the map of the shared
 * `EquipmentManager`. Lists and map are emptied before each test, while the counter behind the
 * item series runs on.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_BuffType_Const as Attr } from '../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../src/config/newCfg/items/CFG_Item';
import { ViewId } from '../src/config/ViewConst';
import { assets } from '../src/engine/assets/Assets';
import { Label } from '../src/engine/components/Label';
import { RichText } from '../src/engine/components/RichText';
import { worldBox } from '../src/engine/node/space';
import { instantiate } from '../src/engine/prefab/prefab';
import type { UIButton } from '../src/game/component/buttons/UIButton';
import { MapManager } from '../src/game/map/MapManager';
import { AuctionLaunchTipView } from '../src/game/modules/auction/view/AuctionLaunchTipView';
import { BagManager } from '../src/game/modules/bag/model/BagManager';
import { beatsWorn } from '../src/game/modules/bag/model/recycleRules';
import { VoItemData } from '../src/game/modules/bag/model/VoItemData';
import { BagRecyleView } from '../src/game/modules/bag/view/BagRecyleView';
import { FubenSelectWeaponView } from '../src/game/modules/boxBag/view/side/FubenSelectWeaponView';
import { EquipmentData } from '../src/game/modules/equipment/model/EquipmentData';
import { EquipmentManager } from '../src/game/modules/equipment/model/EquipmentManager';
import { isWorthOffering, Offers } from '../src/game/modules/equipment/model/Offers';
import { BagArrangeUseView } from '../src/game/modules/equipment/view/BagArrangeUseView';
import { EquipmentTipViewNew } from '../src/game/modules/equipment/view/EquipmentTipViewNew';
import { ItemGiftStepView } from '../src/game/modules/equipment/view/ItemGiftStepView';
import { QuickWearEquipCom } from '../src/game/modules/equipment/view/QuickWearEquipCom';
import { Bag10 } from '../src/game/net/protocol/Bag10';
import { Equip9 } from '../src/game/net/protocol/Equip9';
import { HyperlinkHandler } from '../src/game/utils/HyperlinkHandler';
import { boot, finishStory, open, opened, pass, until } from './boot';

const { ItemType: Kind, BagType: Bag } = gameProto.enum_def;
const { Series, UserItem } = gameProto.proto_common;

const [PLAIN_SWORD, SWORD, FINE_SWORD, FROST_SWORD, MOON_SWORD, ROYAL_SWORD] = [1010, 1012, 1013, 1014, 1015, 1019];
let last = 0;
const sent: unknown[][] = [];
const tips: string[] = [];
const manager = EquipmentManager.instance;

/**
 * Raises `last` for a new series, so two pieces with the same id still get different keys in
 * `eqDataMap`. `more` is spread last and can therefore replace the count, or even the series.
 */
function made<Item extends VoItemData>(item: Item, id: number, more: object = {}): Item {
  const series = new Series({ time: 1, series: ++last, server: 1 });
  item.initData(new UserItem({ id, series, count: 1, ...more }), Bag.enBag_Other);
  return item;
}
const piece = (id: number, more?: object) => made(new EquipmentData(), id, more);
const idOf = (kind: number): number => CFG_Item.getList().find(({ type }) => type === kind)!.id;
const stack = (kind: number, count: number) => made(new VoItemData(), idOf(kind), { count });
/**
 * Fills the map directly, so no request goes out. The piece comes back, which lets a test wear it
 * and keep it in one step.
 */
const wear = (worn: EquipmentData): EquipmentData => {
  manager.eqDataMap.set(worn.series, worn);
  return worn;
};

/**
 * The cast reaches a method that the type doesn't expose. It is called directly with an empty
 * touch, so the button's position plays no part.
 */
const click = (button: UIButton): void => (button as unknown as { sendClick(touch: object): void }).sendClick({});

beforeAll(async () => {
  await boot();
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
  for (const name of ['sendPutOn', 'sendTakeOff'] as const)
    vi.spyOn(Equip9, name).mockImplementation((...values: unknown[]) => void sent.push([name, ...values]));
  for (const name of ['sendUseBagItem', 'sendUseBagItemByGift'] as const)
    vi.spyOn(Bag10, name).mockImplementation((...values: unknown[]) => void sent.push([name, ...values]));
}, 60_000);

beforeEach(() => {
  // The spies hold on to these very arrays, so they are emptied in place rather than replaced.
  for (const list of [sent, tips]) list.length = 0;
  manager.eqDataMap.clear();
});

test('a piece in the bag stands beside the worn one, within the screen, and is put on from there', async () => {
  const rolls = (crit: number) => ({ attr: [{ show_type: 1, type: Attr.attrCrit, value: crit }] });
  wear(piece(PLAIN_SWORD, { strong: 1, ...rolls(40) }));
  const data = piece(SWORD, { ...rolls(10) });
  const opened = await open(
    ViewId.EQUIPMENT_TIP_VIEW,
    { data, margin: 74, position: { x: 1300, y: 20 }, isInBag: true },
    EquipmentTipViewNew,
  );
  const { btnWear, btnOff, curnode, itemnode, chooseTips, curTips } = opened;
  expect([btnWear.node.active, btnOff.node.active, curnode.active, itemnode.active]).toEqual([true, false, true, true]);
  for (const node of [curnode, itemnode]) {
    const { x, y, width, height } = worldBox(node);
    expect([x >= 0, y >= 0, x + width <= 1366, y + height <= 768]).toEqual([true, true, true, true]);
  }
  // Turns the rows into the numbers of their comparison icons: a text with icon_common_029 gives
  // '29', and one without a match gives an empty list that `flatMap` drops.
  const marks = ({ contentNode }: typeof curTips) =>
    contentNode
      .getComponentsInChildren(RichText)
      .flatMap(({ string }) => /icon_common_0(29|30)/.exec(string)?.[1] ?? []);
  await until(() => marks(chooseTips).length); // its rows come one after the other
  expect([marks(curTips), marks(chooseTips)]).toEqual([[], ['29', '30']]); // more attack, fewer critical hits
  click(btnWear);
  expect([sent, App.ViewManager.isOpened(ViewId.EQUIPMENT_TIP_VIEW)]).toEqual([
    [['sendPutOn', Kind.itWeapon, data.series]],
    false,
  ]);
});

test('the tip of a weapon is gone with the choice that told of it', async () => {
  const choice = await open(ViewId.ABYSS_FUBEN_WEAPON_SELECT_VIEW, [[]], FubenSelectWeaponView);
  HyperlinkHandler.handleLink(`@@openTips,${Prop.Item},${SWORD},1`);
  await opened(ViewId.EQUIPMENT_TIP_VIEW, EquipmentTipViewNew);
  // Ends the countdown at once instead of waiting for it. An empty `views` then proves that the
  // tip went together with the choice.
  choice.time.node.emit('complete');
  expect(App.ViewManager.views.size).toBe(0);
});

test('a weapon that was refined and has stars doesn’t give way to a plain one of the next grade', () => {
  const [refined, plain] = [piece(FROST_SWORD, { quality: 9, strong: 4 }), piece(MOON_SWORD)];
  // The two swords swap places: first the refined one is worn and the plain one offered, then the
  // other way round. The map is cleared in between, so that one piece is worn at a time. Both
  // rules have to agree in each round.
  const offered = [refined, plain].map((worn, i) => {
    manager.eqDataMap.clear();
    wear(worn);
    const other = [plain, refined][i]!;
    return [isWorthOffering(other), beatsWorn(other)];
  });
  expect(offered).toEqual([
    [false, false],
    [true, true],
  ]);
});

test('what a tip offers depends on the piece, and a hero of a low level is told so', async () => {
  const helmet = { quality: 3 };
  // Both `wear` calls run while the list is built, so the new helmet is judged with a helmet
  // already worn. `off` is given just for the cases with buttons and tells whether taking off is
  // offered.
  const cases = [
    { name: 'worn weapon', data: wear(piece(PLAIN_SWORD)), buttons: false },
    { name: 'worn helmet', data: wear(piece(idOf(Kind.itHelmet), helmet)), buttons: true, off: true },
    { name: 'new helmet', data: piece(idOf(Kind.itHelmet), helmet), buttons: true, off: false },
    { name: 'somebody else’s', data: piece(SWORD), isInBag: false, buttons: false },
  ];
  // Of the slot, so that only what lies in it shows it.
  const strong = vi.spyOn(manager, 'getEquipGridStrong').mockReturnValue(3);
  const nameOf = ({ chooseTips }: EquipmentTipViewNew) => chooseTips.qualityLab.getComponent(Label)!.string;
  for (const { name, data, isInBag = true, buttons, off } of cases) {
    const view = await open(
      ViewId.EQUIPMENT_TIP_VIEW,
      { data, margin: 74, position: { x: 600, y: 400 }, isInBag },
      EquipmentTipViewNew,
    );
    expect([name, view.btnsNode.active]).toEqual([name, buttons]);
    if (off === undefined) continue;
    const texts = view.chooseTips.contentNode.getComponentsInChildren(RichText).map(({ string }) => string);
    // With the slot's strength at 3, the name of the worn helmet ends with +3 and a row mentions
    // 强化. The new helmet has neither, so both answers equal `off`.
    const isStrong = [nameOf(view).endsWith('+3'), texts.some((text) => text.includes('强化'))];
    expect([name, view.btnOff.node.active, ...isStrong]).toEqual([name, off, off, off]);
  }
  strong.mockRestore();
  // The hero's level doesn't suffice for this sword: the click leads to one message and no
  // request, and the view stays open, which is why it is closed by hand below.
  const data = piece(ROYAL_SWORD);
  const place = { margin: 74, position: { x: 600, y: 400 }, isInBag: true };
  click((await open(ViewId.EQUIPMENT_TIP_VIEW, { data, ...place }, EquipmentTipViewNew)).btnWear);
  expect([sent, tips.length, App.ViewManager.isOpened(ViewId.EQUIPMENT_TIP_VIEW)]).toEqual([[], 1, true]);
  App.ViewManager.closeByUri(ViewId.EQUIPMENT_TIP_VIEW);
});

test('what suits and relics give is told in whole sentences', async () => {
  const textsOf = async (kind: number, suit: number): Promise<string> => {
    const data = piece(idOf(kind), { quality: 5, strong: suit });
    const place = { margin: 74, position: { x: 600, y: 400 }, isInBag: false };
    const { curTips } = await open(ViewId.EQUIPMENT_TIP_VIEW, { data, ...place }, EquipmentTipViewNew);
    const text = (): string =>
      curTips.contentNode
        .getComponentsInChildren(RichText)
        .map(({ string }) => string)
        .join();
    // The rows are filled in gradually, so the first full stop is awaited as the sign that a whole
    // sentence has arrived.
    await until(() => /。/.test(text()));
    App.ViewManager.closeByUri(ViewId.EQUIPMENT_TIP_VIEW);
    return text().replace(/<[^>]*>/g, '');
  };
  // The plain commas in the pattern come from `join` and mark where one row ends and the next
  // begins.
  expect(await textsOf(Kind.itHelmet, 1)).toMatch(/生命,2件：生命提高\d+。,伤害加成,4件：伤害加成提高\d+%。,同心,/);
  expect(await textsOf(Kind.itRing, 5)).toMatch(/三重唱,.*恢复最大生命的\d+%/);
  expect(await textsOf(Kind.itRelic1, 11)).toMatch(/受到的伤害减少0.5%.*造成\d+%神圣伤害/);
});

test('of gifts that let him choose, the player takes as many things as he has gifts', async () => {
  const data = stack(Kind.itOptionalGift, 3);
  vi.spyOn(App.UserController.bagInfo, 'getThingItem').mockReturnValue(data);
  const { contentNode, useBtn } = await open(ViewId.ITEM_GIFT_OPTIONAL_VIEW, { data }, ItemGiftStepView);
  const cells = (contentNode.children as typeof contentNode.children).map(
    (node) =>
      node.components.find((one) => 'stepCom' in one) as unknown as {
        stepCom: { setValue(n: number): void; maxValue: number };
      },
  );
  click(useBtn);
  expect(sent).toEqual([]);
  // Three gifts are shared out: 2 go to the first cell, so the 9 asked of the third is cut to the
  // 1 that remains. After that no cell can rise above what it holds, which makes the limits 2, 0
  // and 1.
  cells[0]!.stepCom.setValue(2);
  cells[2]!.stepCom.setValue(9);
  expect(cells.slice(0, 3).map(({ stepCom }) => stepCom.maxValue)).toEqual([2, 0, 1].map((max) => Math.max(max, 0)));
  click(useBtn);
  // The entries may carry more fields than `cnt`, but the list must have exactly two, so cells
  // left at 0 aren't sent. The 3 is the sum of 2 and 1.
  expect(sent).toMatchObject([['sendUseBagItemByGift', Bag.enBag_Other, data.series, 3, [{ cnt: 2 }, { cnt: 1 }]]]);
});

test('the fallen use everything but their red packets', async () => {
  const [potion, packet] = [stack(Kind.itEventItem, 4), stack(Kind.itRedPacket, 2)];
  const view = await open(ViewId.BAG_ARRANGE_USE_VIEW, { dataList: [potion, packet] }, BagArrangeUseView);
  click(view.useBtn);
  // The potions go out as one entry with the whole stack of 4. The packet leads to a message
  // instead, saying that it can't be used while dead.
  expect([sent, tips]).toEqual([
    [['sendUseBagItem', Bag.enBag_Other, [{ series: potion.series, count: 4 }]]],
    ['死亡状态下无法使用'],
  ]);
});

test('a better piece offers itself, the best one only, and is worn after its countdown', async () => {
  const popup = App.gameScene!.topUILayer.addChild(instantiate(await assets.load('prefab', 'ui/equipment/quickWear')));
  const { body, btnLabel, wearBtn } = popup.getComponent(QuickWearEquipCom)!;
  // Announces an item as newly arrived, gives the popup time to take it up, and tells whether it
  // shows.
  const come = async (item: VoItemData, bag = 0): Promise<boolean> => {
    App.EventManager.emitEvent(GameEvent.ITEM_ADD, item, bag);
    await pass(0.6);
    return body.active;
  };
  wear(piece(SWORD));
  expect(await come(piece(PLAIN_SWORD))).toBe(false);
  expect(await come(piece(FINE_SWORD), Bag.enBag_Depot)).toBe(false);
  const former = piece(FINE_SWORD);
  manager.setLastOffSeries(former.series);
  expect(await come(former)).toBe(false);

  // While a draw plays, offers wait.
  BagManager.instance.setEquipPop(false);
  const [good, better] = [
    piece(FINE_SWORD),
    piece(FINE_SWORD, { attr: [{ show_type: 1, type: Attr.aAttackAdd, value: 9 }] }),
  ];
  expect(await come(good)).toBe(false);
  BagManager.instance.setEquipPop(true);
  expect(await come(better)).toBe(true);
  // Timers created before this line stay real, so the next arrival, whose countdown is to be wound
  // forward, must come after it. `setTimeout` isn't faked.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval'] });
  App.EventManager.emitEvent(
    GameEvent.ITEM_ADD,
    piece(FINE_SWORD, { attr: [{ type: Attr.aAttackAdd, value: 20 }] }),
    0,
  );
  vi.advanceTimersByTime(5100);
  vi.useRealTimers();
  // `last` still belongs to the piece with 20 attack, since nothing was made after it. Its key has
  // the form 1|n|1, because `made` sets both time and server to 1.
  expect(sent).toEqual([['sendPutOn', Kind.itWeapon, `1|${last}|1`]]);

  // A red packet of a fallen hero doesn't keep others from being offered.
  sent.length = 0;
  vi.spyOn(MapManager, 'curMap', 'get').mockReturnValue(null);
  const packet = stack(Kind.itRedPacket, 1);
  Object.assign(CFG_Item.getOrThrow(packet.id), { hintUse: 1, hintButton: [1], usePopup: 1 });
  expect(await come(packet)).toBe(true);
  click(wearBtn);
  // The click on the packet sent nothing, yet the popup must move on to the sword, with a label
  // that reads "equip now".
  expect(await come(piece(FINE_SWORD))).toBe(true);
  expect([btnLabel.string, sent]).toEqual(['立即装备', []]);

  // What its owner is about to sell isn't put on.
  await open(ViewId.AUCTION_LAUNCH_TIP_VIEW, { data: piece(FINE_SWORD) }, AuctionLaunchTipView);
  expect(body.active).toBe(false);
  popup.destroy();
});

test('a worse piece from another draw takes no better one away, and gear waits behind a gift', () => {
  const offers = new Offers();
  const [better, worse] = [piece(FINE_SWORD), piece(PLAIN_SWORD)];
  offers.hold(better);
  // `next` doesn't use a piece up: the second call gives the same one again, although a worse one
  // was held in between.
  expect(offers.next()).toBe(better);
  offers.hold(worse);
  expect(offers.next()).toBe(better);
  const gift = (offers.current = stack(Kind.itRandGift, 1));
  // The list is evaluated from left to right, and this order matters: `add` refuses to replace the
  // gift, `current` is read while the gift is still there, and then `next` moves on to the sword.
  expect([offers.add(better), offers.current, offers.next()]).toEqual([false, gift, better]);
});

test('each tab of the recycling screen opens with what the settings let go', async () => {
  finishStory();
  const { bagInfo } = App.UserController;
  const hat = idOf(Kind.itHelmet);
  // 900 attack on the worn hat makes sure that the one in the bag is no improvement, so it counts
  // as something to let go.
  wear(piece(hat, { attr: [{ show_type: 1, type: Attr.aAttackAdd, value: 900 }] }));
  const series = new Series({ time: 9, series: 9, server: 1 });
  bagInfo.init({ type: Bag.enBag_Defence, list: [new UserItem({ id: hat, count: 1, quality: 1, series })] });
  const view = await open(ViewId.BAG_RECYLE, [], BagRecyleView);
  const seen: unknown[] = [];
  for (const bag of [Bag.enBag_Defence, Bag.enBag_Other, Bag.enBag_Defence]) {
    const { backpackList, tabs } = view.bagCom;
    // Scrolled to the end first, so that the check below can tell whether the change of tab brings
    // the list back to its start.
    backpackList.ScrollToBottom(0);
    click(tabs[bag]!);
    await pass(0.2);
    expect(backpackList.GetItemNode(0)).toBeTruthy(); // its first things are in sight
    seen.push([view.privillege.active, BagManager.instance.getBagSelectList().length]);
  }
  expect(seen).toEqual([
    [true, 1],
    [false, 0],
    [true, 1],
  ]);
  bagInfo.destroy();
});
