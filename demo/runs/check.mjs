// Reads all tables of this folder and names what is wrong; then plays, and prints how it went.
//   node demo/runs/check.mjs          half a minute
//   node demo/runs/check.mjs --quick  a tenth of the runs
//   node demo/runs/check.mjs --read   plays nothing
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { boxesOf, floors, loot, PLAYERS, plans, random, read, result, rules, shapes, weapons } from './bagplay.mjs';
import {
  CELLS,
  cities,
  errands,
  finds,
  mirrorOf,
  NEXT,
  opposite,
  play,
  rows,
  SIDE,
  sign,
  summary,
  usual,
} from './war.mjs';

const faults = [];
/**
 * Collects instead of throwing, so that one pass names all faults; the list is printed at the end.
 */
const expect = (isRight, text) => isRight || faults.push(text);
const journey = (name) => read(`../journey/${name}`);
/**
 * 'coin:5 whistle:2' becomes [['coin', 5], ['whistle', 2]], and empty text gives an empty list. A
 * missing count becomes NaN, which fails the test for more than 0.
 */
const pairs = (text) =>
  text
    .split(' ')
    .filter(Boolean)
    .map((pair) => pair.split(':'))
    .map(([thing, count]) => [thing, Number(count)]);
/** Abyss coins that the journey counts on for a run. */
const coinsOf = (activity, step) => {
  const { rewards } = journey('activities').find((row) => row.activity === activity);
  // Takes everything from the colon to the next space, so the formula must be written without
  // spaces.
  const [, formula] = /abyssMoney:(\S+)/.exec(rewards);
  // The formula is run as JavaScript after each # is replaced: '100+20*#' at step 3 gives 160. The
  // step may be a fraction, as in the week's sums below.
  return Number(new Function(`return ${formula.replaceAll('#', step)}`)());
};
const sum = (list) => list.reduce((total, one) => total + one, 0);
/**
 * The list must be exactly 1, 2, 3 and so on, since much of the code uses such a number less one
 * as an index.
 */
const counts = (list, name) =>
  list.forEach((one, i) => expect(Number(one) === i + 1, `${name}: ${one} stands at place ${i + 1}.`));
/**
 * Strictly: equal neighbours are a fault. As the list is cut by one, list[i] is the value before
 * the current one.
 */
const rises = (list, name) =>
  list.slice(1).forEach((one, i) => expect(Number(one) > Number(list[i]), `${name}: ${one} follows ${list[i]}.`));

// Every file: as many cells as columns, known things, texts that fit.
const known = new Set(
  [...journey('currencies'), ...read('../town/things'), ...read('things')].map(({ thing }) => thing),
);
/**
 * Columns that hold thing:count pairs, in whichever table they occur; a table without such a
 * column is passed over.
 */
const REWARDS = [
  'first',
  'also',
  'award',
  'daily',
  'final',
  'brings',
  'contents',
  'reward',
  'mount',
  'pet',
  'rune',
  'free',
  'yuan30',
  'yuan68',
];
// Takes each table in the folder, so a new one is covered without being listed here.
for (const file of readdirSync(import.meta.dirname).filter((name) => name.endsWith('.tsv'))) {
  // Read raw, because read turns lines into objects and a shifted or missing cell could no longer
  // be counted.
  const [, head, ...lines] = readFileSync(join(import.meta.dirname, file), 'utf8')
    .trimEnd()
    .split('\n');
  for (const line of lines)
    expect(
      line.split('\t').length === head.split('\t').length,
      `${file}: a line has other columns: ${line.slice(0, 40)}`,
    );
  for (const row of read(file.slice(0, -4)))
    for (const column of REWARDS)
      for (const [thing, count] of pairs(row[column] ?? ''))
        expect(known.has(thing) && count > 0, `${file}: what is ${thing}:${count}?`);
}

// The bags.
const reached = (cells, next) => {
  // Spreads from the first cell to its neighbours; a Set being walked also visits members added on
  // the way. There must be at least one cell, and next must return cells of the same type as the
  // list.
  const seen = new Set([cells[0]]);
  for (const cell of seen) for (const other of next(cell)) if (cells.includes(other)) seen.add(other);
  return seen.size === cells.length;
};
/**
 * Four sides, no corners. String([1, 2]) is '1,2', the form in which the cells are named;
 * neighbours outside are dropped by reached.
 */
const beside = (cell) => {
  const [r, c] = cell.split(',').map(Number);
  return [
    [r - 1, c],
    [r + 1, c],
    [r, c - 1],
    [r, c + 1],
  ].map(String);
};
counts(
  read('shapes').map(({ id }) => id),
  'shapes',
);
for (const [name, shape] of Object.entries(shapes)) {
  expect(
    shape.length <= 4 && shape.every((row) => row.length === shape[0].length && row.length <= 4),
    `The shape ${name} is no rectangle of 4 by 4 at most.`,
  );
  // Each outer row and column needs a filled cell, otherwise the shape would claim room that it
  // doesn't use.
  expect(
    shape[0].includes(1) && shape.at(-1).includes(1) && shape.some((row) => row[0]) && shape.some((row) => row.at(-1)),
    `The shape ${name} has an empty edge.`,
  );
  expect(
    reached(
      shape.flatMap((row, r) => row.flatMap((on, c) => (on ? [`${r},${c}`] : []))),
      beside,
    ),
    `The shape ${name} falls apart.`,
  );
}
// Compared as text, since two arrays with the same content are still different members of a Set.
expect(
  new Set(Object.values(shapes).map((shape) => JSON.stringify(shape))).size === Object.keys(shapes).length,
  'Two shapes are the same.',
);
// Name of the bag, its greatest width, and the rule that says how many '+' cells it must have.
for (const [name, most, adverts] of [
  ['fight', 12, 'ad_fight'],
  ['safe', 8, 'ad_safe'],
]) {
  const cells = plans[name].flatMap((row, r) => [...row].map((text, c) => [text, `${r},${c}`]));
  expect(
    plans[name].every((row) => row.length === plans[name][0].length && row.length <= most),
    `The bag ${name} is too wide.`,
  );
  expect(
    cells.filter(([text]) => text === '+').length === Number(rules[adverts]),
    `The bag ${name} has other cells for the advert.`,
  );
  // Tests each stage of growth, from no cleared floor to nine. Signs are compared as characters:
  // '+' sorts before '0' and is left out, just as openMask leaves it out.
  for (let floor = 0; floor < 10; floor++)
    expect(
      reached(
        cells.filter(([text]) => text <= String(floor) && text >= '0').map(([, at]) => at),
        beside,
      ),
      `The bag ${name} falls apart after floor ${floor}.`,
    );
}
// The kinds must run without a gap because the range of a weapon is found by kind - 1.
counts(
  weapons.map(({ kind }) => kind),
  'weapons',
);
rises(
  loot.map(({ id }) => id),
  'loot',
);
for (const one of [...weapons, ...loot]) {
  // The cells are undefined when the table names an unknown shape.
  expect(one.cells, `${one.id ?? one.kind} has no shape ${one.shape}.`);
  expect(one.type === 4 || one.text.includes('{0}'), `The text of ${one.name ?? one.kind} lacks its effect.`);
  // In power the condition is only looked at for boosts that also name a neighbour; without one it
  // would have no effect.
  expect(!one.when || one.beside, `${one.name} has a condition that nobody sees.`);
}
// power takes the greatest effect among the bonds reached, so a higher count must also bring a
// higher effect.
for (const of of ['element', 'kind'])
  for (const column of ['step', 'count', 'effect'])
    rises(
      read('bonds')
        .filter((bond) => bond.of === of)
        .map((bond) => bond[column]),
      `bonds of ${of}, ${column}`,
    );

// Chapters and floors.
const figures = Object.fromEntries(journey('monsters').map((row) => [row.figure, Number(row.rank)]));
const chapters = read('chapters');
counts(
  chapters.map(({ chapter }) => chapter),
  'chapters',
);
counts(
  floors.map(({ floor }) => floor),
  'floors',
);
rises(
  floors.map(({ curse }) => curse),
  'curse',
);
const lengths = chapters.map(({ name, waves }) => {
  // Waves are separated by '|', and each holds figure:count pairs.
  const all = waves.split('|').map(pairs);
  // An unknown figure has no rank, and the seconds below would become NaN.
  for (const [figure] of all.flat()) expect(figures[figure], `Who is ${figure}?`);
  expect(all.length >= 3 && all.length <= 5, `${name} has ${all.length} waves.`);
  // Seconds of a fight by rank, and 2.5 s to the next: as in the journey.
  const seconds = sum(all.flat().map(([figure, count]) => count * ([0, 2.8, 15, 75][figures[figure]] + 2.5)));
  expect(seconds > 160 && seconds < 235, `${name} takes ${Math.round(seconds)} s of fighting, not about 210.`);
  return Math.round(seconds);
});
for (const { first, name } of floors)
  expect(pairs(first).length === 1, `Only the first thing of ${name} is ever claimed.`);
for (const row of [...chapters, ...floors])
  expect(row.rule.length <= 12 && row.name.length <= 6, `${row.name}: its words are too long.`);

// Side dungeons, fund, idle time.
counts(
  read('side').map(({ kind }) => kind),
  'side',
);
const waves = read('side-waves');
counts(
  waves.map(({ wave }) => wave),
  'side-waves',
);
expect(waves.length === 6, 'There are six ratings, so six waves.');
for (const { figure } of read('side-treasure')) expect(figures[figure] === 1, `${figure} is no easy prey.`);
const fund = read('fund');
counts(
  fund.map(({ step }) => step),
  'fund',
);
// One step belongs to each floor.
expect(fund.length === floors.length, 'The fund has other steps than the realm has floors.');
expect(fund.filter(({ show }) => show).length === 4, 'The stage has four dots.');
for (const row of fund)
  for (const lane of ['free', 'yuan30', 'yuan68'])
    expect(pairs(row[lane]).length === 1, `Step ${row.step}: only the first thing is shown.`);
/** Bound diamonds that a thing costs in a shop, or its like. */
const PRICE = {
  boundDiamond: 1,
  strengthenStone: 1,
  fineStone: 5,
  skillPage: 50,
  weaponTicket: 80,
  whistle: 40,
  heroBadge: 12,
  starIron: 12,
  soulThread: 25,
  artifactTicket: 80,
};
const lanes = [
  ['yuan30', 300],
  ['yuan68', 680],
].map(([lane, paid]) => {
  // A thing without a price makes the sum NaN, and that fails both comparisons, so it is reported
  // too.
  const got = sum(fund.flatMap((row) => pairs(row[lane])).map(([thing, count]) => PRICE[thing] * count));
  // For 300 paid, the things must be worth more than 450 and less than 1200 bound diamonds.
  expect(got > 1.5 * paid && got < 4 * paid, `${lane} gives things for ${got} diamonds.`);
  return `${lane} ${got}`;
});
const COSTUME = 60 + 4 * 7;
for (const { step, show, lane, ...row } of fund.filter((one) => one.show)) {
  // Lane 1 is the free one, 2 is yuan30 and 3 is yuan68.
  const [[thing, count]] = pairs([row.free, row.yuan30, row.yuan68][lane - 1]);
  // A show of '2,3' asks for at least 9 whistles; kind 1 asks for at least 88 bound diamonds.
  const [kind, id] = show.split(',').map(Number);
  expect(
    kind === 1 ? thing === 'boundDiamond' && count >= COSTUME : thing === 'whistle' && count >= 3 * id,
    `Step ${step} shows what it doesn't pay for.`,
  );
}
console.log(`Fund, worth in bound diamonds: ${lanes.join(', ')}`);

// The war.
expect(rows.length === SIDE && rows.every((row) => row.length === SIDE), 'The map is not 41 by 41.');
// The sign across the map must be the mirrored sign of this cell, so that neither side starts with
// better ground.
for (const cell of CELLS)
  expect(sign(opposite(cell)) === mirrorOf(sign(cell)), `Cell ${cell} has no partner on the other side.`);
counts(
  cities.map(({ id }) => id),
  'war-cities',
);
// The same spreading as for shapes, but with the neighbours on the war map.
for (const { name, grid, grids } of cities)
  expect(grid > 0 && reached(grids, (cell) => NEXT[cell]), `${name} has no middle.`);
const MODELS = 'Boss Dragon Dragon2 Gold Main Practice Pray RedPocket Skill Star WorkShop'
  .split(' ')
  .map((name) => `CampaignBuild${name}`);
for (const { name, model } of [...cities, ...finds]) {
  expect(MODELS.includes(model), `${model} is no building.`);
  expect(name.length <= 7, `${name} is too long.`);
}
// The numbering starts again at 1 for each of the two kinds.
for (const kind of ['2', '3'])
  counts(
    finds.filter((one) => one.kind === kind).map(({ idx }) => idx),
    `finds of kind ${kind}`,
  );
counts(
  errands.map(({ idx }) => idx),
  'errands',
);
for (const { desc } of errands)
  expect(desc.includes('{0}') && desc.length <= 16, `${desc}: too long, or without its count.`);
// Each cell must have a digit from 1 to 7, or a sign that belongs to a find or is the ground of an
// errand.
for (const cell of CELLS)
  expect(
    /[1-7]/.test(sign(cell)) ||
      finds.some((one) => one.sign === sign(cell)) ||
      errands.some(({ ground }) => ground === sign(cell)),
    `Nothing waits on cell ${cell} (${sign(cell)}).`,
  );
const ranks = read('war-ranks');
// The ranks must join without gap or overlap: after one that ends at 3 the next starts at 4, and
// the first starts at 1.
ranks.forEach(({ from }, i) =>
  expect(Number(from) === (i ? Number(ranks[i - 1].to) + 1 : 1), `Rank ${from} leaves a gap.`),
);
for (const column of ['day_score', 'final_score'])
  rises(
    ranks.map((row) => -row[column]),
    column,
  );
/**
 * These boxes are the prizes of the war; inside mean and playRuns the same name stands for the
 * boxes of a run.
 */
const [shares, points, boxes] = [read('war-shares'), read('war-points'), read('war-boxes')];
rises(
  shares.map(({ percent }) => percent),
  'war-shares',
);
rises(
  points.map((row) => row.points),
  'war-points',
);
counts(
  boxes.map(({ box }) => box),
  'war-boxes',
);
expect(boxes.length === 5, 'There are five boxes.');

const isQuick = process.argv.includes('--quick');
const RUNS = isQuick ? 100 : 1000;
/**
 * Averages won, which leaves the chance of defeat out, unless another figure is asked for.
 */
const mean = (floor, player, value = ({ won }) => won, runs = RUNS) => {
  let total = 0;
  for (let i = 0; i < runs; i++) {
    // The seed depends only on i, so each player meets the same boxes and differences come from
    // how they pack. Boxes must be drawn before the player uses the same luck.
    const luck = random(7 * i + 1);
    const boxes = boxesOf(floor, luck);
    total += value(result(floor, ...PLAYERS[player](floor, boxes, luck)));
  }
  return total / runs;
};

function playRuns() {
  console.log(
    `Realm, ${RUNS} runs a floor: abyss coins brought home, by who presses one button, who also merges and swaps, who thinks`,
  );
  for (const floor of [1, 3, 5, 7, 10]) {
    // Relies on the order in which PLAYERS lists its members.
    const [lazy, tidy, clever] = Object.keys(PLAYERS).map((player) => mean(floor, player));
    const wanted = coinsOf('realm', floor);
    console.log(
      `  floor ${floor}: ${[lazy, tidy, clever].map(Math.round).join(', ')}; the journey counts on ${wanted}`,
    );
    // If the journey counts on 500, the tidy player must bring between 460 and 540.
    expect(
      Math.abs(tidy / wanted - 1) < 0.08,
      `Floor ${floor} brings ${Math.round(tidy)} coins, the journey counts on ${wanted}.`,
    );
    expect(clever > 1.1 * tidy && lazy < 0.85 * tidy, `On floor ${floor} sorting hardly matters.`);
  }
  {
    // How often does it matter? What one button makes of a box, beside the best arrangement of the same things.
    let matter = 0,
      all = 0,
      merged = 0,
      left = 0,
      things = 0;
    for (let i = 0; i < RUNS / 4; i++) {
      const luck = random(i + 99);
      const floor = 1 + (i % 10);
      const boxes = boxesOf(floor, luck);
      // Looks at the run after each box, so every box counts as one case.
      for (let n = 1; n <= boxes.length; n++) {
        // Both players start from a fresh sequence with the same seed, so neither shifts the luck
        // of the other or of the whole run below. Sharing the boxes works because bags keep
        // copies.
        const value = (player) => result(floor, ...PLAYERS[player](floor, boxes.slice(0, n), random(i))).value;
        all++;
        matter += value('clever') > 1.1 * value('lazy');
      }
      const bags = PLAYERS.clever(floor, boxes, luck);
      const kept = bags.flatMap((bag) => bag.things);
      things += boxes.flat().length;
      // Also counts things that were merged into others, not just those left behind, so the
      // difference printed is what lies in the bags.
      left += boxes.flat().length - kept.length;
      // Boxes hold nothing above the floor's high, so a better quality can only come from merging.
      merged += kept.filter(({ quality }) => quality > floors[floor - 1].high).length;
    }
    const runs = RUNS / 4;
    console.log(
      `  sorting changes the worth by more than a tenth in ${Math.round((100 * matter) / all)} of 100 boxes; of ${Math.round(things / runs)} things ${Math.round((things - left) / runs)} are carried home, ${(merged / runs).toFixed(1)} of them better than anything found`,
    );
    expect(matter / all > 0.4, 'Most boxes need no thought.');
  }
  console.log('Abyss: everything is laid in by itself');
  const auto = chapters.map(({ chapter, waves }) => {
    // A chapter is played on the realm floor of the same number, with one box for each wave and
    // wave_things in each. The changes work because boxesOf reads floors and rules anew at each
    // call.
    const keep = { ...floors[chapter - 1] };
    const things = rules.box_things;
    floors[chapter - 1].boxes = waves.split('|').length;
    rules.box_things = rules.wave_things;
    const brought = mean(Number(chapter), 'lazy');
    // Put back before the next chapter, since later runs would otherwise use the numbers of the
    // abyss.
    Object.assign(floors[chapter - 1], keep);
    rules.box_things = things;
    const wanted = coinsOf('abyss', chapter);
    expect(
      Math.abs(brought / wanted - 1) < 0.2,
      `Chapter ${chapter} brings ${Math.round(brought)} coins, the journey counts on ${wanted}.`,
    );
    return `${Math.round(brought)}/${wanted}`;
  });
  console.log(`  coins and what the journey counts on: ${auto.join(' ')}; seconds of fighting: ${lengths.join(' ')}`);

  // The first week of three players: level on its last day and rounds a day as in the journey.
  for (const [who, level, realm, abyss] of [
    ['ten minutes a day', 18, 0.3, 0.3],
    ['two hours', 40, 1, 2],
    ['all day', 62, 10, 10],
  ]) {
    // Level 18 gives floor 2 and chapter 2. The coins are then reckoned at half of each, as a
    // middle for a week that starts at the bottom.
    const [floor, chapter] = [Math.floor(level / 7), Math.floor(level / 8)];
    const coins = 7 * (realm * coinsOf('realm', floor / 2) + abyss * coinsOf('abyss', chapter / 2));
    let steps = 0;
    // The nth talent costs 10 + 3n. With 50 coins, 13, 16 and 19 are paid, which makes 3 steps and
    // leaves 2.
    for (let left = coins; left >= 10 + 3 * (steps + 1); steps++) left -= 10 + 3 * (steps + 1);
    console.log(
      `  a week of ${who}: floor ${floor}, chapter ${chapter}, ${Math.round(coins)} abyss coins, enough for ${Math.min(96, steps)} of 96 talents`,
    );
  }
}

function playWars() {
  const warRules = Object.fromEntries(read('war-rules').map(({ rule, value }) => [rule, value]));
  console.log(
    'War, six days with the residents: share of the land, wars won, evening on which the fronts meet, cells that change hands',
  );
  for (const [who, own] of [
    ['without him', 0],
    ['half his energy', 10],
    ['all his energy', 20],
  ]) {
    const war = summary(own, isQuick ? 10 : 60);
    console.log(
      `  ${who}: ${war.share} %, ${war.won} of 100, ${war.contact}, ${war.flips}; finds ${war.finds} a week, score ${war.score} a day, dragon cities that change hands ${war.changes}`,
    );
    // Without him fewer than 40 of 100 wars may be won, with him more than 60.
    expect(own ? war.won > 60 : war.won < 40, `The player makes no difference (${who}).`);
    expect(war.contact < 6, `The fronts don't meet (${who}).`);
  }

  // The neighbours learn: who wins meets stronger ones a week later.
  const cells = usual();
  const season = { won: 0, weeks: 0, held: 0 };
  for (let i = 0; i < (isQuick ? 3 : 20); i++) {
    // Each season starts at the lowest lead; within it the lead carries over from week to week.
    let lead = Number(warRules.lead);
    for (let week = 0; week < 10; week++) {
      // Weeks stay below 10, so no two wars of all the seasons share a seed.
      const war = play(random(100 * i + week), [cells, cells + lead], 20);
      // The sixth entry of the shares decides: more than half of the land is a win.
      const isWon = war.shares[5] > 0.5;
      // With lead 10, step 5 and most 30, a win raises it to 15 and a defeat brings it back to 10,
      // but never lower.
      lead = Math.min(
        Number(warRules.lead_most),
        Math.max(Number(warRules.lead), lead + (isWon ? 1 : -1) * Number(warRules.lead_step)),
      );
      season.weeks++;
      season.won += isWon;
      season.held += war.income;
    }
  }
  // From here on held is the average of a week and no longer the sum.
  season.held /= season.weeks;
  console.log(`  ten weeks with all his energy: ${Math.round((100 * season.won) / season.weeks)} of 100 wars won`);
  expect(
    season.won / season.weeks > 0.5 && season.won / season.weeks < 0.85,
    'The neighbours are no match, or too much.',
  );

  // What a week of war adds to a player of two hours a day, beside his incomes of a day in the fourth week (journey.md, section 5).
  const DAY = {
    coin: 160000,
    strengthenStone: 230,
    fineStone: 46,
    boundDiamond: 160,
    skillPage: 3,
    petFood: 400,
    carrot: 400,
    starIron: 22,
    soulThread: 12,
    guildMoney: 280,
    blessing: 5,
    heroBadge: 6,
    weaponTicket: 2,
    artifactTicket: 3,
    whistle: 3,
  };
  // Measures a list in days of income: 320000 coins are 2 days. Things without a daily income
  // count as 0, and box2:3 is three times the worth of box 2.
  const days = (list) =>
    sum(
      pairs(list).map(([thing, count]) =>
        thing.startsWith('box') ? count * boxWorth[thing.slice(3)] : count / (DAY[thing] ?? Infinity),
      ),
    );
  const boxWorth = {};
  // Divided by the number of contents, so a box counts as their average, as if one of them were
  // drawn. The worths are filled in table order, so a box may only contain boxes listed before it.
  for (const { box, contents } of boxes) boxWorth[box] = days(contents) / pairs(contents).length;
  rises(Object.values(boxWorth), 'worth of boxes');
  // Days of income for each find, times the number of cells with its sign on the map. It is scaled
  // below by what was held in the simulated weeks.
  const held = sum(
    finds
      .filter(({ kind }) => kind === '2')
      .map(({ sign: text, brings }) => days(brings) * CELLS.filter((cell) => sign(cell) === text).length),
  );
  // Daily gifts count for six days and final ones once. Cities count half, and the shares and
  // ranks are those of the fifth and second rows of their tables.
  const week = {
    cells: 6 * 20 * days(warRules.event_award),
    finds: held * season.held,
    cities: 6 * sum(cities.map(({ daily }) => days(daily) / 2)),
    beasts: 3 * days('box2:1'),
    shares: 6 * days(shares[4].daily) + days(shares[4].final),
    ranks: 6 * days(ranks[1].daily) + days(ranks[1].final),
  };
  const total = sum(Object.values(week));
  // DAY lists 15 incomes, so a week holds 105 days of one income; a total of 10.5 would be 10 %.
  const part = (100 * total) / (7 * Object.keys(DAY).length);
  console.log(
    `  a good week adds ${part.toFixed(1)} % to all incomes: ${Object.entries(week)
      .map(([name, value]) => `${name} ${Math.round((100 * value) / total)}`)
      .join(', ')}; a box is worth ${Object.values(boxWorth)
      .map((value) => value.toFixed(2))
      .join(', ')} days of one income`,
  );
  expect(part > 4 && part < 15, `The war adds ${part.toFixed(1)} % to all incomes.`);
}

// The checks of the tables have already run at this point; --read only leaves out the simulations.
if (!process.argv.includes('--read')) {
  playRuns();
  playWars();
}
console.log(`\n${faults.length ? faults.join('\n') : 'Nothing is wrong.'}`);
// Sets the code without ending the process, so the printed text can still be written out.
process.exitCode = faults.length ? 1 : 0;
