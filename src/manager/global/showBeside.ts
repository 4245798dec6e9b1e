import { App } from '../../App';
import type { ViewData } from '../../config/ViewConst';
import type { Node } from '../../engine/node/Node';
import { type Point, toWorld } from '../../engine/node/space';
import type { Arguments } from '../views/ViewManager';

/** From the middle of the thing: a finger on it hides nothing of the tip. */
export const TIP_MARGIN = 74;

interface Place {
  readonly margin: number;
  readonly position: Point;
}
type Tip = { [Path in keyof ViewData]: ViewData[Path] extends Place ? Path : never }[keyof ViewData];

/** Opens a tip beside the node that it tells about, over everything else. */
export function showBeside<Path extends Tip>(
  node: Node,
  path: Path,
  data: Omit<ViewData[Path], keyof Place>,
  margin = TIP_MARGIN,
): void {
  const tip = { ...data, margin, position: toWorld(node, { x: 0, y: 0 }) };
  const above = { layer: App.gameScene?.tipsContiner };
  App.ViewManager.show(path, ...([tip, above] as unknown as Arguments<Path>));
}
