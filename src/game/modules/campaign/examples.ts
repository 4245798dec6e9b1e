/*
 * Prepares made-up campaign states in which the campaign's views can be opened. Each entry of the
 * table maps a view, with an optional variant after the #, to a function that sets the state and
 * returns the view's arguments. State goes in mostly as server messages through the usual
 * receivers, so the manager derives the rest itself. Most entries start from fill, directly or
 * through cellWith, and then alter or pick a cell.
 */
import { type Fields, gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SparkExpBuildEx, CFG_SparkExpEventEx } from '../../../config/newCfg/world/campaign';
import type { Examples } from '../../../config/ViewConst';
import { strongWeapon } from '../commonComp/examples';
import { type CampaignGridVo, CampGridType, CampType } from './model/CampaignGridVo';
import { CampaignMapHelper as Grid } from './model/CampaignMapHelper';
import { BOXES, CampaignMgr } from './model/CampaignMgr';
import { receiveCampaign } from './model/receiveCampaign';

const MINUTE = 60;
/**
 * Growth stops once a town has more cells than this.
 */
const LIT = 70;

/** Each town has lit what lies around it, and found something on every ninth cell. */
function land(camp: CampType): Fields<gameProto.spark_exp_grid>[] {
  const cells = new Set(CFG_SparkExpBuildEx.getOrNull(camp)?.grids);
  // A Set's loop also visits cells added while it runs, so the land grows outwards ring by ring.
  // The size is checked before each cell's neighbours are added, so growth from a smaller town
  // ends with at most 76.
  for (const cell of cells) {
    if (cells.size > LIT) break;
    // Cells covered by a building are left out, so a town's land grows around them.
    for (const next of Grid.getNeighborList(cell)) if (!CFG_SparkExpBuildEx.getMultiBuildByGrid(next)) cells.add(next);
  }
  const beast = CFG_SparkExpEventEx.getEvent(CampGridType.BOSS_EVENT, 1)?.bossId[0] ?? 0;
  return [...cells].map((grid, i) => {
    // True for 18, 27, 36 and so on; the first cells, nearest the start, stay plain.
    const isFind = i > 9 && i % 9 === 0;
    if (i === 64) return { grid, owner: camp, type: CampGridType.BOSS_EVENT, id: beast };
    // 3 - camp is the other side: 1 becomes 2 and 2 becomes 1. Within 76 cells this happens at
    // index 40 alone.
    const busy = i % 41 === 40 ? { flag: 3 - camp } : {};
    // The ids run from 1 to 7. Index 45 gives 1 + 45 % 7 = 4, the find that guarded looks for, so
    // changing these numbers affects that example too.
    return { grid, owner: camp, ...(isFind ? { type: CampGridType.BUILD_EVENT, id: 1 + (i % 7) } : busy) };
  });
}

/** Wednesday of a war that goes well for the red town. */
export function fill(): readonly [cell: number] {
  const receive = receiveCampaign() as Required<ReturnType<typeof receiveCampaign>>;
  const towns = { serverName: '灯塔湾', eneryServerName: '萤火林' };
  receive.s_spark_exp_actor_data_12(
    new gameProto.s_spark_exp_actor_data_12({ gameId: 1, camp: CampType.RED, score: 640, count: 35 }),
  );
  receive.s_spark_expedition_1(new gameProto.s_spark_expedition_1({ ...towns, grids: 203, eneryGrids: 187 }));
  // Red's land comes first, so the places 30 and 47 used for errands below are red cells.
  const grids = [...land(CampType.RED), ...land(CampType.BLUE)];
  const time = App.TimeManager.serverTime + 18 * MINUTE;
  // An errand counts as done when progress equals needMax: 15 of 15 gives state 1, 12 of 40 gives
  // 0. The tip variants for a finished and a running task need one of each.
  const errand = (place: number, id: number, progress: number, needMax: number) => ({
    grid: grids[place]!.grid!,
    id,
    progress,
    needMax,
    time: time + place * MINUTE,
    state: Number(progress === needMax),
  });
  const tasks = [errand(30, 1, 15, 15), errand(47, 2, 12, 40)];
  // The cells of both errands are marked before the map is sent, so that map and tasks agree.
  for (const { grid } of tasks) Object.assign(grids.find((cell) => cell.grid === grid)!, { flag: CampType.RED });
  receive.s_spark_expedition_init_2(
    new gameProto.s_spark_expedition_init_2({
      grids: grids.map((cell) => new gameProto.spark_exp_grid(cell)),
      tasks: tasks.map((task) => new gameProto.spark_exp_task(task)),
    }),
  );
  // Gives 6, 4 and 2 boxes of the first three kinds.
  for (const [i, box] of [Prop.TreaMap_1, Prop.TreaMap_2, Prop.TreaMap_3].entries())
    App.acModel?.setPropValue(box, 6 - 2 * i);
  return [-1];
}

/** Sunday. */
function rest(): readonly [cell: number] {
  const towns = { winServer: '灯塔湾', serverName1: '灯塔湾', serverName2: '萤火林' };
  // Only the player's data is sent, naming a winner and both towns but no gameId and no cells.
  receiveCampaign().s_spark_exp_actor_data_12!(
    new gameProto.s_spark_exp_actor_data_12({ ...towns, camp: CampType.RED }),
  );
  return [-1];
}

/** A cell of that week by what is special about it. */
function cellWith(is: (cell: CampaignGridVo) => boolean): readonly [cell: number] {
  // The week is filled anew before the search, so conditions see the map and tasks just sent. The
  // lowest matching index wins, and -1 means that none fits.
  fill();
  for (let index = 0; index < Grid.COUNT; index++) {
    const cell = CampaignMgr.instance.getGridData(index);
    if (cell && is(cell)) return [index];
  }
  return [-1];
}
/**
 * Ownership alone is not enough: the player must also be able to begin something there.
 */
const isOwned = (camp: CampType, kind: CampGridType) => (cell: CampaignGridVo) =>
  cell.canSearch && cell.gridData?.owner === camp && cell.gridData.type === kind;
/** A find next to one's own land, held by somebody of the other town. */
function guarded(): readonly [cell: number] {
  const [grid] = cellWith((cell) => isOwned(CampType.RED, CampGridType.BUILD_EVENT)(cell) && cell.gridData?.id === 4);
  const receive = receiveCampaign();
  const data = new gameProto.spark_exp_grid({ grid, owner: CampType.BLUE, type: CampGridType.BUILD_EVENT, id: 4 });
  // The cell was red's, so it is handed to blue with kind and id unchanged; the details of its
  // holder follow in a second message.
  receive.s_spark_expedition_grid_4!(new gameProto.s_spark_expedition_grid_4({ grid: data }));
  const holder = { aid: 5, name: '夜行人', attack: 96_200, appear: { hero_id: 3, weapon_id: strongWeapon(3) } };
  receive.s_spark_exp_grid_detail_info_10!(new gameProto.s_spark_exp_grid_detail_info_10({ grid, ...holder }));
  return [grid];
}
function treasures(points: number): undefined {
  // The position in the list is the kind: none of the first two, then 2, 7 and 3.
  [0, 0, 2, 7, 3].forEach((count, kind) => void App.acModel?.setPropValue(BOXES[kind]!, count));
  App.acModel?.setPropValue(Prop.TreaMapScore, points);
  App.acModel?.setPropValue(Prop.treasureBoxAwardIdx, 3);
}
/**
 * Returns a function, so nothing is filled until the example is actually opened. The given fields
 * come last and may replace grid or firstBuild.
 */
const found = (fields: Fields<gameProto.s_spark_exp_show_win_9>) => () => {
  const [grid] = fill();
  return [new gameProto.s_spark_exp_show_win_9({ grid, firstBuild: 1, ...fields })] as const;
};

export const examples: Examples = {
  'ui/campaign/CamRandomEventView': found({ type: CampGridType.BUILD_EVENT, buildId: 6 }),
  'ui/campaign/CamRandomEventView#beast': found({ type: CampGridType.BOSS_EVENT, bossIdx: 2 }),
  'ui/campaign/openBox/CampaignOpenBoxView': () => treasures(40),
  'ui/campaign/openBox/CampaignOpenBoxView#due': () => treasures(120),
  'ui/campaign/tipView/CampaignGridTipView': () =>
    cellWith((cell) => cell.canSearch && !cell.gridData && !CFG_SparkExpBuildEx.getMultiBuildByGrid(cell.index)),
  'ui/campaign/tipView/CampaignGridTipView#task': () =>
    cellWith(({ index }) => CampaignMgr.instance.getTaskData(index)?.taskData.state === 0),
  'ui/campaign/tipView/CampaignGridTipView#done': () =>
    cellWith(({ index }) => CampaignMgr.instance.getTaskData(index)?.taskData.state === 1),
  'ui/campaign/tipView/CampaignGridTipView#far': () => cellWith((cell) => cell.gridData?.owner === CampType.BLUE),
  'ui/campaign/tipView/CampaignBuildTipView': guarded,
  'ui/campaign/tipView/CampaignBuildTipView#own': () => cellWith(isOwned(CampType.RED, CampGridType.BUILD_EVENT)),
  'ui/campaign/tipView/CampaignBuildTipView#beast': () => {
    const cell = cellWith(isOwned(CampType.RED, CampGridType.BOSS_EVENT));
    // The rate counts ten-thousandths, so 6200 leaves the beast 62% of its health. It is sent
    // after cellWith, which has filled the map and found the cell.
    const detail = { grid: cell[0], bossHpRate: 6200 };
    receiveCampaign().s_spark_exp_grid_detail_info_10!(new gameProto.s_spark_exp_grid_detail_info_10(detail));
    return cell;
  },
  'ui/campaign/tipView/CampaignDragonTipView': () =>
    cellWith(({ index }) => CFG_SparkExpBuildEx.getMultiBuildByGrid(index)?.id === 7),
  'ui/campaign/tipView/CampaignMainTipView': () =>
    cellWith(({ index }) => CFG_SparkExpBuildEx.getMultiBuildByGrid(index)?.id === CampType.RED),
  'ui/campaign/CampaignMainView': () => {
    Object.assign(CampaignMgr.instance, { hasPlayLoginAnim: true }); // it would cover the map
    return fill();
  },
  'ui/campaign/CampaignMainView#rest': rest,
};
