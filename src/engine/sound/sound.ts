import { guard } from '../guard';

/** A sound that was loaded. Only the player knows what is in it. */
export interface Clip {
  readonly duration: number;
}

/** One playing of a clip. */
export interface Voice {
  volume: number;
  stop(): void;
}

interface VoiceOptions {
  readonly isMusic?: boolean;
  readonly loop: boolean;
  readonly volume: number;
  readonly rate: number;
  readonly onEnd: () => void;
}

/** What makes the noise: the page's audio, or nothing at all. */
export interface SoundPlayer {
  decode(bytes: Uint8Array): Promise<Clip>;
  play(clip: Clip, options: VoiceOptions): Voice;
  /** False before the first touch: the page may not sound yet. */
  readonly ready: boolean;
  whenReady(action: () => void): void;
}

/** Silence, which has a length all the same. */
const silence: SoundPlayer = {
  ready: true,
  whenReady: (action) => action(),
  decode: async () => ({ duration: 0 }),
  play: (_clip, { loop, onEnd }) => {
    const timer = loop ? null : setTimeout(onEnd, 0);
    return { volume: 0, stop: () => void (timer && clearTimeout(timer)) };
  },
};

/** One piece of music and any number of effects. */
class Sound {
  player: SoundPlayer = silence;
  #music: { readonly clip: Clip; readonly loop: boolean; voice: Voice | null } | null = null;
  readonly #effects = new Map<number, Voice>();
  #count = 0;
  #musicVolume = 1;
  #effectsVolume = 1;

  /** 0 to 1, at once. */
  get musicVolume(): number {
    return this.#musicVolume;
  }
  set musicVolume(volume: number) {
    this.#musicVolume = volume;
    if (this.#music?.voice) this.#music.voice.volume = volume;
  }

  get effectsVolume(): number {
    return this.#effectsVolume;
  }
  set effectsVolume(volume: number) {
    this.#effectsVolume = volume;
    for (const voice of this.#effects.values()) voice.volume = volume;
  }

  /** Takes the place of the music before it. Before the first touch it waits, and only the latest piece begins. */
  playMusic(clip: Clip, loop = true): void {
    this.stopMusic();
    const music = { clip, loop, voice: null as Voice | null };
    this.#music = music;
    this.player.whenReady(() => {
      if (this.#music !== music) return;
      music.voice = this.player.play(clip, {
        isMusic: true,
        loop,
        volume: this.#musicVolume,
        rate: 1,
        onEnd: () => {},
      });
    });
  }

  stopMusic(): void {
    this.#music?.voice?.stop();
    this.#music = null;
  }

  /** Gives the number of this playing, 0 if nothing sounds. `onEnd` comes in any case, but not after a stop. */
  playEffect(
    clip: Clip | null,
    { loop = false, rate = 1, onEnd }: Partial<Omit<VoiceOptions, 'isMusic' | 'volume'>> = {},
  ): number {
    if (!clip || !this.player.ready || !this.#effectsVolume) {
      if (onEnd) guard.run('end of a sound', onEnd);
      return 0;
    }
    const id = ++this.#count;
    const end = (): void => {
      if (this.#effects.delete(id) && onEnd) guard.run('end of a sound', onEnd);
    };
    const voice = this.player.play(clip, { loop, rate, volume: this.#effectsVolume, onEnd: end });
    this.#effects.set(id, voice);
    return id;
  }

  stopEffect(id: number): void {
    this.#effects.get(id)?.stop();
    this.#effects.delete(id);
  }

  stopEffects(): void {
    for (const id of [...this.#effects.keys()]) this.stopEffect(id);
  }
}

export const sound = new Sound();
