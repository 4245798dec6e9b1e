const NONE = Buffer.alloc(0);

/** Bytes in one piece, however small the parts are in which they come: many small buffers would take many times their room. */
export class Bytes {
  private all = NONE;
  private start = 0;
  private end = 0;

  get size(): number {
    return this.end - this.start;
  }

  add(part: Uint8Array): void {
    if (this.end + part.length > this.all.length) this.makeRoomFor(part);
    this.all.set(part, this.end);
    this.end += part.length;
  }
  private makeRoomFor({ length }: Uint8Array): void {
    const rest = this.look();
    // Twice as much, so that it isn't moved for each of them.
    this.all = Buffer.allocUnsafeSlow(Math.max(2 * rest.length, rest.length + length));
    this.all.set(rest);
    [this.start, this.end] = [0, rest.length];
  }

  /** They stay. */
  look(): Buffer {
    return this.all.subarray(this.start, this.end);
  }

  /** The first ones, or all of them. Nothing writes over them later. */
  take(count = this.size): Buffer {
    const taken = this.all.subarray(this.start, this.start + count);
    this.start += count;
    if (!this.size) {
      this.all = NONE;
      this.start = 0;
      this.end = 0;
    }
    return taken;
  }
}
