/*
 * Runs the main screen: buttons open views, and game events reach the parts of the screen. Two
 * flags, one for the settings and one for the map, are raised by events or by what is already
 * there on load; each raising leads to onLoadReady, which enters the game once both are up. An
 * entered map also goes to SceneComponents, which swaps the panels under otherRoot. Each frame
 * drives the frame rate label, those panels, the guide and the gathering. leaveGame lowers both
 * flags, so the same path runs again for another server.
 */
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { MAIN_TYPE } from '../../../../config/SceneType';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { MyAtlasManager } from '../../../../framework/batching/MyAtlasManager';
import { FPSCounter } from '../../../../framework/utils/FPSCounter';
import { RedPointSystem } from '../../../../manager/redPoint/RedPointDecorator';
import { RedPointManager } from '../../../../manager/redPoint/RedPointManager';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { Store } from '../../../../manager/settings/Store';
import { neighbours } from '../../../../neighbours';
import { watchForeground } from '../../../../platform/foreground';
import { CameraController } from '../../../camera/CameraController';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { entry } from '../../../control/entry';
import { sendFirstRequests } from '../../../control/firstRequests';
import { GameController } from '../../../control/GameController';
import { relive } from '../../../control/relive';
import { UserController } from '../../../control/UserController';
import { MapManager } from '../../../map/MapManager';
import { QuadtreeManager } from '../../../map/quadtree/QuadtreeManager';
import { RandomChatType } from '../../../unit/PlayerType';
import { TimerUtil } from '../../../utils/TimerUtil';
import { releaseHeld } from '../model/enterGame';
import { JoystickController } from './JoystickController';
import { SceneComponents } from './SceneComponents';

/**
 * Counted from the latest map entered: the wait starts over when another one follows sooner.
 */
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
  btnGMCombine!: UIButton;
  btnGMInfo!: UIButton;

  /** Of this screen: moving to another server enters the game again. */
  private isFirstEnter = true;
  /**
   * Both flags must be up before onLoadReady goes on. They stay up after the entry until leaveGame
   * lowers them.
   */
  private isGameSetReady = false;
  private isLoadMapReady = false;
  private scenes!: SceneComponents;
  private unwatch!: () => void;
  private readonly fpsCounter = new FPSCounter();
  private lastGuideTime = 0;

  protected override onLoad(): void {
    // The screen is reachable by two references, which onDestroy clears together.
    MainUIControler.instance = GameController.instance.mainUIControler = this;
    this.scenes = new SceneComponents(this, this.otherRoot);
    App.LayerManager.windowBackLayer = this.mainuiContainer;
    // The set holds the function itself, so onDestroy can take out the same one. That works
    // because isShowUINode is a field made once for each instance and already bound to it.
    App.ViewManager.behind.add(this.isShowUINode);
    this.unwatch = watchForeground(
      (detail) => App.EventManager.emitEvent(GameEvent.APP_RESUME, detail),
      (detail) => App.EventManager.emitEvent(GameEvent.APP_PAUSE, detail),
    );
    this.connectButtons();
    this.connectEvents();
    // The map may have been entered before this screen began to listen, so the handler is run by
    // hand. Without a map it returns at once.
    this.onEnterWorldCompHandler();
    // What came before this screen tells of itself.
    this.isGameSetReady = Store.getItemServer(Store.GAME_SET) === 1;
    // The call above may have raised this flag already, so it's kept if it's up. While a cover
    // still lies over the screen, it waits for FINISH_LOADING.
    this.isLoadMapReady ||= App.isLoadMapFinish && !App.LayerManager.cover;
    this.onLoadReady();
  }

  private connectButtons(): void {
    const { ViewManager } = App;
    this.btnNav.setOnClick(() => ViewManager.show(ViewId.RIGHT_FUNC_VIEW));
    this.btnNav.bindRedType(RedPointType.NAV);
    this.btnFriend.setOnClick(() => ViewManager.show(ViewId.FRIEND_MAIN_VIEW, undefined), null, FuncId.Friend);
    this.bindRedPoint(RedPointType.FRIEND_MAIN_RED, this.btnFriend.node);
    this.btnChat.setOnClick(() => ViewManager.show(ViewId.CHAT_VIEW, []));
    this.showDebugNode(AppConfig.isTest);
    this.btnGM.setOnClick(() => ViewManager.show(ViewId.GM));
    this.btnGmUp.setOnClick(() => CameraController.instance?.testZoomAdd());
    this.btnGMDown.setOnClick(() => CameraController.instance?.testZoomSub());
    // The first press may only switch the atlases on; their picture is shown by a press that finds
    // at least one.
    this.btnGMCombine.setOnClick(() => {
      MyAtlasManager.enabled = true;
      if (MyAtlasManager.atlasCount) MyAtlasManager.showDebug(true);
    });
    this.btnGMInfo.setOnClick(() => {
      App.showInfo = !App.showInfo;
      App.EventManager.emitEvent(GameEvent.GAME_SET_SHOW_INFO);
    });
  }

  private connectEvents(): void {
    this.listen(GameEvent.GAME_SETTING_FINISH, this.onSettingFinish);
    this.listen(GameEvent.FINISH_LOADING, this.onLoadMapFinish);
    this.listen(GameEvent.ENTER_WORLD_COMP, this.onEnterWorldCompHandler);
    this.listen(GameEvent.ENTER_AREA_SAFE, this.onEnterAreaSafe);
    this.listen(GameEvent.ENTER_AREA_OUTSIDE, this.onEnterAreaOutside);
    this.listen(GameEvent.MainUI_Hide_Node, (names) => this.showNodes(names, false));
    this.listen(GameEvent.MainUI_Show_Node, (names) => this.showNodes(names, true));
    // Outside a test build the event can only hide the node, never show it.
    this.listen(GameEvent.SET_GM_ICON_OPEN, (isShown) => this.showDebugNode(isShown && AppConfig.isTest));
    this.listen(GameEvent.SOCKET_NET_LATENCY_UPDATED, this.onNetLatencyUpdated);
    this.listen(GameEvent.FPS_DURATION_ERROR, this.onFPSDurationError);
  }

  /**
   * Undoes what onLoad has set up outside this node: the foreground watch, the callback in the set
   * behind, the scene panels and the two references to the screen.
   */
  protected override onDestroy(): void {
    this.unwatch();
    App.ViewManager.behind.delete(this.isShowUINode);
    this.scenes.destroy();
    entry.leave();
    // A newer screen may have put itself here before this one goes; its references must stay.
    if (MainUIControler.instance === this) MainUIControler.instance = GameController.instance.mainUIControler = null;
    RedPointManager.instance.destroy();
  }

  // Parts of the screen

  /** Nothing of the world is seen through a full screen. */
  readonly isShowUINode = (isShown: boolean): void => {
    // The map is switched along with the screen. Here only opacity changes, so parts that
    // showNodes has switched off keep their state when the screen comes back.
    MapManager.isShowMapNode(isShown);
    this.UIRoot.opacity = this.otherRoot.opacity = isShown ? 255 : 0;
  };

  /**
   * An event without names changes nothing, and a name that isn't found under this node is
   * skipped.
   */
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
    // A negative value clears the label, while 0 still reads "0ms".
    this.msLabel.string = last >= 0 ? `${last}ms` : '';
  }

  /**
   * This is the kind of the last scene shown that has a configuration, and the default kind before
   * the first.
   */
  getCurrentSceneType(): MAIN_TYPE {
    return this.scenes.type;
  }

  // Entering

  get isEnterGameFinish(): boolean {
    return entry.isInGame;
  }
  private onSettingFinish(): void {
    // The settings may arrive before the first map, when there is no scene to pick music for.
    if (MapManager.curMap) App.SoundManager.playMusicByScene(MapManager.curMapId);
    this.isGameSetReady = true;
    this.onLoadReady();
  }
  private onLoadMapFinish(): void {
    this.isLoadMapReady = true;
    this.onLoadReady();
  }
  /**
   * May be called as often as one likes: it returns while either flag is down, and again once the
   * game is entered. So a later change of map passes through here without a second entry.
   */
  private onLoadReady(): void {
    if (!this.isGameSetReady || !this.isLoadMapReady || this.isEnterGameFinish) return;
    App.ViewManager.closeByUri(ViewId.LOADING_VIEW);
    App.LayerManager.uncover();
    App.ViewManager.showMask(); // that of a message went with the cover
    this.finishEnterGame();
  }
  /**
   * The entry is marked as finished before anything is sent or told, so whoever handles ENTER_GAME
   * already finds isEnterGameFinish as entry has it. What was held back is let go only after that
   * event.
   */
  private finishEnterGame(): void {
    entry.finish();
    // Needs the flag as it was before this entry, so it's lowered on the next line and not
    // earlier. It isn't raised again by leaveGame.
    sendFirstRequests(this.isFirstEnter);
    this.isFirstEnter = false;
    App.EventManager.emitEvent(GameEvent.ENTER_GAME);
    releaseHeld();
    relive.release();
  }
  /** The player moves to another server: the game is entered anew with the settings and the map that come from there. */
  leaveGame(): void {
    entry.leave();
    // Both go down together. If one stayed up, the new server's first signal alone would enter the
    // game with the old settings or the old map.
    this.isGameSetReady = this.isLoadMapReady = false;
  }

  // In the world

  private onEnterWorldCompHandler(): void {
    const map = MapManager.curMap;
    if (!map) return;
    this.isLoadMapReady ||= !App.LayerManager.cover; // the loading screen tells when it may go
    this.scenes.show(map.sceneId);
    this.getComponent(JoystickController)?.reset();
    // Two maps entered within the two seconds share one call of settle, which comes two seconds
    // after the second.
    this.unschedule(this.settle);
    this.scheduleOnce(this.settle, SETTLE_SECONDS);
    this.onLoadReady();
  }
  /**
   * Work that waits until a new map has been up for a moment. The quadtree is refreshed even when
   * there is no hero to greet.
   */
  private settle(): void {
    QuadtreeManager.instance.froceUpdate();
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero || !TimerUtil.checkFirstLoginToday()) return;
    hero.updateRandomChat(RandomChatType.FirstLogin); // once a day he may have something to say
    // The key carries the role's id, so each role of the player keeps a time of its own.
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
    // The label is written only when the counted rate differs from the one before, not in each
    // frame.
    const before = this.fpsCounter.getFPS();
    this.fpsCounter.update(dt);
    const now = this.fpsCounter.getFPS();
    if (now !== before) this.fpsLabel.string = `FPS:${now}`;
  }
  private updateGuide(dt: number): void {
    const now = App.TimeManager.getCurServerMS();
    // Before the game is entered the time isn't noted either, so the first frame after it can run
    // the guide without waiting a full second.
    if (!this.isEnterGameFinish || now - this.lastGuideTime < GUIDE_MS) return;
    this.lastGuideTime = now;
    neighbours.GuideMgr.update(dt);
  }

  /** The setting stays: the next login tries again. */
  private onFPSDurationError(): void {
    // Acts only while the player has asked for the high rate and the stage really runs at it. Once
    // the rate is lowered, further errors pass without another tip as long as the configured rate
    // is above 30.
    const isHigh = UserController.getInstance().userInfo.highFrameRate && stage.frameRate >= AppConfig.frameRate;
    if (!isHigh) return;
    App.showTip('检测到当前性能较差，已关闭高帧率模式。');
    stage.frameRate = LOW_FRAME_RATE;
  }
}
