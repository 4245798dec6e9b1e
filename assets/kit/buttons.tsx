/*
 * Builds the kit's buttons: with a caption, round with an icon, and tabs. In each, a UIButton sits
 * on the outer node and takes the taps, while pictures and texts below it are only its looks. Tabs
 * hand their normal and selected pictures and their title to that button by slot, so it can switch
 * them. The face of a tab is separate, for use on nodes that bring their own button.
 */
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import type { TextStyle } from '#src/engine/parts/text';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf, Tree } from '#src/engine/prefab/tree';
import { BUTTON_OUTLINES, type ButtonKind } from '#src/game/component/buttons/buttonKind';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { Picture, type Place, Text } from './basics';
import { kit } from './looks';

/**
 * Used by several pieces: the slots are for the button on the node around the part that names
 * them.
 */
const button = slots(UIButton);

/** Labels of lower buttons are smaller. */
const labelStyle = (height: number, kind: ButtonKind): TextStyle => ({
  size: height >= 72 ? 32 : height >= 56 ? 24 : height >= 46 ? 21 : 19,
  outline: [2, BUTTON_OUTLINES[kind]],
});

type ButtonProperties = Place & {
  /** Gold for the one wanted action of a panel. */
  readonly kind?: ButtonKind;
  readonly label?: string;
  readonly slot?: SlotsOf<UIButton> | undefined;
  /**
   * For a caption that changes while the game runs.
   */
  readonly labelSlot?: SlotsOf<Label> | undefined;
  /**
   * Placed after the caption, from the button's centre.
   */
  readonly children?: Children;
};

/**
 * The caption may take the width less 32: at the default 188 by 56 that is 156 pixels, in size 24.
 */
export const Button = ({
  kind = 'plain',
  label = '',
  slot,
  labelSlot,
  children,
  size = [188, 56],
  nodeSlot,
  ...place
}: ButtonProperties) => (
  <node size={size} {...place} slot={nodeSlot}>
    <Sprite picture={kit(`button-${kind}`)} />
    <UIButton slot={slot} />
    <node name="label" y={2} color={0xffffff}>
      <Label string={label} style={labelStyle(size[1], kind)} maxWidth={size[0] - 32} slot={labelSlot} />
    </node>
    {children}
  </node>
);

type IconButtonProperties = Place & {
  /** A round frame of the kit, such as `button-close`, or any picture. */
  readonly frame: string;
  /**
   * Drawn over the frame at 0.62 of its size, so 34.7 pixels on a button of 56.
   */
  readonly icon?: string;
  /**
   * Left out or empty, it takes no room below.
   */
  readonly label?: string;
  readonly slot?: SlotsOf<UIButton> | undefined;
  readonly children?: Children;
};

/**
 * Added to the height of the node, so that the label can be tapped as well.
 */
const ICON_LABEL_HEIGHT = 22;

/** A picture that is a button, with its label below. Small ones are easier to hit than they look. */
export const IconButton = ({ frame, icon, label, slot, size, children, nodeSlot, ...place }: IconButtonProperties) => {
  // Without a size the tap area is 48 square, but the frame's picture gets no size, and an icon is
  // measured against 60 instead, which makes it 37.2.
  const [width, height] = size ?? [48, 48];
  const below = label ? ICON_LABEL_HEIGHT : 0;
  // The anchor keeps the origin at the middle of the picture, not of the whole. For 56 with a
  // label the whole is 78 and the anchor (28 + 22) / 78, about 0.64, so a label doesn't shift the
  // picture.
  const whole = height + below;
  return (
    <node size={[width, whole]} anchor={[0.5, (height / 2 + below) / whole]} {...place} slot={nodeSlot}>
      <UIButton slot={slot} />
      <Picture frame={frame} {...(size ? { size } : {})} />
      {icon ? <Picture frame={icon} size={[(size?.[0] ?? 60) * 0.62, (size?.[1] ?? 60) * 0.62]} /> : null}
      {label ? (
        <Text text={label} look="fieldSmall" color="name" y={-height / 2 - below / 2} slot={button.buttonTitle} />
      ) : null}
      {children}
    </node>
  );
};

/** One of those that stand about on a screen and open others. */
export const RoundButton = (properties: Omit<IconButtonProperties, 'frame' | 'size'>) => (
  <IconButton frame="button-round" size={[56, 56]} {...properties} />
);

type TabProperties = Place & {
  readonly kind?: 'top' | 'side';
  readonly label?: string;
  readonly icon?: string;
  readonly slot?: SlotsOf<UIButton> | undefined;
  /**
   * Gets the same label as the button's own title slot; both are filled.
   */
  readonly labelSlot?: SlotsOf<Label> | undefined;
  /** Something waits behind it. */
  readonly dotSlot?: Place['nodeSlot'];
};

type TabFaceProperties = Pick<TabProperties, 'kind' | 'label' | 'labelSlot'> & {
  readonly size: readonly [width: number, height: number];
  /**
   * A finished piece here, while a tab takes the name of a picture.
   */
  readonly icon?: Tree | undefined;
};

/** What lies on a tab: it needs a button on the node around it. */
export const tabFace = ({ kind = 'top', label = '', size, icon, labelSlot }: TabFaceProperties): Children => {
  const [width, height] = size;
  // Side tabs keep room for an icon and grow by 12 when selected. The shift by 6 keeps the left
  // end in place, so a tab of 164 reaches 12 further to the right only.
  const isSide = kind === 'side';
  // The label comes last so that it lies over both pictures. On a side tab of 164 it starts at -18
  // and may be 92 wide, ending 8 before the edge. A given `labelSlot` may be one slot or a list,
  // hence the flattening.
  return [
    <Picture name="normal" frame={`tab-${kind}`} size={size} nodeSlot={button.normalNode} />,
    <Picture
      name="selected"
      frame={`tab-${kind}-selected`}
      size={[isSide ? width + 12 : width, height]}
      x={isSide ? 6 : 0}
      active={false}
      nodeSlot={button.selectedNode}
    />,
    icon,
    <Text
      name="label"
      text={label}
      look="tab"
      color={0xaeb7c6}
      x={isSide ? 64 - width / 2 : 0}
      anchor={[isSide ? 0 : 0.5, 0.5]}
      maxWidth={width - (isSide ? 72 : 20)}
      slot={labelSlot ? [button.buttonTitle, labelSlot].flat() : button.buttonTitle}
    />,
  ];
};

/**
 * Needs an entry for each kind, since a tab without a size looks its own up here.
 */
export const TAB_SIZES = { top: [118, 50], side: [164, 72] } as const;

/** One of several: the lamp is on for the chosen one. */
export const Tab = ({
  kind = 'top',
  label = '',
  icon,
  slot,
  labelSlot,
  dotSlot,
  nodeSlot,
  ...place
}: TabProperties) => {
  const size = place.size ?? TAB_SIZES[kind];
  // On a side tab of 164 the icon is centred at -49 and ends at -28, 10 before the label. On a top
  // tab the label is centred and leaves no room for it.
  const picture = icon ? <Picture name="icon" frame={icon} size={[42, 42]} x={33 - size[0] / 2} /> : undefined;
  // The dot stays hidden until something turns it on, and exists only if a slot asks for it. It
  // lies 8 in from the right end, at a fixed height of 20.
  return (
    <node {...place} size={size} slot={nodeSlot}>
      <UIButton buttonType={UIButtonType.Radio} selectColor={0xfff3d0} slot={slot} />
      {tabFace({ kind, label, size, icon: picture, labelSlot })}
      {dotSlot ? <Picture frame="red-dot" x={size[0] / 2 - 8} y={20} active={false} nodeSlot={dotSlot} /> : null}
    </node>
  );
};
