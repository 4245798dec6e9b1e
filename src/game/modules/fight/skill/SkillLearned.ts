import { App } from '../../../../App';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { Logger } from '../../../../framework/log/Logger';
import { neighbours } from '../../../../neighbours';
import { FightUtils } from '../../../skill/FightUtils';
import { VoSkill } from '../../../skill/VoSkill';
import type { Unit } from '../../../unit/base/Unit';
import type { SkillLearned as Learned } from '../../../unit/fight/fight';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import type { LearnedSkill } from '../../../unit/VoCharacter';
import { SkillInfoManager } from '../../skill/model/SkillInfoManager';

/** A skill that strikes by itself. */
const NORMAL_ATTACK = 1;
const USUAL_REACH = 200;

type Group = readonly LearnedSkill[];

/**
 * What a unit can cast, one group for each place of the skill bar. The skills of a group take turns: those of a weapon are a
 * chain of blows.
 */
export class SkillLearned implements Learned {
  readonly skills: VoSkill[] = [];
  /** The player's hero keeps looking where he has shot. */
  skillLockDir = false;
  private allSkills: readonly Group[] = [];
  /** Of each group, the skill cast last. */
  private currentSkillGroup: (VoSkill | null)[] = [];
  /** Of each group, the skill whose turn it is. */
  nextSkillInGroup: (VoSkill | null)[] = [];
  /** Server time in milliseconds. */
  lastUseSkillTime = 0;

  constructor(private readonly ower: Unit) {}

  clear(): void {
    for (const skill of this.skills.splice(0)) VoSkill.pushPool(skill);
    this.currentSkillGroup = [];
    this.nextSkillInGroup = [];
    this.lastUseSkillTime = 0;
  }

  /** Without groups: what the player's book says. Skills that are cooling down go on with that. */
  initSkillGroup(groups: readonly Group[] = SkillInfoManager.instance.getSkills()): void {
    const isOwn = this.ower.isMainPlayer();
    this.clear();
    this.allSkills = groups;
    for (const entry of groups.flat()) this.learn(entry, isOwn);
    this.currentSkillGroup = groups.map(([first]) => this.find(first));
    this.nextSkillInGroup = [...this.currentSkillGroup];
    if (isOwn) App.EventManager.emitEvent(SkillEvent.UPDATE_SKILL_DATA);
  }

  private learn({ id, level }: LearnedSkill, isOwn: boolean): VoSkill {
    const skill = VoSkill.create();
    skill.init(id, level);
    if (isOwn) recall(skill);
    this.skills.push(skill);
    return skill;
  }

  getSkill(id: number, level: number): VoSkill | null {
    return this.skills.find(({ skillId, skillLv }) => skillId === id && skillLv === level) ?? null;
  }
  private find(entry: LearnedSkill | undefined): VoSkill | null {
    return entry ? this.getSkill(entry.id, entry.level) : null;
  }
  getSkillBySkillId(id: number): VoSkill | undefined {
    return this.skills.find(({ skillId }) => skillId === id);
  }

  // Groups

  getLatestSkillGroup(): readonly (VoSkill | null)[] {
    if (!this.currentSkillGroup.length) Logger.error('当前技能组为空', this.ower.data.handler);
    return this.currentSkillGroup;
  }
  getIsWearState(group: number): boolean {
    return !!this.currentSkillGroup[group];
  }

  /** The one after it in its group, which begins again after its last. -1 for a skill that's in no group. */
  getNextSkill({ skillId, skillLv }: VoSkill): readonly [next: VoSkill | null, group: number] {
    for (const [index, group] of this.allSkills.entries()) {
      const place = group.findIndex(({ id, level }) => id === skillId && level === skillLv);
      if (place >= 0) return [this.find(group[(place + 1) % group.length]), index];
    }
    return [null, -1];
  }
  updateCurrentSkillGroup(skill: VoSkill): void {
    this.put(this.currentSkillGroup, skill);
  }
  updateNextSkillInGroup(skill: VoSkill): void {
    this.put(this.nextSkillInGroup, skill);
  }
  private put(list: (VoSkill | null)[], skill: VoSkill): void {
    const [, group] = this.getNextSkill(skill);
    if (group >= 0) list[group] = skill;
  }

  /** The player has put another skill into a place of the bar. */
  updataSkillGroup(group: number, entry: LearnedSkill): void {
    const present = this.currentSkillGroup[group];
    if (present) {
      present.updataVo(entry.id, entry.level);
      recall(present);
    } else this.currentSkillGroup[group] = this.nextSkillInGroup[group] = this.find(entry) ?? this.learn(entry, true);
  }

  // Between two skills

  /** Any skill holds back all others for a moment, but for those that the tables exempt. */
  checkIsInCommonUseSkillCD(skill?: VoSkill | null): boolean {
    if (skill?.cfgSkill?.orCd) return false;
    const pause = Number.parseInt(CFGGlobalDefine.getByKey('skill_cd') ?? '', 10);
    return App.TimeManager.serverTimeMs - this.lastUseSkillTime < pause;
  }
  setLastUseSkillTime(time: number = App.TimeManager.serverTimeMs): void {
    this.lastUseSkillTime = time;
    const weapon = this.ower.isMainPlayer() && neighbours.EquipmentManager.getWearEqDataByType(0);
    if (weapon && weapon.bulletMaxCount > 0) this.skillLockDir = true;
  }
  checkSkillLockDirty(): void {
    if (!this.skillLockDir) return;
    const time = CFG_ClientEx.getValue(CFG_Client_Const.lockDirTime) ?? 0;
    if (this.lastUseSkillTime + time >= App.TimeManager.serverTimeMs) return;
    this.skillLockDir = false;
    if (this.ower.isMainPlayer()) this.ower.resetPlayerHeadBoneY();
  }

  getNormalAtkDistance(): number {
    const blow = this.skills.find(({ cfgSkill }) => cfgSkill?.skillFarType === NORMAL_ATTACK)?.cfgSkill;
    return blow ? FightUtils.getAttackRangeByCfg(this.ower, blow) : USUAL_REACH;
  }
}

/** It cools down wherever it stands, and has been used as often. */
function recall(skill: VoSkill): void {
  const { instance: book } = SkillInfoManager;
  const known = book.getSkillById(CFG_SkillLevel.getBeforeSkillId(skill.skillId));
  skill.cdTime = book.getReadyAt(skill.skillId);
  skill.useTms = known?.useTms ?? 0;
  skill.ex_useTms = known?.ex_useTms ?? 0;
}
