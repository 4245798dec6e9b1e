/*
 * Shows one source of a material as a row and leads there on a tap. UpdateItem fills the row and
 * hooks up the button; the tap checks that the source's function exists and is open, then follows
 * its link.
 */
import { App } from '../../../../App';
import type { CFG_MaterialItem } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { HyperlinkHandler } from '../../../utils/HyperlinkHandler';

export type MaterialSource = CFG_MaterialItem['source'][number];

/** These don't say what they wait for: they run or they don't. */
const TIMED: readonly FuncId[] = [FuncId.OpenServerCarnival, FuncId.PhysicsActivity, FuncId.SoulActivity];

/** A place where a material can be had. */
export class GetMaterialCell extends ItemBase<MaterialSource> {
  icon!: ResSprite;
  nameLab!: Label;
  /** Says that it's the best place. */
  tj!: Node;
  goBtn!: UIButton;

  override UpdateItem(source: MaterialSource, index = 0): void {
    // Comes first because goBtnClick reads the source from mData, which nothing else here sets.
    super.UpdateItem(source, index);
    this.icon.setSpriteFrame(Bundles.SOURCE_ICON + source.icon);
    this.nameLab.string = source.desc;
    this.tj.active = source.hot === 1;
    this.goBtn.setOnClick(this.goBtnClick, this);
  }

  private goBtnClick(): void {
    const id: FuncId = this.mData!.showWin;
    const row = CFGFunction.getCfg(id);
    const isTimed = TIMED.includes(id);
    // Timed functions are tested for being hidden before their conditions, so that the player gets
    // this plain answer.
    if (!row || (isTimed && ConditionStd.isHide(id))) return App.showTip('活动未开启');
    if (!ConditionStd.checkAllMet(row.conditons, !isTimed)) return;
    // Matters for the functions that aren't timed: their conditions can be met while they are
    // still hidden.
    if (ConditionStd.isHide(id)) return App.showTip('活动未开启');
    // Closes everything before the link is followed; the other way round, the window just reached
    // would close too.
    App.ViewManager.closeAll();
    HyperlinkHandler.handleLink(row.func);
  }
}
