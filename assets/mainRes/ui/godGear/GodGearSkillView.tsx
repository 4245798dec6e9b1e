import { Dialog, Divider, FILL } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GodGearSkillView } from '#src/game/modules/godGear/view/GodGearSkillView';
import { Part, SuitSkill } from './parts';

const $ = slots(GodGearSkillView);

export default prefab(
  <node name="GodGearSkillView" size={[1366, 768]}>
    <GodGearSkillView showMask canClickBgClose />
    <Widget margins={FILL} />
    <Dialog title="灵魂套装" size={[980, 600]} closes>
      {Array.from({ length: 12 }, (_, i) => (
        <Part size={66} x={-418 + i * 76} y={186} slot={$.parts[i]} />
      ))}
      <Divider width={920} y={134} />
      {[0, 1, 2, 3].map((i) => (
        <SuitSkill width={880} x={-410} y={84 - i * 98} slot={$.skills[i]} />
      ))}
    </Dialog>
  </node>,
);
