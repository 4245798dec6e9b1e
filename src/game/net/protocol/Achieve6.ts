import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Achievements. */
export class Achieve6 extends protocol(6, {
  received: '处理    成就系统消息',
  unhandled: '未处理的成就系统子协议',
}) {
  /** For achievements that only the client sees finished. */
  static finishAchieve(id: number): void {
    send(gameProto.c_finished_achieve_1, { id });
  }

  static getAchieveAward(id: number): void {
    send(gameProto.c_get_achieve_award_2, { id });
  }
}
