/*
 * Answers yes or no to whether the player can do something with element gear: strengthen, put on,
 * combine, temper or choose a suit. Each check starts from what the player wears, owns and has
 * unlocked, then asks the config tables for the next step and its price. Nothing is stored here,
 * so every answer reflects the state at the moment of the call.
 */
import { App } from '../../../../App';
import { CFG_ElementEquipBase, CFG_ElementEquipStrong } from '../../../../config/autoCFG/ConfigInterface';
import { canPay } from '../../../../config/newCfg/canPay';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_EleEquipTemperCfg } from '../../../../config/newCfg/equipment/elementGear';
import { betterPieces, canCombine } from './elementChoices';
import { elements } from './elements';
import { equipment } from './WornEquipment';

const ELEMENTS = [1, 2, 3, 4, 5] as const;
const POWERS = [1, 2, 3, 4, 5, 6] as const;
const isOpen = (element: number): boolean => CFGFunction.canOpen(FuncId.ElementEquip + element, false);

/** Whether something can be done with the gear of the elements. */
export const elementDots = {
  checkElementEquipStrongRed(element: number): boolean {
    if (!isOpen(element)) return false;
    // Slots that share a level share a price, so the set looks up each level once: levels 4, 4 and
    // 5 need two lookups.
    const reached = new Set(elements.getElementPosByType(element).map((slot) => equipment.getEquipGridStrong(slot)));
    return [...reached].some((level) => {
      const next = CFG_ElementEquipStrong.getByKeys(element, level + 1);
      // No row for the next level means that the slot is at its end.
      return !!next && canPay(next.consume);
    });
  },

  /** The best piece in the bag has a higher stage than the worn one. */
  checkElementPutonRedPoint(element: number): boolean {
    return !!App.acModel && isOpen(element) && betterPieces(element).length > 0;
  },

  checkElementCombineRed(element: number): boolean {
    return isOpen(element) && canCombine(element);
  },

  /** Powers are 1 to 5 for the elements, and 6. */
  checkElementEquipRefineRed(power: number): boolean {
    const row = CFG_EleEquipTemperCfg.getByKeys(power);
    const rules = CFG_ElementEquipBase.getOrign();
    // The property ids must be consecutive: power 1 reads `ElementTemperLv1` itself, power 6 the
    // id five above it.
    const level = App.acModel?.getPropValueAsNumber(Prop.ElementTemperLv1 + power - 1);
    if (!CFGFunction.canOpen(FuncId.ElementEquip, false) || !row || !rules || level === undefined) return false;
    const [price] = row.getCostTransformByLevel(level + 1);
    return level < rules.max_temper_lv && !!price && canPay([price]);
  },
  /** The power with which the tempering page opens, from 0. */
  getElementRefineRedIdx(): number {
    // `findIndex` gives -1 if no power qualifies, which becomes 0, the first page. Power 3 gives
    // 2.
    return Math.max(0, POWERS.findIndex(elementDots.checkElementEquipRefineRed));
  },

  /** A suit could be chosen, and none is. */
  checkElementEquipSuitRed(element: number): boolean {
    const needed = CFG_ElementEquipBase.getOrign()?.ele_suit_num;
    // Without player data the suit id is undefined, which also differs from 0, so the answer is
    // no.
    if (!isOpen(element) || !needed || App.acModel?.elementEquipUseSuitId !== 0) return false;
    const { length } = elements.getElementWearedList(element);
    return needed.some((count) => length >= count);
  },
  checkElementAllSuitRed(): boolean {
    return ELEMENTS.some(elementDots.checkElementEquipSuitRed);
  },
};
