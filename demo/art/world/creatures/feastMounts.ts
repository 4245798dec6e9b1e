// Mounts that only a feast brings, each on the joints of another one.

import type { Choices, Creature } from '../brush/look';
import { box, cord, darker, disc, fill, halo, lighter, oval, shape, stroke, turn } from '../brush/paint';
import type { BeastForm } from './beast';
import { mounts } from './mounts';

const { turtle, qilin } = mounts as { readonly turtle: BeastForm; readonly qilin: BeastForm };

const BULBS = ['#fff6d0', '#ff8ad0', '#8af0ff'];
/** A row of coloured lamps. */
const bulbs = (count: number, from: number, step: number, y: number): string =>
  Array.from({ length: count }, (_, i) => {
    const x = from + i * step;
    return fill(disc(x, y, 4.6), '#37213f') + fill(disc(x, y, 3.2), BULBS[i % BULBS.length]!);
  }).join('');

/** Heights of the bars that follow the music. */
const MUSIC = [16, 28, 20, 34, 24, 12];
const screen = ({ glow, cloth, trim }: Creature): string =>
  shape('-56,-84! 16,-84! 14,-46! -54,-46!', '#2a1c4e', { shade: 5 }) +
  MUSIC.map((height, i) => fill(box(-50 + i * 10.6, -49 - height, 7.6, height), [glow, cloth, trim][i % 3]!)).join('') +
  shape('28,-80! 58,-80! 56,-48! 28,-48!', lighter('#2a1c4e', 0.12), { shade: 3 }) +
  fill(box(40, -74, 5, 14), trim) +
  fill(disc(42.5, -54, 3.6), cloth);

export const feastMounts: Choices<BeastForm> = {
  /** A turtle that carries a stage out of a gaming hall. Its tail ends in a plug. */
  stage: {
    ...turtle,
    tailArt: ({ trim }) =>
      cord('M-62 -42Q-78 -30 -84 -46Q-88 -58 -98 -52', '#50406a', 5) +
      shape('-94,-60! -108,-62! -112,-48! -98,-44!', trim, { shade: 3 }) +
      cord('M-110 -59L-119 -60M-112 -51L-121 -51', '#dfe8f6', 3.4),
    body: (look) =>
      shape('-70,-48 0,-56 72,-50 74,-34 40,-22 -40,-22 -74,-34', look.light, 7) +
      shape('-82,-38! -78,-92! 70,-92! 78,-38! 40,-32 -40,-32', look.shell, { shade: 12, rim: 3 }) +
      screen(look) +
      bulbs(11, -72, 14.4, -39) +
      shape('-90,-90! -86,-106! 78,-106! 84,-90!', look.trim, { shade: 5, rim: 3 }) +
      bulbs(10, -78, 17.2, -98) +
      turn(mountSaddle(look), 2, -12, 0, 0.96, 0.94),
    head: (look) =>
      turtle.head(look) +
      // it listens to its own music
      stroke('M84 -110Q82 -140 106 -138Q118 -137 120 -128', '#37213f', 10) +
      stroke('M84 -110Q82 -140 106 -138Q118 -137 120 -128', look.cloth, 5.5) +
      shape(oval(84, -107, 8, 11), look.shell, { shade: 4, inside: fill(oval(84, -107, 4, 6), look.glow) }),
  },
  /** A kylin out of the first dawn. The sun still hangs behind its head, and an alarm clock on its saddle. */
  genesis: {
    ...qilin,
    head: (look) => {
      const rays = Array.from({ length: 12 }, (_, i) =>
        turn(fill('M-5 -50L0 -66L5 -50Z', look.gold), 72, -148, 30 * i),
      );
      return (
        halo(72, -148, 70, 'fire') +
        rays.join('') +
        shape(disc(72, -148, 46), look.gold, { shade: 8, rim: 3 }) +
        qilin.head(look)
      );
    },
    body: (look) =>
      qilin.body(look) +
      cord('M-30 -106L-30 -92', look.trim, 3) +
      shape(disc(-40, -93, 5), darker(look.trim, 0.15), 2) +
      shape(disc(-20, -93, 5), darker(look.trim, 0.15), 2) +
      shape(disc(-30, -82, 13), '#e2506a', { shade: 4, inside: fill(disc(-30, -82, 8.6), '#fff6e0') }) +
      stroke('M-30 -88L-30 -82L-25 -80', '#37213f', 2.4),
  },
};

/** As on the others, with a star instead of a lozenge. */
function mountSaddle({ cloth, trim }: Creature): string {
  return (
    shape('-36,-106! 18,-107! 24,-92 22,-82! -6,-78 -36,-82! -40,-92', cloth, {
      shade: 5,
      inside: stroke('M-40 -84Q-6 -80 24 -84', trim, 4),
    }) + shape('-38,-112 -28,-120! -18,-106 4,-106 14,-118! 24,-108 16,-98 -32,-98', '#50406a', 5)
  );
}
