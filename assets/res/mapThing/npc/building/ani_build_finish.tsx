/*
 * Flashes a glow and a star once, both gone after 0.8 seconds. The clip reaches the two pictures
 * by their node names.
 */
import { Picture } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { prefab } from '#src/engine/prefab/prefab';

/** The new house shines. */
const FINISH: AnimationClip = {
  name: 'ani_build_finish',
  seconds: 0.8,
  tracks: {
    glow: {
      scale: [
        [0, 0.2, 'cubicOut'],
        [0.8, 1.4],
      ],
      opacity: [
        [0, 255],
        [0.8, 0],
      ],
    },
    star: {
      scale: [
        [0, 0.1, 'backOut'],
        [0.4, 1],
      ],
      opacity: [
        [0, 255],
        [0.5, 255],
        [0.8, 0],
      ],
    },
  },
};

/**
 * The clip doesn't start on load: whoever shows this must play it by its name, ani_build_finish.
 */
export default prefab(
  <node name="ani_build_finish">
    <Animation clips={[FINISH]} playsOnLoad={false} />
    <Picture name="glow" frame="lamp-glow" size={[260, 260]} />
    <Picture name="star" frame="star-on" size={[80, 80]} />
  </node>,
);
