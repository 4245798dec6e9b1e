/*
 * Shows the step from the previous emblem to the present one, with the functions that the new one
 * brings. On start it sets the flag in EmblemMgr that EmblemItem uses up to play the unlocking,
 * which waits until this window and the reward window are closed.
 */
import { App } from '../../../../App';
import type { CFG_Function } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { EmblemCom } from '../../commonComp/heroes/EmblemCom';
import { EmblemMgr } from '../model/EmblemMgr';
import { emblemLevel, emblemRow, functionsOf } from '../model/levels';

/** The player has a new emblem: it stands beside the old one, over what comes with it. */
export class EmblemUnlockView extends PlainView {
  /** The old one and the new one. */
  badges: EmblemCom[] = [];
  names: Label[] = [];
  functions!: VirtualViewList<CFG_Function>;
  noFuncNode!: Node;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const level = emblemLevel();
    EmblemMgr.instance().isPlayUpgradeAnim = true;
    // At level 3 the first place shows emblem 2 and the second emblem 3. At level 1 the old one is
    // 0, which has no row, so its name stays blank.
    [level - 1, level].forEach((one, i) => {
      this.badges[i]!.setData(one);
      this.names[i]!.string = emblemRow(one)?.name ?? '';
    });
    const functions = functionsOf(level);
    this.noFuncNode.active = !functions.length;
    this.functions.ShowData(functions);
  }

  protected override onDestroy(): void {
    App.EventManager.emitEvent(GameEvent.EMBLEM_UNLOCK);
    // Rewards still gathered and claims still counted are discarded with the window, so they don't
    // turn up in a later one.
    EmblemMgr.instance().dropAwards();
  }
}
