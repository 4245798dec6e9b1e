// The game doesn't use this: components `listen`, and others use `App.EventManager`.

import { MessageEventData } from './MessageManager';

/** What one owner hears on the message bus, so that it can drop all of it at once. */
export class EventDispatcher {
  private readonly message = new MessageEventData();

  on(...[name, listener, object]: Parameters<MessageEventData['on']>): void {
    this.message.on(name, listener, object);
  }

  off(name: string): void {
    this.message.off(name);
  }

  /** To everybody on the bus. */
  dispatchEvent(name: string, data: unknown = null): void {
    this.message.dispatchEvent(name, data);
  }

  destroy(): void {
    this.message.clear();
  }
}
