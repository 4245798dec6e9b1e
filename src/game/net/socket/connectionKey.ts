/** Client and server add the same number, so that a stranger who only follows the handshake's shape gets it wrong. */
const KEY_ADDEND = 0x5a17;

/** The key of one connection, from the two salts of its handshake. It spoils accidents, not attacks. */
export function connectionKey(clientSalt: number, serverSalt: number): number {
  return ((clientSalt ^ serverSalt) + clientSalt + KEY_ADDEND) >>> 0;
}

/** Lowest byte first. */
export function keyBytes(key: number): Uint8Array {
  return Uint8Array.of(key, key >>> 8, key >>> 16, key >>> 24);
}
