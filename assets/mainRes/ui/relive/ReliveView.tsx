/*
 * Lays out the dialog shown after the hero falls: the hero on a pedestal, who did it, a row of
 * shortcuts, a countdown and the ways to go on. ReliveView switches between those ways through the
 * nodes safeNode, situNode and quitNode, each of which wraps a button with whatever belongs to it.
 * The shortcuts are list cells with a component of their own.
 */
import { Button, Cost, Dialog, FILL, List, PathPicture, Picture, Rich, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HorizontalAlignment } from '#src/framework/game/VirtualList/VirtualListTypes';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { ReliveFuncItem } from '#src/game/modules/relive/view/ReliveFuncItem';
import { ReliveView } from '#src/game/modules/relive/view/ReliveView';

const $ = slots(ReliveView);
/**
 * Slots for a single shortcut cell, separate from those of the dialog because the list makes many
 * cells from one prefab.
 */
const cell = slots(ReliveFuncItem);

const reliveFuncItem = prefab(
  <node name="reliveFuncItem" size={[92, 104]}>
    <ReliveFuncItem />
    <UIButton slot={cell.button} />
    <PathPicture size={[60, 60]} y={14} slot={cell.icon} />
    <Rich look="tiny" color="name" align="center" y={-36} slot={cell.title} />
  </node>,
  ReliveFuncItem,
);

/**
 * The quit node stands exactly where the safe node does, at x 48 and y -114, and starts inactive;
 * the two must not be active together or their buttons overlap. The price and the free-times line
 * are children of situNode and so disappear with its button. The list is 400 wide: four cells of
 * 92 with three gaps of 8 take 392, and fewer are centred.
 */
export default prefab(
  <node name="ReliveView" size={[1366, 768]}>
    <ReliveView showMask maskOpacity={191} showMaskTips={false} />
    <Widget margins={FILL} />
    <Dialog title="旅途小憩" size={[860, 480]}>
      <Picture frame="pedestal" size={[330, 99]} x={-232} y={-62} />
      <node name="hero" x={-188} y={-58} scale={1.5}>
        <HeroCom slot={$.heroCom} />
      </node>
      <Rich look="body" align="center" x={155} y={144} slot={$.lbKillerName} />
      <Text look="question" color="heading" x={155} y={106} slot={$.tips} />
      <List
        cell={reliveFuncItem}
        size={[400, 104]}
        rows={1}
        gap={8}
        x={155}
        y={32}
        settings={{ horizontalAlignment: HorizontalAlignment.CENTER }}
        slot={$.shortcuts}
      />
      <Text look="small" color="note" x={155} y={-50} slot={$.lbAutoReliveTime} />
      <node name="rebornSafeNode" x={48} y={-114} slot={$.safeNode}>
        <Button label="复活点复活" size={[188, 64]} slot={$.btnRelive1} />
      </node>
      <node name="rebornSituNode" x={262} y={-114} slot={$.situNode}>
        <Button kind="gold" label="原地复活" size={[188, 64]} slot={$.btnRelive2} />
        <Cost x={30} y={-61} slot={$.price} />
        <Rich look="tiny" align="center" y={-93} slot={$.freeTimesLabel} />
      </node>
      <node name="rebornQuitNode" x={48} y={-114} active={false} slot={$.quitNode}>
        <Button label="退 出" size={[188, 64]} slot={$.btnQuit} />
      </node>
    </Dialog>
  </node>,
);
