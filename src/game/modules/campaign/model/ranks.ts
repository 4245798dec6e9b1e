import { CFG_SparkExpDayRankAwardEx, CFG_SparkExpWeekRankAwardEx } from '../../../../config/newCfg/world/campaign';
import { CampaignMgr } from './CampaignMgr';
import type { CampaignRankVo, CampaignUserVo } from './records';

/** As the server counts them. */
export enum Ranking {
  Daily = 1,
  Final,
}

export const rankingOf = (kind: Ranking): CampaignRankVo | null =>
  CampaignMgr.instance[kind === Ranking.Daily ? 'dailyRankData' : 'weekRankData'];

/** The score without which nobody gets a place; 0 for places that anybody can have. */
export function leastScore(kind: Ranking, rank: number): number {
  const bands = kind === Ranking.Daily ? CFG_SparkExpDayRankAwardEx : CFG_SparkExpWeekRankAwardEx;
  return bands.getRankCfgByRank(rank)?.condValue ?? 0;
}

/** Whoever has the place. */
export const holderOf = (kind: Ranking, { rank, score, actorBase }: CampaignUserVo): CampaignUserVo['actorBase'] =>
  score >= leastScore(kind, rank) ? actorBase : null;
