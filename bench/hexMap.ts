import { App } from '../src/App';
import { assets } from '../src/engine/assets/Assets';
import type { Node } from '../src/engine/node/Node';
import { stage } from '../src/engine/node/Stage';
import type { Screen } from '../src/engine/pixi/Screen';
import { instantiate, type Prefab } from '../src/engine/prefab/prefab';
import { framework } from '../src/framework/Framework';
import { CustomTimeLab } from '../src/game/component/numbers/CustomTimeLab';
import { CampaignMapView } from '../src/game/modules/campaign/view/CampaignMapView';
import { examples } from '../src/game/modules/gallery/openExample';
import { compare } from './measure';

const OPENINGS = 40;
const FRAMES = 6000;
const AT_ONCE = 200;
/** What a quick finger moves in a frame, and the pixels after which it turns back. */
const STEP = 12;
const WAY = 600;

function frame(screen: Screen, seconds = 1 / 60): void {
  framework.execute();
  stage.step(seconds);
  screen.draw();
}
function openMap(prefab: Prefab): Node {
  const page = App.gameScene!.topUILayer.addChild(instantiate(prefab));
  for (const seconds of [0, 1 / 60, 0.1, 0.1, 0.1]) {
    framework.execute();
    stage.step(seconds);
  }
  return page;
}

/** How much longer the map of the war takes to open than the bag, and a frame in which it is dragged than one at rest. */
export async function hexMap(screen: Screen, openBag: () => Node): Promise<Record<'hex-open' | 'hex-drag', number>> {
  examples['ui/campaign/CampaignMainView']!();
  const prefab = await assets.load('prefab', 'ui/campaign/campaignPage');
  const shown = openMap(prefab);
  for (let i = 0; i < 100; i++) {
    frame(screen);
    await new Promise((resolve) => setTimeout(resolve, 5)); // its pictures arrive
  }
  // Where nothing moves, nothing is drawn. Both sides have to be.
  const time = shown.getComponentInChildren(CustomTimeLab)!.node;
  const rest = (): void => {
    time.x = 1 - time.x;
    frame(screen);
  };
  let moves = 0;
  const { touches } = stage;
  touches.send('start', 1, 700, 400);
  const drag = compare(
    screen.renderer,
    FRAMES,
    rest,
    () => {
      const way = (moves++ * STEP) % (2 * WAY);
      touches.send('move', 1, 400 + Math.min(way, 2 * WAY - way), 400);
      rest();
    },
    undefined,
    AT_ONCE,
  );
  if (!shown.getComponentInChildren(CampaignMapView)!.scroll.isScrolling) throw new Error('Nothing is dragged.');
  touches.send('end', 1, 700, 400);

  const opened: Node[] = [];
  const open = (make: () => Node) => (): void => {
    opened.push(make());
    screen.draw();
  };
  const opening = compare(
    screen.renderer,
    OPENINGS,
    open(openBag),
    open(() => openMap(prefab)),
    () => {
      for (const node of opened.splice(0)) node.destroy();
      frame(screen, 0);
    },
  );
  shown.destroy();
  return { 'hex-open': opening, 'hex-drag': drag };
}
