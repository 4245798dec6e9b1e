import { gameProto } from '#proto';
import { App } from '../../App';
import { UnitAnim } from '../../config/GameDefine';
import { GameEvent } from '../../config/GameEvent';
import type { Point } from '../../engine/node/space';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';
import { CameraController } from '../camera/CameraController';
import type { Unit } from '../unit/base/Unit';
import { NpcManager } from '../unit/npc/NpcManager';
import { QiPaoType } from '../unit/PlayerType';
import type { VoEntity } from '../unit/VoEntity';
import { VoMonster } from '../unit/VoMonster';
import { Bundles } from '../utils/Bundles';
import { SpineUtils } from '../utils/SpineUtils';
import { EntityManager } from './EntityManager';
import { MapAreaType } from './MapDefine';
import { MapManager } from './MapManager';
import { MapUnitBase } from './MapUnitBase';

const { enStaticObject } = gameProto.enum_def.EntityType;
const FALL = `${Bundles.EFFECT}falldown/falldownAni`;
const FALL_CLIP = 'fx_idle3';
/** Nobody stays hidden for longer, whatever becomes of the light that hides him. */
const FALL_AT_MOST = 3000;

/**
 * A scene that the player walks in. Each of its layers is one idea: the ground and how it's loaded (`MapBase`), units from
 * records (`MapEntities`), who is there (`MapUnits`), questions about them (`MapSearch`), what steps set off (`MapSteps`), and
 * how a visit begins and ends (`MapUnitBase`).
 */
export class WorldMap extends MapUnitBase {
  /** The first map after the login loads behind the login's own screen. */
  protected override isAwake = App.UserController.mapInfo.isWorldMapActive;
  /** Who has fallen from the sky already. */
  private readonly monsterSpecialEffShowed = new Set<string>();
  private lastZone: MapAreaType | -1 | null = null;

  // Beginning

  override loadMap(): void {
    if (this.isAwake) this._loadMap();
    else super.loadMap();
  }

  protected override initMap(): void {
    super.initMap();
    this.runAfterHeroInfo(() => {
      void this.createTaskNpc();
      NpcManager.instance.createNpcList(this.sceneId);
    });
    App.UserController.mapInfo.isWorldMapActive = false;
  }

  protected override onDecodeComplete(): void {
    super.onDecodeComplete();
    App.EventManager.emitEvent(GameEvent.ENTER_WORLD_COMP);
  }

  override getSpawnPoint(): Point {
    const gate = this.crossFlag === -1 ? null : this.data!.find('teleport', this.crossFlag);
    return gate ?? this.data!.spawnPoint;
  }
  override getRebornPoint(): Point {
    return this.data!.spawnPoint;
  }

  /** The player enters anew where he stands, and meets everybody anew. */
  reconnect(): void {
    const place = this.mainPlayer?.isValidUnit() ? this.mainPlayer.position : this.guardCenterPos;
    EntityManager.instance.clear();
    MapManager.enterMap(this.fbId, this.sceneId, place ?? this.getSpawnPoint());
  }

  // What happens on it

  protected override changeZoneStatus(status: MapAreaType | -1): void {
    super.changeZoneStatus(status);
    const { SAFE_AREA, OUTSIDE_AREA } = MapAreaType;
    if (status === SAFE_AREA && this.lastZone === OUTSIDE_AREA) this.heroMgr.showQiPao(QiPaoType.EnterSafeZone);
    if (status === OUTSIDE_AREA && this.lastZone === SAFE_AREA) this.heroMgr.showQiPao(QiPaoType.ExitSafeZone);
    this.lastZone = status;
    Logger.log('切换区域状态-------', this.isInSafeArea);
  }

  protected override addUnitAfter(unit: Unit, record: VoEntity): void {
    super.addUnitAfter(unit, record);
    const { handler } = record;
    if (!unit.isValidUnit() || unit.isDie() || this.monsterSpecialEffShowed.has(handler)) return;
    if (!(record instanceof VoMonster) || record.cfgMonster?.race !== enStaticObject) return;
    this.monsterSpecialEffShowed.add(handler);
    this.letFall(unit);
  }

  /** A light comes down, and there it stands. */
  private letFall(unit: Unit): void {
    unit.node.active = false;
    const land = (): void => {
      framework.timer.clear(this, land);
      if (!unit.isValidUnit() || unit.node.active) return;
      unit.node.active = true;
      framework.timer.frameOnce(1, this, () => unit.isValidUnit() && unit.playAnim(UnitAnim.idle, true), null, false);
      CameraController.instance?.shake();
    };
    framework.timer.once(FALL_AT_MOST, this, land);
    const options = { onComplete: land };
    SpineUtils.loadAndPlaySpineAni(FALL, this.skillTopLayer, unit.position, FALL_CLIP, options).catch(land);
  }
}
