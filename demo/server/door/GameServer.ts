import type { IncomingMessage } from 'node:http';
import type { Socket } from 'node:net';
import { WebSocketServer } from 'ws';
import { gameProto } from '#proto';
import type { Accounts } from '../accounts/Accounts';
import { systems } from '../systems';
import { journeyOf } from '../world/journeys';
import { World } from '../world/World';
import { Client } from './Client';
import type { Connection } from './Connection';
import { guestOf, hostOf } from './hostOf';

/** More than any frame needs. */
const MAX_MESSAGE = 2 ** 18;
/** In so many parts a message may come: more than the worst line makes of a frame. Each takes room, however small it is. */
const MOST_PARTS = 1000;
const FAREWELL_MS = 200;

/** A place where heroes meet. The home servers share one; the cross server is another. */
export class GameServer {
  readonly clients = new Set<Client>();
  readonly world: World;
  /** All parts of the game. */
  readonly systems = systems;
  /** Known as soon as it listens. */
  port = 0;
  /** It stops: fights that aren't over don't count, and what somebody has paid for them comes back when he does. */
  isEnding = false;
  private readonly sockets = new WebSocketServer({
    ...{ noServer: true, perMessageDeflate: false },
    ...{ maxPayload: MAX_MESSAGE, maxFragments: MOST_PARTS, maxBufferedChunks: MOST_PARTS },
  });

  constructor(
    readonly accounts: Accounts,
    /** Where heroes go for a while to meet those of other servers. Null if this is that place. */
    readonly crossServer: GameServer | null,
    /** Whether it listens to testers. */
    readonly isTest = false,
  ) {
    this.world = crossServer ? new World() : new World(Date.now, journeyOf, () => 0);
  }

  connect(request: IncomingMessage, socket: Socket, head: Buffer, connection: Connection): void {
    this.sockets.handleUpgrade(request, socket, head, (webSocket) =>
      this.clients.add(new Client(this, webSocket, connection, hostOf(request), guestOf(request))),
    );
  }

  /** Every player learns why, then his connection ends. */
  stop(): void {
    this.isEnding = true;
    for (const client of this.clients) {
      client.leave();
      client.send(gameProto.s_server_be_closed_9);
      client.close();
    }
    this.world.stop();
    this.sockets.close();
    setTimeout(() => {
      for (const { socket } of this.clients) socket.terminate();
    }, FAREWELL_MS).unref();
  }
}
