import { gameProto } from '#proto';
import { App } from '../../App';
import { dynEvent, GameEvent } from '../../config/GameEvent';
import { Logger } from '../../framework/log/Logger';

const Kind = gameProto.enum_def.ActorDataType;
type Kind = gameProto.enum_def.ActorDataType;
export type ActorDataRow = gameProto.actor_list_data_info;

/** Told after each change of a list, besides the common event. */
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
const ALL = -1;

/** The shop of mysteries keeps its own records, and a newer server may know of more. */
function isKept(kind: Kind): boolean {
  const isKnown = kind in Kind && kind !== Kind.ADT_MysticRecord;
  if (!isKnown) Logger.log(`未处理的角色数据类型: ${kind}`);
  return isKnown;
}

type Before = ActorDataRow | null;
type OnChange = (row: ActorDataRow, before: Before) => void;

/** The lists that the server keeps for a player: heroes, costumes, mounts and so on. A row is known by its id and index. */
export class ActorDataStrategyFactory {
  private static lists = new Map<Kind, ActorDataRow[]>();
  /** What a feature does when one of its rows changes: it shows what was gained. */
  private static readonly listeners = new Map<Kind, OnChange>();

  static onChange(kind: Kind, listener: OnChange): void {
    ActorDataStrategyFactory.listeners.set(kind, listener);
  }

  /** Another player logs in. */
  static clear(): void {
    ActorDataStrategyFactory.lists = new Map();
  }

  private static listOf(kind: Kind): ActorDataRow[] {
    const { lists } = ActorDataStrategyFactory;
    let list = lists.get(kind);
    if (!list) lists.set(kind, (list = []));
    return list;
  }

  /** An empty list changes nothing. */
  static init(kind: Kind, rows: readonly ActorDataRow[]): void {
    if (!isKept(kind)) return;
    if (rows.length) ActorDataStrategyFactory.lists.set(kind, [...rows]);
    ActorDataStrategyFactory.tell(kind, rows.length > 0);
  }

  static change(kind: Kind, row: ActorDataRow): void {
    if (!isKept(kind)) return;
    const list = ActorDataStrategyFactory.listOf(kind);
    const known = list.find(({ id, idx }) => id === row.id && idx === row.idx);
    const before = known ? { ...known } : null;
    if (known) Object.assign(known, row);
    else list.push(row);
    ActorDataStrategyFactory.tell(kind);
    ActorDataStrategyFactory.listeners.get(kind)?.(row, before);
  }

  static delete({ type, id, idx }: ActorDataRow): void {
    if (!isKept(type)) return;
    const list = ActorDataStrategyFactory.listOf(type);
    const isAll = id === ALL && idx === ALL;
    const index = list.findIndex((row) => row.id === id && row.idx === idx);
    if (isAll) list.length = 0;
    else if (index >= 0) list.splice(index, 1);
    ActorDataStrategyFactory.tell(type, !isAll);
  }

  private static tell(kind: Kind, withOwn = true): void {
    const event = EVENTS[kind as keyof typeof EVENTS];
    if (event && withOwn) App.EventManager.emitEvent(event);
    App.EventManager.emitEvent(dynEvent(GameEvent.ACTOR_DATA_CHANGE, kind), kind);
  }

  static getDataList(kind: Kind): ActorDataRow[] {
    return [...ActorDataStrategyFactory.listOf(kind)];
  }
  static getDataLength(kind: Kind): number {
    return ActorDataStrategyFactory.listOf(kind).length;
  }
  static getDataByIdAndIdx(kind: Kind, id: number, idx: number): ActorDataRow | undefined {
    return ActorDataStrategyFactory.listOf(kind).find((row) => row.id === id && row.idx === idx);
  }
}
