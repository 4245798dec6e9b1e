/*
 * Lays out a tip whose panel is the shared SkillTip. The view's slots are passed whole, so it must
 * keep the names SkillTip reads.
 */
import { CloseArea } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { MountSkillTipView } from '#src/game/modules/equipment/view/MountSkillTipView';
import { SkillTip } from './pieces';

const $ = slots(MountSkillTipView);

export default prefab(
  <node name="MountSkillTipView" size={[1366, 768]}>
    <MountSkillTipView />
    <BaseTip />
    <CloseArea />
    <SkillTip slots={$} />
  </node>,
);
