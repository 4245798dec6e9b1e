import { Text } from '#kit';
import type { Label } from '#src/engine/components/Label';
import type { SlotsOf } from '#src/engine/prefab/tree';

/** A line on a large button of the menu: what it is about, and the value. */
export const Line = ({
  y,
  text,
  slot,
}: {
  readonly y: number;
  readonly text?: string;
  readonly slot: SlotsOf<Label>;
}) => (
  <node y={y}>
    {text ? <Text text={text} look="fieldSmall" color="note" x={-62} anchor={[0, 0.5]} /> : null}
    <Text look="fieldSmall" color="name" x={62} anchor={[1, 0.5]} maxWidth={text ? 60 : 124} slot={slot} />
  </node>
);
