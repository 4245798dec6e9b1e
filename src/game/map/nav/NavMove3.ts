import type { Node } from '../../../engine/node/Node';
import { Logger } from '../../../framework/log/Logger';
import { PathFindingAgent } from '../road/PathFindingAgent';
import type { RoadNode } from '../road/RoadNode';

interface Walker {
  readonly node: Node;
  /** Of the body that must not touch a wall, if it has one. */
  getNavBodySize(): { readonly width: number; readonly height: number } | null;
}

const MOST_STEPS = 3000;

/** Finds the player's way. He walks it himself, as if the joystick pointed from corner to corner. */
export class NavMove3 {
  navTo(unit: Walker, targetX: number, targetY: number, steps = MOST_STEPS): [short: RoadNode[], full: RoadNode[]] {
    Logger.trace('==NavMove3 navTo==', targetX, targetY);
    const { width = 0, height = 0 } = unit.getNavBodySize() ?? {};
    const agent = PathFindingAgent.instance;
    agent.setMaxSeekStep(steps);
    return agent.seekPath2(unit.node.x, unit.node.y, targetX, targetY, 0, width, height);
  }
}
