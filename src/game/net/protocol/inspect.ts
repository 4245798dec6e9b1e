import type { CommandType } from '#proto';
import { guard } from '../../../engine/guard';

type Direction = 'send' | 'recv';
type Inspector = (direction: Direction, systemId: number, json: string, messageType: string) => void;

const SECRETS = ['pwd', 'token'];
const mask = (key: string, value: unknown): unknown => (SECRETS.includes(key) && value ? '***' : value);

/** Shows a message to the debugging tool that a host may bring as the global `sendProtoMsg`. Logins stay secret. */
export function inspect(direction: Direction, systemId: number, type: CommandType | null, message: object): void {
  const { sendProtoMsg } = globalThis as { sendProtoMsg?: Inspector };
  if (typeof sendProtoMsg !== 'function') return;
  guard.run('sendProtoMsg', () => {
    const name = type?.name ?? '';
    const shown = direction === 'send' ? { ...message, protobufBody: name } : message;
    sendProtoMsg(direction, systemId, JSON.stringify(shown, mask), name);
  });
}
