import { gameProto } from '#proto';
import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { loadStartTables } from '../../config/autoCFG/startTables';
import { GameEvent } from '../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../config/ViewConst';
import type { AssetKinds } from '../../engine/assets/kinds';
import type { Node } from '../../engine/node/Node';
import { BaseManager } from '../../framework/assets/BaseManager';
import { framework } from '../../framework/Framework';
import { Logger } from '../../framework/log/Logger';
import { GlobalFunc } from '../../manager/GlobalFunc';
import { ReconnectManager } from '../../manager/net/ReconnectManager';
import { type Neighbours, neighbours } from '../../neighbours';
import { PlatFormUtils } from '../../platform/PlatFormUtils';
import { TimingType } from '../../sdk/TimingType';
import { CameraController } from '../camera/CameraController';
import { MapManager } from '../map/MapManager';
import { Default0 } from '../net/protocol/Default0';
import { CloseFlag } from '../net/socket/CloseFlag';
import { CrossController } from './CrossController';
import { UserController } from './UserController';

const State = gameProto.enum_def.EntityState;
/** The server makes the hero ready before it lets him in. */
const LOGIN_PAUSE = 500;
/** Shown without a wait when they are needed. */
const AT_HAND = [
  'prefabs/component/CloseMask',
  ViewId.OffLineUI,
  ViewId.MsgBoxEx,
  ViewId.UIWaiting,
  ViewId.MESSAGE_TIPS,
  ViewId.MAP_LOADING,
];

/** A page may bring newer tables than the game that it shows. */
const isBesidePage = (): boolean =>
  PlatFormUtils.isWebPlatform() && (globalThis as { gameConfig?: number }).gameConfig === 1;
async function loadBesidePage(): Promise<Uint8Array> {
  const answer = await fetch(new URL('config.bin', location.href));
  if (!answer.ok) throw new Error(`config.bin: ${answer.status}`);
  return new Uint8Array(await answer.arrayBuffer());
}

/** Leads from the loaded game scene into the world, and back out when the player logs in anew. */
export class GameController extends BaseManager {
  static get instance(): GameController {
    return GameController.getInstance();
  }

  /** The main screen, which puts itself in here. */
  mainUIControler: Neighbours['MainUIControler'] = null;
  private tablesRead = false;
  /** The tables are read: the hero may come. */
  private isReady = false;
  /** The server would let him in. */
  private isAwaited = false;

  /** Fetches texts, tables and maps. Rejects with what went wrong: the loading screen tells the player. */
  async loadData(): Promise<void> {
    const { ResManager, AutoLanguage } = App;
    const [config, map] = await Promise.all([
      isBesidePage() ? loadBesidePage() : this.loadArchive('config'),
      this.loadArchive('map'),
      AutoLanguage.loadLanguageJson(),
    ]);
    ResManager.clearCfg(); // those of the last login
    ResManager.addArchive('config', config);
    ResManager.addArchive('map', map);
    if (!this.tablesRead) await loadStartTables();
    if (!this.tablesRead && import.meta.env.DEV) (await import('./reportConditions')).reportConditions();
    this.tablesRead = true;
  }

  private async loadArchive(name: string): Promise<AssetKinds['archive']> {
    const path = `config/${name}`;
    const archive = await this.getAsset(path, 'archive', AppConfig.mainResBundle);
    this.clearSingleCacheAsset(this.makeAssetKey(path, AppConfig.mainResBundle));
    return archive;
  }

  /** While the server makes the hero ready, the game reads its tables. */
  connect(): void {
    ReconnectManager.instance.init();
    this.onConnectServer();
  }

  /** Puts the main screen and the layers of all others into the game scene. */
  async init(topParent: Node, uiParent: Node, mapRoot: Node): Promise<void> {
    MapManager.instance.rootNode = mapRoot;
    this.isReady = true;
    if (this.isAwaited) this.enterWorld();
    await this.addMainScreen(topParent, uiParent);
    for (const view of AT_HAND) void this.getPrefab(view).catch(() => null);
  }

  async addMainScreen(topParent: Node, uiParent: Node): Promise<void> {
    const [top, main] = await Promise.all([this.getPrefabNode(ViewId.TIPSUI), this.getPrefabNode(ViewId.MAINUI)]);
    const scene = App.gameScene;
    if (!scene || !topParent.isValid) return; // the player has left, and may be in the next game already
    scene.topUIView = topParent.addChild(top);
    scene.tipsContiner = top.find('tips');
    uiParent.addChild(main);
    scene.layerParent = main.find('container');
    scene.underLayer = main.find('underContainer');
    scene.init(); // screens can open from here on
  }

  // Connection

  onConnectServer(): void {
    const { Socket, EventManager } = App;
    EventManager.removeEventListener(GameEvent.LOGIN_SUCCESS, this.onLoginSuccess, this);
    EventManager.addEventListener(GameEvent.LOGIN_SUCCESS, this.onLoginSuccess, this);
    Socket.setServer(AppConfig.loginHost, GlobalFunc.randomPort(AppConfig.loginPort, AppConfig.loginPortMax));
    Socket.setDoClose(CloseFlag.Default);
    Socket.setAutoReconnection(true);
    Socket.openHeartbeat(true);
    Socket.start();
  }

  /** After the first login, and after each one that follows on the same scene. */
  private onLoginSuccess(): void {
    App.SdkManger.trackEvent(TimingType.REQ_SOCKET_CONNECT_SUCESS);
    Default0.sendPreLogin(UserController.getInstance().userInfo.id);
    framework.timer.once(LOGIN_PAUSE, this, this.enterWorld);
  }
  private enterWorld(): void {
    this.isAwaited = !this.isReady;
    if (this.isAwaited) return;
    const player = UserController.getInstance();
    Logger.log('开始请求协议进入到主场景');
    Default0.sendActorLogin(player.accountId, player.userInfo.id);
    App.SdkManger.trackEvent(TimingType.REQ_SOCKET_LOGIN_BEGIN);
  }

  // Who steers

  /** Whether the player may move his hero now. */
  isCanControlPlayer(): boolean {
    return neighbours.SkillManager.canMove && this.isObeyed();
  }
  /** Whether the hero obeys him. A blow that holds the hero for a moment only delays that. */
  isObeyed(): boolean {
    const hero = MapManager.curMap?.mainPlayer?.data;
    if (!hero) return false;
    const has = (state: number): boolean => hero.acModel.getBitStatus(Prop.CREATURE_STATE, state);
    if (has(State.esStateMoveForbid) || has(State.esStateAttachment)) return false;
    if (CameraController.instance?.isMove) return false; // it shows him something
    return neighbours.GuideMgr.canMove();
  }

  /** While the secret realm is played by itself, the player's hands rest. `showBox` offers to end that. */
  checkSecretRealmAutoExcute(showBox = false): boolean {
    const { SecretRealmAutoExecuteController: play } = neighbours;
    if (play.isRunning && showBox)
      App.ViewManager.show(ViewId.MsgBoxEx, {
        title: '提示',
        content: App.getLanCustom('abyss_attach_tips8'),
        fun: play.stopAutoExecute,
        obj: play,
      });
    return play.isRunning;
  }

  // Leaving

  /** Forgets the player: somebody else may log in next. */
  leave(): void {
    Logger.trace('relogin', Date.now());
    this.destroy();
    this.isReady = this.isAwaited = false;
    framework.timer.clearAll(this);
    MapManager.closeCurrMap();
    ReconnectManager.instance.destroy();
    CrossController.instance.reset();
    App.Socket.destroy();
    AppConfig.clearCache();
    App.navToCfg = null;
    UserController.getInstance().destroy();
    App.clearGameData();
    App.SoundManager.stopAllMusicAndSound();
  }
}
