/*
 * Keeps the list of bosses on the main screen of a planet's scenes, and leads the player to the
 * one he taps. The rows come from `ElementBossMgr`, which is updated before its event is emitted,
 * so `showBosses` just reads them anew. The subclasses add their own parts and call `super.initUI`
 * first.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { UIButton } from '../../../component/buttons/UIButton';
import { MapManager } from '../../../map/MapManager';
import { CELL, rideTo } from '../../../map/teleport';
import { ElementBoss105 } from '../../../net/protocol/ElementBoss105';
import { BossSysMgr } from '../../bossSys/model/BossSysMgr';
import { BOSS_NODES } from '../../bossSys/model/bossNodes';
import { type ElementBossInfo, ElementBossMgr, invadersOf } from '../model/ElementBossMgr';

const manager = ElementBossMgr.instance;

/** The main screen on a planet: how its bosses fare. A tap on one leads to him. */
export abstract class ElementalFight extends BaseCom {
  list!: VirtualViewList<ElementBossInfo>;
  quitBtn!: UIButton;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return BOSS_NODES;
  }

  override initUI(): void {
    this.quitBtn.setOnClick(() => ElementBoss105.requestGoOutScence(), this);
    this.list.itemClickEvents = [(_, __, ___, boss) => boss && this.walkTo(boss)];
    // A new day also redraws, because the refresh text of a dead boss depends on the hour and may
    // name tomorrow.
    this.redrawOn([GameEvent.ELEMENTALBOSSINFO_CHANGE, GameEvent.CROSS_DAY], this.showBosses);
  }
  override onEnterScene(): void {
    super.onEnterScene();
    this.showBosses();
  }

  private showBosses(): void {
    this.list.ShowData(manager.getMapMonInfos(), { of: this });
  }

  private walkTo({ bossId, isBigMap }: ElementBossInfo): void {
    if (isBigMap) {
      // On the great ground the place comes from the config, in cells; `CELL` turns it into map
      // units.
      const [x, y] = invadersOf(manager.getTheme()).find(({ id }) => id === bossId)?.pos ?? [0, 0];
      return rideTo({ x: x * CELL, y: y * CELL }, 'hunt');
    }
    // On a layer the place comes from the known bosses of the current map. If he isn't among them,
    // the tap does nothing.
    const boss = BossSysMgr.instance.getBossPosByBossIdAndSceneId(bossId, MapManager.curMapId);
    if (boss) rideTo({ x: boss.bossPosX * CELL, y: boss.bossPosY * CELL }, 'hunt');
  }
}
