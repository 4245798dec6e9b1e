/*
 * Offers a plan for sale and previews the paid share of its steps in two rows: what the steps
 * already done would give, and what all steps give together. The rows, title and price are filled
 * once in start, while refresh only swaps the buy button for the bought mark when the gift data
 * changes.
 */
import { type CFG_GrowUpFund, CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { isStepDone, paidShareOf, planSteps } from '../model/funds';
import { hasBought, OfferKind } from '../model/offers';
import { pay } from '../model/pay';

interface Opening {
  /**
   * The config row itself and not its id; start reads it without a check, so whoever opens the
   * window must pass it.
   */
  readonly cfg: CFG_GrowUpFund;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.INVEST_PLAN_RMB_GIFT]: Opening;
  }
}

const PREVIEW = { isPreview: true } as const;

/** What a plan brings at once, and what it brings in all. */
export class InvestPlanRmbGift extends BaseView<Opening> {
  titleLab!: Label;
  now!: CellRow<bagItem>;
  all!: CellRow<bagItem>;
  buyBtn!: UIButton;
  isBuy!: Node;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { cfg: plan } = this.viewData;
    const offer = CFG_StoreRmbItem.getOrNull(plan.rmb);
    const steps = planSteps(plan);
    this.titleLab.string = offer?.name ?? '';
    // With five steps of which two are done, this row gets the paid share of those two and the
    // next row that of all five.
    fillCells(this.now, paidShareOf(steps.filter(isStepDone)), false, PREVIEW);
    fillCells(this.all, paidShareOf(steps), false, PREVIEW);
    this.buyBtn.setButtonTitle(`￥${offer?.rmb ?? ''}`);
    this.buyBtn.setOnClick(() => pay(OfferKind.InvestPlan, plan.rmb), this);
    this.redrawOn([GameEvent.GIFTBAG_DATA_CHANGE], this.refresh);
    // Called once by hand, because the event only comes with a later change.
    this.refresh();
  }

  private refresh(): void {
    const isBought = hasBought(this.viewData.cfg.rmb);
    this.buyBtn.node.active = !isBought;
    this.isBuy.active = isBought;
  }
}
