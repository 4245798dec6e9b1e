import { type Fields, type PushesOf, type System, serverMessages } from '#proto';
import { App } from '../../../App';
import { Logger } from '../../../framework/log/Logger';
import type { Sending } from '../socket/Socket';
import { requests } from './request';

/** What the dispatcher hands to a handler: the decoded record, or an empty text for a message without a body. */
export type IncomingMessage = object | '';

export interface IProtocolHandler {
  getSystemId(): number;
  handleMessage(systemId: number, subCmdId: number, message: IncomingMessage): void;
}

/** What a feature does with the messages of a system, by their names. Every record has all its fields. */
export type Receivers<Id extends System> = {
  readonly [Name in keyof PushesOf<Id>]?: (message: PushesOf<Id>[Name]) => void;
};

/** May keep a message for later. It then answers true. */
export type KeepMessage = (subCmdId: number, message: IncomingMessage) => boolean;

/** What `protocol` makes, for those who don't care about its messages. */
export interface ProtocolClass {
  new (): IProtocolHandler;
  receive(make: () => object): void;
  forget(): void;
  holdBack: KeepMessage | null;
}

interface LogTexts {
  /** Begins the line about each message. Without it there is none. */
  readonly received?: string;
  readonly unhandled: string;
}

/**
 * The base of a system's handler:
 *
 *     export class Loot12 extends protocol(12, { unhandled: '…' }) {
 *       static sendLootRequest(handle_idx: number): void {
 *         send(gameProto.c_loot_drop_entity_1, { handle_idx });
 *       }
 *     }
 *
 * Features lie above the network, so they bring their receivers themselves, in their records (`game/Feature.ts`).
 */
export function protocol<Id extends System>(systemId: Id, texts: LogTexts) {
  let makers: (() => Receivers<Id>)[] = [];

  return class Protocol implements IProtocolHandler {
    /** Each login scene makes new handlers and asks again, so what the receivers remember starts anew. */
    static receive(make: () => Receivers<Id>): void {
      makers.push(make);
    }

    static holdBack: KeepMessage | null = null;

    /** The features join anew. */
    static forget(): void {
      makers = [];
      Protocol.holdBack = null;
    }

    readonly receivers: readonly Receivers<Id>[] = makers.map((make) => make());

    getSystemId(): Id {
      return systemId;
    }

    handleMessage(_systemId: number, subCmdId: number, message: IncomingMessage): void {
      if (texts.received) {
        Logger.logBusiness(message, `${texts.received}: systemId=${systemId}, subCmdId=${subCmdId}`);
      }
      if ((this.constructor as typeof Protocol).holdBack?.(subCmdId, message)) return;
      const type = serverMessages.get(`${systemId}_${subCmdId}`);
      const name = type?.name as keyof PushesOf<Id>;
      const found = this.receivers.flatMap((table) => table[name] ?? []);
      // A message of zeros alone has no body.
      const record = message || type?.toObject(new type(), { defaults: true });
      for (const receive of found) {
        // One feature that fails doesn't take the message from the next.
        try {
          receive(record as PushesOf<Id>[typeof name]);
        } catch (error) {
          const handler = this.constructor.name;
          console.error(`处理器执行失败: systemId=${systemId} subid=${subCmdId}, handler=${handler}`, error);
        }
      }
      requests.answer(String(name), record);
      if (found.length === 0) Logger.logBusiness(`${texts.unhandled}: ${subCmdId}`, '', this.constructor.name);
    }
  };
}

/** Sends a request. Fields that aren't given stay empty. */
export function send<T>(type: new (fields?: Fields<T>) => T, fields?: Fields<NoInfer<T>>, ...how: [Sending?]): void {
  requests.leaves(type.name);
  App.Socket.sendBinaryMessage(new type(fields) as object, ...how);
}
