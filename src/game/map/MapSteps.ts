/*
 * Does, on each update, the work that depends on where the main player is: it compares the kind of
 * area under him with the last one, refreshes the quadtree, carries him along with his host,
 * renews the target lock and updates the drops. A change of area goes out as an event and is kept
 * in isInSafeArea. The region check isn't part of the update; it has to be called separately, and
 * it turns the region under the player into a camera zoom.
 */
import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { CFGGlobalDefine } from '../../config/newCfg/core/CFGGlobalDefine';
import { CFG_SceneAreaEx } from '../../config/newCfg/world/CFG_SceneAreaEx';
import type { Point } from '../../engine/node/space';
import { CameraController } from '../camera/CameraController';
import type { Unit } from '../unit/base/Unit';
import { fight } from '../unit/fight/fight';
import { MapAreaType } from './MapDefine';
import { MapSearch } from './MapSearch';
import { QuadtreeManager } from './quadtree/QuadtreeManager';
import { MapRoadUtils } from './road/MapRoadUtils';

/**
 * Stands in when the configured distance is missing, not a number, or 0.
 */
const LOCK_DISTANCE = 1000;

/** What the player's steps set off. */
export abstract class MapSteps extends MapSearch {
  isInSafeArea = false;
  /** The cell on which the kind of area has last changed. */
  private lastMainPlayerRoadPoint: Point | null = null;
  private _curRegionId = 0;
  /** What stands on the map is looked at again, even if the camera stands still. */
  protected cameraViewPortUpdateFlag = false;

  get curRegionId(): number {
    return this._curRegionId;
  }

  override update(dt: number): void {
    super.update(dt);
    this.checkZone();
    // The flag is handed over and then lowered, so one request forces one look and not one in each
    // update.
    QuadtreeManager.instance.update(this.cameraViewPort, this.cameraViewPortUpdateFlag);
    this.cameraViewPortUpdateFlag = false;
    const player = this.mainPlayer;
    if (player) this.followHost(player);
    if (player && !player.isDie()) {
      const distance = Number(CFGGlobalDefine.getByKey('lock_target_max_distance')) || LOCK_DISTANCE;
      fight.lock.updateLockTargetState(player, distance);
    }
    this.drops.update(player);
  }

  /** Who dwells in another goes where that one goes. */
  private followHost(player: Unit): void {
    const { isAttachment, attachmentData } = player.data;
    const host = isAttachment ? this.getEntityByHandle(attachmentData.handler ?? '') : null;
    // If the host is gone, invalid or dead, the player stays where he is.
    if (host?.isValidUnit() && !host.isDie()) player.setPosition(host.position);
  }

  /** Compares with the place of the last change, and not with the last step: areas may change under the player's feet. */
  private checkZone(): void {
    const { data, mainPlayer: player, lastMainPlayerRoadPoint: last } = this;
    if (!player?.isValidUnit() || !data) return;
    const cell = MapRoadUtils.instance.getWorldPointByPixel(player.node.x, player.node.y);
    if (last?.x === cell.x && last.y === cell.y) return;
    const status = data.getMapAreaStatusByWorldPoint(cell.x, cell.y);
    // Both kinds are read from the areas as they are now. Before the first change there is no last
    // cell and -1 stands for its kind, so the first kind found is reported.
    if (status === (last ? data.getMapAreaStatusByWorldPoint(last.x, last.y) : -1)) return;
    this.lastMainPlayerRoadPoint = cell;
    this.changeZoneStatus(status);
  }

  protected changeZoneStatus(status: MapAreaType | -1): void {
    // Other kinds send no event, but they still end the stay in the safe area.
    if (status === MapAreaType.SAFE_AREA) App.EventManager.emitEvent(GameEvent.ENTER_AREA_SAFE);
    else if (status === MapAreaType.OUTSIDE_AREA) App.EventManager.emitEvent(GameEvent.ENTER_AREA_OUTSIDE);
    this.isInSafeArea = status === MapAreaType.SAFE_AREA;
  }

  /**
   * Looks at the cell under the given unit, whoever it is; isInSafeArea speaks of the main player
   * alone.
   */
  getEntityIsInSafeArea(unit: Unit): boolean {
    if (!unit.isValidUnit()) return false;
    const { x, y } = MapRoadUtils.instance.getWorldPointByPixel(unit.node.x, unit.node.y);
    return this.data?.getMapAreaStatusByWorldPoint(x, y) === MapAreaType.SAFE_AREA;
  }

  /** Each region says how near the camera is. */
  protected checkInRegion(): void {
    const player = this.mainPlayer;
    if (!player?.isValidUnit() || !this.data) return;
    const region = this.data.getBossGridListByWorldPoint(player.node.x, player.node.y);
    if (region === this._curRegionId) return;
    // Remembered before the zoom is looked up, so a region without a row, or with a vision of 0,
    // sets the normal zoom once and not at each check.
    this._curRegionId = region;
    const vision = CFG_SceneAreaEx.getArea(this.config?.area_id ?? 0, region)?.vision;
    if (vision) CameraController.instance?.setZoomToValue(vision);
    else CameraController.instance?.setZoomToNormal();
  }

  protected override clearMapData(): void {
    super.clearMapData();
    // If the old cell were kept, a new map entered on the same coordinates would look like no
    // change, and its area wouldn't be reported.
    this.lastMainPlayerRoadPoint = null;
  }
}
