/*
 * Adds command ids, texts with a closing zero, 64-bit integers and copies of the data to the
 * growing byte array. It goes through the reads and writes of the base class, so all share its
 * position and its `endian`. A 64-bit value is two 32-bit calls with the lower half first:
 * `endian` turns the bytes within a half, not the order of the halves.
 */
import { Int64Utils } from '../../utils/Int64Utils';
import { ByteArrayBase } from './ByteArrayBase';

const TWO_32 = 2 ** 32;

/** The bytes that go over the game connection: command ids, 64-bit values, copies of parts. */
export class CustomByteArray extends ByteArrayBase {
  /**
   * The codes for `readNumeric`. This one has no case there, so it gives 0 and reads nothing.
   */
  static readonly DT_VOID = 0;
  static readonly DT_BYTE = 1;
  static readonly DT_USBYTE = 2;
  static readonly DT_SHORT = 3;
  static readonly DT_USHORT = 4;
  static readonly DT_INT = 5;
  static readonly DT_UINT = 6;
  static readonly DT_FLOAT = 7;
  static readonly DT_LONG = 8;

  /** `clear` then does nothing. */
  notClear?: boolean;

  override clear(): void {
    if (this.notClear) console.warn('CustomByteArray.clear 被跳过，notClear=true');
    else super.clear();
  }

  writeCmd(systemId: number, subCmdId: number): void {
    this.writeByte(systemId);
    this.writeByte(subCmdId);
  }

  /** A text with a zero behind it. */
  writeCustomBytes(text: string): void {
    // The count in front doesn't include the zero: 灯 becomes 0300, e781af, 00.
    this.writeUTF(text);
    this.writeByte(0);
  }
  readCustomBytes(): string {
    // A backslash followed by an n, two characters in the text, turns into one carriage return.
    const text = this.readUTF().replaceAll('\\n', '\r');
    this.readByte();
    return text;
  }

  /** Exact up to 2^53. */
  readInt64(): number {
    // The left call runs first and takes the lower half. Only the upper half has a sign: eight
    // bytes ff give 4294967295 - 4294967296 = -1.
    return this.readUnsignedInt() + this.readInt() * TWO_32;
  }
  readUnsignedInt64(): number {
    return this.readUnsignedInt() + this.readUnsignedInt() * TWO_32;
  }
  /** Exact, without a sign. */
  readInt64String(): string {
    return Int64Utils.unsignedToString(this.readUnsignedInt(), this.readUnsignedInt());
  }
  readUnsignedInt64String(): string {
    return this.readInt64String();
  }
  writeInt64(value: number): void {
    this.writeUnsignedInt(value);
    // Rounds down and not towards zero, so that -1 gets an upper half of -1, which is ffffffff.
    // 2^32 gives the halves 0 and 1.
    this.writeUnsignedInt(Math.floor(value / TWO_32));
  }
  writeUnsideInt64(value: number): void {
    this.writeInt64(value);
  }

  getBytes(): Uint8Array<ArrayBuffer> {
    // A copy without the spare room behind the data; changing it leaves the array as it is.
    return this.storage.slice(0, this.length);
  }

  getBytesAt(offset: number, count: number): Uint8Array<ArrayBuffer> {
    const { length } = this;
    const refuse = (reason: string): Uint8Array<ArrayBuffer> => {
      console.warn(`getBytesAt: ${reason}`);
      return new Uint8Array(0);
    };
    if (offset < 0 || count < 0) return refuse(`无效参数 offset=${offset}, length=${count}`);
    if (offset >= length) return refuse(`offset超出范围 offset=${offset}, bufferLength=${length}`);
    // Here a count of 0 means nothing, whereas `writeBytes` takes it as everything up to the end.
    if (!count) return refuse(`没有数据可获取 offset=${offset}, length=${count}, bufferLength=${length}`);
    return this.storage.slice(offset, Math.min(offset + count, length));
  }

  setBuffer(bytes: Uint8Array): this {
    // Copies, so the caller may go on using its bytes. `FrameCutter` passes a view of a longer
    // chunk.
    this.storage = new Uint8Array(bytes);
    this.length = bytes.length;
    this.position = 0;
    return this;
  }
  /** The bytes themselves, with what may lie behind the data. */
  getBuffer(): Uint8Array<ArrayBuffer> {
    return this.storage;
  }

  readAvailable(): number {
    // The position can be set beyond the end; that counts as nothing left.
    return Math.max(0, this.length - this.position);
  }

  /** A number of the kind that one of the `DT_` codes names. */
  readNumeric(code: number): number {
    switch (code) {
      case CustomByteArray.DT_BYTE:
      case CustomByteArray.DT_USBYTE:
        // Both codes give 0 to 255, since `readByte` knows no sign.
        return this.readByte();
      case CustomByteArray.DT_SHORT:
        return this.readShort();
      case CustomByteArray.DT_USHORT:
        return this.readUnsignedShort();
      case CustomByteArray.DT_INT:
        return this.readInt();
      case CustomByteArray.DT_UINT:
        return this.readUnsignedInt();
      case CustomByteArray.DT_FLOAT:
        return this.readFloat();
      case CustomByteArray.DT_LONG:
        return this.readInt64();
      default:
        return 0;
    }
  }
}
