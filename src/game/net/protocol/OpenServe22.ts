import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** The launch event with its dice board. */
export class OpenServe22 extends protocol(22, {
  received: '处理服务器更新消息',
  unhandled: '未处理的实体系统服务器更新子协议',
}) {
  /** `point` is the number of rolls of the normal die, or the face chosen on the universal one. */
  static sendRollDice(normal: boolean, point = 1): void {
    send(gameProto.c_openserver_run_1, { normal, point });
  }
  static sendGetOpenCircleAward(): void {
    send(gameProto.c_openserver_circle_award_2);
  }
  static sendGetOpenTaskAward(id: number): void {
    send(gameProto.c_openserver_task_award_3, { id });
  }
}
