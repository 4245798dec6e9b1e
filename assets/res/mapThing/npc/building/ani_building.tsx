/*
 * Swings a hammer three times in 1.5 seconds. The second blow starts at 0.5, lands at 0.75 and is
 * back up at 0.99, just before the third begins.
 */
import { Picture } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { prefab } from '#src/engine/prefab/prefab';

/** Three blows of a hammer. */
const BUILD: AnimationClip = {
  name: 'ani_building',
  seconds: 1.5,
  tracks: {
    hammer: {
      angle: [0, 0.5, 1].flatMap((begin) => [
        [begin, 40, 'cubicIn'] as const,
        [begin + 0.25, -30, 'cubicOut'] as const,
        [begin + 0.49, 40] as const,
      ]),
    },
  },
};

/**
 * Nothing moves until someone plays the clip ani_building.
 */
export default prefab(
  <node name="ani_building">
    <Animation clips={[BUILD]} playsOnLoad={false} />
    <Picture name="hammer" frame="func-forge" size={[72, 72]} />
  </node>,
);
