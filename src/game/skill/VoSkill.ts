import { CFG_SkillEffect } from '../../config/newCfg/skills/CFG_SkillEffect';
import { CFG_SkillLevel } from '../../config/newCfg/skills/CFG_SkillLevel';
import type { Point } from '../../engine/node/space';

// Whom an effect is aimed at, if not at enemies: oneself, friends, friends without oneself.
const FRIENDLY = [1, 2, 4];
const ATTACHMENT = 22;

const pool: VoSkill[] = [];

/** A skill as a unit has learned it, or one cast of it. */
export class VoSkill {
  /** Whether the player has a skill. The skill book answers. */
  static isOwned: (skillId: number) => boolean = () => false;

  skillId = 0;
  skillLv = 0;
  cfgSkill: CFG_SkillLevel | null = null;
  /** Server time in milliseconds at which it's ready again. 0 and -1 are ready. */
  cdTime = 0;
  /** Uses in the present dungeon: its own, and those of its advanced form. */
  useTms = 0;
  ex_useTms = 0;

  // Of a cast
  downPoints: Point[] = [];
  targetList: { readonly handler: string; readonly distance: number }[] = [];
  /** 0 for a skill that comes from no extra weapon. */
  fromWeaponSlotIndex = 0;

  /** Learned skills are made anew with every change of the book: used records serve again. */
  static create(): VoSkill {
    return pool.pop() ?? new VoSkill();
  }
  static pushPool(skill: VoSkill): void {
    pool.push(skill);
  }
  static clearPool(): void {
    pool.length = 0;
  }

  init(id: number, level: number): void {
    this.skillId = id;
    this.skillLv = level;
    this.cfgSkill = CFG_SkillLevel.getInSkillIdLevelIndex(id, level || 1);
    this.cdTime = this.useTms = this.ex_useTms = 0;
  }

  /** Another level, with the cooldown still running. */
  updataVo(id: number, level: number): void {
    this.skillId = id;
    this.skillLv = level;
    this.cfgSkill = CFG_SkillLevel.getByKeys(id, level || 1);
  }

  /** It has grown into another, or by some levels. */
  upgrade(id: number, level = 1): void {
    if (id === this.skillId && level === this.skillLv) return;
    const { cdTime } = this;
    this.init(id, level);
    this.cdTime = cdTime;
  }

  reset(): void {
    this.skillId = this.skillLv = this.cdTime = this.useTms = this.ex_useTms = this.fromWeaponSlotIndex = 0;
    this.cfgSkill = null;
    this.downPoints = [];
  }

  /** A cast works on its own copy. */
  clone(): VoSkill {
    const copy = Object.assign(new VoSkill(), this);
    copy.downPoints = [...this.downPoints];
    copy.targetList = [...this.targetList];
    return copy;
  }

  /** Whether the player has it, or the one from which it has grown. */
  get isActive(): boolean {
    const origin = this.cfgSkill?.before_id || this.cfgSkill?.privilege_ex?.before_id || this.skillId;
    return !!this.cfgSkill && this.skillLv > 0 && VoSkill.isOwned(origin);
  }

  isLockTargetSkill(): boolean {
    return !!this.cfgSkill?.lockTarget;
  }
  getSelectTypeIsSelfOrFirend(): boolean {
    return this.effects.some(({ targetType }) => FRIENDLY.includes(targetType));
  }
  isAttachmentSkill(): boolean {
    return this.effects.some(({ dmgType }) => dmgType === ATTACHMENT);
  }
  private get effects(): CFG_SkillEffect[] {
    return this.cfgSkill?.effectList.flatMap((id) => CFG_SkillEffect.getOrNull(id) ?? []) ?? [];
  }
}
