/*
 * Wires a page of draws to the kind that its controls name: the free draw for an advertisement,
 * the odds and, where there is one, the way to the drawn skills. Paid draws are left to the
 * controls.
 */
import { App } from '../../../../App';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CommonAdBtn } from '../../commonComp/prices/CommonAdBtn';
import type { DrawControls } from './DrawControls';

/** A kind of draws: what they may bring, and below it what a draw costs. */
export class DrawPage extends BasePage<readonly number[] | undefined> {
  controls!: DrawControls;
  adBtn!: CommonAdBtn;
  oddsBtn!: UIButton;
  /** Leads to what has been drawn. */
  bookBtn: UIButton | null = null;

  protected override onLoad(): void {
    const { draw } = this.controls;
    this.adBtn.coolingTip = '广告次数不足';
    // Index 0 is a single draw, and true marks it as paid for by the advertisement.
    this.adBtn.initAdInfo(draw.ad, () => draw.send(0, true), this, `免费${draw.verb}`);
    this.oddsBtn.setOnClick(draw.showOdds, this);
    this.bookBtn?.setOnClick(openSkills, this);
  }
}

function openSkills(): void {
  // Asked before closing, so that a player who can't go there yet keeps the page he is on.
  if (!CFGFunction.canOpen(FuncId.Skill)) return;
  App.ViewManager.closeByUri(ViewId.SKILL_DRAW);
  CFGFunction.openView(FuncId.Skill);
}
