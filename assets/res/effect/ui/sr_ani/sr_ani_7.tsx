/*
 * Bursts light out once in 0.9 seconds: a glow that swells, and rays that turn by 60 degrees. The
 * clip reaches both pictures by their node names.
 */
import { Picture } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { prefab } from '#src/engine/prefab/prefab';

/** A monster grows stronger: light bursts out from behind it. */
const GROW: AnimationClip = {
  name: 'grow',
  seconds: 0.9,
  tracks: {
    glow: {
      scale: [
        [0, 0.2, 'cubicOut'],
        [0.9, 1.3],
      ],
      opacity: [
        [0, 255],
        [0.5, 220],
        [0.9, 0],
      ],
    },
    rays: {
      angle: [
        [0, 0],
        [0.9, 60],
      ],
      scale: [
        [0, 0.1, 'backOut'],
        [0.4, 1],
      ],
      opacity: [
        [0, 255],
        [0.5, 255],
        [0.9, 0],
      ],
    },
  },
};

/**
 * The glow comes first and so lies behind the rays. The rays have their full size after 0.4
 * seconds, but fade only from 0.5 on.
 */
export default prefab(
  <node name="sr_ani_7">
    <Animation clips={[GROW]} />
    <Picture name="glow" frame="lamp-glow" size={[240, 240]} y={60} />
    <Picture name="rays" frame="lamp-rays" size={[260, 260]} y={60} />
  </node>,
);
