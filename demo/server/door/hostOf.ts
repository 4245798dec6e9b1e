import type { IncomingMessage } from 'node:http';

/** The address of this machine by which somebody reached it. */
export function hostOf({ socket }: IncomingMessage): string {
  const address = (socket.localAddress ?? '127.0.0.1').replace(/^::ffff:/, '');
  return address.includes(':') ? `[${address}]` : address;
}
