import { App } from '../../../../App';
import { framework } from '../../../../framework/Framework';
import { SoundType } from '../../../../manager/sound/SoundId';
import { MapManager } from '../../../map/MapManager';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import type { Aim } from '../report/ISkillReport';

export enum SkillSoundPriority {
  MainPlayer,
  Boss,
  Other,
}

/** Pixels from the player's hero. */
const MAX_HEAR_DISTANCE = 500;
/** So many sounds of skills at once, and only important ones beyond. */
const MAX_TRACKS = 5;
const OTHER_SOUND_PLAY_CHANCE = 0.5;
/** A blow that is seen here and told by the server is one, if both come within so many milliseconds. */
const ECHO_MS = 300;

interface Hit {
  readonly frame: number;
  readonly time: number;
  /** The server doesn't say who strikes. */
  readonly isTold: boolean;
}

/** Chooses what is heard of a fight. */
export class SkillSoundManager {
  static readonly instance = new SkillSoundManager();
  private tracks = 0;
  /** The last one of each sound, by who was struck. */
  private readonly heard = new WeakMap<Aim, Map<string, Hit>>();

  play(caster: Unit | null, name: string, type = SoundType.SKILL, loop = false): void {
    if (!this.checkDistance(caster) || !this.acquireTrack(this.getPriority(caster))) return;
    App.SoundManager.playEffect(name, type, loop, () => this.releaseTrack());
  }

  /** A blow and its spark name the same sound at the same moment. Played twice it would only be louder. */
  playHit(caster: Unit | null, hitSound: string, struck: Aim): void {
    const { currFrame: frame, currTimer: time } = framework.timer;
    const heard = this.heard.get(struck) ?? new Map<string, Hit>();
    const last = heard.get(hitSound);
    const isTold = !caster;
    if (last?.frame === frame || (last && last.isTold !== isTold && time - last.time < ECHO_MS)) return;
    this.heard.set(struck, heard.set(hitSound, { frame, time, isTold }));
    this.play(caster, `skill/${hitSound}`);
  }

  checkDistance(caster: Unit | null): boolean {
    if (!caster?.isValidUnit() || caster.isMainPlayer()) return true;
    const player = MapManager.curMap?.mainPlayer;
    return !player || player.getDistance(caster) <= MAX_HEAR_DISTANCE;
  }

  getPriority(caster: Unit | null): SkillSoundPriority {
    if (!caster?.isValidUnit()) return SkillSoundPriority.Other;
    if (caster.isMainPlayer()) return SkillSoundPriority.MainPlayer;
    return caster.data instanceof VoMonster && caster.data.isBoss ? SkillSoundPriority.Boss : SkillSoundPriority.Other;
  }

  acquireTrack(priority: SkillSoundPriority): boolean {
    const isFull = this.tracks >= MAX_TRACKS;
    const isHeard =
      !isFull ||
      priority === SkillSoundPriority.MainPlayer ||
      (priority === SkillSoundPriority.Other && Math.random() < OTHER_SOUND_PLAY_CHANCE);
    if (isHeard) this.tracks++;
    return isHeard;
  }
  releaseTrack(): void {
    if (this.tracks) this.tracks--;
  }
  /** All sounds were stopped at once, which ends none of them by itself. */
  forgetTracks(): void {
    this.tracks = 0;
  }
}
