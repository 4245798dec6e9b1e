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

  override getHpHeight(): number {
    return this.scaled(this.modelConfig?.hpHeight);
  }
  getManaHeight(): number {
    return this.scaled(this.modelConfig?.manaHeight);
  }
  private scaled(height = Number.NaN): number {
    return (height * this.scale) / 100;
  }

  /** Skills of monsters and pets: each in a group of its own. */
  protected takeSkills(ids: readonly number[]): void {
    this.skills = ids.map((id) => [{ id, level: 1 }]);
  }
}
