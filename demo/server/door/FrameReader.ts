import { CRC16 } from '../../../src/game/net/socket/CRC16';
import { keyBytes } from '../../../src/game/net/socket/connectionKey';
import { Packet } from '../../../src/game/net/socket/Packet';
import { Bytes } from './Bytes';

const { DEFAULT_TAG, HEADER_BLOCK_SIZE, BODY_HEADER_SIZE } = Packet;

export interface Message {
  readonly system: number;
  readonly command: number;
  readonly payload: Uint8Array;
}

/** Cuts what a client sends into its messages. A frame with anything wrong about it throws: the connection is over. */
export class FrameReader {
  private readonly key: Uint8Array;
  /** What isn't read yet. */
  private readonly rest = new Bytes();
  /** The client counts its frames, too, so that none can be left out or sent twice. */
  private count = 0;

  constructor(key: number) {
    this.key = keyBytes(key);
  }

  add(received: Uint8Array): void {
    this.rest.add(received);
  }

  /** The next message, or null as long as it isn't complete. */
  next(): Message | null {
    const { rest } = this;
    if (rest.size < HEADER_BLOCK_SIZE) return null;
    const header = rest.look();
    if (header.readUInt16LE() !== DEFAULT_TAG) throw new Error('A frame begins with a wrong tag.');
    const size = HEADER_BLOCK_SIZE + header.readUInt16LE(2);
    if (rest.size < size) return null;
    const frame = rest.take(size);
    this.check(frame);
    const [system = 0, command = 0] = frame.subarray(HEADER_BLOCK_SIZE);
    return { system, command, payload: frame.subarray(HEADER_BLOCK_SIZE + BODY_HEADER_SIZE) };
  }

  private check(frame: Buffer): void {
    const header = Buffer.from(frame.subarray(0, HEADER_BLOCK_SIZE));
    for (let i = 4; i < 8; i++) header[i]! ^= this.key[i & 3]!;
    const headerCheck = header.readUInt16LE(6);
    // The client worked the check out while its counter stood in this place.
    header.writeUInt16LE(this.count, 6);
    this.count = (this.count + 1) & 0xffff;
    if (headerCheck !== CRC16.update(header)) throw new Error('The check of a header is wrong.');
    if (header.readUInt16LE(4) !== CRC16.update(frame, HEADER_BLOCK_SIZE))
      throw new Error('The check of a body is wrong.');

    const payloadSize = frame.length - HEADER_BLOCK_SIZE - BODY_HEADER_SIZE;
    if (payloadSize < 0 || frame.readUInt16LE(HEADER_BLOCK_SIZE + 2) !== payloadSize)
      throw new Error('A message has another length than it says.');
  }
}
