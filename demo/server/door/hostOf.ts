import type { IncomingMessage } from 'node:http';

const plain = (address = '127.0.0.1'): string => address.replace(/^::ffff:/, '');

/** The address of whoever has asked. Somebody who has hung up already has none, and is taken for nobody else. */
export function guestOf({ socket }: Pick<IncomingMessage, 'socket'>): string {
  const address = plain(socket.remoteAddress ?? 'gone');
  return address.includes(':') ? homeOf(address) : address;
}

/** The first 64 bits: the rest is any household's own choice. */
function homeOf(address: string): string {
  const [start = [], end = []] = address.split('::').map((part) => part.split(':').filter(Boolean));
  const between = Array(8 - start.length - end.length).fill('0');
  return [...start, ...between, ...end].slice(0, 4).join(':');
}

/** The address of this machine by which somebody reached it. */
export function hostOf({ socket }: IncomingMessage): string {
  const address = plain(socket.localAddress);
  return address.includes(':') ? `[${address}]` : address;
}
