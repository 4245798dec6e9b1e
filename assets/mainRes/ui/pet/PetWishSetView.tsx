/*
 * Lays out the dialog for choosing the wished pet: a large picture and name at the left, the
 * candidates and three skills at the right. The list allows one choice at a time, and the button
 * confirms it. PetWishSetView fills the dialog, PetWishCell each candidate.
 */
import { Button, Dialog, Heading, List, Panel, PathPicture, Picture } from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { PetWishCell } from '#src/game/modules/pet/view/PetWishCell';
import { PetWishSetView } from '#src/game/modules/pet/view/PetWishSetView';
import { PetSkill } from './parts';

const $ = slots(PetWishSetView);
const cell = slots(PetWishCell);

/**
 * It resembles the common pet cell but shows no level or stars, and its slots come from
 * PetWishCell, so the shared face cannot be used. The selection frame is inactive until chosen.
 */
const wishCell = prefab(
  <node name="cellPet" size={[90, 94]}>
    <PetWishCell />
    <PathPicture name="frame" size={[84, 84]} slot={cell.frame} />
    <PathPicture name="icon" size={[72, 72]} slot={cell.icon} />
    <PathPicture name="element" size={[22, 22]} x={28} y={28} slot={cell.element} />
    <Picture name="chosen" frame="cell-selected" size={[100, 100]} active={false} nodeSlot={cell.selectIcon} />
  </node>,
  PetWishCell,
);

/**
 * Four candidates fill a row with 4 * 90 + 3 * 6 = 378 of 390. The list ends at y -41, just above
 * the skill heading at -60.
 */
export default prefab(
  <node name="PetWishSetView" size={[1366, 768]}>
    <PetWishSetView />
    <Dialog title="心愿宠物" size={[920, 530]} closes>
      <Panel kind="card" size={[236, 236]} x={-230} y={-10}>
        <Picture frame="lamp-glow" size={[230, 230]} opacity={90} />
        <PathPicture name="head" size={[200, 200]} slot={$.head} />
      </Panel>
      <node name="name" x={-230} y={166}>
        <Label style={{ size: 30, face: 'title', outline: [2.5, 0x151517] }} maxWidth={220} />
        <QualityLabel slot={$.nameLab} />
      </node>
      <Heading text="可选列表" width={260} x={30} y={176} />
      <List
        cell={wishCell}
        columns={4}
        gap={6}
        size={[390, 190]}
        x={230}
        y={54}
        settings={{ selectionMode: SelectionMode.SINGLE }}
        slot={$.list}
      />
      <Heading text="技能" width={260} x={30} y={-60} />
      {[0, 1, 2].map((i) => (
        <PetSkill x={76 + i * 108} y={-122} slot={$.skills[i]!} />
      ))}
      <Button kind="gold" label="确认" x={300} y={-212} slot={$.submitBtn} />
    </Dialog>
  </node>,
);
