import type { RewardList } from '../../../../config/struct/cells';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import type { VoItemData } from '../../bag/model/VoItemData';

/** What a table promises, as things that cells show and bags have room for. */
export const itemsOf = (rewards: RewardList): VoItemData[] =>
  rewards.flatMap(
    ({ id, type, count, quality, strong }) => GlobalFunc.parseItem(id, type, count, quality, strong) ?? [],
  );

/** One of each kind, with all that there is of it. */
export const sumOf = (rewards: RewardList): VoItemData[] =>
  itemsOf(GlobalFunc.mergeSameItem(rewards.map((reward) => ({ ...reward }))));
