/*
 * Fills one menu button from its CFG_MainFunc row and handles its tap. setData stores funId before
 * anything that reads it: the lock state, the corner notice and the tap all depend on it. A button
 * with a panel loads it asynchronously and settles its lock once the panel is in place; the others
 * do so at once. The tap checks again whether the function can open, so it doesn't rely on the
 * lock drawn earlier.
 */
import { App } from '../../../../../App';
import type { CFG_MainFunc } from '../../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../../config/newCfg/core/CFGFunction';
import type { FuncId } from '../../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../../config/ViewConst';
import type { Node } from '../../../../../engine/node/Node';
import { DelayTrigger } from '../../../../../framework/utils/Decorators';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../../component/texts/RichTextEx';
import { type ButtonLook, lookAfter, mainScreen } from '../../../../control/mainScreen';
import { Bundles } from '../../../../utils/Bundles';
import { showCorner } from '../../../commonComp/notices/showCorner';

/** What large buttons tell of their feature, by the `funType` of the row. */
const PANELS: Readonly<Record<number, string>> = {
  1: 'abyssFunNode',
  3: 'secretRealmFunNode',
  4: 'arenaFunNode',
  5: 'campaignFunNode',
  6: 'spacetimeRiftNode',
  7: 'openServerBossFuncNode',
  8: 'elementalBossFunNode',
};

/** A function in the menu. Until it opens, it's locked, and a tap says what is missing. */
export class RightFuncBtn extends BComponent {
  iconSpr!: ResSprite;
  nameLab!: RichTextEx;
  lockSpr!: Node;
  btn!: UIButton;
  /** Behind a large button. */
  baseIcon: ResSprite | null = null;
  /** Where its panel goes. */
  contentNode: Node | null = null;
  newRedPoint: Node | null = null;
  fullRedPoint: Node | null = null;
  funId = 0;

  setData({ name, funcId, funType, bg }: CFG_MainFunc): void {
    const row = CFGFunction.getOrNull(funcId);
    this.nameLab.string = name;
    this.lockSpr.active = false;
    this.funId = funcId;
    // Without a function row the button shows its name alone, with no tap handler or red points.
    if (!row) return;
    this.iconSpr.setSpriteFrame(Bundles.MODULEICON + row.icon);
    this.btn.setOnClick(this.open, this);
    for (const type of row.redPointType ?? []) this.bindRedPoint(type, this.node);
    // A missing funType counts as 0, which has no entry in PANELS, so the button stays without a
    // panel.
    const panel = PANELS[funType ?? 0];
    if (bg) this.baseIcon?.setSpriteFrame(Bundles.MODULEICON + bg);
    if (panel && this.contentNode) void this.loadPanel(panel, this.contentNode);
    else this.handlerNotOpen();
    // The rest serves the corner notice only; a function without an entry in mainScreen.buttons
    // has an empty look and stops here.
    if (!this.look.corner) return;
    lookAfter(this, this.look.updateEvents, this.updateNewRedPoint);
    this.updateNewRedPoint();
  }
  private get look(): ButtonLook {
    return mainScreen.buttons[this.funId as FuncId] ?? {};
  }
  private async loadPanel(name: string, holder: Node): Promise<void> {
    const panel = await this.getPrefabNode(`${Bundles.MAIN_UI}funBtns/${name}`).catch(() => null);
    if (!panel) return;
    // The button may have gone while the prefab was loading. The new node has no parent yet, so it
    // must be destroyed here.
    if (!this.isValid) return panel.destroy();
    holder.addChild(panel);
    this.handlerNotOpen();
  }

  private open(): void {
    if (!CFGFunction.canOpen(this.funId)) return;
    // The menu closes only after the check has passed, so a tap on a locked function leaves it
    // open.
    App.ViewManager.closeByUri(ViewId.RIGHT_FUNC_VIEW);
    CFGFunction.openView(this.funId);
  }

  handlerNotOpen(): void {
    const isLocked = !CFGFunction.canOpen(this.funId, false);
    this.lockSpr.active = isLocked;
    this.btn.setGrayEffect(isLocked);
  }

  @DelayTrigger(100)
  updateNewRedPoint(): void {
    showCorner(this, this.look);
  }
}
