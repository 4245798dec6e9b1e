import { App } from '../../../App';
import { Widget } from '../../../engine/components/Widget';
import { Node } from '../../../engine/node/Node';
import { instantiate } from '../../../engine/prefab/prefab';
import { FillWindow } from '../../../manager/FillWindow';
import type { UserController } from '../../../manager/Player';
import { SceneBase } from '../../component/SceneBase';

/** A scene on which any single screen can stand, without a game behind it. */
export class ExampleScene extends SceneBase {
  readonly UILayer = this.addLayer('UILayer');
  readonly topUILayer = this.addLayer('topUILayer');
  readonly MapLayer = this.addLayer('MapLayer');

  protected override onLoad(): void {
    super.onLoad();
    App.gameScene = this;
    this.node.addChild(this.MapLayer);
    this.node.addChild(this.UILayer);
    this.init();
    this.node.addChild(this.topUILayer).zIndex = 45;
    this.tipsContiner = this.topUILayer;
    this.getPrefab('prefabs/GameManager').then((holder) => this.node.addChild(instantiate(holder)));
  }

  protected override onDestroy(): void {
    super.onDestroy();
    App.gameScene = null;
  }

  private addLayer(name: string): Node {
    const layer = new Node(name);
    layer.addComponent(FillWindow);
    layer.addComponent(Widget).margins = { centerX: 0, centerY: 0 };
    return layer;
  }

  reLogin(): void {}
}

/** Somebody who hears everything and owns nothing. */
export const exampleUser = {
  userInfo: { audioEffectSwitch: true, bgMusicSwitch: true, audioEffectVolume: 50, bgMusicVolume: 50 },
  heroInfo: { getMainHero: () => null, destroy: () => {} },
  bagInfo: { destroy: () => {} },
} as unknown as UserController;
