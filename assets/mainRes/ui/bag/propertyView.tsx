/*
 * Builds the attribute dialog and lends its body to other views. Properties draws the window and a
 * list of groups; the caller's slot decides which component owns that list. For a group,
 * PropertyCell gets a heading, a grid and the prefab for the grid's entries.
 */
import { Dialog, Heading, List, LiveAttr } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { PropertyView } from '#src/game/modules/bag/view/PropertyView';
import { PropertyCell, type PropertyGroup } from '#src/game/modules/commonComp/attributes/PropertyCell';

const $ = slots(PropertyView);
const cell = slots(PropertyCell);
const WIDTH = 690;
/**
 * Two entries and the 14 gap of the grid fill the width: 338 + 14 + 338 = 690. Change the gap here
 * and in the grid together.
 */
const ROW = (WIDTH - 14) / 2;

const row = prefab(<LiveAttr width={ROW} />);

/**
 * The grid starts with no height and grows with its rows, and the outer column layout then grows
 * with the grid.
 */
const propertyGroup = prefab(
  <node name="propertyCell" size={[WIDTH, 62]} anchor={[0.5, 0.5]}>
    <PropertyCell itemPrefab={row} />
    <node size={[WIDTH, 62]}>
      <Layout resize="container" gapY={8} />
      <node size={[WIDTH, 40]}>
        <Heading text="基础属性" x={-WIDTH / 2} width={WIDTH} slot={cell.titleLab} />
      </node>
      <node size={[WIDTH, 0]} slot={cell.layout}>
        <Layout kind="grid" resize="container" gapX={14} gapY={12} />
      </node>
    </node>
  </node>,
  PropertyCell,
);

interface PropertiesProperties {
  readonly height: number;
  readonly empty?: string;
  readonly slot: SlotsOf<VirtualViewList<PropertyGroup>>;
}
/** Also for the attributes of artifacts and talents. */
export const Properties = ({ height, empty, slot }: PropertiesProperties) => (
  <Dialog size={[760, height]} title="属性详情" closes>
    <List size={[WIDTH, height - 90]} y={-30} cell={propertyGroup} gap={8} thumb empty={empty} slot={slot} />
  </Dialog>
);

export default prefab(
  <node name="propertyView" size={[1366, 768]}>
    <PropertyView />
    <Properties height={620} slot={$.depotScrollView} />
  </node>,
);
