import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { LoginEvent } from '../../../../config/LoginEvent';
import { ViewId } from '../../../../config/ViewConst';
import { assets } from '../../../../engine/assets/Assets';
import { Label } from '../../../../engine/components/Label';
import type { RichText } from '../../../../engine/components/RichText';
import type { Node } from '../../../../engine/node/Node';
import { stage } from '../../../../engine/node/Stage';
import { MultBatch2D } from '../../../../engine/parts/MultBatch2D';
import { markup } from '../../../../engine/parts/markup';
import { tween } from '../../../../engine/tween/Tween';
import { framework } from '../../../../framework/Framework';
import { Logger } from '../../../../framework/log/Logger';
import { Store } from '../../../../manager/settings/Store';
import { SoundId } from '../../../../manager/sound/SoundId';
import { PlatFormUtils } from '../../../../platform/PlatFormUtils';
import { TimingType } from '../../../../sdk/TimingType';
import { SceneBase } from '../../../component/base/SceneBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { getCurrentVersion } from '../../boot/installed';
import { ask } from '../../msgBox/model/ask';
import { requestLogin, requestNotices, requestServerInfo, requestServerState } from '../model/backEnd';
import { downloadAll, isDownloaded } from '../model/download';
import { clearLocalData, findBundleVersion, isPhone, registerBundles } from '../model/localData';
import { PreLoader } from '../model/PreLoader';
import { stateIcon } from './stateIcon';

const UNDER_MAINTENANCE = 0;

/** Of the floating hint, in pixels. */
const SWAY = 15;
const ALL_NOTICES = 'ui/login/gongGaoView';
const DOWNLOAD = '下载';

/** The login: it names the account to the back end, shows the chosen server, and leads into the game. */
export class Loading extends SceneBase {
  ageBtn!: UIButton;
  noticeBtn!: UIButton;
  accountBtn!: UIButton;
  downloadBtn!: UIButton;
  fixedBtn!: UIButton;
  btnSelectServer!: UIButton;
  btnCheck!: UIButton;
  startBtn!: UIButton;
  /** The server and the start button. */
  loginNode!: Node;
  /** What the law wants to be said. */
  conBottom!: Node;
  /** What would shine through an open dialog. */
  bottom!: Node;
  /** Says what the account button is for, until somebody has tried it. */
  tipsNode!: Node;
  /** Behind everything. Who stands on it comes later. */
  picture!: Node;
  /** Outlives the change to the game, with the loading screen on it. */
  viewNode!: Node;
  serverImFlag!: ResSprite;
  lblServerName!: Label;
  lblZhuzuo!: RichText;
  lbVersion!: Label;
  /** The player's answer to his channel's question about his data. */
  isSDKAgree = false;

  protected override onLoad(): void {
    this.init();
    MultBatch2D.enable = true;
    AppConfig.initParams();
    registerBundles();
    App.SoundManager.playLoginMusic(SoundId.LOGIN);
    Logger.enable = AppConfig.isDebug;
    Logger.reportUrl = AppConfig.getErrorReportUrl();
    App.UserController.loginInfo.init(AppConfig.isTest);
    Store.setItem('Guid', AppConfig.openId);
    this.loginNode.active = this.conBottom.active = false;
    // Phones have started their channel before the update, which some builds under review skip.
    if (!isPhone() || !App.SdkManger.getSdkBase()) App.SdkManger.init();
    if (!isPhone()) return this.begin();
    void findBundleVersion().then(() => this.isValid && this.begin());
  }

  private begin(): void {
    // When they are needed, there may be no network to fetch them.
    for (const box of [ViewId.OffLineUI, ViewId.MsgBoxEx]) void this.getPrefab(box).catch(() => null);
    this.connectButtons();
    this.connectEvents();
    this.login();
    this.btnCheck.checked = Number(Store.getItem('Agree')) === 1;
    this.startTipsTween();
    requestNotices();
    requestServerState((qualification) => {
      if (!this.isValid) return;
      this.conBottom.active = true;
      this.lblZhuzuo.string = qualification;
    });
    const version = getCurrentVersion();
    this.lbVersion.string = version && `当前版本号：${version}，资源版本号：${AppConfig.resourceMd5}`;
  }

  private startTipsTween(): void {
    tween(this.tipsNode)
      .repeat(Infinity, (sway) => sway.by(1, { y: SWAY }).by(1, { y: -SWAY }))
      .start();
  }

  /** The loading screen stays open through the change to the game, whose scene takes over the managers. */
  protected override closeManagers(): void {
    framework.timer.clearAll(this);
  }

  // This scene says by itself what it waits for.
  override showWaiting(): void {}
  override hideWaiting(): void {}

  private connectButtons(): void {
    const { ViewManager } = App;
    this.ageBtn.setOnClick(() => ViewManager.show(ViewId.AGE_TIPS, { type: 'age', title: '适龄提示' }));
    this.noticeBtn.setOnClick(() => ViewManager.show(ViewId.GONG_GAO));
    this.accountBtn.setOnClick(this.switchAccount, this);
    this.downloadBtn.setOnClick(this.download, this);
    if (isDownloaded()) this.offerDownload('已下载');
    this.btnSelectServer.setOnClick(() => ViewManager.show(ViewId.SELECT_SERVER));
    this.startBtn.setOnClick(this.onStartGame, this);
    this.btnCheck.setCheckedCallBack(({ checked }) => Store.setItem('Agree', checked ? 1 : 0));
    this.fixedBtn.setOnClick(this.onClickClear, this);
    this.fixedBtn.node.active = isPhone();
  }

  private connectEvents(): void {
    this.listen(GameEvent.VIEW_SHOW, this.updateSurroundings);
    this.listen(GameEvent.VIEW_CLOSE, this.updateSurroundings);
    this.listen(LoginEvent.SELECT_SERVER_VIEW_CLOSED, this.updateShowServer);
    this.listen(LoginEvent.CHECK_WX_PRIVACY, (agreed) => (this.isSDKAgree = agreed));
    this.listen(LoginEvent.REQUEST_SERVER_LIST, this.requestServerList);
    this.listen(LoginEvent.ENTER_GAME, this.onStartGame);
    this.listen(
      LoginEvent.OPEN_PRIVACY_POLICY_URL_VIEW,
      (type) => type && App.ViewManager.show(ViewId.AGE_TIPS, { type }),
    );
  }

  /** Channels of phones and mini-games log in by themselves, and report it. */
  private login(): void {
    const hasOwnLogin = isPhone() || PlatFormUtils.isWxPlatform();
    const { SdkManger } = App;
    if (hasOwnLogin && SdkManger.getSdkBase()!.SdkName !== 'SdkBase') return SdkManger.SDKLogin();
    SdkManger.hideSplash();
    requestLogin(
      () => this.isValid,
      (loggedIn) => (loggedIn ? this.requestServerList() : this.loadAhead()),
    );
    this.showLogin();
    this.startBtn.disabled = true; // nobody plays before the back end knows him
  }

  /** The account is logged in: the player may choose where to play. */
  private requestServerList(): void {
    this.showLogin();
    this.setBtnFree();
    this.updateShowServer();
    Logger.tm_log('login shown', Date.now());
    void this.showPeople();
    this.loadAhead();
  }
  private showLogin(): void {
    this.loginNode.active = this.conBottom.active = true;
  }
  private loadAhead(): void {
    this.getPrefab(ViewId.LOADING_VIEW).catch(() => null);
    void PreLoader.instance.start();
  }

  private async showPeople(): Promise<void> {
    if (this.picture.children.length) return;
    const people = await this.getPrefabNode('ui/login/titlePeople').catch(() => null); // the loader has said why
    if (people && this.isValid) this.picture.addChild(people);
  }

  private updateSurroundings(): void {
    this.bottom.opacity = App.ViewManager.hasViewOpened() ? 0 : 255;
  }

  private updateShowServer(): void {
    this.lblServerName.string = AppConfig.serverName;
    this.serverImFlag.setSpriteFrame(stateIcon(AppConfig.serverStatus));
  }

  private onStartGame(): void {
    if (this.startBtn.disabled) return; // it has begun: a server of the list was tapped twice
    if (!this.btnCheck.checked)
      return App.ViewManager.show(ViewId.MsgBoxEx, { content: markup`请阅读/勾选用户协议和隐私保护协议`, title: '' });
    if (Number(AppConfig.serverStatus) === UNDER_MAINTENANCE) return App.showTip('服务器维护中。。。');
    this.startBtn.disabled = true;
    Store.setItem(`${AppConfig.openId}selServerId`, AppConfig.serverID);
    Logger.tm_log('start button', Date.now());
    stage.persist(this.viewNode);
    App.LayerManager.cover = this.viewNode;
    App.ViewManager.show(ViewId.LOADING_VIEW, undefined, { layer: this.viewNode });
    this.getPrefab(ViewId.LOADING_VIEW).catch(() => this.setBtnFree()); // without it there is no way on
    App.SdkManger.trackEvent(TimingType.START_GAME);
    requestServerInfo();
  }

  setBtnFree(): void {
    this.startBtn.disabled = false;
  }
  onSocketError(): void {
    App.showTip(App.getLanCustom('language51') || '连接失败，请重启游戏'); // before the first game there are no tables
    this.setBtnFree();
  }

  /** All notices on one page, as soon as the player gets to see this scene. */
  showNoticeView(): void {
    Logger.log('showNoticeView');
    this.conBottom.active = true;
    this.listen(LoginEvent.OPEN_NOTICE_FINISH, this.openNoticeFinish);
    App.ViewManager.show(ALL_NOTICES);
  }
  private openNoticeFinish(): void {
    Logger.log('openNoticeFinish');
    App.EventManager.removeEventListener(LoginEvent.OPEN_NOTICE_FINISH, this.openNoticeFinish, this);
  }

  private switchAccount(): void {
    this.tipsNode.active = false;
    App.ViewManager.show(ViewId.ACCOUNT_VIEW);
  }

  /** What the button says. It can be tapped only while there is something to fetch. */
  private offerDownload(text: string): void {
    this.downloadBtn.disabled = text !== DOWNLOAD;
    this.downloadBtn.node.getComponentInChildren(Label)!.string = text;
  }
  private async download(): Promise<void> {
    const tell = (text: string): void => {
      if (this.isValid) this.offerDownload(text);
    };
    tell('0%');
    const isWhole = await downloadAll((share) => tell(`${Math.floor(share * 100)}%`));
    tell(isWhole ? '已下载' : DOWNLOAD);
    if (isWhole || !this.isValid) return;
    App.showTip('加载失败，请检查网络后重试');
  }

  private async onClickClear(): Promise<void> {
    if (await ask({ text: markup`是否确认清理游戏缓存？` })) clearLocalData();
  }
}

/** What is loaded at the moment. */
function dump(): void {
  const { references } = assets;
  for (const [asset, owners] of references) Logger.trace(asset, owners);
  Logger.trace('当前资源总数:', references.size);
}

// For the console of testers.
Object.assign(globalThis, { dump });
