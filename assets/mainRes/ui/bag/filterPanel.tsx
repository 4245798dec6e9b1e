/*
 * Builds the filter that drops down over the bag. FilterCom gets two prefabs: the panel with two
 * titled groups, and the option with which a group is filled. A large button behind the panel
 * catches taps beside it.
 */
import { Heading, Panel, Picture, type Place, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { FilterBtnItem } from '#src/game/modules/commonComp/lists/FilterBtnItem';
import { FilterCom } from '#src/game/modules/commonComp/lists/FilterCom';

const $ = slots(FilterCom);
const item = slots(FilterBtnItem);
const button = slots(UIButton);

const OPTION = [112, 38] as const;
const WIDTH = 520;
/**
 * Four options and the three gaps between them: 4 * 112 + 3 * 8 = 472, which leaves 24 on each
 * side of the panel. The 8 has to match `gapX` of the grid.
 */
const ROW = 4 * OPTION[0] + 3 * 8;

/**
 * One label serves both the item and its button, so the button can colour the text that the item
 * writes.
 */
const option = prefab(
  <node name="option" size={OPTION}>
    <FilterBtnItem />
    <UIButton buttonType={UIButtonType.Radio} selectColor={0xfff3d0} slot={item.btn} />
    <Picture frame="chip" size={OPTION} nodeSlot={button.normalNode} />
    <Picture frame="chip-selected" size={OPTION} active={false} nodeSlot={button.selectedNode} />
    <Text look="small" maxWidth={OPTION[0] - 16} slot={[item.nameLab, button.buttonTitle]} />
  </node>,
);

/**
 * The catcher comes first, so it lies behind, and TouchBlock keeps taps on the panel from reaching
 * it. A fifth option opens a second row, the grid grows from 38 to 84, and the group with it,
 * which pushes the next group down. The panel stays 470 high, so both groups have to fit into 440.
 */
const panel = prefab(
  <node size={[WIDTH, 0]}>
    <node name="catcher" size={[6000, 6000]}>
      <UIButton scaleMin={1} scaleMax={1} touchSoundEnable_={false} slot={$.clickBg} />
    </node>
    <Panel kind="tip" size={[WIDTH, 470]} anchor={[0.5, 1]}>
      <TouchBlock />
      <node size={[ROW, 440]} y={-14} anchor={[0.5, 1]}>
        <Layout gapY={10} />
        {[0, 1].map((i) => (
          <node size={[ROW, 40]}>
            <Layout resize="container" gapY={8} />
            <node size={[ROW, 32]}>
              <Heading text="" x={-ROW / 2} width={ROW} slot={$.titles[i]} />
            </node>
            <node size={[ROW, 38]} slot={$.levels[i]}>
              <Layout kind="grid" resize="container" gapX={8} gapY={8} />
            </node>
          </node>
        ))}
      </node>
    </Panel>
  </node>,
);

/** Hangs down from its place, over everything beside it. */
export const FilterPanel = ({
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly slot: SlotsOf<FilterCom> }) => (
  <node name="filter" zIndex={50} active={false} {...place} slot={nodeSlot}>
    <FilterCom panel={panel} optionPrefab={option} slot={slot} />
  </node>
);
