/*
 * Checks rules that span several rows, tables or files, which no single row can show. One test
 * runs a script in a Node process of its own; the others read the finished tables.
 */
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { CFG_Client_Const as Id } from '../../../src/config/newCfg/core/CFG_Client_Const';
import { BOSS_CARDS, privilegeCards } from '../items/privilegeCards';
import { rowsOf, rulesIn } from '../table';
import { tables } from '../tables';

test('the files of abyss, realm and war have no faults', () => {
  const check = join(import.meta.dirname, '../../runs/check.mjs');
  // A script that exits with an error code makes execFileSync throw, so the test fails even before
  // the text is compared.
  expect(execFileSync(process.execPath, [check, '--read'], { encoding: 'utf8' })).toMatch(/\nNothing is wrong\./);
});

test('two equal weapons merge into the next better one of their kind, as large as they are', () => {
  const weapons = new Map(
    rowsOf(tables, 'CFG_AbyssItems')
      .filter(({ type }) => type === 1)
      .map((row) => [row.id, row]),
  );
  // Quality 10 is the top and is left out. Otherwise 207 with quality 3 must find 206 with quality
  // 4; a missing id gives undefined and fails too.
  for (const { id, name, quality, style } of weapons.values())
    if (quality! < 10) expect(weapons.get(id - 1), name).toMatchObject({ name, style, quality: quality! + 1 });
});

test('who clears the next place passed this one quickly, and only one thing is given for it', () => {
  for (const name of ['CFG_AbyssLevel', 'CFG_WonderlandLevel'] as const) {
    const rows = rowsOf(tables, name);
    // Ids 1, 2, 3 demand 2, 3, 0.
    expect(rows.map(({ quick_level }) => quick_level)).toEqual([...rows.slice(1).map(({ id }) => id), 0]);
    for (const { first_awards, quick_awards } of rows)
      expect([first_awards.length, quick_awards.length]).toEqual([1, 1]);
  }
});

test('each card with a privilege lies on a floor of the realm, but those that are sold', () => {
  const found = rowsOf(tables, 'CFG_WonderlandLevel').map(({ first_awards: [award] }) => award!.id);
  const cards = privilegeCards.map(({ id }) => id).filter((id) => !(BOSS_CARDS as readonly number[]).includes(id));
  // Equality also asks for the order: the cards must lie on rising floors as privilegeCards lists
  // them, none of them twice.
  expect(found.filter((id) => cards.includes(id))).toEqual(cards);
});

test('no cell of the war belongs to two cities, and each city stands on its own', () => {
  const cities = rowsOf(tables, 'CFG_SparkExpBuild');
  const cells = cities.flatMap(({ grids }) => grids);
  // A cell listed twice within one city fails here too.
  expect(new Set(cells).size).toBe(cells.length);
  for (const { grid, grids, name } of cities) expect(grids, name).toContain(grid);
});

test('a hero carries no more weapons from the abyss than he has places for', () => {
  const { max_weapon } = rulesIn(tables, 'CFG_AbyssBase');
  // The cast only satisfies the type of the key; the real max_weapon picks the name at run time.
  expect(rowsOf(tables, 'CFG_Client').map(({ id }) => id)).toContain(Id[`multi_weapon_${max_weapon as 6}`]);
});
