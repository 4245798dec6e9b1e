/*
 * Finds for a kind of actor data the strategy that keeps its rows, and passes questions about rows
 * on to it. The receiver of records fetches strategies here to write to them, and the getters read
 * through the same map. The map is filled when the module loads and again on clear, so it must not
 * be empty when the first message comes.
 */
import { gameProto } from '#proto';
import { type ActorDataRow, BaseStrategy, type IActorDataStrategy } from './BaseStrategy';
import { ArtifactStrategy, CollectionStrategy, DressUpStrategy, RideStrategy } from './gains';

export type { ActorDataRow, IActorDataStrategy } from './BaseStrategy';

/**
 * The enum is needed as a value for the keys below and as a type for the signatures, hence the two
 * declarations of one name.
 */
const Kind = gameProto.enum_def.ActorDataType;
type Kind = gameProto.enum_def.ActorDataType;

/** The shop of mysteries keeps its own records. */
const KEPT: Readonly<Partial<Record<Kind, new () => IActorDataStrategy>>> = {
  [Kind.ADT_RmbBuyRecord]: BaseStrategy,
  [Kind.ADT_StoreBuyRecord]: BaseStrategy,
  [Kind.ADT_DropLimit]: BaseStrategy,
  [Kind.ADT_HeroList]: BaseStrategy,
  [Kind.ADT_RmbRebateRecord]: BaseStrategy,
  [Kind.ADT_AbyssRecord]: BaseStrategy,
  [Kind.ADT_DressUpData]: DressUpStrategy,
  [Kind.ADT_CollectionData]: CollectionStrategy,
  [Kind.ADT_WeaponDress]: BaseStrategy,
  [Kind.ADT_RideData]: RideStrategy,
  [Kind.ADT_ADSData]: BaseStrategy,
  [Kind.ADT_FuWenData]: BaseStrategy,
  [Kind.ADT_FuWenInlayData]: BaseStrategy,
  [Kind.ADT_BossKillData]: BaseStrategy,
  [Kind.ADT_Artifact]: ArtifactStrategy,
  [Kind.ADT_SoulGodEquip]: BaseStrategy,
};

/** The lists of small records that the server keeps for a player: heroes, costumes, mounts and so on. */
export class ActorDataStrategyFactory {
  private static readonly strategies = new Map<Kind, IActorDataStrategy>();

  static registerDefaultStrategies(): void {
    const { strategies } = ActorDataStrategyFactory;
    for (const strategy of strategies.values()) strategy.clear(); // it may keep its rows elsewhere too
    // Strategies from registerStrategy go as well, so after a clear they have to be registered
    // again.
    strategies.clear();
    // Object.entries gives keys as text. Without Number the map would hold '5' and find nothing
    // when asked for 5.
    for (const [kind, Strategy] of Object.entries(KEPT)) strategies.set(Number(kind), new Strategy());
  }
  /** Another player logs in. */
  static clear(): void {
    ActorDataStrategyFactory.registerDefaultStrategies();
  }
  /** A feature may keep its rows itself. */
  static registerStrategy(kind: Kind, strategy: IActorDataStrategy): void {
    // Takes the place of an earlier strategy for this kind; the rows of that one are neither
    // cleared nor carried over.
    ActorDataStrategyFactory.strategies.set(kind, strategy);
  }
  static getStrategy(kind: Kind): IActorDataStrategy | undefined {
    return ActorDataStrategyFactory.strategies.get(kind);
  }

  static getDataList(kind: Kind): ActorDataRow[] | undefined {
    // Undefined means that the kind has no strategy.
    return ActorDataStrategyFactory.getStrategy(kind)?.getDataList();
  }
  static getDataLength(kind: Kind): number {
    // A kind without a strategy gives 0, so the length alone doesn't tell it from an empty list.
    return ActorDataStrategyFactory.getStrategy(kind)?.getDataCount() ?? 0;
  }
  static getDataByIdAndIdx(kind: Kind, id: number, idx: number): ActorDataRow | undefined {
    return ActorDataStrategyFactory.getStrategy(kind)?.getDataByIdAndIdx(id, idx);
  }
}

// Runs on import, so lookups work before any login.
ActorDataStrategyFactory.registerDefaultStrategies();
