import { Crest, Picture } from '#kit';
import type { Label } from '#src/engine/components/Label';
import type { SlotsOf } from '#src/engine/prefab/tree';

type ResultProperties = {
  /** Upper edge of the band, from the middle of the screen. */
  readonly top: number;
  readonly height: number;
  readonly title?: string;
  readonly titleSlot?: SlotsOf<Label>;
};

/** Something has become better: light, a dark band below it, and a crest on the edge. */
export const Result = ({ top, height, title = '', titleSlot }: ResultProperties) => (
  <node name="result">
    <Picture frame="lamp-rays" size={[620, 620]} y={top + 110} opacity={220} />
    <Picture frame="lamp-glow" size={[420, 420]} y={top + 110} />
    <Picture frame="reward-band" size={[1366, height]} y={top - height / 2} />
    <Crest text={title} y={top} slot={titleSlot} />
  </node>
);
