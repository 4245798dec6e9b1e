// Things of the map that the game treats as figures: what can be gathered, chests, and buildings that a player enters.

import { fill, halo, oval } from '../brush/paint';
import type { Rig } from '../brush/rig';
import { both, glint, polar } from '../magic/brush';
import { Thing, turnVortex } from '../magic/moving';
import type { Scenery } from './brush';

const SPARKS = 8;
const GOLD = '#ffe07a';

/** Sparks that fly up in the clips of a spot and are unseen otherwise. */
function addSparks(it: Thing): void {
  const art = glint(GOLD, 12);
  for (let i = 0; i < SPARKS; i++)
    it.bone(`spark${i}`, 'root', 0, -30).part(`spark${i}`, `spark${i}`, art, {
      picture: 'spark',
      local: true,
      color: 'ffffff00',
    });
}
function flyingSparks(start: number, end: number): Record<string, string> {
  const lines = Array.from({ length: SPARKS }, (_, i) => {
    const [x, y] = polar(-90 + (i - (SPARKS - 1) / 2) * 20, 74 + (i % 3) * 12);
    return [
      [
        `spark${i}`,
        `x 0:0 ${start}:0 ${end}:${x} | y 0:0 ${start}:0 ${end}:${-y} | ${both(`0:0.4 ${start + 4}:1.2 ${end}:0.3`)}`,
      ],
      [`@spark${i}`, `o 0:0 ${start}:0 ${start + 2}:1 ${end - 5}:1 ${end}:0`],
    ];
  });
  return Object.fromEntries(lines.flat());
}

const VANISH = { thing: 'sx 0:1 5:1.12 16:0 | sy 0:1 5:0.86 16:0', '@thing': 'o 0:1 8:1 16:0' };

/** Wood, ore and herbs: "fx" is the moment in which it is gathered. */
export function gathering({ art, gather }: Scenery): Rig[] {
  const it = new Thing().piece('thing', 0, 0, art);
  addSparks(it);
  const sways = gather !== 'ore';
  it.clip('idle', 60, { thing: sways ? 'r ~0.9 | sy ~0.008@10' : 'r 0:0 60:0' });
  it.clip('fx', 26, {
    thing: 'r 0:0 3:-5 6:5 9:-4 12:3 16:0 | sx 0:1 13:1 16:1.08 26:1 | sy 0:1 13:1 16:0.92 26:1',
    ...flyingSparks(12, 26),
  });
  it.clip('hit', 10, { thing: 'r 0:0 3:-4 6:3 10:0' });
  it.clip('die', 16, VANISH);
  return [it];
}

/** A chest that hops until somebody opens it: "idle2" opens it for good, "fx" as well. */
export function chest(closed: Scenery, open: Scenery): Rig[] {
  const it = new Thing().bone('thing', 'root', 0, 0);
  it.part('thing', 'thing', closed.art, { hazed: true, swap: { thing_open: open.art } });
  it.bone('light', 'root', 0, -40).part('light', 'light', halo(0, -40, 70, 'fire'), { color: 'ffffff00' });
  addSparks(it);
  const opening = {
    thing: 'sx 0:1 6:1.1 9:0.92 13:1.05 26:1 | sy 0:1 6:0.84 9:1.12 13:0.97 26:1',
    '@thing': 'a 0:thing 8:thing_open',
    '@light': 'o 0:0 7:0 10:0.9 26:0.35',
    ...flyingSparks(8, 26),
  };
  it.clip('idle', 72, { thing: 'y 0:0 44:0 49:9 53:0 57:4 60:0 72:0 | r 0:0 44:0 49:-4 55:3 60:0 72:0' });
  it.clip('idle2', 26, opening).clip('fx', 26, opening);
  it.clip('hit', 10, { thing: 'r 0:0 3:-4 6:3 10:0' }).clip('die', 16, VANISH);
  return [it];
}

/** A building. A gate's vortex turns; something waits behind a door, and shows itself in the clip "begin". */
export function building({ art, gate, door }: Scenery): Rig[] {
  const it = new Thing().piece('house', 0, 0, art, 'r 0:0 40:0');
  if (gate) turnVortex(it);
  if (door) {
    it.bone('glow', 'root', 0, -56).part(
      'glow',
      'glow',
      halo(0, -56, 46, 'fire', 58) + fill(oval(0, -56, 3), '#ffffff', 0),
    );
    it.clip('begin', 40, { '@glow': 'o 0:0 10:0.3 14:0.1 24:1 40:0.45', glow: both('0:0.3 24:1.3 40:1') });
    Object.assign(it.moves, { '@glow': 'o ~0.2*2+0.45', glow: both('~0.08*2') });
  }
  return [it.run(40)];
}
