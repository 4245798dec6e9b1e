import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Chat, tips and banners. */
export class Chat7 extends protocol(7, { received: '处理聊天基础消息', unhandled: '未处理的游戏聊天子协议' }) {
  /** `aid` receives a private message. */
  static sendChatMessage(channel: gameProto.enum_def.ChatMsgType, text: string, aid?: number): void {
    send(gameProto.c_send_chat_msg_1, { channel, text, aid });
  }
}
