import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { Widget } from '../../../engine/components/Widget';
import { Node } from '../../../engine/node/Node';
import { instantiate } from '../../../engine/prefab/prefab';
import { FillWindow } from '../../../manager/FillWindow';
import type { ActorProperties, UserController } from '../../../manager/Player';
import { SceneBase } from '../../component/SceneBase';
import { BagInfo } from '../bag/model/BagInfo';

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

/** What he has of each property. */
const OWNED: Readonly<Record<number, number>> = {
  [Prop.Coin]: 864_500,
  [Prop.Doamin]: 12_860,
  [Prop.StarCoin]: 3_000,
  [Prop.BindStarCoin]: 420,
  [Prop.CREATURE_MAXHP]: 382_500,
  [Prop.CREATURE_ATTACK]: 128_640,
  [Prop.CREATURE_DEFENCE]: 46_210,
};
const exampleHero: ActorProperties = {
  handler: '1',
  roleId: 1,
  guildId: 0,
  lv: 30,
  hp: 382_500,
  isAmmoFree: false,
  isFirstLogin: () => false,
  getPropValueAsNumber: (property) => OWNED[property] ?? 0,
};

/** Somebody who hears everything, has some money, and nothing in his bags. */
export const exampleUser = {
  userInfo: { audioEffectSwitch: true, bgMusicSwitch: true, audioEffectVolume: 50, bgMusicVolume: 50 },
  heroInfo: { getMainHero: () => ({ acModel: exampleHero }), destroy: () => {} },
  bagInfo: new BagInfo(),
} as unknown as UserController;
