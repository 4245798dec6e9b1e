import { App } from '../../../../App';
import {
  CFG_EleEquipTemper,
  CFG_ElementEquip,
  CFG_ElementEquipBase,
  CFG_ElementEquipStrong,
} from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { groupBy } from '../../../../config/newCfg/groupBy';
import { evaluateCosts } from '../../../../config/struct/formulas';
import type { EquipmentData } from './EquipmentData';
import { elements } from './elements';
import { isAffordable } from './upgradeDots';
import { equipment } from './WornEquipment';

const ELEMENTS = [1, 2, 3, 4, 5] as const;
const POWERS = [1, 2, 3, 4, 5, 6] as const;
/** Only the first pieces of a set can be combined: three of a stage make one of the next. */
const GREAT_PIECES = 6;
const COMBINED = 3;
const MOST_COMBINED = 50;
/** More than there are. */
const STAGES = 1000;

const isOpen = (element: number): boolean => CFGFunction.canOpen(FuncId.ElementEquip + element, false);
const bagOf = (element: number): number => App.UserController.bagInfo.getElementEquipBagType(element);
const piecesInBag = (element: number): EquipmentData[] => App.UserController.bagInfo.getAllEquips(bagOf(element));
const neededLevel = ({ itemConfigId }: EquipmentData, stage: number): number | undefined =>
  CFG_ElementEquip.getByKeys(itemConfigId, stage)?.on_lv;

/** Whether something can be done with the gear of the elements. */
export const elementDots = {
  checkElementEquipStrongRed(element: number): boolean {
    if (!isOpen(element)) return false;
    const reached = new Set(elements.getElementPosByType(element).map((slot) => equipment.getEquipGridStrong(slot)));
    return [...reached].some((level) => {
      const next = CFG_ElementEquipStrong.getByKeys(element, level + 1);
      return !!next && isAffordable(next.consume);
    });
  },

  /** The best piece in the bag has a higher stage than the worn one. */
  checkElementPutonRedPoint(element: number): boolean {
    const level = App.acModel?.lv;
    if (level === undefined || !isOpen(element)) return false;
    const worn = new Map(elements.getElementWearedList(element).map(({ itemType, stageLv }) => [itemType, stageLv]));
    const isHigher = ({ itemType, stageLv }: EquipmentData) => stageLv > (worn.get(itemType) ?? -1);
    const fits = (piece: EquipmentData) => (neededLevel(piece, piece.stageLv) ?? Number.POSITIVE_INFINITY) <= level;
    const all = piecesInBag(element);
    const slots = new Set(all.filter((piece) => isHigher(piece) && fits(piece)).map(({ itemType }) => itemType));
    return [...slots].some((slot) => {
      const pieces = elements.getEleEquipListByType(slot, bagOf(element)).filter(fits);
      return isHigher(pieces.reduce((one, other) => (other.getElementScore() > one.getElementScore() ? other : one)));
    });
  },

  checkElementCombineRed(element: number): boolean {
    const most = CFG_ElementEquipBase.getOrign()?.max_combine_count ?? MOST_COMBINED;
    if (!isOpen(element) || most <= 0) return false;
    const great = elements.getElementPosByType(element).slice(0, GREAT_PIECES);
    const pieces = [...piecesInBag(element), ...equipment.wornIn(great)].filter(({ itemType }) =>
      great.includes(itemType),
    );
    return [...groupBy(pieces, ({ itemType, stageLv }) => itemType * STAGES + stageLv).values()].some((group) => {
      const [first] = group;
      const next =
        group.length >= COMBINED ? CFG_ElementEquip.getByKeys(first!.itemConfigId, first!.stageLv + 1) : null;
      return !!next && next.on_lv <= (App.acModel?.lv ?? 0);
    });
  },

  /** Powers are 1 to 5 for the elements, and 6. */
  checkElementEquipRefineRed(power: number): boolean {
    const row = CFG_EleEquipTemper.getByKeys(power);
    const rules = CFG_ElementEquipBase.getOrign();
    const level = App.acModel?.getPropValueAsNumber(Prop.ElementTemperLv1 + power - 1);
    if (!CFGFunction.canOpen(FuncId.ElementEquip, false) || !row || !rules || level === undefined) return false;
    const [price] = evaluateCosts(row.consumes, { method: 'checkElementEquipRefineRed', level: level + 1 });
    return level < rules.max_temper_lv && !!price && isAffordable([price]);
  },
  /** The power with which the tempering page opens, from 0. */
  getElementRefineRedIdx(): number {
    return Math.max(0, POWERS.findIndex(elementDots.checkElementEquipRefineRed));
  },

  /** A suit could be chosen, and none is. */
  checkElementEquipSuitRed(element: number): boolean {
    const needed = CFG_ElementEquipBase.getOrign()?.ele_suit_num;
    if (!isOpen(element) || !needed || App.acModel?.elementEquipUseSuitId !== 0) return false;
    const { length } = elements.getElementWearedList(element);
    return needed.some((count) => length >= count);
  },
  checkElementAllSuitRed(): boolean {
    return ELEMENTS.some(elementDots.checkElementEquipSuitRed);
  },
};
