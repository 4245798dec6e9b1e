/*
 * Writes diagnostics to the log for a body that can't be read as its message.
 * `testProtobufDecoding` tries a round trip with the given type, while `analyzeProtobufError`
 * takes the bytes apart beside the error that was thrown. Both print the body through `toHex`, and
 * neither changes the bytes or returns a result.
 */
import type { CommandType } from '#proto';
import { Logger } from '../../../framework/log/Logger';

/** What the log tells about a body that isn't the message it should be. */

const hex = (byte: number): string => byte.toString(16);

/**
 * Padding gives each byte two digits: [8, 150] becomes '08 96'.
 */
export const toHex = (bytes: Uint8Array): string => Array.from(bytes, (byte) => hex(byte).padStart(2, '0')).join(' ');

/** Says whether the bytes can be read at all, and written again. */
export function testProtobufDecoding(type: CommandType, body: Uint8Array): void {
  try {
    // Decoding and encoding share one catch, so the last trace before the error tells how far it
    // got.
    const message = type.decode(body);
    Logger.trace(`Protobuf解码测试成功: ${type.name}`);
    // The lengths are only logged; a difference doesn't count as a failure.
    const { length } = type.encode(message).finish();
    Logger.trace(`Protobuf编码测试成功: ${type.name}, 原始长度=${body.length}, 编码长度=${length}`);
  } catch (error) {
    const { message } = error as Error;
    Logger.error(`Protobuf解码测试失败: ${type.name}`, {
      error: message,
      dataLength: body.length,
      hexData: toHex(body),
    });
  }
}

export function analyzeProtobufError(body: Uint8Array, { message }: Error): void {
  Logger.error('Protobuf数据错误分析:', {
    dataLength: body.length,
    hexData: toHex(body),
    errorMessage: message,
    firstByte: body[0] ? hex(body[0]) : 'undefined',
    secondByte: body[1] ? hex(body[1]) : 'undefined',
  });
  if (body.length < 2) return Logger.error('数据长度不足，可能是数据截断');
  // Reads each byte as if it were a field tag: 0x12 gives wire type 2 and field 2. Bytes inside a
  // value are shown the same way.
  body.subarray(0, 10).forEach((byte, i) => {
    const wireType = byte & 7;
    Logger.error(`字节${i}分析:`, {
      byte: hex(byte),
      wireType,
      fieldNumber: byte >> 3,
      isValidWireType: wireType <= 5,
      isVarint: wireType === 0,
      is64bit: wireType === 1,
      isLengthDelimited: wireType === 2,
      isStartGroup: wireType === 3,
      isEndGroup: wireType === 4,
      is32bit: wireType === 5,
    });
  });
  if (message.includes('invalid wire type')) {
    const hasHighEntropy = checkDataEntropy(body);
    Logger.error('检测到无效的wire type，可能是数据格式错误或加密问题');
    Logger.error('数据熵分析:', {
      hasHighEntropy,
      suggestion: hasHighEntropy ? '数据可能已加密，需要解密' : '数据格式可能错误',
    });
  }
  // Such a message also contains the shorter text tested above, so both blocks log.
  if (message.includes('invalid wire type 4')) {
    Logger.error('检测到wire type 4错误 - 这通常表示服务器发送了不正确的protobuf数据');
    Logger.error('建议检查服务器端的protobuf编码实现');
  }
}

/** Whether some bytes come much more often than others. */
export function checkDataEntropy(body: Uint8Array): boolean {
  if (body.length < 8) return false;
  const counts = new Array<number>(256).fill(0);
  for (const byte of body) counts[byte]!++;
  const expected = body.length / 256;
  return counts.reduce((sum, count) => sum + (count - expected) ** 2, 0) / 256 > 100;
}
