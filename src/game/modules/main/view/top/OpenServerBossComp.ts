/*
 * Shows a small panel about a boss while the event is open, the feature is unlocked, no view
 * covers the screen and the player hasn't dismissed it yet. updateState works all this out anew at
 * load and on each of four events, so no handler needs to know what has changed. The dismissal is
 * kept in the boss manager, not in this component.
 */
import { App } from '../../../../../App';
import { CFG_Monster_Int, CFG_OpenServerBossBase } from '../../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../../config/GameEvent';
import { CFGFunction } from '../../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../../config/ViewConst';
import type { Label } from '../../../../../engine/components/Label';
import type { Node } from '../../../../../engine/node/Node';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Bundles } from '../../../../utils/Bundles';

/** The boss of the server's first days has come: tells so while nothing else is open, until the player has seen it. */
export class OpenServerBossComp extends BComponent {
  /** What is seen; the component itself stays awake. */
  body!: Node;
  btn_go!: UIButton;
  btn_close!: UIButton;
  label_name!: Label;
  img_icon!: ResSprite;

  protected override onLoad(): void {
    this.btn_close.setOnClick(this.dismiss, this);
    this.btn_go.setOnClick(() => {
      // Marks the panel as seen before the view opens, so it doesn't come back when that view is
      // closed.
      this.dismiss();
      App.ViewManager.showByLink(ViewId.OPEN_SERVER_BOSS_VIEW, []);
    });
    // Views that open or close are among them because an open view hides the panel, and it returns
    // once none is left.
    for (const event of [
      GameEvent.OPEN_SERVER_BOSS_STATECHANGE,
      GameEvent.VIEW_SHOW,
      GameEvent.VIEW_CLOSE,
      GameEvent.ENTER_GAME,
    ])
      this.listen(event, () => this.updateState());
    this.updateState();
  }

  private updateState(): void {
    const { isOpen, isShowedGotoComp } = neighbours.OpenServerBossMgr;
    const isShown =
      isOpen &&
      !isShowedGotoComp &&
      !App.ViewManager.hasViewOpened() &&
      CFGFunction.canOpen(FuncId.OpenServerBoss, false);
    // Has to come before `active` is set: it fills in the name and picture just when the panel
    // goes from hidden to shown, not on each event in between.
    if (isShown && !this.body.active) this.showBoss();
    this.body.active = isShown;
  }
  private showBoss(): void {
    const boss = CFG_Monster_Int.getOrNull(CFG_OpenServerBossBase.getOrign()?.monster_id ?? 0);
    if (!boss) return;
    this.label_name.string = boss.name;
    this.img_icon.setSpriteFrame(`${Bundles.MONSTER}${boss.icon}`);
  }

  private dismiss(): void {
    // The flag comes first, since updateState reads it to hide the panel.
    neighbours.OpenServerBossMgr.isShowedGotoComp = true;
    this.updateState();
  }
}
