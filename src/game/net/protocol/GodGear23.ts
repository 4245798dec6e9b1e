import { gameProto } from '#proto';
import { send } from './BaseProtocol';

/** God gear. Its state comes with the player's records, so there is nothing to receive. */
export class GodGear23 {
  static sendUpStar(id: number): void {
    send(gameProto.c_soul_god_equip_star_up_1, { id });
  }
}
