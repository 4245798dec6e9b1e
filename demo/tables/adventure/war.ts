/*
 * Turns the drawing of the land and the text files of the war into the tables of the expedition.
 * Rules and map are read once, when the module loads, and the tables are built from them. Cells
 * are numbered row by row, with the width and the neighbours taken from the client's own helper,
 * so the drawing has to be as wide as the client's grid.
 */
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { CampaignMapHelper } from '../../../src/game/modules/campaign/model/CampaignMapHelper';
import { gradeAt, withIron } from '../items/weapons';
import { list, settings, table } from '../table';
import { beastIds } from '../town/foes';
import { things } from '../town/read';
import { Prop, some } from '../words';
import { drawingsOf, readRuns, rulesOf } from './runs';

// The war of the two towns, who compare how much they have lit.

/** What heroes hold when it opens to them. */
const GRADE = gradeAt(51);
const RULES = rulesOf('war-rules');
/**
 * All rules are read as texts. A name that the file lacks gives NaN here and no error.
 */
const rule = (name: string): number => Number(RULES[name]);

/**
 * The function is called without its class, so this works only as long as it doesn't use "this".
 */
const { GRID_COUNT_WIDTH: SIDE, getNeighborList } = CampaignMapHelper;
/**
 * Only the first drawing is the map. If there is none, signOf gives an empty text for each cell.
 */
const [MAP = []] = drawingsOf('war');
/** What is drawn for a cell: its ground, a find or a city. */
export const signOf = (cell: number): string => MAP[Math.floor(cell / SIDE)]?.[cell % SIDE] ?? '';
/**
 * The reverse of signOf: if a row had 10 cells, a sign in row 2 at column 3, both from 0, would
 * give cell 23.
 */
const cellsOf = (sign: string): number[] =>
  MAP.flatMap((row, y) => [...row].flatMap((one, x) => (one === sign ? [SIDE * y + x] : [])));

/**
 * All errands share this id, so idx has to tell them apart.
 */
const URGENT_TASK = 1;
const errands = readRuns('war-errands').map((line) => ({
  id: URGENT_TASK,
  idx: Number(line.idx),
  desc: line.desc!,
  model: '',
  awards: [],
  score: Number(line.score),
  funId: Number(line.go),
  bossId: [],
}));
/**
 * The beast column only says whether there is one; which one follows from idx. Without it bossId
 * stays empty, and the event gets an icon by its place among errands and finds together. After 4
 * errands the first find would have number 5, so a new errand moves the icons of the finds.
 */
const finds = readRuns('war-finds').map((line) => ({
  id: Number(line.kind),
  idx: Number(line.idx),
  desc: line.name!,
  model: line.model!,
  awards: withIron(things(line.brings!), GRADE),
  score: Number(line.score),
  funId: FuncId.Spark,
  bossId: line.beast ? beastIds(Number(line.idx)) : [],
}));

/** By the share of the land that a town has lit. */
const shares = (awards: 'daily' | 'final') =>
  readRuns('war-shares').map((line) => ({
    id: Number(line.id),
    rate: 1000 + 100 * Number(line.percent),
    awards: things(line[awards]!),
  }));
/**
 * Both tables share the ranges of ranks and differ only in the columns for awards and score.
 */
const ranks = (awards: 'daily' | 'final', score: 'day_score' | 'final_score') =>
  readRuns('war-ranks').map((line) => ({
    id: Number(line.id),
    range: [Number(line.from), Number(line.to)],
    condValue: Number(line[score]),
    awards: things(line[awards]!),
  }));

/**
 * Each thing in a box becomes a row of its own under the same id, while of the rewards for points
 * only the first is taken.
 */
export const war = [
  settings('CFG_SparkExpeditionBase', {
    max_energy: rule('max_energy'),
    max_task_num: rule('max_task_num'),
    event_consume: rule('event_consume'),
    pvp_consume: rule('pvp_consume'),
    boss_enter_consumes: rule('boss_enter_consumes'),
    event_award: things(RULES.event_award!),
    build_normal_desc: RULES.build_normal_desc!,
    build_boss_desc: RULES.build_boss_desc!,
    main_build_desc: RULES.main_build_desc!,
    des_1: RULES.des_1!,
    des_2: RULES.des_2!,
    des_3: RULES.des_3!,
    des_4: RULES.des_4!,
  }),
  table(
    'CFG_SparkExpBuild',
    readRuns('war-cities').map((line) => {
      // The id of a city is its sign in the drawing, so it has to be a single character. A city of
      // one cell is its own centre; a larger one needs a cell that touches all the others, or grid
      // stays undefined.
      const grids = cellsOf(line.id!);
      return {
        id: Number(line.id),
        // A city is drawn on the cell that touches all its others.
        grid: grids.find((cell) => grids.every((other) => other === cell || getNeighborList(cell).includes(other)))!,
        grids,
        model: line.model!,
        name: line.name!,
        awards: things(line.daily!),
        kill_award: Number(line.slayer),
        consume: Number(line.energy),
      };
    }),
  ),
  table(
    'CFG_SparkExpEvent',
    // A beast is known by its head
    [...errands, ...finds].map((row, i) => ({ ...row, icon: row.bossId.length ? '' : `icon_event_${i + 1}` })),
    'id',
    'idx',
  ),
  table('CFG_SparkExpDailyAward', shares('daily')),
  table('CFG_SparkExpWeekAward', shares('final')),
  table('CFG_SparkExpDayRankAward', ranks('daily', 'day_score')),
  table('CFG_SparkExpWeekRankAward', ranks('final', 'final_score')),
  list(
    'CFG_SparkExpTreaLib',
    readRuns('war-boxes').flatMap((line) =>
      withIron(things(line.contents!), GRADE).map((award) => ({ id: Number(line.box), award })),
    ),
  ),
  table(
    'CFG_SparkExpTreaScore',
    readRuns('war-points').map((line) => ({
      id: Number(line.id),
      consumes: [some(Prop.TreaMapScore, Number(line.points))],
      award: things(line.reward!)[0]!,
    })),
  ),
];
