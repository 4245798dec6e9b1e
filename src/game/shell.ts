/*
 * Gathers shared services, message receivers and start-up work into one object that is checked
 * against `Feature` but keeps its own precise type. Services are given as functions, so building
 * the object fetches no instance and fixes no order among them. Receivers are handed over
 * directly, keyed by protocol name, and the start-up work waits until `asks` is called.
 */
import { AutoLanguage } from '../config/newCfg/AutoLanguage';
import { stage } from '../engine/node/Stage';
import { EventManager } from '../manager/event/EventManager';
import { GameData } from '../manager/GameData';
import { GlobalFunc } from '../manager/GlobalFunc';
import { NetMgr } from '../manager/net/NetMgr';
import { ResManager } from '../manager/res/ResManager';
import { Store } from '../manager/settings/Store';
import { SoundManager } from '../manager/sound/SoundManager';
import { TimeManager } from '../manager/TimeManager';
import { I18nManager } from '../manager/texts/I18nManager';
import { LayerManager } from '../manager/views/LayerManager';
import { MessageTipManager } from '../manager/views/MessageTipManager';
import { PopupManager } from '../manager/views/PopupManager';
import { ViewManager } from '../manager/views/ViewManager';
import { SdkManger } from '../sdk/SdkManger';
import { SceneBase } from './component/base/SceneBase';
import { kindle } from './component/pictures/blow';
import { receiveTips } from './control/receivers/tips';
import { UserController } from './control/UserController';
import type { Feature } from './Feature';
import { MsgBox } from './modules/msgBox/model/MsgBox';
import { receiveDefault } from './net/protocol/Default0';
import { receiveLogin } from './net/protocol/Login255';
import { Misc15 } from './net/protocol/Misc15';
import { Spark104 } from './net/protocol/Spark104';
import { Socket } from './net/socket/Socket';
import { HyperlinkHandler } from './utils/HyperlinkHandler';

/** What everything else stands on: the managers behind `App`, and the connection. */
export const shell = {
  managers: {
    // `getInstance` runs when the entry is called, not while this object is built.
    ResManager: () => ResManager.getInstance(),
    SoundManager: () => SoundManager.getInstance(),
    EventManager: () => EventManager.getInstance(),
    ViewManager: () => ViewManager.getInstance(),
    LayerManager: () => LayerManager.getInstance(),
    I18nManager: () => I18nManager.getInstance(),
    AutoLanguage: () => AutoLanguage.getInstance(),
    TimeManager: () => TimeManager.getInstance(),
    NetManager: () => NetMgr.getInstance(),
    Socket: () => Socket.getInstance(),
    SdkManger: () => SdkManger.getInstance(),
    UserController: () => UserController.getInstance(),
    // Here the imported value itself is the service, so there is no instance to fetch; the
    // function only keeps the entry's form like the others.
    MessageTipManager: () => MessageTipManager,
    GameData: () => GameData,
    // Searched for anew on each call, so the result follows a change of scene. It's null while
    // there is no scene, or none of its nodes carries a `SceneBase`, and callers must allow for
    // that.
    tipLayer: () => stage.scene?.getComponentInChildren(SceneBase)?.tipLayer ?? null,
    Store: () => Store,
    GlobalFunc: () => GlobalFunc,
    HyperlinkHandler: () => HyperlinkHandler,
    MsgBox: () => MsgBox,
    Misc15: () => Misc15,
    Spark104: () => Spark104,
  },
  receives: { Login255: receiveLogin, Default0: receiveDefault, Chat7: receiveTips },
  asks: () => {
    PopupManager.instance.init();
    kindle();
  },
} satisfies Feature;
