import { GameEvent } from '../../../../config/GameEvent';
import { Node } from '../../../../engine/node/Node';
import { fromWorld, type Point, toWorld } from '../../../../engine/node/space';
import { windowSize } from '../../../../engine/node/windowSize';
import type { Markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import { GuideMgr } from '../../guide/model/GuideMgr';
import type { BoxBagItemVo } from '../model/BoxBagItemVo';
import { BoxBagMgr } from '../model/BoxBagMgr';
import { type Drop, letGo, type Merged, planDrop } from '../model/drop';
import { BagType, covers, edgeOf, type GridPos, someCell } from '../model/grid';
import { isWeapon, strengthens } from '../model/loot';
import { BoxBagGridCell } from './cell/BoxBagGridCell';

const SIZE = BoxBagMgr.gridSize;
/** Seconds in which a thing of a chest is uncovered, one after the other. */
const APPEAR_STEP = 0.4;
const MERGED = 128;
/** Seconds after which a thing has given what it brings. */
const GONE_AFTER = 0.3;
const LASTING_STAR = 128;
const SHOWN = 255;
const bags = BoxBagMgr.instance;

type MarkKind = 'fits' | 'clashes' | 'star' | 'noStar';

/** One of the three bags, from its lower left corner: its cells, what lies in it, and what would come of a drop. */
export class BoxBagGridCom extends BComponent {
  gridCellPrefab!: Prefab;
  /** An open cell. Where others will open, nothing lies. */
  openPrefab!: Prefab;
  /** Mark the cells on which a thing would lie. */
  useablePrefab!: Prefab;
  unablePrefab!: Prefab;
  /** Mark what a thing strengthens, and what it would. */
  starPrefab!: Prefab;
  noStarPrefab!: Prefab;
  bagType = BagType.TEMP;
  private readonly ground = new Node('ground');
  private readonly things = new Node('things');
  /** Over the things. */
  private readonly signs = new Node('signs');
  private board: unknown = null;
  private readonly cells = new Map<string, BoxBagGridCell>();
  /** What lies in the chest is known: nothing is uncovered there any more. */
  hasAppeared = false;
  /** Things of the chest are still being uncovered. */
  isAppearing = false;

  /** Kept for the next time, by their kinds. */
  private readonly marks: Record<MarkKind, Node[]> = { fits: [], clashes: [], star: [], noStar: [] };
  private readonly used: Record<MarkKind, number> = { fits: 0, clashes: 0, star: 0, noStar: 0 };
  private readonly lasting: Node[] = [];
  private merged: BoxBagGridCell | null = null;
  /** What the marks show: a finger that moves within a cell changes nothing. */
  private preview = '';
  private drop: Drop = { kind: 'refused' };

  protected override onLoad(): void {
    for (const layer of [this.ground, this.things, this.signs]) this.node.addChild(layer);
    this.listen(GameEvent.ABYSS_ITEM_COMBINE_SUCCESS, (item) => {
      if (item) this.scheduleOnce(() => this.cells.get(item.id)?.playCombineEffect(), 0.1);
    });
    this.drawGround();
  }
  protected override onDestroy(): void {
    // One of them may hang on a finger, far from here.
    for (const { node } of this.cells.values()) node.destroy();
  }

  /** Its cells, if others have opened since. */
  private drawGround(): void {
    const board = bags.getBoard(this.bagType);
    if (board === this.board) return;
    this.board = board;
    this.ground.destroyChildren();
    Object.assign(this.node, { width: board.cols * SIZE, height: board.rows * SIZE });
    for (let row = 0; row < board.rows; row++)
      for (let col = 0; col < board.cols; col++) {
        if (!board.isOpen(row, col)) continue;
        const cell = this.ground.addChild(instantiate(this.openPrefab));
        cell.name = `${this.bagType}_GridEnable_${board.rows - 1 - row}_${col}`;
        cell.setPosition((col + 0.5) * SIZE, (row + 0.5) * SIZE);
      }
  }

  /** `appears`: what lies in a chest is covered at first. */
  setBagItems(items: readonly BoxBagItemVo[], isSettled: boolean, appears = false): void {
    this.drawGround();
    this.clearPlacePreview();
    const there = new Map(items.map((item) => [item.id, item]));
    for (const [key, { node }] of this.cells) {
      if (there.has(key)) continue;
      this.cells.delete(key);
      node.destroy();
    }
    const fresh: BoxBagGridCell[] = [];
    for (const item of items) {
      const { at } = item;
      if (!at) continue;
      let cell = this.cells.get(item.id);
      if (!cell) {
        cell = this.things.addChild(instantiate(this.gridCellPrefab)).getComponent(BoxBagGridCell)!;
        this.cells.set(item.id, cell);
        fresh.push(cell);
      }
      cell.node.name = `${this.bagType}_BoxBagGridCell_${bags.getBoard(this.bagType).rows - 1 - at.row}_${at.col}`;
      cell.setItemData(item, this.things, at, isSettled);
    }
    if (appears && fresh.length && !this.hasAppeared) this.playAppear(fresh);
    this.showLastingStars(items);
  }
  private playAppear(cells: readonly BoxBagGridCell[]): void {
    this.hasAppeared = true;
    this.isAppearing = true;
    this.scheduleOnce(() => {
      this.isAppearing = false;
    }, cells.length * APPEAR_STEP);
    cells
      .map((cell) => ({ cell, corner: this.cornerOf(cell.getItemData()!, cell.getItemData()!.at!) }))
      .sort(({ corner: a }, { corner: b }) => Math.round(b.y - a.y) || a.x - b.x)
      .forEach(({ cell }, i) => {
        cell.appear(i * APPEAR_STEP, APPEAR_STEP);
      });
  }

  /** What everything brings flies to where it's counted. The things themselves are gone then. */
  playFlyItems(): void {
    const cells = [...this.cells.values()];
    for (const cell of cells) {
      const { row } = cell.getItemData()!;
      const [reward] = row ? bags.getCollectionStar(row) : [];
      const goal = { x: windowSize.width / 2, y: 0 };
      if (reward) GlobalFunc.createFlyItemAni([reward], toWorld(cell.node, cell.getCenterPos()), goal);
    }
    this.scheduleOnce(() => {
      for (const { node } of cells) node.opacity = 0;
      for (const star of this.lasting.splice(0)) star.destroy();
    }, GONE_AFTER);
  }

  findCellByItem({ id }: BoxBagItemVo): BoxBagGridCell | null {
    return this.cells.get(id) ?? null;
  }
  /** The cell that was dragged stays the same one: a new one would need a moment for its pictures. */
  takeOver(cell: BoxBagGridCell, item: BoxBagItemVo): void {
    this.cells.set(item.id, cell);
    if (item.at) cell.setItemData(item, this.things, item.at, false);
  }
  giveAway({ id }: BoxBagItemVo): void {
    this.cells.delete(id);
  }

  // What a drop would do

  /** The cell whose corner is nearest. */
  gridPosAt(point: Point): GridPos {
    const { x, y } = fromWorld(this.node, point);
    return { row: Math.round(y / SIZE), col: Math.round(x / SIZE) };
  }

  /** A guide may want it at a certain place. */
  private plan(item: BoxBagItemVo, at: GridPos): Drop {
    const { drag } = GuideMgr.instance;
    const isGuided = drag.isTaking || drag.isLaying;
    if (isGuided && !drag.isAligned(this.cornerOf(item, at))) return { kind: 'refused' };
    return planDrop(bags, item, this.bagType, at);
  }
  /** The upper left one of its leftmost cell, in the world. */
  private cornerOf({ shape }: BoxBagItemVo, { row, col }: GridPos): Point {
    const { column, top } = edgeOf(shape, 'left');
    return toWorld(this.node, { x: (col + column) * SIZE, y: (row + shape.length - top) * SIZE });
  }

  /** Of a thing with its lower left corner there, in the world. */
  showPlacePreview(item: BoxBagItemVo, point: Point): void {
    const at = this.gridPosAt(point);
    const preview = `${item.id} ${at.row} ${at.col}`;
    if (preview === this.preview) return;
    this.preview = preview;
    this.drop = this.plan(item, at);
    const kind = this.drop.kind === 'refused' ? 'clashes' : 'fits';
    const board = bags.getBoard(this.bagType);
    this.showStars(item, at);
    someCell(item.shape, at.row, at.col, (row, col) => {
      if (board.isOpen(row, col)) this.mark(kind, row, col);
      return false;
    });
    this.endMarks();
    if (this.drop.kind !== 'place' && this.drop.merged) this.showMerged(this.drop.merged);
    else if (this.merged) this.merged.node.opacity = 0;
  }
  private showMerged({ id, quality, at }: Merged): void {
    this.merged ??= this.signs.addChild(instantiate(this.gridCellPrefab)).getComponent(BoxBagGridCell)!;
    const { node } = this.merged;
    node.active = true;
    node.opacity = MERGED;
    node.setPosition(at.col * SIZE, at.row * SIZE);
    this.merged.setPreviewData(id, quality, this.bagType);
  }
  clearPlacePreview(): void {
    if (!this.preview) return;
    this.preview = '';
    this.endMarks();
    if (this.merged) this.merged.node.active = false;
  }

  private mark(kind: MarkKind, row: number, col: number): void {
    const prefabs = {
      fits: this.useablePrefab,
      clashes: this.unablePrefab,
      star: this.starPrefab,
      noStar: this.noStarPrefab,
    };
    const node = (this.marks[kind][this.used[kind]++] ??= this.signs.addChild(instantiate(prefabs[kind])));
    node.opacity = SHOWN;
    node.setPosition((col + 0.5) * SIZE, (row + 0.5) * SIZE);
  }
  /** Those that weren't needed this time fade. Switching them off would have the whole screen put together anew. */
  private endMarks(): void {
    for (const kind of Object.keys(this.marks) as MarkKind[]) {
      for (const node of this.marks[kind].slice(this.used[kind])) node.opacity = 0;
      this.used[kind] = 0;
    }
  }

  /** True if it lies there now. */
  handleItemPlacement(item: BoxBagItemVo, point: Point): boolean {
    const at = this.gridPosAt(point);
    const drop = this.plan(item, at);
    this.clearPlacePreview();
    this.drop = drop;
    return letGo(bags, item, this.bagType, at, drop);
  }
  /** Why the last drop was refused. */
  get refusal(): Markup | null {
    return this.drop.kind === 'refused' ? (this.drop.why ?? null) : null;
  }

  // What strengthens its neighbours

  private eachNeighbour(item: BoxBagItemVo, { row, col }: GridPos, visit: (row: number, col: number) => void): void {
    const seen = new Set<number>();
    const board = bags.getBoard(this.bagType);
    someCell(item.shape, row, col, (r, c) => {
      for (let y = r - 1; y <= r + 1; y++)
        for (let x = c - 1; x <= c + 1; x++) {
          const number = board.numberOf(y, x);
          if ((y === r && x === c) || seen.has(number) || !board.isOpen(y, x)) continue;
          seen.add(number);
          visit(y, x);
        }
      return false;
    });
  }
  private isStrengthened({ row: thing }: BoxBagItemVo, row: number, col: number): boolean {
    const effect = thing!.getEffectWeaponType();
    return bags
      .getBagItems(this.bagType)
      .some((other) => isWeapon(other) && strengthens(effect, other.weapon) && covers(other, row, col));
  }
  private showStars(item: BoxBagItemVo, at: GridPos): void {
    if (this.bagType !== BagType.FIGHT || (item.row?.getEffectWeaponType() ?? -1) < 0) return;
    const holds = item.row!.isEffective();
    this.eachNeighbour(item, at, (row, col) => {
      this.mark(holds && this.isStrengthened(item, row, col) ? 'star' : 'noStar', row, col);
    });
  }
  private showLastingStars(items: readonly BoxBagItemVo[]): void {
    for (const star of this.lasting.splice(0)) star.destroy();
    if (this.bagType !== BagType.FIGHT) return;
    for (const item of items) {
      if (!item.at || (item.row?.getEffectWeaponType() ?? -1) < 0 || !item.row!.isEffective()) continue;
      this.eachNeighbour(item, item.at, (row, col) => {
        if (!this.isStrengthened(item, row, col)) return;
        const star = this.signs.addChild(instantiate(this.starPrefab));
        star.setPosition((col + 0.5) * SIZE, (row + 0.5) * SIZE);
        star.opacity = LASTING_STAR;
        this.lasting.push(star);
      });
    }
  }
}
