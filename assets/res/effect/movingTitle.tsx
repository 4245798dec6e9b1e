import { Picture } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { type Prefab, prefab } from '#src/engine/prefab/prefab';

/** The plate breathes, and a star runs along it. */
const SHINE: AnimationClip = {
  name: 'idle',
  seconds: 2.4,
  repeats: true,
  rate: 20,
  tracks: {
    glow: {
      opacity: [
        [0, 60, 'sineInOut'],
        [1.2, 200, 'sineInOut'],
        [2.4, 60],
      ],
    },
    star: {
      x: [
        [0, -55, 'sineInOut'],
        [1.6, 55],
        [2.4, 55],
      ],
      opacity: [
        [0, 0],
        [0.3, 255],
        [1.3, 255],
        [1.6, 0],
        [2.4, 0],
      ],
    },
  },
};

export const movingTitle = (model: number): Prefab =>
  prefab(
    <node name={`title_${model}`}>
      <Animation clips={[SHINE]} />
      <Picture name="glow" frame="lamp-glow" size={[150, 70]} y={20} />
      <Picture frame={`image/title/icon_ch_${String(model).padStart(3, '0')}`} y={20} />
      <Picture name="star" frame="star-on" size={[16, 16]} y={33} />
    </node>,
  );
