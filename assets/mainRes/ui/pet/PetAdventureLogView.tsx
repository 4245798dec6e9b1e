/*
 * Lays out the log dialog with two tabs, a list of records and a notice for an empty log. The list
 * makes its rows from logCell, and each row in turn fills its strip of awards from awardCell.
 * There are thus three levels of slots, one for the view, one for the row and one for the award.
 */
import { Cells, Dialog, Empty, ItemCell, List, PathPicture, Picture, Tab, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetAdventureLogView } from '#src/game/modules/pet/view/PetAdventureLogView';
import { PetBagItem, TripLogCell } from '#src/game/modules/pet/view/TripLogCell';

const $ = slots(PetAdventureLogView);
const cell = slots(TripLogCell);
const award = slots(PetBagItem);
/**
 * Shared by the row node and its background, so the two keep the same size. The list is 440 high,
 * which shows five rows of 88 when there is no gap.
 */
const ROW = [820, 88] as const;

/**
 * One award within a row. The badge has a fixed text and starts hidden, so PetBagItem has to
 * switch it on through the cut slot.
 */
const awardCell = prefab(
  <node name="award" size={[64, 64]}>
    <PetBagItem />
    <ItemCell size={64} slot={award.cell} />
    <Picture name="cut" frame="badge-plate" size={[50, 22]} y={28} active={false} nodeSlot={award.cut}>
      <Text text="-30%" look="tiny" color="loss" />
    </Picture>
  </node>,
);

/**
 * One record. Title and name are cut at 220 from x -320, thus at -100, just short of the robber's
 * head frame, which begins at -66 - 28 = -94. The robber starts hidden. The award strip is 236
 * wide and holds three cells, 3 * 64 + 2 * 12 = 216, without overflowing.
 */
const logCell = prefab(
  <node name="cell" size={ROW}>
    <TripLogCell />
    <Picture frame="row" size={ROW} />
    <PathPicture name="plate" size={[66, 66]} x={-366} slot={cell.kindBg} />
    <PathPicture name="map" size={[44, 44]} x={-366} slot={cell.kindIcon} />
    <Text look="itemName" color="name" x={-320} y={16} anchor={[0, 0.5]} maxWidth={220} slot={cell.titleLab} />
    <Text look="small" color="note" x={-320} y={-16} anchor={[0, 0.5]} maxWidth={220} slot={cell.whoLab} />
    <node name="robber" x={-66} active={false}>
      <PathPicture name="head" size={[50, 50]} slot={cell.head} />
      <Picture frame="head-frame" size={[56, 56]} />
    </node>
    <Text look="itemName" x={40} slot={cell.stateLab} />
    <Cells of={PetBagItem} cell={awardCell} size={[236, 64]} gap={12} align={0} x={276} slot={cell.awards} />
  </node>,
  TripLogCell,
);

/**
 * The order of the labels fixes the tab indices: expeditions are tab 0 at x -340 and robberies tab
 * 1 at x -190.
 */
export default prefab(
  <node name="PetAdventureLogView" size={[1366, 768]}>
    <PetAdventureLogView />
    <Dialog title="记录" size={[880, 600]} closes>
      <node name="tabs">
        {['探险记录', '掠夺记录'].map((label, i) => (
          <Tab label={label} size={[140, 46]} x={-340 + i * 150} y={206} slot={$.tabs[i]!} />
        ))}
      </node>
      <List cell={logCell} size={[820, 440]} y={-46} slot={$.list} />
      <Empty text="暂无记录" nodeSlot={$.empty} />
    </Dialog>
  </node>,
);
