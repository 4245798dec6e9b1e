import type { Clip, SoundPlayer, Voice } from './sound';

interface PageClip extends Clip {
  readonly buffer: AudioBuffer;
}

const FADE_IN = 0.2;

// The rate of the files: another one would move the seam of the loops.
const RATE = 44_100;

/** Plays with the page's audio, which browsers allow after the first touch. */
export class PagePlayer implements SoundPlayer {
  readonly #decoder = new OfflineAudioContext(1, 1, RATE);
  #context: AudioContext | null = null;
  #waiting: (() => void)[] = [];
  #touched = false;

  constructor() {
    for (const name of ['pointerup', 'keydown']) addEventListener(name, this.onTouch, true);
    document.addEventListener('visibilitychange', () => {
      void (document.hidden ? this.#context?.suspend() : this.#context?.resume());
    });
  }

  private readonly onTouch = (): void => {
    this.#touched = true;
    if (this.#waiting.length) void this.open();
  };

  /** Takes a moment, so it waits until there is something to hear. Some browsers allow it only while they handle a touch. */
  private async open(): Promise<void> {
    this.#context ??= new AudioContext({ sampleRate: RATE });
    await this.#context.resume();
    if (!this.ready) return;
    for (const name of ['pointerup', 'keydown']) removeEventListener(name, this.onTouch, true);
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
    const buffer = await this.#decoder.decodeAudioData(bytes.slice().buffer);
    return { buffer, duration: buffer.duration };
  }

  play(clip: Clip, { loop, volume, rate, onEnd }: Parameters<SoundPlayer['play']>[1]): Voice {
    const context = this.#context!;
    const source = context.createBufferSource();
    const gain = context.createGain();
    source.buffer = (clip as PageClip).buffer;
    source.loop = loop;
    source.playbackRate.value = rate;
    gain.gain.value = volume;
    if (loop) {
      gain.gain.setValueAtTime(0, context.currentTime);
      gain.gain.linearRampToValueAtTime(volume, context.currentTime + FADE_IN);
    }
    source.connect(gain).connect(context.destination);
    source.onended = onEnd;
    source.start();
    return {
      get volume() {
        return gain.gain.value;
      },
      set volume(value) {
        gain.gain.cancelScheduledValues(context.currentTime);
        gain.gain.value = value;
      },
      stop: () => {
        source.onended = null;
        source.stop();
        gain.disconnect();
      },
    };
  }
}
