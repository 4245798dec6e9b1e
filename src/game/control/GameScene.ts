import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { LoginEvent } from '../../config/LoginEvent';
import { ViewId } from '../../config/ViewConst';
import type { Node } from '../../engine/node/Node';
import { instantiate } from '../../engine/prefab/prefab';
import { Logger } from '../../framework/log/Logger';
import { openLogin } from '../../manager/openScene';
import { SceneBase } from '../component/SceneBase';
import { MessageHandler } from '../net/protocol/MessageHandler';
import { connectWorld } from './connectWorld';
import { GameController } from './GameController';

/** The scene in which the game is played. It lives from one login to the next. */
export class GameScene extends SceneBase {
  UILayer!: Node;
  topUILayer!: Node;
  MapLayer!: Node;
  private isStart = false;

  protected override onLoad(): void {
    super.onLoad();
    App.gameScene = this;
    connectWorld();
    new MessageHandler().initializeHandlers();
    this.getPrefab('prefabs/GameManager').then(
      (holder) => this.node.isValid && this.node.addChild(instantiate(holder)),
      () => {}, // the loader has said why
    );
    App.EventManager.addEventListener(LoginEvent.SERVER_PARAMS_INITED, this.doStartGameController, this);
    if (AppConfig.loginHost) this.doStartGameController();
  }
  protected override onDestroy(): void {
    super.onDestroy();
    App.gameScene = null;
    GameController.instance.leave();
  }

  private doStartGameController(): void {
    if (this.isStart) return;
    this.isStart = true;
    Logger.log('服务器参数已就绪，执行 GameController.instance.start()');
    this.launch().catch((error: unknown) => {
      console.error('加载异常', error);
      App.ViewManager.show(
        ViewId.OffLineUI,
        { content: '游戏资源加载失败，请检查网络后重试' },
        false,
        App.LayerManager.getTipsLayer(),
      );
    });
  }
  private async launch(): Promise<void> {
    await GameController.instance.loadData();
    if (!this.node.isValid) return;
    await GameController.instance.init(this.topUILayer, this.UILayer, this.MapLayer);
  }

  /** Back to the login. What this scene holds ends with it. */
  reLogin(): void {
    App.ViewManager.closeAll();
    openLogin().catch((error: unknown) => console.error('加载loading包异常!', error));
  }
}
