/*
 * Answers from the player's records whether a level was cleared, how fast, and which of its two
 * one-time awards are open to him. The questions build on each other: the red points ask for a
 * level, the level asks for both awards, and each award checks that it isn't taken and that its
 * condition is met. Nothing is kept here, so each answer follows the records as they stand.
 */
import { gameProto } from '#proto';
import { neighbours } from '../../../../neighbours';
import type { RewardState } from '../../commonComp/rewards/rewardState';
import { AbyssSystemType, levelRow, PassAward } from './levels';
import { SideDungeonState } from './SideDungeonState';

const { ADT_AbyssRecord } = gameProto.enum_def.ActorDataType;

/** Which levels of abyss and realm the player has cleared, how fast, and what that gives him once. */
export abstract class ClearedLevels extends SideDungeonState {
  private recordOf(kind: AbyssSystemType, level: number) {
    return neighbours.ActorDataStrategyFactory.getDataByIdAndIdx(ADT_AbyssRecord, level, kind);
  }
  /** In seconds, -1 if it never was cleared. */
  getShortestPassTime(kind: AbyssSystemType, level: number): number {
    return this.recordOf(kind, level)?.val ?? -1;
  }
  isGetAward(kind: AbyssSystemType, level: number, award: PassAward): boolean {
    // Each award has its own bit in lv: with lv 2, binary 10, Quick is taken and First isn't.
    // Without a record, neither is.
    return (((this.recordOf(kind, level)?.lv ?? 0) >> award) & 1) === 1;
  }
  isQuickPass(kind: AbyssSystemType, level: number): boolean {
    const row = levelRow(kind, level);
    const time = this.getShortestPassTime(kind, level);
    // A clear of quick_level counts too, however slow this level was, but this level must have a
    // time above 0 itself.
    return !!row && time > 0 && (time <= row.quick_time || this.getShortestPassTime(kind, row.quick_level) > 0);
  }
  canGetPassAwardByType(kind: AbyssSystemType, level: number, award: PassAward): boolean {
    if (this.isGetAward(kind, level, award) || !levelRow(kind, level)) return false;
    return award === PassAward.Quick ? this.isQuickPass(kind, level) : this.getShortestPassTime(kind, level) > 0;
  }
  awardState(kind: AbyssSystemType, level: number, award: PassAward): RewardState {
    // Must come first: canGetPassAwardByType is false both for a taken award and for one not yet
    // earned.
    if (this.isGetAward(kind, level, award)) return 'taken';
    return this.canGetPassAwardByType(kind, level, award) ? 'due' : 'later';
  }
  canGetPassAward(kind: AbyssSystemType, level: number): boolean {
    return [PassAward.First, PassAward.Quick].some((award) => this.canGetPassAwardByType(kind, level, award));
  }
  /** Pages count from 0, levels from 1. */
  checkRedPoint(page: number): boolean {
    return this.canGetPassAward(AbyssSystemType.ABYSS, page + 1);
  }
  checkRedPointSecretRealm(page: number): boolean {
    return this.canGetPassAward(AbyssSystemType.SECRET_REALM, page + 1);
  }
}
