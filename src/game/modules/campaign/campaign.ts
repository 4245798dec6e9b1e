import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Neighbours } from '../../../neighbours';
import type { Feature } from '../../Feature';
import { Spark104 } from '../../net/protocol/Spark104';

declare module '../../../neighbours' {
  interface Neighbours {
    CampaignMgr: {
      /** The player's side; 0 if he has none. */
      readonly camp: number;
      /** An empty cell that he can reach, -1 without one. */
      getEmptyGrid(): number;
      /** Whether its score is told when it grows. */
      readonly showSparkScore: boolean;
      /** Those that are done come first. */
      getTaskDataList(): readonly CampaignTask[];
    };
  }
}

/** An urgent task of the campaign. */
export interface CampaignTask {
  /** Its cell of the map. */
  readonly index: number;
  readonly taskData: {
    readonly id: number;
    /** 1: done, and the reward waits. */
    readonly state: number;
    readonly progress: number;
    readonly needMax: number;
    /** Its end, in the server's seconds. */
    readonly time: number;
    readonly grid: number;
  };
}

const newcomer: Neighbours['CampaignMgr'] = {
  camp: 0,
  getEmptyGrid: () => -1,
  showSparkScore: false,
  getTaskDataList: () => [],
};

/** The war of the camps, cell by cell of its map. */
export const campaign = {
  isPlot: true,
  managers: { CampaignMgr: () => newcomer },
  // biome-ignore format: a table
  dots: () => [
    group('CAMPAIGN_MAIN', 'NAV'),
    dot('CAMPAIGN_LOG_RED', 'CAMPAIGN_MAIN', () => false, ['CAMPAIGN_SETTLEMENT_CHANGE']),
    dot('CAMPAIGN_TASK_RED', 'CAMPAIGN_MAIN', () => false, ['CAMPAIGN_TASK_CHANGE']),
    dot('CAMPAIGN_BOX_RED', 'CAMPAIGN_MAIN', () => false,
      props('TreaMap_1', 'TreaMap_2', 'TreaMap_3', 'TreaMap_4', 'TreaMap_5', 'TreaMapScore', 'treasureBoxAwardIdx')),
    // Its screen asks for it
    dot('CAMPAIGN_STRENGTH_RED', 'CAMPAIGN_MAIN', () => false, []),
  ],
  asks: () => Spark104.requestData(),
} satisfies Feature;
