import type { gameProto } from '#proto';
import { CFG_SparkExpBuildEx } from '../../../../config/newCfg/world/campaign';
import type { ItemRecord } from '../../../../manager/global/ItemRecord';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CampType } from './CampaignGridVo';

/** Who was last to fell the dragon of a city. */
export class CampaignBuildBossVo {
  killerName = '';
  serverName = '';
  flag = 0;

  constructor(readonly id: number) {}

  get cfg(): CFG_SparkExpBuildEx | null {
    return this.id > 0 ? CFG_SparkExpBuildEx.getOrNull(this.id) : null;
  }
}

/** One of the two towns. */
export class CampaignServerInfoVo {
  serverName = '';
  gridCount = 0;

  constructor(readonly camp: number) {}

  getColor(deep = true): number {
    if (this.camp !== CampType.BLUE) return ColorUtils.RED;
    return deep ? ColorUtils.DEEP_BLUE : ColorUtils.BLUE;
  }
}

/** A place of the ranking. Nobody may hold it. */
export class CampaignUserVo {
  score = 0;
  actorBase: gameProto.proto_common.actor_basic | null = null;
  readonly acModel = new ActorPropertyModel();

  constructor(readonly rank: number) {}
}
export class CampaignRankVo {
  myRank = 0;
  myScore = 0;
  rankList: CampaignUserVo[] = [];

  /** So many empty places. */
  initList(places: number): void {
    this.rankList = Array.from({ length: places }, (_, i) => new CampaignUserVo(i + 1));
  }
  /** Those who are ranked beyond the last place follow after it. */
  place(entries: readonly gameProto.spark_exp_rank_info[]): void {
    for (const { rank, score, info, appear } of entries) {
      let user = this.rankList[rank - 1];
      if (!user) this.rankList.push((user = new CampaignUserVo(rank)));
      Object.assign(user, { score, actorBase: info });
      user.acModel.name = info?.name ?? '';
      user.acModel.setAppearance(appear);
    }
  }
}

/** How the last day has ended. */
export interface CampaignSettlementVo {
  readonly serverName: string;
  readonly grids: number;
  readonly builds: number;
  readonly secServerName: string;
  readonly secGrids: number;
  readonly secbuilds: number;
  /** The best three. */
  readonly list: readonly gameProto.spark_exp_rank_calc_info[];
  readonly awards: readonly ItemRecord[];
  /** 1: the reward waits. */
  state: number;
}
