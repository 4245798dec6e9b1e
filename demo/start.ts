import { parseArgs } from 'node:util';
import { createServer } from 'vite';
import { prepare } from '../scripts/prepare';
import { readDay } from './server/accounts/opening';
import { readFaults } from './server/door/faults';

/** The same ports every time, so that an open page finds its server again. Other programs may have them already. */
const SERVER_PORT = 7350;
const PAGE_PORT = 7351;
const CROSS_PORT = 7352;

/** The whole game on this machine: the demo server and the page. `npm start -- --fault login=refused` lets the server fail, `--test` shows and allows what testers need, `--day 7` begins on another day of the server, `--alone` leaves the residents out. */
const { values } = parseArgs({
  options: {
    fault: { type: 'string', multiple: true },
    test: { type: 'boolean' },
    day: { type: 'string' },
    alone: { type: 'boolean' },
  },
});
const faults = readFaults(values.fault);
/** Nobody pays for anything here: offers are tried out. */
const isTest = true;
const options = { faults, isTest, residents: !values.alone, day: readDay(values.day) };
process.env.VITE_TEST = values.test ? '1' : '0';
process.env.VITE_TRY_ADS = '1';
await prepare();
const page = await createServer({ logLevel: 'warn', server: { port: PAGE_PORT, host: '127.0.0.1' } });
// The page's server would end the program by itself, before the heroes are written.
for (const listener of process.listeners('SIGTERM')) process.off('SIGTERM', listener);
const { endWith, HEROES, startServer } = await import('./server/startServer');
const { FolderTaken } = await import('./server/accounts/Store');
const server = await startServer({ port: SERVER_PORT, crossPort: CROSS_PORT, folder: HEROES, ...options })
  .catch(() => startServer({ folder: HEROES, ...options }))
  .catch((error: Error) => {
    if (error instanceof FolderTaken) {
      const address = `http://127.0.0.1:${PAGE_PORT}/?apiUrl=http://127.0.0.1:${SERVER_PORT}`;
      console.error(`The game already runs here, usually at ${address}. End it first to start it anew.`);
      process.exit(1);
    }
    console.warn(`${error.message} This game forgets its heroes when it ends.`);
    return startServer(options);
  });
endWith(server.stop);
await page.listen();

console.log(`\n  灯火旅人  ${page.resolvedUrls!.local[0]}?apiUrl=${server.apiUrl}\n\n  Ctrl+C ends it.`);
