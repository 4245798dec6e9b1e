import { type Fields, gameProto } from '#proto';
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { guard } from '../../../engine/guard';
import { Logger } from '../../../framework/log/Logger';
import { protocol, type Receivers, send } from './BaseProtocol';

/** The gate that every connection passes: login of an actor, heartbeat, scene entry, switches between servers. */
export class Default0 extends protocol(0, { unhandled: '未处理的游戏基础子协议' }) {
  /** The latency probe sees every reply. */
  static onHeartbeatReply: ((tick: number) => void) | null = null;

  static sendHeart(tick: number): void {
    send(gameProto.c_heartbeat_2, { tick });
  }

  /** Comes 500 ms before `sendActorLogin`. */
  static sendPreLogin(actor_id: number): void {
    send(gameProto.c_client_ready_login_7, { actor_id });
  }

  static sendActorLogin(account_id: number, aid: number): void {
    Logger.logBusiness(`请求登录角色 ${account_id} ${aid}`);
    send(gameProto.c_actor_login_1, { account_id, aid });
  }

  static sendActorLogout(): void {
    send(gameProto.c_apply_loginout_3);
  }

  static sendActorUpdateAvatar(url: string): void {
    send(gameProto.c_update_ico_url_4, { url });
  }

  /** The server closes the connection, which carries out the switch to another server. */
  static sendKickSelf(): void {
    send(gameProto.c_client_kick_self_5);
  }

  /** Takes the device and channel fields of the message from a record that may hold others too. */
  static sendUploadSdkData(data: Fields<gameProto.c_client_upload_sdk_data_6>): void {
    send(gameProto.c_client_upload_sdk_data_6, {
      device_id: data.device_id,
      os_type: data.os_type,
      channel: data.channel,
      cpsid: data.cpsid,
      user_id: data.user_id,
      pemu_id: data.pemu_id,
      language: data.language,
      s_oneid: data.s_oneid,
      c_oneid: data.c_oneid,
      app_package_name: data.app_package_name,
      device_model: data.device_model,
      os_version: data.os_version,
      app_version: data.app_version,
      app_version_code: data.app_version_code,
      union_id: data.union_id,
      open_id: data.open_id,
      login_from: data.login_from,
    });
  }
}

export const receiveDefault = (): Receivers<0> => ({
  s_actor_login_result_1: ({ result }) => Logger.logBusiness(`handleActorLoginResult:  ${result}`),
  s_heartbeat_10({ tick }) {
    guard.run('心跳包回包钩子', () => Default0.onHeartbeatReply?.(tick));
    App.Socket.onHeartbeatResponse();
    // In spite of its name: a reply has come.
    App.EventManager.emit(GameEvent.SOCKET_HEARTBEAT_TIMEOUT, tick);
  },
  s_logic_to_gate_keeplive_20: () => Logger.logBusiness('服务器保活消息'),
  s_operator_result_24({ flag, idx, break_action }) {
    App.EventManager.emit(GameEvent.SERVER_OPERATOR_RESULT, flag, idx, break_action);
  },
});
