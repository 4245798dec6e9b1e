/*
 * Checks the demo's tables from two sides. The tables are zipped once and handed to the client's
 * own ResManager, whose config classes must then find rows in them without logging an error. After
 * that, findFaults is fed small tables with one thing wrong in each, and has to report that one
 * thing and nothing else. Both halves rest on the shapes that readShapes takes from the client's
 * types: the first picks the classes to ask by them, the second passes on only the few shapes that
 * a case needs.
 */
import { expect, test, vi } from 'vitest';
import * as classes from '../../src/config/autoCFG/ConfigInterface';
import type { OrignCfg } from '../../src/config/autoCFG/OrignCfg';
import { Logger } from '../../src/framework/log/Logger';
import { ResManager } from '../../src/manager/res/ResManager';
import { zipTables } from './pack';
import { findFaults } from './pack/check';
import { readShapes } from './pack/schema';
import { list, settings, type Table, table } from './table';
import { tables } from './tables';

const shapes = readShapes();
const archive = zipTables(tables);

test('the client finds rows in every table that it reads', () => {
  // The spy has to be in place before the archive is added, so that errors logged while loading
  // count as well as those logged while reading.
  const log = vi.spyOn(Logger, 'error');
  ResManager.getInstance().addArchive('config', archive);
  const own = Object.values(classes) as unknown as (typeof OrignCfg & { getOrign(): unknown })[];
  // Exports without getIntName are no tables, and a table without known columns has nothing to be
  // read.
  const read = own.filter((one) => 'getIntName' in one && shapes.get(one.getIntName())?.columns.length);
  // Guards the filter above: if it let nothing through, the list of empty tables would be empty
  // too and the test would pass without checking anything.
  expect(read.length).toBeGreaterThan(270);
  // A record of settings has no rows to look up, so it only has to exist. Any other table needs a
  // first row that is found again under its own id.
  const empty = read.filter((one) => {
    const [row] = one.getList() as { id: number }[];
    return shapes.get(one.getIntName())?.keys === null ? !one.getOrign() : !row || one.getOrNull(row.id) === null;
  });
  expect(empty.map((one) => one.getIntName())).toEqual([]);
  expect(log).not.toHaveBeenCalled();
});

/**
 * The type never fits every parameter, so rows that break the row type on purpose still compile.
 */
const bent = (rows: readonly object[]) => rows as never;
const ART = new Set(['image/skill/slash', 'ui/common/propIcon/icon_attack']);
/**
 * Rows that the cases lean on: 9 is the type in their attr, 2005 the type in a price. They go into
 * every check, so they must be free of faults themselves.
 */
const around = [
  table('CFG_BuffType', bent([{ id: 9, name: '攻击', comment: '', icon: 'icon_attack', showType: 0, suffix: '' }])),
  table('CFG_PropId', bent([{ id: 2005, keyCol: 'Coin', comment: '金币', item: 0, attrId: 9, attrSort: 0 }])),
];
const trait = { id: 1, name: '', desc: '', icon: 'slash', attsType: 1, skillSonType: 1, hideIcon: 0, target_conds: [] };
const preset = { lv_range: [1, 2], level: 1, quality: 1 };
const level = { max_lv: 2, stage: 0, lv_consume: [], break_consume: [], attr: [] };
const help = { cn: '' };

// Each case is a label, the table and the expected line. An empty text stands for no fault at all.
// The cases spread a valid template and change one value, so that a second fault can't hide the
// first.
test.each<[string, Table, string | RegExp]>([
  ['a whole row', table('CFG_PassiveSkill_Int', [trait]), ''],
  ['no id', table('CFG_PassiveSkill_Int', bent([{ ...trait, id: undefined }])), /without an id/],
  [
    'two rows in one place',
    table('CFG_PassiveSkill_Int', [trait, trait]),
    'CFG_PassiveSkill_Int 1: two rows stand here',
  ],
  ['a missing column', table('CFG_LevelInfo', bent([{ id: 1 }])), 'CFG_LevelInfo 1: exp is missing'],
  ['an unknown column', table('CFG_LevelInfo', bent([{ id: 1, exp: 5, xp: 6 }])), /reads no xp/],
  [
    'a picture that nobody drew',
    table('CFG_PassiveSkill_Int', [{ ...trait, icon: 'x' }]),
    /icon: there is no image\/skill\/x/,
  ],
  [
    'a dead reference',
    table('CFG_HangUp', [{ id: 7, expAward: 1, dropItemLevel: 1 }]),
    /CFG_WonderlandLevel has no row 7/,
  ],
  [
    'a gap in positions',
    table(
      'CFG_AutoRecycleSet',
      [1, 3].map((id) => ({ ...preset, id })),
    ),
    /id jumps to 3 instead of 2/,
  ],
  ['too few keys', table('CFG_GuildTech', bent([{ id: 1 }]), 'id'), /under 1 keys, the game looks under 3/],
  [
    'a number as formula',
    list('CFG_RideLevelUp', bent([{ ...level, id: 1, attr: [{ type: 9, value: 250 }] }])),
    /250 is no text/,
  ],
  [
    'a broken formula',
    list('CFG_RideLevelUp', [{ ...level, id: 1, attr: [{ type: 9, value: '2*(#' }] }]),
    /"2\*\(#" can't be read/,
  ],
  [
    'a price rounded to nothing',
    list('CFG_RideLevelUp', [{ ...level, id: 1, lv_consume: [{ type: 2005, id: 0, count: 'lv', round: 0 }] }]),
    /round is 0/,
  ],
  [
    'an unknown condition',
    settings('CFG_GlobalTable', { relive_consumes: [], trigger_condition: [{ type: 77 }] }),
    /kind of condition 77/,
  ],
  [
    'an unknown item',
    settings('CFG_GlobalTable', { relive_consumes: [{ type: 1002, id: 5, count: 1 }], trigger_condition: [] }),
    /no item 5/,
  ],
  [
    'a link to nowhere',
    table('CFG_Function', [{ id: 1, name: '', icon: '', func: '@@showWin,NOWHERE' }]),
    /leads nowhere/,
  ],
  [
    'texts of conditions in the wrong order',
    table('CFG_LanguageCustomize_Int', [
      { ...help, id: 1, langId: 'condType12' },
      { ...help, id: 2, langId: 'condType1' },
    ]),
    /condType12 stands before condType1 /,
  ],
])('%s gives one line', (_, wrong, expected) => {
  // Only the shapes of tables that are present may go in, since each known table that is absent
  // gives a line of its own, as the last test shows.
  const known = new Map([...shapes].filter(([name]) => [...around, wrong].some((one) => one.name === name)));
  const faults = findFaults([...around, wrong], known, ART);
  // The list must have exactly one entry, so a follow-up fault fails the case too. A plain text is
  // matched as a pattern, anywhere in the line.
  if (expected) expect(faults).toEqual([expect.stringMatching(expected)]);
  else expect(faults).toEqual([]);
});

test('a missing table is named', () => {
  const known = new Map([...shapes].filter(([name]) => name === 'CFG_LevelInfo'));
  expect(findFaults([], known, ART)).toEqual(['CFG_LevelInfo: the table is missing. The game reads id, exp']);
});
