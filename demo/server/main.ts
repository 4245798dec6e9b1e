/*
 * Runs the server as a process of its own, set by the command line. startServer is imported after
 * prepare() has finished; a static import would be loaded before it.
 */
import { parseArgs } from 'node:util';
import { prepare } from '../../scripts/prepare';

/** The server by itself: `npx tsx demo/server/main.ts --port 7350 --host 0.0.0.0`. */
const { values } = parseArgs({
  options: { port: { type: 'string' }, host: { type: 'string' }, alone: { type: 'boolean' } },
});
await prepare();
const { endWith, HEROES, startServer } = await import('./startServer');
const server = await startServer({
  ...values,
  port: Number(values.port ?? 0),
  folder: HEROES,
  residents: !values.alone,
});
endWith(server.stop);
console.log(`Back end and game server: ${server.apiUrl}`);
