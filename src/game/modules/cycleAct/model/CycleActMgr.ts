import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { CycleActGiftVo, CycleActPrayVo, CycleActRankVo } from './records';
import { type Band, type Row, type Settings, THEMES, type Theme } from './themes';

/** Where the milestone is that can be fetched next, from 1, and whether it was: see `MilestoneState`. */
interface NextMilestone {
  readonly index: number;
  readonly state: number;
}
export enum MilestoneState {
  /** The server hasn't told, or all were fetched. */
  Unknown = -1,
  Open,
  Fetched,
}
const FIRST: NextMilestone = { index: 1, state: MilestoneState.Unknown };

/** Bands say which places they reward: the first and the last. */
const bandOf = (bands: readonly Band[], rank: number): Band | null =>
  bands.find(({ range }) => range[0]! <= rank && rank <= range[1]!) ?? null;
const lastPlace = (bands: readonly Band[]): number => bands.at(-1)?.range[1] ?? 0;

const canOpen = (): boolean => CFGFunction.canOpen(FuncId.CycleAct, false);

/** The feast that runs, and how far the player is in it. The server's word alone changes it. */
export class CycleActMgr {
  static readonly instance = new CycleActMgr();

  /** The theme; 0 while there is no feast. */
  actId = 0;
  rankData: CycleActRankVo | null = null;
  proAward = FIRST;
  prayData: CycleActPrayVo | null = null;
  /** By the number of the gift. */
  giftDataList: CycleActGiftVo[] = [];
  /** How much was used of what the feast counts. */
  consumeCount = 0;
  /** By step: more than 0 was fetched. */
  consumeStateList: number[] = [];
  /** Yuan. */
  rechargeCount = 0;
  rechargeStateList: number[] = [];

  private rows<Kind extends Exclude<keyof Theme, 'base'>>(kind: Kind): readonly Row<Kind>[] {
    const table = THEMES[this.actId]?.[kind] as { getList(): readonly unknown[] } | undefined;
    return (table?.getList() ?? []) as readonly Row<Kind>[];
  }

  // Tables

  /** The tabs of the window. */
  getActResCfgList = (): readonly Row<'res'>[] => this.rows('res');
  getActBaseCfg(): Settings | null {
    return THEMES[this.actId]?.base.getOrign() ?? null;
  }
  getGiftCfgList = (): readonly Row<'gift'>[] => this.rows('gift');
  getConsumeCfgList = (): readonly Row<'consume'>[] => this.rows('consume');
  getRechargeCfgList = (): readonly Row<'recharge'>[] => this.rows('recharge');
  getConsumeCfg = (id: number): Row<'consume'> | null => this.rows('consume').find((row) => row.id === id) ?? null;
  getRechargeCfg = (id: number): Row<'recharge'> | null => this.rows('recharge').find((row) => row.id === id) ?? null;

  // Ranking

  getRankCfgList = (): readonly Band[] => this.rows('rank');
  getMaxRankRange = (): number => lastPlace(this.rows('rank'));
  getRankCfgByRank = (rank: number): Band | null => bandOf(this.rows('rank'), rank);
  getRankAwardCfgList = (): readonly Row<'reach'>[] => this.rows('reach');
  /** The milestone at a place from 0. After the last one comes the last one. */
  getRankCurAwardCfg(place: number): Row<'reach'> | null {
    const rows = this.rows('reach');
    return rows[Math.min(place, rows.length - 1)] ?? null;
  }
  /** The one that the player works for, or the last one when all were fetched. */
  get milestoneNow(): { readonly goal: Row<'reach'> | null; readonly isOpen: boolean } {
    const { index, state } = this.proAward;
    const rows = this.rows('reach');
    const next = state === MilestoneState.Open ? rows[index - 1] : undefined;
    return { goal: next ?? rows.at(-1) ?? null, isOpen: !!next };
  }
  canGetRankScoreAward(): boolean {
    const { goal, isOpen } = this.milestoneNow;
    return isOpen && goal!.score <= (this.rankData?.myScore ?? 0);
  }

  // Wishes

  getPrayRankCfgList = (): readonly Band[] => this.rows('prayRank');
  getPrayMaxRankRange = (): number => lastPlace(this.rows('prayRank'));
  getPrayRankCfgByRank = (rank: number): Band | null => bandOf(this.rows('prayRank'), rank);
  getPrayAwardCfgList = (): readonly Row<'prayReach'>[] => this.rows('prayReach');
  getPrayCurAwardCfg = (id: number): Row<'prayReach'> | null =>
    this.rows('prayReach').find((row) => row.id === id) ?? null;
  getPrayLibCfg = (id: number): Row<'prayLib'> | null => this.rows('prayLib').find((row) => row.id === id) ?? null;
  /** The last milestone that such a score reaches; 0 for none. */
  getCurProgressByDamage = (score: number): number =>
    this.rows('prayReach').findLast((row) => row.score <= score)?.id ?? 0;
  canGetPrayScoreAward(): boolean {
    const { prayData } = this;
    const taken = prayData?.getAwardIndex() ?? 0;
    return this.rows('prayReach').some(({ score }, i) => i >= taken && score <= (prayData?.myScore ?? 0));
  }
  /** What he has towards the next lucky bag. */
  getLuck(): number {
    const { luck = 0, luckAward = 0 } = this.prayData ?? {};
    return luck - luckAward * (this.getActBaseCfg()?.pray_award_score ?? 0);
  }
  canGetPrayLuckAward(): boolean {
    const needed = this.getActBaseCfg()?.pray_award_score;
    return !!needed && this.getLuck() >= needed;
  }

  // Gifts, and what one has used and paid

  getGiftVo = (id: number): CycleActGiftVo | null => this.giftDataList[id] ?? null;
  isSoldOut = ({ id, count }: Row<'gift'>): boolean => (this.getGiftVo(id)?.buyCount ?? 0) >= count;

  hasGetConsumeAward = (id: number): boolean => (this.consumeStateList[id - 1] ?? 0) > 0;
  canGetConsumeAward = (id: number): boolean => {
    const row = this.getConsumeCfg(id);
    return !!row && !this.hasGetConsumeAward(id) && row.count <= this.consumeCount;
  };
  hasGetRechargeAward = (id: number): boolean => (this.rechargeStateList[id - 1] ?? 0) > 0;
  canGetRechargeAward = (id: number): boolean => {
    const row = this.getRechargeCfg(id);
    return !!row && !this.hasGetRechargeAward(id) && row.money <= this.rechargeCount;
  };

  // Red dots

  checkRankRedPoint = (): boolean => canOpen() && this.canGetRankScoreAward();
  checkPrayRedPoint = (): boolean => canOpen() && (this.canGetPrayScoreAward() || this.canGetPrayLuckAward());
  checkConsumeRedPoint = (): boolean => canOpen() && this.rows('consume').some(({ id }) => this.canGetConsumeAward(id));
  checkRechargeRedPoint = (): boolean =>
    canOpen() && this.rows('recharge').some(({ id }) => this.canGetRechargeAward(id));

  clear(): void {
    this.actId = this.consumeCount = this.rechargeCount = 0;
    this.rankData = this.prayData = null;
    this.proAward = FIRST;
    this.giftDataList = [];
    this.consumeStateList = [];
    this.rechargeStateList = [];
  }
}
