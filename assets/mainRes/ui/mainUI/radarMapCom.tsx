/*
 * Draws a round map with the name of the place and the kind of land below it. The layers go from
 * back to front: a dark disc, the map cut to an ellipse, the frame, and a button over them all.
 * RadarMap fills the map and the texts through its slots.
 */
import { PathPicture, Picture, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { Mask } from '#src/engine/components/Mask';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { RadarMap } from '#src/game/modules/map/view/RadarMap';
import { LandMap } from '../worldMap/landMap';

/**
 * The frame of 160 covers the cut edge of the map of 140. The button's scale is held at 1, so a
 * press doesn't make it jump.
 */
const $ = slots(RadarMap);

/** The upper right corner: the land around the hero. */
export default prefab(
  <node name="radarMapCom" size={[160, 190]}>
    <Widget margins={{ right: 12, top: 6 }} />
    <TouchBlock />
    <RadarMap />
    <Picture frame="ball-back" size={[144, 144]} y={15} opacity={190} />
    <node size={[140, 140]} y={15}>
      <Mask kind="ellipse" />
      <LandMap markScale={0.5} slot={$.miniMap} />
    </node>
    <Picture frame="minimap-frame" size={[160, 160]} y={15} />
    <node name="clickNode" size={[150, 150]} y={15}>
      <UIButton scaleMin={1} scaleMax={1} slot={$.clickNode} />
    </node>
    <Picture frame="badge-plate" size={[172, 26]} y={-66}>
      <Text look="fieldSmall" color="name" maxWidth={164} slot={$.posLab} />
    </Picture>
    <node size={[0, 22]} y={-88}>
      <Layout kind="row" gapX={4} resize="container" />
      <PathPicture size={[18, 18]} slot={$.typeIcon} />
      <Text look="fieldSmall" slot={$.typeLab} />
    </node>
  </node>,
);
