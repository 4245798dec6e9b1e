export const LITTLE_ENDIAN = 'littleEndian';
export const BIG_ENDIAN = 'bigEndian';

const encoder = new TextEncoder();
const decoder = new TextDecoder();
/** The same four bytes, as a float and as an integer. */
const float = new Float32Array(1);
const floatBits = new Int32Array(float.buffer);

/** Bytes that grow as they are written. Reads and writes share one position; a read past the end gives 0 and stays. */
export class ByteArrayBase {
  length = 0;
  position = 0;
  endian: typeof LITTLE_ENDIAN | typeof BIG_ENDIAN = LITTLE_ENDIAN;
  /** May be longer than the data. */
  protected storage = new Uint8Array(0);

  /** Makes room for `count` bytes at the position. A gap before it is filled with zeros. */
  private reserve(count: number): void {
    if (this.position > this.length) this.storage.fill(0, this.length, this.position);
    const needed = this.position + count;
    const capacity = this.storage.length;
    if (needed <= capacity) return;
    const larger = new Uint8Array(Math.max(needed, capacity * 2));
    larger.set(this.storage);
    this.storage = larger;
  }

  private advance(count: number): void {
    this.position += count;
    if (this.position > this.length) this.length = this.position;
  }

  /** Up to 32 bits, with a sign only if there are 32. */
  private read(size: number): number {
    const at = this.position;
    if (at + size > this.length) return 0;
    this.position += size;
    const isLittle = this.endian === LITTLE_ENDIAN;
    let value = 0;
    for (let i = 0; i < size; i++) value |= this.storage[at + i]! << (8 * (isLittle ? i : size - 1 - i));
    return value;
  }

  private write(size: number, value: number): void {
    this.reserve(size);
    const isLittle = this.endian === LITTLE_ENDIAN;
    for (let i = 0; i < size; i++) this.storage[this.position + i] = value >>> (8 * (isLittle ? i : size - 1 - i));
    this.advance(size);
  }

  clear(): void {
    this.storage = new Uint8Array(0);
    this.length = this.position = 0;
  }

  /** Appends the other one's data, or a part of them. The position stays. */
  writeBytes(source: ByteArrayBase, offset = 0, count = 0): void {
    const added = source.storage.subarray(offset, count ? offset + count : source.length);
    const all = new Uint8Array(this.length + added.length);
    all.set(this.storage.subarray(0, this.length));
    all.set(added, this.length);
    this.storage = all;
    this.length = all.length;
  }

  /** At the position, like the numbers. */
  writeRaw(bytes: Uint8Array): void {
    this.reserve(bytes.length);
    this.storage.set(bytes, this.position);
    this.advance(bytes.length);
  }

  /** 0 to 255. */
  readByte(): number {
    return this.position < this.length ? this.storage[this.position++]! : 0;
  }
  readUnsignedByte(): number {
    return this.readByte();
  }
  readShort(): number {
    return (this.read(2) << 16) >> 16;
  }
  readUnsignedShort(): number {
    return this.read(2);
  }
  readInt(): number {
    return this.read(4);
  }
  readUnsignedInt(): number {
    return this.read(4) >>> 0;
  }
  readFloat(): number {
    floatBits[0] = this.read(4);
    return float[0]!;
  }

  writeByte(value: number): void {
    this.write(1, value);
  }
  writeUnsignedByte(value: number): void {
    this.writeByte(value);
  }
  writeShort(value: number): void {
    this.write(2, value);
  }
  writeUnsignedShort(value: number): void {
    this.write(2, value);
  }
  writeInt(value: number): void {
    this.write(4, value);
  }
  writeUnsignedInt(value: number): void {
    this.write(4, value);
  }
  writeFloat(value: number): void {
    float[0] = value;
    this.write(4, floatBits[0]!);
  }

  /** The number of its bytes comes first, so a text has at most 65,535. */
  writeUTF(text: string): void {
    const bytes = encoder.encode(text);
    this.writeUnsignedShort(bytes.length);
    this.writeRaw(bytes);
  }
  readUTF(): string {
    const count = this.readUnsignedShort();
    const end = this.position + count;
    if (end > this.length) return '';
    const text = decoder.decode(this.storage.subarray(this.position, end));
    this.position = end;
    return text;
  }
}
