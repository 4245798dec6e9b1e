import { App } from '../../../../App';
import { CFG_GrowUpFund } from '../../../../config/autoCFG/ConfigInterface';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ownNumber } from '../../../../manager/ownNumber';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import { paidShareOf, planSteps } from '../../shop/model/funds';
import { shouldShowBox, silenceBox } from '../../shop/model/loginOffers';
import { hasBought } from '../../shop/model/offers';
import type { bagItem } from '../cells/bagItem';
import { fillCells } from '../cells/fillCells';

/** What grows on the screen. */
export enum GrowthKind {
  Mount,
  Pet,
  Baoshi,
  Artifact,
}

interface Growth {
  /** The plan that follows it. */
  readonly plan: number;
  /** What silences the box until tomorrow. */
  readonly key: string;
  readonly title: (total: number) => string;
}
const GROWTHS: Readonly<Record<GrowthKind, Growth>> = {
  [GrowthKind.Mount]: { plan: 1, key: 'Mount_todayshow_time', title: (total) => `坐骑总等级${total}级别` },
  [GrowthKind.Pet]: { plan: 2, key: 'Pet_todayshow_time', title: (total) => `宠物总等级${total}级别` },
  [GrowthKind.Baoshi]: { plan: 4, key: 'Baoshi_todayshow_time', title: (total) => `宝石总品质${total}` },
  [GrowthKind.Artifact]: { plan: 5, key: 'Artifact_todayshow_time', title: (total) => `神器总数量${total}件` },
};
const PLANS_PAGE = 2;

/** A small box on a screen where something grows: once a day, when a plan would pay for what the player has just reached. */
export class TzTipsCom extends BComponent {
  kind = GrowthKind.Mount;
  box!: Node;
  titleLab!: Label;
  cells!: CellRow<bagItem>;
  viewBtn!: UIButton;

  protected override onLoad(): void {
    this.box.active = false;
    this.viewBtn.setOnClick(this.openPlan, this);
    const plan = CFG_GrowUpFund.getOrNull(GROWTHS[this.kind].plan);
    if (plan) this.listenOwn([plan.val_flag], () => this.setData(plan));
  }

  /** Steps are met exactly: whoever leaps over one has passed it. */
  private setData(plan: CFG_GrowUpFund): void {
    const { key, title } = GROWTHS[this.kind];
    const total = ownNumber(plan.val_flag);
    if (!plan.val_arr.includes(total) || hasBought(plan.rmb) || !shouldShowBox(key)) return;
    silenceBox(key);
    this.titleLab.string = title(total);
    fillCells(this.cells, paidShareOf(planSteps(plan)));
    this.box.active = true;
  }

  private openPlan(): void {
    this.box.active = false;
    App.ViewManager.show(ViewId.GROWTH_FUND_VIEW, [PLANS_PAGE, GROWTHS[this.kind].plan - 1]);
  }
}
