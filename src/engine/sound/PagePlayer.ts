import { guard } from '../guard';
import { cutMp3, type TrackPart } from './cutMp3';
import type { Clip, SoundPlayer, Voice } from './sound';

/** Music stays packed: a minute of it would take 20 MB, and the page a tenth of a second to copy. */
type PageClip = Clip & ({ readonly buffer: AudioBuffer } | { readonly parts: readonly TrackPart[] });

const FADE_IN = 0.2;
/** Whoever begins at once begins a little late, and the next part would lie over his end. */
const AHEAD = 0.05;

// The rate of the files: another one would move the seam of the loops.
const RATE = 44_100;

/** Plays with the page's audio, which browsers allow after the first touch. */
export class PagePlayer implements SoundPlayer {
  readonly #decoder = new OfflineAudioContext(1, 1, RATE);
  #context: AudioContext | null = null;
  /** Many effects at once become no louder than the loudspeaker bears. */
  #limiter: AudioNode | null = null;
  #waiting: (() => void)[] = [];
  #touched = false;

  constructor() {
    // Has the browser look for its loudspeakers meanwhile. Else the whole page would wait for that at the first sound.
    navigator.mediaDevices?.enumerateDevices().catch(() => {});
    for (const name of ['pointerup', 'keydown']) addEventListener(name, this.onTouch, true);
    document.addEventListener('visibilitychange', () => {
      void (document.hidden ? this.#context?.suspend() : this.#context?.resume());
    });
  }

  private readonly onTouch = (): void => {
    this.#touched = true;
    // A call or an alarm may have stopped it, and only a touch lets it go on.
    if (this.#waiting.length || (this.#context && !this.ready)) void this.open();
  };

  /** Takes a moment, so it waits until there is something to hear. Some browsers allow it only while they handle a touch. */
  private async open(): Promise<void> {
    this.#context ??= new AudioContext({ sampleRate: RATE });
    this.#limiter ??= addLimiter(this.#context);
    await this.#context.resume();
    if (!this.ready) return;
    for (const action of this.#waiting.splice(0)) action();
  }

  get ready(): boolean {
    return this.#context?.state === 'running';
  }

  whenReady(action: () => void): void {
    if (this.ready) return action();
    this.#waiting.push(action);
    if (this.#touched) void this.open();
  }

  async decode(bytes: Uint8Array): Promise<PageClip> {
    const parts = cutMp3(bytes);
    if (parts) return { parts, duration: parts.reduce((sum, { length }) => sum + length, 0) / RATE };
    const buffer = await this.#decoder.decodeAudioData(bytes.slice().buffer);
    return { buffer, duration: buffer.duration };
  }

  play(clip: Clip, { isMusic, loop, volume, rate, onEnd }: Parameters<SoundPlayer['play']>[1]): Voice {
    const context = this.#context!;
    const gain = context.createGain();
    gain.gain.value = volume;
    if (loop) {
      gain.gain.setValueAtTime(0, context.currentTime);
      gain.gain.linearRampToValueAtTime(volume, context.currentTime + FADE_IN);
    }
    gain.connect(isMusic ? context.destination : this.#limiter!);
    const own = clip as PageClip;
    const stop = 'parts' in own ? this.playParts(own.parts, gain, loop, onEnd) : playWhole(own.buffer);

    function playWhole(buffer: AudioBuffer): () => void {
      const source = new AudioBufferSourceNode(context, { buffer, loop, playbackRate: rate });
      source.connect(gain);
      source.onended = onEnd;
      source.start();
      return () => {
        source.onended = null;
        source.stop();
      };
    }
    return {
      get volume() {
        return gain.gain.value;
      },
      set volume(value) {
        gain.gain.cancelScheduledValues(context.currentTime);
        gain.gain.value = value;
      },
      stop: () => {
        stop();
        gain.disconnect();
      },
    };
  }

  /** One after another without a gap. While one sounds, the next is decoded. */
  private playParts(parts: readonly TrackPart[], gain: GainNode, loop: boolean, onEnd: () => void): () => void {
    const { context } = gain;
    let isStopped = false;
    let next = 0;
    let begin = 0;
    const add = async (): Promise<void> => {
      if (next === parts.length && loop) next = 0;
      const part = parts[next++];
      if (!part || isStopped) return;
      const buffer = await this.#decoder.decodeAudioData(part.bytes.slice().buffer);
      if (isStopped) return;
      const source = new AudioBufferSourceNode(context, { buffer });
      source.connect(gain);
      begin = Math.max(begin, context.currentTime + AHEAD);
      const missing = part.decoded - buffer.length; // some browsers leave out the decoder's delay
      source.start(begin, (part.start - missing) / RATE, part.length / RATE);
      begin += part.length / RATE;
      const isLast = !loop && next === parts.length;
      source.onended = () => {
        if (isStopped) return;
        if (isLast) onEnd();
        else queue();
      };
    };
    let queued = Promise.resolve();
    const queue = (): void => {
      queued = queued.then(add).catch((error: unknown) => guard.report(error, 'music'));
    };
    queue();
    queue();
    return () => {
      isStopped = true;
    };
  }
}

/** Browsers' limiters lift everything, also what is quiet. */
const UNLIFT = 0.7;

function addLimiter(context: AudioContext): AudioNode {
  const options = { threshold: -6, knee: 0, ratio: 20, attack: 0.001, release: 0.25 };
  const limiter = new DynamicsCompressorNode(context, options);
  limiter.connect(new GainNode(context, { gain: UNLIFT })).connect(context.destination);
  return limiter;
}
