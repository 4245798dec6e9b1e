import type { CommandType } from '#proto';
import { Packet } from '../../../src/game/net/socket/Packet';

const { DEFAULT_TAG, HEADER_BLOCK_SIZE, BODY_HEADER_SIZE, MAX_BODY_SIZE } = Packet;

/** A message for a client. The client looks only at the tag and the length, so the rest of the header stays zero. */
export function writeFrame(message: object): Uint8Array {
  const type = message.constructor as CommandType;
  return frameOf(type, type.encode(message).finish());
}
function frameOf(type: CommandType, payload: Uint8Array): Uint8Array {
  const bodySize = BODY_HEADER_SIZE + payload.length;
  if (bodySize > MAX_BODY_SIZE) throw new Error(`${type.name} is too long for a frame: ${bodySize} bytes.`);
  const frame = Buffer.alloc(HEADER_BLOCK_SIZE + bodySize);
  frame.writeUInt16LE(DEFAULT_TAG, 0);
  frame.writeUInt16LE(bodySize, 2);
  frame[HEADER_BLOCK_SIZE] = type.Proto.MSG;
  frame[HEADER_BLOCK_SIZE + 1] = type.Proto.ID - 10000;
  frame.writeUInt16LE(payload.length, HEADER_BLOCK_SIZE + 2);
  frame.set(payload, HEADER_BLOCK_SIZE + BODY_HEADER_SIZE);
  return frame;
}
/** Messages of a kind that were written before, each with a part of its list, as one. */
export const joinFrame = (type: new () => object, written: readonly Uint8Array[]): Uint8Array =>
  frameOf(type as CommandType, Buffer.concat(written));
