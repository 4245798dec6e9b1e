import type { gameProto } from '#proto';

type Entry = Pick<gameProto.loop_act_user_info, 'rank' | 'score' | 'info'>;

/** A place of a ranking. Nobody may hold it. */
export class CycleActUserVo {
  constructor(
    readonly rank: number,
    public score = 0,
    public actorBase: gameProto.proto_common.actor_basic | null = null,
  ) {}
}

/** Who stands where, and what the player has fetched. */
export class CycleActRankVo {
  myRank = 0;
  myScore = 0;
  rankList: CycleActUserVo[] = [];
  /** By milestone: 0 was not fetched. */
  reach: readonly number[] = [];

  /** So many empty places. */
  initList(places: number): void {
    this.rankList = Array.from({ length: places }, (_, i) => new CycleActUserVo(i + 1));
  }
  /** Those who are ranked beyond the last place follow after it. */
  place(list: readonly Entry[]): void {
    for (const { rank, score, info } of list) {
      const known = this.rankList[rank - 1];
      if (known) Object.assign(known, { score, actorBase: info });
      else this.rankList.push(new CycleActUserVo(rank, score, info));
    }
  }
}

/** The same for wishes, and the luck that they bring. */
export class CycleActPrayVo extends CycleActRankVo {
  luck = 0;
  /** Lucky bags that were fetched. */
  luckAward = 0;

  /** So many milestones count as fetched: all up to the last one that was. */
  getAwardIndex(): number {
    return this.reach.lastIndexOf(1) + 1;
  }
}

export interface CycleActGiftVo {
  readonly id: number;
  buyCount: number;
}
