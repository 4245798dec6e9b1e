/*
 * The bar at the top of a screen, with a close button, a title and a help button. CloseNode is
 * given these and the plate behind them through $. Several sprites have a fixed size but no frame,
 * so their pictures must come from code.
 */
import { Picture, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CloseNode } from '#src/game/component/base/CloseNode';
import { HelpBtn } from '#src/game/component/buttons/HelpBtn';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite } from '#src/game/component/pictures/ResSprite';

const $ = slots(CloseNode);
/**
 * HelpBtn sits beside the UIButton it needs on one node and is given it through this slot;
 * CloseNode is given the HelpBtn.
 */
const help = slots(HelpBtn);

/**
 * Shared by the root, the bar and the plate. As y counts down from the upper edge, the close
 * button, title and help button at -38 are on one line, 4 above the middle at -42.
 */
const HEIGHT = 84;
/** On phones with a notch the bar reaches further than the screen's content. */
const OUTSIDE = -80;

/** Everything is placed from the upper left corner. */
export default prefab(
  <node name="closeNode" size={[1366, HEIGHT]} anchor={[0, 1]}>
    <CloseNode />
    <Widget margins={{ left: 0, right: 0, top: 0 }} />
    <Picture name="bar" frame="title-bar" size={[1366, HEIGHT]}>
      <Widget margins={{ left: OUTSIDE, right: OUTSIDE, top: 0 }} />
      <TouchBlock />
    </Picture>
    <node name="plate" size={[300, HEIGHT]} anchor={[0, 1]}>
      <Sprite size="custom" />
      <ResSprite slot={$.plate} />
    </node>
    <node name="closeBtn" size={[56, 56]} x={42} y={-38}>
      <UIButton slot={$.closeBtn} />
      <node name="picture" size={[56, 56]}>
        <Sprite size="custom" />
      </node>
    </node>
    <Text name="title" look="windowTitle" color={0xffffff} x={84} y={-38} anchor={[0, 0.5]} slot={$.nameLab} />
    <node name="help" size={[36, 36]} y={-38} anchor={[0, 0.5]}>
      <Sprite size="custom" />
      <UIButton slot={help.btn} />
      <HelpBtn slot={$.helpBtn} />
    </node>
  </node>,
);
