import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { ViewId } from '../../config/ViewConst';
import { escape, type Markup, markup } from '../../engine/parts/markup';
import { framework } from '../../framework/Framework';
import { GlobalFunc } from '../../manager/GlobalFunc';
import { ReconnectManager } from '../../manager/net/ReconnectManager';
import { MapManager } from '../map/MapManager';
import { Login255 } from '../net/protocol/Login255';
import { CloseFlag, type ServerSwitch } from '../net/socket/CloseFlag';

const { ToCrossServer, CrossToDefaultServer } = CloseFlag;

const QUIET_MS = 5000;
const SECOND_MS = 1000;
/** Seconds until the player ends a connection that his server should have ended. */
const FAREWELL = 5;
/** Seconds that he waits for the cross server before he turns back, and for his own before he is asked to restart. */
const CROSS_PATIENCE = 20;
const HOME_PATIENCE = 180;
/** The login's number for an answer that never came. */
const TIMED_OUT = 65535;

enum Stage {
  There,
  /** His server has sent him away, and ends the connection next. */
  Leaving,
  /** He isn't let into the other server yet. */
  Underway,
}

/**
 * Moves the player to the cross server and home again. It's always a server that sends him: the connection ends, the game
 * forgets what it has heard there, and logs in at the other one. Who isn't let into the cross server is brought home.
 */
export class CrossController implements ServerSwitch {
  static readonly instance = new CrossController();

  /** Off for a while after each move: what the other server tells first are no gains. */
  static showAttrChange = true;

  private stage = Stage.There;
  private waited = 0;
  /** Why he is home again. */
  private notice: Markup | null = null;

  // Leaving

  reqCrossSocketClose(): void {
    this.prepare(ToCrossServer);
  }
  reqCommonSocketClose(): void {
    this.prepare(CrossToDefaultServer);
  }
  private prepare(flag: CloseFlag): void {
    App.Socket.setDoClose(flag);
    App.gameScene?.showWaiting();
    CrossController.showAttrChange = false;
    framework.timer.once(QUIET_MS, this, this.endQuiet);
    this.wait(Stage.Leaving);
  }
  private endQuiet(): void {
    CrossController.showAttrChange = true;
  }

  /** Also when a connection to the cross server is lost: the visit begins anew. */
  initCrossSrvData(): boolean {
    const { crossSrvHost, crossSrvPort, crossSrvMaxPort } = AppConfig;
    return this.depart(crossSrvHost, crossSrvPort, crossSrvMaxPort);
  }
  initCrossSrvToCommonData(): boolean {
    const { loginHost, loginPort, loginPortMax } = AppConfig;
    return this.depart(loginHost, loginPort, loginPortMax);
  }

  private depart(host: string, port: number, maxPort: number): boolean {
    if (this.stage === Stage.Underway) return false;
    this.wait(Stage.Underway);
    const { Socket, ViewManager, LayerManager, acModel } = App;
    MapManager.closeCurrMap();
    ViewManager.closeAll();
    this.clearDataByToCommonSrv();
    App.UserController.mapInfo.isWorldMapActive = true; // the next map loads behind this screen
    if (!LayerManager.cover)
      ViewManager.show(ViewId.MAP_LOADING, { actor: acModel }, { layer: LayerManager.getTopUILayer() });
    Socket.setServer(host, GlobalFunc.randomPort(port, maxPort));
    Socket.setAutoReconnection(true);
    Socket.openHeartbeat(true);
    Socket.start();
    return true;
  }
  clearDataByToCommonSrv(): void {
    App.clearGameData(true);
  }

  // On the way

  private wait(stage: Stage): void {
    this.stage = stage;
    this.waited = 0;
    framework.timer.loop(SECOND_MS, this, this.count);
  }
  /** A loop doesn't make up for time in the background: only seconds count in which the game runs. */
  private count(): void {
    const { Socket } = App;
    if (!Socket.getAutoReconnection()) return this.reset(); // thrown out: a box offers the restart
    this.waited++;
    if (this.stage === Stage.Leaving && this.waited === FAREWELL) return Socket.forceReconnect();
    if (Socket.getDoClose() === ToCrossServer) {
      if (this.waited >= CROSS_PATIENCE) this.turnBack(TIMED_OUT);
    } else if (this.waited >= HOME_PATIENCE) ReconnectManager.instance.showOffLine();
  }

  /** A server has answered the login with an error. */
  onRefused(code: number): void {
    if (this.stage === Stage.Underway && App.Socket.getDoClose() === ToCrossServer) this.turnBack(code);
  }
  private turnBack(code: number): void {
    this.notice = markup`无法进入跨服：${escape(Login255.getErrorDesc(code))}。<br/>您已返回本服。`;
    this.stage = Stage.Leaving;
    App.Socket.setDoClose(CrossToDefaultServer);
    this.initCrossSrvToCommonData();
  }

  // Arriving

  /** His hero is known to the server. At home, a lost connection is restored as usual from now on. */
  arrive(): void {
    if (this.stage !== Stage.Underway) return;
    this.end();
    if (App.Socket.getDoClose() === CrossToDefaultServer) App.Socket.setDoClose(CloseFlag.Default);
  }
  tellWhy(): void {
    const content = this.notice;
    this.notice = null;
    if (content) App.ViewManager.show(ViewId.MsgBoxEx, { content });
  }

  private end(): void {
    this.stage = Stage.There;
    framework.timer.clear(this, this.count);
  }
  /** The player has left the game. */
  reset(): void {
    this.end();
    this.notice = null;
  }
}
