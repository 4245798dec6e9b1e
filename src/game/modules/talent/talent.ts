/*
 * Declares the red dot of talents: the level table decides it, and it hangs under a group that
 * belongs to the navigation.
 */
import { CFG_TalentLevelEx } from '../../../config/newCfg/growth/CFG_TalentLevelEx';
import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

/** Talents. */
export const talent = {
  dots: () => [
    group('TALENT_VIEW', 'NAV'),
    dot('TALENT_PAGE', 'TALENT_VIEW', () => CFG_TalentLevelEx.checkRedPoint(), [
      ...props('AbyssLevel', 'AbyssMoney', 'TalentLv'),
      'ITEM_CHANGE',
      'CREATE_ROLE_SUCCESS',
    ]),
  ],
} satisfies Feature;
