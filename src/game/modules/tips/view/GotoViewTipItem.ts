/*
 * Shows one function of the game with name and icon, and opens it on a tap. GotoViewTips creates
 * the entries and calls setData, which keeps the id that the tap uses later.
 */
import { App } from '../../../../App';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

/** One of the places to which a button may lead. */
export class GotoViewTipItem extends BComponent {
  nameLab!: Label;
  iconSpr!: ResSprite;
  /** "Recommended": the first place. */
  sellNode!: Node;
  gotoBtn!: UIButton;
  private funId = 0;

  protected override onLoad(): void {
    this.gotoBtn.setOnClick(this.onGotoClick, this);
  }

  setData(funId: number, index: number): void {
    this.funId = funId;
    this.sellNode.active = index === 0;
    const row = CFGFunction.getOrNull(funId);
    // An id without a row leaves name and icon as they were; the id and the mark are already set
    // by then.
    if (!row) return;
    this.nameLab.string = row.name;
    this.iconSpr.setSpriteFrame(Bundles.MODULEICON + row.icon);
  }

  onGotoClick(): void {
    // If the function can't be opened, the choice stays on screen and the player can pick another.
    if (!CFGFunction.canOpen(this.funId, true)) return;
    CFGFunction.openView(this.funId);
    App.ViewManager.closeByUri(ViewId.GOTO_VIEW_TIPS);
  }
}
