import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Quests. Their progress comes with the achievements. */
export class Task8 extends protocol(8, { received: '处理任务系统基础消息', unhandled: '未处理的任务子协议' }) {
  /** Takes the next main quest. */
  static sendAcceptTask(): void {
    send(gameProto.c_accept_quest_1);
  }
}
