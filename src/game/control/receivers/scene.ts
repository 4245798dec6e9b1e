import { App } from '../../../App';
import { framework } from '../../../framework/Framework';
import { TimingType } from '../../../sdk/TimingType';
import { CameraController } from '../../camera/CameraController';
import { MapManager } from '../../map/MapManager';
import type { Receivers } from '../../net/protocol/BaseProtocol';
import { Bundles } from '../../utils/Bundles';

const ARRIVAL = `${Bundles.TRANSFER}transferEff2`;
/** On another map the screen that covers it has to go first. */
const ARRIVAL_DELAY = 1500;
const NOWHERE = -1;

/** A light around somebody who has come by a teleport. */
function showArrival(): void {
  if (!MapManager.isTransfer) return;
  MapManager.isTransfer = false;
  MapManager.curMap?.mainPlayer?.playTransferSpine(ARRIVAL, 'transfer_node3');
}

/** The server has put the player somewhere: into another scene, or elsewhere in this one. */
export const receiveScene = (): Receivers<0> => ({
  s_actor_enter_scene_13({ sid, fid, px, py }) {
    const maps = MapManager.instance;
    const place = { x: px, y: py };
    const isSame = maps.oldSceneId !== NOWHERE && maps.oldSceneId === sid && maps.oldFbId === fid;
    if (maps.oldFbId === NOWHERE) App.SdkManger.trackEvent(TimingType.REQ_SOCKET_LOGIN_SUCESS);
    maps.oldSceneId = sid;
    maps.oldFbId = fid;
    if (!isSame) {
      MapManager.enterMap(fid, sid, place);
      framework.timer.once(ARRIVAL_DELAY, maps, showArrival);
      return;
    }
    const map = MapManager.curMap;
    if (map && MapManager.isMapLoading()) map.bornPoint = place;
    map?.mainPlayer?.stopMove(true);
    map?.mainPlayer?.setPosition(place);
    CameraController.instance?.setViewToPoint(px, py);
    showArrival();
  },
});
