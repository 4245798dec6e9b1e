import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { LoginEvent } from '../../../../config/LoginEvent';
import { MapEvent } from '../../../../config/MapEvent';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { Logger } from '../../../../framework/log/Logger';
import { PlainView } from '../../../component/base/BaseView';
import { Login255 } from '../../../net/protocol/Login255';
import { showFailure } from '../model/backEnd';
import { Loader, LoadType } from '../model/Loader';
import { PreLoader } from '../model/PreLoader';

/** Share of the bar for what is fetched ahead; the rest is the first map. */
const PRELOAD = 0.9;
const ALMOST = 0.99;
const ENTER_SECONDS = 0.1;
/** Every account's first hero. The server gives each his own name. */
const FIRST_HERO = ['L', 1, 1, 1] as const;

/** Stands between the start button and the world, through the change of scenes. */
export class LoadingView extends PlainView {
  override shows = 'journey' as const;

  bar!: ProgressBar;
  star!: Node;
  percent!: Label;

  private isEntering = false;
  private isLoaded = false;
  private isLoadHero = false;

  protected override onLoad(): void {
    stage.isLoading = true;
    this.listen(LoginEvent.PRE_LOADING_PROGRESS, (share) => this.show(PRELOAD * share));
    this.listen(LoginEvent.PRE_LOAD_COMPLETE, this.enter);
    this.listen(MapEvent.LOAD_MAP_PROGRESS, (share) => this.show(share > 1 ? ALMOST : PRELOAD + (1 - PRELOAD) * share));
    this.listen(MapEvent.LOAD_MAP_COMPLETE, () => this.show(1));
    this.listen(MapEvent.Map_INIT_COMPLETE, this.onMap);
    this.listen(MapEvent.ENTER_WORLD_SUCCESS, this.onHero);
    this.listen(GameEvent.SHOW_CREATE_VIEW, this.onShowCreateView);
    const fetched = PreLoader.instance.getPercent();
    this.show(PRELOAD * fetched);
    if (fetched === 1) this.enter();
  }
  protected override onDestroy(): void {
    stage.isLoading = false;
    Logger.log('LoadingView onDestroy', Date.now());
  }

  /** The bar never goes back. */
  private show(share: number): void {
    const value = Math.max(share, this.bar.value);
    this.bar.value = value;
    this.percent.string = `${Math.ceil(value * 100)}%`;
    this.star.x = (value - 0.5) * this.bar.node.width;
  }

  /** The change of scenes is only survived on the cover that the login gives. */
  private enter(): void {
    if (this.isEntering || !App.LayerManager.cover) return;
    this.isEntering = true;
    this.scheduleOnce(() => {
      Logger.tm_log('enter game scene', Date.now());
      PreLoader.instance.enter().catch((error: unknown) => {
        console.error('The game scene is missing', error);
        showFailure('连接失败，请重启游戏');
      });
    }, ENTER_SECONDS);
  }

  /** The pictures of the first land, as far as the build brings them. */
  loadRes(): void {
    const res = [{ url: 'map/img_1', dir: true, loadType: LoadType.onlyLoad }];
    void new Loader().load([{ bundleName: AppConfig.mainResBundle, res }]);
  }

  /** The account has no hero yet. */
  private onShowCreateView(): void {
    Logger.log('onShowCreateView---');
    Login255.sendCreateRole(...FIRST_HERO);
  }

  private onMap(): void {
    this.isLoaded = true;
    this.checkReady();
  }
  private onHero(): void {
    Logger.log('onEnterWorldSuccessHandler---');
    this.isLoadHero = true;
    this.checkReady();
  }
  private checkReady(): void {
    this.show(1);
    if (this.isLoaded && this.isLoadHero) this.finish();
  }
  /** On slow lines the main screen, which has to hear this, comes after the map. */
  private finish(): void {
    if (!App.gameScene?.layerParent) return this.scheduleOnce(this.finish);
    App.EventManager.targetOff(this);
    App.LayerManager.reveal();
    this.scheduleOnce(this.open);
  }
  private open(): void {
    Logger.tm_log('world shown', Date.now());
    App.EventManager.emitEvent(GameEvent.FINISH_LOADING);
  }
}
