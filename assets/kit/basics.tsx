import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import type { Node } from '#src/engine/node/Node';
import type { Children, NodeProperties, Properties, SlotsOf } from '#src/engine/prefab/tree';
import { COLORS, type ColorName, kit, styleOf, type TextLook } from './looks';

/** Where a piece lies. Each piece has a slot of its own kind instead of the node's. */
export type Place = Omit<NodeProperties, 'slot' | 'color'> & { readonly nodeSlot?: SlotsOf<Node> | undefined };

type TextProperties = Omit<Place, 'size'> &
  Omit<Properties<Label>, 'string' | 'style'> &
  TextLook & {
    readonly text?: string;
    readonly color?: ColorName | number;
    readonly slot?: SlotsOf<Label> | undefined;
  };

/** A text by its role. `maxWidth` shrinks it, `wrap` breaks it into lines. */
export const Text = ({
  text = '',
  look = 'body',
  size,
  outline,
  color = 'body',
  slot,
  wrap,
  maxWidth,
  align,
  lineHeight,
  nodeSlot,
  ...place
}: TextProperties) => (
  <node {...place} slot={nodeSlot} color={typeof color === 'number' ? color : COLORS[color]}>
    <Label
      string={text}
      style={styleOf({ look, size, outline })}
      slot={slot}
      {...(wrap ? { wrap } : {})}
      {...(maxWidth ? { maxWidth } : {})}
      {...(align ? { align } : {})}
      {...(lineHeight ? { lineHeight } : {})}
    />
  </node>
);

/** A tap anywhere goes on. Its outline sets it off from the rays behind it. */
export const GoOn = ({
  text = '点击任意继续',
  ...place
}: Pick<Place, 'x' | 'y'> & { readonly text?: string | undefined }) => <Text text={text} look="field" {...place} />;

type PictureProperties = Place & {
  /** A frame of the kit, or the path of any other picture. */
  readonly frame?: string;
  readonly tint?: number;
  readonly fill?: number;
  readonly tiled?: boolean;
  readonly slot?: SlotsOf<Sprite> | undefined;
  readonly children?: Children;
};

export const Picture = ({ frame = '', tint, fill, tiled, slot, children, nodeSlot, ...place }: PictureProperties) => (
  <node {...place} slot={nodeSlot} {...(tint === undefined ? {} : { color: tint })}>
    <Sprite
      picture={frame && kit(frame)}
      slot={slot}
      {...(fill === undefined ? {} : { fill })}
      {...(tiled ? { tiled } : {})}
    />
    {children}
  </node>
);
