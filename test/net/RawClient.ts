import { WebSocket } from 'ws';
import { connectionKey } from '../../src/game/net/socket/connectionKey';

/** CRC-16/KERMIT, bit by bit, as it is published. */
function kermit(bytes: Uint8Array): number {
  let check = 0;
  for (const byte of bytes) {
    check ^= byte;
    for (let bit = 0; bit < 8; bit++) check = check & 1 ? (check >>> 1) ^ 0x8408 : check >>> 1;
  }
  return check;
}

/** A frame as the server expects it. Its number begins anew after 65,536 of them. */
export function frameOf(key: number, count: number, body: Uint8Array): Buffer {
  const header = Buffer.alloc(16);
  header.writeUInt16LE(0xccee, 0);
  header.writeUInt16LE(body.length, 2);
  header.writeUInt16LE(kermit(body), 4);
  header.writeUInt16LE(count & 0xffff, 6);
  header.writeUInt16LE(kermit(header), 6);
  header.writeUInt32LE((header.readUInt32LE(4) ^ key) >>> 0, 4);
  return Buffer.concat([header, body]);
}

export const bodyOf = (system: number, command: number, payload: Uint8Array = Buffer.alloc(0)): Buffer =>
  Buffer.concat([Buffer.of(system, command, payload.length, payload.length >> 8), payload]);

/** What the server says in a packet, each with its header. */
export function* framesIn(packet: Buffer): Generator<Buffer> {
  for (let at = 0, end = 0; at < packet.length; at = end) {
    end = at + 16 + packet.readUInt16LE(at + 2);
    yield packet.subarray(at, end);
  }
}

/** What ends the handshake. */
export function proofOf(key: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32LE(key);
  const check = kermit(bytes);
  return Buffer.of(check, check >> 8);
}

/** A client without the client's code: it can also say what the real one never would. */
export class RawClient {
  private key = 0;
  private count = 0;
  /** System and command of everything that came after the handshake. */
  readonly heard: string[] = [];
  isClosed = false;

  private constructor(readonly socket: WebSocket) {
    socket.on('close', () => (this.isClosed = true));
  }

  static async connect(port: number): Promise<RawClient> {
    const socket = new WebSocket(`ws://127.0.0.1:${port}`);
    const client = new RawClient(socket);
    await new Promise((resolve) => socket.once('open', resolve));
    const salt = 0x01020304;
    socket.send(Buffer.of(4, 3, 2, 1));
    const [answer] = await new Promise<[Buffer]>((resolve) =>
      socket.once('message', (data: Buffer) => resolve([data])),
    );
    client.key = connectionKey(salt, answer.readInt32LE());
    socket.send(proofOf(client.key));
    socket.on('message', (data: Buffer) => {
      for (const frame of framesIn(data)) client.heard.push(`${frame[16]}_${frame[17]}`);
    });
    return client;
  }

  frame(system: number, command: number, payload?: Uint8Array): Buffer {
    return frameOf(this.key, this.count++, bodyOf(system, command, payload));
  }

  say(system: number, command: number, payload?: Uint8Array): void {
    this.socket.send(this.frame(system, command, payload));
  }
}
