/*
 * Shows the player's own rank and score, the head of the ranking and the current milestone with
 * its awards. Opening the page and enabling it again ask the server for the ranking; three feast
 * events and onPage redraw from what the manager holds. showGoal remembers the milestone it has
 * drawn, and claim sends that one, so drawing has to come before claiming.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Activity102 } from '../../../net/protocol/Activity102';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { BagManager } from '../../bag/model/BagManager';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { itemsOf } from '../../shop/model/awards';
import { TipManager } from '../../tips/TipManager';
import { CycleActMgr } from '../model/CycleActMgr';
import type { CycleActUserVo } from '../model/records';
import type { Row } from '../model/themes';
import type { FeastFigure } from './FeastFigure';

/** Places that the page shows. The whole ranking has a window of its own. */
const SHOWN = 10;
const feast = CycleActMgr.instance;

/** Who has done most for the feast, and what the next step of it brings. */
export class CycleActRankPage extends BasePage {
  ribbon!: Node;
  titleImg!: ResSprite;
  figure!: FeastFigure;
  scoreLab!: Label;
  rankLab!: Label;
  goalLab!: Label;
  awards!: CellRow<bagItem>;
  btnGet!: UIButton;
  btnGoal!: UIButton;
  doneNode!: Node;
  list!: VirtualViewList<CycleActUserVo>;
  btnSource!: UIButton;
  btnDetail!: UIButton;
  btnGo!: UIButton;
  /** The milestone that is shown. */
  private goal: Row<'reach'> | null = null;

  /**
   * The two "go" buttons share one handler, each giving its own node as the place for the tip. The
   * targets are looked up at the tap, so a changed theme is followed without wiring the buttons
   * again.
   */
  protected override onLoad(): void {
    this.list.SetItemAppearAnimation(FADE_IN);
    const { ViewManager } = App;
    this.btnSource.setOnClick(() => void ViewManager.show(ViewId.CYCLE_ACT_RANK_DESC_TIP));
    this.btnDetail.setOnClick(() => void ViewManager.show(ViewId.CYCLE_ACT_RANK_DETAIL_VIEW));
    for (const button of [this.btnGo, this.btnGoal])
      button.setOnClick(() => TipManager.showGotoBtn(button.node, feast.getActResCfgList()[0]?.params.funId ?? []));
    // claim is an ordinary method handed over unbound, so the page goes along as its receiver;
    // without it, `this.goal` could not be read.
    this.btnGet.setOnClick(this.claim, this);
    this.redrawOn(
      [GameEvent.LOOP_ACT_RANK_CHANGE, GameEvent.LOOP_ACT_RANK_REACH, GameEvent.LOOP_ACT_ID_CHANGE],
      this.updateContent,
    );
  }

  protected override start(): void {
    Activity102.requestActRank();
  }
  /**
   * The first request is left to start. This one refreshes the ranking when the page comes back,
   * and the check keeps the first showing from asking twice.
   */
  protected override onEnable(): void {
    if (this.life.started) Activity102.requestActRank();
  }
  /**
   * The tip is a window of its own and would otherwise stay open after the page is hidden.
   */
  protected override onDisable(): void {
    App.ViewManager.closeByUri(ViewId.CYCLE_ACT_RANK_DESC_TIP);
  }

  override onPage(): void {
    this.updateContent();
  }

  /**
   * Theme and figure come from the first resource row. Before the ranking has arrived, rank and
   * score read as 0 and the list is left alone. Of 25 places the first 10 are shown; slice copies
   * them, so the manager's full list stays whole for the detail window.
   */
  private updateContent(): void {
    const { titleBg = '', resId = 0 } = feast.getActResCfgList()[0] ?? {};
    this.ribbon.active = !!titleBg;
    if (titleBg) this.titleImg.setSpriteFrame(`${Bundles.CYCLE_ACT}cycleAct`, titleBg);
    this.figure.show(resId);
    const { myRank = 0, myScore = 0, rankList } = feast.rankData ?? {};
    this.scoreLab.string = StringUtils.formatCurrencyKM(myScore, 2);
    this.rankLab.string = String(myRank);
    this.showGoal();
    if (rankList) this.list.UpdateData(rankList.slice(0, SHOWN));
  }

  /**
   * An award that is due shows btnGet; an open milestone that is not yet due shows btnGoal; a
   * milestone that is no longer open shows the done mark. With no milestone the text and the cells
   * are emptied.
   */
  private showGoal(): void {
    const { goal, isOpen } = feast.milestoneNow;
    this.goal = goal;
    this.goalLab.string = goal ? `积分达到${StringUtils.formatCurrencyKM(goal.score, 2)}` : '';
    fillCells(this.awards, itemsOf(goal?.awards ?? []));
    const isDue = feast.canGetRankScoreAward();
    this.btnGet.node.active = isDue;
    this.btnGoal.node.active = isOpen && !isDue;
    this.doneNode.active = !!goal && !isOpen;
  }

  /**
   * Uses the milestone kept by showGoal, so what is claimed is what the player sees. Nothing is
   * sent without a milestone or when the bag cannot take its awards.
   */
  private claim(): void {
    const { goal } = this;
    if (goal && BagManager.instance.checkCanPutInBagList(itemsOf(goal.awards)))
      Activity102.requestActRankReward(goal.id);
  }
}
