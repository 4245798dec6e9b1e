import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_SparkExpBuildEx } from '../../../../config/newCfg/world/campaign';
import { ViewId } from '../../../../config/ViewConst';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { listen, type Touch } from '../../../../engine/touch/listen';
import { placeIn } from '../../../../engine/touch/Touches';
import { BComponent } from '../../../component/base/BComponent';
import { CampGridType, CampType } from '../model/CampaignGridVo';
import { CampaignMapHelper as Grid } from '../model/CampaignMapHelper';
import { CampaignMgr } from '../model/CampaignMgr';
import { siteAt } from '../model/sites';
import { CamMapGrid } from './CamMapGrid';
import type { CellNumbers } from './CellNumbers';
import type { HexLayer } from './HexLayer';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.CAMPAIGN_BUILD_TIP_VIEW]: readonly [cell: number];
    [ViewId.CAMPAIGN_MAIN_TIP_VIEW]: readonly [cell: number];
    [ViewId.CAMPAIGN_DRAGON_TIP_VIEW]: readonly [cell: number];
  }
}

const campaign = CampaignMgr.instance;
/** Pictures of the layers, by their numbers. */
enum Ground {
  Fog,
  Land,
}
enum Held {
  Neutral,
}
const NOTHING = -1;

/** The map is drawn anew after it has moved so far. So much more of it is there on each side, and a cell for what is large. */
const STEP = 2 * Grid.GRID_WIDTH;
const MARGIN = STEP + Grid.GRID_WIDTH;

const ABOVE_MIDDLE = 50;
const MOVE_SECONDS = 0.3;
const PAUSE_MS = 400;
const TAP_DISTANCE = 10;
const DONE = 1;
/** Their numbers never change: once the map moves, all of them are written. */
const EVERY_CELL = Array.from({ length: Grid.COUNT }, (_, cell) => cell);

/** The map of the war. It has only the cells that can be seen, and those close by. */
export class CampaignMapView extends BComponent {
  scroll!: ScrollView;
  map!: Node;
  /** Fog and land, in the order of `Ground`. */
  ground!: HexLayer;
  /** Nobody's city, the red side's cells, the blue side's. */
  held!: HexLayer;
  numbers!: CellNumbers;
  things!: Node;
  thing!: Prefab;
  /** For the guide, which looks for an empty cell by its name. */
  emptyCell!: Node;

  private readonly shown = new Map<number, CamMapGrid>();
  /** Out of sight, by the cells that they still show: a map is dragged to and fro. */
  private readonly hidden = new Map<number, CamMapGrid>();
  private readonly spare: CamMapGrid[] = [];
  private drawn: ReadonlySet<number> = new Set();
  /** What lay in the middle when it was last drawn. */
  private seen: Point = { x: 0, y: 0 };
  private wanted = -1;
  private movedAt = 0;

  protected override onLoad(): void {
    const { scroll, map } = this;
    scroll.content.view.isRenderGroup = true; // moving it then costs one matrix
    scroll.node.on('scrolling', this.look, this);
    scroll.node.on('resized', this.onResized, this);
    listen(map, 'end', this.onTap, { target: this });
    this.listen(GameEvent.CAMPAIGN_MAP_POSITION, this.moveToIndex);
    this.redrawOn(['CAMPAIGN_GRID_CHANGE', 'CAMPAIGN_TASK_CHANGE'], this.draw);
  }
  protected override start(): void {
    if (this.wanted < 0) this.wanted = CFG_SparkExpBuildEx.getOrNull(campaign.camp)?.grid ?? -1;
    this.center(this.wanted);
    this.draw();
  }
  /** Another window: the same cell stays in its middle. */
  private onResized(): void {
    if (!this._isStart) return;
    this.center(Grid.cellAt(this.middle));
    this.draw();
  }

  // Moving

  /** Brings a cell near the middle. Before the map is there, the last one that was asked for counts. */
  moveToIndex(cell: number, animated = true): void {
    if (!this._isStart) {
      this.wanted = cell;
      return;
    }
    if (Date.now() - this.movedAt < PAUSE_MS) return;
    this.movedAt = Date.now();
    this.center(cell, animated ? MOVE_SECONDS : 0);
  }
  private center(cell: number, seconds = 0): void {
    if (cell < 0) return;
    const { scroll, map } = this;
    const { x, y } = Grid.getPos(cell);
    const { offset, content } = scroll;
    const home = { x: content.x - offset.x, y: content.y - offset.y };
    scroll.scrollTo({ x: -x - map.x - home.x, y: ABOVE_MIDDLE - y - map.y - home.y }, seconds);
  }
  /** What lies in the middle of the window, in pixels of the map. */
  private get middle(): Point {
    const { map, scroll } = this;
    return { x: -scroll.content.x - map.x, y: -scroll.content.y - map.y };
  }

  // Drawing

  private look(): void {
    if (!this.drawn.size) return; // it is still finding its place
    const { middle, seen } = this;
    if (Math.max(Math.abs(middle.x - seen.x), Math.abs(middle.y - seen.y)) >= STEP) this.drawCells(false);
  }

  /** Something has changed on it. */
  private draw(): void {
    this.drawCells(true);
    const empty = campaign.getEmptyGrid();
    this.emptyCell.active = empty >= 0;
    if (empty < 0) return;
    const { x, y } = Grid.getPos(empty);
    this.emptyCell.name = `cam_grid_node_${empty}`;
    this.emptyCell.setPosition(x, y);
  }
  private drawCells(hasChanged: boolean): void {
    this.seen = this.middle;
    const { width, height } = this.scroll.node;
    const cells = Grid.cellsIn(this.seen, width + 2 * MARGIN, height + 2 * MARGIN);
    this.ground.show(cells, (cell) => (campaign.getGridData(cell)?.active ? Ground.Land : Ground.Fog));
    this.held.show(cells, (cell) => {
      const owner = campaign.getGridData(cell)?.gridData?.owner;
      return owner || (CFG_SparkExpBuildEx.getMultiBuildByGrid(cell) ? Held.Neutral : NOTHING);
    });
    this.numbers.show(hasChanged ? cells : EVERY_CELL);
    this.placeThings(cells, hasChanged);
  }

  private placeThings(cells: readonly number[], hasChanged: boolean): void {
    const inSight = new Set(cells);
    for (const cell of this.shown.keys()) if (!inSight.has(cell)) this.clear(cell);
    const known = hasChanged ? new Set() : this.drawn;
    this.drawn = inSight;
    if (hasChanged) {
      this.spare.push(...this.hidden.values());
      this.hidden.clear();
    }
    for (const index of cells) {
      if (known.has(index) || this.bringBack(index)) continue;
      const site = siteAt(index);
      const flag = campaign.getGridData(index)?.gridData?.flag ?? 0;
      const isDone = campaign.getTaskData(index)?.taskData.state === DONE;
      if (site || flag || isDone) this.thingAt(index).show(site, flag, isDone);
      else this.clear(index, this.spare);
    }
  }
  private thingAt(cell: number): CamMapGrid {
    const known = this.shown.get(cell);
    if (known) return known;
    const thing = this.takeSpare() ?? this.things.addChild(instantiate(this.thing)).getComponent(CamMapGrid)!;
    const { x, y } = Grid.getPos(cell);
    thing.node.opacity = 255;
    thing.node.setPosition(x, y);
    this.shown.set(cell, thing);
    return thing;
  }
  private takeSpare(): CamMapGrid | undefined {
    const [oldest] = this.hidden;
    if (this.spare.length || !oldest) return this.spare.pop();
    this.hidden.delete(oldest[0]);
    return oldest[1];
  }
  private bringBack(cell: number): boolean {
    const thing = this.hidden.get(cell);
    if (!thing) return false;
    this.hidden.delete(cell);
    thing.node.opacity = 255;
    this.shown.set(cell, thing);
    return true;
  }
  private clear(cell: number, spare?: CamMapGrid[]): void {
    const thing = this.shown.get(cell);
    if (!thing) return;
    thing.node.opacity = 0; // what fades keeps its place in the batch
    this.shown.delete(cell);
    if (spare) spare.push(thing);
    else this.hidden.set(cell, thing);
  }

  // Taps

  private onTap(touch: Touch): void {
    const isDrag = Math.hypot(touch.x - touch.startX, touch.y - touch.startY) >= TAP_DISTANCE;
    const index = isDrag ? -1 : Grid.cellAt(placeIn(this.map, touch));
    const cell = campaign.getGridData(index);
    if (!cell) return;
    const { type = CampGridType.DEFAULT, flag = 0 } = cell.gridData ?? {};
    const city = CFG_SparkExpBuildEx.getMultiBuildByGrid(index);
    const { ViewManager } = App;
    if (city) {
      const isMain = city.id <= CampType.BLUE;
      ViewManager.show(isMain ? ViewId.CAMPAIGN_MAIN_TIP_VIEW : ViewId.CAMPAIGN_DRAGON_TIP_VIEW, [index]);
    } else if (type >= CampGridType.BUILD_EVENT) ViewManager.show(ViewId.CAMPAIGN_BUILD_TIP_VIEW, [index]);
    else if (flag && !campaign.getTaskData(index)) App.showTip('其他人正在占领');
    else ViewManager.show(ViewId.CAMPAIGN_GRID_TIP_VIEW, [index]);
  }
}
