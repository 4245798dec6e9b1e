/** x^16 + x^12 + x^5 + 1, lowest bit first. */
const POLYNOMIAL = 0x8408;

/** What a byte does to the check, alone and with one, two and three more bytes behind it: so four go in one step. */
const TABLE = new Uint16Array(4 * 256);
for (let byte = 0; byte < 256; byte++) {
  let check = byte;
  for (let bit = 0; bit < 8; bit++) check = check & 1 ? (check >>> 1) ^ POLYNOMIAL : check >>> 1;
  TABLE[byte] = check;
}
for (let i = 256; i < TABLE.length; i++) TABLE[i] = (TABLE[i - 256]! >>> 8) ^ TABLE[TABLE[i - 256]! & 0xff]!;

/** CRC-16/KERMIT: the check that frames and the handshake carry. */
export class CRC16 {
  static update(bytes: Uint8Array, start = 0, end = bytes.length): number {
    let check = 0;
    let i = start;
    for (; i + 4 <= end; i += 4) {
      check =
        TABLE[768 + ((check & 0xff) ^ bytes[i]!)]! ^
        TABLE[512 + ((check >>> 8) ^ bytes[i + 1]!)]! ^
        TABLE[256 + bytes[i + 2]!]! ^
        TABLE[bytes[i + 3]!]!;
    }
    for (; i < end; i++) check = (check >>> 8) ^ TABLE[(check & 0xff) ^ bytes[i]!]!;
    return check;
  }
}
