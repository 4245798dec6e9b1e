import type { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_SparkExpTreaScore } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_SparkExpBuildEx } from '../../../../config/newCfg/world/campaign';
import { ViewId } from '../../../../config/ViewConst';
import { stage } from '../../../../engine/node/Stage';
import { ownNumber } from '../../../../manager/ownNumber';
import { CampaignGridVo, CampGridType, CampType } from './CampaignGridVo';
import { CampaignMapHelper as Grid } from './CampaignMapHelper';
import type { CampaignBuildBossVo, CampaignRankVo, CampaignServerInfoVo, CampaignSettlementVo } from './records';

/** An urgent task of the campaign. */
export interface CampaignTask {
  /** Its cell of the map. */
  readonly index: number;
  /** Its state is 1 when it is done, and the reward waits. Its end is in the server's seconds. */
  readonly taskData: Readonly<gameProto.spark_exp_task>;
}
/** Something waits to be fetched. */
const DUE = 1;
export const BOXES: readonly Prop[] = [Prop.TreaMap_1, Prop.TreaMap_2, Prop.TreaMap_3, Prop.TreaMap_4, Prop.TreaMap_5];

const NO_DUEL = { attack: 0, lastTime: 0 };
const NO_BOSS = { bossIdx: 0, serverName: '' };
const NO_DRAGON = { buildId: 0, serverName: '', killName: '' };

const isOpen = (): boolean => CFGFunction.canOpen(FuncId.Spark, false);

/** What the server has told of the war of the two towns. */
export class CampaignMgr {
  static readonly instance = new CampaignMgr();

  showSparkScore = false;
  /** 0 while no war runs for the player. */
  gameId = 0;
  myScore = 0;
  /** Energy that is left of today's; below 0 if the day has been shortened. */
  myPower = 0;
  camp: CampType = CampType.DEFAULT;
  winServerName = '';
  nextServerName1 = '';
  nextServerName2 = '';
  settlementData: CampaignSettlementVo | null = null;
  dailyRankData: CampaignRankVo | null = null;
  weekRankData: CampaignRankVo | null = null;
  /** Where the player begins a fight; -1 for nowhere. */
  curGrid = -1;

  enterFubenVo = NO_DUEL;
  enterBossVo = NO_BOSS;
  enterDragonVo = NO_DRAGON;

  private hasPlayLoginAnim = false;
  private readonly servers = new Map<number, CampaignServerInfoVo>();
  private readonly tasks = new Map<number, CampaignTask>();
  private cells: (CampaignGridVo | undefined)[] = [];
  /** The cells of each owner, in the order in which they became his. */
  private readonly held = [new Set<number>(), new Set<number>(), new Set<number>()] as const;

  // Tasks

  addTaskData(task: CampaignTask): void {
    this.tasks.set(task.index, task);
  }
  removeTaskData(cell: number): void {
    this.tasks.delete(cell);
  }
  clearTaskData(): void {
    this.tasks.clear();
  }
  getTaskData(cell: number): CampaignTask | undefined {
    return this.tasks.get(cell);
  }
  /** Those that are done come first. */
  getTaskDataList = (): readonly CampaignTask[] => {
    const isDone = ({ taskData }: CampaignTask): number => Number(taskData.state === DUE);
    return [...this.tasks.values()].sort((a, b) => isDone(b) - isDone(a) || a.index - b.index);
  };

  // Cells

  /** An empty map. */
  initGridData(): void {
    for (const cells of this.held) cells.clear();
    this.cells = Array.from({ length: Grid.COUNT }, (_, cell) => new CampaignGridVo(cell));
  }
  getGridData(cell: number): CampaignGridVo | undefined {
    return this.cells[cell];
  }
  /** For cells that the server names; it may name one before it has told of the whole map. Null beside the map. */
  needGridData(cell: number): CampaignGridVo | null {
    if (!(cell >= 0 && cell < Grid.COUNT)) return null;
    this.cells[cell] ??= new CampaignGridVo(cell);
    return this.cells[cell];
  }
  /** The cell belongs to whom the server says, and to nobody else. What is known of it otherwise stays. */
  setGridData(data: gameProto.spark_exp_grid): void {
    const cell = this.needGridData(data.grid);
    if (!cell) return;
    for (const cells of this.held) cells.delete(data.grid);
    cell.gridData = data;
    this.held[data.owner]?.add(data.grid);
  }

  /** The reach grows from a cell: one's own and all beside it, and whatever the others hold. */
  private reachFrom(cell: CampaignGridVo): void {
    const owner = cell.gridData?.owner ?? CampType.DEFAULT;
    if (!owner) return;
    cell.active = true;
    if (owner !== this.camp) return;
    cell.canSearch = !cell.gridData!.flag;
    for (const index of Grid.getNeighborList(cell.index)) {
      const beside = this.cells[index];
      if (!beside) continue;
      beside.active = true;
      beside.canSearch = !beside.gridData?.flag;
    }
  }
  /** Anew from every cell. */
  updateActiveGrids(): void {
    for (const cell of this.cells) if (cell) cell.active = cell.canSearch = false;
    for (const cell of this.cells) if (cell) this.reachFrom(cell);
  }

  /** Those with something on them first, beasts before all. */
  getMyBuildList(): readonly CampaignGridVo[] {
    const kindOf = ({ gridData }: CampaignGridVo): number => gridData?.type ?? 0;
    return [...(this.held[this.camp] ?? [])].map((cell) => this.cells[cell]!).sort((a, b) => kindOf(b) - kindOf(a));
  }
  /** What brings a side something each day: finds, then buildings by the cell on which they are drawn. */
  getIncomeBuildList(camp: number): readonly CampaignGridVo[] {
    const isHeld = (cell: CampaignGridVo | undefined): cell is CampaignGridVo => cell?.gridData?.owner === camp;
    const finds = this.cells.filter(isHeld).filter(({ gridData }) => gridData!.type >= CampGridType.BUILD_EVENT);
    return [...finds, ...CFG_SparkExpBuildEx.getList().map(({ grid }) => this.cells[grid])].filter(isHeld);
  }

  /** The plain cell nearest to the player's main city that his side can still win, -1 without one. */
  getEmptyGrid = (): number => {
    const home = CFG_SparkExpBuildEx.getOrNull(this.camp);
    if (!home) return -1;
    const queue = new Set([home.grid]);
    for (const cell of queue) {
      const free = this.getNeighborEmptyGrid(cell);
      if (free >= 0) return free;
      for (const beside of Grid.getNeighborList(cell)) if (this.cells[beside]?.canSearch) queue.add(beside);
    }
    return -1;
  };
  getNeighborEmptyGrid(cell: number): number {
    const isFree = (index: number): boolean => {
      const { canSearch, gridData } = this.cells[index] ?? {};
      const isPlain = !gridData?.type && !CFG_SparkExpBuildEx.getMultiBuildByGrid(index);
      return !!canSearch && isPlain && gridData?.owner !== this.camp;
    };
    return Grid.getNeighborList(cell).find(isFree) ?? -1;
  }

  /** The copy of a player that holds the cell of the fight. */
  getGuardian = () => {
    const { name = '', acModel, attack = '0' } = this.cells[this.curGrid] ?? {};
    return name && acModel ? { name, acModel, attack: Number(attack) } : null;
  };

  // Cities of the dragons

  addBuildBossData(boss: CampaignBuildBossVo): void {
    for (const index of boss.cfg?.grids ?? []) {
      const cell = this.cells[index];
      if (cell) cell.buildBossData = boss;
    }
  }
  getBuildBossData(building: number): CampaignBuildBossVo | null {
    const cells = CFG_SparkExpBuildEx.getOrNull(building)?.grids ?? [];
    return cells.map((cell) => this.cells[cell]?.buildBossData).find(Boolean) ?? null;
  }

  // The two towns

  addServerInfo(info: CampaignServerInfoVo): void {
    this.servers.set(info.camp, info);
  }
  getServerInfo(camp: number): CampaignServerInfoVo | undefined {
    return this.servers.get(camp);
  }
  getMyServerInfo(): CampaignServerInfoVo | undefined {
    return this.servers.get(this.camp);
  }
  getEnemyServerInfo(): CampaignServerInfoVo | undefined {
    return this.servers.get(this.camp === CampType.RED ? CampType.BLUE : CampType.RED);
  }
  getTotalGridCount(): number {
    return [CampType.RED, CampType.BLUE].reduce((sum, camp) => sum + (this.servers.get(camp)?.gridCount ?? 0), 0);
  }

  /** The two towns face to face: once, until the game is started anew. */
  playLoginAnim(): void {
    if (this.gameId <= 0 || this.hasPlayLoginAnim) return;
    this.hasPlayLoginAnim = stage.isShownOnce = true;
    App.ViewManager.show(ViewId.CAMPAIGN_FIGHT_READY_VIEW);
  }

  // What waits for the player

  getBoxCount(): number {
    return BOXES.reduce((sum, box) => sum + Math.max(0, ownNumber(box)), 0);
  }
  checkStrengthRed(): boolean {
    return (
      isOpen() && this.gameId > 0 && (ownNumber(Prop.sparkExpeditionEnergy) > 0 || ownNumber(Prop.Spark_Energy) > 0)
    );
  }
  /** A box to open, or the next reward for treasure points. */
  checkBoxRed(): boolean {
    if (!isOpen() || !App.acModel) return false;
    const next = CFG_SparkExpTreaScore.getOrNull(ownNumber(Prop.treasureBoxAwardIdx) + 1);
    return this.getBoxCount() > 0 || (!!next && ownNumber(Prop.TreaMapScore) >= (next.consumes[0]?.count ?? 0));
  }
  checkDailySettlementRed(): boolean {
    return isOpen() && this.settlementData?.state === DUE;
  }
  checkTaskRed(): boolean {
    return isOpen() && [...this.tasks.values()].some(({ taskData }) => taskData.state === DUE);
  }

  /** The map stays until the server tells of another one. */
  clear(): void {
    this.dailyRankData = this.weekRankData = null;
    this.gameId = this.myScore = 0;
    this.camp = CampType.DEFAULT;
    this.winServerName = this.nextServerName1 = this.nextServerName2 = '';
    this.showSparkScore = false;
    this.enterFubenVo = NO_DUEL;
    this.enterBossVo = NO_BOSS;
    this.enterDragonVo = NO_DRAGON;
  }
}
