/*
 * Plays two animations in a row while the map is paused, and moves the camera from near to far.
 * The end of the first starts the second, and the end of the second closes the view. Resuming the
 * map is left to onDestroy, so it happens however the view ends.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Animation } from '../../../../engine/components/Animation';
import { framework } from '../../../../framework/Framework';
import { SoundId, SoundType } from '../../../../manager/sound/SoundId';
import { CameraController } from '../../../camera/CameraController';
import { PlainView } from '../../../component/base/BaseView';
import { UserController } from '../../../control/UserController';
import { MapManager } from '../../../map/MapManager';

const SOUND_DELAY = 1000;
const ZOOM_DELAY = 200;
const SLOWLY = 0.2;
const NEAR = 1.2;
const FAR = 0.85;

/** The opening of a new game: a story in the dark, then the world lights up. Nobody moves and nobody is seen meanwhile. */
export class GmaeOpen extends PlainView {
  anim1!: Animation;
  anim2!: Animation;

  protected override onLoad(): void {
    const camera = CameraController.instance;
    camera?.setSpeedZoomRatio(SLOWLY);
    camera?.setZoomToValue(NEAR);
    MapManager.curMap?.pause();
    this.anim1.node.on('animationFinished', this.lightUp, this);
    this.anim2.node.on('animationFinished', this.finish, this);
    // Stays off until lightUp, which switches it on before playing it.
    this.anim2.node.active = false;
    this.anim1.play('open1');
    framework.timer.once(SOUND_DELAY, this, () => App.SoundManager.playEffect(SoundId.GAMEOPEN, SoundType.COMMON));
  }

  private lightUp(): void {
    // Sent with false when the dark part ends, and with true from onDestroy, so listeners can tell
    // the two moments apart.
    App.EventManager.emitEvent(GameEvent.OPEN_GAME_END_CREATROLE, false);
    this.anim1.node.active = false;
    this.anim2.node.active = true;
    this.anim2.play('open2');
    // The camera is fetched anew after the 200 ms, as it may be another one or none by then.
    framework.timer.once(ZOOM_DELAY, this, () => CameraController.instance?.setZoomToValue(FAR));
  }

  private finish(): void {
    UserController.getInstance().userInfo.isFirstPlayGame = true;
    this.close();
  }

  /** Also when it's cut short, the world goes on. */
  protected override onDestroy(): void {
    MapManager.curMap?.resume();
    App.EventManager.emitEvent(GameEvent.OPEN_GAME_END_CREATROLE, true);
  }
}
