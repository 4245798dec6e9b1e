import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { tween } from '../../engine/tween/Tween';
import { CameraController } from '../camera/CameraController';
import type { Unit } from '../unit/base/Unit';
import { NpcManager } from '../unit/npc/NpcManager';
import { QiPaoType } from '../unit/PlayerType';
import { VoMonster } from '../unit/VoMonster';
import { MapAreaType } from './MapDefine';
import { MapUnitBase } from './MapUnitBase';

const STATIC_OBJECT = 18;
const FALL_SECONDS = 0.4;
const FALL_HEIGHT = 500;

/** A scene that the player walks in. */
export class WorldMap extends MapUnitBase {
  /** Chests that have fallen down already. */
  private readonly fallen = new Set<string>();

  constructor() {
    // The first map after the login loads behind the login's own screen.
    super(App.UserController.mapInfo.isWorldMapActive);
  }

  protected override onReady(): void {
    super.onReady();
    const { mapInfo } = App.UserController;
    if (mapInfo.isWorldMapActive) this.awake();
    mapInfo.isWorldMapActive = false;
    App.EventManager.emitEvent(GameEvent.ENTER_WORLD_COMP);
  }

  protected override onHeroInfo(): void {
    super.onHeroInfo();
    void this.factory.createTaskNpc();
    NpcManager.instance.createNpcList(this.sceneId);
  }

  protected override changeZoneStatus(status: MapAreaType | -1, before: MapAreaType | -1): void {
    super.changeZoneStatus(status, before);
    const [safe, outside] = [MapAreaType.SAFE_AREA, MapAreaType.OUTSIDE_AREA];
    if (status === safe && before === outside) this.heroMgr.showQiPao(QiPaoType.EnterSafeZone);
    if (status === outside && before === safe) this.heroMgr.showQiPao(QiPaoType.ExitSafeZone);
  }

  protected override addUnitAfter(unit: Unit): void {
    super.addUnitAfter(unit);
    const { data } = unit;
    if (!(data instanceof VoMonster) || data.cfgMonster?.race !== STATIC_OBJECT || this.fallen.has(data.handler))
      return;
    this.fallen.add(data.handler);
    const { y } = unit.node;
    unit.node.y += FALL_HEIGHT;
    const shake = (): void => CameraController.instance?.shake();
    tween(unit.node).to(FALL_SECONDS, { y }, 'quadIn').call(shake).start();
  }
}
