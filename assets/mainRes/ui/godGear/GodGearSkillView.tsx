/*
 * Builds the dialog of the soul suit: a strip of parts on top, a divider, and a list of skills
 * below. Both collections are tied to GodGearSkillView, and their cells are prefabs made from the
 * shared pieces.
 */
import { Cells, Dialog, Divider, FILL, List } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GodGearItem } from '#src/game/modules/godGear/view/GodGearItem';
import { GodGearSkillItem } from '#src/game/modules/godGear/view/GodGearSkillItem';
import { GodGearSkillView } from '#src/game/modules/godGear/view/GodGearSkillView';
import { Part, skillFace } from './parts';

const $ = slots(GodGearSkillView);
/**
 * Sets the cell size and, through its first number, the width of the list.
 */
const ROW = [900, 94] as const;

const part = prefab(<Part size={66} />);
/**
 * Uses `skillFace` and not SuitSkill, because the cell's root already holds a GodGearSkillItem.
 * The face starts at the middle of its picture, so it moves to x 40 - 450 = -410, and a picture of
 * 72 then begins 4 inside the row.
 */
const skill = prefab(
  <node name="skill" size={ROW}>
    <GodGearSkillItem />
    <node x={40 - ROW[0] / 2}>{skillFace(880)}</node>
  </node>,
  GodGearSkillItem,
);

export default prefab(
  <node name="GodGearSkillView" size={[1366, 768]}>
    <GodGearSkillView showMask canClickBgClose />
    <Widget margins={FILL} />
    <Dialog title="灵魂套装" size={[980, 600]} closes>
      <Cells of={GodGearItem} cell={part} gap={10} size={[920, 66]} y={186} slot={$.parts} />
      <Divider width={920} y={134} />
      <List cell={skill} gap={4} size={[ROW[0], 400]} y={-76} slot={$.skills} />
    </Dialog>
  </node>,
);
