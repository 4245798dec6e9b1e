import { Text } from '#kit';
import type { Label } from '#src/engine/components/Label';
import type { SlotsOf } from '#src/engine/prefab/tree';

/** Between the middle of what a large button tells and its right end. */
export const EDGE = 57;
const LETTER = 16;

/** A line on a large button of the menu: what it is about, and the value. */
export const Line = ({
  y,
  text = '',
  slot,
}: {
  readonly y: number;
  readonly text?: string;
  readonly slot: SlotsOf<Label>;
}) => (
  <node y={y}>
    {text ? <Text text={text} look="fieldSmall" color="note" x={-EDGE} anchor={[0, 0.5]} /> : null}
    <Text
      look="fieldSmall"
      color="name"
      x={EDGE}
      anchor={[1, 0.5]}
      maxWidth={2 * EDGE - LETTER * text.length}
      slot={slot}
    />
  </node>
);
