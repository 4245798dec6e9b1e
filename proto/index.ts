import * as gameProto from './generated/gameProto';
import { type CommandType, commands } from './runtime';

export type { CommandType, Fields, Int64, MessageType } from './runtime';
/**
 * The messages between client and game server. The `.proto` files are the source; `generate.ts` turns them into
 * `gameProto`, with every name as it is written there.
 */
export { gameProto };

/** The systems of the game. Each has its messages in a file of its own. */
export type System = keyof gameProto.Pushes;
/** What the server sends in one system: the record that arrives, by the name of its message. */
export type PushesOf<Id extends System> = gameProto.Pushes[Id];
export type RequestsOf<Id extends System> = gameProto.Requests[Id];

type Merge<Groups> = (Groups extends unknown ? (group: Groups) => void : never) extends (all: infer All) => void
  ? All
  : never;
/** All that the server sends, by name. */
export type ServerMessages = Merge<gameProto.Pushes[System]>;
/** All that the client sends, by name. */
export type ClientMessages = Merge<gameProto.Requests[System]>;

/** Message classes by their ids in the frame, such as `11_3`: system, then command. In ascending order. */
export type CommandMap = ReadonlyMap<string, CommandType>;
export const serverMessages = commandsOf('s_');
export const clientMessages = commandsOf('c_');

function commandsOf(prefix: string): CommandMap {
  const found = commands.filter(({ type }) => type.name.startsWith(prefix));
  found.sort((a, b) => a.system - b.system || a.id - b.id);
  return new Map(found.map(({ system, id, type }) => [`${system}_${id}`, type]));
}
