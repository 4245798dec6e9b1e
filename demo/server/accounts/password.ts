import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const SALT_BYTES = 16;
const PROOF_BYTES = 32;

const derive = promisify(scrypt) as (password: string, salt: Buffer, size: number) => Promise<Buffer>;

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
