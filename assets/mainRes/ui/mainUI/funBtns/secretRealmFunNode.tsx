/*
 * Sets up a menu entry with a level line, a time line and a corner tag; the tag goes out as a
 * node, so it can be switched as a whole.
 */
import { CornerTag } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SecretRealmFunNode } from '#src/game/modules/main/view/menu/panels/SecretRealmFunNode';
import { Line, TimeLine } from './Line';

const $ = slots(SecretRealmFunNode);

export default prefab(
  <node name="secretRealmFunNode">
    <SecretRealmFunNode />
    <Line y={14} slot={$.labLv} />
    <TimeLine slot={$.cusTimeLb} />
    <CornerTag text="限时挑战" size={[80, 22]} x={28} y={42} nodeSlot={$.challengeTag} />
  </node>,
);
