import {
  CFG_SparkExpBuild,
  CFG_SparkExpDayRankAward,
  CFG_SparkExpEvent,
  CFG_SparkExpTreaLib,
  CFG_SparkExpWeekRankAward,
} from '../../autoCFG/ConfigInterface';
import { groupBy } from '../groupBy';
import { once } from '../once';

/** The kind of events that are beasts. */
const BEASTS = 3;

/** The two main cities first, by their sides, then those of the dragons. */
export class CFG_SparkExpBuildEx extends CFG_SparkExpBuild {
  private static readonly anchors = once(
    () => new Map(CFG_SparkExpBuildEx.getList().map((building) => [building.grid, building])),
  );
  private static readonly covered = once(
    () =>
      new Map(
        CFG_SparkExpBuildEx.getList().flatMap((building) => building.grids.map((cell) => [cell, building] as const)),
      ),
  );

  /** The building that is drawn on the cell. */
  static getBuildByGrid = (cell: number): CFG_SparkExpBuild | undefined => CFG_SparkExpBuildEx.anchors().get(cell);
  /** The building that covers the cell. */
  static getMultiBuildByGrid = (cell: number): CFG_SparkExpBuild | undefined => CFG_SparkExpBuildEx.covered().get(cell);
}

/** Errands, and what is found on the map. */
export class CFG_SparkExpEventEx extends CFG_SparkExpEvent {
  private static readonly bosses = once(
    () =>
      new Map(
        CFG_SparkExpEventEx.getGroup(BEASTS).flatMap((event) => event.bossId.map((boss) => [boss, event] as const)),
      ),
  );

  static getEvent(kind: number, place: number): CFG_SparkExpEvent | null {
    const missing = `星火远征事件配置不存在: ${kind}, ${place}`;
    return CFG_SparkExpEventEx.findByKeys([kind, place], [missing, missing]);
  }
  static getBossEvent = (monster: number): CFG_SparkExpEvent | undefined => CFG_SparkExpEventEx.bosses().get(monster);
}

interface Band {
  readonly range: readonly number[];
}
/** Each band rewards all places from its first to its last. */
const lastPlace = (bands: readonly Band[]): number => bands.at(-1)?.range[1] ?? 0;
const bandOf = <Row extends Band>(bands: readonly Row[], rank: number): Row | null =>
  bands.find(({ range: [first = 0, last = 0] }) => first <= rank && rank <= last) ?? null;

export class CFG_SparkExpDayRankAwardEx extends CFG_SparkExpDayRankAward {
  static getMaxRankRange = (): number => lastPlace(CFG_SparkExpDayRankAwardEx.getList());
  static getRankCfgByRank = (rank: number) => bandOf(CFG_SparkExpDayRankAwardEx.getList(), rank);
}
export class CFG_SparkExpWeekRankAwardEx extends CFG_SparkExpWeekRankAward {
  static getMaxRankRange = (): number => lastPlace(CFG_SparkExpWeekRankAwardEx.getList());
  static getRankCfgByRank = (rank: number) => bandOf(CFG_SparkExpWeekRankAwardEx.getList(), rank);
}

/** What may lie in the treasure boxes. */
export class CFG_SparkExpTreaLibEx extends CFG_SparkExpTreaLib {
  private static readonly boxes = once(() => groupBy(CFG_SparkExpTreaLibEx.getList(), ({ id }) => id));

  static getAwList = (box: number): readonly CFG_SparkExpTreaLib[] | undefined =>
    CFG_SparkExpTreaLibEx.boxes().get(box);
}
