import { gameProto } from '#proto';
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { framework } from '../../../framework/Framework';
import { dot, group, props } from '../../../manager/redPoint/describe';
import { entry } from '../../control/entry';
import type { CornerMark } from '../../control/mainScreen';
import type { Feature } from '../../Feature';
import { Bag10 } from '../../net/protocol/Bag10';
import { EquipmentData } from '../equipment/model/EquipmentData';
import { BagManager } from './model/BagManager';
import { forgetPages, receiveBags } from './model/receiveBags';
import { VoItemData } from './model/VoItemData';

declare module '../../../neighbours' {
  interface Neighbours {
    BagManager: {
      /** Places of a bag. */
      getMaxNum(bag: number): number;
      isFull(bag: number): boolean;
      checkCanPutInBag(item: VoItemData | null): boolean;
      /** False while a draw plays: nothing pops up then. */
      getEquipPop(): boolean;
    };
  }
}

const Bag = gameProto.enum_def.BagType;
const ASKED = [Bag.enBag_Weapon, Bag.enBag_Defence, Bag.enBag_Relic, Bag.enBag_Other, Bag.enBag_SoulCard];
const CHANGES = ['ITEM_CHANGE', 'CREATE_ROLE_SUCCESS', 'CLICK_BAG_ITEM'] as const;
/** After the login, in milliseconds. */
const DOTS_DELAY = 1500;

/** What wants to be opened comes before what is new. */
function cornerMark(): CornerMark | null {
  const bags = BagManager.instance;
  if (bags.getBagAllFullRed()) return 'full';
  if (bags.checkAllItemBagRed() || bags.checkBagArrangeRed()) return 'dot';
  return bags.getBagAllNewRedPoint() ? 'new' : null;
}

function askForBags(): void {
  for (const type of ASKED) Bag10.sendGetBagList(type);
}

function clearDots(): void {
  BagManager.instance.clearBagItemRedRecord();
}

/** What the player carries, and what he keeps in the depot. */
export const bag = {
  managers: {
    BagManager: () => BagManager.instance,
    VoItemData: () => VoItemData,
    EquipmentData: () => EquipmentData,
  },
  receives: { Bag10: receiveBags },
  dots: () => [
    group('BAG', 'NAV'),
    dot('BAG_ITEM_TAB', 'BAG', () => BagManager.instance.checkAllItemBagRed(), CHANGES),
    dot('BAG_ARRANGE_RED', 'BAG', () => BagManager.instance.checkBagArrangeRed(), CHANGES),
  ],
  buttons: {
    [FuncId.Bag]: {
      corner: cornerMark,
      updateEvents: [
        'ITEM_CHANGE',
        'CLICK_BAG_ITEM',
        'EQUIPMENT_UPDATE', // what is worn is no news in the bag
        ...props('Bag1Add', 'Bag2Add', 'Bag3Add', 'Bag4Add'),
      ],
    },
  },
  asks: askForBags,
  asksAgain: askForBags,
  hears: {
    // Comes with the numbers of the hero, before his bags.
    CREATE_ROLE_SUCCESS: forgetPages,
    LOGIN_SUCCESS: () => {
      // After a move between servers the player hasn't looked yet.
      if (entry.isLogin) framework.timer.once(DOTS_DELAY, BagManager.instance, clearDots);
    },
  },
} satisfies Feature;
