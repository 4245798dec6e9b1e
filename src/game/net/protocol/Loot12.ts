import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Picking up drops. */
export class Loot12 extends protocol(12, { received: '处理拾取基础消息', unhandled: '未处理的游戏拾取子协议' }) {
  /** Takes the entity id alone, the signed low half of the handle. */
  static sendLootRequest(handle_idx: number): void {
    send(gameProto.c_loot_drop_entity_1, { handle_idx });
  }
}
