import { gameProto } from '#proto';
import { send } from './BaseProtocol';

/** Whom the player may attack. The server answers with properties only, so there is nothing to receive. */
export class Pk18 {
  static sendSetPkMode(mode: gameProto.enum_def.PkMode, byItself = false): void {
    send(gameProto.c_set_pk_mode_1, { mode }, { byItself });
  }
}
