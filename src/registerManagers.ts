import { App } from './App';
import { AppConfig } from './AppConfig';
import { AutoLanguage } from './config/newCfg/AutoLanguage';
import { assets } from './engine/assets/Assets';
import { stage } from './engine/node/Stage';
import { SceneBase } from './game/component/base/SceneBase';
import { FlyItemAni } from './game/component/pictures/FlyItemAni';
import { UserController } from './game/control/UserController';
import { connectBags } from './game/modules/bag/model/connectBags';
import { MsgBox } from './game/modules/msgBox/model/MsgBox';
import { neighbours } from './game/neighbours';
import { Misc15 } from './game/net/protocol/Misc15';
import { Spark104 } from './game/net/protocol/Spark104';
import { Socket } from './game/net/socket/Socket';
import { EventManager } from './manager/event/EventManager';
import { GameData } from './manager/GameData';
import { GameManager } from './manager/GameManager';
import { GlobalFunc } from './manager/GlobalFunc';
import { NetMgr } from './manager/net/NetMgr';
import { ResManager } from './manager/res/ResManager';
import { SoundManager } from './manager/sound/SoundManager';
import { TimeManager } from './manager/TimeManager';
import { I18nManager } from './manager/texts/I18nManager';
import { LayerManager } from './manager/views/LayerManager';
import { MessageTipManager } from './manager/views/MessageTipManager';
import { PopupManager } from './manager/views/PopupManager';
import { ViewManager } from './manager/views/ViewManager';
import './sdk/nativeCallbacks';
import { SdkManger } from './sdk/SdkManger';

/** Puts everything behind the facade and gives the lower rooms what they need of the higher ones. Comes before any scene. */
export function registerManagers(): void {
  assets.bundleOf = (path) => AppConfig.getBundleName(path);
  App.register({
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
    EquipmentManager: () => neighbours.EquipmentManager,
    MessageTipManager: () => MessageTipManager,
    GameData: () => GameData,
    tipLayer: () => stage.scene?.getComponentInChildren(SceneBase)?.tipLayer ?? null,
  });
  GlobalFunc.register({
    msgBox: () => new MsgBox(),
    flyItems: () => GameManager.instance!.otherMgr.getFlyItemPrefab().getComponent(FlyItemAni)!,
  });
  connectBags();
  PopupManager.requestHangUp = () => Misc15.sendHangupData();
  PopupManager.requestExpedition = () => Spark104.requestData();
}
