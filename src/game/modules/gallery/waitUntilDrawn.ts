import { assets } from '../../../engine/assets/Assets';
import type { Node } from '../../../engine/node/Node';
import { stage } from '../../../engine/node/Stage';
import { unread } from '../../../engine/parts/font';

/** Seconds of the game, however slowly the page draws it. */
const STILL = 1;
/** Some screens never rest, though they have all that they need. */
const LONGEST = 5;

const nextFrame = async (): Promise<void> => {
  for (const before = stage.frames; stage.frames === before; ) await new Promise((resolve) => setTimeout(resolve, 4));
};

const countSeen = ({ active, opacity, children }: Node): number =>
  active && opacity ? children.reduce((sum, child) => sum + countSeen(child), 1) : 0;

/** For pictures: all has come, its letters are drawn, lists are full, and for a moment nothing has appeared or gone. */
export async function waitUntilDrawn(): Promise<void> {
  let seen = 0;
  let still = 0;
  for (let passed = 0; still < STILL && passed < LONGEST; ) {
    await nextFrame();
    const before = seen;
    seen = countSeen(stage.root);
    const lacks = assets.isLoading || unread.size > 0;
    still = lacks || seen !== before ? 0 : still + stage.dt;
    if (!lacks) passed += stage.dt;
  }
}
