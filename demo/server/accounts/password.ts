import { randomBytes, timingSafeEqual } from 'node:crypto';
import { Worker } from 'node:worker_threads';

const SALT_BYTES = 16;
const PROOF_BYTES = 32;

/** Passwords have a thread of their own: those that Node.js has for such work also write the heroes to the disk. */
const WORK = `
const { parentPort } = require('node:worker_threads');
const { scryptSync } = require('node:crypto');
parentPort.on('message', ([password, salt, size]) => parentPort.postMessage(scryptSync(password, salt, size)));
`;
let thread: Worker | null = null;
/** Who waits for an answer, in the order in which the thread gives them. */
const waiting: ((key: Uint8Array) => void)[] = [];

function derive(password: string, salt: Buffer, size: number): Promise<Uint8Array> {
  thread ??= new Worker(WORK, { eval: true, execArgv: [] }).on('message', (key: Uint8Array) => {
    waiting.shift()!(key);
    if (!waiting.length) thread!.unref();
  });
  thread.ref();
  thread.postMessage([password, salt, size]);
  return new Promise((resolve) => waiting.push(resolve));
}

/** What is kept of a password: a salt, and what the two make together. Nobody can read the password from it. */
export async function sealOf(password: string, salt = randomBytes(SALT_BYTES)): Promise<string> {
  return Buffer.concat([salt, await derive(password, salt, PROOF_BYTES)]).toString('base64url');
}

export async function opens(seal: string, password: string): Promise<boolean> {
  const salt = Buffer.from(seal, 'base64url').subarray(0, SALT_BYTES);
  return isSame(seal, await sealOf(password, salt));
}

/** Takes as long for texts that begin alike as for others. */
export function isSame(one: string, other: string): boolean {
  const [a, b] = [Buffer.from(one), Buffer.from(other)];
  return a.length === b.length && timingSafeEqual(a, b);
}
