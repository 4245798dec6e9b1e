/*
 * Shows the player's own hero with the dead animation after a lost run, if his model is there, and
 * offers one button, which tells the server that he leaves the rift and then closes the window.
 */
import { App } from '../../../../App';
import { UnitAnim } from '../../../../config/GameDefine';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Team20 } from '../../../net/protocol/Team20';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';

/** The rift was stronger. */
export class SpacetimeFailView extends PlainView {
  hero!: HeroCom;
  quitBtn!: UIButton;

  override showMask = true;
  override showMaskTips = false;

  protected override start(): void {
    if (App.acModel) this.hero.loadHeroActrualy(App.acModel, false, UnitAnim.dead, false);
    this.quitBtn.setOnClick(this.quit, this);
  }

  private quit(): void {
    Team20.sendSpaceTimeLeave();
    this.close();
  }
}
