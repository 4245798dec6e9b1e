import type { CommandType } from '#proto';
import { Logger } from '../../../framework/log/Logger';
import type { IncomingMessage, IProtocolHandler } from './BaseProtocol';
import { analyzeProtobufError, testProtobufDecoding, toHex } from './decodeFailure';
import { inspect } from './inspect';
import { MessageTypeMapper } from './MessageTypeMapper';

/** Where a record came from. Every one that arrived with a body carries it. */
interface MessageMetadata {
  readonly systemId: number;
  readonly subCmdId: number;
  readonly messageType: string;
  /** When it was decoded, in local milliseconds. */
  readonly timestamp: number;
}

const LABEL = 'MessageProcessor';
const log = (text: string): void => Logger.logNet(text, LABEL);

/** Turns the bodies of frames into records and gives them to the handlers of their system. */
export class MessageProcessor {
  private readonly handlers = new Map<number, IProtocolHandler[]>();

  registerHandler(systemId: number, handler: IProtocolHandler): void {
    this.handlers.set(systemId, [...(this.handlers.get(systemId) ?? []), handler]);
    log(`注册消息处理器: systemId=${systemId}, handler=${handler.constructor.name}`);
  }

  unregisterHandler(systemId: number, handler: IProtocolHandler): void {
    const list = this.handlers.get(systemId) ?? [];
    const index = list.indexOf(handler);
    if (index < 0) return;
    this.handlers.set(systemId, list.toSpliced(index, 1));
    log(`注销消息处理器: systemId=${systemId}, handler=${handler.constructor.name}`);
  }

  getHandlerCount(systemId: number): number {
    return this.handlers.get(systemId)?.length ?? 0;
  }

  clearAllHandlers(): void {
    this.handlers.clear();
    log('清空所有消息处理器');
  }

  /** An empty body reaches the handlers as an empty text. */
  processMessage(systemId: number, subCmdId: number, body: Uint8Array): void {
    const ids = `systemId=${systemId}, subCmdId=${subCmdId}`;
    if (!body) return Logger.error(`Protobuf数据为null: ${ids}`);
    if (!body.length) return this.dispatchDecodedMessage(systemId, subCmdId, '');
    const type = MessageTypeMapper.getMessageType(systemId, subCmdId);
    if (!type) return Logger.error(`未找到消息类型: ${ids}`);
    let record: object & { _metadata?: MessageMetadata };
    try {
      record = type.toObject(type.decode(body), { defaults: true });
    } catch (error) {
      return this.reportFailure(ids, type, body, error as Error);
    }
    record._metadata = { systemId, subCmdId, messageType: type.name, timestamp: Date.now() };
    this.dispatchDecodedMessage(systemId, subCmdId, record);
  }

  /** The log says what was wrong with the bytes; nobody pays for that while it is closed. */
  private reportFailure(ids: string, type: CommandType, body: Uint8Array, error: Error): void {
    if (!Logger.enable) return;
    Logger.error(`消息解码失败: ${ids}, messageType=${type.name}`, {
      error: error.message,
      dataLength: body.length,
      hexData: toHex(body),
      firstBytes: toHex(body.subarray(0, 10)),
    });
    testProtobufDecoding(type, body);
    analyzeProtobufError(body, error);
    Logger.error(`消息处理失败: ${ids}`, error);
    if (error.message.includes('wire type')) analyzeProtobufError(body, error);
  }

  /** Also for records that were held back after their decoding. A handler that fails costs only its own call. */
  dispatchDecodedMessage(systemId: number, subCmdId: number, message: IncomingMessage): void {
    const list = this.handlers.get(systemId);
    if (!list?.length) return log(`未找到消息处理器: systemId=${systemId}`);
    for (const handler of list) {
      inspect('recv', systemId, MessageTypeMapper.getMessageType(systemId, subCmdId), message || {});
      try {
        handler.handleMessage(systemId, subCmdId, message);
      } catch (error) {
        const name = handler.constructor.name;
        console.error(`处理器执行失败: systemId=${systemId} subid=${subCmdId}, handler=${name}`, error);
      }
    }
  }
}
