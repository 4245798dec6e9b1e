import { beforeEach, expect, test } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { Logger } from '../../../../framework/log/Logger';
import { I18nManager } from '../../../../manager/texts/I18nManager';
import { EquipmentData } from '../../equipment/model/EquipmentData';
import { VoItemData } from './VoItemData';

const { UserItem } = gameProto.proto_common;

/**
 * Ids are positions in `kinds` plus one, so both lists must keep the same order: RELIC is 3 and
 * gets kind 10.
 */
const [SWORD, HELMET, RELIC, CARD, ELEMENT, GEM, BOARD, GIFT, SINGLE_GIFT, HERB] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
const kinds = [0, 1, 10, 16, 22, 1015, 1016, 1007, 1018, 1000];
/**
 * Rows keyed by their id, as a lookup by id needs them; of two rows with one id the later would
 * win.
 */
const byId = (rows: readonly { readonly id: number }[]) => Object.fromEntries(rows.map((row) => [row.id, row]));
const content = (id: number, index: number, weight: number) => ({
  id,
  index,
  weight,
  reward: { id: HERB, type: Prop.Item, count: index },
});

// Each item has 100 attack, colour 6 and stacks of 10, so differences between kinds come from the
// code and not from the rows. The relic names are keyed by the kind, 10, and then by the suit.
testTables({
  CFG_Item_Int: byId(
    kinds.map((type, i) => ({
      id: i + 1,
      name: `物品${i + 1}`,
      type,
      showColor: 6,
      icon: i,
      attsType: 2,
      dup: 10,
      staitcAttrs: [{ type: Attr.aAttackAdd, value: 100 }],
    })),
  ),
  CFG_PropId: byId([{ id: Prop.BindCoin, item: HERB } as { id: number }]),
  CFG_BuffType: byId([
    { id: Attr.aAttackAdd, scorePoint: 0.1 } as { id: number },
    { id: Attr.aCritRateDesc, scorePoint: 1 } as { id: number },
  ]),
  CFG_EquipQualityAttr: byId([{ id: 7, color: 4, suit_score: 50, class: 12 } as { id: number }]),
  CFG_RelicName: { 10: { 0: { id: 10, suitId: 0, name: '圣杯' }, 2: { id: 10, suitId: 2, name: '潮汐圣杯' } } },
  CFG_ElementEquip: {
    [ELEMENT]: { 3: { id: ELEMENT, stage: 3, color: 8, attr: [{ type: Attr.aAttackAdd, value: 55 }] } },
  },
  CFG_Item_Gift: [
    ...[1, 1, 1].map((weight, i) => content(GIFT, i + 1, weight)),
    ...[10_000, 2500].map((weight, i) => content(SINGLE_GIFT, i + 1, weight)),
  ],
  CFG_CollectionItems: byId([{ id: 900, itemId: HERB } as { id: number }]),
  CFG_Skill_Int: {},
});
Logger.enable = false;

/**
 * What the hero has of each property, by its number; one that isn't listed reads as 0.
 */
const owned: Record<number, number> = {};
// The bag answers 100 * bag + id, so a single number shows both arguments: 310 is bag 3, item 10.
App.register({
  I18nManager: () => I18nManager.getInstance(),
  UserController: () =>
    ({
      bagInfo: { getThingNumByItemId: (bag: number, id: number) => 100 * bag + id },
      heroInfo: { getMainHero: () => ({ acModel: { getPropValueAsNumber: (id: number) => owned[id] ?? 0 } }) },
    }) as never,
});
beforeEach(() => Object.assign(owned, { [Prop.BindCoin]: 3, [Prop.Coin]: 40 }));

/**
 * Every kind gets the same message with different numbers in its fields, so a result shows which
 * field it was read from. The attribute of type 0 has to be dropped.
 */
const inBag = (id: number): VoItemData => {
  const item = new EquipmentData();
  const attr = [
    { type: Attr.aCritRateDesc, value: 12, show_type: 0 },
    { type: 0, value: 9, show_type: 0 },
    { type: Attr.aAttackAdd, value: 30, show_type: 0 },
  ];
  item.initData(new UserItem({ id, count: 25, strong: 2, quality: 7, refined_exp: 14, bullets: 6, attr }), 3);
  return item;
};

// Attack is 100 from the row plus 30 rolled, 130 for defence, while a weapon counts only the row's
// 100. The base class copies the 6 bullets for every kind, so the weapon's 0 is due to
// `EquipmentData`.
test.each([
  ['a weapon', SWORD, { star: 2, refineLv: 7, itemQuality: 6, suitId: 0, bulletCount: 0, baseAttrs: [0, 100, 0] }],
  ['a piece of defence', HELMET, { suitId: 2, itemQuality: 7, star: 0, blessLv: 0, baseAttrs: [0, 130, 0] }],
  ['a relic', RELIC, { suitId: 2, itemQuality: 7, blessLv: 14, refinedExp: 14 }],
  ['a soul card', CARD, { star: 2, itemQuality: 6, refineLv: 0, bulletCount: 6 }],
  ['a piece of an element', ELEMENT, { stageLv: 2, itemQuality: 6 }],
  ['a gem', GEM, { itemQuality: 7, baoshiData: expect.objectContaining({ styleId: 2, quality: 7 }) }],
  ['a gem board', BOARD, { itemQuality: 7, baoshiData: null }],
  ['anything else', HERB, { strong: 2, itemQuality: 6, star: 0 }],
])('what the server says means something else for %s', (_, id, fields) => {
  expect(inBag(id)).toMatchObject(fields);
});

test('a reward reads quality and strength in its own way', () => {
  const reward = (id: number, type = Prop.Item) => VoItemData.parse(id, type, 25, 7, 3);
  expect(reward(SWORD)).toMatchObject({ star: 0, refineLv: 0, itemQuality: 6, strong: 3 });
  expect(reward(HELMET)).toMatchObject({ suitId: 3, itemQuality: 7 });
  // The table's colour for stage 3 wins over the quality of 7 that was passed.
  expect(reward(ELEMENT)).toMatchObject({ stageLv: 3, itemQuality: 8 });
  expect(reward(900, Prop.Collection)).toMatchObject({ id: HERB, collectionId: 900, type: Prop.Collection });
  // No collectible has the id 10, so it is found by its item instead.
  expect(reward(HERB, Prop.Collection)).toMatchObject({ id: HERB, collectionId: 900 });
  // The count is set before the lookup fails, id and type only after it succeeds.
  expect(reward(5, Prop.Skill)).toMatchObject({ id: 0, type: 0, count: 25 }); // unknown
  expect(() => reward(999)).toThrow();
});

test('names, scores and room', () => {
  const relic = inBag(RELIC) as EquipmentData;
  expect([relic.getName(), relic.getQuality(), relic.getEquipClassStr()]).toEqual(['潮汐圣杯', 4, '十二阶']);
  // The relic: 50 for the suit, 100 * 0.1 from the row, 12 * 1 and 30 * 0.1 rolled, 75 together.
  // The sword has the same without the 50.
  expect([relic.getScore(), inBag(SWORD).getScore()]).toEqual([75, 25]); // with and without a suit
  expect(relic.getAttrs().map(({ type }) => type)).toEqual([Attr.aCritRateDesc]);
  const rooms = [relic, VoItemData.parse(HERB, Prop.Item, 25), VoItemData.parse(0, Prop.BindCoin, 25)];
  // 25 herbs in stacks of 10 need 3 slots. The coins take their stack size from the item row that
  // stands for them, also the herb's.
  expect(rooms.map((item) => item.getNeedGridCount())).toEqual([1, 3, 3]);
});

test('what the player owns of it', () => {
  const coins = VoItemData.parse(0, Prop.BindCoin, 1);
  // The twin is the property numbered one lower: 3 bound and 40 free make 43.
  expect([coins.getOwnCount(), coins.getOwnCount(true)]).toEqual([3, 43]);
  // A reward lies in no bag, so its kind decides which one is asked, here 2; an item from a bag
  // asks its own, 3.
  expect([VoItemData.parse(RELIC, Prop.Item, 1).getOwnCount(), inBag(HERB).getOwnCount()]).toEqual([203, 310]);
});

test('gifts tell the chance of each thing in them', () => {
  const chances = [GIFT, SINGLE_GIFT].map((id) =>
    inBag(id)
      .getGiftData()
      .map(({ weight }) => weight),
  );
  // The first gift shares out the sum of its weights, 1 of 3 each. In the second each weight
  // stands alone against 10,000, so the chances needn't add up to 100%.
  expect(chances).toEqual([
    ['33.33%', '33.33%', '33.33%'],
    ['必定获得', '25%'],
  ]);
});
