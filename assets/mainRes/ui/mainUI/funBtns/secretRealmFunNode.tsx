import { CornerTag, Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CustomTimeLab } from '#src/game/component/numbers/CustomTimeLab';
import { SecretRealmFunNode } from '#src/game/modules/main/view/menu/panels/SecretRealmFunNode';
import { EDGE, Line } from './Line';

const time = slots(CustomTimeLab);

const $ = slots(SecretRealmFunNode);

export default prefab(
  <node name="secretRealmFunNode">
    <SecretRealmFunNode />
    <Line y={14} slot={$.labLv} />
    <node x={EDGE} y={-14} anchor={[1, 0.5]}>
      <CustomTimeLab isUseHtml={false} slot={$.cusTimeLb} />
      <Rich look="fieldSmall" color="body" anchor={[1, 0.5]} slot={time.lab} />
    </node>
    <CornerTag text="限时挑战" size={[80, 22]} x={28} y={42} nodeSlot={$.challengeTag} />
  </node>,
);
