/*
 * Applies the server's movement messages to units on the current map, found by their handle as
 * text. Walks and flashes of others become a target, a speed and a time of arrival on the server's
 * clock. The player's own unit ignores walks and turns sent for it, but follows when the server
 * flashes it, places it or refuses its move. Without a map nothing is moved.
 */
import type { Int64 } from '#proto';
import { App } from '../../../App';
import type { Point } from '../../../engine/node/space';
import { MapManager } from '../../map/MapManager';
import type { KeepMessage, Receivers } from '../../net/protocol/BaseProtocol';
import type { Unit } from '../../unit/base/Unit';
import { fight } from '../../unit/fight/fight';
import { Int64Utils } from '../../utils/Int64Utils';
import { MathUtils } from '../../utils/MathUtils';

/** Puts a unit somewhere. The player's own doesn't walk back to where he was going. */
function place(unit: Unit, point: Point): void {
  unit.setPosition(point);
  if (unit.isMainPlayer()) MapManager.curMap?.mainPlayer?.movementController.resetToIdle();
}

const unitOf = (handle: Int64): Unit | null =>
  MapManager.curMap?.getEntityByHandle(Int64Utils.longToString(handle)) ?? null;

export const keepMovement: KeepMessage = (subCmdId, message) => MapManager.holdBack(1, subCmdId, message);

/** Where others go, and where the server has the player if it doesn't agree with him. */
export const receiveMovement = (): Receivers<1> => ({
  s_entity_move_1({ handle, cur_x, cur_y, dest_x, dest_y, dest_tick }) {
    const unit = unitOf(handle);
    // The unit isn't on the map, so just its destination is handed on, under its handle.
    if (!unit) return MapManager.curMap?.moveRecord(Int64Utils.longToString(handle), { x: dest_x, y: dest_y });
    if (unit.isMainPlayer() || unit.isDie()) return;
    // dest_tick is a duration in milliseconds: 300 pixels with a dest_tick of 1500 make a speed of
    // 200 a second. Added to the server's time, it gives the moment of arrival.
    const speed = Math.hypot(dest_x - cur_x, dest_y - cur_y) / (dest_tick / 1000);
    unit.setServerMoveTarget({ x: dest_x, y: dest_y }, speed, App.TimeManager.serverTimeMs + dest_tick);
  },

  s_entity_set_dir_2({ handle, dir }) {
    const unit = unitOf(handle);
    // A turn that comes while the unit follows a server target is dropped.
    if (!unit || unit.isMainPlayer() || unit.isServerMoving()) return;
    const { x, y } = MathUtils.angleCWToVector(dir);
    unit.direction = MathUtils.get2DDirection(x, y);
  },

  s_entity_flash_3({ handle, x, y, time }) {
    const unit = unitOf(handle);
    if (!unit) return;
    const target = { x, y };
    // Measured before the unit moves, since the speed depends on it: 400 pixels in 200 ms make
    // 2000 a second.
    const distance = Math.hypot(x - unit.node.x, y - unit.node.y);
    if (unit.isMainPlayer()) return fight.effects.setRoleFlash(unit, target, time, distance);
    // The walk under way ends before the flash sets its own target.
    unit.stopServerMovement();
    unit.setServerMoveTarget(target, distance / (time / 1000), App.TimeManager.serverTimeMs + time);
  },

  s_sync_entity_postion_4({ handle, cur_x, cur_y }) {
    const unit = unitOf(handle);
    if (!unit) return;
    // While the player's unit is an attachment it stays where it is, but the reborn position below
    // is noted all the same.
    if (!(unit.isMainPlayer() && unit.data.isAttachment)) place(unit, { x: cur_x, y: cur_y });
    unit.data.rebornPosX = cur_x;
    unit.data.rebornPosY = cur_y;
  },

  s_actor_move_fail_5({ srv_x, srv_y }) {
    const player = MapManager.curMap?.mainPlayer;
    player?.setPosition({ x: srv_x, y: srv_y });
    player?.stopMove(true);
  },
});
