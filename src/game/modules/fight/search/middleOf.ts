import type { Point } from '../../../../engine/node/space';
import type { Unit } from '../../../unit/base/Unit';

/** Half way up its body. */
export const middleOf = (unit: Unit): Point => ({ x: unit.node.x, y: unit.node.y + unit.getBodyHeight() / 2 });
