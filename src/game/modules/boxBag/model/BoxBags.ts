import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { CFG_AbyssBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_AbyssGridUnlockEx } from '../../../../config/newCfg/abyss/CFG_AbyssGridUnlockEx';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { GridShape } from '../../../../config/struct/cells';
import { ownNumber } from '../../../../manager/ownNumber';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import { BoxBagItemVo } from './BoxBagItemVo';
import {
  BagType,
  Board,
  findPlace,
  fitsIntoChest,
  type GridPos,
  isFree,
  isOn,
  isOnBoard,
  layAll,
  toLocal,
  toServer,
  WIDTHS,
} from './grid';
import { isWeapon, merge } from './loot';

const { TEMP, FIGHT, SAFE } = BagType;
const ALL = [TEMP, FIGHT, SAFE] as const;
const NO_BOX = -1;
const NO_HAND = -1;

type Move = NonNullable<PushesOf<100>['s_abyss_item_move_4']['items'][number]['items']>;

interface Drag {
  readonly isDragging: boolean;
  readonly item: BoxBagItemVo | null;
  readonly fromBag: BagType | null;
}
const RESTING: Drag = { isDragging: false, item: null, fromBag: null };

/**
 * The three bags of abyss and realm, and what may lie where. Things move by a finger (`drop`), all at once
 * (`autoTempBagToFightAndSafeBag`), and as the server says (`obey`): it decides, and its word replaces what is here.
 */
export abstract class BoxBags {
  static readonly gridSize = 62;
  readonly gridSize = BoxBags.gridSize;
  /** An advertisement plays, and nothing can be lifted. */
  static isAd = false;

  /** The chest that is shown, from 1; 0 for the bags alone. */
  curBoxIdx = NO_BOX;
  protected readonly bagItems: Readonly<Record<BagType, BoxBagItemVo[]>> = { [TEMP]: [], [FIGHT]: [], [SAFE]: [] };
  private readonly weapons = new Map<number, BoxBagItemVo | null>();
  private drag = RESTING;
  private readonly boards = new Map<BagType, { readonly cells: readonly unknown[]; readonly board: Board }>();

  // What is there

  /** Of a chest, if one is named. */
  getBagItems(bag: BagType, box = NO_BOX): readonly BoxBagItemVo[] {
    const items = this.bagItems[bag];
    return bag === TEMP && box > NO_BOX ? items.filter(({ idx }) => idx === box) : items;
  }
  getItem(key: string): BoxBagItemVo | null {
    for (const bag of ALL) for (const item of this.bagItems[bag]) if (item.id === key) return item;
    return null;
  }
  clearBagItems(bag: BagType): void {
    this.bagItems[bag].length = 0;
  }

  getBoard(bag: BagType): Board {
    if (bag === TEMP) return Board.TEMP;
    const cells = CFG_AbyssGridUnlockEx.getUnlockBagList(bag);
    let known = this.boards.get(bag);
    if (known?.cells !== cells) {
      const numbers = cells.map(({ idx }) => idx);
      this.boards.set(bag, (known = { cells, board: Board.of(numbers, WIDTHS[bag]) }));
    }
    return known.board;
  }
  getLockGridNum(bag: BagType): number {
    return CFG_AbyssGridUnlockEx.getLockBagList(bag).length;
  }
  /** Nobody tells of cells that change with the hero, or while the connection is lost. */
  measure(): void {
    CFG_AbyssGridUnlockEx.forget();
    for (const bag of [FIGHT, SAFE]) if (this.bagItems[bag].length) this.resetPos(bag);
  }
  /** A bag has grown: all rows count from its bottom. */
  resetPos(bag: BagType): void {
    const board = this.getBoard(bag);
    for (const item of this.bagItems[bag]) item.resetPos(board);
  }

  // In and out

  /** False if it lies there already. */
  addItemToBag(bag: BagType, item: BoxBagItemVo, isShown = true): boolean {
    if (this.bagItems[bag].some(({ id }) => id === item.id)) return false;
    item.bagType = bag;
    if (bag !== FIGHT) item.takeIndex = 0;
    else if (isWeapon(item) && !item.takeIndex) item.takeIndex = Math.max(0, this.findEmptyWeaponPos());
    this.bagItems[bag].push(item);
    this.findPlaces(bag, item.idx);
    this.arm();
    if (isShown) this.tell();
    return true;
  }
  removeItemFromBag(bag: BagType, key: string): boolean {
    const items = this.bagItems[bag];
    const place = items.findIndex(({ id }) => id === key);
    if (place < 0) return false;
    items.splice(place, 1);
    this.arm();
    this.tell();
    return true;
  }

  /** What lies there goes back into the chest. False if that has no room for it, or if the thing isn't there. */
  moveItem(from: BagType, to: BagType, key: string, at: GridPos | null = null): boolean {
    const item = this.bagItems[from].find(({ id }) => id === key);
    if (!item || (at && to !== TEMP && !this.canPutBack(this.getConflictingItems(item, at, to)))) return false;
    this.lay(item, to, at, this.curBoxIdx);
    return true;
  }
  private lay(item: BoxBagItemVo, to: BagType, at: GridPos | null, box: number): void {
    this.removeItemFromBag(item.bagType, item.id);
    const under = at ? this.getConflictingItems(item, at, to, box) : [];
    // A chest has room for everything: there, the newcomer gives way.
    const isTaken = to === TEMP && under.length > 0;
    if (!isTaken) for (const other of under) this.putBack(other, box);
    item.idx = Math.max(0, box);
    item.setGridPos(isTaken ? null : at, this.getBoard(to));
    this.addItemToBag(to, item);
  }
  /** Without an open chest they would be lost. */
  canPutBack(items: readonly BoxBagItemVo[]): boolean {
    return !items.length || (this.curBoxIdx > 0 && fitsIntoChest(items));
  }
  /** Into the chest that is open. */
  putBack(item: BoxBagItemVo, box = this.curBoxIdx): void {
    this.removeItemFromBag(item.bagType, item.id);
    item.setGridPos(null, Board.TEMP);
    item.idx = Math.max(0, box);
    this.addItemToBag(TEMP, item);
  }

  /** All bags as the server knows them. */
  setBags({ caches, fights, safes }: PushesOf<100>['s_abyss_init_bag_1']): void {
    for (const bag of ALL) this.bagItems[bag].length = 0;
    this.arm();
    for (const item of caches) this.addItemToBag(TEMP, BoxBagItemVo.from(item, TEMP), false);
    for (const [bag, grids] of [
      [FIGHT, fights],
      [SAFE, safes],
    ] as const)
      for (const { item, x, y } of grids) {
        if (!item) continue;
        const thing = BoxBagItemVo.from(item, bag);
        const board = this.getBoard(bag);
        thing.setGridPos(toLocal(thing.shape, { x, y }, board.rows), board);
        this.addItemToBag(bag, thing, false);
      }
    this.tell();
  }

  /** The server has laid a thing there. That holds, wherever it lies here. */
  obey(item: BoxBagItemVo, { to_bag, take_idx, bag_idx, x, y }: Move): void {
    item.asked = Math.max(0, item.asked - 1);
    if (item.asked || !ALL.some((bag) => bag === to_bag)) return;
    item.takeIndex = take_idx;
    this.lay(item, to_bag, toLocal(item.shape, { x, y }, this.getBoard(to_bag).rows), bag_idx);
  }

  /** For what has none yet. If a chest is too full, everything in it is laid anew, large things first. */
  private findPlaces(bag: BagType, box: number): void {
    const items = this.getBagItems(bag, box);
    const homeless = items.filter(({ at }) => !at);
    if (!homeless.length) return;
    const board = this.getBoard(bag);
    for (const item of homeless) item.setGridPos(findPlace(board, item.shape, items), board);
    if (bag !== TEMP || homeless.every(({ at }) => at)) return;
    const sizeOf = ({ shape }: BoxBagItemVo): number => shape.flat().filter(Boolean).length;
    const bySize = [...items].sort((a, b) => sizeOf(b) - sizeOf(a));
    layAll(board, bySize)?.forEach((at, i) => {
      bySize[i]!.setGridPos(at, board);
    });
  }

  private tell(): void {
    App.EventManager.emitEvent(GameEvent.ABYSS_BAG_DATA_CHANGED);
  }

  // Where something may lie

  /** What a thing would lie on. */
  getConflictingItems(item: BoxBagItemVo, { row, col }: GridPos, bag: BagType, box = this.curBoxIdx): BoxBagItemVo[] {
    return this.getBagItems(bag, box).filter((other) => other.id !== item.id && isOn(item.shape, row, col, other));
  }
  /** Of the dragged thing. In the two bags, what it lies on can go back into the chest. */
  canPlaceItemAtPosition(bag: BagType, shape: GridShape, row: number, col: number): boolean {
    const board = this.getBoard(bag);
    const others = this.getBagItems(bag, this.curBoxIdx).filter((other) => other !== this.drag.item);
    if (bag === TEMP) return isFree(board, shape, row, col, others);
    return isOnBoard(board, shape, row, col) && this.canPutBack(others.filter((other) => isOn(shape, row, col, other)));
  }

  // Weapons

  get maxFightNum(): number {
    const more = ownNumber(Prop.ACTOR_ShowAttr85);
    return CFG_AbyssBase.getConstants().max_weapon + more;
  }
  /** -1 if no hand is free. */
  findEmptyWeaponPos(): number {
    for (let slot = 1; slot <= this.maxFightNum; slot++) if (!this.weapons.get(slot)) return slot;
    return -1;
  }
  getWeaponCount(): number {
    return [...this.weapons.values()].filter(Boolean).length;
  }
  getWeapon(slot: number): BoxBagItemVo | null {
    return this.weapons.get(slot) ?? null;
  }
  getMultiWeaponMap(): ReadonlyMap<number, BoxBagItemVo | null> {
    return this.weapons;
  }
  getMultiWeaponItems(): readonly BoxBagItemVo[] {
    return [...this.weapons.values()].filter((item) => !!item);
  }
  /** A weapon on its way takes its slot at once, so that the next one gets another. 0 puts it down. */
  setSlot(item: BoxBagItemVo, slot: number): void {
    item.takeIndex = slot;
    this.arm();
  }
  clearWeapons(): void {
    for (const bag of ALL) for (const item of this.bagItems[bag]) item.takeIndex = 0;
    this.arm();
  }
  private arm(): void {
    for (const slot of this.weapons.keys()) this.weapons.set(slot, null);
    for (const bag of ALL)
      for (const item of this.bagItems[bag]) if (item.takeIndex > 0) this.weapons.set(item.takeIndex, item);
  }

  /** Whether a hand is free for it. */
  canPutInFightBagNormal(from: BagType, to: BagType, item: BoxBagItemVo): boolean {
    if (from === FIGHT || to !== FIGHT) return true;
    return !!item.row && (!isWeapon(item) || this.findEmptyWeaponPos() > 0);
  }
  /** Or it becomes one with a weapon that is carried. */
  canPutInFightBag(from: BagType, to: BagType, item: BoxBagItemVo): boolean {
    return (
      this.canPutInFightBagNormal(from, to, item) || this.getMultiWeaponItems().some((other) => !!merge(item, other))
    );
  }

  // Merging

  canCombine(item: BoxBagItemVo, other: BoxBagItemVo): boolean {
    return item !== other && !!merge(item, other);
  }
  /** What it would become one with, wherever that lies. */
  findCombinableItems(item: BoxBagItemVo): BoxBagItemVo[] {
    return ALL.flatMap((bag) => this.bagItems[bag].filter((other) => this.canCombine(item, other)));
  }

  // Dragging

  startDrag(item: BoxBagItemVo, fromBag: BagType): void {
    this.drag = { isDragging: true, item, fromBag };
    const combineItems = this.findCombinableItems(item);
    if (combineItems.length)
      App.EventManager.emitEvent(GameEvent.ABYSS_COMBINE_LINE_SHOW, { dragItem: item, combineItems });
  }
  endDrag(): void {
    this.drag = RESTING;
    App.EventManager.emitEvent(GameEvent.ABYSS_COMBINE_LINE_CLEAR);
  }
  getDragState(): Drag {
    return this.drag;
  }

  // All at once

  /** The open chest into the bags, in its order: weapons first. Where the first thing finds no place, the rest doesn't try. */
  autoTempBagToFightAndSafeBag(): void {
    const box = this.curBoxIdx;
    const moves: ReturnType<BoxBags['moveOf']>[] = [];
    const put = (items: readonly BoxBagItemVo[], bag: BagType): void => {
      for (const item of items) {
        if (!this.canPutInFightBagNormal(TEMP, bag, item)) continue;
        const at = findPlace(this.getBoard(bag), item.shape, this.bagItems[bag]);
        if (!at) return;
        this.lay(item, bag, at, box);
        item.asked++;
        moves.push({ ...this.moveOf(item, TEMP, bag, at), take_idx: item.takeIndex || NO_HAND });
      }
    };
    const items = [...this.getBagItems(TEMP, box)];
    put(items.filter(isWeapon), FIGHT);
    put(
      items.filter((item) => !isWeapon(item)),
      FIGHT,
    );
    put([...this.getBagItems(TEMP, box)], SAFE);
    if (moves.length) Abyss100.itemMove(moves);
  }
  /** As a request tells it. */
  moveOf(item: BoxBagItemVo, from_bag: BagType, to_bag: BagType, at: GridPos) {
    return {
      from_bag,
      to_bag,
      take_idx: item.takeIndex,
      series: item.getSeries(),
      ...toServer(item.shape, at, this.getBoard(to_bag).rows),
      // What lies there goes back into the open chest, on the server, too.
      bag_idx: Math.max(0, this.curBoxIdx),
    };
  }
}
