import { Socket } from '../src/game/net/socket/Socket';
import { ReadyState, type WebSocketLike } from '../src/game/net/socket/WebSocketType';

interface Line {
  readonly socket: Socket;
  receive(data: ArrayBuffer): void;
  close(): void;
}

/** The game's socket on a line that takes everything, at once and for nothing. The managers it tells have to be there. */
export function openLine(): Line {
  const { WebSocket } = Socket;
  let line!: WebSocketLike;
  Socket.WebSocket = class implements WebSocketLike {
    binaryType = '';
    readonly readyState = ReadyState.Open;
    onopen = null;
    onclose = null;
    onerror = null;
    onmessage = null;
    constructor() {
      line = this;
    }
    send(): void {}
    close(): void {}
  };
  const socket = Socket.getInstance();
  socket.setServer('bench', 0);
  socket.start();
  line.onopen!({} as never);
  const receive = (data: ArrayBuffer): void => line.onmessage!({ data } as never);
  receive(Uint8Array.of(1, 2, 3, 4).buffer);
  return {
    socket,
    receive,
    close() {
      socket.destroy();
      Socket.WebSocket = WebSocket;
    },
  };
}
