import { App } from '../../../App';
import { SkillState } from '../../skill/SkillEnums';
import type { VoSkill } from '../../skill/VoSkill';
import { type CastOptions, fight, type Skill } from '../fight/fight';
import { SkillEvent } from '../fight/SkillEvent';
import type { VoUnit } from '../VoUnit';
import { UnitSight } from './UnitSight';

/** The skills that a unit has learned, and those that it's using. */
export abstract class UnitSkills<Data extends VoUnit = VoUnit> extends UnitSight<Data> {
  readonly skillLearned = fight.createLearned(this.unit);
  /** Under way. */
  readonly activeSkills: Skill[] = [];

  protected get lockedDirection(): boolean {
    return this.skillLearned.skillLockDir;
  }
  protected set lockedDirection(locked: boolean) {
    this.skillLearned.skillLockDir = locked;
  }

  /** Ends what fills a bar over the player. */
  abstract interruptPro(): void;

  createSkill(skill: VoSkill): Skill {
    return fight.createSkill(skill);
  }
  addSkillToList(skill: Skill): void {
    if (!this.activeSkills.includes(skill)) this.activeSkills.push(skill);
  }
  removeSkillFromList(skill: Skill): void {
    const index = this.activeSkills.indexOf(skill);
    if (index >= 0) this.activeSkills.splice(index, 1);
  }
  removeSkill(skill: Skill | null | undefined): void {
    if (!skill) return;
    this.removeSkillFromList(skill);
    skill.destroy();
  }

  /** Lets go a charge of the same skill, or begins a new cast. */
  useSkill(skill: VoSkill, options: CastOptions): Skill {
    this.isCharging = false;
    const { isChargeSkill, weaponAngle, isFaceLeft, chargeTime = 0, target, searchParam, ...more } = options;
    const start = {
      caster: this.unit,
      target,
      searchParam,
      chargeTime,
      attackWeaponAngle: weaponAngle ?? this.getWeaponBoneAngle(),
      attactWeaponIsFaceLeft: isFaceLeft ?? this.isFaceLeft,
    };
    const charged =
      isChargeSkill && this.activeSkills.find((one) => one.charging && one.voSkill.skillId === skill.skillId);
    if (charged) {
      charged.start(start);
      return charged;
    }
    if (!isChargeSkill) this.checkCutSkill();
    const cast = this.createSkill(skill);
    this.addSkillToList(cast); // it may end within its start
    cast.start({ ...start, ...more });
    if (!this.isMainPlayer()) return cast;
    if (!options.serverNotify) this.interruptPro();
    App.EventManager.emitEvent(SkillEvent.UPDATE_NEXT_SKILL, skill);
    return cast;
  }

  chargeSkill(skill: VoSkill): Skill {
    this.isCharging = false;
    const cast = this.createSkill(skill);
    cast.chargeSkill(this.unit);
    this.addSkillToList(cast);
    this.interruptPro();
    return cast;
  }

  /** Without a skill: all but those that go on by themselves. */
  stopSkill(skill?: Skill): void {
    this.isCharging = false;
    this.endSkills(skill ? [skill] : this.activeSkills.filter(({ voSkill }) => !voSkill.cfgSkill?.stillExcute));
    if (!skill || !this.isSwinging) this.clearAniState();
    if (skill) return;
    this.clearTrackEntry();
    this.activeSkills.length = 0;
  }
  protected endSkills(skills: readonly Skill[]): void {
    for (const skill of [...skills].reverse()) {
      skill.stopSkill();
      this.removeSkill(skill);
    }
  }

  destructCharge(skill?: Skill): void {
    this.isCharging = false;
    for (const one of skill ? [skill] : this.activeSkills.filter(({ charging }) => charging).reverse()) {
      this.clearAniState();
      one.destructCharge();
      this.removeSkill(one);
    }
    if (this.isMainPlayer()) fight.letPlayerMove();
  }

  /** A new skill ends those that can be cut short. */
  checkCutSkill(): void {
    if (!this.activeSkills.length) return; // asked in each frame of everybody who walks
    for (const skill of [...this.activeSkills].reverse())
      if (skill.voSkill.cfgSkill?.orFinish && skill.state !== SkillState.None) skill.onReleaseEnd();
  }
  /** Some blow moves its body. */
  get isSwinging(): boolean {
    return this.activeSkills.some((skill) => skill.isSwinging);
  }
  checkHasReleasingSkill(): boolean {
    return this.activeSkills.some(({ state }) => state !== SkillState.None);
  }
  /** Forgets what has ended. */
  resetcurSkill(): void {
    for (const skill of [...this.activeSkills]) if (skill.state === SkillState.None) this.removeSkill(skill);
  }
}
