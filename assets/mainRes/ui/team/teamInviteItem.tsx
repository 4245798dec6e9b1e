/*
 * Lays out one player who can be invited, with a single button whose label has a slot too, so
 * InviteMemberItem can reach its text.
 */
import { Button, PersonRow } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { InviteMemberItem } from '#src/game/modules/team/view/InviteMemberItem';

const $ = slots(InviteMemberItem);
/**
 * The width must stay that of the list in teamInviteView, also 504.
 */
const SIZE = [504, 80] as const;

export default prefab(
  <node name="teamInviteItem" size={SIZE}>
    <InviteMemberItem />
    <PersonRow size={SIZE} hasState={false} slot={$.person}>
      <Button label="邀请" size={[120, 48]} x={172} slot={$.btnInvite} labelSlot={$.inviteLab} />
    </PersonRow>
  </node>,
  InviteMemberItem,
);
