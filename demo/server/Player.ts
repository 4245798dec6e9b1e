import type { Fields } from '#proto';
import type { Actor } from './Accounts';
import type { Client } from './Client';
import type { GameServer } from './GameServer';

/** A hero who is in the game now. */
export class Player {
  constructor(
    readonly actor: Actor,
    readonly client: Client,
  ) {}

  get server(): GameServer {
    return this.client.server;
  }

  /** Fields that aren't given stay empty. */
  send<T>(type: new (fields?: Fields<T>) => T, fields?: Fields<NoInfer<T>>): void {
    this.client.send(type, fields);
  }
}
