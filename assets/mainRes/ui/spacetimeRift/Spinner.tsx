/*
 * Draws a square picture that turns clockwise without end.
 */
import { Picture, type Place } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';

const SECONDS = 1.2;
/**
 * One full turn ends in the pose it began with, so the repeat shows no jump; at 1.2 seconds that
 * is 300 degrees a second.
 */
const TURN: AnimationClip = {
  name: 'turn',
  seconds: SECONDS,
  repeats: true,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [SECONDS, -360],
      ],
    },
  },
};

/** Somebody is still awaited. */
export const Spinner = ({ size, ...place }: Omit<Place, 'size'> & { readonly size: number }) => (
  <Picture name="spinner" frame="spinner" size={[size, size]} {...place}>
    <Animation clips={[TURN]} />
  </Picture>
);
