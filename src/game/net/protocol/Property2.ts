import { gameProto } from '#proto';
import { App } from '../../../App';
import { Logger } from '../../../framework/log/Logger';
import { type IncomingMessage, protocol, send } from './BaseProtocol';

/** How the hero comes back to life. */
export enum ReliveType {
  AtPoint = 1,
  InPlace = 2,
  /** From a result screen, or in the fight against a guild boss. */
  AfterFight = 3,
  /** On leaving a boss scene of the campaign or the abyss. */
  OnLeave = 4,
}

/** The main hero's properties, the player's records, death and revival. */
export class Property2 extends protocol(2, {
  received: '处理角色属性消息',
  unhandled: '未处理的角色属性子协议',
}) {
  /** Once the hero is there and everybody knows it, what was asked for without a connection goes out. */
  override handleMessage(systemId: number, subCmdId: number, message: IncomingMessage): void {
    try {
      super.handleMessage(systemId, subCmdId, message);
    } finally {
      if (subCmdId === INIT) resendRequests();
    }
  }

  /** The last revival asked for. Nothing before the first one. */
  static reliveType: ReliveType | null = null;

  static sendRelive2(type: ReliveType): void {
    Property2.reliveType = type;
    send(gameProto.c_apply_relive_1, { type });
  }
}

const INIT = gameProto.s_actor_init_1.Proto.ID - 10000;

function resendRequests(): void {
  const requests = App.Socket.flushPendingMessages();
  if (requests.length) Logger.log(`重发 ${requests.length} 条缓存的消息`);
  for (const request of requests) {
    Logger.log(`重发消息: ${request.constructor.name}`);
    App.Socket.sendBinaryMessage(request);
  }
}
