import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_LevelInfo } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { BaseLoadResComponent } from '../../../../framework/assets/BaseLoadResComponent';
import { GameData } from '../../../../manager/GameData';
import { Store } from '../../../../manager/Store';
import { watchForeground } from '../../../../platform/foreground';
import type { BallBarCom } from '../../../component/BallBarCom';
import type { ResSprite } from '../../../component/ResSprite';
import { relive } from '../../../control/relive';
import { UserController } from '../../../control/UserController';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { MapManager } from '../../../map/MapManager';
import { Arena101 } from '../../../net/protocol/Arena101';
import { Bag10 } from '../../../net/protocol/Bag10';
import { Friend14 } from '../../../net/protocol/Friend14';
import { Guild11 } from '../../../net/protocol/Guild11';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { Spark104 } from '../../../net/protocol/Spark104';
import { RandomChatType } from '../../../unit/PlayerType';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { TimerUtil } from '../../../utils/TimerUtil';
import { JoystickController } from './JoystickController';
import { SceneComponents } from './SceneComponents';

const Bag = gameProto.enum_def.BagType;
const BAGS = [Bag.enBag_Weapon, Bag.enBag_Defence, Bag.enBag_Relic, Bag.enBag_Other, Bag.enBag_SoulCard];
const GREETING_SECONDS = 2;
const SHOWN: readonly number[] = [
  Prop.CREATURE_HP,
  Prop.CREATURE_MAXHP,
  Prop.CREATURE_MP,
  Prop.CREATURE_MAXMP,
  Prop.ACTOR_Exp,
  Prop.CREATURE_LEVEL,
  Prop.CurBattle,
];

/**
 * The main screen. The game counts as entered once three things are there, in whatever order they come: the player's
 * settings, the first map with his hero, and this screen.
 */
export class MainUIControler extends BaseLoadResComponent {
  static instance: MainUIControler | null = null;

  UIRoot!: Node;
  /** Panels of the present kind of scene. */
  otherRoot!: Node;
  /** Screens that open among its buttons. */
  mainuiContainer!: Node;
  heroHead!: ResSprite;
  userName!: Label;
  userLevel!: Label;
  userPower!: Label;
  userExpBar!: ProgressBar;
  userExpLabel!: Label;
  hpBall!: BallBarCom;
  mpBall!: BallBarCom;
  msLabel!: Label;

  isEnterGameFinish = false;
  private hasSettings = false;
  private hasMap = false;
  private scenes!: SceneComponents;
  private endWatch!: () => void;

  protected override onLoad(): void {
    MainUIControler.instance = this;
    this.scenes = new SceneComponents(this, this.otherRoot);
    const { EventManager, ViewManager, LayerManager } = App;
    LayerManager.windowBackLayer = this.mainuiContainer;
    this.endWatch = watchForeground(
      (detail) => EventManager.emitEvent(GameEvent.APP_RESUME, detail),
      (detail) => EventManager.emitEvent(GameEvent.APP_PAUSE, detail),
    );
    EventManager.addEventListener(GameEvent.GAME_SETTING_FINISH, this.onSettings, this);
    EventManager.addEventListener(GameEvent.FINISH_LOADING, this.onMap, this);
    EventManager.addEventListener(GameEvent.ENTER_WORLD_COMP, this.onWorld, this);
    EventManager.addEventListener(GameEvent.MainUI_Update, this.refresh, this);
    EventManager.addEventListener(GameEvent.CREATE_ROLE_SUCCESS, this.refresh, this);
    EventManager.addEventListener(GameEvent.CHANGE_NAME_SUCCESS, this.refresh, this);
    EventManager.addEventListener(GameEvent.MY_ACMODEL_PROP, this.onProperty, this);
    EventManager.addEventListener(GameEvent.ENTER_AREA_SAFE, () => this.setSafe(true), this);
    EventManager.addEventListener(GameEvent.ENTER_AREA_OUTSIDE, () => this.setSafe(false), this);
    EventManager.addEventListener(GameEvent.SOCKET_NET_LATENCY_UPDATED, this.onLatency, this);
    EventManager.addEventListener(GameEvent.RECONNECT_START, this.leaveGame, this);
    EventManager.addEventListener(GameEvent.MainUI_Hide_Node, (names) => this.showParts(names, false), this);
    EventManager.addEventListener(GameEvent.MainUI_Show_Node, (names) => this.showParts(names, true), this);
    ViewManager.behind.add(this.showBehind);
    this.onWorld();
    this.refresh();
    // What came before this screen tells of itself.
    this.hasSettings = Store.getItemServer(Store.GAME_SET) === 1;
    this.hasMap ||= App.isLoadMapFinish && !LayerManager.cover;
    this.join();
  }
  protected override onDestroy(): void {
    this.endWatch();
    App.ViewManager.behind.delete(this.showBehind);
    App.EventManager.targetOff(this);
    this.scenes.destroy();
    relive.isEntered = false;
    if (MainUIControler.instance === this) MainUIControler.instance = null;
    super.onDestroy();
  }

  /** Nothing of the world is seen through a full screen. */
  private readonly showBehind = (isShown: boolean): void => {
    MapManager.isShowMapNode(isShown);
    this.UIRoot.opacity = this.otherRoot.opacity = isShown ? 255 : 0;
  };

  private showParts(names: readonly string[] = [], isShown: boolean): void {
    for (const name of names) {
      const part = this.node.find(name);
      if (part) part.active = isShown;
    }
  }

  protected override update(dt: number): void {
    this.scenes.update(dt);
  }

  // Entering

  private onSettings(): void {
    if (MapManager.curMap) App.SoundManager.playMusicByScene(MapManager.curMapId);
    this.hasSettings = true;
    this.join();
  }
  private onMap(): void {
    this.hasMap = true;
    this.join();
  }
  private join(): void {
    if (!this.hasSettings || !this.hasMap || this.isEnterGameFinish) return;
    this.isEnterGameFinish = relive.isEntered = true;
    App.ViewManager.closeByUri(ViewId.LOADING_VIEW);
    App.LayerManager.cover?.destroy();
    App.LayerManager.cover = null;
    Guild11.sendGetGuildList();
    Friend14.sendRequestFriendList();
    Arena101.requestArenaInfo();
    Arena101.requestArenaSelectList();
    for (const bag of BAGS) Bag10.sendGetBagList(bag);
    PetAdventrue103.sendPetAdventrueData();
    Spark104.requestData();
    App.EventManager.emitEvent(GameEvent.ENTER_GAME);
    relive.release();
    this.scheduleOnce(this.greet, GREETING_SECONDS);
  }
  /** Once a day the hero may have something to say. */
  private greet(): void {
    const hero = MapManager.curMap?.mainPlayer;
    if (!hero || !TimerUtil.checkFirstLoginToday()) return;
    hero.updateRandomChat(RandomChatType.FirstLogin);
    Store.setItem(`LastLoginTime${App.acModel!.roleId}`, TimerUtil.now());
  }
  /** A new login follows, here or on another server: what was asked for on entering is asked for again. */
  leaveGame(): void {
    this.isEnterGameFinish = relive.isEntered = false;
    this.hasSettings = false;
  }

  private onWorld(): void {
    const map = MapManager.curMap;
    if (!map) return;
    this.hasMap ||= !App.LayerManager.cover; // the loading screen tells when it may go
    this.scenes.show(map.sceneId);
    this.getComponent(JoystickController)?.reset();
    this.refresh();
    this.join();
  }
  private setSafe(isSafe: boolean): void {
    UserController.getInstance().isAreaSafe = isSafe;
  }

  // What is shown

  private onProperty(id: number): void {
    if (SHOWN.includes(id)) this.refresh();
  }
  private onLatency({ last }: { readonly last: number }): void {
    this.msLabel.string = last >= 0 ? `${last}ms` : '';
  }

  private refresh(): void {
    const hero = App.acModel as ActorPropertyModel | null;
    if (!hero) return;
    this.userName.string = hero.pureName || UserController.getInstance().userInfo.name;
    this.userLevel.string = `Lv.${hero.lv}`;
    this.userPower.string = StringUtils.formatCurrencyKM(hero.power, 1);
    this.heroHead.setSpriteFrame(
      `${Bundles.HERO}head_${UserController.getInstance().heroInfo.getMainHero()!.identity}`,
    );
    this.hpBall.setPro(hero.hp, hero.maxHp);
    this.mpBall.setPro(hero.mp, hero.maxMp);
    const needed = CFG_LevelInfo.getOrNull(hero.lv)?.exp ?? 0;
    const share = needed ? Math.min(1, hero.exp / needed) : 0;
    this.userExpBar.value = share;
    this.userExpLabel.string = `经验 ${(share * 100).toFixed(2)}%`;
  }
}

GameData.onClear({ 'MainUIControler.isEnterGameFinish': () => MainUIControler.instance?.leaveGame() });
