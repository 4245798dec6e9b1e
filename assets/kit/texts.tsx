import type { Markup } from '#src/engine/parts/markup';
import type { Properties, SlotsOf } from '#src/engine/prefab/tree';
import { RichTextEx } from '#src/game/component/texts/RichTextEx';
import type { Place } from './basics';
import { COLORS, type ColorName, LOOKS, type LookName } from './looks';

type RichProperties = Place &
  Omit<Properties<RichTextEx>, 'string'> & {
    readonly text?: string;
    readonly look?: LookName;
    readonly color?: ColorName;
    readonly slot?: SlotsOf<RichTextEx> | undefined;
  };

/** A text with colours, pictures, names of items and links. `maxWidth` breaks it into lines. */
export const Rich = ({
  text = '',
  look = 'body',
  color = 'body',
  slot,
  maxWidth,
  lineHeight,
  align,
  atlas,
  fromPlayer,
  nodeSlot,
  ...place
}: RichProperties) => {
  const { size, outline }: { size: number; outline?: readonly [number, number] } = LOOKS[look];
  return (
    <node {...place} slot={nodeSlot} color={COLORS[color]}>
      <RichTextEx
        size={size}
        slot={slot}
        {...(outline ? { outline } : {})}
        {...(maxWidth ? { maxWidth } : {})}
        {...(lineHeight ? { lineHeight } : {})}
        {...(align ? { align } : {})}
        {...(atlas ? { atlas } : {})}
        {...(fromPlayer ? { fromPlayer } : {})}
        string={text as Markup} // prefabs have no words but ours
      />
    </node>
  );
};
