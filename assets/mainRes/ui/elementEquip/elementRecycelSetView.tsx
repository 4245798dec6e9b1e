/*
 * Lays out the settings for automatic recycling: a drop-down of stages, a switch for keeping
 * better rated pieces, and a choice of two ways to treat pieces that can be combined. The switch
 * and the choices are UIButton components of different types, each with a picture for its normal
 * and its selected state. The view gets the buttons through its slots.
 */
import { Dialog, DropDown, Picture, type Place, TapArea, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { ElementRecycleSetView } from '#src/game/modules/elementEquip/view/ElementRecycleSetView';

const $ = slots(ElementRecycleSetView);
/**
 * The switch and both choices use these slots for their two pictures. The selected picture starts
 * hidden, so a button looks unselected until its state is set.
 */
const button = slots(UIButton);
/**
 * Left edge of the contents. A piece centred on its node adds half its width: the 230 wide
 * drop-down stands at LEFT + 115. Mirrored, it gives the right edge, where the 80 wide switch at
 * 260 ends at 300.
 */
const LEFT = -300;

/**
 * The node is 200 by 48 and carries the button, so the words belong to the area of the choice as
 * well as the round mark.
 */
const Choice = ({ text, slot, ...place }: Place & { readonly text: string; readonly slot: SlotsOf<UIButton> }) => (
  <node {...place} size={[200, 48]}>
    <UIButton buttonType={UIButtonType.Radio} slot={slot} />
    <Picture frame="radio" size={[32, 32]} x={-80} nodeSlot={button.normalNode} />
    <Picture frame="radio-on" size={[32, 32]} x={-80} active={false} nodeSlot={button.selectedNode} />
    <Text text={text} x={-54} anchor={[0, 0.5]} />
  </node>
);

/**
 * The choices are 200 wide around -200 and 40, so the first starts at the left edge and 40 stay
 * free between them. A longer text has to fit into that width. The tap area lies outside the
 * dialog and reports to the view through clickBg.
 */
export default prefab(
  <node name="elementRecycelSetView" size={[1366, 768]}>
    <ElementRecycleSetView />
    <TapArea isSilent slot={$.clickBg} />
    <Dialog size={[680, 430]} title="回收设置" closes>
      <Text text="系统将自动勾选以下条件的元素装备：" look="small" color="note" x={LEFT} y={126} anchor={[0, 0.5]} />
      <DropDown width={230} x={LEFT + 115} y={76} slot={$.stages} />
      <Text text="保留评分更高的装备" x={LEFT} y={14} anchor={[0, 0.5]} />
      <node size={[80, 44]} x={-LEFT - 40} y={14}>
        <UIButton buttonType={UIButtonType.CheckBox} slot={$.scoreSwitch} />
        <Picture frame="switch-off" nodeSlot={button.normalNode} />
        <Picture frame="switch-on" active={false} nodeSlot={button.selectedNode} />
      </node>
      <Text text="对于可合成装备：" x={LEFT} y={-50} anchor={[0, 0.5]} />
      <node name="choices" y={-110}>
        <Choice text="不自动勾选" x={LEFT + 100} slot={$.manual} />
        <Choice text="自动勾选" x={LEFT + 340} slot={$.automatic} />
      </node>
    </Dialog>
  </node>,
);
