import { guard } from '../../../engine/guard';
import { ReadyState, type WebSocketLike } from './WebSocketType';

/** Puts finished bytes on the open connection. */
export class SocketWriter {
  private socket: WebSocketLike | null = null;

  setSocket(socket: WebSocketLike): void {
    this.socket = socket;
  }

  /** -1 without an open connection. */
  send(data: Uint8Array<ArrayBuffer>): number {
    if (this.socket?.readyState !== ReadyState.Open) return -1;
    try {
      this.socket.send(data);
    } catch (error) {
      guard.report(error, 'SocketWriter');
    }
    return 0;
  }
}
