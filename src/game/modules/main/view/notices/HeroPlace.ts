import type { Box } from '../../../../../engine/node/space';
import { CameraController } from '../../../../camera/CameraController';
import { StandsOnTop, TopPlaces } from '../../../../component/base/TopPlaces';
import { MapManager } from '../../../../map/MapManager';

const NOWHERE: Box = { x: 0, y: 0, width: 0, height: 0 };
/** To either hand, and from his head to the top of what stands over it. */
const HAND = 70;
const NAME = 29;
/** So often it's looked where he is. */
const AGAIN = 1;

/** The player's hero where he is seen: in the middle, but at the edge of a land. */
export class HeroPlace extends StandsOnTop {
  private last = NOWHERE;

  protected override start(): void {
    this.schedule(() => {
      const { last, box } = this;
      this.last = box;
      if (Math.abs(box.x - last.x) + Math.abs(box.y - last.y) > 1) TopPlaces.instance.change();
    }, AGAIN);
  }

  override get box(): Box {
    const hero = MapManager.curMap?.mainPlayer;
    const camera = CameraController.instance;
    if (!hero?.isValidUnit() || !camera) return NOWHERE;
    const { position } = hero;
    const { x, y } = camera.restPlace(position);
    const head = camera.restPlace({ x: position.x, y: position.y + hero.getBodyHeight() });
    // From further away his name is as large as before.
    return { x: x - HAND, y, width: 2 * HAND, height: head.y - y + NAME / camera.zoomRatio };
  }
}
