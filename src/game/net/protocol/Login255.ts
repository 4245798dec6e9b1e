import { gameProto } from '#proto';
import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { GameEvent } from '../../../config/GameEvent';
import { ViewId } from '../../../config/ViewConst';
import { escape } from '../../../engine/parts/markup';
import { Logger } from '../../../framework/log/Logger';
import { channelId } from '../../../sdk/channelId';
import { ReportType } from '../../../sdk/Sdk';
import { protocol, type Receivers, send } from './BaseProtocol';

/** An actor of the account, as the login tells of it. */
export interface ActorIdentity {
  readonly id: number;
  readonly name: string;
  readonly sex: number;
  readonly level: number;
  readonly isBan: boolean;
  /** Battle power. */
  readonly power: number;
  readonly job: number;
}

declare module '../../../manager/Player' {
  interface UserController {
    /** Adds an actor of the account. The first one in the list is the one that plays. */
    addActor(actor: ActorIdentity): void;
  }
  interface UserInfo {
    readonly isBan: boolean;
    /** Milliseconds; 0 unless the actor was made in this run. */
    createRoleTime: number;
  }
}

const ERRORS: Readonly<Record<number, string>> = {
  1: '名称无效，名称中包含非法字符或长度不合法',
  2: '名称服务器数据库操作错误',
  3: '名称服务器数据库调用错误',
  4: '名称已被使用',
  12: 'IP受限',
  100: '数据库插入角色信息出错',
  102: '未发送查询包就开始创建角色',
  103: '游戏逻辑服务器未启动',
  104: '角色上一次保存数据出现异常',
  105: '客户端选择角色的常规错误',
  106: '客户端无匹配的路由数据的错误',
  107: '角色不存在',
  108: '性别与职业需求不符',
  109: '随机生成的名字已经分配完',
  110: '阵营参数错误',
  111: '职业参数错误',
  113: '选择服务器错误',
  126: '服务器人数已满,请刷新进入游戏',
  65535: '操作超时',
};
/** A greater number of actors is an error code. */
export const MAX_ACTORS = 100;
const BANNED = 1;

/** The login of the account: it opens every connection and ends it when the server throws the player out. */
export class Login255 extends protocol(255, { received: '处理登录消息', unhandled: '未处理的登录子协议' }) {
  /** An actor was asked for, and its first login hasn't been reported to the channel yet. */
  static isNewRole = false;

  static getErrorDesc(code: number): string {
    return ERRORS[code] ?? `未知错误${code}`;
  }

  static sendLoginMessage(name = accountName(), pwd = AppConfig.SPVerify): void {
    send(gameProto.c_check_password_1, {
      select_srv: AppConfig.srv,
      name,
      pwd,
      login_srv: AppConfig.login_srv,
      raw_srv: AppConfig.raw_srv,
      ip: AppConfig.playerIp,
      tick: String(Date.now()),
      channed_id: channelId(),
    });
  }

  /** Asks for the list of actors again. */
  static sendCheckRole(): void {
    send(gameProto.c_get_actor_list_3);
  }
  static sendCreateRole(name: string, sex: number, job: number, icon: number): void {
    Login255.isNewRole = true;
    send(gameProto.c_create_actor_4, { name, sex, job, icon, token: AppConfig.SPVerify });
  }
  static sendDelRole(aid: number): void {
    send(gameProto.c_delete_actor_5, { aid });
  }
  static sendRandomName(sex: number): void {
    send(gameProto.c_get_rand_name_6, { sex });
  }
}

const accountName = (): string => (AppConfig.SPBack ? `${AppConfig.openId}_${AppConfig.SPBack}` : AppConfig.openId);

export const receiveLogin = (): Receivers<255> => {
  let createdAt = 0;
  return {
    s_login_result_1: ({ code }) => Logger.logBusiness(code ? `角色登录失败:${code}` : '角色登录成功'),

    s_actor_list_2(list) {
      const player = App.UserController;
      player.accountId = list.account_id;
      if (list.actor_cnt > MAX_ACTORS) return App.showTip(escape(Login255.getErrorDesc(list.actor_cnt)));
      if (list.actors.length === 0) return App.EventManager.emit(GameEvent.SHOW_CREATE_VIEW);
      for (const { actor_id, name, sex, level, status, battle, job } of list.actors) {
        player.addActor({
          id: actor_id,
          name,
          sex,
          level: Math.max(level, 1),
          isBan: status === BANNED,
          power: battle,
          job,
        });
      }
      if (createdAt) player.userInfo.createRoleTime = createdAt;
      if (player.userInfo.isBan) return;
      App.EventManager.emit(GameEvent.LOGIN_SUCCESS, list);
      if (Login255.isNewRole) App.SdkManger.report(ReportType.CreateRole);
      Login255.isNewRole = false;
    },

    s_create_actor_result_3({ result }) {
      if (result) return App.showTip(escape(`创建角色错误：${Login255.getErrorDesc(result)}`));
      createdAt = Date.now();
      Login255.sendCheckRole();
    },
    s_delete_actor_result_4() {},
    s_rand_name_result_5: ({ name }) => App.EventManager.emit(GameEvent.CREATE_RAND_NAME, name),

    s_actor_be_kicked_8: () => throwOut('收到角色顶号通知，被踢下线', '您的账号在另一处登录，请重新登录！'),
    s_server_be_closed_9: () => throwOut('收到服务器关闭通知', '服务器正在维护中，请稍后再试！'),
    s_server_kick_10: () => throwOut('收到服务器收到消息，被踢下线', '您已被踢下线，请重新登录！'),
  };
};

/** Ends the connection for good. Only a restart of the game leads back. */
function throwOut(log: string, content: string): void {
  Logger.logBusiness(log);
  App.Socket.StopAndDisconnectSocket();
  App.Socket.setAutoReconnection(false);
  App.ViewManager.closeAll();
  App.ViewManager.show(ViewId.OffLineUI, { content });
}
