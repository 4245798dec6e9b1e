// The bags of abyss and realm: what fits, what it is worth, and how different players fill them.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * The first line of a table is skipped and the second names the columns. Values stay strings, so
 * whoever needs a number converts it, and a name such as '../journey/x' reaches a neighbouring
 * folder.
 */
export const read = (name) => {
  const [, head, ...lines] = readFileSync(join(import.meta.dirname, `${name}.tsv`), 'utf8')
    .trimEnd()
    .split('\n');
  const columns = head.split('\t');
  return lines.map((line) => Object.fromEntries(line.split('\t').map((text, i) => [columns[i], text])));
};
export const rules = Object.fromEntries(read('rules').map(({ rule, value }) => [rule, value]));
/**
 * Converts at each call, so a rule that is changed for a while, as check.mjs does with box_things,
 * takes effect at once.
 */
const number = (name) => Number(rules[name]);

/**
 * The text '110/011' becomes [[1, 1, 0], [0, 1, 1]].
 */
export const shapes = Object.fromEntries(
  read('shapes').map(({ shape, cells }) => [shape, cells.split('/').map((row) => [...row].map(Number))]),
);
/** Filled cells as [row, column] from the upper left. */
const cellsOf = (shape) => shapes[shape].flatMap((row, r) => row.flatMap((on, c) => (on ? [[r, c]] : [])));
/**
 * Worked out once; things of one shape share the same array, so it must not be changed. An unknown
 * shape gives undefined cells.
 */
const SHAPES = Object.fromEntries(Object.keys(shapes).map((name) => [name, cellsOf(name)]));

/** The drawings of the two bags: rows of signs. */
export const plans = Object.fromEntries(
  readFileSync(join(import.meta.dirname, 'bags.txt'), 'utf8')
    .trimEnd()
    .split('\n\n')
    .slice(1)
    .map((part) => part.split('\n'))
    .map(([name, ...rows]) => [name, rows]),
);
/** Cells that are open after so many cleared floors: a mask a row. */
const openMask = (name, cleared) =>
  plans[name].map((row) =>
    [...row].reduce(
      (mask, sign, c) => (sign >= '0' && sign <= '9' && Number(sign) <= cleared ? mask | (1 << c) : mask),
      0,
    ),
  );

/**
 * Looked up by kind - 1: kind 1 is melee, kind 6 is middle.
 */
const KINDS = 'melee far far melee melee middle melee melee far middle far far far middle far middle middle'.split(' ');
/**
 * The order counts, as elementOf turns quality into an index: 1 and 2 are physical, 3 and 4 fire,
 * up to 9 and 10, dark.
 */
const ELEMENTS = ['physical', 'fire', 'ice', 'holy', 'dark'];
/**
 * Weapons get the same fields as loot, so that bags and players handle both alike. With money 1
 * and raise 0, a weapon is worth 1 at each quality.
 */
export const weapons = read('weapons').map((row) => ({
  ...row,
  type: 1,
  key: `w${row.kind}`,
  range: KINDS[row.kind - 1],
  cells: SHAPES[row.shape],
  money: 1,
  raise: 0,
  attack: Number(row.attack),
  more: Number(row.more),
}));
/**
 * The numbers come after the spread row so that they replace its strings; an empty cell becomes 0.
 * The fields when and beside stay text, as power expects.
 */
export const loot = read('loot').map((row) => ({
  ...row,
  type: Number(row.kind),
  key: row.id,
  cells: SHAPES[row.shape],
  ...Object.fromEntries(['v0', 'more', 'money', 'raise', 'floor', 'weight'].map((name) => [name, Number(row[name])])),
}));

/**
 * The same seed gives the same sequence, so runs can be repeated and players compared on equal
 * boxes.
 */
export function random(seed) {
  let state = seed;
  return () => {
    // The bit operation keeps the state within 32 bits.
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    // The unsigned shift removes the sign, so the result is at least 0 and below 1.
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}
/**
 * Draws by weight without putting back. It works on a copy and returns fewer than count when the
 * list runs out.
 */
function draw(list, luck, count) {
  const left = [...list];
  const found = [];
  while (found.length < count && left.length) {
    // The sum is taken anew each time because the list has shrunk.
    let at = luck() * left.reduce((sum, { weight }) => sum + weight, 0);
    // Weights 2, 3, 5 and luck 0.4 give at = 4, then 2, then -1: the second one is taken. If
    // nothing gets below zero, as when all weights are 0, the first is taken instead of index -1.
    const i = Math.max(
      0,
      left.findIndex(({ weight }) => (at -= weight) < 0),
    );
    found.push(...left.splice(i, 1));
  }
  return found;
}

/** What a run's boxes hold: few kinds, so that twins meet. */
export function boxesOf(floor, luck) {
  const { boxes, low, high } = floors[floor - 1];
  const of = (type) => loot.filter((one) => one.type === type && one.floor <= floor);
  // Drawn once for the whole run; all boxes then pick from these few, and that makes equal keys
  // likely.
  const suitcase = {
    1: draw(
      weapons.map((one) => ({ ...one, weight: 1 })),
      luck,
      number('run_weapons'),
    ),
    2: draw(of(2), luck, number('run_boosts')),
    3: draw(of(3), luck, number('run_valuables')),
    4: of(4),
  };
  // A type with nothing to offer gets share 0. The search below can't stop at it, because
  // subtracting 0 never turns a remainder negative.
  const shares = [1, 2, 3, 4].map(
    (type) =>
      number(['', 'share_weapons', 'share_boosts', 'share_valuables', 'share_collectibles'][type]) *
      (suitcase[type].length > 0),
  );
  const total = shares.reduce((sum, one) => sum + one, 0);
  // Numbered through all boxes of the run, since Bag.take finds a thing by its id.
  let id = 0;
  return Array.from({ length: boxes }, () =>
    Array.from({ length: number('box_things') }, () => {
      let at = luck() * total;
      const type = 1 + shares.findIndex((share) => (at -= share) < 0);
      const of = suitcase[type][Math.floor(luck() * suitcase[type].length)];
      // Both ends are included: low 2 and high 4 with luck 0.99 give 2 + 2 = 4. Collectibles draw
      // no luck here, so adding or moving a draw shifts everything that follows for the same seed.
      const quality = type === 4 ? 1 : low + Math.floor(luck() * (high - low + 1));
      return { id: id++, of, quality };
    }),
  );
}
/**
 * Floor n stands at index n - 1. The objects can be changed, and check.mjs borrows them to play
 * chapters.
 */
export const floors = read('floors').map((row) => ({
  ...row,
  ...Object.fromEntries(['boxes', 'low', 'high', 'curse'].map((name) => [name, Number(row[name])])),
}));

/**
 * In coins: money 10 and raise 5 at quality 3 give 20.
 */
export const worth = ({ of, quality }) =>
  of.type === 4 ? number('collectible_worth') : of.money + of.raise * (quality - 1);
/**
 * The first quality level adds nothing: attack 50 and more 10 at quality 3 give 70.
 */
const effect = ({ of, quality }) => (of.type === 1 ? of.attack : of.v0) + of.more * (quality - 1);
const elementOf = ({ quality }) => ELEMENTS[Math.ceil(quality / 2) - 1];

// Bags.
class Bag {
  /**
   * A set bit c in free[r] is a cell that is open and empty. It is a copy, so laying things in
   * leaves the mask as it was.
   */
  constructor(mask) {
    this.mask = mask;
    this.free = [...mask];
    this.things = [];
  }
  /**
   * A row below the bag is undefined and fails; a column beyond the edge has no set bit and fails
   * too.
   */
  fits(cells, r, c) {
    return cells.every(([dr, dc]) => this.free[r + dr] !== undefined && this.free[r + dr] & (1 << (c + dc)));
  }
  /** Where the sort puts it: the lowest row of its shape from the top on, then from the left. */
  place(cells) {
    for (let r = 0; r < this.free.length; r++) for (let c = 0; c < 9; c++) if (this.fits(cells, r, c)) return [r, c];
    return null;
  }
  /**
   * A given place is not tested, so the caller must know that it is free. Only null counts as no
   * place; [0, 0] is an array and passes.
   */
  put(thing, at = this.place(thing.of.cells)) {
    if (!at) return false;
    for (const [r, c] of thing.of.cells) this.free[at[0] + r] &= ~(1 << (at[1] + c));
    // The bag keeps a copy, so several players can be tried on the same boxes without disturbing
    // them.
    this.things.push({ ...thing, at });
    return true;
  }
  /**
   * The thing must lie in this bag: for an unknown id the index is -1, and splice would remove the
   * last thing.
   */
  take(thing) {
    const i = this.things.findIndex(({ id }) => id === thing.id);
    const [found] = this.things.splice(i, 1);
    for (const [r, c] of found.of.cells) this.free[found.at[0] + r] |= 1 << (found.at[1] + c);
    return found;
  }
}

/** What the fight bag does: rate of money, and percent of strength. */
function power(things) {
  const armed = things.filter(({ of }) => of.type === 1);
  // One more weapon that is in no bag. It counts towards bonds and as one of those that share the
  // blows, hence armed.length + 1 below, but brings no effect of its own.
  const mine = { element: 'physical', kind: 'w1' };
  const count = (name) => armed.filter((one) => elementOf(one) === name).length + (mine.element === name);
  const same = (key) => armed.filter(({ of }) => of.key === key).length + (mine.kind === key);
  let percent = 0;
  let rate = 0;
  for (const one of armed) percent += effect(one) / 100;
  // Only the highest bond that is reached counts, not the sum of the lower ones; with none reached
  // it is 0.
  const step = (of, n) =>
    bonds.filter((bond) => bond.of === of && n >= bond.count).reduce((best, bond) => Math.max(best, bond.effect), 0) /
    100;
  // A bond helps the share of blows that it is about.
  for (const element of ELEMENTS) percent += (step('element', count(element)) * count(element)) / (armed.length + 1);
  // Each kind is counted once, however many weapons have it. With 3 in the bag, a kind bond of 20
  // that covers 2 weapons adds 20 * 2 / 4 = 10.
  for (const key of new Set(armed.map(({ of }) => of.key)))
    percent += (step('kind', same(key)) * same(key)) / (armed.length + 1);
  for (const one of things) {
    if (one.of.type === 3) rate += effect(one) / 100;
    if (one.of.type !== 2) continue;
    // A boost that needs no neighbour counts a quarter of its effect, wherever it lies.
    if (!one.of.beside) {
      percent += effect(one) / 100 / 4;
      continue;
    }
    const { when, beside } = one.of;
    // A number is the most weapons allowed; a word is the range that every weapon must have, which
    // also holds when there are none.
    if (when && !(Number(when) ? armed.length <= Number(when) : armed.every(({ of }) => of.range === when))) continue;
    // Touching at a corner is enough, since both distances must be below 2. A weapon counts once,
    // however many of its cells touch.
    const near = armed.filter(
      (weapon) =>
        (beside === 'any' || elementOf(weapon) === beside) &&
        one.of.cells.some(([r, c]) =>
          weapon.of.cells.some(
            ([wr, wc]) =>
              Math.abs(one.at[0] + r - weapon.at[0] - wr) < 2 && Math.abs(one.at[1] + c - weapon.at[1] - wc) < 2,
          ),
        ),
    );
    // An effect of 3000 with 2 of 3 weapons near gives 30 * 2 / 4 = 15.
    percent += ((effect(one) / 100) * near.length) / (armed.length + 1);
  }
  return { percent, rate, armed: armed.length };
}
const bonds = read('bonds').map((row) => ({ ...row, count: Number(row.count), effect: Number(row.effect) }));

/** Chance to come home: three marks of the curse against what the bag gives. A guess until fights are played. */
export const survives = (floor, percent) =>
  Math.min(0.97, Math.max(0.4, 0.97 - Math.max(0, 3 * floors[floor - 1].curse - percent) * 0.012));
export function result(floor, fight, safe) {
  const { percent, rate, armed } = power(fight.things);
  const sum = (bag) => bag.things.reduce((total, one) => total + worth(one), 0);
  // With a curse of 10 and 10 percent of strength, 20 are lacking: 0.97 - 20 * 0.012 = 0.73. The
  // chance stays between 0.4 and 0.97.
  const chance = survives(floor, percent);
  const won = (sum(fight) + sum(safe)) * (1 + rate / 100);
  // A lost run keeps only the safe box, and without the rate. Fight bag 100, safe box 20, rate 10
  // and chance 0.9 give won 132 and value 118.8 + 2 = 120.8.
  return { percent, rate, armed, chance, won, value: chance * won + (1 - chance) * sum(safe) };
}

const MAX = number('max_weapon');
/**
 * The qualities may differ, but both must be below 10, so that the result still has an element.
 */
const merges = (a, b) => a.of.type !== 4 && a.of.key === b.of.key && a.quality < 10 && b.quality < 10;
/**
 * Qualities 3 and 5 give 6. The id of the first one is kept.
 */
const merged = (a, b) => ({ ...a, quality: Math.max(a.quality, b.quality) + 1 });

/** 全部拿走: weapons, then the rest into the fight bag, then what is left into the safe box. Nobody thinks. */
function takeAll(fight, safe, box) {
  const left = new Set(box);
  const armed = () => fight.things.filter(({ of }) => of.type === 1).length;
  for (const one of box.filter(({ of }) => of.type === 1)) {
    // The limit is tested first because put already changes the bag. The first weapon that is
    // refused ends the loop, even if a smaller one would fit.
    if (armed() >= MAX || !fight.put(one)) break;
    left.delete(one);
  }
  for (const one of box.filter(({ of }) => of.type !== 1)) {
    if (!fight.put(one)) break;
    left.delete(one);
  }
  // Weapons above the limit also get their turn here. Deleting the current member while walking a
  // Set skips none of the others.
  for (const one of left) {
    if (!safe.put(one)) break;
    left.delete(one);
  }
  return left;
}
/**
 * On floor 3 two floors are cleared, so cells signed 0 to 2 are open; a '+' never opens here.
 */
const start = (floor) => [new Bag(openMask('fight', floor - 1)), new Bag(openMask('safe', floor - 1))];

export const PLAYERS = {
  /** Presses the one button. */
  lazy(floor, boxes) {
    const [fight, safe] = start(floor);
    for (const box of boxes) takeAll(fight, safe, box);
    return [fight, safe];
  },
  /** Drags twins onto each other, then presses the button; what didn't fit takes the place of something cheaper of its size. */
  tidy(floor, boxes) {
    const [fight, safe] = start(floor);
    for (const box of boxes) {
      const left = [];
      for (const one of box) {
        const bag = [fight, safe].find(({ things }) => things.some((other) => merges(one, other)));
        const twin = bag?.things.find((other) => merges(one, other));
        // The twin keeps its place and only its quality rises, so the new thing needs no cells.
        // Twins within one box don't meet here, as only the bags are searched.
        if (twin) Object.assign(twin, { quality: merged(one, twin).quality });
        else left.push(one);
      }
      for (const one of takeAll(fight, safe, left))
        for (const bag of [fight, safe]) {
          // Weapons only stand in for weapons, so a swap can't push their number above the limit.
          // The filter gives a new list, which keeps the sort and the trials below from disturbing
          // the bag.
          const worse = bag.things
            .filter((other) => worth(other) < worth(one) && (other.of.type === 1) === (one.of.type === 1))
            .sort((a, b) => worth(a) - worth(b));
          // Each candidate is lifted, the place tested and the candidate laid back where it was,
          // so a failed trial leaves the cells unchanged.
          const out = worse.find((other) => {
            const old = bag.take(other);
            const at = bag.place(one.of.cells);
            bag.put(old, old.at);
            return at;
          });
          if (!out) continue;
          bag.take(out);
          bag.put(one);
          break;
        }
    }
    return [fight, safe];
  },
  /** Lays everything anew after each box and keeps the best of some tries. */
  clever(floor, boxes, luck, tries = 70) {
    let best = { bags: start(floor), value: 0 };
    for (const box of boxes) {
      const pool = [...best.bags.flatMap(({ things }) => things), ...box];
      // Below any value a layout can reach with worths of 0 or more, so the first try replaces the
      // old bags, which lack the new box.
      best = { bags: best.bags, value: -1 };
      for (let i = 0; i < tries; i++) {
        // Old places are dropped and each thing is copied, so that tries don't affect each other.
        let things = pool.map(({ at, ...one }) => one);
        // Merge some or all twins.
        const eager = luck() < 0.6 ? 1 : luck();
        // A merged thing stays at a and can merge again: three of quality 2 become 3, then 4. The
        // null keeps the indices valid until the filter.
        for (let a = 0; a < things.length; a++)
          for (let b = a + 1; b < things.length; b++)
            if (things[a] && things[b] && merges(things[a], things[b]) && luck() < eager) {
              things[a] = merged(things[a], things[b]);
              things[b] = null;
            }
        things = things.filter(Boolean);
        // By worth alone weapons would rank low, so each try adds a random bonus of up to 8, half
        // of it for boosts.
        const arms = luck() * 8;
        const noise = 0.2 + luck() * 0.6;
        // Worth for the room taken; the exponent below 1 favours large things a little. With noise
        // 0.4 the factor lies between 0.8 and 1.2.
        const score = (one) =>
          ((worth(one) + (one.of.type === 1 ? arms : one.of.type === 2 ? arms / 2 : 0)) / one.of.cells.length ** 0.9) *
          (1 - noise / 2 + noise * luck());
        // Scores are taken once before sorting, because a comparison that draws luck would
        // contradict itself.
        const ranked = things
          .map((one) => [score(one), one])
          .sort(([a], [b]) => b - a)
          .map(([, one]) => one);
        const bags = start(floor);
        const wanted = luck() * 0.5;
        for (const one of ranked) {
          const armed = bags[0].things.filter(({ of }) => of.type === 1).length;
          const safeFirst = one.of.type > 2 && luck() < wanted;
          if (safeFirst && bags[1].put(one)) continue;
          if ((one.of.type !== 1 || armed < MAX) && bags[0].put(one)) continue;
          // What fits nowhere is dropped from this layout and, if the layout wins, from all later
          // boxes.
          bags[1].put(one);
        }
        const { value } = result(floor, ...bags);
        if (value > best.value) best = { bags, value };
      }
    }
    return best.bags;
  },
};
