import { Dialog, FILL } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GodGearSkillSuitTips } from '#src/game/modules/godGear/view/GodGearSkillSuitTips';
import { SuitSkill } from './parts';

export default prefab(
  <node name="GodGearSkillSuitTips" size={[1366, 768]}>
    <GodGearSkillSuitTips showMask canClickBgClose />
    <Widget margins={FILL} />
    <Dialog title="套装效果">
      <SuitSkill width={500} x={-210} y={-16} slot={slots(GodGearSkillSuitTips).skill} />
    </Dialog>
  </node>,
);
