import { CRC16 } from './CRC16';
import { connectionKey, keyBytes } from './connectionKey';

/** The salts and the key of the current connection, and the scrambling of the two checks in a frame's header. */
export class Encrypt {
  /** The same for all connections of this run. */
  static readonly SelfSalt = Date.now() | 0;
  static TargetSalt = 0;
  static Key = 0;
  static KeyBuff: Uint8Array = new Uint8Array(4);

  static getSelfSalt(): number {
    return Encrypt.SelfSalt;
  }
  static getTargetSalt(): number {
    return Encrypt.TargetSalt;
  }

  /** The server's half of the handshake makes the key. */
  static setTargetSalt(salt: number): void {
    Encrypt.TargetSalt = salt;
    Encrypt.Key = connectionKey(Encrypt.SelfSalt, salt);
    Encrypt.KeyBuff = keyBytes(Encrypt.Key);
  }

  /** Proves to the server that both have the same key. */
  static getCheckKey(): number {
    return CRC16.update(Encrypt.KeyBuff);
  }

  /** Scrambles a part in place. Twice is nothing. */
  static encode(bytes: Uint8Array, start: number, count: number): void {
    const key = Encrypt.KeyBuff;
    for (let i = start; i < start + count; i++) bytes[i]! ^= key[i & 3]!;
  }
}
