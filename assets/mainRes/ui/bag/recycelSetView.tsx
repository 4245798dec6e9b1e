/*
 * Builds the settings dialog for recycling. RecycleSetView receives the switches, the two range
 * drop-downs and an empty grid, along with the prefab for the suit toggles that go into that grid.
 * Rows are placed by hand from the top down, so a taller row means moving those below it.
 */
import { Dialog, DropDown, Picture, type Place, Switch, TapArea, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { RecycleSetView } from '#src/game/modules/bag/view/RecycleSetView';
import { SuitToggle } from '#src/game/modules/bag/view/SuitToggle';

const $ = slots(RecycleSetView);
const suit = slots(SuitToggle);
const button = slots(UIButton);

const WIDTH = 800;
const LEFT = -WIDTH / 2;
const SUIT = [176, 40] as const;

/**
 * The caption starts at the left edge, -400, and the switch is centred 40 in from the right edge,
 * at 360. The remaining props place the row as a whole.
 */
const Option = ({ text, slot, ...place }: Place & { readonly text: string; readonly slot: SlotsOf<UIButton> }) => (
  <node {...place}>
    <Text text={text} x={LEFT} anchor={[0, 0.5]} />
    <Switch x={-LEFT - 40} slot={slot} />
  </node>
);

/**
 * Two components share the node: SuitToggle takes the button and the label, while UIButton takes
 * the two box pictures. They lie on the same spot, with the ticked one inactive at first.
 */
const suitToggle = prefab(
  <node name="suit" size={SUIT}>
    <SuitToggle />
    <UIButton buttonType={UIButtonType.CheckBox} slot={suit.btn} />
    <Picture frame="checkbox" size={[28, 28]} x={-70} nodeSlot={button.normalNode} />
    <Picture frame="checkbox-on" size={[28, 28]} x={-70} active={false} nodeSlot={button.selectedNode} />
    <Text look="small" x={-48} anchor={[0, 0.5]} maxWidth={130} slot={suit.nameLab} />
  </node>,
);

/**
 * The limits row has a raised zIndex because the rows after it would otherwise cover its opened
 * drop-downs. The suit grid hangs from its top edge at -14 down to -110; its 780 width holds four
 * toggles, 4 * 176 + 3 * 12 = 740.
 */
export default prefab(
  <node name="recycelSetView" size={[1366, 768]}>
    <RecycleSetView suitItemPrefab={suitToggle} />
    <TapArea isSilent slot={$.clickBg} />
    <Dialog size={[880, 620]} title="回收设置" closes>
      <Text text="系统将自动勾选以下条件的防具/遗物：" look="small" color="note" x={LEFT} y={222} anchor={[0, 0.5]} />
      <Option text="智能调整等级/品质" y={178} slot={$.levelSwitch} />
      <node name="limits" y={122} zIndex={50}>
        <Text text="等级区间" x={LEFT} anchor={[0, 0.5]} />
        <DropDown width={190} x={-190} slot={$.lvTabCom} />
        <Text text="品质区间" x={40} anchor={[0, 0.5]} />
        <DropDown width={230} x={280} slot={$.qualityTabCom} />
      </node>
      <Option text="保留评分更高的装备和遗物" y={66} slot={$.scoreSwitch} />
      <Option text="保留套装防具" y={14} slot={$.suitSwitch} />
      <node name="suits" size={[WIDTH - 20, 96]} x={10} y={-14} anchor={[0.5, 1]} slot={$.suitContent}>
        <Layout kind="grid" gapX={12} gapY={6} />
      </node>
      <Option text="保留特性遗物" y={-148} slot={$.relicSwitch} />
      <Option text="开启自动回收" y={-204} slot={$.autoSwitch} />
    </Dialog>
  </node>,
);
