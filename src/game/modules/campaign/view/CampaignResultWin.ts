import { App } from '../../../../App';
import { UnitAnim } from '../../../../config/GameDefine';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { MapManager } from '../../../map/MapManager';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { Property2, ReliveType } from '../../../net/protocol/Property2';
import type { HeroCom } from '../../commonComp/HeroCom';

const SEEN_AFTER = 0.8;
const RELIVE_SECONDS = 0.6;

/** How a fight has ended, beside the hero. Whoever closes it leaves the ground. */
export class CampaignResultWin extends BaseView<ViewData[typeof ViewId.CAMPAIGN_RESULT_WIN]> {
  hero!: HeroCom;
  land!: ResSprite;
  pages!: ViewStack;
  pagesNode!: Node;
  closeMaskBtn!: UIButton;

  override isBaseView = true;

  protected override start(): void {
    this.pagesNode.opacity = 0;
    this.closeMaskBtn.touchEnable = false;
    this.closeMaskBtn.setOnClick(this.leave, this);
    if (this.isHeroDead) Property2.sendRelive2(ReliveType.AtPoint);
    this.land.setSpriteFrame('texture/ui/lands/snow');
    this.hero.loadHeroActrualy(App.acModel as never, false, UnitAnim.idle2, true);
    this.pages.showView(this.viewData.viewIndex, false);
    this.scheduleOnce(() => {
      this.pagesNode.opacity = 255;
      this.closeMaskBtn.touchEnable = true;
    }, SEEN_AFTER);
  }
  private get isHeroDead(): boolean {
    return !!MapManager.curMap?.mainPlayer?.isDead;
  }

  private leave(): void {
    const end = (): void => {
      Abyss100.sendTriggerLeave();
      this.close();
    };
    if (!this.isHeroDead) return end();
    this.closeMaskBtn.touchEnable = false;
    Property2.sendRelive2(ReliveType.AtPoint);
    this.scheduleOnce(end, RELIVE_SECONDS);
  }
}
