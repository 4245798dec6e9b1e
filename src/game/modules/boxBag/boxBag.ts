import { gameProto } from '#proto';
import { CFG_AbyssLevel } from '../../../config/autoCFG/ConfigInterface';
import { CFG_AbyssGridUnlockEx } from '../../../config/newCfg/abyss/CFG_AbyssGridUnlockEx';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import type { ViewData, ViewId } from '../../../config/ViewConst';
import { data, dot, group, places } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import type { AbyssWeapon } from '../../unit/VoHero';
import { BoxBagMgr } from './model/BoxBagMgr';
import { BagType } from './model/grid';
import { receiveAbyss } from './model/receiveAbyss';

declare module '../../../neighbours' {
  interface Neighbours {
    /** The secret realm asks it too. */
    BoxBagMgr: {
      /** The run has ended. */
      readonly isOver: boolean;
      /** Side of a cell of the bag, in pixels. */
      readonly gridSize: number;
      /** What the hero has gathered meanwhile: kept until the game was entered. */
      hangData: ViewData[typeof ViewId.SECRET_ATTACH_REWARD_VIEW] | null;
      /** Whether the player has opened a chest of the present run. */
      isOpened(box: number): boolean;
      /** By slot, from 1. */
      getMultiWeaponMap(): ReadonlyMap<number, AbyssWeapon | null>;
      /** A dungeon that has opened by chance, until then. Times in the server's seconds. */
      getTriggerFubenData(): { readonly id: number; readonly time: number } | null;
      /** Seconds of today: 1 for the abyss, 2 for the secret realm. */
      fubenLeftTime(kind: number): number;
      readonly curChapterId: number;
    };
  }
}

const { ActorCondition, ActorDataType } = gameProto.enum_def;
const bags = (): BoxBagMgr => BoxBagMgr.instance;

/** More cells are open, and the things lie where they lay before. */
function growBag(bag: BagType): void {
  CFG_AbyssGridUnlockEx.recalculate(bag);
  bags().resetPos(bag);
}

/** The abyss: floors of chests and monsters, and the bag in which loot is laid out. */
export const boxBag = {
  receives: { Abyss100: receiveAbyss },
  managers: { BoxBagMgr: bags },
  dots: () => [
    group('ABYSS_SYSTEM'),
    dot(
      'ABYSS_PAGE',
      'ABYSS_SYSTEM',
      (page) => bags().checkRedPoint(page),
      [data(ActorDataType.ADT_AbyssRecord)],
      places(CFG_AbyssLevel),
    ),
  ],
  follows: {
    [Prop.AbyssFightGridAdd]: () => growBag(BagType.FIGHT),
    [Prop.AbyssSafeGridAdd]: () => growBag(BagType.SAFE),
  },
  conditions: {
    met: {
      [ActorCondition.emAC_AbyssOver]: ({ value }) => bags().isOver === (value === 1),
      [ActorCondition.emAC_AbyssTakeWeaponCnt]: ({ value }) => bags().getFightBagWeaponCnt() <= value,
      [ActorCondition.emAC_AbyssTakeWeaponType]: ({ value }) => bags().isFightBagWeaponOnlyThisType(value),
      [ActorCondition.emAC_AbyssCurId]: ({ value }) => bags().curChapterId === value,
      [ActorCondition.emAC_AbyssProgress]: ({ value }) => bags().progress >= value,
      [ActorCondition.emAC_AbyssProgressLess]: ({ value }) => bags().progress < value,
      [ActorCondition.emAC_AbyssOpenBoxId]: ({ value }) => bags().targetBoxIdx === value,
      [ActorCondition.emAC_AbyssHasOpenedBox]: ({ value }) => bags().isOpened(value),
      [ActorCondition.emAC_AbyssBoxIsActive]: () => bags().getIsShowOpenBox(),
    },
  },
  hears: { CREATE_ROLE_SUCCESS: () => bags().measure() },
  forgets: {
    'BoxBagMgr.clear': () => bags().forget(),
    'BoxBagMgr.clearTriggerData': () => bags().clearTriggerData(),
  },
} satisfies Feature;
