import { Layout } from '#src/engine/components/Layout';
import type { Markup } from '#src/engine/parts/markup';
import type { Properties, SlotsOf } from '#src/engine/prefab/tree';
import { RichTextEx } from '#src/game/component/texts/RichTextEx';
import { Picture, type Place } from './basics';
import { COLORS, type ColorName, styleOf, type TextLook } from './looks';

type RichProperties = Omit<Place, 'size'> &
  Omit<Properties<RichTextEx>, 'string' | 'size' | 'outline'> &
  TextLook & {
    readonly text?: string;
    readonly color?: ColorName | number;
    readonly slot?: SlotsOf<RichTextEx> | undefined;
  };

/** A text with colours, pictures, names of items and links. `maxWidth` breaks it into lines. */
export const Rich = ({
  text = '',
  look,
  size,
  outline,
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
  const style = styleOf({ look, size, outline });
  return (
    <node {...place} slot={nodeSlot} color={typeof color === 'number' ? color : COLORS[color]}>
      <RichTextEx
        size={style.size}
        slot={slot}
        {...(style.outline ? { outline: style.outline } : {})}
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

/** A name over a picture or the world, on a ground that is as wide as it. */
export const Caption = ({
  slot,
  ...place
}: Omit<Place, 'size'> & { readonly slot?: SlotsOf<RichTextEx> | undefined }) => (
  <Picture name="ground" frame="badge-plate" size={[0, 24]} {...place}>
    <Layout kind="row" resize="container" padding={[0, 8, 0, 8]} />
    <Rich name="name" look="fieldSmall" outline="black" color="name" slot={slot} />
  </Picture>
);
