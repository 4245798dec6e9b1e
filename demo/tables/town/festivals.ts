/*
 * Builds the tables of the three carnivals and appends those of the weekly feasts. The numbers
 * come from the town's text files through readTown and ladder, arrive as text and are turned into
 * numbers here, while prizes go through things. All three carnivals take their tasks from one
 * file, told apart by the word in its feast column. Everything is computed once, on import, so a
 * bad line in a file shows as soon as the tables are loaded.
 */
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { CostEntry } from '../../../src/config/struct/cells';
import { THING } from '../items/things';
import { gradeAt, withIron } from '../items/weapons';
import { valueOf } from '../journey';
import { list, settings, table, upTo } from '../table';
import { diamonds, item, Prop } from '../words';
import { monsterId } from '../world/monsters';
import { feasts } from './feasts';
import { ladder } from './ladders';
import { readTown, things } from './read';
import { LAST_DAYS } from './rules';

// The three carnivals of a server's first days: a ring to walk with dice, a wheel to throw knives at, a draw with keys.

const tasksOf = (feast: string): RowOf<'CFG_OpenTask'>[] =>
  readTown('feast-tasks')
    .filter((task) => task.feast === feast)
    .map(({ id, type, count, text, go, gives }) => ({
      id: Number(id),
      type: Number(type),
      cnt: Number(count),
      prob: things(gives!),
      desc: text!,
      showwin: Number(go),
    }));
/** The squares are worth more after so many laps. */
const BETTER_AFTER = [3, 6, 9, 12];
/**
 * One library more than there are thresholds: four of them make the libraries 1 to 5, the first
 * for the laps before any threshold is passed.
 */
const LIBRARIES = upTo(BETTER_AFTER.length + 1);
/**
 * What follows a colon, up to the next space, is a formula and not yet a number. It is worked out
 * for the library first, because things gets the finished amounts. A formula must therefore have
 * no spaces in it.
 */
const onSquare = (gives: string, library: number): CostEntry[] =>
  things(gives.replace(/:(\S+)/g, (_, formula) => `:${valueOf(formula, library)}`));

/** The golden knight stands behind the die. */
const HOST = 13;
/** Mounts that the exchange shops are famous for. */
const STAGE = 7;
const GENESIS = 8;
/**
 * Only the second number changes: the mount 7 gives [3, 7, 1, 1, 0, 0].
 */
const ridden = (mount: number) => [3, mount, 1, 1, 0, 0] as const;

export const festivals = [
  settings('CFG_OpenServerBase', {
    normal: THING.dice,
    special: THING.goldDice,
    model: [[1, HOST, 1, 1, 0, 0], ridden(STAGE)],
    days: LAST_DAYS.launch,
  }),
  table(
    'CFG_OpenCircle',
    upTo(BETTER_AFTER.at(-1)! + 1).map((id) => ({ id, lib_id: 1 + BETTER_AFTER.filter((laps) => laps < id).length })),
  ),
  list(
    'CFG_OpenGridLib',
    LIBRARIES.flatMap((id) =>
      readTown('board').map(({ square, gives, bright }) => ({
        id,
        idx: Number(square),
        awards: onSquare(gives!, id),
        tag: Number(bright ?? 0),
      })),
    ),
  ),
  table(
    'CFG_OpenCircleAward',
    ladder('laps').map(({ step, at, gives }) => ({ id: step, lib_id: at, awards: things(gives) })),
  ),
  table('CFG_OpenTask', tasksOf('dice')),

  settings('CFG_PhysicBase', {
    func_id: FuncId.PhysicsActivity,
    consume: [item(THING.throwingKnife)],
    model: [ridden(GENESIS)],
  }),
  table(
    'CFG_PhysicAward',
    ladder('needle').map(({ step, at, gives }) => ({ id: step, score: at, awards: things(gives) })),
  ),
  table(
    'CFG_PhysicGame',
    readTown('needle').map(({ knives, score, physicsCoin }) => ({
      id: Number(knives),
      score: Number(score),
      awards: things(`physicsCoin:${physicsCoin}`),
    })),
  ),
  table('CFG_PhysicGameTask', tasksOf('needle')),

  settings('CFG_SoulCelebrationBase', {
    consume: item(THING.soulKey),
    consumeReplace: diamonds(50),
    // All soul gear is made of one steel. For the case that holds it the window keeps its seven pictures.
    show_items: upTo(7).map(() => ({ type: Prop.Item, id: THING.soulChest })),
    func_id: FuncId.SoulActivity,
  }),
  table(
    'CFG_SoulCelebration',
    readTown('soul-prizes').map(({ id, show, chance, gives }) => ({
      id: 100 + Number(id),
      show_type: Number(show),
      show_pro: Number(chance),
      award: withIron(things(gives!), gradeAt(40))[0]!,
    })),
    ({ id }) => Math.floor(id / 100),
    ({ id }) => id % 100,
  ),
  table('CFG_SoulCelebrationTask', tasksOf('soul')),
  settings('CFG_OpenServerBossBase', {
    monster_id: monsterId('toad'),
    show_reward: [diamonds(100), item(THING.luckyBag)],
    tp_id: 42,
  }),
  ...feasts,
];
