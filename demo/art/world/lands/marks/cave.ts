// What shines or towers above the galleries.
import type { Choices } from '../../brush/look';
import { box, cord, darker, fill, halo, lighter, oval, shadow, shape, stroke, turn } from '../../brush/paint';
import { ball, crystal, GOLD, planks, rock, type Scenery, STONE, WOOD } from '../brush';
import { brink, lamp } from './brush';

/**
 * Iron of the wheel's rim, its axle and the bars of the cage. The spokes take a lighter tone of
 * it, so a new value here recolours them too; the dark line beneath the rim is a colour of its own
 * and stays.
 */
const IRON = '#6a6488';
/**
 * The brink below starts with the same colour, but written out there: change both if the rock at
 * the lip is to match the rocks at the foot of the spire and round the shaft.
 */
const ROCK = '#7480b4';

/** The wheel over the shaft, round (0, 0). */
const wheel =
  stroke(oval(0, 0, 62), '#37213f', 20) +
  stroke(oval(0, 0, 62), IRON, 14) +
  [0, 45, 90, 135].map((angle) => turn(cord('M0 -60V60', lighter(IRON, 0.2), 7), 0, 0, angle)).join('') +
  shape(ball(0, 0, 14), GOLD, 3);

/**
 * Ground is y = 0, and up is negative. Parts joined later lie on top, so the two rocks cover the
 * feet of the crystals behind them. The spire's large halo is tinted by replacing text in its
 * finished markup: if `halo` wrote its fill or tag end otherwise, nothing would fail, the tint
 * would just be missing. In the headframe the lamps belong to the beams: the one at y = -110
 * carries a lamp at -112 with a rope of 18, which puts its body at y = -94. Move a beam and its
 * lamps must follow.
 */
export const cave: Choices<Scenery> = {
  crystalspire: {
    base: 100,
    art:
      shadow(206, 46) +
      halo(0, -280, 250, 'glow', 320).replace('url(#glow)', '#b48aff').replace('/>', ' fill-opacity=".13"/>') +
      crystal(-86, -4, 92, 330, '#8a7af0', -17) +
      crystal(92, -4, 86, 290, '#5fb8f0', 18) +
      crystal(-4, 0, 148, 640, '#c08af8', 2) +
      crystal(-58, 4, 84, 426, '#7fe4ff', -8) +
      crystal(62, 4, 78, 372, '#f08ae0', 9) +
      crystal(-128, 8, 54, 150, '#f08ae0', -30) +
      crystal(134, 8, 50, 138, '#7fe4ff', 31) +
      crystal(8, 10, 60, 190, '#8a7af0', 3) +
      rock('-170,6 -150,-34 -100,-46 -60,-20 -20,4 -70,16', '-150,-34 -100,-46 -84,-30 -120,-16', ROCK) +
      rock('30,10 60,-24 110,-44 156,-28 172,6 110,18', '60,-24 110,-44 130,-34 90,-14', ROCK) +
      [
        [-30, -520],
        [34, -430],
        [-92, -330],
        [96, -250],
      ]
        .map(
          ([x, y]) =>
            halo(x!, y!, 26) +
            fill(
              `M${x} ${y! - 20}Q${x! + 3} ${y! - 3} ${x! + 20} ${y}Q${x! + 3} ${y! + 3} ${x} ${y! + 20}Q${x! - 3} ${y! + 3} ${x! - 20} ${y}Q${x! - 3} ${y! - 3} ${x} ${y! - 20}Z`,
              '#ffffff',
            ),
        )
        .join(''),
  },
  headframe: {
    base: 120,
    art:
      shadow(190, 40) +
      shape('-92,2! -86,-74 -40,-92 40,-92 86,-74 92,2! 0,10', ROCK, { shade: 14, rim: 4 }) +
      shape('-60,4! -54,-56 0,-70 54,-56 60,4! 0,10', '#2a1740', { line: 2, shade: 0, rim: 0 }) +
      stroke('M0 -438V-20', '#37213f', 7) +
      stroke('M0 -438V-20', '#c4cce0', 3) +
      shape(box(-32, -52, 64, 46, 4), WOOD, { shade: 6, inside: stroke('M-12 -52V-6M10 -52V-6M-32 -28H32', IRON, 5) }) +
      cord('M-136 4L-44 -470M136 4L44 -470', WOOD, 19) +
      cord('M-118 -98L78 -300M118 -98L-78 -300', darker(WOOD, 0.15), 9) +
      cord('M-116 -110H116M-84 -270H84M-56 -404H56', WOOD, 14) +
      turn(wheel, 0, -452, 14) +
      cord('M-54 -452H54', IRON, 9) +
      shape('! 0,-572 104,-514 94,-500 0,-548 -94,-500 -104,-514', '#8a5a9a', 6) +
      lamp(-100, -112, 18, 1.2) +
      lamp(100, -112, 30, 1.2) +
      lamp(-66, -272, 16, 1) +
      planks(-40, -126, 80, 26, 3, lighter(WOOD, 0.2)) +
      stroke('M-16 -120l12 14M-4 -120l-12 14M8 -113h22', '#5a3424', 4.4) +
      rock('-176,6 -166,-24 -136,-34 -108,-14 -104,8', '-166,-24 -136,-34 -124,-22', STONE),
  },
  brink: {
    base: 0,
    flat: true,
    art: brink(
      ['#7480b4', '#585c98', '#4b4886', '#403a78', '#36306a'],
      '#2b1c52',
      crystal(-54, 74, 20, 44, '#7fe4ff', 24) +
        crystal(-38, 76, 16, 34, '#c08af8', -14) +
        crystal(60, 120, 18, 40, '#f08ae0', -20),
    ),
  },
};
