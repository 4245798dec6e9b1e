/*
 * Prints game tables to the console, or tells whether a made-up hero meets a list of conditions.
 * Arguments pass through one chain of cases at the end: help, no argument, conditions, an unknown
 * name, a table with keys, a table alone. Before any of these but help, the tables are packed and
 * the archive is handed to the ResManager, since the lookups read from there. An unknown table or
 * row sets the exit code to 1.
 */
import { readFileSync } from 'node:fs';
import { App } from '../../src/App';
import type { TableName } from '../../src/config/autoCFG/ConfigTables';
import { type OrignCfg, table } from '../../src/config/autoCFG/OrignCfg';
import { CFG_PropId_Const as Prop } from '../../src/config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../src/config/struct/ConditionStd';
import type { ConditionList } from '../../src/config/struct/cells';
import { ActorPropertyModel } from '../../src/game/data/ActorPropertyModel';
import { ResManager } from '../../src/manager/res/ResManager';
import { I18nManager } from '../../src/manager/texts/I18nManager';
import { ARCHIVE, packTables } from './pack';
import { readShapes } from './pack/schema';

// Looks into the tables as the client sees them, with the client's own code.

const USAGE = `Looks into the game's tables.
  npx tsx demo/tables/look.ts                      all tables with their number of rows
  npx tsx demo/tables/look.ts CFG_Item_Int         the rows of a table
  npx tsx demo/tables/look.ts CFG_Item_Int 1010    one row, by its id or its keys (CFG_Skill_Int 201 1)
  npx tsx demo/tables/look.ts conditions '[{"type":0,"value":10}]' level=12 day=3 2005=100
                                                   whether a hero with that level, on that server day and with those
                                                   properties, meets the conditions`;
const WIDTH = 120;

type Row = Readonly<Record<string, unknown>>;
/**
 * Takes the first of five columns that holds a non-empty text. Numbers are passed over, and a row
 * with none of them gets an empty name.
 */
const nameOf = ({ name, text, cn, keyCol, desc }: Row): string =>
  String([name, text, cn, keyCol, desc].find((one) => typeof one === 'string' && one) ?? '');

function listTables(): void {
  for (const [name, { keys, columns }] of readShapes()) {
    // Settings are one object without rows to count, and shapes without columns are left out.
    if (columns.length) console.log(`${name.padEnd(32)}${keys === null ? 'settings' : classOf(name).getList().length}`);
  }
}

/**
 * The casts check nothing at run time: callers pass names that readShapes knows.
 */
const classOf = (name: string): typeof OrignCfg => table(name as TableName) as typeof OrignCfg;

function listRows(name: string): void {
  const isSettings = readShapes().get(name)?.keys === null;
  if (isSettings) return console.log(JSON.stringify(table(name as TableName).getOrign(), null, 2));
  for (const row of classOf(name).getList() as readonly Row[]) {
    const rest = JSON.stringify(row).slice(1, -1);
    // padEnd only fills up, so a long id shifts its line. The cut to WIDTH keeps one row on one
    // line.
    console.log(`${String(row.id).padEnd(9)}${nameOf(row).padEnd(12)} ${rest}`.slice(0, WIDTH));
  }
}

function showRow(name: string, keys: readonly string[]): void {
  const own = classOf(name);
  // The keys are tried together first. If they lead to no row, the first alone is tried as an id.
  const row = own.getByKeys(...keys) ?? own.getOrNull(keys[0]!);
  console.log(row ? JSON.stringify(row, null, 2) : `${name} has no row ${keys.join(' ')}.`);
  if (!row) process.exitCode = 1;
}

/** "level=12" and the like. Numbers are properties. */
function makeHero(traits: readonly string[]): { readonly hero: ActorPropertyModel; readonly day: number } {
  // "level=12" becomes the pair level and 12. If a trait comes twice the last one counts, and
  // "level" without a value falls back to 1 below.
  const given: Record<string, string> = Object.fromEntries(traits.map((trait) => trait.split('=')));
  const { level = '1', day = '1', ...properties } = given;
  const hero = new ActorPropertyModel();
  hero.setPropValue(Prop.CREATURE_LEVEL, level);
  for (const [property, value] of Object.entries(properties)) hero.setPropValue(Number(property), value);
  return { hero, day: Number(day) };
}

function checkConditions(list: ConditionList, traits: readonly string[]): void {
  const { hero, day } = makeHero(traits);
  App.register({
    I18nManager: () => I18nManager.getInstance(),
    TimeManager: () => ({ getOpenDay: () => day, getCurServerMS: () => Date.now() }) as never,
    ViewManager: () => ({ hasBaseViewOpen: () => false, isOpened: () => false }) as never,
  });
  for (const condition of list) {
    const name = ConditionStd.getName([condition]) || JSON.stringify(condition);
    console.log(`${ConditionStd.checkMet(condition, hero) ? 'met ' : 'open'}  ${name}`);
  }
  // The whole list is judged by checkAllMet and not by adding up the lines above, so the client's
  // code decides how conditions combine.
  console.log(ConditionStd.checkAllMet(list, false, hero) ? 'The list is met.' : 'The list is not met.');
}

// Whoever reads only the first lines closes the pipe.
process.stdout.on('error', () => process.exit());

const [first, ...rest] = process.argv.slice(2);
if (first === 'help' || first === '--help') console.log(USAGE);
else {
  await packTables();
  ResManager.getInstance().addArchive('config', readFileSync(ARCHIVE));
  if (!first) listTables();
  else if (first === 'conditions') checkConditions(JSON.parse(rest[0] ?? '[]'), rest.slice(1));
  else if (!readShapes().has(first)) {
    console.error(`There is no table ${first}.\n${USAGE}`);
    process.exitCode = 1;
  } else if (rest.length) showRow(first, rest);
  else listRows(first);
}
