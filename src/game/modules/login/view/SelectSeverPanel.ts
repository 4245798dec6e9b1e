/*
 * Fetches the list of servers and lets the player pick one. start() sends the request, onReply()
 * turns the answer into pages for the type bar, and the page selected there goes through
 * showPage() into the server list. A click on a row ends in choose(), which writes the server to
 * AppConfig and tells the rest of the login by events. The handlers are set in onLoad, before data
 * can arrive.
 */
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { LoginEvent } from '../../../../config/LoginEvent';
import type { Node } from '../../../../engine/node/Node';
import { SelectionMode } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import type { ServerListVO, ServerVO } from '../../../../manager/Player';
import { channelId } from '../../../../sdk/channelId';
import { TimingType } from '../../../../sdk/TimingType';
import { PlainView } from '../../../component/base/BaseView';
import type { NavBtnBarVir } from '../../../component/lists/navigation/NavBtnBarVir';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import { HISTROY_NUM, readServerList, type ServerListReply } from '../model/serverList';

const CLOSE_SECONDS = 0.1;

/** All servers by pages. Those where the player has a hero come first, and lead straight into the game. */
export class SelectSeverPanel extends PlainView {
  /** Shown instead of servers. */
  empty!: Node;
  typeBar!: NavBtnBarVir<NavBtnData & { readonly data: ServerVO }>;
  serverList!: VirtualViewList<ServerListVO>;

  protected override onLoad(): void {
    this.empty.active = false;
    this.serverList.selectionMode = SelectionMode.NONE;
    // A row acts as a button and not as a lasting selection, so clicks are heard here, with the
    // selection mode at NONE.
    this.serverList.itemClickEvents = [(_cell, _index, _selected, server) => server && this.choose(server)];
    this.typeBar.onSelectionChanged = ({ data }) => this.showPage(data);
  }
  protected override start(): void {
    this.getServerList();
  }

  private getServerList(): void {
    const { SdkManger, NetManager } = App;
    const { spId, openId, appVersion } = AppConfig;
    SdkManger.trackEvent(TimingType.REQ_SERVER_LIST_BEGIN);
    NetManager.sendGet(
      AppConfig.getServerListUrl(spId, openId, channelId(), appVersion),
      (reply) => this.onReply(reply as ServerListReply),
      () => this.fail('网络请求失败'),
    );
  }

  private onReply(reply: ServerListReply): void {
    // The answer may come after the panel was closed, and its nodes mustn't be touched then.
    if (!this.node.isValid) return;
    try {
      if (reply.errmsg) return this.fail(reply.errmsg);
      const pages = readServerList(reply);
      const { loginInfo } = App.UserController;
      loginInfo.setServers(pages);
      // Comes after setServers, because the history page is asked of the same loginInfo that was
      // just filled.
      loginInfo.setHistroyServers(loginInfo.getListByIdx(HISTROY_NUM));
      this.typeBar.setData(pages.map((data) => ({ navText: data.name, data })));
      App.SdkManger.trackEvent(TimingType.REQ_SERVER_LIST_SUCESS);
    } catch (error) {
      // Whatever throws while the answer is read or the bar is filled ends here. Success is
      // tracked as the last step of the block, so such an answer is tracked as a failure.
      console.error('处理服务器列表数据时发生错误:', error);
      this.fail('数据处理失败');
    }
  }

  private fail(message: string): void {
    console.error('服务器列表加载失败:', message);
    App.SdkManger.trackEvent(TimingType.REQ_SERVER_LIST_FAIL);
  }

  private showPage({ list }: ServerVO): void {
    // Runs on the same array that is shown below, and before it is shown.
    App.UserController.loginInfo.parseRegionServers(list);
    this.empty.active = !list.length;
    this.serverList.ShowData(list);
  }

  private choose({ index, name, status, isHistory }: ServerListVO): void {
    // AppConfig is written before the events go out, so that listeners already find the new server
    // there.
    Object.assign(AppConfig, { serverID: index, serverName: name, serverStatus: status });
    App.EventManager.emitEvent(LoginEvent.SELECT_SERVER_VIEW_CLOSED);
    // A server with a hero skips the start button. With the others the player only returns to the
    // login with his choice.
    if (isHistory) App.EventManager.emitEvent(LoginEvent.ENTER_GAME);
    this.scheduleOnce(() => this.close(), CLOSE_SECONDS);
  }
}
