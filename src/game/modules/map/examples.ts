/*
 * Supplies sample data with which the views of the map module can be shown on their own. Most
 * entries just return what their view is opened with, two of them after a call to hold. The
 * detailed map needs a land behind it, so showLand sets up bosses and map data, enters the map and
 * opens the view once loading is complete.
 */
import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { CFG_BossInfo } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import { MapEvent } from '../../../config/MapEvent';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { assets } from '../../../engine/assets/Assets';
import { hold } from '../../component/examples';
import { MapManager } from '../../map/MapManager';
import { BossPos } from '../bossSys/model/BossPos';
import { BossSysMgr } from '../bossSys/model/BossSysMgr';

const TOAD = 10_051;
const FOREST = 2;
const MAPS = 'config/map';

/** The map shows the land that lies behind it, and goes with it. One of its bosses is down. */
async function showLand(): Promise<void> {
  const bosses = CFG_BossInfo.getList().filter(({ scene }) => scene.includes(FOREST));
  // Bosses are spread out diagonally: the first stands at 26, 34 and the second at 37, 44. The
  // last argument is 0 for the first and 761 for those after it.
  for (const [i, { mid }] of bosses.entries())
    BossSysMgr.instance.setBossPos(`${mid}`, new BossPos(mid, FOREST, 26 + 11 * i, 34 + 10 * i, i && 761));
  App.ResManager.addArchive('map', await assets.load('bytes', MAPS, AppConfig.mainResBundle));
  assets.release('bytes', MAPS, AppConfig.mainResBundle);
  // Serves as the owner of both listeners, so that one targetOff removes them together. They're
  // added before enterMap, so that the end of loading can't be missed.
  const land = {};
  App.EventManager.addEventListener(
    MapEvent.LOAD_MAP_COMPLETE,
    () => App.ViewManager.show(ViewId.MINIMAP_DETAILS),
    land,
  );
  App.EventManager.addEventListener(
    GameEvent.VIEW_CLOSE,
    () => {
      App.EventManager.targetOff(land);
      MapManager.closeCurrMap();
      App.SoundManager.stopBG();
    },
    land,
  );
  MapManager.enterMap(0, FOREST, { x: 2000, y: 1900 });
}

export const examples: Examples = {
  [ViewId.BOSS_READY_VIEW]: () => {
    hold(ViewId.BOSS_READY_VIEW);
    return { bossId: TOAD };
  },
  [ViewId.LOADING_HEIMU]: () => {
    hold(ViewId.LOADING_HEIMU);
    return undefined;
  },
  // From the snow one reaches the first three lands.
  [ViewId.TRANSFER_VIEW]: () => [4, 1, 2, 3],
  [ViewId.MINIMAP_DETAILS]: () => {
    // Not awaited: null is returned at once, and showLand opens the view itself later.
    void showLand();
    return null;
  },
};
