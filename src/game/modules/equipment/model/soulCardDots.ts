/*
 * Decides when a place for a soul card shows its dot, with one test for buying or filling it and
 * one for raising its level. Both take an index from 0 and turn it into a place from 1, the form
 * that the helpers and tables use, and both answer false while the feature is closed.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { canPay } from '../../../../config/newCfg/canPay';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_SoulCardGridCfg } from '../../../../config/newCfg/equipment/CFG_SoulCardGridCfg';
import { CFG_SoulCardGridLevelCfg } from '../../../../config/newCfg/equipment/CFG_SoulCardGridLevelCfg';
import { StdItemId } from '../../../../config/newCfg/items/StdItemId';
import { cardIn, isPlaceOpen, slotOf, soulCards } from './soulCards';
import { equipment } from './WornEquipment';

const { enBag_SoulCard } = gameProto.enum_def.BagType;

/** Whether something can be done with the places for soul cards. Here they count from 0. */
export const soulCardDots = {
  /** It can be bought, or filled. */
  getSoulCardHoleRed(index: number): boolean {
    const place = index + 1;
    if (!CFGFunction.isOpen(FuncId.SoulCard) || cardIn(place)) return false;
    if (!isPlaceOpen(place)) {
      const price = CFG_SoulCardGridCfg.getSoulCardGridCfg(place)?.unlock;
      return canPay(price);
    }
    const cards = App.UserController.bagInfo.getAllEquips(enBag_SoulCard);
    // getSameSoulCardPos gives 0 for an id that no place holds, so another copy of a worn card
    // doesn't light the dot.
    return cards.some(({ itemConfigId: id }) => id !== StdItemId.soulCardAny && !soulCards.getSameSoulCardPos(id));
  },

  getSoulCardUpgradeRed(index: number): boolean {
    const place = index + 1;
    if (!CFGFunction.isOpen(FuncId.SoulCard) || !isPlaceOpen(place)) return false;
    // The level is kept by slot, but the table goes by place: index 0 is place 1 and slot 16.
    const next = CFG_SoulCardGridLevelCfg.getByKeys(place, equipment.getEquipGridStrong(slotOf(place)) + 1);
    return !!next && canPay(next.consumes);
  },
};
