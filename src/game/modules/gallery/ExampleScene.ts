/*
 * Sets up a scene with layers for screens and a made-up user, so that a screen can be opened
 * without a login or a running fight. Loading the scene makes it the current one in App, stacks
 * the layers and fetches the GameManager prefab; only when `ready` resolves should screens be
 * opened. The user stands apart from the scene and offers just those parts of a UserController
 * that are filled in here, with one hero whose properties come from a table.
 */
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { Widget } from '../../../engine/components/Widget';
import { Node } from '../../../engine/node/Node';
import { MultBatch2D } from '../../../engine/parts/MultBatch2D';
import { instantiate } from '../../../engine/prefab/prefab';
import type { UserController } from '../../../manager/Player';
import { FillWindow } from '../../../manager/views/FillWindow';
import { SceneBase } from '../../component/base/SceneBase';
import { MapInfo } from '../../control/MapInfo';
import { UserInfo } from '../../control/UserInfo';
import { ActorPropertyModel } from '../../data/ActorPropertyModel';
import { BagInfo } from '../bag/model/BagInfo';
import { LoginInfo } from '../login/model/LoginInfo';

/** A scene on which any single screen can stand, without a game behind it. */
export class ExampleScene extends SceneBase {
  /**
   * The layers are made with the scene object, before onLoad, but belong to no parent until onLoad
   * adds them.
   */
  readonly UILayer = this.addLayer('UILayer');
  readonly topUILayer = this.addLayer('topUILayer');
  readonly MapLayer = this.addLayer('MapLayer');

  /** Screens can be opened. */
  ready!: Promise<unknown>;

  protected override onLoad(): void {
    // Set first, so that whatever is created further down already finds the scene in App.
    App.gameScene = this;
    MultBatch2D.enable = true;
    this.node.addChild(this.MapLayer);
    this.node.addChild(this.UILayer);
    this.init();
    // The zIndex keeps this layer above the map and the ordinary screens, whose layers have none
    // set here. Tips go into it as well, and so lie over an open screen.
    this.node.addChild(this.topUILayer).zIndex = 45;
    this.tipsContiner = this.topUILayer;
    // Resolves only after the prefab's copy hangs in the scene, not as soon as it is loaded. If
    // loading fails, the promise rejects and whoever waits for it hears that.
    this.ready = this.getPrefab('prefabs/GameManager').then((holder) => this.node.addChild(instantiate(holder)));
  }

  protected override onDestroy(): void {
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
  [Prop.SoulCarditem1]: 40,
  [Prop.SoulCarditem2]: 120,
  [Prop.ENTITY_ID]: 1,
  [Prop.HeroId]: 1,
  [Prop.CREATURE_WeaponId]: 1017,
  [Prop.CREATURE_LEVEL]: 30,
  [Prop.ToDayOnlineSecond]: 3600,
  [Prop.CREATURE_HP]: 382_500,
  [Prop.CREATURE_MAXHP]: 382_500,
  [Prop.CREATURE_ATTACK]: 128_640,
  [Prop.CREATURE_DEFENCE]: 46_210,
};
const exampleHero = Object.assign(new ActorPropertyModel(), { handler: '1', name: '青岚' });
// Object.entries makes strings of the keys, so they are turned back into numbers, while the values
// go in as strings: 864_500 coins are stored under the number Prop.Coin as "864500".
exampleHero.setSafeMapData(new Map(Object.entries(OWNED).map(([id, value]) => [Number(id), String(value)])));

/** Somebody who hears everything, has some money, and nothing in his bags. */
export const exampleUser = {
  userInfo: new UserInfo(),
  heroInfo: { getMainHero: () => ({ acModel: exampleHero }), voList: [], destroy: () => {} },
  bagInfo: new BagInfo(),
  loginInfo: new LoginInfo(),
  mapInfo: new MapInfo(),
} as unknown as UserController;
