import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { LoginEvent } from '../../../../config/LoginEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { SelectionMode } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import type { ServerListVO, ServerVO } from '../../../../manager/Player';
import { channelId } from '../../../../sdk/channelId';
import { TimingType } from '../../../../sdk/TimingType';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { NavBtnBarVir } from '../../../component/lists/navigation/NavBtnBarVir';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import { HISTROY_NUM, readServerList, type ServerListReply } from '../model/serverList';

const CLOSE_SECONDS = 0.1;

/** All servers by pages. Those where the player has a hero come first, and lead straight into the game. */
export class SelectSeverPanel extends BaseView {
  /** Shown instead of servers. */
  empty!: Node;
  /** Until the back end has answered. */
  waiting!: Node;
  /** Why there is no list, and the way to another try. */
  failure!: Node;
  reason!: Label;
  retryBtn!: UIButton;
  typeBar!: NavBtnBarVir<NavBtnData & { readonly data: ServerVO }>;
  serverList!: VirtualViewList<ServerListVO>;

  protected override onLoad(): void {
    this.empty.active = this.failure.active = false;
    this.retryBtn.setOnClick(this.getServerList, this);
    this.serverList.selectionMode = SelectionMode.NONE;
    this.serverList.itemClickEvents = [(_cell, _index, _selected, server) => server && this.choose(server)];
    this.typeBar.onSelectionChanged = ({ data }) => this.showPage(data);
  }
  protected override start(): void {
    this.getServerList();
  }

  private getServerList(): void {
    const { SdkManger, NetManager } = App;
    const { spId, openId, appVersion } = AppConfig;
    this.failure.active = false;
    this.waiting.active = true;
    SdkManger.trackEvent(TimingType.REQ_SERVER_LIST_BEGIN);
    NetManager.sendGet(
      AppConfig.getServerListUrl(spId, openId, channelId(), appVersion),
      (reply) => this.onReply(reply as ServerListReply),
      () => this.fail('网络请求失败'),
    );
  }

  private onReply(reply: ServerListReply): void {
    if (!this.node.isValid) return;
    this.waiting.active = false;
    try {
      if (reply.errmsg) return this.fail(reply.errmsg);
      const pages = readServerList(reply);
      const { loginInfo } = App.UserController;
      loginInfo.setServers(pages);
      loginInfo.setHistroyServers(loginInfo.getListByIdx(HISTROY_NUM));
      this.typeBar.setData(pages.map((data) => ({ navText: data.name, data })));
      if (!pages.length) this.explain('暂时没有开放的区服，请稍后再试');
      App.SdkManger.trackEvent(TimingType.REQ_SERVER_LIST_SUCESS);
    } catch (error) {
      console.error('处理服务器列表数据时发生错误:', error);
      this.fail('数据处理失败');
    }
  }

  private fail(message: string): void {
    console.error('服务器列表加载失败:', message);
    App.SdkManger.trackEvent(TimingType.REQ_SERVER_LIST_FAIL);
    if (this.node.isValid) this.explain(message);
  }
  private explain(message: string): void {
    this.waiting.active = false;
    this.reason.string = message;
    this.failure.active = true;
  }

  private showPage({ list }: ServerVO): void {
    App.UserController.loginInfo.parseRegionServers(list);
    this.empty.active = !list.length;
    this.serverList.ShowData(list);
    this.serverList.ScrollToTop(0);
  }

  private choose({ index, name, status, isHistory }: ServerListVO): void {
    Object.assign(AppConfig, { serverID: index, serverName: name, serverStatus: status });
    App.EventManager.emitEvent(LoginEvent.SELECT_SERVER_VIEW_CLOSED);
    if (isHistory) App.EventManager.emitEvent(LoginEvent.ENTER_GAME);
    this.scheduleOnce(() => this.close(), CLOSE_SECONDS);
  }
}
