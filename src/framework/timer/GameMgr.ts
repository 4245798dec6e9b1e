// The game doesn't use this: nothing changes how fast it runs.

import type { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';

/** Lets the whole game run faster or slower. */
export class GameMgr {
  constructor(readonly root: Node) {}

  /** For all later frames. There is one scale, whoever sets it. */
  setTimeScale(scale: number): void {
    stage.timeScale = scale;
  }
}
