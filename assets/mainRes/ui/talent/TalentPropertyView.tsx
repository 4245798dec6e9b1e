/*
 * Plain window around the shared Properties list, which shows its own line of text when there are
 * no bonuses to list.
 */
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TalentPropertyView } from '#src/game/modules/talent/view/TalentPropertyView';
import { Properties } from '../bag/propertyView';

const $ = slots(TalentPropertyView);

export default prefab(
  <node name="talentPropertyView" size={[1366, 768]}>
    <TalentPropertyView />
    <Properties height={480} empty="暂无属性加成" slot={$.depotScrollView} />
  </node>,
);
