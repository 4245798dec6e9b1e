/*
 * Builds the window of widgets whose values change while it is open. GalleryWidgets sits on the
 * inner node, and small local components place one numbered sample each and tie it to a slot of
 * that script. Times and the running line also have scripts of their own, which reach the texts
 * beside them through a second set of slots.
 */
import { Ball, Heading, LOOKS, Pager, Panel, Picture, type Place, Rich, Stepper, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Mask } from '#src/engine/components/Mask';
import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { NodeStateCom } from '#src/game/component/state/NodeStateCom';
import { AutoScrollLabel } from '#src/game/component/texts/AutoScrollLabel';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { GalleryWidgets } from '#src/game/modules/gallery/view/GalleryWidgets';

const $ = slots(GalleryWidgets);
/**
 * Shared by the seven Time nodes: each of them has its own CustomTimeLab, with the text it writes
 * to on a child of the same node.
 */
const time = slots(CustomTimeLab);
/**
 * Ties the clipped node and the text inside it to the AutoScrollLabel that stands on that same
 * node.
 */
const marquee = slots(AutoScrollLabel);

/**
 * Middle x of each time. The steps are uneven, from 60 to 154. There must be an entry for every
 * index that is drawn, now 0 to 6, because the `!` in Time hides a missing one from the type check
 * and x would be undefined.
 */
const TIME_PLACES = [-304, -244, -160, -6, 114, 194, 256];
/**
 * Gives the indexes below `count`: 3 gives [0, 1, 2], and 0 gives an empty list. A negative or
 * broken count makes `Array` throw.
 */
const upTo = (count: number): number[] => [...Array(count).keys()];

/**
 * Ten of these fit the width of 660: index 0 stands at x -282 and index 9 at 276.
 */
const Name = ({ index }: { readonly index: number }) => (
  <node x={-282 + index * 62} y={108}>
    <Label style={LOOKS.itemName} />
    <QualityLabel slot={$.names[index]} />
  </node>
);

const Time = ({ index }: { readonly index: number }) => (
  <node x={TIME_PLACES[index]!} y={68}>
    <CustomTimeLab slot={$.times[index]} />
    <Rich look="small" anchor={[0, 0.5]} slot={time.lab} />
  </node>
);

/**
 * The picture is fitted into a box of 60 inside a frame of 72, which leaves a rim of 6 on each
 * side whatever shape the picture has.
 */
const Icon = ({ index }: { readonly index: number }) => (
  <Picture frame="cell-empty" size={[72, 72]} x={104 + index * 84} y={-40}>
    <node size={[60, 60]}>
      <Sprite />
      <ResSprite sizeType={ResSpriteSize.FIT} slot={$.icons[index]} />
    </node>
  </Picture>
);

/** Locked, or with its star. */
const Cell = ({ index }: { readonly index: number }) => (
  <Picture frame="cell-04" size={[60, 60]} x={98 + index * 68} y={-124}>
    <node size={[60, 60]}>
      <NodeStateCom states={[['lock'], ['star', 'name']]} slot={$.states[index]} />
      <Picture name="lock" frame="mark-lock" />
      <Picture name="star" frame="star-on" />
      <Text name="name" look="fieldSmall" color="level" text="激活" y={-20} />
    </node>
  </Picture>
);

/** Widgets with values that change: names by quality, times, steppers, balls, pictures by path, states, a line that runs. */
export const WidgetSection = (place: Place) => (
  <Panel kind="window" size={[660, 360]} {...place}>
    <node size={[660, 360]}>
      <GalleryWidgets />
      <Heading text="控件 Widgets" x={-310} y={150} />
      {upTo(10).map((index) => (
        <Name index={index} />
      ))}
      {upTo(7).map((index) => (
        <Time index={index} />
      ))}
      <Stepper x={-126} y={20} slot={$.stepper} />
      <Pager x={-126} y={-34} slot={$.pages} />
      <Ball color="hp" x={-250} y={-118} slot={$.balls[0]} />
      <Ball color="mp" x={-120} y={-118} slot={$.balls[1]} />
      {upTo(3).map((index) => (
        <Icon index={index} />
      ))}
      {upTo(2).map((index) => (
        <Cell index={index} />
      ))}
      <node x={64} y={24} size={[250, 30]} anchor={[0, 0.5]} slot={marquee.maskNode}>
        <AutoScrollLabel slot={$.marquee} />
        <Mask />
        <Rich anchor={[0, 0.5]} slot={marquee.label} />
      </node>
    </node>
  </Panel>
);
