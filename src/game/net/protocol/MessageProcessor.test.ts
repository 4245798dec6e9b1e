/*
 * Checks the way of a message from its ids and bytes to the handlers, and the registration of
 * those handlers. The processor tests build their own `MessageProcessor`, while the registration
 * test works on the shared socket and destroys it at the end.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { Logger } from '../../../framework/log/Logger';
import { Socket } from '../socket/Socket';
import type { IncomingMessage } from './BaseProtocol';
import { MessageHandler } from './MessageHandler';
import { MessageProcessor } from './MessageProcessor';
import { MessageTypeMapper } from './MessageTypeMapper';

Logger.enable = false;
// Runs after a failed test too, so neither the open log nor a silenced console leaks into the next
// one.
afterEach(() => {
  Logger.enable = false;
  vi.restoreAllMocks();
});

test('a handler that fails costs only its own call', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const processor = new MessageProcessor();
  const seen: IncomingMessage[] = [];
  // A named class, because the error text checked below takes `Broken` from the constructor's
  // name.
  class Broken {
    getSystemId = (): number => 10;
    handleMessage(): void {
      throw new Error('broken');
    }
  }
  processor.registerHandler(10, new Broken());
  processor.registerHandler(10, { getSystemId: () => 10, handleMessage: (_, __, message) => seen.push(message) });
  processor.processMessage(10, 3, gameProto.s_bag_item_num_change_3.encode({ cnt: 4 }).finish());
  // An empty body skips the decoding and arrives as an empty text, the second entry in `seen`.
  processor.processMessage(10, 3, new Uint8Array(0));
  expect(seen).toEqual([
    {
      ...{ type: 0, series: null, cnt: 4 },
      _metadata: {
        ...{ systemId: 10, subCmdId: 3, messageType: 's_bag_item_num_change_3' },
        timestamp: expect.any(Number),
      },
    },
    '',
  ]);
  expect(error.mock.calls[0]![0]).toBe('处理器执行失败: systemId=10 subid=3, handler=Broken');
});

test('the log explains a broken message', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // With the log closed, `reportFailure` returns at once and there would be no lines to check.
  Logger.enable = true;
  // The byte 0x0c is 12: its low three bits give wire type 4, the rest field number 1.
  new MessageProcessor().processMessage(10, 3, Uint8Array.of(0x0c, 1));
  const lines = error.mock.calls.map(([, , text]) => text);
  expect(lines).toContain('消息解码失败: systemId=10, subCmdId=3, messageType=s_bag_item_num_change_3');
  expect(lines).toContain('检测到wire type 4错误 - 这通常表示服务器发送了不正确的protobuf数据');
});

test('each system has one handler, and keeps it', () => {
  const handlers = new MessageHandler();
  const register = vi.spyOn(Socket.getInstance(), 'registerMessageHandler');
  // The second round finds every id taken, so the socket sees 29 calls and not 58.
  for (let login = 0; login < 2; login++) handlers.initializeHandlers();
  expect([handlers.getRegisteredHandlerCount(), register.mock.calls.length]).toEqual([29, 29]);
  handlers.cleanupHandlers();
  expect(handlers.getRegisteredHandlerCount()).toBe(0);
  Socket.getInstance().destroy();
});

test('ids lead to messages and back', () => {
  expect(MessageTypeMapper.getMessageType(11, 3)?.name).toBe('s_apply_join_guild_3');
  // The table holds the server's messages alone, so a number that only the client uses gives null.
  expect(MessageTypeMapper.getMessageType(11, 23)).toBeNull();
  expect(MessageTypeMapper.getMessagesBySystemId(1)).toHaveLength(5);
  expect(MessageTypeMapper.findProtocolIdByMessageName('s_server_kick_10')).toBe('255_10');
  expect(MessageTypeMapper.findProtocolIdByMessageName('c_heartbeat_2')).toBeNull();
});
