import type { IncomingMessage } from 'node:http';

const plain = (address = '127.0.0.1'): string => address.replace(/^::ffff:/, '');

/** The address of whoever has asked. Somebody who has hung up already has none, and is taken for nobody else. */
export const guestOf = ({ socket }: Pick<IncomingMessage, 'socket'>): string => plain(socket.remoteAddress ?? 'gone');

/** The address of this machine by which somebody reached it. */
export function hostOf({ socket }: IncomingMessage): string {
  const address = plain(socket.localAddress);
  return address.includes(':') ? `[${address}]` : address;
}
