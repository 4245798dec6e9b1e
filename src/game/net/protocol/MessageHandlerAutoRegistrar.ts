/*
 * Registers handlers with the socket under their system ids and remembers them in a map, which
 * decides whether a later call goes through or is skipped. Registering and unregistering therefore
 * can be repeated without reaching the socket twice.
 */
import { Logger } from '../../../framework/log/Logger';
import type { IProtocolHandler } from './BaseProtocol';

interface HandlerTable {
  registerMessageHandler(systemId: number, handler: IProtocolHandler): void;
  unregisterMessageHandler(systemId: number, handler: IProtocolHandler): void;
}

function log(action: string, systemId: number, handler: IProtocolHandler): void {
  Logger.logNet(`${action}: systemId=${systemId}, handler=${handler.constructor.name}`, LABEL);
}
/**
 * `log` can name this constant above its declaration because it is first called after the module
 * has loaded.
 */
const LABEL = 'MessageHandlerAutoRegistrar';

/** Keeps to one handler a system: the first one stays. */
export class MessageHandlerAutoRegistrar {
  private readonly registeredHandlers = new Map<number, IProtocolHandler>();

  constructor(private readonly socket: HandlerTable) {}

  registerHandler(handler: IProtocolHandler): void {
    const id = handler.getSystemId();
    // A second login that offers the same handlers ends here for each id, so the socket isn't
    // asked again.
    if (this.registeredHandlers.has(id)) return log('处理器已注册，跳过', id, handler);
    this.socket.registerMessageHandler(id, handler);
    this.registeredHandlers.set(id, handler);
    log('自动注册处理器', id, handler);
  }

  registerHandlers(handlers: readonly IProtocolHandler[]): void {
    for (const handler of handlers) this.registerHandler(handler);
  }

  unregisterHandler(handler: IProtocolHandler): void {
    const id = handler.getSystemId();
    if (!this.registeredHandlers.delete(id)) return log('处理器未注册，跳过注销', id, handler);
    this.socket.unregisterMessageHandler(id, handler);
    log('自动注销处理器', id, handler);
  }

  unregisterAllHandlers(): void {
    // Walks over a copy of the values, since each call deletes its entry from the map.
    for (const handler of [...this.registeredHandlers.values()]) this.unregisterHandler(handler);
    Logger.logNet('注销所有自动注册的处理器', LABEL);
  }

  getRegisteredCount(): number {
    return this.registeredHandlers.size;
  }
}
