import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Neighbours } from '../../../neighbours';
import type { ActorPropertyModel } from '../../data/ActorPropertyModel';
import type { Feature } from '../../Feature';
import { Spark104 } from '../../net/protocol/Spark104';
import { CampaignMgr, type CampaignTask } from './model/CampaignMgr';
import { receiveCampaign } from './model/receiveCampaign';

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
      /** Whom he has challenged on the map. */
      getGuardian(): { readonly acModel: ActorPropertyModel; readonly name: string; readonly attack: number } | null;
    };
  }
}
const manager = CampaignMgr.instance;

/** The war of the two towns, cell by cell of its map. */
export const campaign = {
  managers: { CampaignMgr: (): Neighbours['CampaignMgr'] => manager },
  receives: { Spark104: receiveCampaign },
  // biome-ignore format: a table
  dots: () => [
    group('CAMPAIGN_MAIN', 'NAV'),
    dot('CAMPAIGN_LOG_RED', 'CAMPAIGN_MAIN', () => manager.checkDailySettlementRed(),
      ['CAMPAIGN_SETTLEMENT_CHANGE']),
    dot('CAMPAIGN_TASK_RED', 'CAMPAIGN_MAIN', () => manager.checkTaskRed(), ['CAMPAIGN_TASK_CHANGE']),
    dot('CAMPAIGN_BOX_RED', 'CAMPAIGN_MAIN', () => manager.checkBoxRed(),
      props('TreaMap_1', 'TreaMap_2', 'TreaMap_3', 'TreaMap_4', 'TreaMap_5', 'TreaMapScore', 'treasureBoxAwardIdx')),
    dot('CAMPAIGN_STRENGTH_RED', 'CAMPAIGN_MAIN', () => manager.checkStrengthRed(), []),
  ],
  asks: () => Spark104.requestData(),
  asksAgain: () => Spark104.requestData(),
  forgets: { 'CampaignMgr.clear': () => manager.clear() },
} satisfies Feature;
