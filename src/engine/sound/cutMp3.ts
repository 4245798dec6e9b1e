/** A stretch of a track that can be decoded by itself. Numbers are samples. */
export interface TrackPart {
  readonly bytes: Uint8Array;
  /** What comes of its bytes: more than it has, since decoders need a run-up. */
  readonly decoded: number;
  readonly start: number;
  readonly length: number;
}

const FRAME = 1152;
const RATE = 44_100;
/** kbit/s, as a frame's head counts them. */
const SPEEDS = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];
/** A frame's sound leans on the two before it. */
const RUN_UP = 3;
/** Every decoder is so late. */
const DECODER_DELAY = 529;
/** Where the first frame, which is silent, says how many samples the encoder added in front and at the end. */
const PADDING = 177;
/** The page copies each part when it is decoded: longer ones would be felt. */
const PART = 3 * RATE;

/** Cuts a long MP3 file of 44.1 kHz. Null if it is short, or of another kind. */
export function cutMp3(bytes: Uint8Array): TrackPart[] | null {
  const frames = findFrames(bytes);
  if (!frames || String.fromCharCode(...bytes.subarray(36, 40)) !== 'Xing') return null;
  const [high = 0, middle = 0, low = 0] = bytes.subarray(PADDING);
  const [before, after] = [(high << 4) | (middle >> 4), ((middle & 15) << 8) | low];
  const length = (frames.length - 2) * FRAME - before - after;
  if (length < 2 * PART) return null;

  const parts: TrackPart[] = [];
  for (let from = 0; from < length; from += PART) {
    const start = before + DECODER_DELAY + from;
    const end = Math.min(start + PART, before + DECODER_DELAY + length);
    const first = Math.max(0, Math.floor(start / FRAME) - RUN_UP);
    const last = Math.min(Math.ceil(end / FRAME), frames.length - 2);
    parts.push({
      bytes: bytes.subarray(frames[first + 1], frames[last + 1]),
      decoded: (last - first) * FRAME,
      start: start - first * FRAME,
      length: end - start,
    });
  }
  return parts;
}

/** Where each frame begins, and the end of the last. */
function findFrames(bytes: Uint8Array): number[] | null {
  const frames = [0];
  for (let at = 0; at < bytes.length; frames.push(at)) {
    const version = bytes[at + 1]!;
    const head = bytes[at + 2]!;
    const speed = SPEEDS[head >> 4];
    if (bytes[at] !== 0xff || (version & 0xfe) !== 0xfa || (head & 12) !== 0 || !speed) return null;
    at += Math.floor((144_000 * speed) / RATE) + ((head >> 1) & 1);
  }
  return frames;
}
