/*
 * Builds the title plate for a model number: a picture over a breathing glow, with small fireflies
 * on top. The clip finds the glow by its node name, so the two names must stay alike.
 */
import { Picture } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { Skeleton } from '#src/engine/components/Skeleton';
import { type Prefab, prefab } from '#src/engine/prefab/prefab';

/** The plate breathes. */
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
  },
};

/**
 * Numbers are filled up to three digits: model 8 shows icon_ch_008.
 */
export const movingTitle = (model: number): Prefab =>
  prefab(
    <node name={`title_${model}`}>
      <Animation clips={[SHINE]} />
      <Picture name="glow" frame="lamp-glow" size={[150, 70]} y={20} />
      <Picture frame={`image/title/icon_ch_${String(model).padStart(3, '0')}`} y={20} />
      <node name="fireflies" scale={0.4} y={14}>
        <Skeleton path="mapThing/other/fireflies/ske" animation="animation" />
      </node>
    </node>,
  );
