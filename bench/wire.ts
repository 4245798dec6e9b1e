/*
 * Compares the game's socket path with bare protobufjs, once for sending and once for receiving.
 * Both sides work on the same sample messages: ClientPacket.build runs against a plain encode, and
 * a framed push that travels to its handler against a plain decode. wire prepares everything
 * outside the clock, and compare turns the two timings into a ratio.
 */
import { readdirSync, readFileSync } from 'node:fs';
import protobuf from 'protobufjs';
import { type CommandType, gameProto } from '#proto';
import { App } from '../src/App';
import { Logger } from '../src/framework/log/Logger';
import { ClientPacket } from '../src/game/net/socket/ClientPacket';
import { Socket } from '../src/game/net/socket/Socket';
import { openLine } from './line';
import { median } from './measure';

const ROUNDS = 300;
const CALLS = 200;

/** What a fight sends and receives most. */
const REQUESTS: readonly object[] = [
  new gameProto.c_actor_move_1({ cur_x: 3120, cur_y: 1840, dest_x: 3350, dest_y: 1910, tick: 51234 }),
  new gameProto.c_start_use_skill_2({ skill_id: 401, dir: 90 }),
  new gameProto.c_damage_entity_3({ handle: 4294967301, skill_id: 401, range_idx: 1 }),
  new gameProto.c_heartbeat_2({ tick: 3_141_592_653 }),
  new gameProto.c_send_chat_msg_1({ text: '灯火会记得路' }),
];
/**
 * The handle 4294967301 is 2^32 + 5, so it doesn't fit into 32 bits.
 */
const PUSHES: readonly object[] = [
  new gameProto.s_entity_move_1({ handle: 4294967301, cur_x: 3120, cur_y: 1840, dest_x: 3350, dest_y: 1910, tick: 9 }),
  new gameProto.s_damage_other_val_1({ handle: 4294967301 }),
  new gameProto.s_monster_appear_3({
    heroId: 2001,
    cur_hp: 5000,
    max_hp: 5000,
    lv: 12,
    name: '灯虫',
    skills: [401, 402],
  }),
  new gameProto.s_actor_map_data_change_2({ vals: { 10: 4980, 12: 90, 55: 123456 } }),
];

/** The same messages as the protobuf library alone makes them. */
export function plainTypes(): (name: string) => protobuf.Type {
  const root = new protobuf.Root();
  // The path is relative: the bench has to run from the folder that holds proto. keepCase leaves
  // names such as cur_x as they are. protobufjs would otherwise make them curX, and the fields
  // copied from the game's messages wouldn't match.
  for (const file of readdirSync('proto').filter((name) => name.endsWith('.proto')))
    protobuf.parse(readFileSync(`proto/${file}`, 'utf8'), root, { keepCase: true });
  // Only after the last file, since a type may refer to one from another file.
  root.resolveAll();
  return (name) => root.lookupType(name);
}

const typeOf = (message: object): CommandType => message.constructor as CommandType;

/** Runs both sides in turn, so that a busy machine slows both, and answers how much of the first side's time the second takes. */
function compare(plain: () => void, own: () => void): number {
  const times: [number[], number[]] = [[], []];
  // 150 rounds warm up, then 300 count, each with 200 calls a side.
  for (let round = -ROUNDS / 2; round < ROUNDS; round++) {
    [plain, own].forEach((side, i) => {
      const start = performance.now();
      for (let call = 0; call < CALLS; call++) side();
      if (round >= 0) times[i]!.push(performance.now() - start);
    });
  }
  // 1.5 means that the second side takes half as long again as the first.
  return median(times[1]) / median(times[0]);
}

/** A frame as the server sends it. */
function frameOf(message: object): ArrayBuffer {
  const { Proto, encode } = typeOf(message);
  const payload = encode(message).finish();
  const { length } = payload;
  // Lengths go low byte first. This one also counts the four bytes between header and payload: for
  // a payload of 300 it is 304, written as 48, 1, while the inner length is 44, 1. Both have two
  // bytes, so a payload may have at most 65,531.
  const header = [0xee, 0xcc, (length + 4) & 0xff, (length + 4) >> 8, ...new Array<number>(12).fill(0)];
  // Uint8Array keeps only the low eight bits of a number, so Proto.ID must lie between 10000 and
  // 10255.
  return Uint8Array.from([...header, Proto.MSG, Proto.ID - 10000, length & 0xff, length >> 8, ...payload]).buffer;
}

/** How much longer a message takes with its frame, its checks and the way to its handler than alone. */
export async function wire(): Promise<Record<string, number>> {
  const plainType = plainTypes();
  const isLogging = Logger.enable;
  let received = 0;
  Logger.enable = false;
  // The real socket, but a stand-still event manager and a fixed channel answer, so that neither
  // adds its own work to the times.
  App.register({
    Socket: () => Socket.getInstance(),
    EventManager: () => ({ emitEvent() {} }) as never,
    SdkManger: () => ({ getChannelInfo: () => '{}' }) as never,
  });
  const { socket, receive, close } = openLine();
  try {
    for (const message of PUSHES) {
      const systemId = typeOf(message).Proto.MSG;
      socket.registerMessageHandler(systemId, { getSystemId: () => systemId, handleMessage: () => received++ });
    }

    const requests = REQUESTS.map((message) => {
      const own = typeOf(message);
      // Looked up by class name, so the classes must keep the names that the proto files give
      // them.
      const type = plainType(own.name);
      return { message, own, type, plain: type.create({ ...message }) };
    });
    const encode = compare(
      () => {
        for (const { type, plain } of requests) type.encode(plain).finish();
      },
      () => {
        for (const { own, message } of requests) ClientPacket.build(own, message);
      },
    );

    const pushes = PUSHES.map((message) => ({
      type: plainType(typeOf(message).name),
      body: Uint8Array.from(typeOf(message).encode(message).finish()),
      frame: frameOf(message),
    }));
    const decode = compare(
      () => {
        // With defaults, fields that didn't travel are filled in too.
        for (const { type, body } of pushes) type.toObject(type.decode(body), { defaults: true });
      },
      () => {
        // The same buffers arrive again in each call, so nothing on the way may write to them.
        for (const { frame } of pushes) receive(frame);
      },
    );
    // If every frame were dropped on the way, the ratio would look splendid and mean nothing.
    if (!received) throw new Error('No message reached its handler.');
    return { encode, decode };
  } finally {
    close();
    Logger.enable = isLogging;
  }
}
