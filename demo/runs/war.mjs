// The map of the war: reads and draws war.txt, and plays weeks on it with the residents' rules.
//   node demo/runs/war.mjs            plays 60 wars each with nobody, with half and with all of a player's energy
//   node demo/runs/war.mjs --mirror   draws the right half of war.txt after the left one
//   node demo/runs/war.mjs --draw     prints a picture (svg)
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { random, read } from './bagplay.mjs';

const FILE = join(import.meta.dirname, 'war.txt');
/**
 * The first blank line parts the legend from the drawing, so the drawing itself must have none:
 * whatever followed a second one would be dropped. `trimEnd` keeps a last line break from adding
 * an empty row.
 */
const [legend, drawing] = readFileSync(FILE, 'utf8').trimEnd().split('\n\n');
export const SIDE = 41;
export const rows = drawing.split('\n');
/**
 * Cells are numbered row by row, so cell 83 is column 1 of row 2 (2 * 41 + 1).
 */
export const sign = (cell) => rows[Math.floor(cell / SIDE)][cell % SIDE];
export const CELLS = Array.from({ length: SIDE * SIDE }, (_, i) => i);

/**
 * Neighbours as [dx, dy], first for even columns, then for odd ones. Odd columns lie half a cell
 * lower, so their side neighbours are in the same row and the next, those of even columns in the
 * same row and the one before.
 */
const OFFSETS = [
  [
    [1, 0],
    [1, -1],
    [0, -1],
    [-1, -1],
    [-1, 0],
    [0, 1],
  ],
  [
    [1, 1],
    [1, 0],
    [0, -1],
    [-1, 0],
    [-1, 1],
    [0, 1],
  ],
];
/**
 * Cells at the edge have fewer than six neighbours: cell 0 keeps only 1 and 41.
 */
export const NEXT = CELLS.map((cell) => {
  const [x, y] = [cell % SIDE, Math.floor(cell / SIDE)];
  return OFFSETS[x % 2]
    .map(([dx, dy]) => [x + dx, y + dy])
    .filter(([nx, ny]) => nx >= 0 && ny >= 0 && nx < SIDE && ny < SIDE)
    .map(([nx, ny]) => ny * SIDE + nx);
});
const MIRRORED = { 1: '2', 2: '1', 5: '6', 6: '5' };
export const mirrorOf = (text) => MIRRORED[text] ?? text;
/**
 * Same row, with column x becoming 40 - x: cell 43 (row 1, column 2) gives 79 (row 1, column 38).
 */
export const opposite = (cell) => cell - (cell % SIDE) + SIDE - 1 - (cell % SIDE);

/**
 * The order of the rows matters: the first two are the towns, and `play` treats the later ones as
 * dragons' cities. `grid` is the city's middle, the one cell that touches all its others.
 */
export const cities = read('war-cities').map((row) => {
  const grids = CELLS.filter((cell) => sign(cell) === row.id);
  return {
    ...row,
    grids,
    grid: grids.find((cell) => grids.every((other) => other === cell || NEXT[cell].includes(other))),
  };
});
/** Cells that a town's residents take a day, in the mean of both: those from level 51 on, by temper. */
export function usual() {
  // One temper without a number here would turn the whole sum into NaN.
  const tempers = Object.fromEntries(read('../residents/tempers').map(({ temper, war }) => [temper, Number(war)]));
  const fighters = read('../residents/residents').filter(({ level }) => Number(level) > 50);
  return Math.round(fighters.reduce((sum, { temper }) => sum + tempers[temper], 0) / 2);
}
export const LEAD = Number(read('war-rules').find(({ rule }) => rule === 'lead').value);
export const finds = read('war-finds');
export const errands = read('war-errands');

function stepsFrom(cell) {
  const steps = new Map([[cell, 0]]);
  // A Map also walks through entries that are added during the loop, so this spreads outwards ring
  // by ring, and the first number that a cell gets is its shortest distance.
  for (const [at, far] of steps) for (const next of NEXT[at]) if (!steps.has(next)) steps.set(next, far + 1);
  return steps;
}
export const HOMES = [0, 1].map((town) => stepsFrom(cities[town].grid));
const isFind = (text) => finds.some((find) => find.sign === text);
const effort = (text) => Number(errands.find(({ ground }) => ground === text)?.effort ?? 1);
const score = (text) =>
  Number(finds.find((find) => find.sign === text)?.score ?? errands.find(({ ground }) => ground === text)?.score ?? 0);

/** Six days. `cells`: what each town takes a day; `own`: what the player of the first town does besides. */
export function play(luck, cells, own) {
  // -1 is nobody, 0 and 1 are the towns.
  const owner = new Int8Array(SIDE * SIDE).fill(-1);
  for (const town of [0, 1]) for (const cell of cities[town].grids) owner[cell] = town;
  // Cells of cities are never open to be taken one by one. Those of the dragons change hands only
  // in the evening.
  const covered = new Map(cities.flatMap((city) => city.grids.map((cell) => [cell, city])));
  const open = (town) =>
    CELLS.filter(
      (cell) => owner[cell] !== town && !covered.has(cell) && NEXT[cell].some((next) => owner[next] === town),
    );
  const seen = {
    contact: 0,
    flips: 0,
    finds: 0,
    income: 0,
    score: 0,
    shares: [],
    dragons: [0, 0],
    changes: 0,
    errands: {},
  };
  const slayers = new Map();
  /** The best cell to take: near home and easy to walk. The player pushes the front, and looks for what lies beside the ways. */
  const choose = (town, isPlayer) => {
    // The lowest value wins. Ten steps from home, on free ground of effort 1 without a way or a
    // find, a resident counts 10 + 2 = 12 and the player -3 + 2 = -1, before luck. So distance
    // holds residents back and draws the player on.
    let best = null;
    for (const cell of open(town)) {
      const foe = owner[cell] === 1 - town;
      const text = sign(cell);
      const way = text === ':' ? -4 : 0;
      const value =
        HOMES[town].get(cell) * (isPlayer ? -0.3 : 1) +
        2 * effort(text) +
        way +
        (foe ? (isPlayer ? -2 : 3) : 0) -
        (isPlayer && isFind(text) ? 3 : 0) +
        luck() * 6;
      if (!best || value < best.value) best = { cell, value, foe };
    }
    return best;
  };
  for (let day = 1; day <= 6; day++) {
    const left = cells.map((least) => least + (luck() * 2 - 1) * 4);
    let mine = own;
    while (left[0] > 0 || left[1] > 0 || mine > 0) {
      // A lottery weighted by what everybody has left. With 20 for the player, 30 and 50 for the
      // towns, a turn below 20 is his, below 50 the first town's, else the second's. A costly cell
      // can push a town below zero, hence the `Math.max`.
      const turn = luck() * (Math.max(0, left[0]) + Math.max(0, left[1]) + mine);
      const isPlayer = turn < mine;
      const town = isPlayer || turn < mine + Math.max(0, left[0]) ? 0 : 1;
      const found = choose(town, isPlayer);
      if (!found) break;
      const text = sign(found.cell);
      if (isPlayer) {
        // The player pays one for any cell, while residents pay its effort.
        mine--;
        seen.score += score(text);
        seen.errands[text] = (seen.errands[text] ?? 0) + 1;
        // Must come before the cell gets its new owner: only finds that nobody held yet count.
        if (owner[found.cell] < 0 && isFind(text)) seen.finds++;
      } else left[town] -= effort(text);
      if (found.foe) {
        seen.flips++;
        // Keeps the first day of contact; 0 means that the towns never met.
        seen.contact ||= day;
      }
      owner[found.cell] = town;
    }
    // Eight in the evening: who stands beside a dragon's city fights for it. The player tips the scale.
    for (const city of cities.slice(2)) {
      // Cells of a city that was won count as neighbours of each other, so its holder is near
      // again on the next evening and has to be beaten by luck.
      const near = [0, 1].filter((town) => city.grids.some((cell) => NEXT[cell].some((next) => owner[next] === town)));
      if (!near.length) continue;
      const winner = near.length === 1 ? near[0] : luck() < (own ? 0.65 : 0.5) ? 0 : 1;
      // The first victory is no change, only a later one by the other town.
      if (slayers.has(city.id) && slayers.get(city.id) !== winner) seen.changes++;
      slayers.set(city.id, winner);
      for (const cell of city.grids) owner[cell] = winner;
    }
    const sites = CELLS.filter((cell) => isFind(sign(cell)) && sign(cell) !== 'B');
    // Adds the first town's part of the sites each day, so six days give at most 6.
    seen.income += sites.filter((cell) => owner[cell] === 0).length / sites.length;
    const count = [0, 1].map((town) => owner.filter((one) => one === town).length);
    // Cells without an owner don't count: 300 against 200 is 0.6.
    seen.shares.push(count[0] / (count[0] + count[1]));
    seen.count = count;
  }
  for (const winner of slayers.values()) seen.dragons[winner]++;
  // Counts only the first town's side of the border.
  seen.front = CELLS.filter((cell) => owner[cell] === 0 && NEXT[cell].some((next) => owner[next] === 1)).length;
  seen.held = [0, 1].map(
    (town) => CELLS.filter((cell) => owner[cell] === town && isFind(sign(cell)) && sign(cell) !== 'B').length,
  );
  return { ...seen, owner };
}

const COLOURS = {
  '.': '#8fce72',
  ':': '#e2cf9a',
  T: '#3f8f57',
  '~': '#5fb3dc',
  '^': '#9a8f88',
  1: '#f4503f',
  2: '#4a9bff',
  3: '#b07aff',
  4: '#b07aff',
  5: '#b07aff',
  6: '#b07aff',
  7: '#7a3ad0',
};
/** The map as it lies, and how the sixth evening may look. */
function draw() {
  const [width, height] = [113 / 4, 102 / 4];
  const cells = usual();
  // The fixed seed gives the same picture each time, as long as the data stay the same.
  const { owner } = play(random(5), [cells, cells + LEAD], 20);
  const place = (cell) => [
    width * (0.5 + 0.75 * (cell % SIDE)),
    height * (0.5 + Math.floor(cell / SIDE) + 0.5 * ((cell % SIDE) % 2)),
  ];
  const hex = (x, y) =>
    [
      [-0.5, 0],
      [-0.25, -0.5],
      [0.25, -0.5],
      [0.5, 0],
      [0.25, 0.5],
      [-0.25, 0.5],
    ]
      .map(([dx, dy]) => `${(x + dx * width).toFixed(1)},${(y + dy * height).toFixed(1)}`)
      .join(' ');
  const map = (shift, isWar) =>
    CELLS.map((cell) => {
      const [x, y] = place(cell);
      const text = sign(cell);
      const city = cities.find(({ grid }) => grid === cell);
      const paint = COLOURS[text] ?? '#ffd24a';
      const held =
        isWar && owner[cell] >= 0
          ? `<polygon points="${hex(x + shift, y)}" fill="${['#f4503f', '#4a9bff'][owner[cell]]}" fill-opacity=".62"/>`
          : '';
      const letter = city ? city.id : isFind(text) ? text : '';
      return `<polygon points="${hex(x + shift, y)}" fill="${paint}" stroke="#2b3a2b" stroke-opacity=".35"/>${held}${letter ? `<text x="${x + shift}" y="${y + 5}" font-size="${city ? 20 : 14}" text-anchor="middle" font-family="sans-serif" font-weight="bold" fill="${city ? '#fff' : '#3a2410'}">${letter}</text>` : ''}`;
    }).join('');
  // Columns overlap by a quarter of their width, so 41 of them take 31 widths.
  const wide = width * (0.75 * SIDE + 0.25);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.ceil(2 * wide + 24)}" height="${Math.ceil(height * (SIDE + 0.5))}"><rect width="100%" height="100%" fill="#20293a"/>${map(0, false)}${map(wide + 24, true)}</svg>`;
}

// Whoever imports this module gets its functions without playing or writing anything.
if (process.argv[1] === import.meta.filename) {
  if (process.argv.includes('--mirror')) {
    // Columns 0 to 20 stay, the middle one among them, and 0 to 19 follow in reverse, which makes
    // 41 again.
    const whole = rows.map((row) => row.slice(0, 21) + [...row.slice(0, 20)].reverse().map(mirrorOf).join(''));
    writeFileSync(FILE, `${legend}\n\n${whole.join('\n')}\n`);
  } else if (process.argv.includes('--draw')) console.log(draw());
  else
    for (const [who, own] of [
      ['nobody', 0],
      ['half his energy', 10],
      ['all his energy', 20],
    ])
      console.log(who.padEnd(16), summary(own));
}
/** Many wars: what share he ends with, how often his town wins, when the fronts meet. */
export function summary(own, wars = 60) {
  const cells = usual();
  // Seeds run from 1, so each amount of energy is tried with the same ones and results can be
  // repeated.
  const all = Array.from({ length: wars }, (_, i) => play(random(i + 1), [cells, cells + LEAD], own));
  const mean = (value) => all.reduce((sum, one) => sum + value(one), 0) / wars;
  return {
    share: +(100 * mean(({ shares }) => shares[5])).toFixed(1),
    won: +(100 * mean(({ shares }) => (shares[5] > 0.5 ? 1 : 0))).toFixed(0),
    contact: +mean(({ contact }) => contact || 7).toFixed(1),
    flips: Math.round(mean(({ flips }) => flips)),
    front: Math.round(mean(({ front }) => front)),
    finds: +mean(({ finds: found }) => found).toFixed(1),
    score: Math.round(mean(({ score: total }) => total) / 6),
    changes: +mean(({ changes }) => changes).toFixed(1),
    cells: all[0].count.join(':'),
    held: all[0].held.join(':'),
  };
}
