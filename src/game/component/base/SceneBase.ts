import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { ViewId } from '../../../config/ViewConst';
import { Canvas } from '../../../engine/components/Canvas';
import { Widget } from '../../../engine/components/Widget';
import { Node } from '../../../engine/node/Node';
import { tween } from '../../../engine/tween/Tween';
import { Logger } from '../../../framework/log/Logger';
import { FillWindow } from '../../../manager/views/FillWindow';
import { GameComponent } from './GameComponent';

/** Order of the layers, from back to front. */
export const LayerZIndex = {
  UILayer: 10,
  TopUILayer: 15,
  GuideLayer: 20,
  EffectLayer: 30,
  TipLayer: 40,
  NetWorkLayer: 50,
} as const;

const SPINNER = 'LOADING';
/** Shorter waits show nothing. */
const PATIENCE_SECONDS = 1;

/** The base of the scenes that show screens: it makes the layers on which they lie, and the waiting indicator. */
export class SceneBase extends GameComponent {
  /** Where the layers are made; on the scene itself if there is none. */
  layerParent: Node | null = null;
  /** Of the main screen: what lies under its buttons. */
  underLayer: Node | null = null;
  /** Where tips are opened, above all screens. */
  tipsContiner: Node | null = null;
  topUIView: Node | null = null;

  uiLayer: Node | null = null;
  topUiLayer: Node | null = null;
  guideLayer: Node | null = null;
  tipLayer: Node | null = null;
  networkLayer: Node | null = null;
  /** Somebody waits. */
  isLoading = false;
  private isSpinnerComing = false;
  private showsTips = true;

  protected override onLoad(): void {
    if (!this.getComponent(Canvas)) this.node.addComponent(Canvas);
  }

  protected override onDestroy(): void {
    this.closeManagers();
  }

  protected closeManagers(): void {
    App.LayerManager.destroy();
    App.ViewManager.destroy();
  }

  /** Makes the layers that are missing, and hands them over to the managers. */
  init(): void {
    this.uiLayer ??= this.buildFunc(LayerZIndex.UILayer);
    this.topUiLayer ??= this.buildFunc(LayerZIndex.TopUILayer);
    this.guideLayer ??= this.buildFunc(LayerZIndex.GuideLayer, 'guideLayer');
    this.tipLayer ??= this.buildFunc(LayerZIndex.TipLayer, 'tipsLayer');
    this.networkLayer ??= this.buildFunc(LayerZIndex.NetWorkLayer, 'netWorkLayer');
    App.LayerManager.init(this);
    this.listen(GameEvent.WAITING_SHOW, this.showWaiting);
    this.listen(GameEvent.WAITING_HIDE, this.hideWaiting);
  }

  buildFunc(zIndex: number, name = ''): Node {
    const layer = new Node(name);
    layer.zIndex = zIndex;
    layer.addComponent(FillWindow);
    layer.addComponent(Widget).margins = { centerX: 0, centerY: 0 };
    return (this.layerParent ?? this.node).addChild(layer);
  }

  // The waiting indicator

  /** Without tips, only the wheel turns. */
  showWaiting(showTips = true): void {
    this.isLoading = true;
    this.showsTips = showTips;
    if (this.isSpinnerComing || !this.networkLayer || this.networkLayer.getChildByName(SPINNER)) return;
    this.isSpinnerComing = true;
    this.getPrefabNode(ViewId.UIWaiting)
      .then(
        (spinner) => this.putSpinner(spinner),
        () => {}, // the loader has said why
      )
      .finally(() => {
        this.isSpinnerComing = false;
      });
  }

  private putSpinner(spinner: Node): void {
    const { networkLayer: layer } = this;
    if (!layer?.isValid || !this.isLoading) {
      Logger.trace(`waiting close ${this.isLoading}`);
      return spinner.destroy();
    }
    this.removeSpinner();
    spinner.name = SPINNER;
    spinner.setPosition(0, 0);
    spinner.opacity = 0;
    const tips = spinner.getChildByName('Tips');
    if (tips) tips.active = this.showsTips;
    layer.addChild(spinner);
    tween(spinner).delay(PATIENCE_SECONDS).set({ opacity: 255 }).start();
  }

  hideWaiting(): void {
    this.isLoading = false;
    this.removeSpinner();
  }

  private removeSpinner(): void {
    if (this.networkLayer?.isValid) this.networkLayer.getChildByName(SPINNER)?.destroy();
  }
}
