/** The part of a WebSocket that the game uses. */
export interface WebSocketLike {
  binaryType: string;
  readonly readyState: number;
  onopen: ((event: never) => void) | null;
  onclose: ((event: never) => void) | null;
  onerror: ((event: never) => void) | null;
  onmessage: ((event: never) => void) | null;
  send(data: Uint8Array<ArrayBuffer>): void;
  close(): void;
}

/** Phone builds also need the file with the certificates that they trust. */
export type WebSocketType = new (address: string, protocols?: string[], certificates?: string) => WebSocketLike;

export enum ReadyState {
  None = -1,
  Connecting,
  Open,
  Closing,
  Closed,
}
