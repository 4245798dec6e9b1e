import { CFG_Function, CFG_Teleport } from '../../../../config/autoCFG/ConfigInterface';
import type { Point } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import { wayOf } from '../../task/model/goOn';
import { findStep } from '../../task/model/story';
import { CELL } from './goTo';

const WAY = /^@@tpFunc,(\d+)/;

/** Where the main story goes on, if that is on this map. */
export function findGoal(): Point | null {
  const step = findStep();
  const way = step && !step.gate && CFG_Function.getOrNull(wayOf(step))?.func;
  const point = CFG_Teleport.getOrNull(Number(way && WAY.exec(way)?.[1]));
  if (point?.scene_id !== MapManager.curMapId) return null;
  return { x: point.x * CELL, y: (point.y + 0.5) * CELL };
}
