import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { placeOf, wayOf } from '../../task/model/goOn';
import { findStep } from '../../task/model/story';
import { CELL } from './goTo';

/** Where the main story goes on, if that is on this map. */
export function findGoal(): Point | null {
  const step = findStep();
  const point = step && !step.gate ? placeOf(wayOf(step)) : null;
  if (point?.scene_id !== MapManager.curMapId) return null;
  return { x: point.x * CELL, y: (point.y + 0.5) * CELL };
}
