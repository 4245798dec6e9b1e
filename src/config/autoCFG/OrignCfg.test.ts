/*
 * Feeds small files to the table classes through testTables and checks what their lookups return.
 * The classes are imported before any file is there, and some cases read a table first and fill it
 * afterwards, so the order of the calls within a test is part of what it checks.
 */
import { expect, test } from 'vitest';
import { CFG_LanguageCustomize } from '../newCfg/core/CFG_LanguageCustomize';
import { CFG_GlobalTable, CFG_GuildTech, CFG_Item_Int, CFG_PropId, CFG_Scene, CFG_Skill_Int } from './ConfigInterface';
import { DesignDataNotFoundError } from './DesignDataNotFoundError';
import { testTables } from './testTables';

test('a text that the login asks for in vain is there as soon as the tables are', () => {
  // Runs the same lookup twice; a miss remembered from the first call would break the second.
  const find = (): string | undefined => CFG_LanguageCustomize.findInLangIdIndex('language51')?.cn;
  expect(find()).toBeUndefined();
  testTables({ CFG_LanguageCustomize_Int: { 1: { id: 1, langId: 'language51', cn: '连接失败' } } });
  expect(find()).toBe('连接失败');
});

test('rows are found by id and by their place in the file', () => {
  testTables({
    CFG_Item_Int: { 12: { id: 12 }, 3: { id: 3, offset: { id: 99 } }, 5: { id: 5 }, b: { id: 'b' }, a: { id: 'a' } },
    CFG_Skill_Int: { 7: { 2: { id: 7, level: 2 }, 1: { id: 7, level: 1 } }, 4: { id: null, 1: { id: 4, level: 1 } } },
    CFG_Scene: [{ id: 2 }, { id: 1 }],
  });
  // Integer keys come first in ascending order, then b and a as written.
  expect(CFG_Item_Int.getList().map(({ id }) => id)).toEqual([3, 5, 12, 'b', 'a']);
  expect(CFG_Item_Int.get('5')).toBe(CFG_Item_Int.get(5));
  // 99 occurs only inside a nested object, and the other two are names that plain objects inherit;
  // none may pass for a row.
  expect([99, 'constructor', '__proto__'].map((id) => CFG_Item_Int.getOrNull(id))).toEqual([null, null, null]);

  // With only the first key the last level wins, 2 after 1.
  expect(CFG_Skill_Int.get(7)?.level).toBe(2);
  expect(CFG_Skill_Int.getByKeys(7, 1)?.level).toBe(1);
  // The null beside the row must not hide it.
  expect(CFG_Skill_Int.getByKeys(4, 1)?.id).toBe(4);
  expect(CFG_Skill_Int.getGroup(7).map(({ level }) => level)).toEqual([1, 2]);
  // Too few keys, one too many and an unknown id.
  expect([CFG_Skill_Int.getByKeys(7), CFG_Skill_Int.getByKeys(7, 1, 'level'), CFG_Skill_Int.getByKeys(9, 1)]).toEqual([
    null,
    null,
    null,
  ]);
  expect(CFG_Scene.getList().map(({ id }) => id)).toEqual([2, 1]);
  expect(CFG_Scene.getByKeys(1)?.id).toBe(1);
});

test('a table of settings has no rows; a missing table stays empty', () => {
  testTables({ CFG_GlobalTable: { relive_consumes: [{ type: 2008, id: 0, count: 50 }] } });
  expect(CFG_GlobalTable.getConstants().relive_consumes[0]?.count).toBe(50);

  expect([CFG_GuildTech.getList(), CFG_GuildTech.getOrign()]).toEqual([[], null]);
  testTables({ CFG_GuildTech: { 1: { id: 1 } } });
  expect(CFG_GuildTech.getOrNull(1)).toBeNull();
  expect(() => CFG_GuildTech.getOrThrow(42)).toThrow(new DesignDataNotFoundError('CFG_GuildTech.getOrThrow', 42));
});

test('rows have the methods and starting values of the class that extends their table, whoever comes first', () => {
  class Props extends CFG_PropId {
    override readonly flyCount: number = 7;
    isCoin(): boolean {
      return this.keyCol === 'Coin';
    }
  }
  testTables({ CFG_PropId: { 1: { id: 1, keyCol: 'Coin' }, 2: { id: 2, keyCol: 'Sex', flyCount: 0 } } });
  const first = CFG_PropId.get(1);
  expect(Props.get(1)).toBe(first);
  // Row 1 has no flyCount and keeps the 7 of the class; the 0 in row 2 is a real value and
  // replaces it.
  expect(Props.getList().map((row) => [row.isCoin(), row.flyCount])).toEqual([
    [true, 7],
    [false, 0],
  ]);
});
