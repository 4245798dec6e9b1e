/*
 * Keeps the player's records of one kind in an array and announces changes. Messages bring a whole
 * list, a deletion or a single row; the handlers change the array first and emit the event of the
 * kind last, so listeners that read the rows already see the new state. Subclasses hook in at
 * `store`, between the arrival of a single row and its event.
 */
import { gameProto } from '#proto';
import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';
import { Logger } from '../../framework/log/Logger';

const Kind = gameProto.enum_def.ActorDataType;
type Kind = gameProto.enum_def.ActorDataType;
export type ActorDataRow = gameProto.actor_list_data_info;
type Key = Pick<ActorDataRow, 'type' | 'id' | 'idx'>;
type List = Pick<gameProto.s_actor_list_data_3, 'type' | 'list'>;
export type Change = Pick<gameProto.s_actor_list_data_change_5, 'type' | 'data'>;

/** Keeps the player's rows of one kind. */
export interface IActorDataStrategy {
  handleInit(message: List): void;
  handleDelete(row: Key): void;
  handleChange(message: Change): void;
  getDataList(): ActorDataRow[];
  getDataByIdAndIdx(id: number, idx: number): ActorDataRow | undefined;
  getDataCount(): number;
  clear(): void;
}

/** Told after each change of a kind, besides the event that all kinds have. */
const EVENTS = {
  [Kind.ADT_RmbBuyRecord]: GameEvent.GIFTBAG_DATA_CHANGE,
  [Kind.ADT_HeroList]: GameEvent.HERO_LIST_CHANGE,
  [Kind.ADT_DressUpData]: GameEvent.DRESSUP_DATA_CHANGE,
  [Kind.ADT_CollectionData]: GameEvent.COLLECTION_LIST_CHANGE,
  [Kind.ADT_WeaponDress]: GameEvent.DRESSUP_WEAPON_CHANGE,
  [Kind.ADT_RideData]: GameEvent.MOUNT_DATA_CHANGE,
  [Kind.ADT_ADSData]: GameEvent.AD_DATA_CHANGE,
  [Kind.ADT_FuWenData]: GameEvent.EQUIPMENT_FUWEN_LIST_UPDATE,
  [Kind.ADT_FuWenInlayData]: GameEvent.EQUIPMENT_FUWEN_INLAY_UPDATE,
  [Kind.ADT_BossKillData]: GameEvent.BOSS_KILL_ADT_DATA_CHANGE,
  [Kind.ADT_Artifact]: GameEvent.ARTIFACT_LIST_CHANGE,
} as const;

/** As id and index: every row. */
const ALL = -1;

/** Rows are known by their id and index. Their other numbers mean what the feature makes of them. */
export class BaseStrategy implements IActorDataStrategy {
  private rows: ActorDataRow[] = [];

  /** An empty list changes nothing. */
  handleInit({ type, list }: List): void {
    if (!list.length) return Logger.logModel('s_actor_list_data_3 null message');
    // The new list replaces the old one whole. Copying the rows keeps later writes in `store` out
    // of the message.
    this.rows = list.map((row) => ({ ...row }));
    this.tell(type);
  }

  handleDelete({ type, id, idx }: Key): void {
    // Returns before `tell`, so this emits no event. Calling `clear` through `this` lets a
    // subclass empty what it keeps elsewhere.
    if (id === ALL && idx === ALL) return this.clear();
    const index = this.rows.findIndex((row) => row.id === id && row.idx === idx);
    // Without the guard, an index of -1 would make `splice` cut off the last row.
    if (index >= 0) this.rows.splice(index, 1);
    this.tell(type);
  }

  handleChange({ type, data }: Change): void {
    if (!data) return Logger.logModel('s_actor_list_data_change_5 null message or data');
    this.store(data, this.getDataByIdAndIdx(data.id, data.idx));
    this.tell(type);
  }
  /**
   * `known` is the stored object itself, so assigning to it updates the list in place. An override
   * has to compare old and new values before calling this, because afterwards the old ones are
   * gone.
   */
  protected store(row: ActorDataRow, known: ActorDataRow | undefined): void {
    if (known) Object.assign(known, { lv: row.lv, val: row.val });
    else this.rows.push({ ...row });
  }

  private tell(type: Kind): void {
    // The cast only satisfies the compiler: a kind without an entry gives undefined and stays
    // silent.
    const event = EVENTS[type as keyof typeof EVENTS];
    if (event) App.EventManager.emitEvent(event);
  }

  /** The list is a copy, its rows are not. */
  getDataList(): ActorDataRow[] {
    return [...this.rows];
  }
  getDataByIdAndIdx(id: number, idx: number): ActorDataRow | undefined {
    return this.rows.find((row) => row.id === id && row.idx === idx);
  }
  getDataCount(): number {
    return this.rows.length;
  }
  clear(): void {
    this.rows = [];
  }
}
