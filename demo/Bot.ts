/*
 * Plays a client without a page: it logs in over HTTP, then talks to the game server over a raw
 * socket. Incoming bytes go through the cutter to `hear`, which notes the name of each known
 * message and hands it to the one listener of its type. `answer` borrows that listener's place for
 * a single message, and `enter` chains such answers, so that each step of the login waits for the
 * one before.
 */
import { type CommandType, type Fields, gameProto, serverMessages } from '#proto';
import { FrameCutter } from '../src/game/net/socket/FrameCutter';
import { RawClient } from '../test/net/RawClient';
import type { Place } from './server/world/Line';

type Listener = (message: never) => void;

/** A player without a page: he logs in, hears what the server tells him, and does what he is told. */
export class Bot {
  /** Where he stands. */
  place: Place = { x: 0, y: 0 };
  /**
   * Stays 0 until the server first sends him into a scene.
   */
  scene = 0;
  /** The names of all that he has heard since somebody last asked. */
  heard: string[] = [];
  private readonly cutter = new FrameCutter();
  /**
   * By type name, one for each: a second `on` for the same type replaces the first.
   */
  private readonly listeners = new Map<string, Listener>();

  private constructor(
    readonly name: string,
    private readonly line: RawClient,
  ) {
    line.socket.on('message', (data: Buffer) => {
      line.heard.length = 0;
      this.cutter.cut(data, this.hear);
    });
    // Set before the login, so `answer` calls it first and scene and place are known when `enter`
    // returns.
    this.on(gameProto.s_actor_enter_scene_13, ({ sid, px, py }) => {
      this.scene = sid;
      this.place = { x: px, y: py };
    });
    // `walk` has already moved him to his goal; a refusal puts him back where the server has him.
    this.on(gameProto.s_actor_move_fail_5, ({ srv_x, srv_y }) => (this.place = { x: srv_x, y: srv_y }));
  }

  /** From the back end into his scene. A new account gets its hero. */
  static async enter(apiUrl: string, name: string): Promise<Bot> {
    const headers = { authorization: '' };
    const ask = async (path: string) => (await fetch(`${apiUrl}${path}`, { headers })).json();
    const account = encodeURIComponent(name);
    const { errmsg } = await ask(`/login?uid=${account}`);
    if (errmsg) throw new Error(errmsg);
    const { srvport, SPVerify: pwd, srv } = await ask(`/getserverinfo?user=${account}&index=1`);
    const bot = new Bot(name, await RawClient.connect(srvport));

    let list = await bot.answer(gameProto.s_actor_list_2, () =>
      bot.say(gameProto.c_check_password_1, { name, pwd, select_srv: srv }),
    );
    // The new list is awaited before the hero is created, and its first actor is the one that logs
    // in.
    if (!list.actors.length)
      list = await bot.answer(gameProto.s_actor_list_2, () => {
        bot.say(gameProto.c_create_actor_4, { name: 'L', sex: 1, job: 1, icon: 1, token: pwd });
        bot.say(gameProto.c_get_actor_list_3);
      });
    const login = { account_id: list.account_id, aid: list.actors[0]!.actor_id };
    await bot.answer(gameProto.s_actor_enter_scene_13, () => bot.say(gameProto.c_actor_login_1, login));
    return bot;
  }

  say<T>(type: new (fields?: Fields<T>) => T, fields?: Fields<NoInfer<T>>): void {
    const { Proto, encode } = type as unknown as CommandType;
    // The ID travels without its offset: 10005 goes out as 5.
    this.line.say(Proto.MSG, Proto.ID - 10000, encode.call(type, new type(fields) as object).finish());
  }

  on<T>(type: new (fields?: Fields<T>) => T, listener: (message: T) => void): void {
    this.listeners.set(type.name, listener as Listener);
  }

  /** The next message of a kind. What else listened to it goes first. */
  answer<T>(type: new (fields?: Fields<T>) => T, ask: () => void): Promise<T> {
    const before = this.listeners.get(type.name);
    return new Promise((resolve) => {
      this.on(type, (message) => {
        // Put back before `before` is called. If two answers wait for the same type, `before` is
        // the first one's own listener, which then restores what was there ahead of both; the
        // other way round, a spent listener would stay.
        if (before) this.listeners.set(type.name, before);
        else this.listeners.delete(type.name);
        before?.(message as never);
        resolve(message);
      });
      // Asked only once the listener stands, so that even an immediate reply is caught. The
      // promise stays open until such a message comes.
      ask();
    });
  }

  walk(to: Place): void {
    const { x, y } = this.place;
    this.say(gameProto.c_actor_move_1, { cur_x: x, cur_y: y, dest_x: to.x, dest_y: to.y });
    this.place = to;
  }

  leave(): void {
    this.line.socket.terminate();
  }

  /**
   * An arrow function, because the cutter gets it as a bare callback and `this` must still be the
   * bot.
   */
  private readonly hear = (body: Uint8Array): void => {
    // The first two bytes name the type, so 3 and 5 give `3_5`; the content begins at byte 4.
    // Unknown types are dropped without a trace in `heard`.
    const type = serverMessages.get(`${body[0]}_${body[1]}`);
    if (!type) return;
    this.heard.push(type.name);
    const listener = this.listeners.get(type.name);
    if (listener) listener(type.decode(body.subarray(4)) as never);
    // The 1001st name empties the whole list, so whoever waits for a name must look in time.
    if (this.heard.length > 1000) this.heard.length = 0;
  };
}
