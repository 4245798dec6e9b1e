/*
 * Draws a progress bar whose ProgressBar sits on the node around the coloured picture, with an
 * optional text over it.
 */
import type { Label } from '#src/engine/components/Label';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import type { Sprite } from '#src/engine/components/Sprite';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { Picture, type Place, Text } from './basics';

type BarProperties = Omit<Place, 'size'> & {
  readonly color: 'gold' | 'red' | 'green' | 'blue' | 'violet' | 'white';
  /**
   * Outer width of the track. At 200 the fill is 196 wide and starts at -98, the left end of its
   * node, which leaves a rim of 2.
   */
  readonly width: number;
  /**
   * Full when left out.
   */
  readonly value?: number;
  /**
   * Without this and `textSlot`, an inactive empty node takes the text's place, so the number of
   * children stays the same. An empty string still makes a text.
   */
  readonly text?: string;
  readonly slot?: SlotsOf<ProgressBar> | undefined;
  /** For bars that change their colour. */
  readonly barSlot?: SlotsOf<Sprite> | undefined;
  /**
   * Enough by itself to make the text, which then starts empty.
   */
  readonly textSlot?: SlotsOf<Label> | undefined;
};

/** A track with its fill, and a text in the middle. */
export const Bar = ({ color, width, value = 1, text, slot, barSlot, textSlot, ...place }: BarProperties) => (
  <Picture frame="bar-track" size={[width, 20]} {...place}>
    <node name="fill" size={[width - 4, 16]}>
      <ProgressBar value={value} slot={slot} />
      <Picture
        name="bar"
        frame={`bar-${color}`}
        size={[width - 4, 16]}
        x={2 - width / 2}
        anchor={[0, 0.5]}
        slot={barSlot}
      />
    </node>
    {text === undefined && !textSlot ? (
      <node active={false} />
    ) : (
      <Text name="text" text={text ?? ''} look="fieldSmall" color="name" slot={textSlot} />
    )}
  </Picture>
);
