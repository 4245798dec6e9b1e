/*
 * Checks the hints on where to get things against the finished tables. One test collects what
 * prices ask for and looks for a hint, the other follows the hints and looks for the thing. Both
 * reduce things to the text keys of keyOf, so that sets can compare them.
 */
import { expect, test } from 'vitest';
import { readShapes } from '../pack/schema';
import { rowsOf } from '../table';
import { tables } from '../tables';
import { Prop } from '../words';

/** Everything that stands in a cell as something to get, however deep. */
function thingsIn(cell: unknown): string[] {
  // The first half also stops null, whose typeof is object and on which the in operator would
  // throw.
  if (!cell || typeof cell !== 'object') return [];
  if ('type' in cell && 'count' in cell) return [keyOf(cell as unknown as Thing)];
  return Object.values(cell).flatMap(thingsIn);
}
interface Thing {
  readonly type: number;
  readonly id: number;
}
/**
 * Money is known by its property alone and its id is ignored.
 */
const keyOf = ({ type, id }: Thing): string => (type === Prop.Item ? `item ${id}` : Prop[type]!);
const shelf = (shop: number) =>
  rowsOf(tables, 'CFG_StoreItem')
    .filter(({ id }) => id === shop)
    .map(({ item }) => item);

/**
 * The keys must equal the texts of the places in sources.ts letter for letter. A place without an
 * entry here is not checked.
 */
const PLACES: Readonly<Record<string, readonly unknown[]>> = {
  商城购买: shelf(1),
  钻石好礼: shelf(1004),
  骰途任务: rowsOf(tables, 'CFG_OpenTask'),
  公会商店: shelf(1000),
  竞技场: [shelf(1001), rowsOf(tables, 'CFG_ArenaBase')],
  神秘商城: rowsOf(tables, 'CFG_MysticShop').map(({ awards }) => awards),
  材料合成: rowsOf(tables, 'CFG_MaterialMerge').map(({ awards }) => awards),
  首领掉落: rowsOf(tables, 'CFG_BossInfo').map(({ awards }) => awards),
  魂卡首领: rowsOf(tables, 'CFG_BossInfo').flatMap(({ id, awards }) => (id === 2 ? awards : [])),
  通关秘境后奇遇: rowsOf(tables, 'CFG_AbyssTriggerBase'),
  秘境掉落: rowsOf(tables, 'CFG_WonderlandLevel').map(({ awards }) => awards),
  深渊掉落: [rowsOf(tables, 'CFG_AbyssLevel'), rowsOf(tables, 'CFG_AbyssItems')],
};
for (const floor of rowsOf(tables, 'CFG_WonderlandLevel'))
  Object.assign(PLACES, { [`秘境第${floor.id}层起`]: floor.awards });

/** What a hero spends without a button. */
const SPENT_ALONE = ['Bullet', 'CREATURE_MP', 'SkillLibExp', 'TreaMapScore'];

test('whatever a button can ask for, the player reads where to get it', () => {
  const known = rowsOf(tables, 'CFG_MaterialItem').flatMap(({ struct }) => struct.map(keyOf));
  const shapes = readShapes();
  const prices = tables.flatMap(({ name, rows }) => {
    const { columns } = shapes.get(name)!;
    // Prices are found by the type of a column, and names with award or show are left out.
    const costs = columns.filter(({ name: column, type }) => type.includes('Cost') && !/award|show/.test(column));
    return rows.flatMap((row) => costs.map((column) => (row as Readonly<Record<string, unknown>>)[column.name]));
  });
  const [{ normal, special }] = rowsOf(tables, 'CFG_OpenServerBase') as [{ normal: number; special: number }];
  const asked = [...thingsIn(prices), `item ${normal}`, `item ${special}`];
  // Equality works both ways: the test also fails when one of these four gets a hint or is no
  // longer asked for.
  expect(new Set(asked.filter((key) => !known.includes(key)))).toEqual(new Set(SPENT_ALONE));
});

test('whoever is sent to a place for a thing can get it there', () => {
  const missing = rowsOf(tables, 'CFG_MaterialItem').flatMap(({ struct, source }) =>
    source.flatMap(({ desc }) => {
      const found = PLACES[desc] && new Set(thingsIn(PLACES[desc]));
      return found
        ? struct
            .map(keyOf)
            .filter((key) => !found.has(key))
            .map((key) => `${key}: ${desc}`)
        : [];
    }),
  );
  expect(missing).toEqual([]);
});
