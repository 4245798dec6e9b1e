import { FuncId } from '../../../config/newCfg/core/FuncId';
import { CFG_ElixirEx } from '../../../config/newCfg/growth/CFG_ElixirEx';
import { CFG_Hero } from '../../../config/newCfg/units/CFG_Hero';
import { count, dot, group, idAt, ifOpen, places, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

/** Of the trainings. */
const HEROES = 0;

/** The heroes that a player can play, and what they are taught. */
export const hero = {
  // biome-ignore format: a table
  dots: () => [
    group('HERO_PAGE', 'NAV'),
    dot('HERO_PAGE_ITEM', 'HERO_PAGE', ifOpen(FuncId.Hero, (place: number) => CFG_Hero.checkRedPoint(idAt(CFG_Hero, place))),
      ['CREATE_ROLE_SUCCESS', 'ITEM_CHANGE', 'HERO_LIST_CHANGE'], places(CFG_Hero)),
    group('BLESS_HERO_ALL', 'HERO_PAGE'),
    dot('BLESS_HERO', 'BLESS_HERO_ALL', (place) => CFG_ElixirEx.checkRedPointByTypeAndId(HEROES, place),
      ['ITEM_CHANGE', ...props('HeroBlessLevel1', 'HeroBlessLevel2', 'HeroBlessLevel3', 'HeroBlessLevel4')], count(4)),
  ],
} satisfies Feature;
