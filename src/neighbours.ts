import { App } from './App';
import type { CostList } from './config/struct/cells';
import type { ItemRecord } from './manager/global/ItemRecord';
import type { MsgBoxModel } from './manager/global/MsgBoxModel';

type MakeItem = (id: number, type: number, count: number, quality: number, strong: number) => ItemRecord;

/** What the player has of something: a hero, a costume, a collectible. What the other numbers mean depends on the kind. */
export interface PlayerRow {
  readonly id: number;
  readonly idx: number;
  readonly lv: number;
  readonly val: number;
}

/**
 * What rooms ask of features that lie above or beside them, by the names of their managers, tables and protocols, so that
 * each fits as it is. Here stands what the rooms below the game ask. Each feature adds what others ask of it beside its
 * record, which answers (`managers` in `game/Feature.ts`).
 */
export interface Neighbours {
  VoItemData: { readonly parse: MakeItem };
  /** Equipment, relics and soul cards. */
  EquipmentData: { readonly parse: MakeItem };
  MsgBox: new () => MsgBoxModel;
  /** A window gets the numbers after its own; a teleport shows its guide on arrival. */
  HyperlinkHandler: {
    handleLink(link: string, more: { readonly numbers: readonly number[]; readonly showGuide: boolean }): unknown;
  };
  GlobalFunc: { checkIsEnough(costs: CostList): readonly [enough: boolean, missing: number] };
  Store: { getItemServer(bit: number): number };
  ActorDataStrategyFactory: {
    getDataList(kind: number): readonly PlayerRow[] | undefined;
    getDataByIdAndIdx(kind: number, id: number, idx: number): PlayerRow | undefined;
  };
  Misc15: { sendHangupData(): void; sendSetting(setting: Uint8Array): void };
  Spark104: { requestData(): void };
}

/**
 * Each is asked for anew whenever somebody needs it: a manager may have been destroyed and made again. A name that is used for
 * the first time becomes a getter, since those are much faster than what finds it.
 */
export const neighbours: Neighbours = Object.create(
  new Proxy(
    {},
    {
      get(_, name, all: Neighbours) {
        const get = () => App.ask(name as keyof Neighbours);
        Object.defineProperty(all, name, { get });
        return get();
      },
    },
  ),
);
