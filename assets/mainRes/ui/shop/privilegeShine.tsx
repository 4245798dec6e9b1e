/*
 * Holds the looping lights of eight privilege cards, and the pictures that those clips move. A
 * clip finds its pictures by path, such as `behind/glow`, so the node with the Animation needs
 * children named `behind` and `above`, filled by Behind and Above. One item may show different
 * cards in turn, so a clip also has to undo what an earlier one left behind. That is why many
 * tracks hold a plain value that never changes.
 */
import { Picture } from '#kit';
import type { AnimationClip, Key } from '#src/engine/components/Animation';

/**
 * `tracks` is optional in a clip, and this takes the undefined away. `Tracks[string]` is then what
 * moves on one node.
 */
type Tracks = NonNullable<AnimationClip['tracks']>;

/**
 * One key at time 0 holds the value for the whole clip. It also resets a property that another
 * card's clip has changed.
 */
const still = (value: number): readonly Key[] => [[0, value]];
/**
 * Only the opacity is reset here. Place, scale and angle may stay as the last clip left them, so a
 * clip that lights a node has to set those it depends on.
 */
const OFF = { opacity: still(0) } as const;
/** Those that a clip doesn't name stay dark, whichever card was here before. */
const DARK: Tracks = {
  'behind/glow': OFF,
  'behind/rays': OFF,
  above: { angle: still(0) },
  'above/spark0': OFF,
  'above/spark1': OFF,
  'above/spark2': OFF,
  'above/spark3': OFF,
};
/**
 * A track given here replaces the whole DARK entry of the same path; the two aren't merged
 * property by property. `seconds` is the length of a loop and has to cover the last key: in clip 2
 * the fourth star starts at 1.5 and is out at 2.2, before the loop ends at 2.4.
 */
const clip = (card: number, seconds: number, tracks: Tracks): AnimationClip => ({
  name: `sponsor_00${card}`,
  seconds,
  repeats: true,
  tracks: { ...DARK, ...tracks },
});

/** Brighter and darker again. */
const breath = (from: number, to: number, seconds: number): readonly Key[] => [
  [0, from, 'sineInOut'],
  [seconds / 2, to, 'sineInOut'],
  [seconds, from],
];
/** A star lights up at its time, and goes out. */
const twinkle = (x: number, y: number, at: number): Tracks[string] => ({
  x: still(x),
  y: still(y),
  scaleY: still(1),
  angle: still(0),
  scale: [
    [at, 0.2, 'quadOut'],
    [at + 0.3, 1.1, 'quadIn'],
    [at + 0.7, 0.2],
  ],
  opacity: [
    [at, 0],
    [at + 0.15, 255],
    [at + 0.45, 255],
    [at + 0.7, 0],
  ],
});
/** Over the card from its left foot to its right one. */
const arch = (at: number): Tracks[string] => ({
  scale: still(0.9),
  angle: still(0),
  x: [
    [at, -32, 'sineInOut'],
    [at + 1.4, 32],
  ],
  y: [
    [at, -16, 'quadOut'],
    [at + 0.7, 36, 'quadIn'],
    [at + 1.4, -16],
  ],
  opacity: [
    [at, 0],
    [at + 0.2, 255],
    [at + 1.2, 255],
    [at + 1.4, 0],
  ],
});
/**
 * `turn` is in radians on a circle of radius 36: 0 gives (36, 0) and a quarter turn (0, 36). The
 * spark itself stays put; clip 7 turns the whole `above` node, and DARK sets that angle back to 0
 * for the other cards.
 */
const inOrbit = (turn: number): Tracks[string] => ({
  x: still(36 * Math.cos(turn)),
  y: still(36 * Math.sin(turn)),
  scale: breath(0.6, 1, 1.5),
  opacity: still(235),
  angle: still(0),
});

/** By the card: moon, stars, dawn, sun, rainbow, falling star, milky way, lighthouse. */
export const SHINES: readonly AnimationClip[] = [
  clip(1, 2.6, { 'behind/glow': { opacity: breath(90, 255, 2.6), scale: breath(1, 1.4, 2.6), y: still(0) } }),
  clip(2, 2.4, {
    'above/spark0': twinkle(-27, 25, 0),
    'above/spark1': twinkle(27, 16, 0.5),
    'above/spark2': twinkle(-20, -24, 1),
    'above/spark3': twinkle(24, -26, 1.5),
  }),
  clip(3, 3, {
    'behind/glow': {
      scale: still(1.35),
      y: [
        [0, -34, 'quadOut'],
        [1.6, 10],
      ],
      opacity: [
        [0, 0],
        [0.8, 255],
        [2, 255],
        [3, 0],
      ],
    },
  }),
  clip(4, 12, {
    'behind/rays': {
      opacity: still(235),
      scale: still(1),
      scaleX: still(1),
      angle: [
        [0, 0],
        [12, -360],
      ],
    },
  }),
  clip(5, 2.4, {
    'above/spark0': arch(0),
    'above/spark1': arch(0.2),
    'above/spark2': arch(0.4),
    'above/spark3': arch(0.6),
  }),
  clip(6, 2.2, {
    'above/spark1': {
      angle: still(40),
      scaleX: still(2.4),
      scaleY: still(0.7),
      x: [
        [0, 40, 'quadIn'],
        [0.7, -40],
      ],
      y: [
        [0, 34, 'quadIn'],
        [0.7, -34],
      ],
      opacity: [
        [0, 0],
        [0.2, 255],
        [0.5, 255],
        [0.7, 0],
      ],
    },
  }),
  clip(7, 6, {
    above: {
      angle: [
        [0, 0],
        [6, 360],
      ],
    },
    'above/spark0': inOrbit(0),
    'above/spark1': inOrbit(Math.PI / 2),
    'above/spark2': inOrbit(Math.PI),
    'above/spark3': inOrbit(1.5 * Math.PI),
  }),
  clip(8, 3.6, {
    'behind/glow': { opacity: still(150), scale: still(0.9), y: still(0) },
    'behind/rays': { opacity: still(255), scale: still(1.2), scaleX: still(0.4), angle: breath(70, -70, 3.6) },
  }),
];

/**
 * The index becomes the name, `spark0` to `spark3`. Another colour needs its own entry in DARK
 * too, or its spark could stay lit when the card changes.
 */
const COLORS = [0xffb0ba, 0xffe7a0, 0xb4ffc4, 0xaadcff] as const;

/** The lights behind a card, and those over it. */
export const Behind = () => [
  <Picture name="glow" frame="lamp-glow" size={[112, 112]} opacity={0} />,
  <Picture name="rays" frame="lamp-rays" size={[112, 112]} opacity={0} />,
];
/**
 * Sparks start at opacity 0, so nothing shows over a card until a clip plays.
 */
export const Above = () =>
  COLORS.map((tint, i) => <Picture name={`spark${i}`} frame="spark" size={[20, 20]} tint={tint} opacity={0} />);
