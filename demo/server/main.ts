import { parseArgs } from 'node:util';
import { prepare } from '../../scripts/prepare';

/** The server by itself: `npx tsx demo/server/main.ts --port 7350 --host 0.0.0.0`. */
const { values } = parseArgs({
  options: { port: { type: 'string' }, host: { type: 'string' }, alone: { type: 'boolean' } },
});
await prepare();
const { HEROES, startServer } = await import('./startServer');
const server = await startServer({
  ...values,
  port: Number(values.port ?? 0),
  folder: HEROES,
  residents: !values.alone,
});
console.log(`Back end and game server: ${server.apiUrl}`);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const)
  process.once(signal, () => void server.stop().then(() => process.exit()));
