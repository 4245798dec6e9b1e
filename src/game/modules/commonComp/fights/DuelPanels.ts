import { App } from '../../../../App';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Node } from '../../../../engine/node/Node';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { MapManager } from '../../../map/MapManager';
import type { Duel } from './Duel';

/** What can't be used here would only be in the way. */
const NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: false },
  { nodePath: 'activityCom', active: false },
  { nodePath: 'top', active: false },
  { nodePath: 'darkBg', active: true },
];

/** The main screen while the player's hero fights another one. He does it by himself. */
export abstract class DuelPanels extends BaseCom {
  /** Gone as soon as it is decided. */
  info!: Node;
  duel!: Duel;
  quitBtn!: UIButton;
  background!: UIButton;
  protected readonly busyTip: Markup = markup`竞技场战斗中，不能操作`;

  /** What the server has told of it: the attack of the other one, and the seconds that are left. */
  protected abstract get fight(): { readonly attack: number; readonly lastTime: number };
  protected abstract giveUp(): void;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    this.listen(GameEvent.ADD_UNIT, (unit) => !unit.isDie() && !unit.isMainPlayer() && this.showFighters());
    this.listen(dynEvent(GameEvent.ACMODEL_PROP, Prop.CREATURE_HP), () => this.duel.showHealth(this.fighters));
    this.quitBtn.setOnClick(() => this.giveUp(), this);
    this.background.setOnClick(() => App.showTip(this.busyTip), this);
  }

  override onEnterScene(): void {
    super.onEnterScene();
    App.EventManager.emitEvent(GameEvent.HIDE_TARGET_NODE);
    this.showInfo();
  }

  private get fighters(): readonly (ActorPropertyModel | null)[] {
    return [App.acModel, MapManager.curMap?.getOtherPlayerList()[0]?.data.acModel ?? null];
  }

  protected showInfo(): void {
    this.duel.time.startMs(this.fight.lastTime * 1000);
    this.showFighters();
  }
  private showFighters(): void {
    const { fighters } = this;
    fighters[1]?.setPropValue(Prop.CREATURE_ATTACK, this.fight.attack);
    this.duel.show(fighters);
  }
  protected finish(): void {
    this.duel.time.stop();
    this.info.active = false;
  }
}
