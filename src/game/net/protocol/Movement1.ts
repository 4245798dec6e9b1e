import { gameProto } from '#proto';
import { protocol, send } from './BaseProtocol';

/** Moves of units on the map. */
export class Movement1 extends protocol(1, { unhandled: '未处理的移动子协议' }) {
  /** One step, in map pixels. */
  static sendMove(cur_x: number, cur_y: number, dest_x: number, dest_y: number): void {
    send(gameProto.c_actor_move_1, { cur_x, cur_y, dest_x, dest_y });
  }

  /** Degrees clockwise from up. */
  static sendSetDir(dir: number): void {
    send(gameProto.c_actor_set_dir_2, { dir });
  }
}
