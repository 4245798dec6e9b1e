import { gameProto } from '#proto';
import { CFG_AbyssLevel } from '../../../config/autoCFG/ConfigInterface';
import { data, dot, group, places } from '../../../manager/redPoint/describe';
import type { Neighbours } from '../../../neighbours';
import type { Feature } from '../../Feature';

declare module '../../../neighbours' {
  interface Neighbours {
    /** The secret realm asks it too. */
    BoxBagMgr: {
      /** The run has ended. */
      readonly isOver: boolean;
      /** Side of a cell of the bag, in pixels. */
      readonly gridSize: number;
      /** What the hero has gathered meanwhile: kept until the game was entered. */
      hangData: Pick<gameProto.s_abyss_hang_data_9, 'items' | 'time'> | null;
      /** Whether the player has opened a chest of the present run. */
      isOpened(box: number): boolean;
      /** By slot, from 1. */
      getMultiWeaponMap(): ReadonlyMap<number, AbyssWeapon | null>;
      /** Puts the things in a bag where they lay before it grew. */
      resetPos(bag: number): void;
      /** A dungeon that has opened by chance, until then. Times in the server's seconds. */
      getTriggerFubenData(): { readonly id: number; readonly time: number } | null;
      /** Seconds of today: 1 for the abyss, 2 for the secret realm. */
      fubenLeftTime(kind: number): number;
      readonly curChapterId: number;
    };
    /** Works out which cells of a bag are open. */
    CFG_AbyssGridUnlockEx: { recalculate(bag: number): void };
  }
}

/** An item in a weapon slot of the abyss. Its row names the item that it looks like. */
export interface AbyssWeapon {
  getItemCfg(): { readonly item_id?: number } | null;
}

const { ADT_AbyssRecord } = gameProto.enum_def.ActorDataType;

const newcomer: Neighbours['BoxBagMgr'] = {
  isOver: false,
  gridSize: 62,
  hangData: null,
  isOpened: () => false,
  getMultiWeaponMap: () => new Map(),
  resetPos: () => {},
  getTriggerFubenData: () => null,
  fubenLeftTime: () => 0,
  curChapterId: 0,
};

/** The abyss: floors of chests and monsters, and the bag in which loot is laid out. */
export const boxBag = {
  isPlot: true,
  managers: { BoxBagMgr: () => newcomer, CFG_AbyssGridUnlockEx: () => ({ recalculate: () => {} }) },
  dots: () => [
    group('ABYSS_SYSTEM'),
    dot('ABYSS_PAGE', 'ABYSS_SYSTEM', () => false, [data(ADT_AbyssRecord)], places(CFG_AbyssLevel)),
  ],
} satisfies Feature;
