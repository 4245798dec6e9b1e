import { type Fields, gameProto } from '#proto';
import { CFG_SkillLevel } from '../../../config/newCfg/skills/CFG_SkillLevel';
import { protocol, send } from './BaseProtocol';

const { getBeforeSkillId } = CFG_SkillLevel;

/** A handle as number or decimal text. */
type Handle = number | string;
/** How a cast was aimed, so that the other clients can show it. */
export type CastReplay = Fields<gameProto.c_skill_frame_proxy_5> & { readonly skill_id: number };

/** Fights and the skill book. */
export class Skill5 extends protocol(5, { unhandled: '未处理的技能子协议' }) {
  /** The latest cast of each skill that waits for the server's consent. */
  private static readonly waiting = new Map<number, CastReplay>();

  // Fights

  static sendNormalAttack(handle: Handle, skill_id: number): void {
    send(gameProto.c_normal_attack_1, { handle, skill_id });
  }

  /** `dir` in degrees clockwise from up, `charge_time` in milliseconds. */
  static sendStartUseSkill(handle: Handle, skillId: number, dir: number, charge_time = 0): void {
    const skill_id = getBeforeSkillId(skillId);
    send(gameProto.c_start_use_skill_2, { handle, skill_id, dir, charge_time });
  }

  /** One report for each unit and effect. `grid` is the weapon slot, 0 for the hero's own skills. */
  static sendDamageEntity(
    handle: Handle | null,
    skillId: number,
    range_idx: number,
    grid = 0,
    pos: { readonly x: number; readonly y: number } = { x: 0, y: 0 },
  ): void {
    const skill_id = getBeforeSkillId(skillId);
    send(gameProto.c_damage_entity_3, { handle, skill_id, range_idx, grid, pos_x: pos.x, pos_y: pos.y });
  }

  static sendActivateMonster(handle: Handle): void {
    send(gameProto.c_activate_monster_4, { handle });
  }

  /** Goes out when the server has accepted the cast, or at once. */
  static sendSkillFrameProxy(replay: CastReplay, sendNow = false): void {
    if (sendNow) send(gameProto.c_skill_frame_proxy_5, replay);
    else Skill5.waiting.set(replay.skill_id, replay);
  }
  /** The server has answered a cast: with its roll for the effects, or with nothing if it refuses. */
  static settleSkillFrameProxy(skillId: number, effect_trigger_rate: number | null): void {
    const { waiting } = Skill5;
    // The request named an advanced skill by the one from which it has grown, and so may the answer.
    const key = waiting.has(skillId) ? skillId : [...waiting.keys()].find((id) => getBeforeSkillId(id) === skillId);
    const replay = key && waiting.get(key);
    if (!replay) return;
    waiting.delete(key);
    // The hero may have fallen since he began.
    if (effect_trigger_rate !== null)
      send(gameProto.c_skill_frame_proxy_5, { ...replay, effect_trigger_rate }, { byItself: true });
  }
  /** With the connection, the casts are lost to which they belong. */
  static forgetSkillFrameProxies(): void {
    Skill5.waiting.clear();
  }

  /** A skill of the weapon in a slot. */
  static sendUseMjSkill(handle: Handle, skillId: number, grid: number): void {
    send(gameProto.c_use_mj_skill_6, { handle, grid, skill_id: getBeforeSkillId(skillId) });
  }

  static sendGatherMonster(handle: Handle): void {
    send(gameProto.c_gather_monster_7, { handle });
  }
  static sendGatherMonsterSuccess(handle: Handle): void {
    send(gameProto.c_gather_monster_success_8, { handle });
  }

  // The skill book

  static sendSkillOnFight(grid: number, skill_id: number): void {
    send(gameProto.c_set_skill_fight_100, { grid, skill_id });
  }
  static sendDelSkill(skill_id: number): void {
    send(gameProto.c_unset_skill_fight_103, { skill_id });
  }
  static sendSkillUpgrade(list: readonly Fields<gameProto.c_skill_lv_up_101.info>[]): void {
    send(gameProto.c_skill_lv_up_101, { list });
  }
  static sendSkillStarUp(skill_id: number): void {
    send(gameProto.c_skill_star_up_102, { skill_id });
  }
  static sendSkillQuality(list: readonly Fields<gameProto.c_skill_quality_up_104.info>[]): void {
    send(gameProto.c_skill_quality_up_104, { list });
  }
  static sendSkillDraw(idx: number, is_ad: boolean): void {
    send(gameProto.c_skill_draw_105, { idx, is_ad });
  }
  /** Claims the activation rewards of these skills. */
  static sendGetAwards(skill_id: readonly number[]): void {
    send(gameProto.c_skill_act_award_107, { skill_id });
  }
}
