import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { LoginEvent } from '../../../../config/LoginEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { RichText } from '../../../../engine/components/RichText';
import type { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { tween } from '../../../../engine/tween/Tween';
import { LoadUtils } from '../../../../framework/assets/LoadUtils';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Store } from '../../../../manager/Store';
import { SoundId } from '../../../../manager/sound/SoundId';
import { storage } from '../../../../manager/storage';
import { PlatFormUtils } from '../../../../platform/PlatFormUtils';
import { TimingType } from '../../../../sdk/TimingType';
import type { ResSprite } from '../../../component/ResSprite';
import { SceneBase } from '../../../component/SceneBase';
import type { UIButton } from '../../../component/UIButton';
import { getCacheRootPath } from '../../boot/cacheRoot';
import { MsgBox } from '../../msgBox/model/MsgBox';
import { requestLogin, requestNotices, requestServerInfo, requestServerState } from '../model/backEnd';
import { preLoader } from '../model/PreLoader';
import { stateIcon } from './stateIcon';

const UNDER_MAINTENANCE = 0;

const isPhone = (): boolean => PlatFormUtils.isAndroidPlatform() || PlatFormUtils.isIOSPlatform();

/** The login: it names the account to the back end, shows the chosen server, and leads into the game. */
export class Loading extends SceneBase {
  ageBtn!: UIButton;
  noticeBtn!: UIButton;
  /** There is something new to read. */
  noticeDot!: Node;
  accountBtn!: UIButton;
  fixedBtn!: UIButton;
  btnSelectServer!: UIButton;
  btnCheck!: UIButton;
  startBtn!: UIButton;
  /** Everything that needs a login. */
  loginNode!: Node;
  conBottom!: Node;
  /** What would shine through an open dialog. */
  bottom!: Node;
  lantern!: Node;
  /** Behind everything. Who stands on it comes later. */
  picture!: Node;
  /** Outlives the change to the game, with the loading screen on it. */
  viewNode!: Node;
  serverImFlag!: ResSprite;
  lblServerName!: Label;
  lblZhuzuo!: RichText;
  lbVersion!: Label;

  protected override onLoad(): void {
    super.onLoad();
    this.init();
    App.SoundManager.playLoginMusic(SoundId.LOGIN);
    AppConfig.initParams();
    Logger.enable = AppConfig.isDebug;
    Logger.reportUrl = AppConfig.getErrorReportUrl();
    LoadUtils.remoteBundle = AppConfig.resourceBundle;
    App.UserController.loginInfo.init(AppConfig.isTest);
    Store.setItem('Guid', AppConfig.openId);
    this.loginNode.active = this.conBottom.active = false;
    // Phones have started their channel before the update, which builds under review skip.
    if (!isPhone() || AppConfig.isPreRelease) App.SdkManger.init();
    if (!isPhone()) return this.begin();
    void findBundleVersion().then(() => this.isValid && this.begin());
  }

  private begin(): void {
    this.connectButtons();
    this.listen();
    this.login();
    this.btnCheck.checked = Number(Store.getItem('Agree')) === 1;
    tween(this.lantern)
      .repeat(Infinity, (swing) => swing.by(1, { y: 15 }).by(1, { y: -15 }))
      .start();
    requestNotices(() => this.isValid && this.updateSurroundings());
    requestServerState((qualification) => {
      this.conBottom.active = true;
      this.lblZhuzuo.string = qualification;
    });
    const { appVersion, resourceMd5 } = AppConfig;
    this.lbVersion.string = appVersion && `当前版本号：${appVersion}${resourceMd5 && `，资源版本号：${resourceMd5}`}`;
  }

  /** The loading screen stays open through the change to the game, whose scene takes over the managers. */
  protected override closeManagers(): void {
    framework.timer.clearAll(this);
  }

  private connectButtons(): void {
    const { ViewManager } = App;
    const open =
      (id: string, data: object = {}) =>
      (): void =>
        ViewManager.show(id, data);
    this.ageBtn.setOnClick(open(ViewId.AGE_TIPS, { type: 'age', title: '适龄提示' }));
    this.noticeBtn.setOnClick(open(ViewId.GONG_GAO));
    this.accountBtn.setOnClick(open(ViewId.ACCOUNT_VIEW));
    this.btnSelectServer.setOnClick(open(ViewId.SELECT_SERVER));
    this.startBtn.setOnClick(this.onStartGame, this);
    this.btnCheck.setCheckedCallBack(({ checked }) => Store.setItem('Agree', checked ? 1 : 0));
    this.fixedBtn.setOnClick(this.onClickClear, this);
    this.fixedBtn.node.active = isPhone();
  }

  private listen(): void {
    const { EventManager } = App;
    EventManager.addEventListener(GameEvent.VIEW_SHOW, this.updateSurroundings, this);
    EventManager.addEventListener(GameEvent.VIEW_CLOSE, this.updateSurroundings, this);
    EventManager.addEventListener(LoginEvent.SELECT_SERVER_VIEW_CLOSED, this.updateShowServer, this);
    EventManager.addEventListener(LoginEvent.REQUEST_SERVER_LIST, this.onLoggedIn, this);
    EventManager.addEventListener(LoginEvent.ENTER_GAME, this.onStartGame, this);
    EventManager.addEventListener(
      LoginEvent.OPEN_PRIVACY_POLICY_URL_VIEW,
      (type) => type && App.ViewManager.show(ViewId.AGE_TIPS, { type }),
      this,
    );
  }

  /** Channels of phones and mini-games log in by themselves, and report it. */
  private login(): void {
    const hasOwnLogin = isPhone() || PlatFormUtils.isWxPlatform();
    const { SdkManger } = App;
    if (hasOwnLogin && SdkManger.getSdkBase()!.SdkName !== 'SdkBase') return SdkManger.SDKLogin();
    SdkManger.hideSplash();
    requestLogin((loggedIn) => {
      if (loggedIn) this.onLoggedIn();
    });
  }

  private onLoggedIn(): void {
    this.loginNode.active = this.conBottom.active = true;
    this.updateShowServer();
    Logger.tm_log('login shown');
    void this.showPeople();
    void this.getPrefab(ViewId.LOADING_VIEW).then(
      () => preLoader.start(),
      () => preLoader.start(),
    );
  }

  private async showPeople(): Promise<void> {
    if (this.picture.children.length) return;
    const people = await this.getPrefabNode('ui/login/titlePeople').catch(() => null); // the loader has said why
    if (people && this.isValid) this.picture.addChild(people);
  }

  private updateSurroundings(): void {
    this.bottom.opacity = App.ViewManager.hasViewOpened() ? 0 : 255;
    this.noticeDot.active = App.UserController.loginInfo.getGonggaoList().some(({ isRed }) => isRed);
  }

  private updateShowServer(): void {
    this.lblServerName.string = AppConfig.serverName;
    this.serverImFlag.setSpriteFrame(stateIcon(AppConfig.serverStatus));
  }

  private onStartGame(): void {
    if (!this.btnCheck.checked)
      return App.ViewManager.show(ViewId.MsgBoxEx, { content: '请阅读/勾选用户协议和隐私保护协议', title: '' });
    if (Number(AppConfig.serverStatus) === UNDER_MAINTENANCE) return App.showTip('服务器维护中。。。');
    this.startBtn.disabled = true;
    Store.setItem(`${AppConfig.openId}selServerId`, AppConfig.serverID);
    Logger.tm_log('start button');
    stage.persist(this.viewNode);
    App.LayerManager.cover = this.viewNode;
    App.ViewManager.show(ViewId.LOADING_VIEW, {}, false, this.viewNode);
    App.SdkManger.trackEvent(TimingType.START_GAME);
    requestServerInfo();
  }

  private onClickClear(): void {
    const box = new MsgBox();
    box.showVertical('是否确认清理游戏缓存？');
    box.setOKCallBack(clearLocalData, this);
    GlobalFunc.showMsgBox(box);
  }
}

/** Which version of the remote content this start takes. Never rejects. */
async function findBundleVersion(): Promise<void> {
  const { remoteUrl, resourceBundle, resourceMd5 } = AppConfig;
  LoadUtils.remoteUrl = remoteUrl;
  LoadUtils.registerBundle({ bundleName: resourceBundle, remoteUrl, nativeRemote: true });
  const version = await LoadUtils.initRemoteBundleVersion(AppConfig.getBundleVersionsUrl());
  if (version) AppConfig.resourceMd5 = version;
  else if (resourceMd5) LoadUtils.setFallbackBundleVersion(resourceMd5);
}

function clearLocalData(): void {
  const { files } = globalThis.nativeBridge!;
  for (const folder of [getCacheRootPath(), `${getCacheRootPath()}_temp`]) files.removeFolder(folder);
  storage.clear();
  App.SoundManager.stopBG();
  globalThis.nativeBridge!.restart();
}
