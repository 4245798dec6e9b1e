/*
 * Turns a unit, an aim and a time into a record of direction, distance and speed. Dashes, moves,
 * pushes and flashes are only described here, and the unit stays where it is until somebody plays
 * the record. `floatAir` is different: it puts its component on the node straight away. Times are
 * in milliseconds and speeds in pixels a second.
 */
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { isUnit } from '../../../unit/base/IUnit';
import type { Unit } from '../../../unit/base/Unit';
import { FightLogger } from '../../../unit/fight/FightLogger';
import { type Aim, EffectDash, EffectFlash, EffectMove, EffectPushBack } from '../report/ISkillReport';
import { RoleFloatAirComp } from './RoleFloatAirComp';

/**
 * A unit as aim gives its position at this moment; the record doesn't follow it afterwards.
 */
const placeOf = (aim: Aim): Point => (isUnit(aim) ? aim.position : aim);
/** No time at all is no speed: the unit is at its goal at once. */
const speed = (distance: number, time: number): number => (time > 0 ? (distance * 1000) / time : 0);

/**
 * Splits the way into a direction of length 1 and a length: from (0, 0) to (30, 40) it is (0.6,
 * 0.8) and 50. When both places are the same the direction is zero, which avoids dividing by 0.
 */
function way(from: Point, to: Point): { readonly dir: Point; readonly length: number } {
  const [x, y] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(x, y);
  return { dir: length ? { x: x / length, y: y / length } : { x: 0, y: 0 }, length };
}

/** Works out how a unit is moved. Whoever shows the blow moves it. */
export class RoleShifting {
  static dash(unit: Unit, end: Aim, time: number): EffectDash {
    FightLogger.log(() => `完成，冲刺开始：开始位置：${text(unit.position)}->目标位置：${text(placeOf(end))}`);
    return RoleShifting.aim(new EffectDash(), unit, end, time);
  }
  static move(unit: Unit, end: Aim, time: number): EffectMove {
    return RoleShifting.aim(new EffectMove(), unit, end, time);
  }
  private static aim<Record extends EffectDash>(record: Record, unit: Unit, end: Aim, time: number): Record {
    const { x, y } = placeOf(end);
    const { dir, length } = way(unit.position, { x, y });
    return Object.assign(record, {
      target: unit,
      time,
      dir,
      targetDistance: length,
      targetPos: { x, y },
      v0: speed(length, time),
    });
  }

  /** Away from whoever pushes. */
  static pushBack(unit: Unit, source: Aim, time: number, distance: number): EffectPushBack {
    // From the source to the unit, the reverse of the other movements. If both stand on the same
    // spot the direction is zero and the push moves nobody.
    const { dir } = way(placeOf(source), unit.position);
    return Object.assign(new EffectPushBack(), { target: unit, time, dir, v: speed(distance, time) });
  }

  static flash(unit: Unit, end: Aim, time: number, farthest: number): EffectFlash {
    const from = unit.position;
    const { dir, length } = way(from, placeOf(end));
    // Goal and speed both follow from the shortened distance, so a flash that is cut short still
    // takes the full time.
    const targetDistance = Math.min(length, farthest);
    const targetPos = { x: from.x + dir.x * targetDistance, y: from.y + dir.y * targetDistance };
    const v = speed(targetDistance, time);
    return Object.assign(new EffectFlash(), { target: unit, time, dir, targetDistance, targetPos, v });
  }

  static floatAir(node: Node, time: number, lift = 0): void {
    const flight = node.addComponent(RoleFloatAirComp);
    flight.time = time;
    // A lift is given as a positive number but pulls downwards, hence the minus. Without one the
    // component keeps its own value.
    if (lift) flight.a = -lift;
  }
}

/**
 * May stand below the class, because it is called only when a dash is made, after the module has
 * loaded.
 */
const text = ({ x, y }: Point): string => `(${x}, ${y})`;
