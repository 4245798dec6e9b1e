/*
 * Builds the square reward cell with a badge for its rate. The look takes its component as a
 * child, so that another prefab can reuse it, but the slots inside belong to SecretAwardItem and
 * need one there.
 */
import { ItemCell, type Place, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { SecretAwardItem } from '#src/game/modules/commonComp/rewards/SecretAwardItem';

const $ = slots(SecretAwardItem);

/** Its `SecretAwardItem` is its child. */
export const RewardCell = ({
  children,
  ...place
}: Omit<Place, 'size' | 'nodeSlot'> & { readonly children: Children }) => (
  <node name="secretAwardItem" size={[88, 88]} {...place}>
    {children}
    <ItemCell slot={$.item} />
    <node name="badge" size={[56, 26]} x={-24} y={32}>
      <Sprite slot={$.badge} />
      <Text look="fieldSmall" color="name" x={-3} slot={$.rateLab} />
    </node>
  </node>
);

/**
 * The class is passed along as well, as the row of rewards in the endings names both the class and
 * this prefab.
 */
export default prefab(
  <RewardCell>
    <SecretAwardItem />
  </RewardCell>,
  SecretAwardItem,
);
