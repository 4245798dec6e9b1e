/*
 * Puts list widgets to work in three columns: rows with multiple selection, a grid with single
 * selection, and a mix of menu, pages, picture strip and diagonal. Cells are prefabs whose
 * component gets its parts through slots, while the lists, counts and buttons go to GalleryLists.
 * The diagonal's pictures get no x or y, which leaves their placing to DiagonalLayout.
 */
import { Button, Heading, List, Menu, Pages, Panel, PathPicture, Picture, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { CarouselView } from '#src/game/component/lists/CarouselView';
import { DiagonalLayout } from '#src/game/component/lists/DiagonalLayout';
import { GalleryLists } from '#src/game/modules/gallery/view/GalleryLists';
import { GalleryCell, GalleryRow } from '#src/game/modules/gallery/view/GalleryRow';

const $ = slots(GalleryLists);
const row = slots(GalleryRow);
const cell = slots(GalleryCell);
/**
 * Separate from $.clouds, which takes the carousel itself: these slots give the carousel its four
 * pictures. They start at x -110, 0, 110 and 220 in a strip 330 wide, so the mask ends at 165 and
 * hides the fourth, which begins just there.
 */
const clouds = slots(CarouselView);

const WIDTH = 332;
/**
 * Four cells and three gaps of 8 make 4 * 76 + 24 = 328, the width given to the grid. If the
 * columns or the gap change, that sum must follow.
 */
const CELL = 76;
/** From one drifting picture to the next. */
const STEP = 110;

/**
 * Order sets what covers what: the selected frame lies over the plain one and under the texts. It
 * starts inactive and is handed over as a node, so it can be switched as a whole.
 */
const rowCell = prefab(
  <node name="row" size={[WIDTH, 66]}>
    <GalleryRow />
    <Picture frame="row" size={[WIDTH, 66]} />
    <Picture frame="row-selected" size={[WIDTH, 66]} active={false} nodeSlot={row.selectBg} />
    <Text color="name" x={-150} y={12} anchor={[0, 0.5]} maxWidth={200} slot={row.nameLabel} />
    <Text look="small" color="level" x={-150} y={-14} anchor={[0, 0.5]} slot={row.levelLabel} />
    <Text color="name" x={150} anchor={[1, 0.5]} slot={row.powerLabel} />
  </node>,
  GalleryRow,
);

/**
 * The selection frame is 14 larger than the cell, so it stands out by 7 on each side and still
 * fits the gap of 8. It comes last to lie over picture and number.
 */
const gridCell = prefab(
  <node name="cell" size={[CELL, CELL]}>
    <GalleryCell />
    <node size={[CELL, CELL]}>
      <Sprite size="custom" slot={cell.frame} />
    </node>
    <Text look="field" color="name" y={-24} slot={cell.numberLabel} />
    <Picture frame="cell-selected" size={[CELL + 14, CELL + 14]} active={false} nodeSlot={cell.selectIcon} />
  </node>,
  GalleryCell,
);

/**
 * As large as the Pages view that shows it, 332 by 92, so one page fills the view.
 */
const page = prefab(
  <node>
    <Picture frame="panel-paper" size={[WIDTH, 92]}>
      <Text look="question" color="paperTitle" y={8} />
    </Picture>
  </node>,
);

/** Long lists, menus, pages and rings, at work. */
export default prefab(
  <node name="lists" size={[1160, 740]}>
    <GalleryLists />
    <Panel kind="window" size={[376, 740]} x={-392}>
      <Heading text="列表 List" x={-170} y={342} width={200} />
      <Text look="small" color="note" x={168} y={342} anchor={[1, 0.5]} slot={$.rowCount} />
      <List
        size={[WIDTH, 590]}
        x={-6}
        y={22}
        cell={rowCell}
        thumb
        settings={{ selectionMode: SelectionMode.MULTIPLE }}
        slot={$.rows}
      />
      <Button label="插入" size={[106, 46]} x={-114} y={-320} slot={$.insertButton} />
      <Button label="删除" size={[106, 46]} y={-320} slot={$.removeButton} />
      <Button label="漫游" kind="gold" size={[106, 46]} x={114} y={-320} slot={$.tourButton} />
    </Panel>
    <Panel kind="window" size={[376, 740]}>
      <Heading text="网格 Grid" x={-170} y={342} width={200} />
      <Text look="small" color="note" x={168} y={342} anchor={[1, 0.5]} slot={$.gridCount} />
      <List
        size={[4 * CELL + 24, 662]}
        x={-6}
        y={-14}
        cell={gridCell}
        gap={8}
        columns={4}
        thumb
        settings={{ selectionMode: SelectionMode.SINGLE }}
        slot={$.grid}
      />
    </Panel>
    <Panel kind="window" size={[376, 740]} x={392}>
      <Heading text="菜单 Menu" x={-170} y={342} width={200} />
      <Menu size={[WIDTH, 300]} y={166} slot={$.menu} />
      <Pages size={[WIDTH, 92]} y={-42} page={page} marks={3} slot={$.pages} />
      <node y={-132} size={[3 * STEP, 64]}>
        <CarouselView slot={$.clouds} />
        <Mask />
        {[0, 1, 2, 3].map((i) => (
          <PathPicture size={[STEP, 56]} x={(i - 1) * STEP} slot={clouds.sprites[i]} />
        ))}
      </node>
      <node y={-262} size={[230, 90]}>
        <DiagonalLayout />
        {[3, 5, 6, 8, 9].map((grade) => (
          <Picture frame={`cell-0${grade}`} size={[64, 64]} />
        ))}
      </node>
    </Panel>
  </node>,
);
