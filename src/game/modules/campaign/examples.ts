import { type Fields, gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SparkExpBuildEx, CFG_SparkExpEventEx } from '../../../config/newCfg/world/campaign';
import type { Examples } from '../../../config/ViewConst';
import { CampGridType, CampType } from './model/CampaignGridVo';
import { CampaignMapHelper as Grid } from './model/CampaignMapHelper';
import { receiveCampaign } from './model/receiveCampaign';

const MINUTE = 60;
const LIT = 70;

/** Each town has lit what lies around it, and found something on every ninth cell. */
function land(camp: CampType): Fields<gameProto.spark_exp_grid>[] {
  const cells = new Set(CFG_SparkExpBuildEx.getOrNull(camp)?.grids);
  for (const cell of cells) {
    if (cells.size > LIT) break;
    for (const next of Grid.getNeighborList(cell)) if (!CFG_SparkExpBuildEx.getMultiBuildByGrid(next)) cells.add(next);
  }
  const beast = CFG_SparkExpEventEx.getEvent(CampGridType.BOSS_EVENT, 1)?.bossId[0] ?? 0;
  return [...cells].map((grid, i) => {
    const isFind = i > 9 && i % 9 === 0;
    if (i === 90) return { grid, owner: camp, type: CampGridType.BOSS_EVENT, id: beast };
    const busy = i % 41 === 40 ? { flag: 3 - camp } : {};
    return { grid, owner: camp, ...(isFind ? { type: CampGridType.BUILD_EVENT, id: 1 + (i % 7) } : busy) };
  });
}

/** Wednesday of a war that goes well for the red town. */
export function fill(): readonly [cell: number] {
  const receive = receiveCampaign() as Required<ReturnType<typeof receiveCampaign>>;
  const towns = { serverName: '1服 灯塔湾', eneryServerName: '2服 萤火林' };
  receive.s_spark_exp_actor_data_12(
    new gameProto.s_spark_exp_actor_data_12({ gameId: 1, camp: CampType.RED, score: 640, count: 35 }),
  );
  receive.s_spark_expedition_1(new gameProto.s_spark_expedition_1({ ...towns, grids: 203, eneryGrids: 187 }));
  const grids = [...land(CampType.RED), ...land(CampType.BLUE)];
  const time = App.TimeManager.serverTime + 18 * MINUTE;
  const errand = (place: number, id: number, progress: number, needMax: number) => ({
    ...{ grid: grids[place]!.grid!, id, progress, needMax, time: time + place * MINUTE },
    state: Number(progress === needMax),
  });
  const tasks = [errand(30, 1, 15, 15), errand(47, 2, 12, 40)];
  receive.s_spark_expedition_init_2(
    new gameProto.s_spark_expedition_init_2({
      grids: grids.map((cell) => new gameProto.spark_exp_grid(cell)),
      tasks: tasks.map((task) => new gameProto.spark_exp_task(task)),
    }),
  );
  for (const [i, box] of [Prop.TreaMap_1, Prop.TreaMap_2, Prop.TreaMap_3].entries())
    App.acModel?.setPropValue(box, 6 - 2 * i);
  return [-1];
}

/** Sunday. */
function rest(): readonly [cell: number] {
  const towns = { winServer: '1服 灯塔湾', serverName1: '1服 灯塔湾', serverName2: '2服 萤火林' };
  receiveCampaign().s_spark_exp_actor_data_12!(
    new gameProto.s_spark_exp_actor_data_12({ ...towns, camp: CampType.RED }),
  );
  return [-1];
}

export const examples: Examples = {
  'ui/campaign/CampaignMainView': fill,
  'ui/campaign/CampaignMainView#rest': rest,
};
