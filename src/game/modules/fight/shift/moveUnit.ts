import type { Point } from '../../../../engine/node/space';
import { Logger } from '../../../../framework/log/Logger';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import type { Unit } from '../../../unit/base/Unit';
import { MathUtils } from '../../../utils/MathUtils';
import { type EffectDash, EffectMove, EffectPushBack } from '../report/ISkillReport';
import { RoleDashComp } from './RoleDashComp';
import { RolePushBackComp } from './RoleFlashComp';
import { RoleMoveComp } from './RoleMoveComp';
import type { RoleShiftComp } from './RoleShiftComp';

const ARRIVED = 2;

/** Lets a blow or a rush carry a unit away. */
export function moveUnit(
  unit: Unit,
  effect: EffectDash | EffectPushBack,
  onOver: (end?: Point) => void,
): RoleShiftComp {
  const { time, dir } = effect;
  if (effect instanceof EffectPushBack) {
    const running = unit.node.getComponent(RolePushBackComp);
    if (running) Logger.error('已经存在击退组件');
    return Object.assign(running ?? unit.node.addComponent(RolePushBackComp), {
      time,
      dir,
      v: effect.v,
      callback: onOver,
    });
  }
  const move = unit.node.addComponent(effect instanceof EffectMove ? RoleMoveComp : RoleDashComp);
  const { v0: v, targetDistance, targetPos } = effect;
  Object.assign(move, { time, dir, v, targetDistance, targetPos, callback: onOver });
  if (targetPos && unit.isMainPlayer()) tellServer(unit as MyPlayer, targetPos);
  return move;
}

/** A rush is one line for the server, however many steps it has here. */
function tellServer(hero: MyPlayer, end: Point): void {
  hero.movementController.nextTarget = end;
  hero.sendMovementSync();
}

/** The player's hero stands where the server expects him, and may go on. */
export function completeMoveAt(unit: Unit, end: Point): void {
  if (MathUtils.getDistance(unit.position, end) <= ARRIVED) (unit as MyPlayer).movementController.completeMovement();
}
