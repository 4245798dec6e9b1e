import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_PassiveSkill_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_BuffType_Const } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { markup } from '../../../../engine/parts/markup';
import { framework } from '../../../../framework/Framework';
import type { TimerHandler } from '../../../../framework/timer/Timer';
import { neighbours } from '../../../../neighbours';
import { UserController } from '../../../control/UserController';
import { MapManager } from '../../../map/MapManager';
import { SkillConditionType } from '../../../skill/SkillEnums';
import { VoSkill } from '../../../skill/VoSkill';
import type { Unit } from '../../../unit/base/Unit';
import { SkillEvent } from '../../../unit/fight/SkillEvent';
import { SkillInfoManager } from '../../skill/model/SkillInfoManager';
import type { Skill } from './Skill';

const { EntityState, PassiveTargetChk } = gameProto.enum_def;
/** In any of these states the hero can't cast. */
const HELPLESS = [EntityState.esStateSilence, EntityState.esStateFrost, EntityState.esStateStun];

/** Says whether the player's hero may walk, and whether he may use a skill. His casts hold him for a time. */
export class SkillManager {
  private static made: SkillManager | null = null;
  static get instance(): SkillManager {
    SkillManager.made ??= new SkillManager();
    return SkillManager.made;
  }

  /** False while a skill keeps him in his place. */
  canMove = true;
  private allowed = true;
  /** Server times at which a cast lets go of his legs, and allows the next skill. 0 if none holds him. */
  disableMoveTimeEndMS = 0;
  denyOtherSkillTimeEndMS = 0;
  private disableMoveTimeHandler: TimerHandler | null = null;
  private denyOtherSkillTimerHandler: TimerHandler | null = null;

  /** The finger that aims a skill lies where letting go cancels it. */
  cancleCurSkill = false;
  /** Server time before which the player isn't told again that his mana is short. */
  lastShowMpNotEnoughTime = 0;

  /** Who gathers something doesn't fight. */
  get canUseSkill(): boolean {
    return this.allowed && !neighbours.GatherController.gatheringMonster;
  }
  set canUseSkill(allowed: boolean) {
    this.allowed = allowed;
    App.EventManager.emitEvent(SkillEvent.SKILL_CAN_USE, allowed);
  }

  // What a cast does to him

  /** False if another cast holds him for longer. */
  lockMove(milliseconds: number, onEnd: () => void): boolean {
    const end = App.TimeManager.serverTimeMs + milliseconds;
    if (milliseconds <= 0 || end <= this.disableMoveTimeEndMS) return false;
    this.canMove = false;
    this.disableMoveTimeEndMS = end;
    framework.timer.clear(this.disableMoveTimeHandler);
    const free = (): void => {
      this.canMove = true;
      this.disableMoveTimeHandler = null;
      this.disableMoveTimeEndMS = 0;
      onEnd();
    };
    this.disableMoveTimeHandler = framework.timer.once(milliseconds, this, free);
    return true;
  }
  /** A cast starts or ends: unless another one still holds him, he's free. */
  unlockMove(): void {
    if (this.disableMoveTimeEndMS >= App.TimeManager.serverTimeMs) return;
    this.canMove = true;
    framework.timer.clear(this.disableMoveTimeHandler);
    this.disableMoveTimeHandler = null;
  }

  denyOtherSkill(milliseconds: number): void {
    const end = App.TimeManager.serverTimeMs + milliseconds;
    if (milliseconds <= 0 || end <= this.denyOtherSkillTimeEndMS) return;
    this.canUseSkill = false;
    framework.timer.clear(this.denyOtherSkillTimerHandler);
    this.denyOtherSkillTimeEndMS = end;
    this.denyOtherSkillTimerHandler = framework.timer.once(milliseconds, this, () => this.allowOtherSkill(true));
  }
  /** Unless it's forced, other skills wait for the end of the time. */
  allowOtherSkill(force = false): void {
    if (!force && this.denyOtherSkillTimeEndMS >= App.TimeManager.serverTimeMs) return;
    framework.timer.clear(this.denyOtherSkillTimerHandler);
    this.denyOtherSkillTimerHandler = null;
    this.denyOtherSkillTimeEndMS = 0;
    this.canUseSkill = true;
  }

  /** For a new map. */
  clear(): void {
    framework.timer.clear(this.disableMoveTimeHandler);
    this.disableMoveTimeHandler = null;
    this.disableMoveTimeEndMS = 0;
    this.canMove = true;
    this.allowOtherSkill(true);
    this.cancleCurSkill = false;
    VoSkill.clearPool();
  }

  /** The server doesn't agree with a cast. */
  stopCurSkill(skill: Skill, caster: Unit): void {
    skill.canChangeDir(caster);
    caster.endClip();
    if (skill.voSkill.cfgSkill?.guide) App.EventManager.emitEvent(SkillEvent.SKILL_END_DISABLE_MOVE);
    caster.stopSkill(skill);
  }

  // Whether he may use this one

  /** Skills that are usable at any time don't ask. */
  getIsDeBuffDisableSkill(): boolean {
    const { acModel } = App;
    return !!acModel && HELPLESS.some((state) => acModel.getBitStatus(Prop.CREATURE_STATE, state));
  }

  /** Some skills cost so much health that he must have enough of it. */
  checkUseSkillConditions({ cfgSkill }: VoSkill, showTip = false): boolean {
    const { type, val = 0 } = cfgSkill?.condition ?? {};
    const { acModel } = App;
    if (type !== SkillConditionType.MiniHPPercent || !acModel || acModel.hp / acModel.maxHp > val / 10_000) return true;
    if (showTip) App.showTip(markup`当前生命值不足${val / 100}%，无法释放此技能`);
    return false;
  }

  /** An advanced skill shares the count of the one from which it has grown. */
  checkFBLimitUseSkillTimes({ cfgSkill, useTms }: VoSkill, showTip = false): boolean {
    const { before_id, fb_use_limit = 0 } = cfgSkill ?? {};
    const used = before_id ? (SkillInfoManager.instance.getSkillById(before_id)?.ex_useTms ?? 0) : useTms;
    const isDungeon = (MapManager.curMap?.fbId ?? 0) > 0;
    if (used <= 0 || fb_use_limit <= 0 || !isDungeon || used < fb_use_limit) return true;
    if (showTip) App.showTip(markup`该场景内最多可使用${fb_use_limit}次`);
    return false;
  }

  /** Traits that the skill would set off now. One may stand there more than once. */
  getCanTrigerPassiveSkill({ cfgSkill }: VoSkill): CFG_PassiveSkill_Int[] {
    const hero = UserController.getInstance().heroInfo.getMainHero();
    const traits = (cfgSkill?.attrs ?? [])
      .filter(({ type }) => type === CFG_BuffType_Const.aLearnPassiveSkill)
      .flatMap(({ value }) => CFG_PassiveSkill_Int.getOrNull(value) ?? []);
    return traits.flatMap((trait) =>
      trait.target_conds
        .filter(({ type, select, params: [first = 0, layers = 0] }) => {
          if (!select || !hero) return false;
          if (type === PassiveTargetChk.ptc_HasBuffFloor)
            return (hero.getBuff(first)?.getBuffOverlay() ?? -1) >= layers;
          return type === PassiveTargetChk.ptc_WithoutGroupBuff && !hero.getBuffsByGroup(first).length;
        })
        .map(() => trait),
    );
  }
}
