import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { MAIN_TYPE } from '../../../../config/SceneType';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { FPSCounter } from '../../../../framework/utils/FPSCounter';
import { GameData } from '../../../../manager/GameData';
import { RedPointSystem } from '../../../../manager/redPoint/RedPointDecorator';
import { RedPointManager } from '../../../../manager/redPoint/RedPointManager';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { Store } from '../../../../manager/settings/Store';
import { watchForeground } from '../../../../platform/foreground';
import { CameraController } from '../../../camera/CameraController';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { GameController } from '../../../control/GameController';
import { relive } from '../../../control/relive';
import { UserController } from '../../../control/UserController';
import { MapManager } from '../../../map/MapManager';
import { QuadtreeManager } from '../../../map/quadtree/QuadtreeManager';
import { neighbours } from '../../../neighbours';
import { RandomChatType } from '../../../unit/PlayerType';
import { TimerUtil } from '../../../utils/TimerUtil';
import { releaseHeld, sendFirstRequests } from '../model/enterGame';
import { JoystickController } from './JoystickController';
import { SceneComponents } from './SceneComponents';

const SETTLE_SECONDS = 2;
const GUIDE_MS = 1000;
const LOW_FRAME_RATE = 30;

/**
 * The main screen. The game counts as entered once three things are there, in whatever order they come: the player's
 * settings, the first map with his hero, and this screen.
 */
@RedPointSystem
export class MainUIControler extends BComponent {
  static instance: MainUIControler | null = null;

  UIRoot!: Node;
  /** Panels of the present kind of scene. */
  otherRoot!: Node;
  /** Screens that open among its buttons. */
  mainuiContainer!: Node;
  /** Opens the menu of all functions. */
  btnNav!: UIButton;
  btnFriend!: UIButton;
  btnChat!: UIButton;
  fpsLabel!: Label;
  msLabel!: Label;

  // For testers
  debugNode!: Node;
  btnGM!: UIButton;
  btnGmUp!: UIButton;
  btnGMDown!: UIButton;
  btnGMInfo!: UIButton;

  isEnterGameFinish = false;
  /** Of this screen: moving to another server enters the game again. */
  private isFirstEnter = true;
  private isGameSetReady = false;
  private isLoadMapReady = false;
  private scenes!: SceneComponents;
  private endWatch!: () => void;
  private readonly fpsCounter = new FPSCounter();
  private lastGuideTime = 0;

  protected override onLoad(): void {
    MainUIControler.instance = GameController.instance.mainUIControler = this;
    this.scenes = new SceneComponents(this, this.otherRoot);
    App.LayerManager.windowBackLayer = this.mainuiContainer;
    App.ViewManager.behind.add(this.isShowUINode);
    this.endWatch = watchForeground(
      (detail) => App.EventManager.emitEvent(GameEvent.APP_RESUME, detail),
      (detail) => App.EventManager.emitEvent(GameEvent.APP_PAUSE, detail),
    );
    this.connectButtons();
    this.listen();
    this.onEnterWorldCompHandler();
    // What came before this screen tells of itself.
    this.isGameSetReady = Store.getItemServer(Store.GAME_SET) === 1;
    this.isLoadMapReady ||= App.isLoadMapFinish && !App.LayerManager.cover;
    this.onLoadReady();
  }

  private connectButtons(): void {
    const open = (id: string) => (): void => App.ViewManager.show(id);
    this.btnNav.setOnClick(open(ViewId.RIGHT_FUNC_VIEW));
    this.btnNav.bindRedType(RedPointType.NAV);
    this.btnFriend.setOnClick(open(ViewId.FRIEND_MAIN_VIEW), null, FuncId.Friend);
    this.bindRedPoint(RedPointType.FRIEND_MAIN_RED, this.btnFriend.node);
    this.btnChat.setOnClick(open(ViewId.CHAT_VIEW));
    this.showDebugNode(AppConfig.isTest);
    this.btnGM.setOnClick(open(ViewId.GM));
    this.btnGmUp.setOnClick(() => CameraController.instance?.testZoomAdd());
    this.btnGMDown.setOnClick(() => CameraController.instance?.testZoomSub());
    this.btnGMInfo.setOnClick(() => {
      App.showInfo = !App.showInfo;
      App.EventManager.emitEvent(GameEvent.GAME_SET_SHOW_INFO);
    });
  }

  private listen(): void {
    const { EventManager } = App;
    EventManager.addEventListener(GameEvent.GAME_SETTING_FINISH, this.onSettingFinish, this);
    EventManager.addEventListener(GameEvent.FINISH_LOADING, this.onLoadMapFinish, this);
    EventManager.addEventListener(GameEvent.ENTER_WORLD_COMP, this.onEnterWorldCompHandler, this);
    EventManager.addEventListener(GameEvent.RECONNECT_START, this.leaveGame, this);
    EventManager.addEventListener(GameEvent.ENTER_AREA_SAFE, this.onEnterAreaSafe, this);
    EventManager.addEventListener(GameEvent.ENTER_AREA_OUTSIDE, this.onEnterAreaOutside, this);
    EventManager.addEventListener(GameEvent.MainUI_Hide_Node, (names) => this.showNodes(names, false), this);
    EventManager.addEventListener(GameEvent.MainUI_Show_Node, (names) => this.showNodes(names, true), this);
    EventManager.addEventListener(GameEvent.SET_GM_ICON_OPEN, this.showDebugNode, this);
    EventManager.addEventListener(GameEvent.SOCKET_NET_LATENCY_UPDATED, this.onNetLatencyUpdated, this);
    EventManager.addEventListener(GameEvent.FPS_DURATION_ERROR, this.onFPSDurationError, this);
  }

  protected override onDestroy(): void {
    this.endWatch();
    App.ViewManager.behind.delete(this.isShowUINode);
    this.scenes.destroy();
    relive.isEntered = false;
    if (MainUIControler.instance === this) MainUIControler.instance = GameController.instance.mainUIControler = null;
    RedPointManager.instance.destroy();
  }

  // Parts of the screen

  /** Nothing of the world is seen through a full screen. */
  readonly isShowUINode = (isShown: boolean): void => {
    MapManager.isShowMapNode(isShown);
    this.UIRoot.opacity = this.otherRoot.opacity = isShown ? 255 : 0;
  };

  private showNodes(names: readonly string[] = [], isShown: boolean): void {
    for (const name of names) {
      const part = this.node.find(name);
      if (part) part.active = isShown;
    }
  }

  private showDebugNode(isShown: boolean): void {
    this.debugNode.active = isShown;
  }
  private onNetLatencyUpdated({ last }: { readonly last: number }): void {
    this.msLabel.string = last >= 0 ? `${last}ms` : '';
  }

  getCurrentSceneType(): MAIN_TYPE {
    return this.scenes.type;
  }

  // Entering

  private onSettingFinish(): void {
    if (MapManager.curMap) App.SoundManager.playMusicByScene(MapManager.curMapId);
    this.isGameSetReady = true;
    this.onLoadReady();
  }
  private onLoadMapFinish(): void {
    this.isLoadMapReady = true;
    this.onLoadReady();
  }
  private onLoadReady(): void {
    if (!this.isGameSetReady || !this.isLoadMapReady || this.isEnterGameFinish) return;
    App.ViewManager.closeByUri(ViewId.LOADING_VIEW);
    App.LayerManager.uncover();
    this.finishEnterGame();
  }
  private finishEnterGame(): void {
    this.isEnterGameFinish = relive.isEntered = true;
    sendFirstRequests(this.isFirstEnter);
    this.isFirstEnter = false;
    App.EventManager.emitEvent(GameEvent.ENTER_GAME);
    releaseHeld();
    relive.release();
  }
  /** A new login follows, here or on another server: what was asked for on entering is asked for again. */
  leaveGame(): void {
    this.isEnterGameFinish = relive.isEntered = false;
    this.isGameSetReady = false;
  }

  // In the world

  private onEnterWorldCompHandler(): void {
    const map = MapManager.curMap;
    if (!map) return;
    this.isLoadMapReady ||= !App.LayerManager.cover; // the loading screen tells when it may go
    this.scenes.show(map.sceneId);
    this.getComponent(JoystickController)?.reset();
    this.unschedule(this.settle);
    this.scheduleOnce(this.settle, SETTLE_SECONDS);
    this.onLoadReady();
  }
  private settle(): void {
    QuadtreeManager.instance.froceUpdate();
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero || !TimerUtil.checkFirstLoginToday()) return;
    hero.updateRandomChat(RandomChatType.FirstLogin); // once a day he may have something to say
    Store.setItem(`LastLoginTime${App.acModel!.roleId}`, TimerUtil.now());
  }

  onEnterAreaSafe(): void {
    UserController.getInstance().isAreaSafe = true;
  }
  private onEnterAreaOutside(): void {
    UserController.getInstance().isAreaSafe = false;
  }

  // Each frame

  protected override update(dt: number): void {
    this.updateFpsLabel(dt);
    this.scenes.update(dt);
    this.updateGuide(dt);
    neighbours.GatherController.update(dt);
  }
  private updateFpsLabel(dt: number): void {
    const before = this.fpsCounter.getFPS();
    this.fpsCounter.update(dt);
    const now = this.fpsCounter.getFPS();
    if (now !== before) this.fpsLabel.string = `${now}帧`;
  }
  private updateGuide(dt: number): void {
    const now = App.TimeManager.getCurServerMS();
    if (!this.isEnterGameFinish || now - this.lastGuideTime < GUIDE_MS) return;
    this.lastGuideTime = now;
    neighbours.GuideMgr.update(dt);
  }

  /** The setting stays: the next login tries again. */
  private onFPSDurationError(): void {
    const isHigh = UserController.getInstance().userInfo.highFrameRate && stage.frameRate >= AppConfig.frameRate;
    if (!isHigh) return;
    App.showTip('检测到当前性能较差，已关闭高帧率模式。');
    stage.frameRate = LOW_FRAME_RATE;
  }
}

GameData.onClear({ 'MainUIControler.isEnterGameFinish': () => MainUIControler.instance?.leaveGame() });
