import { App } from '../../App';
import { CFG_Scene } from '../../config/autoCFG/ConfigInterface';
import { guard } from '../../engine/guard';
import type { Node } from '../../engine/node/Node';
import type { Clip, Voice } from '../../engine/sound/sound';
import { sound } from '../../engine/sound/sound';
import { LoadUtils } from '../../framework/assets/LoadUtils';
import { framework } from '../../framework/Framework';
import { Singleton } from '../../framework/Singleton';
import type { UserSettings } from '../settings/UserSettings';
import { SoundId, SoundType } from './SoundId';

/** A unit on the map, as far as it can be heard. */
interface SoundSource {
  readonly node: Node | null;
}

/** An effect that is loading or sounds. */
interface Play {
  readonly name: string;
  /** Nothing once the unit is gone: the effect keeps its last volume. */
  caster: SoundSource | null;
  readonly maxDist: number;
  /** How fast it plays, and so how high it sounds. */
  readonly rate?: number;
  /** Of effects that belong to a unit: each has a volume of its own. */
  voice?: Voice;
  /** The engine's number of all others. */
  id?: number;
}

type OnEnd = (() => void) | null;

/** From here on a unit isn't heard: half the width of the screen. */
const HEARING_DISTANCE = 683;
const CLICK_PAUSE_MS = 300;
const FRAMES_PER_DISTANCE_CHECK = 10;
/** So many effects stay loaded when they have ended. */
const RECENT = 16;

const clamp = (volume: number): number => Math.min(1, Math.max(0, volume));
/** The whole part, though 100 × 0.29 is a little less than 29. */
const toPercent = (volume: number): number => Math.floor(100 * volume + 1e-6);

/** Music and effects, as the player has set them. Each sound that plays holds one count of its file. */
export class SoundManager extends Singleton {
  /** The player's hero while there is one on a map. The map puts it here. */
  getMainPlayer: () => SoundSource | null = () => null;

  /** The track that plays when music is switched on. */
  private currBgName = '';
  /** The track that sounds. */
  private playing: string | null = null;
  /** Of several requests for music only the latest plays: its track may have been the slowest to load. */
  private musicRequest = 0;
  private readonly loading = new Set<Play>();
  private readonly plays = new Set<Play>();
  /** Clicks stay loaded. */
  private readonly kept = new Set<string>();
  /** What has ended, the latest last, each with one count: in a fight the same few sound again and again. */
  private readonly recent = new Set<string>();
  private clickTime = 0;

  private get settings(): UserSettings {
    return App.UserController.userInfo;
  }

  /** The player's settings have come. */
  init(): void {
    const { bgMusicSwitch, bgMusicVolume, audioEffectVolume } = this.settings;
    sound.musicVolume = bgMusicVolume / 100;
    sound.effectsVolume = audioEffectVolume / 100;
    this.currBgName = SoundId.WORLD_MAP;
    if (!bgMusicSwitch) this.stopBG(); // the login screen plays its music for everyone
    framework.timer.frameLoop(FRAMES_PER_DISTANCE_CHECK, this, this.updateSoundDistanceSound);
  }

  // Music

  playMusicByScene(sceneId: number): void {
    const scene = CFG_Scene.getOrNull(sceneId);
    this.currBgName = scene ? `bg/${scene.music}` : SoundId.WORLD_MAP;
    this.playBgMusic(this.currBgName);
  }

  /** From its beginning, also if it is the track that plays. */
  playBgMusic(name: string, loop = true): void {
    if (!this.settings.bgMusicSwitch) return;
    this.currBgName = name;
    this.loadMusic(name, loop, () => this.settings.bgMusicSwitch);
  }

  /** Before anybody knows the player's settings. */
  playLoginMusic(name: string, loop = true): void {
    this.loadMusic(name, loop, () => true);
  }

  private loadMusic(name: string, loop: boolean, isOn: () => boolean): void {
    const request = ++this.musicRequest;
    const isWanted = (): boolean => request === this.musicRequest && isOn();
    const begin = (): void => {
      if (!isWanted()) return;
      this.load(name, (clip) => {
        if (!clip) return;
        if (isWanted()) this.playMusic(clip, name, loop);
        else this.release(name);
      });
    };
    sound.player.whenReady(begin); // before the first touch nothing sounds
  }

  /** Takes over the caller's count of the clip, and gives it back with the end of the music. */
  playMusic(clip: Clip, name: string, loop: boolean): void {
    const last = this.playing;
    this.playing = name;
    sound.playMusic(clip, loop);
    if (last) this.release(last);
  }

  stopBG(): void {
    this.musicRequest++;
    sound.stopMusic();
    if (this.playing) this.release(this.playing);
    this.playing = null;
  }

  // What the player sets. Everything goes to the server.

  setBgOn(on: boolean): void {
    this.settings.bgMusicSwitch = on;
    if (on && this.currBgName) this.playBgMusic(this.currBgName);
    else this.stopBG();
  }

  /** Effects that sound go on. */
  setEffectOn(on: boolean): void {
    this.settings.audioEffectSwitch = on;
  }

  getBgVolume(): number {
    return sound.musicVolume;
  }
  setBgVolume(volume: number): void {
    sound.musicVolume = clamp(volume);
    this.settings.bgMusicVolume = toPercent(sound.musicVolume);
  }

  getEffectVolume(): number {
    return sound.effectsVolume;
  }
  setEffectVolume(volume: number): void {
    sound.effectsVolume = clamp(volume);
    this.settings.audioEffectVolume = toPercent(sound.effectsVolume);
  }

  // Effects. `onEnd` comes once, also if nothing is heard, but not when the effect is stopped.

  playEffect(name: string, type: SoundType, loop = false, onEnd: OnEnd = null, rate = 1): void {
    this.startEffect({ name, caster: null, maxDist: 0, rate }, type, loop, onEnd);
  }

  /** An effect that is silent while its unit is too far from the player's hero. */
  playEffectByDist(
    caster: SoundSource | null,
    name: string,
    type: SoundType,
    loop = false,
    maxDist = HEARING_DISTANCE,
    onEnd: OnEnd = null,
  ): void {
    if (!caster || caster === this.getMainPlayer()) this.playEffect(name, type, loop, onEnd);
    else this.startEffect({ name, caster, maxDist }, type, loop, onEnd);
  }

  playClickEffect(): void {
    const now = Date.now();
    if (now - this.clickTime < CLICK_PAUSE_MS) return;
    this.clickTime = now;
    this.playEffect(SoundId.CLICK, SoundType.CLICK);
  }

  private startEffect(play: Play, type: SoundType, loop: boolean, onEnd: OnEnd): void {
    const { name } = play;
    if (!this.settings.audioEffectSwitch) return onEnd?.();
    this.loading.add(play);
    this.load(name, (clip) => {
      const isStopped = !this.loading.delete(play);
      if (isStopped) return clip ? this.release(name) : undefined;
      if (!clip) return onEnd?.();
      if (type === SoundType.CLICK && !play.caster) {
        sound.playEffect(clip, { loop });
        if (this.kept.has(name)) this.release(name);
        this.kept.add(name);
        return onEnd?.();
      }
      this.plays.add(play);
      const end = (): void => {
        if (!this.plays.delete(play)) return;
        this.rest(name);
        if (onEnd) guard.run('end of a sound', onEnd);
      };
      if (!play.caster) play.id = sound.playEffect(clip, { loop, rate: play.rate ?? 1, onEnd: end });
      else if (!sound.player.ready || !sound.effectsVolume) end();
      else play.voice = sound.player.play(clip, { loop, volume: sound.effectsVolume, rate: 1, onEnd: end });
    });
  }

  /** Takes over the count of an effect that has ended. */
  private rest(name: string): void {
    if (this.recent.delete(name)) this.release(name);
    this.recent.add(name);
    const [oldest] = this.recent;
    if (this.recent.size <= RECENT) return;
    this.recent.delete(oldest!);
    this.release(oldest!);
  }

  dropRecent(): void {
    for (const name of this.recent) this.release(name);
    this.recent.clear();
  }

  /** The first that sounds of that name, else one that is still loading. */
  stopEffect(name: string): void {
    for (const play of this.plays) if (play.name === name) return this.stop(play);
    for (const play of this.loading) if (play.name === name) return void this.loading.delete(play);
  }

  private stop(play: Play): void {
    this.plays.delete(play);
    play.voice?.stop();
    if (play.id) sound.stopEffect(play.id);
    this.release(play.name);
  }

  stopAllMusicAndSound(): void {
    this.stopBG();
    for (const play of this.plays) this.stop(play);
    this.loading.clear();
    sound.stopEffects();
    for (const name of this.kept) this.release(name);
    this.kept.clear();
    this.dropRecent();
  }

  private updateSoundDistanceSound(): void {
    const hero = this.plays.size ? this.getMainPlayer()?.node : null;
    if (!hero) return;
    for (const play of this.plays) {
      if (!play.caster || !play.voice) continue;
      const { node } = play.caster;
      if (!node?.isValid) play.caster = null;
      else {
        const isNear = Math.hypot(node.x - hero.x, node.y - hero.y) < play.maxDist;
        play.voice.volume = isNear ? sound.effectsVolume : 0;
      }
    }
  }

  // Files

  private load(name: string, onDone: (clip: Clip | null) => void): void {
    LoadUtils.load(`sound/${name}`, 'sound', onDone);
  }

  private release(name: string): void {
    LoadUtils.releaseAsset(`sound/${name}`);
  }
}
