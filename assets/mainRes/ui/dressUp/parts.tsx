/*
 * Supplies the dress cells and the skill plate used by the wardrobe page, the plate also by the
 * popup. One function builds both cells around DressCell, with or without a name below. Marks such
 * as the stars, the selection and the red dot start hidden and have slots, so the component turns
 * them on for its data.
 */
import { CornerTag, PathPicture, Picture, type Place, Rich, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { DressCell } from '#src/game/modules/dressUp/view/DressCell';
import { DressSkill } from '#src/game/modules/dressUp/view/DressSkill';
import { Padlock } from '../hero2/parts';

const cell = slots(DressCell);
/**
 * Positions on the plate are counted from its left edge. At a width of 404 the icon is centred at
 * -154 and the words start at -106; with a maximum of 292 they end at 186, 16 before the right
 * edge.
 */
const skill = slots(DressSkill);
/**
 * The frame and the padlock share this size, so the lock covers the frame exactly.
 */
const SIZE = 84;

/**
 * With a name the cell is 118 high instead of 102, and its picture moves up by 10 so that the
 * frame ends at -32, clear of the name at -46. The named cell has no tag for being in use and the
 * other has no name label, so DressCell can't count on both slots being filled.
 */
const dressCell = (hasName: boolean) =>
  prefab(
    <node name="dressCell" size={[104, hasName ? 118 : 102]}>
      <DressCell />
      <node name="whole" y={hasName ? 10 : 0}>
        <PathPicture name="frame" size={[SIZE, SIZE]} slot={cell.bg} />
        <PathPicture name="icon" size={[74, 74]} slot={cell.imag} />
        <node name="stars" active={false} slot={cell.starNode}>
          <PathPicture name="star" size={[21, 20]} x={-29} y={-28} slot={cell.starBg} />
          <Text name="count" look="fieldSmall" color="name" x={-17} y={-29} anchor={[0, 0.5]} slot={cell.starLab} />
        </node>
        <Padlock size={SIZE} slot={cell.lock} />
        <Picture name="chosen" frame="cell-selected" size={[100, 100]} active={false} nodeSlot={cell.selectIcon} />
        {hasName ? null : (
          <CornerTag name="inUse" x={-26} y={33} active={false} nodeSlot={cell.inUse} slot={cell.inUseLab} />
        )}
        <Picture name="dot" frame="red-dot" x={38} y={38} active={false} nodeSlot={cell.redPoint} />
      </node>
      {hasName ? (
        <node name="name" y={-46}>
          <Label style={{ size: 16, outline: [1.5, 0x151517] }} maxWidth={98} />
          <QualityLabel slot={cell.nameLab} />
        </node>
      ) : null}
    </node>,
    DressCell,
  );

/** In the column: whom or what a look is for, or a follower, or a title. */
export const entryCell = dressCell(false);
/** Under the hero: a look, with its name. */
export const lookCell = dressCell(true);

/** What a look can do, from the middle of a plate. */
export const SkillPlate = ({
  width = 404,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly width?: number; readonly slot?: SlotsOf<DressSkill> | undefined }) => (
  <Picture frame="panel-well" size={[width, 116]} {...place} nodeSlot={nodeSlot}>
    <DressSkill slot={slot} />
    <PathPicture name="icon" size={[72, 72]} x={48 - width / 2} y={8} slot={skill.icon} />
    <Text
      name="name"
      look="itemName"
      color="heading"
      x={96 - width / 2}
      y={34}
      anchor={[0, 0.5]}
      slot={skill.nameLab}
    />
    <CornerTag name="passive" text="被动" x={width / 2 - 36} y={34} />
    <Rich
      look="small"
      x={96 - width / 2}
      y={16}
      anchor={[0, 1]}
      maxWidth={width - 112}
      lineHeight={26}
      slot={skill.descLab}
    />
  </Picture>
);
