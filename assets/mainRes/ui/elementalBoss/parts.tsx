/*
 * Holds the planet and the countdown that the elemental boss windows share. Both parts spread the
 * caller's position onto their outer node and pass the slot to the component inside, which binds
 * its own pictures and labels through $ or time.
 */
import { PathPicture, Picture, Text } from '#kit';
import { RichText } from '#src/engine/components/RichText';
import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab, type TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { PlanetCell, planetOf } from '#src/game/modules/elementalBoss/view/PlanetCell';

const $ = slots(PlanetCell);
const time = slots(CustomTimeLab);

/** Width of the ring. */
const RING = 400;

/**
 * The node is 240 square and carries the button, while the globe is 400 and its glow 640, so the
 * artwork reaches well past the node.
 */
export const Planet = ({
  theme,
  slot,
  ...place
}: {
  /** From 1. */
  readonly theme: number;
  /**
   * May be left out, as the details page does, where no position is set for the planets.
   */
  readonly x?: number;
  readonly y?: number;
  readonly slot: SlotsOf<PlanetCell>;
}) => (
  <node name="planet" size={[240, 240]} {...place}>
    <PlanetCell slot={slot} />
    <UIButton slot={$.btn} />
    <node name="light" slot={$.light}>
      <Picture frame="lamp-rays" size={[900, 900]} opacity={110} tint={0xff9a50} />
      <Picture frame="lamp-glow" size={[RING * 1.6, RING * 1.6]} opacity={130} tint={0xff9a50} />
    </node>
    <PathPicture name="globe" size={[RING, RING]} picture={planetOf(theme)} slot={$.planetImg} />
    <node name="title" size={[168, 40]}>
      <Sprite size="custom" />
      <ResSprite slot={$.titleImg} />
      <Text look="itemName" color="name" y={1} maxWidth={150} slot={$.titleLab} />
    </node>
  </node>
);

export const Clock = ({
  size,
  slot,
  timeFormat,
  ...place
}: {
  readonly size: number;
  readonly x?: number;
  readonly y?: number;
  /**
   * Chosen by the caller: the details page uses Words and the preview uses Clock.
   */
  readonly timeFormat: TimeFormat;
  /**
   * Leads to the CustomTimeLab, not to the text. The text is bound to that component by time.lab.
   */
  readonly slot: SlotsOf<CustomTimeLab>;
}) => (
  <node name="time" color={0xffffff} {...place}>
    <RichText size={size} align="center" slot={time.lab} />
    <CustomTimeLab timeFormat={timeFormat} slot={slot} />
  </node>
);
