import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Activity102 } from '../../../net/protocol/Activity102';
import { request } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { BagManager } from '../../bag/model/BagManager';
import type { Milestones } from '../../commonComp/Milestones';
import { TipManager } from '../../tips/TipManager';
import { CycleActMgr } from '../model/CycleActMgr';
import type { CycleActUserVo } from '../model/records';
import { stepsAt } from '../model/steps';
import type { FeastFigure } from './FeastFigure';

/** Places that the page shows. The whole ranking has a window of its own. */
const SHOWN = 10;
const feast = CycleActMgr.instance;

/** Who has done most for the feast, and what each step of it brings. */
export class CycleActRankPage extends BasePage {
  titleImg!: ResSprite;
  figure!: FeastFigure;
  scoreLab!: Label;
  rankLab!: Label;
  /** What is missing to the place above. */
  gapLab!: Label;
  steps!: Milestones;
  list!: VirtualViewList<CycleActUserVo>;
  btnSource!: UIButton;
  btnDetail!: UIButton;
  btnGo!: UIButton;

  protected override onLoad(): void {
    const { ViewManager } = App;
    this.btnSource.setOnClick(() => void ViewManager.show(ViewId.CYCLE_ACT_RANK_DESC_TIP));
    this.btnDetail.setOnClick(() => void ViewManager.show(ViewId.CYCLE_ACT_RANK_DETAIL_VIEW));
    this.btnGo.setOnClick(() =>
      TipManager.showGotoBtn(this.btnGo.node, feast.getActResCfgList()[0]?.params.funId ?? []),
    );
    this.steps.setOnTap((place) => this.onClickStep(place));
    this.redrawOn([GameEvent.LOOP_ACT_RANK_CHANGE, GameEvent.LOOP_ACT_RANK_REACH], this.updateContent);
  }

  protected override onEnable(): void {
    Activity102.requestActRank();
  }
  protected override onDisable(): void {
    App.ViewManager.closeByUri(ViewId.CYCLE_ACT_RANK_DESC_TIP);
  }

  override onPage(): void {
    this.updateContent();
  }

  private updateContent(): void {
    const row = feast.getActResCfgList()[0];
    if (!row) return;
    this.titleImg.setSpriteFrame(`${Bundles.CYCLE_ACT}cycleAct`, row.titleBg);
    this.figure.show(row.resId);
    const { myRank = 0, myScore = 0, rankList } = feast.rankData ?? {};
    this.scoreLab.string = StringUtils.formatCurrencyKM(myScore, 2);
    this.rankLab.string = String(myRank);
    this.gapLab.string = this.describeGap();

    const goals = feast.getRankAwardCfgList();
    const taken = feast.milestonesTaken;
    this.steps.show(
      goals.map(({ score }, i) => ({
        text: StringUtils.formatCurrencyKM(score, 2),
        state: i < taken ? 'taken' : score <= myScore ? 'due' : 'later',
      })),
      stepsAt(goals, myScore),
    );
    if (rankList) this.list.UpdateData(rankList.slice(0, SHOWN));
  }

  /** The next place upwards, and how far away it is. */
  private describeGap(): string {
    const { myRank, myScore, rankList } = feast.rankData ?? { myRank: 0, myScore: 0, rankList: [] };
    const place = rankList[(myRank || rankList.length + 1) - 2];
    if (!place) return '';
    const least = feast.getRankCfgByRank(place.rank)?.rank_min_score ?? 0;
    const gap = Math.max(place.score + 1, least) - myScore;
    return gap > 0 ? `距第${place.rank}名还差${StringUtils.formatCurrencyKM(gap, 2)}` : '';
  }

  /** Boxes that wait are fetched in turn, up to this one. Others show what is in them. */
  private async onClickStep(place: number): Promise<void> {
    const goals = feast.getRankAwardCfgList();
    const first = feast.milestonesTaken;
    const { score = 0, awards = [] } = goals[place] ?? {};
    if (place < first || score > (feast.rankData?.myScore ?? 0))
      return void App.ViewManager.show(ViewId.GUILD_BOSS_REWARD_VIEW, {
        rewardList: awards,
        title: `${StringUtils.formatCurrencyKM(score, 2)}积分奖励`,
        isReceived: place < first,
      });
    for (const goal of goals.slice(first, place + 1)) {
      const things = goal.awards.map(({ id, type, count }) => GlobalFunc.parseItem(id, type, count));
      if (!BagManager.instance.checkCanPutInBagList(things)) return;
      if (!(await request(() => Activity102.requestActRankReward(goal.id), 's_loop_act_reach_3'))) return;
    }
  }
}
