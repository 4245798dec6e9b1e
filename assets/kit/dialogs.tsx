import type { Label } from '#src/engine/components/Label';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import type { Children, SlotsOf, Tree } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { FillWindow } from '#src/manager/views/FillWindow';
import { Picture, type Place, Text } from './basics';
import { IconButton } from './buttons';

/** Margins of what is as large as its parent, such as the root of a full screen. */
export const FILL = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** A button as large as the window: a tap anywhere hits it, unless something lies over it. */
export const TapArea = ({
  name = 'tapArea',
  isSilent = false,
  slot,
}: {
  readonly name?: string;
  readonly isSilent?: boolean;
  readonly slot?: SlotsOf<UIButton>;
}) => (
  <node name={name}>
    <FillWindow />
    <UIButton scaleMin={1} scaleMax={1} touchSoundEnable_={!isSilent} slot={slot} />
  </node>
);

/** Lies under a tip: a tap beside it closes it. */
export const CloseArea = () => <TapArea name="closeArea" isSilent />;

const HEAD = 56;

type DialogProperties = Omit<Place, 'size'> & {
  /** Small 560 × 300, middle 760 × 480, large 980 × 620. */
  readonly size?: readonly [width: number, height: number];
  readonly title?: string;
  readonly titleSlot?: SlotsOf<Label> | undefined;
  /** With a button at the right end of the head, which closes the view. */
  readonly closes?: boolean;
  /** Lies on the lower edge: place its children from there upwards. The row of buttons stands at 48. */
  readonly foot?: readonly Tree[];
  readonly children?: Children;
};

/**
 * A panel in the middle of the screen, without a band for the head if it has no title. When its height changes, the head and
 * the foot stay at their edges.
 */
export const Dialog = ({
  size = [560, 300],
  title = '',
  titleSlot,
  closes = false,
  foot = [],
  children,
  ...place
}: DialogProperties) => (
  <Picture frame={title || titleSlot ? 'panel-dialog' : 'panel-window'} size={size} {...place}>
    {[
      <TouchBlock />,
      <node name="head" size={[size[0], HEAD]} y={(size[1] - HEAD) / 2}>
        <Widget margins={{ top: 0 }} />
        <Text
          name="title"
          text={title}
          look="title"
          color={0xffffff}
          y={-3}
          maxWidth={size[0] - 140}
          slot={titleSlot}
        />
        {closes ? <IconButton name="closeBtn" frame="button-close" x={size[0] / 2 - 32} y={-3} /> : null}
      </node>,
      <node name="foot" size={[size[0], 0]} anchor={[0.5, 0]} y={-size[1] / 2}>
        <Widget margins={{ bottom: 0 }} />
        {foot}
      </node>,
      ...(children ? [children].flat() : []),
    ]}
  </Picture>
);
