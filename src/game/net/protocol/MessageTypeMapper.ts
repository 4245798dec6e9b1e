import { type CommandType, serverMessages } from '#proto';

/** Keys such as `11_3`: system, then command. */
export const MessageMap = { messageMap: serverMessages } as const;

/** By both ids in one number: the table is asked for every message. */
const types = new Map(
  Array.from(serverMessages, ([key, type]) => {
    const [system, command] = key.split('_');
    return [idOf(Number(system), Number(command)), type];
  }),
);

function idOf(systemId: number, subCmdId: number): number {
  return systemId * 256 + subCmdId;
}

/** Finds the message that the ids in a frame stand for. */
export class MessageTypeMapper {
  static getMessageType(systemId: number, subCmdId: number): CommandType | null {
    return types.get(idOf(systemId, subCmdId)) ?? null;
  }

  static hasMessageType(systemId: number, subCmdId: number): boolean {
    return types.has(idOf(systemId, subCmdId));
  }

  static getAllProtocolIds(): string[] {
    return [...serverMessages.keys()];
  }

  static findProtocolIdByMessageName(name: string): string | null {
    for (const [key, type] of serverMessages) if (type.name === name) return key;
    return null;
  }

  static getMessagesBySystemId(systemId: number): CommandType[] {
    return [...serverMessages.values()].filter(({ Proto }) => Proto.MSG === systemId);
  }
}
