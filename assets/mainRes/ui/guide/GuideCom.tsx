/*
 * Builds the guide layer that leads a new player: a dark background, a ring, a click layer over
 * the screen, a text with arrows, a pointing finger and a skip button. GuideCom ties them by slots
 * and draws the background and ring through Graphics. The finger's anchor puts the node's place at
 * 66 from the left and 30 from the bottom of its 96 square, so moving the node moves that point to
 * the target. A separate node that blocks touches starts inactive.
 */
import { Button, FILL, Picture, Text } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { Graphics } from '#src/engine/components/Graphics';
import { Sprite } from '#src/engine/components/Sprite';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { GuideCom } from '#src/game/modules/guide/view/GuideCom';

const $ = slots(GuideCom);
/**
 * Design size of the full layers. They also carry a Widget with FILL margins, and the click layer
 * keeps scale 1 at both limits so that a press does not shrink it.
 */
const SCREEN = [1366, 768] as const;
/**
 * Name, x, y and angle of the arrows at the edges of the text panel; the order is also the index
 * in `$.arrows`. The picture points down at angle 0, so -90 turns it left for the left edge and 90
 * turns it right. `as const` keeps the type of each position, without which x and angle could be
 * strings to the type check.
 */
const ARROWS = [
  ['arr1', -150, 0, -90],
  ['arr2', 150, 0, 90],
  ['arr3', 0, -40, 0],
] as const;

/** Rings leave the point that the finger shows. */
const TAPS: AnimationClip = {
  name: 'taps',
  seconds: 1,
  repeats: true,
  pictures: [1, 1, 2, 3, 4, 1].map((number) => `ui/common/commonDb/guide_finger_00${number}`),
};

/** Over everything: what a new player does next. */
export default prefab(
  <node name="GuideCom" size={SCREEN}>
    <GuideCom />
    <Widget margins={FILL} />
    <node name="guideNode" size={SCREEN} slot={$.guideNode}>
      <Widget margins={FILL} />
      <node name="blackBg" size={SCREEN} slot={$.blackBg}>
        <Widget margins={FILL} />
        <Graphics slot={$.dark} />
      </node>
      <node name="guideCircle" slot={$.guideCircle}>
        <Graphics slot={$.ring} />
      </node>
      <node name="clickLayer" size={SCREEN}>
        <Widget margins={FILL} />
        <UIButton scaleMin={1} scaleMax={1} slot={$.clickLayer} />
      </node>
      <Picture name="guideTxtNode" frame="panel-paper" size={[300, 76]} nodeSlot={$.guideTxtNode}>
        {ARROWS.map(([name, x, y, angle], i) => (
          <Picture name={name} frame="arrow-down" size={[30, 20]} x={x} y={y} angle={angle} nodeSlot={$.arrows[i]} />
        ))}
        <Text look="body" color="paper" maxWidth={260} slot={$.lab} />
      </Picture>
      <node name="finger">
        <node name="guideFinger" size={[96, 96]} anchor={[0.6875, 0.3125]} slot={$.guideFinger}>
          <Sprite />
          <Animation clips={[TAPS]} />
        </node>
      </node>
      <node name="pass" size={[120, 44]}>
        {/* Windows have their great buttons at the right. */}
        <Widget margins={{ left: 24, bottom: 24 }} />
        <Button name="passBtn" label="跳过" size={[120, 44]} slot={$.passBtn} />
      </node>
    </node>
    <node name="blockClickNode" size={SCREEN} active={false} slot={$.blockClickNode}>
      <Widget margins={FILL} />
      <TouchBlock />
    </node>
  </node>,
);
