import { Logger } from '../../../framework/log/Logger';
import { CustomByteArray } from './CustomByteArray';
import { Packet } from './Packet';

const { DEFAULT_TAG, HEADER_BLOCK_SIZE } = Packet;

/** Cuts the stream of received bytes into the bodies of its frames. */
export class FrameCutter {
  /** What is left: a frame that isn't complete yet. */
  private readonly cache = new CustomByteArray();

  /** Bytes that begin no frame are skipped one by one. */
  cut(received: Uint8Array, onBody: (body: Uint8Array) => void): void {
    const { cache } = this;
    let bytes = received;
    if (cache.length) {
      cache.position = cache.length;
      cache.writeRaw(received);
      bytes = cache.getBytes();
      cache.clear();
    }
    let at = 0;
    while (bytes.length - at >= HEADER_BLOCK_SIZE) {
      if ((bytes[at]! | (bytes[at + 1]! << 8)) !== DEFAULT_TAG) {
        at++;
        continue;
      }
      const start = at + HEADER_BLOCK_SIZE;
      const end = start + (bytes[at + 2]! | (bytes[at + 3]! << 8));
      if (end > bytes.length) break;
      at = end;
      onBody(bytes.subarray(start, end));
    }
    if (at === bytes.length) return;
    cache.setBuffer(bytes.subarray(at));
    if (at) Logger.logNet(`保留未处理数据: 位置=${at}, 长度=${cache.length}`, 'Socket');
  }

  clear(): void {
    this.cache.clear();
  }
}
