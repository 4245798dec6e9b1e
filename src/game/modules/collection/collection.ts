/*
 * Describes the red dots of collectibles: a page group tied to TALENT_VIEW, and under it an
 * indexed dot. Its check asks the star table type by type, behind the function id of the page, and
 * names the events that concern it.
 */
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { CFG_CollectionStarEx } from '../../../config/newCfg/growth/CFG_CollectionStarEx';
import { count, dot, group, ifOpen, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

/** Collectibles. */
export const collection = {
  dots: () => [
    group('COLLECTION_PAGE', 'TALENT_VIEW'),
    dot(
      'COLLECTION_INDEX',
      'COLLECTION_PAGE',
      ifOpen(FuncId.CollectionPage, (type: number) => CFG_CollectionStarEx.checkRedPoint(type)),
      [
        'ITEM_CHANGE',
        'COLLECTION_FRAGMENT_CHANGE',
        'COLLECTION_LIST_CHANGE',
        'CREATE_ROLE_SUCCESS',
        ...props('AbyssMoney'),
      ],
      count(5),
    ),
  ],
} satisfies Feature;
