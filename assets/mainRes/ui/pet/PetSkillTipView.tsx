/*
 * Lays out the tip for a pet's skill by filling the skill tip shared with equipment. That piece
 * receives the whole slot set, so PetSkillTipView must have the fields it asks for.
 */
import { CloseArea, Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { PetSkillTipView } from '#src/game/modules/pet/view/PetSkillTipView';
import { INNER, LEFT, SkillTip } from '../equipment/info/pieces';

const $ = slots(PetSkillTipView);

export default prefab(
  <node name="PetSkillTipView" size={[1366, 768]}>
    <PetSkillTipView />
    <BaseTip />
    <CloseArea />
    <SkillTip slots={$}>
      <Rich name="next" look="small" color="note" x={LEFT} anchor={[0, 0.5]} maxWidth={INNER} slot={$.nextLab} />
    </SkillTip>
  </node>,
);
