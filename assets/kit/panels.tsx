import type { Label } from '#src/engine/components/Label';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { Picture, type Place, Text } from './basics';

type PanelKind = 'window' | 'dialog' | 'tip' | 'paper' | 'card' | 'card-selected' | 'well' | 'hud';

type PanelProperties = Place & {
  readonly kind: PanelKind;
  /** Of a dialog; it stands in the head. */
  readonly title?: string;
  readonly children?: Children;
};

/** An area. A dialog has a head of 56 for its title. Without a size of its own it fills 560 × 320. */
export const Panel = ({ kind, title, children, size = [560, 320], ...place }: PanelProperties) => (
  <Picture frame={`panel-${kind}`} size={size} {...place}>
    {title ? (
      <Text name="title" text={title} look="title" color={0xffffff} y={size[1] / 2 - 31} maxWidth={size[0] - 140} />
    ) : null}
    {children}
  </Picture>
);

/** The title of good news, over everything else: "升星成功". */
export const Crest = ({
  text = '',
  slot,
  ...place
}: Omit<Place, 'size'> & { readonly text?: string; readonly slot?: SlotsOf<Label> | undefined }) => (
  <Picture name="crest" frame="title-crest" size={[320, 56]} {...place}>
    <Text text={text} look="title" color="name" y={2} slot={slot} />
  </Picture>
);

/** A few characters on a ribbon: "推荐" on the corner of what it is about. */
export const CornerTag = ({
  text = '',
  size = [50, 24],
  slot,
  ...place
}: Place & { readonly text?: string; readonly slot?: SlotsOf<Label> | undefined }) => (
  <Picture name="tag" frame="tag-ribbon" size={size} {...place}>
    <Text text={text} look="fieldSmall" color="name" x={-4} maxWidth={size[0] - 8} slot={slot} />
  </Picture>
);

/** The name of a group on a panel, from its left edge. */
export const Heading = ({
  text,
  width = 300,
  slot,
  nodeSlot,
  ...place
}: Place & { text: string; width?: number; slot?: SlotsOf<Label> | undefined }) => (
  <node {...place} slot={nodeSlot}>
    <Picture frame="heading" size={[width, 32]} anchor={[0, 0.5]} />
    <Text text={text} look="heading" color="heading" x={36} y={1} anchor={[0, 0.5]} slot={slot} />
  </node>
);

export const Divider = ({ width, ...place }: Place & { width: number }) => (
  <Picture frame="divider" size={[width, 2]} {...place} />
);
