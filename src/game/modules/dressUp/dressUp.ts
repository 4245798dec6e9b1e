/*
 * Describes the red dots of the dress-up screen: one group under the navigation, with a dot for
 * each page.
 */
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { CFG_DressUpStarEx } from '../../../config/newCfg/growth/CFG_DressUpStarEx';
import { dot, group, ifOpen } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

/** Costumes, looks of weapons, hangings and titles. */
export const dressUp = {
  // The order of the names matters: place plus 1 is the type in the table, so hangings ask for
  // type 3.
  dots: () => [
    group('DRESS_UP_SYSTEM', 'NAV'),
    ...(['DRESS_UP_HERO', 'DRESS_UP_WEAPON', 'DRESS_UP_HANGINGS', 'DRESS_UP_TITLE'] as const).map((id, i) =>
      dot(
        id,
        'DRESS_UP_SYSTEM',
        ifOpen(FuncId.DressUp, () => CFG_DressUpStarEx.checkRedPointByType(i + 1)),
        ['ITEM_CHANGE', 'DRESSUP_DATA_CHANGE'],
      ),
    ),
  ],
} satisfies Feature;
