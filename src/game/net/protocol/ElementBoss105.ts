import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Elemental bosses. The map type is 1 for the big map and 2 for the small one, which has layers from 1. */
export class ElementBoss105 extends protocol(105, { unhandled: '未处理的元素boss子协议' }) {
  static requestBoosInfo1(map_type: number, layer = 0): void {
    send(gameProto.c_element_boss_panel_1, { map_type, layer });
  }
  static requestIntoScence(map_type: number, layer = 0): void {
    send(gameProto.c_element_boss_enter_2, { map_type, layer });
  }
  static requestGoOutScence(): void {
    send(gameProto.c_element_boss_leave_3);
  }
}
