import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { type Prefab, prefab } from '#src/engine/prefab/prefab';
import { SoulLight } from './SoulLight';

/** Of the widest screen. */
const WIDTH = 2400;
const PLACES = [-760, -520, -330, 0, 330, 520, 760];
const HEIGHT = 190;
const SECONDS = 2.4;

/** Each soul is at another height when the clip begins, and goes on where it left off. */
const float = (i: number, isRising: boolean): AnimationClip['tracks'] => {
  const start = (i * 0.37) % 1;
  const turn = (1 - start) * SECONDS;
  const at = (share: number): number => (isRising ? share : 1 - share) * HEIGHT;
  const light = (share: number): number => 230 * Math.sin(Math.PI * share);
  return {
    [`soul${i}`]: {
      y: [
        [0, at(start)],
        [turn, at(1)],
        [turn + 0.01, at(0)],
        [SECONDS, at(start)],
      ],
      opacity: [
        [0, light(start)],
        [turn, 0],
        [turn + (SECONDS - turn) / 2, light(start / 2)],
        [SECONDS, light(start)],
      ],
    },
  };
};

/** Light along the lower edge of the screen, with souls that leave the hero or come to him. */
export const souls = (name: string, color: number, isRising: boolean): Prefab =>
  prefab(
    <node name={name}>
      <Animation
        clips={[
          {
            name: 'souls',
            seconds: SECONDS,
            repeats: true,
            tracks: {
              light: {
                opacity: [
                  [0, 150],
                  [SECONDS / 2, 255],
                  [SECONDS, 150],
                ],
              },
              ...Object.assign({}, ...PLACES.map((_, i) => float(i, isRising))),
            },
          },
        ]}
      />
      <node name="light">
        <SoulLight color={color} width={WIDTH} height={120} />
      </node>
      {PLACES.map((x, i) => (
        <node name={`soul${i}`} x={x}>
          <SoulLight color={color} width={46} height={74} isSoul={true} />
        </node>
      ))}
    </node>,
  );
