/*
 * Shows how a fight or a gathering of materials has ended, and sends what is needed to leave it.
 * While the view opens, start picks the ground, the title and the page, but keeps the pages unseen
 * and the close button dead for a moment. Closing goes through leave, which tells from the fields
 * of the view data which requests to send. Materials take their own way out, where a dead hero is
 * revived first.
 */
import { App } from '../../../../App';
import { UnitAnim } from '../../../../config/GameDefine';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { MapManager } from '../../../map/MapManager';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { Property2, ReliveType } from '../../../net/protocol/Property2';
import { Spark104 } from '../../../net/protocol/Spark104';
import { Bundles } from '../../../utils/Bundles';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';

const SEEN_AFTER = 0.8;
const RELIVE_SECONDS = 0.6;

/** Where one sees it. */
const [MATERIALS, WON, LOST] = ['snow', 'glade', 'desert'];

const OVER = `${Bundles.CAMPAIGN}campaign/txt_xhyz_jieshu_001`;
const OVER_WIDTH = 432;

type Result = ViewData[typeof ViewId.CAMPAIGN_RESULT_WIN] | ViewData[typeof ViewId.CAMPAIGN_RESULT_FAIL];

/** How something has ended. Whoever closes it leaves the ground of the fight. */
export class CampaignResultWin extends BaseView<Result> {
  /** Not where he has lost. */
  hero: HeroCom | null = null;
  land!: ResSprite;
  /** Whoever has gathered materials hasn't won: it only ends. */
  title: Sprite | null = null;
  pages!: ViewStack;
  pagesNode!: Node;
  closeMaskBtn!: UIButton;

  override isBaseView = true;
  override shows = 'prizes' as const;

  protected override start(): void {
    this.pagesNode.opacity = 0;
    this.closeMaskBtn.touchEnable = false;
    this.closeMaskBtn.setOnClick(this.leave, this);
    if (this.isHeroDead) Property2.sendRelive2(ReliveType.AfterFight);
    const { isWin, viewIndex } = this.viewData;
    // The kind of result is told by the presence of a key and not by its value, and leave makes
    // the same test.
    const isMaterial = 'isMaterialFuben' in this.viewData;
    // Materials are asked for first, so their ground stays the same whatever isWin says.
    const land = isMaterial ? MATERIALS : isWin ? WON : LOST;
    this.land.setSpriteFrame(`texture/ui/lands/${land}`);
    if (isMaterial && this.title) {
      this.title.picture = OVER;
      this.title.node.width = OVER_WIDTH;
    }
    if (App.acModel) this.hero?.loadHeroActrualy(App.acModel, false, UnitAnim.idle2, true);
    this.pages.showView(viewIndex, false);
    this.scheduleOnce(() => {
      this.pagesNode.opacity = 255;
      this.closeMaskBtn.touchEnable = true;
      this.closeMaskBtn.canPenetrate = true; // long lists scroll beneath it
    }, SEEN_AFTER);
  }
  /**
   * Read from the map at each access, so leaveMaterials sees how the hero stands at that time and
   * not how he stood in start. Without a map or a main player he counts as alive.
   */
  private get isHeroDead(): boolean {
    return !!MapManager.curMap?.mainPlayer?.isDead;
  }

  private leave(): void {
    const { viewData } = this;
    if ('isMaterialFuben' in viewData) return this.leaveMaterials();
    // Only a win over an earlier finder counts as a duel: with firstBuild set and isWin true, no
    // request to exit a duel is sent.
    const isDuelWon = 's_spark_exp_show_win_9' in viewData && !viewData.s_spark_exp_show_win_9.firstBuild;
    if (isDuelWon || !viewData.isWin) Spark104.requestPvpExitFuben();
    if ('s_spark_exp_fuben_boss_kill_16' in viewData) Spark104.requestExitFuben();
    this.close();
  }
  private leaveMaterials(): void {
    const end = (): void => {
      Abyss100.sendTriggerLeave();
      this.close();
    };
    if (!this.isHeroDead) return end();
    // Stops a second tap from sending another revival and scheduling another end during the wait.
    this.closeMaskBtn.touchEnable = false;
    Property2.sendRelive2(ReliveType.AfterFight);
    // The request to leave follows the revival after a pause, not at once; a living hero skips
    // both.
    this.scheduleOnce(end, RELIVE_SECONDS);
  }
}
