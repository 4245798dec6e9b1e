import { createServer, type RequestListener, type Server } from 'node:http';
import type { Socket } from 'node:net';
import { Accounts } from './accounts/Accounts';
import { openOn } from './accounts/opening';
import { fillRegisters } from './accounts/registers';
import { Store } from './accounts/Store';
import { attempt } from './attempt';
import { BackEnd, isFriend } from './door/BackEnd';
import type { Faults } from './door/faults';
import { GameServer } from './door/GameServer';
import { Guests } from './door/Guests';
import { Town } from './town/Town';

/** The heroes of everybody who plays on this machine. */
export const HEROES = 'demo/data/heroes';

export interface ServerOptions {
  /** 0 takes any free one. */
  readonly port?: number;
  readonly crossPort?: number;
  /** Other machines reach the server only if it is told to listen for them. */
  readonly host?: string;
  /** Where the heroes are kept. Without it they are forgotten when the server stops. */
  readonly folder?: string;
  /** Which addresses of the back end misbehave. They may change while it runs. */
  readonly faults?: Faults;
  /** Testers may give themselves whatever they need. The page learns of it in the same way. */
  readonly isTest?: boolean;
  /** Heroes who live there by themselves. */
  readonly residents?: boolean;
  /** Of the server, from 1. Without it, days are counted from its first start. */
  readonly day?: number;
}

export interface RunningServer {
  /** Where the client finds the back end. */
  readonly apiUrl: string;
  readonly port: number;
  readonly accounts: Accounts;
  readonly home: GameServer;
  readonly cross: GameServer;
  readonly town: Town | null;
  stop(): Promise<void>;
}

/** Requests that nobody answers would fill the memory. */
const refuse: RequestListener = (_, response) => void response.writeHead(404).end();

/** The studio's side of the game: the back end and the home server on one port, the cross server on another. */
export async function startServer({
  port = 0,
  crossPort = 0,
  host = '127.0.0.1',
  folder,
  faults = new Map(),
  isTest = process.env.VITE_TEST === '1',
  residents = false,
  day,
}: ServerOptions = {}): Promise<RunningServer> {
  const store = folder ? await Store.open(folder) : null;
  openOn(folder, day);
  const accounts = new Accounts(store);
  const cross = new GameServer(accounts, null, isTest);
  const home = new GameServer(accounts, cross, isTest);
  const town = residents ? new Town(home) : null;
  if (!town) Town.leave(accounts);
  fillRegisters(accounts);
  const guests = new Guests();
  const backEnd = new BackEnd(accounts, home, faults);

  const listen = async (game: GameServer, wanted: number, onRequest = refuse): Promise<Server> => {
    const server = createServer((request, response) => {
      // Each connection is for one request. Nobody hears what else comes there, or it would pile up.
      response.setHeader('connection', 'close');
      request.socket.removeAllListeners('data');
      onRequest(request, response);
    });
    server.maxRequestsPerSocket = 1;
    // Whoever floods the server with requests is let go before this costs anything.
    const [speakHttp] = server.listeners('connection') as ((socket: Socket) => void)[];
    server.removeAllListeners('connection');
    server.on('connection', (socket) => guests.welcome(socket, () => speakHttp!.call(server, socket)));
    server.on('upgrade', (request, socket: Socket, head) => {
      socket.on('error', () => socket.destroy());
      if (isFriend(request)) game.connect(request, socket, head, guests.connectionOf(socket));
      else socket.end('HTTP/1.1 403 Forbidden\r\n\r\n', () => socket.destroy());
    });
    await new Promise<void>((resolve, reject) => server.once('error', reject).listen(wanted, host, resolve));
    game.port = (server.address() as { port: number }).port;
    return server;
  };
  const listenAll = async () => [
    await listen(home, port, backEnd.onRequest),
    await listen(cross, crossPort).catch(() => listen(cross, 0)), // players are told where it is
  ];
  const servers = await listenAll().catch(async (error) => {
    await store?.close();
    throw error;
  });

  town?.live();

  return {
    apiUrl: `http://${host.includes(':') ? `[${host}]` : host}:${home.port}`,
    port: home.port,
    accounts,
    home,
    cross,
    town,
    async stop() {
      town?.stop();
      for (const game of [home, cross]) attempt('The end', () => game.stop());
      await Promise.all(
        servers.map((server) => {
          const closed = new Promise((resolve) => server.close(resolve));
          server.closeAllConnections();
          guests.close();
          return closed;
        }),
      );
      await store?.close();
    },
  };
}

/** A signal ends the program, but first `stop`. A terminal and whoever started the program may both pass it on. */
export function endWith(stop: () => Promise<void>): void {
  let isEnding = false;
  const end = async (): Promise<void> => {
    if (isEnding) return;
    isEnding = true;
    await stop();
    process.exit();
  };
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP', 'SIGQUIT'] as const) process.on(signal, () => void end());
}
