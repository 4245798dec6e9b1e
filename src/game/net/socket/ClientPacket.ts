import protobuf, { type Writer } from 'protobufjs/minimal';
import type { CommandType } from '#proto';
import { CRC16 } from './CRC16';
import { Encrypt } from './Encrypt';
import { Packet } from './Packet';

const { DEFAULT_TAG, HEADER_BLOCK_SIZE, BODY_HEADER_SIZE, MAX_BODY_SIZE } = Packet;

/** Room for what stands before the message, so that all of it is written in one go. */
const ROOM = new Uint8Array(HEADER_BLOCK_SIZE + BODY_HEADER_SIZE);

/** Used again for every frame, but never after one that failed halfway. */
let spare: Writer | null = null;

/** Two numbers of 16 bits. */
function write(frame: Uint8Array, at: number, first: number, second: number): void {
  frame[at] = first;
  frame[at + 1] = first >>> 8;
  frame[at + 2] = second;
  frame[at + 3] = second >>> 8;
}

/**
 * The frames that go to the server. A header is: tag, length of the body, check of the body, check of the header, and
 * eight zeros. A body is: system id, command id, length of the message, the message.
 */
export class ClientPacket {
  /** Counts the frames of a connection, so that the server notices one that is missing or comes twice. */
  static HEADER_CHECK_KEY = 0;

  /** Fails if the message is longer than a frame can say. */
  static build(type: CommandType, message: object): Uint8Array<ArrayBuffer> {
    const writer = spare ?? protobuf.Writer.create();
    spare = null;
    const frame = type.encode(message, writer.reset().raw(ROOM)).finish() as Uint8Array<ArrayBuffer>;
    spare = writer;
    const { MSG, ID } = type.Proto;
    const bodyLength = frame.length - HEADER_BLOCK_SIZE;
    if (bodyLength > MAX_BODY_SIZE) throw new Error(`消息过长: ${type.name}, 长度=${bodyLength}`);
    write(frame, HEADER_BLOCK_SIZE, MSG | ((ID - 10000) << 8), bodyLength - BODY_HEADER_SIZE);
    const check = CRC16.update(frame, HEADER_BLOCK_SIZE);
    write(frame, 0, DEFAULT_TAG, bodyLength);
    write(frame, 4, check, ClientPacket.HEADER_CHECK_KEY);
    ClientPacket.HEADER_CHECK_KEY = (ClientPacket.HEADER_CHECK_KEY + 1) & 0xffff;
    // Its check takes the place of the counter, which the server knows.
    write(frame, 4, check, CRC16.update(frame, 0, HEADER_BLOCK_SIZE));
    Encrypt.encode(frame, 4, 4);
    return frame;
  }
}
