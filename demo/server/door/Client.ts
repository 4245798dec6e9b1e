import { randomInt } from 'node:crypto';
import type { WebSocket } from 'ws';
import { type ClientMessages, clientMessages, type Fields, gameProto } from '#proto';
import { CRC16 } from '../../../src/game/net/socket/CRC16';
import { connectionKey, keyBytes } from '../../../src/game/net/socket/connectionKey';
import type { Account, Actor } from '../accounts/Accounts';
import { writeFrame } from '../accounts/writeFrame';
import { attempt } from '../attempt';
import { Player } from '../hero/Player';
import { whoAnswers } from '../systems';
import { mayAsk } from '../systems/system';
import { Bytes } from './Bytes';
import type { Connection } from './Connection';
import { complain } from './complain';
import { FrameReader, type Message } from './FrameReader';
import type { GameServer } from './GameServer';

const HANDSHAKE_MS = 10_000;
/** Players beat once a minute. Whoever is silent for longer has lost his connection without a farewell. */
const SILENCE_MS = 180_000;
const SAVE_MS = 5000;
/** Bytes that may wait behind what a client is reading, however long that is. The largest crowd tells him a tenth of it in a second. */
const MOST_WAITING = 2 ** 20;

/** What the player's page only lets the server know, and what is answered a little later. */
const NOTES: ReadonlySet<string> = new Set<keyof ClientMessages>([
  ...(['c_actor_move_1', 'c_actor_set_dir_2', 'c_damage_entity_3', 'c_game_setting_1'] as const),
  ...(['c_client_ready_login_7', 'c_client_upload_sdk_data_6', 'c_update_ico_url_4'] as const),
  ...(['c_guild_list_1'] as const),
  ...(['c_start_see_asd_33', 'c_end_see_asd_34', 'c_pet_adven_open_win_15'] as const),
]);

/** One connection: first a handshake, then an account, then its hero. Whoever breaks the rules is cut off. */
export class Client {
  /** Set once the token was checked. */
  account: Account | null = null;
  /** The home server that the player chose. */
  homeServer = 0;
  /** Set while the hero is in the game. */
  player: Player | null = null;
  private key: number | null = null;
  private frames: FrameReader | null = null;
  /** What he hasn't been sent yet. */
  private readonly unsent = new Bytes();
  /** Packets that are on their way to his line. */
  private underWay = 0;
  private isDue = false;
  /** Counts what it has been told. */
  private told = 0;
  private saving: NodeJS.Timeout | undefined;
  /** Whatever comes now isn't heard any more. */
  private isOver = false;

  constructor(
    readonly server: GameServer,
    readonly socket: WebSocket,
    private readonly connection: Connection,
    /** By which it reaches this machine. */
    readonly host: string,
    /** Of the player. */
    readonly address = '',
  ) {
    connection.answerNext = this.answerNext;
    let patience = setTimeout(() => socket.terminate(), HANDSHAKE_MS);
    socket.on('message', (data: Buffer, isBinary) => {
      connection.isWhole = true;
      if (this.isOver) return;
      try {
        if (!isBinary) throw new Error('A text came instead of bytes.');
        if (this.frames) {
          patience.refresh();
          this.frames.add(data);
        } else if (this.shakeHands(data)) {
          clearTimeout(patience);
          patience = setTimeout(() => socket.terminate(), SILENCE_MS);
        }
      } catch (error) {
        this.refuse(error);
      }
    });
    socket.on('error', () => socket.terminate());
    socket.on('close', () => {
      clearTimeout(patience);
      connection.guest.setUnread(this, 0);
      connection.ask();
    });
  }

  /** The client's salt, the server's salt, and the client's proof that it has the same key. True at the end. */
  private shakeHands(data: Buffer): boolean {
    if (this.key === null) {
      if (data.length !== 4) throw new Error('The handshake begins with 4 bytes.');
      const salt = randomInt(1, 2 ** 32);
      this.key = connectionKey(data.readInt32LE(), salt);
      const answer = Buffer.alloc(4);
      answer.writeUInt32LE(salt);
      this.socket.send(answer);
    } else {
      if (data.length !== 2 || data.readUInt16LE() !== CRC16.update(keyBytes(this.key)))
        throw new Error('The handshake ended with a wrong key.');
      this.frames = new FrameReader(this.key);
    }
    return this.frames !== null;
  }

  private refuse(error: unknown): void {
    complain(this.address, `Connection refused: ${(error as Error).message}`);
    this.isOver = true;
    this.socket.terminate();
  }

  /** One message in a turn. Who has hung up leaves after his last one. */
  private readonly answerNext = (): boolean => {
    try {
      const message = this.isOver ? null : this.frames?.next();
      if (message) this.answer(message);
      else if (this.socket.readyState === this.socket.CLOSED) this.end();
      return !!message;
    } catch (error) {
      this.refuse(error);
      return true;
    }
  };

  private end(): void {
    this.leave();
    this.server.clients.delete(this);
    if (this.account?.client === this) this.account.client = null;
  }

  private answer({ system: systemId, command, payload }: Message): void {
    const type = clientMessages.get(`${systemId}_${command}`);
    if (!type) throw new Error(`There is no message ${command} in system ${systemId}.`);
    const request = type.decode(payload);
    const system = whoAnswers(type.name);
    const { player } = this;
    const who = system?.atGate ? this : player;
    const answer = system?.answers[type.name];
    const { told } = this;
    if (who && answer && (!player || mayAsk(player, system, type.name, request as object)))
      attempt(type.name, () => answer(who as never, request as never));
    if (this.told !== told) this.flushSoon();
    // Nothing has come of it, and a button may wait for it. This tip shows nowhere, and says which request is meant.
    else if (this.player && !NOTES.has(type.name)) this.send(gameProto.s_tipmsg_with_str_2, { str: type.name });
  }

  /** Fields that aren't given stay empty. */
  send<T>(type: new (fields?: Fields<T>) => T, fields?: Fields<NoInfer<T>>): void {
    const { told } = this;
    this.post(writeFrame(new type(fields) as object));
    // A word about why nothing has come of it is no answer.
    if (type.name === gameProto.s_tipmsg_with_str_2.name) this.told = told;
    this.flushSoon();
  }
  /** All that he is told in one turn goes out as one: each packet costs many times its bytes. */
  private flushSoon(): void {
    if (this.isDue) return;
    this.isDue = true;
    queueMicrotask(() => {
      this.isDue = false;
      this.flush();
    });
  }

  /** Goes out with the next message or the next beat of the world: a crowd costs a player one packet, not hundreds. */
  post(frame: Uint8Array): void {
    this.told++;
    this.unsent.add(frame);
  }
  flush(): void {
    const { socket, unsent } = this;
    if (socket.readyState !== socket.OPEN) return void unsent.take();
    // A small packet costs many times its bytes while it waits: until his line is free, all become one.
    if (!this.underWay || !socket.bufferedAmount) this.release();
    if (unsent.size > MOST_WAITING) this.cutOff();
    else this.connection.guest.setUnread(this, this.unread);
  }
  private get unread(): number {
    return this.unsent.size + this.socket.bufferedAmount;
  }
  cutOff(): void {
    complain(this.address, `Connection ended: ${this.unread} bytes wait for a client who doesn't read.`);
    this.connection.guest.setUnread(this, 0);
    this.socket.terminate();
  }
  private release(): void {
    const { socket, unsent } = this;
    if (!unsent.size) return;
    this.underWay++;
    socket.send(unsent.take(), () => {
      this.underWay--;
      this.flush();
    });
  }

  /** After the last message has gone out. Nothing is heard any more, however long he goes on. */
  close(): void {
    this.isOver = true;
    this.release();
    this.socket.close();
  }

  enter(actor: Actor): void {
    this.leave();
    this.player = new Player(actor, this);
    actor.account.address = this.address;
    this.connection.isStranger = false;
    this.saving = setInterval(() => this.server.accounts.save(actor.account), SAVE_MS);
    this.player.reach('enter');
  }

  leave(): void {
    const { player } = this;
    this.player = null;
    this.connection.isStranger = true;
    if (!player) return;
    clearInterval(this.saving);
    player.reach('leave');
    this.server.accounts.playing.delete(player.actor);
    this.server.accounts.save(player.actor.account);
  }
}
