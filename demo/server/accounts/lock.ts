import { createHash, randomUUID } from 'node:crypto';
import { realpathSync, renameSync, rmSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { tmpdir } from 'node:os';
import { basename, dirname, join } from 'node:path';

const isAnswered = (path: string): Promise<boolean> =>
  new Promise((settle) => {
    const visitor = connect(path, () => {
      visitor.destroy();
      settle(true);
    });
    visitor.once('error', () => settle(false));
  });

/** False if somebody else listens there, or has done so until he crashed. */
const listen = (server: Server, path: string): Promise<boolean> =>
  new Promise((settle, fail) => {
    const refuse = (error: NodeJS.ErrnoException): void => (error.code === 'EADDRINUSE' ? settle(false) : fail(error));
    server.once('error', refuse).listen(path, () => settle(true));
  });

/**
 * Keeps other servers away from a folder until it is closed. Null if one of them has it. It's a socket and no file, since
 * the system closes it when its process ends, however that ends: whoever answers is alive.
 */
export async function lock(folder: string): Promise<Server | null> {
  const place = join(realpathSync(dirname(folder)), basename(folder));
  const name = `lamplight-${createHash('sha1').update(place).digest('hex').slice(0, 16)}`;
  const path = process.platform === 'win32' ? join('\\\\?\\pipe', name) : join(tmpdir(), name);
  const server = createServer((visitor) => visitor.destroy()).unref();
  if (await listen(server, path)) return server;
  if (await isAnswered(path)) return null;

  // Another server may find out about the crash at the same time and be faster. Then this takes his socket away by mistake.
  const left = `${path}-${randomUUID()}`;
  try {
    renameSync(path, left);
  } catch {
    return null;
  }
  if (await isAnswered(left)) {
    renameSync(left, path);
    return null;
  }
  rmSync(left);
  return (await listen(server, path)) ? server : null;
}
