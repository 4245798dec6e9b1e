/*
 * Two result pages, for a weapon and for a soul card, that play the rise to the new star and list
 * the attributes before and after it. Both read their viewData once in start and expect star to be
 * the star already reached. Old and new attributes are matched by index, so both lists must have
 * the same order.
 */
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { slideIn } from '../../../component/pictures/blow';
import type { AwakeningRow } from './AwakeningRow';
import type { StarStep } from './StarStep';
import { baseRows, luckyRows, type StarRow, specialRows, weaponLuck } from './starRows';

/** What another star has given a weapon. */
export class WeaponStarSuccedView extends BaseView<ViewData[typeof ViewId.WEAPON_STAR_SUCCESS_VIEW]> {
  stars!: StarStep;
  rows!: VirtualViewList<StarRow>;
  awakening!: AwakeningRow;

  override showMask = true;
  override canClickBgClose = true;
  override shows = 'prizes' as const;

  protected override start(): void {
    const { equipData, star = 1, curAttrs, nextAttrs } = this.viewData;
    // New means that the old value is there and is 0. A place without an old attribute doesn't
    // count, unlike on the soul card page.
    const isNew = (i: number): boolean => curAttrs[i]?.value === 0 && !!nextAttrs[i]?.value;
    this.stars.rise(star);
    slideIn(this.rows.node);
    slideIn(this.awakening.node);
    // The piece counts as having the new star, so the old one is given as star - 1: for star 3 the
    // base rows start from 2.
    this.rows.ShowData([
      ...baseRows(equipData, star - 1),
      ...specialRows(equipData, star, star - 1),
      { heading: '随机属性' },
      ...luckyRows(equipData.getRandomAttrs(), star, weaponLuck(), isNew),
    ]);
    this.awakening.setStar(equipData, star, true);
  }
}

/** The same for a soul card. */
export class SoulCardStarUpSuccess extends BaseView<ViewData[typeof ViewId.SOUL_CARD_STAR_UP_SUCCESS_VIEW]> {
  stars!: StarStep;
  rows!: VirtualViewList<StarRow>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { star, curAttrs, nextAttrs } = this.viewData;
    this.stars.rise(star);
    slideIn(this.rows.node);
    this.rows.ShowData(
      nextAttrs.map((next, i) => {
        // A missing old attribute counts as 0: nothing before and 50 now gives a row from 0 to 50,
        // marked as new.
        const attr = curAttrs[i] ?? { type: next.type, value: 0 };
        return { attr, next: next.value, isNew: attr.value === 0 && next.value > 0 };
      }),
    );
  }
}
