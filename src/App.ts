import { type ClientMessages, type CommandType, clientMessages, type Fields } from '#proto';
import { AppConfig } from './AppConfig';
import type { AutoLanguage } from './config/newCfg/AutoLanguage';
import { ViewId } from './config/ViewConst';
import type { Sprite } from './engine/components/Sprite';
import type { Component } from './engine/node/Component';
import type { Node } from './engine/node/Node';
import type { Filled, Markup, Own } from './engine/parts/markup';
import { Logger } from './framework/log/Logger';
import type { Socket } from './game/net/socket/Socket';
import type { EventManager } from './manager/event/EventManager';
import type { NetMgr } from './manager/net/NetMgr';
import type { ActorProperties, UserController } from './manager/Player';
import type { ResManager } from './manager/res/ResManager';
import type { SoundManager } from './manager/sound/SoundManager';
import type { TimeManager } from './manager/TimeManager';
import type { I18nManager } from './manager/texts/I18nManager';
import type { LayerManager } from './manager/views/LayerManager';
import type { ViewManager } from './manager/views/ViewManager';
import type { Neighbours } from './neighbours';
import type { SdkDoor } from './sdk/Sdk';

/** Everything that is reached through the facade, and what features answer each other. */
export interface Managers extends Neighbours {
  ResManager: ResManager;
  SoundManager: SoundManager;
  SkillSoundManager: object;
  EventManager: EventManager;
  ViewManager: ViewManager;
  LayerManager: LayerManager;
  I18nManager: I18nManager;
  AutoLanguage: AutoLanguage;
  TimeManager: TimeManager;
  NetManager: NetMgr;
  SdkManger: SdkDoor;
  Socket: Socket;
  UserController: UserController;
  VisibleLodManager: object;
  MessageTipManager: { showTip(tip: MessageTip): void };
  GameData: { clear(switchingServers: boolean): void };
  Teleport: {
    teleProtNpc(tpId?: number, options?: TeleportOptions): void;
    navToFunc(point: TeleportPoint): void;
  };
  /** The tip layer of the running scene. Its origin is the centre of the screen. */
  tipLayer: Node | null;
}

declare module './config/ViewConst' {
  interface ViewData {
    [ViewId.QuickBuyMsgBox]: {
      readonly itemId: number;
      readonly needNum: number;
      readonly callback: (() => void) | undefined;
    };
  }
}

type Makers = { readonly [Name in keyof Managers]?: () => Managers[Name] };

/** A line that floats up over everything else. */
export interface MessageTip {
  readonly priority: number;
  readonly text: Markup;
  readonly isRich: boolean;
  /** Seconds. */
  readonly showTime: number;
  /** A picture instead of the text. */
  readonly path: string;
}

/** The scene of the running game, with the nodes that screens hang in. */
export interface GameScene {
  readonly node: Node;
  layerParent: Node | null;
  underLayer: Node | null;
  topUIView: Node | null;
  tipsContiner: Node | null;
  readonly UILayer: Node;
  readonly topUILayer: Node;
  readonly MapLayer: Node;
  /** Makes the layers for screens. */
  init(): void;
  showWaiting(showTips?: boolean): void;
  hideWaiting(): void;
  reLogin(): void;
}

/** A place of the teleport table, in cells of the map. */
export interface TeleportPoint {
  readonly id: number;
  readonly scene_id: number;
  readonly x: number;
  readonly y: number;
}

export interface TeleportOptions {
  /** At once, which is usual. If not, he walks where he can. */
  readonly sendToServer?: boolean;
  /** Where the walk ends, the skill bar points at its buttons. */
  readonly guide?: boolean;
  /** Somebody is to be fought there, as where there is a guide: who fights by himself goes on then. */
  readonly errand?: 'hunt';
}

/** A component that shows a picture by its path. */
interface PathPicture extends Component {
  setSpriteFrame(path: string, atlasKey?: string, onDone?: () => void): void;
}

const ITEM_PICTURES = 'image/item/';
const NEW_TOWN = 1;
/** The other scenes of the new town. */
const [FIRST_QUARTER, LAST_QUARTER] = [10002, 10018];

/** The one place through which every room reaches the managers and a handful of actions. */
export class App {
  /** Set while the game is on screen. */
  static gameScene: GameScene | null = null;
  /** For testers: the bars over the heads show numbers. */
  static showInfo = false;
  static isLoadMapFinish = false;
  /** Whether the skill bar points at its buttons when the present walk arrives. */
  static showGuide = false;
  /** Where the player walks to as soon as a teleport has brought him into the new town. */
  static navToCfg: TeleportPoint | null = null;

  private static makers: Makers = {};

  /** Each maker is asked anew every time: a manager may have been destroyed and made again. */
  static register(makers: Makers): void {
    App.makers = { ...App.makers, ...makers };
  }

  /** By name; for features there is `neighbours`. */
  static ask<Name extends keyof Managers>(name: Name): Managers[Name] {
    const make = App.makers[name];
    if (!make) throw new Error(`App.${name} was used before it was registered.`);
    return make();
  }

  static get ResManager(): ResManager {
    return App.ask('ResManager');
  }
  static get SoundManager(): SoundManager {
    return App.ask('SoundManager');
  }
  static get SkillSoundManager(): Managers['SkillSoundManager'] {
    return App.ask('SkillSoundManager');
  }
  static get EventManager(): EventManager {
    return App.ask('EventManager');
  }
  static get ViewManager(): ViewManager {
    return App.ask('ViewManager');
  }
  static get LayerManager(): LayerManager {
    return App.ask('LayerManager');
  }
  static get I18nManager(): I18nManager {
    return App.ask('I18nManager');
  }
  static get AutoLanguage(): AutoLanguage {
    return App.ask('AutoLanguage');
  }
  static get TimeManager(): TimeManager {
    return App.ask('TimeManager');
  }
  static get NetManager(): NetMgr {
    return App.ask('NetManager');
  }
  static get SdkManger(): SdkDoor {
    return App.ask('SdkManger');
  }
  static get Socket(): Managers['Socket'] {
    return App.ask('Socket');
  }
  static get UserController(): UserController {
    return App.ask('UserController');
  }
  static get EquipmentManager(): Managers['EquipmentManager'] {
    return App.ask('EquipmentManager');
  }
  static get VisibleLodManager(): Managers['VisibleLodManager'] {
    return App.ask('VisibleLodManager');
  }

  /** The properties of the player's hero. Nothing before the hero exists. */
  static get acModel(): ActorProperties | null {
    return App.makers.UserController?.().heroInfo.getMainHero()?.acModel ?? null;
  }

  static get tipLayer(): Node | null {
    const layer = App.makers.tipLayer?.();
    return layer?.isValid ? layer : null;
  }

  static get isDebug(): boolean {
    return AppConfig.isDebug;
  }
  static get isTest(): boolean {
    return AppConfig.isTest;
  }

  /** A short message that floats up and vanishes. It gives 1; to screens that is nothing, so that they can end with it. */
  static showTip<Text extends string>(text: Own<Text>, isRich?: boolean, showTime?: number, path?: string): void;
  static showTip(text: Markup, isRich = true, showTime = 1, path = ''): number {
    App.ask('MessageTipManager').showTip({ priority: 1, text, isRich, showTime, path });
    return 1;
  }

  static showWhiteFlash(): void {
    App.ViewManager.show(ViewId.WHITE_FLASH_VIEW);
  }

  /** Offers to buy what is missing of an item. */
  static showQuickBuyMsgBox(itemId: number, needNum: number, callback?: () => void): void {
    App.ViewManager.show(ViewId.QuickBuyMsgBox, { itemId, needNum, callback });
  }

  /** Forgets the player before the next login, or before he moves to another server. */
  static clearGameData(switchingServers = false): void {
    App.ask('GameData').clear(switchingServers);
  }

  static isInNewTown(sceneId: number): boolean {
    return sceneId === NEW_TOWN || (sceneId >= FIRST_QUARTER && sceneId <= LAST_QUARTER);
  }
  /** Brings the hero to a point of the teleport table: at once, or on foot where he can walk. */
  static teleProtNpc(tpId?: number, options?: TeleportOptions): void {
    App.ask('Teleport').teleProtNpc(tpId, options);
  }
  static navToFunc(point: TeleportPoint): void {
    App.ask('Teleport').navToFunc(point);
  }

  static getLan<Key extends string>(key: Key): Filled<Key> {
    return App.I18nManager.getLan(key);
  }
  static getLanCustom<const Value extends string | number = never>(
    key: string,
    params?: readonly Value[],
  ): Filled<Value> {
    return App.I18nManager.getLanCustom(key, params);
  }

  /** Shows `prefix` + `name` in the path picture on the target's node. */
  static setIcon(target: Component, name: string, prefix = '', onDone?: () => void): void {
    const picture = target.node.components.find((one): one is PathPicture => 'setSpriteFrame' in one);
    if (picture) picture.setSpriteFrame(prefix + name, '', onDone);
    else console.error('SetIcon Error! 不包含ResSprite. 请将节点添加ResSprite组件再加载资源');
  }

  static setSpriteFrame(target: Component, name: string, prefix = ITEM_PICTURES): void {
    App.setIcon(target, name, prefix);
  }

  /** Gives the node the proportions of its picture. One of the two sides stays. */
  static adaptRatio({ node, frame }: Sprite, byHeight = false): void {
    if (!frame) return;
    const ratio = frame.width / frame.height;
    if (byHeight) node.width = node.height * ratio;
    else node.height = node.width / ratio;
  }

  // Mostly for the console

  static mlog(...values: unknown[]): void {
    Logger.trace('Log', values.join(','));
  }
  static sendByTypeName<Name extends keyof ClientMessages>(
    typeName: Name,
    fields?: Fields<ClientMessages[Name]>,
  ): void {
    const type = [...clientMessages.values()].find(({ name }) => name === typeName);
    if (type) App.Socket.sendBinaryMessage(new type(fields));
  }
  /** Hears what the connection's listeners hear. */
  static listen<Message extends object>(type: CommandType<Message>, callback?: (message: Message) => void): void {
    const hear = ({ data, msgId }: { readonly data: unknown; readonly msgId: number }): void => {
      if (!(data instanceof Uint8Array)) return console.warn('ret is null');
      const message = type.decode(data);
      App.mlog(msgId, '\n\t', message);
      callback?.(message);
    };
    App.Socket.addEventListener(App, hear, type.Proto.ID);
  }
}

// For the console of testers.
Object.assign(globalThis, { App });
