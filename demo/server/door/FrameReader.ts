import { CRC16 } from '../../../src/game/net/socket/CRC16';
import { keyBytes } from '../../../src/game/net/socket/connectionKey';
import { Packet } from '../../../src/game/net/socket/Packet';

const { DEFAULT_TAG, HEADER_BLOCK_SIZE, BODY_HEADER_SIZE } = Packet;

type OnMessage = (system: number, command: number, payload: Uint8Array) => void;

/** Cuts what a client sends into its messages. A frame with anything wrong about it throws: the connection is over. */
export class FrameReader {
  private readonly key: Uint8Array;
  private rest = Buffer.alloc(0);
  /** The client counts its frames, too, so that none can be left out or sent twice. */
  private count = 0;

  constructor(key: number) {
    this.key = keyBytes(key);
  }

  read(received: Uint8Array, onMessage: OnMessage): void {
    const bytes = this.rest.length ? Buffer.concat([this.rest, received]) : Buffer.from(received);
    let at = 0;
    while (bytes.length - at >= HEADER_BLOCK_SIZE) {
      if (bytes.readUInt16LE(at) !== DEFAULT_TAG) throw new Error('A frame begins with a wrong tag.');
      const end = at + HEADER_BLOCK_SIZE + bytes.readUInt16LE(at + 2);
      if (end > bytes.length) break;
      const frame = bytes.subarray(at, end);
      at = end;
      this.check(frame);
      const payload = frame.subarray(HEADER_BLOCK_SIZE + BODY_HEADER_SIZE);
      onMessage(frame[HEADER_BLOCK_SIZE]!, frame[HEADER_BLOCK_SIZE + 1]!, payload);
    }
    this.rest = Buffer.from(bytes.subarray(at));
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
