// Weapons lie along +x with the grip at (0,0). The game turns the bone "weapon" to aim, and its turns run clockwise,
// so that bone hangs on a mirrored one; "swing" mirrors back and is the only bone that clips move.
import type { Moves } from '../brush/clip';
import type { Choices, Clips } from '../brush/look';
import { fill, halo, INK, lighter, oval, shape, stroke } from '../brush/paint';
import { Rig } from '../brush/rig';
import type { Weapon } from './blades';
import { blades, GOLD, STEEL, WOOD } from './blades';
import { launchers } from './launchers';

const kinds: Choices<Weapon> = {
  sword: {
    tip: [84, 0],
    art:
      shape('9,-8! 66,-9! 88,0! 66,9! 9,8!', STEEL, {
        shade: 0,
        rim: 0,
        inside: fill('M0 0H90L68 11H0Z', '#9fb0d4') + stroke('M16 -4L66 -5', '#ffffff', 2.8),
      }) +
      shape('4,-19! 12,-17 12,17 4,19! 7,0', GOLD, 4) +
      shape('-14,-4 6,-4 6,4 -14,4', WOOD, 2) +
      shape(oval(-17, 0, 5.5), GOLD, 3) +
      shape(oval(9, 0, 4.4), '#4fc3ff', { line: 1.8, shade: 2 }),
    trail: '86,6! 80,-32 56,-62 22,-76! 50,-52 62,-26 60,2!',
  },
  staff: {
    tip: [58, 0],
    art:
      shape('-44,-3 0,-4 44,-3.5 44,3.5 0,4 -44,3', WOOD, 3) +
      stroke('M-12 -4L-8 4M-5 -4L-1 4M26 -4L30 4', GOLD, 2.4) +
      shape('36,-5! 48,-18 66,-19 74,-10! 64,-12 54,-8 50,0 54,8 64,12 74,10! 66,19 48,18 36,5!', GOLD, 5) +
      halo(62, 0, 20, 'glow') +
      shape(oval(62, 0, 8.5), '#c86bff', { shade: 4, rim: 3 }) +
      shape(oval(-45, 0, 4.5), GOLD, 2),
    trail: '70,0! 64,-28 46,-50 20,-58! 38,-40 46,-20 46,0!',
    flash:
      halo(4, 0, 30) + fill('4,-26! 8,-6 30,0! 8,6 4,26! 0,6 -22,0! 0,-6', '#f0c8ff') + fill(oval(4, 0, 7), '#ffffff'),
  },
  blunderbuss: {
    tip: [56, -6],
    art:
      shape('-24,10! -20,-4 -6,-7 14,-6 14,3! -2,4 -12,15!', WOOD, 4) +
      shape('4,-13! 40,-13 54,-18! 57,-6 54,6! 40,1 4,1!', '#c9883a', {
        shade: 5,
        rim: 3,
        inside: stroke('M18 -20L18 9M36 -20L36 9', lighter('#c9883a', 0.5), 4),
      }) +
      shape(oval(55, -6, 4.5, 12.5), INK, { line: 2.2, shade: 0, rim: 0 }) +
      shape('2,-17 10,-19 12,-11 2,-11', STEEL, { shade: 2, line: 2 }) +
      stroke('M2 3Q4 10 11 4', INK, 2.4),
    flash: halo(14, 0, 30, 'fire') + fill('0,0! 14,-13! 17,-5! 40,-2! 19,3! 25,14! 12,7!', '#fff0a0'),
  },
  ...blades,
  ...launchers,
};

export interface WeaponLook {
  readonly kind: string;
  /** The quality from which a make is found. */
  readonly grade: number;
  /** Colour of the trail. */
  readonly tint?: string;
}

/** The light that a thrust leaves along a blade of this length, and far beyond its point. */
const streak = (length: number): string =>
  fill(
    `-10,0! ${length * 0.5},-13 ${length * 1.1},-9 ${length + 80},0! ${length * 1.1},9 ${length * 0.5},13`,
    '#ffffff',
    0.85,
  ) + stroke(`M${length * 0.3} -24L${length + 34} -19M${length * 0.1} 22L${length + 14} 18`, '#ffffff', 4, 0.8);
/** A thrust keeps its line: nothing kicks back, as it does when a weapon shoots. */
const THRUST: Moves = {
  // The game aims from the feet at the middle of the enemy, so a level thrust has to be lowered.
  swing: 'r 0:0 4:6 6:16 9:14 16:0 | x 0:0 4:-12 6:16 9:12 16:0 | sx 0:1 4:1 6:1.12 9:1.04 16:1',
  streak: 'x 0:-40 5:-40 7:0 10:26 16:26',
  '@streak': 'o 0:0 4.5:0 6:1 8:0.9 11:0 16:0',
};

const blow = (from: number, full: number, to: number, end: number): string =>
  `o 0:0 ${from}:0 ${full}:1 ${to}:0 ${end}:0`;
const shared: Clips = {
  idle: [48, { swing: 'r ~1.2' }],
  walk: [16, { swing: 'r ~1.5*2' }],
  die: [20, { swing: 'r 0:0 10:-12 20:0' }],
  attack1: [18, { swing: 'r 0:0 5:14 8:-10 18:0 | x 0:0 5:-3 8:7 18:0', '@trail': blow(6, 8, 12, 18) }],
  attack2: [16, { swing: 'r 0:0 7:0 9:10 16:0 | x 0:0 4:-4 7:8 9:-4 16:0', '@flash': 'o 0:0 5:0 6:1 8:0.7 10:0 16:0' }],
  attack3: [
    28,
    {
      swing: 'r 0:0 9:16 13:-12 28:0 | sx 0:1 9:1.12 13:1.05 28:1',
      '@trail': blow(11, 13, 18, 28),
      '@flash': blow(11, 13, 18, 28),
    },
  ],
};

const RESTS = ['idle', 'walk', 'die'];
/** Down at rest, up for everything else. */
const hang = (degrees: number, clip: string, frames: number): string =>
  RESTS.includes(clip)
    ? `r 0:${degrees} ${frames}:${degrees}`
    : `r 0:${degrees} 4:0 ${frames - 4}:0 ${frames}:${degrees}`;

/** `bones`, `behind` and `front` add what moves on a weapon, `moves` says how; the rest is the same for all. */
export function weapon({ kind, tint }: WeaponLook): Rig[] {
  const { art, tip, trail, flash, hangs, bones = [], behind = [], front = [], moves = {} } = kinds[kind];
  const rig = new Rig().bone('mirror', 'root', 0, 0, { scaleY: -1 }).bone('weapon', 'mirror', 0, 0);
  if (hangs) rig.bone('rest', 'weapon', 0, 0);
  rig
    .bone('swing', hangs ? 'rest' : 'weapon', 0, 0, { scaleY: -1 })
    .bone('grip', 'swing', 0, 0)
    .bone('bullet', 'swing', ...tip);
  for (const bone of bones) rig.bone(...bone);
  if (trail) rig.part('trail', 'swing', fill(trail, tint ?? '#ffffff', 0.85), { blend: 'additive', color: 'ffffff00' });
  const thrusts = !!trail && !flash;
  if (thrusts)
    rig
      .bone('streak', 'swing', 0, 0)
      .part('streak', 'streak', streak(tip[0]), { blend: 'additive', color: 'ffffff00' });
  for (const part of behind) rig.part(...part);
  if (art) rig.part('blade', 'swing', art);
  for (const part of front) rig.part(...part);
  if (flash) rig.part('flash', 'bullet', flash, { local: true, blend: 'additive', color: 'ffffff00' });
  const clips: Clips = moves.idle2 || hangs ? { ...shared, idle2: [60, {}] } : shared;
  for (const [clip, [frames, common]] of Object.entries(clips))
    rig.clip(clip, frames, {
      ...common,
      ...(hangs && { rest: hang(hangs, clip, frames) }),
      ...(thrusts && clip === 'attack2' && THRUST),
      ...moves[clip],
    });
  return [rig];
}
