import { expect, test } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { UserController } from '../../../../manager/Player';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { DressUpKind, dressEntries, isWorn } from './looks';

const { ADT_DressUpData, ADT_HeroList, ADT_WeaponDress } = gameProto.enum_def.ActorDataType;
const [SWORD, BOW] = [1010, 1120];
/**
 * The type counts from 1 as in the table: 1 hero, 2 weapon, 4 title. Titles belong to nobody, so
 * their owner is 0.
 */
const look = (id: number, type: number, owner = 0) => ({ id, type, owner, name: `${id}`, icon: '', quality: 1 });
/** Cheap to raise, up to the second star. */
const PRICE = [{ type: 2008, id: 0, count: 1 }];
/**
 * Pairs for Object.fromEntries, keyed by star: two stars give keys 1 and 2.
 */
const stars = (id: number, most: number) =>
  Array.from({ length: most }, (_, i) => [i + 1, { id, lv: i + 1, consume: PRICE, attr: [] }]);
testTables({
  CFG_DressUp: Object.fromEntries(
    [
      ...[look(1, 1, 1), look(2, 1, 2), look(3, 1, 3), look(12, 1, 1)],
      ...[look(31, 2, BOW), look(32, 2, SWORD), look(33, 2, SWORD)],
      ...[look(41, 4), look(42, 4), look(43, 4), look(44, 4), look(45, 4)],
    ].map((row) => [row.id, row]),
  ),
  CFG_DressUpStar: { 43: Object.fromEntries(stars(43, 2)), 44: Object.fromEntries(stars(44, 2)) },
  CFG_Item_Int: {},
  CFG_HeroBaseConfig: {},
});

const hero = new ActorPropertyModel();
// Every price counts as affordable, so whether a look can grow depends on its stars alone.
App.register({
  UserController: () => ({ heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as unknown as UserController,
  ActorDataStrategyFactory: () => ActorDataStrategyFactory,
  EventManager: () => ({ emitEvent() {} }) as never,
  GlobalFunc: () => ({ checkIsEnough: () => [true, 0] }),
});
/**
 * Each row gets level 1, which for a look means one star; val matters for the looks of weapons.
 */
const own = (type: number, rows: readonly (readonly [id: number, val: number])[]): void =>
  ActorDataStrategyFactory.getStrategy(type)!.handleInit({
    type,
    list: rows.map(([id, val]) => ({ type, id, idx: 0, lv: 1, val })) as never,
  });

test('first what is used, then what is owned and can grow; each weapon keeps its own look', () => {
  hero.setPropValue(Prop.HeroId, 3);
  hero.setPropValue(Prop.TitleId, 45);
  hero.setPropValue(Prop.CREATURE_WeaponId, SWORD);
  own(ADT_HeroList, [
    [2, 0],
    [3, 0],
  ]);
  own(
    ADT_DressUpData,
    [42, 43, 45, 31].map((id) => [id, 0] as const),
  );
  own(ADT_WeaponDress, [[BOW, 31]]);
  const order = (kind: DressUpKind) => dressEntries(kind).map(({ id }) => id);
  // Hero 3 is played, 2 is owned, 1 is neither. Look 12 adds no entry, as it belongs to hero 1 as
  // well.
  expect(order(DressUpKind.Hero)).toEqual([3, 2, 1]);
  // The table names the bow first, so the sword leads only because it is in hand.
  expect(order(DressUpKind.Weapon)).toEqual([SWORD, BOW]);
  // Ranks 6, 3, 2, 1, 0: 45 is worn and owned, 43 owned and able to grow, 42 just owned, 44 only
  // has stars to gain, 41 nothing.
  expect(order(DressUpKind.Title)).toEqual([45, 43, 42, 44, 41]);
  const weapons = dressEntries(DressUpKind.Weapon).flatMap(({ looks }) => looks);
  // The bow's look counts as worn although the sword is in hand.
  expect(weapons.filter(isWorn).map(({ id }) => id)).toEqual([31]);
});
