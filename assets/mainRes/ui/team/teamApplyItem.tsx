/*
 * Lays out one applicant as a PersonRow with a refuse and an agree button, both slotted into
 * TeamApplyItem.
 */
import { Button, PersonRow } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TeamApplyItem } from '#src/game/modules/team/view/TeamApplyItem';

const $ = slots(TeamApplyItem);
const SIZE = [704, 80] as const;
/**
 * Centred at 166 and 286, the buttons span 110 to 222 and 230 to 342, inside the row's edge at
 * 352.
 */
const BUTTON = [112, 48] as const;

export default prefab(
  <node name="teamApplyItem" size={SIZE}>
    <TeamApplyItem />
    <PersonRow size={SIZE} hasState={false} slot={$.person}>
      <Button label="拒绝" size={BUTTON} x={166} slot={$.btnRefuse} />
      <Button label="通过" size={BUTTON} x={286} slot={$.btnAgree} />
    </PersonRow>
  </node>,
  TeamApplyItem,
);
