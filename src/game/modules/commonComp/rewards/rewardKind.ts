/*
 * Sorts a reward by its item type alone, without looking at its id or amount.
 */
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { VoItemData } from '../../bag/model/VoItemData';

type RewardKind = 'item' | 'collectible' | 'skill' | 'artifact';

/** What a reward is shown as. */
export function rewardKind({ type }: VoItemData): RewardKind {
  if (type === Prop.Collection) return 'collectible';
  if (type === Prop.Skill) return 'skill';
  // Whatever matches none of the special kinds ends up as a plain 'item'.
  return StdItemType.isArtifact(type) ? 'artifact' : 'item';
}
