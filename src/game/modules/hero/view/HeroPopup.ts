/*
 * Presents a newly joined hero, playing his second idle clip while a flash arrives at his figure.
 */
import { UnitAnim } from '../../../../config/GameDefine';
import type { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import { BaseView } from '../../../component/base/BaseView';
import type { Flash } from '../../commonComp/lights/Flash';
import type { HeroPortrait } from './HeroPortrait';

interface Newcomer {
  readonly data: CFG_Hero;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.HERO_POPUP]: Newcomer;
  }
}

/** Somebody has joined. */
export class HeroPopup extends BaseView<Newcomer> {
  portrait!: HeroPortrait;
  flash!: Flash;

  override shows = 'prizes' as const;

  /**
   * The row comes from whoever opens the window; HeroView passes the invited hero. He is set
   * first, and then his figure gets its clip.
   */
  protected override start(): void {
    this.portrait.setHero(this.viewData.data);
    this.portrait.heroCom.playAni(UnitAnim.idle2);
    this.flash.arrive(this.portrait.heroCom.node);
  }
}
