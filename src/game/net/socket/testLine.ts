/*
 * Stands in for a socket by keeping what the client sends as hex text, while a test calls `open`,
 * `receive`, `end` or `fail` to run the client's handlers synchronously.
 */
import { ReadyState, type WebSocketLike } from './WebSocketType';

const hexOf = (bytes: Uint8Array): string => Buffer.from(bytes).toString('hex');

/** A WebSocket without a network: the test plays the server. */
export class TestLine implements WebSocketLike {
  static all: TestLine[] = [];
  static get last(): TestLine {
    return TestLine.all.at(-1)!;
  }

  binaryType = '';
  readyState = ReadyState.Connecting;
  onopen: ((event: never) => void) | null = null;
  onclose: ((event: never) => void) | null = null;
  onerror: ((event: never) => void) | null = null;
  onmessage: ((event: never) => void) | null = null;
  /** In hexadecimal. */
  readonly sent: string[] = [];

  constructor(readonly address: string) {
    TestLine.all.push(this);
  }

  send(data: Uint8Array): void {
    this.sent.push(hexOf(data));
  }
  close(): void {
    // Connecting and Open become Closing, but Closed stays Closed. `onclose` isn't called here: it
    // waits for `end`, so the test decides when closing completes.
    if (this.readyState < ReadyState.Closing) this.readyState = ReadyState.Closing;
  }

  open(): void {
    this.readyState = ReadyState.Open;
    this.onopen?.({} as never);
  }
  receive(bytes: Uint8Array | string): void {
    const data = typeof bytes === 'string' ? Buffer.from(bytes, 'hex') : bytes;
    // A Buffer can be a view into a larger shared pool. Copying first gives `.buffer` exactly the
    // message's bytes, without its neighbours.
    this.onmessage?.({ data: Uint8Array.from(data).buffer } as never);
  }
  /** Opens it and answers the client's salt. */
  connect(): this {
    this.open();
    this.receive('f0debc9a');
    return this;
  }
  end(): void {
    this.readyState = ReadyState.Closed;
    this.onclose?.({} as never);
  }
  fail(): void {
    this.readyState = ReadyState.Closed;
    this.onerror?.({} as never);
  }
}
