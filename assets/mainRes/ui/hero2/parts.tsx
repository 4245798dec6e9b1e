import { Cells, IconButton, List, Panel, PathPicture, Picture, type Place, Rich, Stage, Struck, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { SelectionMode, ViewLayoutType } from '#src/framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import type { Flash } from '#src/game/modules/commonComp/lights/Flash';
import { WideningList } from '#src/game/modules/commonComp/lists/WideningList';
import { SkillLine } from '#src/game/modules/commonComp/skills/SkillLine';
import { HeroPortrait } from '#src/game/modules/hero/view/HeroPortrait';
import { HeroTips } from '#src/game/modules/hero/view/HeroTips';

const line = slots(SkillLine);
const tag = slots(HeroTips);
const portrait = slots(HeroPortrait);
const widening = slots(WideningList);

/** The column in which heroes and mounts are chosen, and the cells in it. */
export const COLUMN = { size: [136, 648], x: -591, y: -40 } as const;
export const CELL = 92;

type WideColumnProperties<Data> = {
  readonly cell: Prefab<Data>;
  /** Its left edge, and its width with one cell in a row. */
  readonly x: number;
  readonly width: number;
  readonly slot: SlotsOf<VirtualViewList<Data>>;
  readonly columnSlot?: SlotsOf<WideningList>;
};

/** A column of cells of 104 that widens over the figure. It has to lie above what it covers. */
export const WideColumn = <Data,>({ cell, x, width, slot, columnSlot }: WideColumnProperties<Data>) => {
  const [, height] = COLUMN.size;
  return (
    <node name="column">
      <WideningList panelWidth={width} slot={columnSlot} />
      <Panel kind="window" size={[width, height]} anchor={[0, 0.5]} x={x} y={COLUMN.y} nodeSlot={widening.panel}>
        <List
          cell={cell}
          size={[112, height - 20]}
          x={width / 2 + 4}
          settings={{
            selectionMode: SelectionMode.SINGLE,
            layoutType: ViewLayoutType.GRID,
            cols: 1,
            girdVertColsSpacing: 8,
            girdVertRowsSpacing: 0,
          }}
          slot={[slot, widening.list as never].flat()}
        />
      </Panel>
      <IconButton frame="button-next" size={[42, 42]} x={x + width + 4} y={COLUMN.y} slot={widening.toggleButton} />
    </node>
  );
};

/** Room for the picture of a skill. */
const PICTURE = 110;

/** A skill with its name and what it does, beside its picture. It begins at its upper left corner and is as high as its text. */
export const SkillRow = ({
  width = 404,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly width?: number; readonly slot?: SlotsOf<SkillLine> | undefined }) => (
  <node name="skill" {...place} size={[width, 98]} anchor={[0, 1]} slot={nodeSlot}>
    <SkillLine slot={slot} />
    <Layout kind="grid" resize="container" />
    <node name="picture" size={[PICTURE, 98]}>
      <Picture frame="skill-face" size={[82, 82]} x={-9} />
      <PathPicture name="icon" size={[58, 58]} x={-9} slot={line.icon} />
      <Picture frame="skill-ring" size={[92, 92]} x={-9} />
      <PathPicture name="element" size={[28, 28]} x={25} y={-32} slot={line.element} />
    </node>
    <node name="words" size={[width - PICTURE, 98]} anchor={[0, 1]}>
      <Layout kind="column" resize="container" padding={[6, 0, 6, 0]} gapY={2} />
      <Text name="name" look="itemName" color="name" anchor={[0, 0.5]} slot={line.nameLab} />
      <Rich name="desc" anchor={[0, 1]} maxWidth={width - PICTURE} slot={line.descLab} />
    </node>
  </node>
);

/** On a cell with something that can still be had. Its colours stay, so that one sees what it is. */
export const Padlock = ({ size = CELL, slot }: { readonly size?: number; readonly slot?: Place['nodeSlot'] }) => (
  <Picture name="lock" frame="mark-lock" size={[26, 29]} x={size * 0.32} y={size * -0.3} nodeSlot={slot} />
);

/** A hero on his stand. He is struck when he gets better. */
export const Figure = ({
  size = 2.25,
  stand = 390,
  light,
  slot,
  flashSlot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & {
  readonly size?: number;
  readonly stand?: number;
  readonly light?: number | undefined;
  readonly slot?: SlotsOf<HeroCom> | undefined;
  readonly flashSlot?: SlotsOf<Flash> | undefined;
}) => (
  <Stage width={stand} {...(light ? { light } : {})} {...place} nodeSlot={nodeSlot}>
    <Struck size={300} y={150} slot={flashSlot}>
      <node name="figure" y={-150} scale={size}>
        <HeroCom slot={slot} />
      </node>
    </Struck>
  </Stage>
);

/** What a hero is good at. */
const tagCell = prefab(
  <node name="tag" size={[92, 32]}>
    <HeroTips />
    <Picture frame="name-plate" size={[92, 32]} nodeSlot={tag.bg} />
    <PathPicture name="icon" size={[24, 24]} x={-29} slot={tag.icon} />
    <Text look="body" color="name" x={14} maxWidth={56} slot={tag.lab} />
  </node>,
  HeroTips,
);

/** His profession and name, from the left; under them what he is good at. */
export const HeroName = (place: Omit<Place, 'size' | 'nodeSlot'>) => (
  <node {...place}>
    <PathPicture name="shield" size={[62, 62]} x={26} slot={portrait.shield} />
    <PathPicture name="profession" size={[40, 40]} x={26} y={1} slot={portrait.profession} />
    <Text name="name" look="windowTitle" color="name" x={64} anchor={[0, 0.5]} slot={portrait.nameLab} />
    <Cells of={HeroTips} cell={tagCell} size={[292, 32]} align={0} x={146} y={-50} slot={portrait.tags} />
  </node>
);

/** Beside the column. */
export const Side = ({ children }: { readonly children: Children }) => (
  <Panel kind="window" size={[440, 648]} x={439} y={-40}>
    {children}
  </Panel>
);
