import { App } from '../../App';
import { CFG_ModelHeight } from '../../config/newCfg/units/CFG_ModelHeight';
import type { SkillLv } from '../../config/struct/SkillLv';
import { VoUnit } from './VoUnit';

export type LearnedSkill = Readonly<Pick<SkillLv, 'id' | 'level'>>;

/** A unit that can use skills. */
export class VoCharacter extends VoUnit {
  /** One group for each place of a skill. */
  skills: LearnedSkill[][] = [];
  /** Only for a model that was set by hand. Kinds that work out their model have none, and their heights aren't numbers. */
  modelConfig: CFG_ModelHeight | null = null;

  // Healing by itself while out of reach. Times are milliseconds of the server's clock.
  isOutOfRange = false;
  outOfRangeTime = 0;
  lastHealTime = 0;
  healInterval = 0;
  /** Share of the maximum that each interval gives back. */
  healPercent = 0;

  override get identity(): number {
    return super.identity;
  }
  override set identity(identity: number) {
    if (identity === super.identity) return;
    super.identity = identity;
    this.modelConfig = CFG_ModelHeight.getOrNull(identity);
  }

  getSkills(): LearnedSkill[][] {
    return this.skills;
  }

  override clone(): this {
    const copy = super.clone();
    if (super.identity) copy.identity = super.identity;
    return copy;
  }

  override getHpHeight(): number {
    return this.scaled(this.modelConfig?.hpHeight);
  }
  getManaHeight(): number {
    return this.scaled(this.modelConfig?.manaHeight);
  }
  private scaled(height = Number.NaN): number {
    return (height * this.scale) / 100;
  }

  setOutOfRange(): void {
    this.isOutOfRange = true;
    this.outOfRangeTime = App.TimeManager.serverTimeMs;
  }
  /** For all intervals that are over since the last time. */
  updateHealHp(): void {
    if (!this.isOutOfRange || !this.healInterval) return;
    const now = App.TimeManager.serverTimeMs;
    const intervals = Math.floor((now - (this.lastHealTime || this.outOfRangeTime)) / this.healInterval);
    const healed = this.getMaxHp() * intervals * this.healPercent;
    if (healed <= 0) return;
    this.addHp(healed);
    this.lastHealTime = now;
  }

  /** Skills of monsters and pets: each in a group of its own. */
  protected takeSkills(ids: readonly number[]): void {
    this.skills = ids.map((id) => [{ id, level: 1 }]);
  }
}
