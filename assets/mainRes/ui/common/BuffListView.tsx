/*
 * Shows a list of buffs in a tip panel, with icon, name and description in a row. BuffListView
 * holds the panel and the arrow as nodes, beside the list it fills.
 */
import { CloseArea, FILL, List, Panel, PathPicture, Picture, Rich, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BuffListCell, BuffListView } from '#src/game/modules/fight/target/BuffListView';

const $ = slots(BuffListView);
const cell = slots(BuffListCell);

/**
 * Rows are 32 narrower, which leaves 16 at either side.
 */
const WIDTH = 340;

/**
 * The background follows the size of the row while the words stay pinned to its top, so a row can
 * become taller for a long description without moving its icon and name.
 */
const row = prefab(
  <node name="buffListCell" size={[WIDTH - 32, 92]}>
    <BuffListCell />
    <Picture frame="row" size={[WIDTH - 32, 92]}>
      <Widget margins={FILL} />
    </Picture>
    <node name="words" size={[WIDTH - 32, 92]}>
      <Widget margins={{ top: 0 }} />
      <PathPicture size={[30, 30]} x={-130} y={20} slot={cell.buffIcon} />
      <Text name="name" color="level" x={-104} y={26} anchor={[0, 0.5]} maxWidth={220} slot={cell.buffName} />
      <Rich look="small" x={-104} y={10} anchor={[0, 1]} maxWidth={240} slot={cell.buffDesc} />
    </node>
  </node>,
  BuffListCell,
);

/**
 * The panel is 40 higher than the list, 20 above and 20 below for a single row.
 */
export default prefab(
  <node name="BuffListView" size={[1366, 768]}>
    <BuffListView />
    <CloseArea />
    <Panel kind="tip" size={[WIDTH, 132]} nodeSlot={$.baseNode}>
      <List size={[WIDTH - 32, 92]} cell={row} gap={5} slot={$.list} />
      <Picture name="arrow" frame="arrow-down" size={[30, 20]} nodeSlot={$.arrowNode} />
    </Panel>
  </node>,
);
