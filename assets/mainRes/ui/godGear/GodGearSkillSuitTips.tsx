/*
 * Shows one suit skill in a dialog as a preview of the set's effect. Title and headings are fixed,
 * and the skill is filled through the `skill` slot.
 */
import { Dialog, FILL, Heading, Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GodGearSkillSuitTips } from '#src/game/modules/godGear/view/GodGearSkillSuitTips';
import { SuitSkill } from './parts';

/**
 * SuitSkill is placed by the middle of its picture, so at x -210 with width 500 its level text
 * ends at 246.
 */
export default prefab(
  <node name="GodGearSkillSuitTips" size={[1366, 768]}>
    <GodGearSkillSuitTips showMask canClickBgClose />
    <Widget margins={FILL} />
    <Dialog title="灵魂神装 12件套效果">
      <Heading text="效果预览" width={240} x={-250} y={66} />
      <SuitSkill width={500} x={-210} y={-12} slot={slots(GodGearSkillSuitTips).skill} />
      <Text text="被动" look="small" color="note" x={-210} y={-62} />
    </Dialog>
  </node>,
);
