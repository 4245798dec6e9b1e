import { Rich, Text } from '#kit';
import type { Label } from '#src/engine/components/Label';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';

const time = slots(CustomTimeLab);
/** Between the middle of what a large button tells and its right end. */
export const EDGE = 62;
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

/** The time below that line: what is left today, or until a change. */
export const TimeLine = ({
  timeFormat = TimeFormat.Clock,
  slot,
}: {
  readonly timeFormat?: TimeFormat;
  readonly slot: SlotsOf<CustomTimeLab>;
}) => (
  <node name="time" x={EDGE} y={-9}>
    <CustomTimeLab timeFormat={timeFormat} isUseHtml={false} slot={slot} />
    <Rich outline="black" anchor={[1, 0.5]} slot={time.lab} />
  </node>
);
