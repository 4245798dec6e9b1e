import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_HorseConfig, CFG_RideBless, CFG_RideLevelUp } from '../../autoCFG/ConfigInterface';
import type { AttrEntry, CostEntry } from '../../struct/cells';
import { evaluateAttrs, evaluateCosts } from '../../struct/formulas';
import { canPay } from '../canPay';
import { playerRow } from './playerRow';

const { ADT_RideData } = gameProto.enum_def.ActorDataType;

// The server packs the stage of a mount and its level in that stage into one number.
type Step = [stage: number, level: number];
const unpack = (val: number): Step => [val >> 16, val & 0xffff];

/** The mounts: what their stars cost, and what stars and stages give. */
export class CFG_HorseConfigEx extends CFG_HorseConfig {
  /** `part` 0: at a star, else at a stage. */
  getAttrTransformByLevel(level: number | null, placeholder = '#', part = 0): AttrEntry[] {
    return evaluateAttrs(part ? this.break_attr : this.star_attr, {
      method: 'getAttrTransformByLevel',
      level,
      placeholder,
      zeroAtZero: true,
    });
  }

  /** The mount can be called, or gain a star. */
  static checkRedPoint1(id: number): boolean {
    const row = CFG_HorseConfigEx.getOrNull(id);
    return !!row && (playerRow(ADT_RideData, id)?.lv ?? 0) < row.max_star && canPay(row.star_consume);
  }

  /** It can gain a level, or break through to the next stage. */
  static checkRedPoint2(id: number): boolean {
    const own = playerRow(ADT_RideData, id);
    const row = CFG_HorseConfigEx.getOrNull(id);
    const [stage, level] = unpack(own?.val ?? 0);
    const track = own && row && CFG_RideLevelUpEx.getCfg(row.quality, stage, level);
    if (!track || track.lvMax(own.val)) return false;
    return canPay(track.breakThroughMax(own.val) ? track.break_consume : track.getConsumeTransform(level));
  }
}

/** How the mounts of a quality grow, a row a stage. */
export class CFG_RideLevelUpEx extends CFG_RideLevelUp {
  static getCfg(quality: number, stage: number, level: number): CFG_RideLevelUpEx | null {
    const isRow = (row: CFG_RideLevelUp): boolean => row.id === quality && row.stage === stage && row.max_lv >= level;
    return CFG_RideLevelUpEx.getList().find(isRow) ?? null;
  }

  /** Of going on from a level. */
  getConsumeTransform(level: number | null, placeholder = 'lv'): CostEntry[] {
    return evaluateCosts(this.lv_consume, { method: 'getConsumeTransform', level, placeholder, step: 1 });
  }
  getAttrTransformByLevel(level: number | null, placeholder = '#'): AttrEntry[] {
    return evaluateAttrs(this.attr, { method: 'getAttrTransformByLevel', level, placeholder });
  }

  /** After the next step; [0, 0] at the end of the way. */
  parseNextClassAndLevel(val: number): Step {
    return this.lvMax(val) ? [0, 0] : this.getNextStageAndLevel(val);
  }
  /** The same as if there was always another stage. */
  getNextStageAndLevel(val: number): Step {
    const [stage, level] = unpack(val);
    const most = this.capOf(stage);
    if (level < most) return [stage, level + 1];
    return level === most ? [stage + 1, 0] : [0, 0];
  }
  /** Before the last step. */
  getLastStageAndLevel(val: number): Step {
    const [stage, level] = unpack(val);
    if (level) return [stage, level - 1];
    const before = Math.max(0, stage - 1);
    return [before, this.capOf(before)];
  }
  lvMax(val: number): boolean {
    return this.breakThroughMax(val) && unpack(val)[0] >= this.topStage;
  }
  /** The next step leads into another stage. */
  breakThroughMax(val: number): boolean {
    const [stage, level] = unpack(val);
    return level === this.capOf(stage);
  }

  private capOf(stage: number): number {
    return CFG_RideLevelUpEx.getCfg(this.id, stage, 0)?.max_lv ?? -1;
  }
  private get topStage(): number {
    return CFG_HorseConfigEx.getList().find(({ quality }) => quality === this.id)?.max_stage ?? 0;
  }
}

/** The trainings of mounts. */
export class CFG_RideBlessEx extends CFG_RideBless {
  getAttrTransformByLevel(level: number | null, placeholder = '#'): AttrEntry[] {
    const reached = Math.min(level ?? 0, this.max_lv);
    return evaluateAttrs(this.attr, { method: 'getAttrTransformByLevel', level: reached, placeholder });
  }
  /** One of the things that the first training also teaches by chance. */
  getRandAttrTransformByLevel(level: number | null, place: number, placeholder = '#'): AttrEntry[] {
    const entry = this.rand_attr[place];
    return evaluateAttrs(entry && [entry], { method: 'getRandAttrTransformByLevel', level, placeholder });
  }

  static checkRedPoint(id: number): boolean {
    const row = CFG_RideBlessEx.getOrNull(id);
    return !!row && (App.acModel?.getPropValueAsNumber(row.var_id) ?? row.max_lv) < row.max_lv && canPay(row.consume);
  }
}
