import { Socket } from '../socket/Socket';
import type { IProtocolHandler } from './BaseProtocol';
import { MessageHandlerAutoRegistrar } from './MessageHandlerAutoRegistrar';
import { protocols } from './protocols';

/** Gives the socket one fresh handler for every system whose messages the game receives. Each login scene does it anew. */
export class MessageHandler {
  private readonly autoRegistrar = new MessageHandlerAutoRegistrar(Socket.getInstance());
  private readonly handlers = Object.values(protocols).map((Protocol): IProtocolHandler => new Protocol());

  initializeHandlers(): void {
    this.autoRegistrar.registerHandlers(this.handlers);
  }

  cleanupHandlers(): void {
    this.autoRegistrar.unregisterAllHandlers();
  }

  getRegisteredHandlerCount(): number {
    return this.autoRegistrar.getRegisteredCount();
  }

  getHandlers(): IProtocolHandler[] {
    return [...this.handlers];
  }
}
