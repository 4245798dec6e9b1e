import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { GameEvent } from '../../config/GameEvent';
import { LoginEvent } from '../../config/LoginEvent';
import { ViewId } from '../../config/ViewConst';
import type { Node } from '../../engine/node/Node';
import { physics } from '../../engine/physics/physics';
import { instantiate } from '../../engine/prefab/prefab';
import { MyAtlasManager } from '../../framework/batching/MyAtlasManager';
import { Logger } from '../../framework/log/Logger';
import { openLogin } from '../../manager/views/openScene';
import { PopupManager } from '../../manager/views/PopupManager';
import { SceneBase } from '../component/base/SceneBase';
import { areJoined, join } from '../Feature';
import { features } from '../features';
import { MapManager } from '../map/MapManager';
import { MessageHandler } from '../net/protocol/MessageHandler';
import { GameController } from './GameController';

/** Which groups touch each other. */
const TOUCHING: Readonly<Record<string, readonly string[]>> = {
  default: ['default'],
  ui: [],
  player: ['player', 'monster', 'bullet'],
  monster: ['monster', 'bullet'],
  bullet: [],
  wall: ['wall', 'playerHit'],
  playerHit: ['playerHit'],
};

/** The scene in which the game is played. It lives from one login to the next. */
export class GameScene extends SceneBase {
  UILayer!: Node;
  topUILayer!: Node;
  MapLayer!: Node;
  private isStart = false;

  protected override onLoad(): void {
    App.gameScene = this;
    App.LayerManager.hide(this.node);
    physics.groups = TOUCHING;
    MyAtlasManager.enabled = true;
    console.log('loadGameScene----');
    if (!areJoined(features)) join(features);
    new MessageHandler().initializeHandlers();
    this.listen(LoginEvent.SERVER_PARAMS_INITED, this.doStartGameController);
  }
  protected override start(): void {
    if (AppConfig.loginHost) this.doStartGameController();
  }
  /** If the scene ends before the player has left, he leaves with it. */
  protected override closeManagers(): void {
    super.closeManagers();
    this.leave();
  }

  private doStartGameController(): void {
    if (this.isStart) return;
    this.isStart = true;
    Logger.log('服务器参数已就绪，执行 GameController.instance.start()');
    this.launch().catch((error: unknown) => {
      if (!this.isPlayed) return;
      console.error('加载异常', error);
      this.offerRestart();
    });
  }
  private offerRestart(): void {
    const content = '游戏资源加载失败，请检查网络后重试';
    App.Socket.StopAndDisconnectSocket(); // if it came back, it would close the question
    App.ViewManager.show(ViewId.OffLineUI, { content }, { layer: this.topUILayer }); // there may be no other yet
  }
  private async launch(): Promise<void> {
    GameController.instance.connect();
    await Promise.all([GameController.instance.loadData(), this.addManager()]);
    if (this.isPlayed) await this.initUI();
  }
  /** The main screen already needs what it holds. */
  private async addManager(): Promise<void> {
    const manager = await this.getPrefab('prefabs/GameManager');
    if (this.isPlayed) this.node.addChild(instantiate(manager));
  }
  initUI(): Promise<void> {
    return GameController.instance.init(this.topUILayer, this.UILayer, this.MapLayer);
  }

  /** The player may leave while the game still loads. */
  private get isPlayed(): boolean {
    return App.gameScene === this;
  }
  private leave(): void {
    if (!this.isPlayed) return;
    App.gameScene = null;
    GameController.instance.leave();
  }

  /** Back to the login. The player has left, also if that can't be had at once. */
  reLogin(): void {
    if (!this.isPlayed) return;
    PopupManager.instance.destroy(); // it would count its next notice as seen as soon as one is closed
    App.ViewManager.closeAll();
    this.leave();
    App.LayerManager.uncover();
    this.topUIView = this.tipsContiner = this.layerParent = this.underLayer = null;
    for (const layer of [this.UILayer, this.topUILayer]) layer.destroyChildren();
    App.LayerManager.destroy();
    openLogin().catch((error: unknown) => {
      console.error('加载loading包异常!', error);
      this.offerRestart();
    });
  }
}

// For the console of testers, and for pages around the game.
Object.assign(globalThis, {
  onExitGame: () => App.gameScene?.reLogin(),
  onExitMap: () => MapManager.closeCurrMap(),
  onTest: () => App.EventManager.emitEvent(GameEvent.ENTER_DAILY_DUP, 2001000),
});
