import type { gameProto } from '#proto';
import { CFG_AbyssItemsEx } from '../../../../config/newCfg/abyss/CFG_AbyssItemsEx';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { GridShape } from '../../../../config/struct/cells';
import { Int64Utils } from '../../../utils/Int64Utils';
import { type BagType, type Board, DOT, type GridPos, type ServerPos, toLocal, toServer } from './grid';
import { BEST, isWeapon, type Thing } from './loot';

declare module '../../../../config/GameEvent' {
  interface EventRecords {
    abyssItem: BoxBagItemVo;
  }
}

type Told = Readonly<gameProto.AbyssItem>;

/** A thing in one of the bags of abyss and realm. */
export class BoxBagItemVo implements Thing {
  /** Weapon slot, from 1. Only weapons in the fight bag have one. */
  takeIndex = 0;
  bulletCount = 0;
  /** Requests about it that the server hasn't answered. Only the last answer counts. */
  asked = 0;
  readonly abyssItemId: number;
  quality: number;
  /** The chest from which it came, or in which it lies now. */
  idx: number;
  /** Null while it has no place: each drawing looks for one. */
  at: GridPos | null = null;
  /** The same for the server. */
  private told: ServerPos | null = null;

  readonly row: CFG_AbyssItemsEx | null;
  readonly weapon: CFG_Item | null;
  readonly shape: GridShape;

  constructor(
    /** Key of the thing. */
    readonly id: string,
    { id: abyssItemId, quality, bag_idx, take_idx, bullets }: Pick<Told, 'id' | 'quality'> & Partial<Told>,
    public bagType: BagType,
  ) {
    Object.assign(this, { takeIndex: take_idx ?? 0, bulletCount: bullets ?? 0 });
    this.idx = bag_idx ?? 0;
    this.abyssItemId = abyssItemId;
    this.quality = quality;
    this.row = CFG_AbyssItemsEx.getOrNull(abyssItemId);
    this.weapon = this.row && isWeapon(this) ? CFG_Item.getOrNull(this.row.item_id ?? 0) : null;
    this.shape = this.row?.getShape() ?? DOT;
  }
  static from(item: Told, bag: BagType): BoxBagItemVo {
    return new BoxBagItemVo(Int64Utils.getInt64Struct(item.series), item, bag);
  }

  /** Quality: of weapons, that of their row. */
  get grade(): number {
    return (isWeapon(this) && this.row?.quality) || this.quality;
  }
  getQuality(): number {
    return this.grade;
  }
  canCombine(): boolean {
    return this.grade < BEST;
  }
  getItemCfg(): CFG_AbyssItemsEx | null {
    return this.row;
  }
  getSeries(): gameProto.proto_common.Series {
    return Int64Utils.parseStruct(this.id)!;
  }

  // Where it lies

  getShape(): GridShape {
    return this.shape;
  }
  getGridPos(): GridPos | null {
    return this.at;
  }
  /** Its place stays the same when the bag grows. */
  setGridPos(at: GridPos | null, { rows }: Board): void {
    this.at = at;
    this.told = at && toServer(this.shape, at, rows);
  }
  resetPos({ rows }: Board): void {
    if (this.told) this.at = toLocal(this.shape, this.told, rows);
  }
}
