import { App } from '../../../../App';
import { CFG_ElementEquip, CFG_ElementEquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { groupBy } from '../../../../config/newCfg/groupBy';
import type { EquipmentData } from './EquipmentData';
import { elements } from './elements';
import { equipment } from './WornEquipment';

/** Only the first pieces of a set can be combined: three of a stage make one of the next. */
const GREAT_PIECES = 6;
const COMBINED = 3;
const MOST_COMBINED = 50;
/** More than there are. */
const STAGES = 1000;

const neededLevel = ({ itemConfigId }: EquipmentData, stage: number): number =>
  CFG_ElementEquip.getByKeys(itemConfigId, stage)?.on_lv ?? Number.POSITIVE_INFINITY;
const level = (): number => App.acModel?.lv ?? 0;

/**
 * What is worth wearing from the bag of an element, in the order of the slots. Of the pieces for a slot the one with the highest
 * score is the best, but only a higher stage takes the place of what is worn.
 */
export function betterPieces(element: number): EquipmentData[] {
  const { bagInfo } = App.UserController;
  const bag = bagInfo.getElementEquipBagType(element);
  const worn = new Map(elements.getElementWearedList(element).map(({ itemType, stageLv }) => [itemType, stageLv]));
  const isHigher = ({ itemType, stageLv }: EquipmentData) => stageLv > (worn.get(itemType) ?? -1);
  const fits = (piece: EquipmentData) => neededLevel(piece, piece.stageLv) <= level();
  const found = bagInfo.getAllEquips(bag).filter((piece) => isHigher(piece) && fits(piece));
  const slots = new Set(found.map(({ itemType }) => itemType));
  return elements
    .getElementPosByType(element)
    .filter((slot) => slots.has(slot))
    .map((slot) => {
      const pieces = elements.getEleEquipListByType(slot, bag).filter(fits);
      return pieces.reduce((one, other) => (other.getElementScore() > one.getElementScore() ? other : one));
    })
    .filter(isHigher);
}

/** How many pieces one request can make. */
export const mostCombined = (): number => CFG_ElementEquipBase.getOrign()?.max_combine_count ?? MOST_COMBINED;

/** Of pieces of an element, the groups of which something better can be made: of one kind and one stage each. */
function combinableGroups(element: number, pieces: readonly EquipmentData[]): EquipmentData[][] {
  const great = elements.getElementPosByType(element).slice(0, GREAT_PIECES);
  const groups = groupBy(
    pieces.filter(({ itemType }) => great.includes(itemType)),
    ({ itemType, stageLv }) => itemType * STAGES + stageLv,
  );
  return [...groups.values()].filter(
    (group) => group.length >= COMBINED && neededLevel(group[0]!, group[0]!.stageLv + 1) <= level(),
  );
}

/** All that one request combines: from the bag, the highest stage first, and then from what is worn. */
export function findCanCombine(element: number): EquipmentData[] {
  const { bagInfo } = App.UserController;
  const inBag = bagInfo.getSortedElementEquips(bagInfo.getElementEquipBagType(element));
  let left = mostCombined();
  return combinableGroups(element, [...inBag, ...elements.getElementWearedList(element)]).flatMap((group) => {
    const made = Math.min(left, Math.floor(group.length / COMBINED));
    left -= made;
    return group.slice(0, made * COMBINED);
  });
}

/** How many pieces come out of so many. */
export const madeOf = (pieces: readonly EquipmentData[]): number => Math.floor(pieces.length / COMBINED);

/** Whether the same could be done, without sorting anything. */
export function canCombine(element: number): boolean {
  const { bagInfo } = App.UserController;
  const inBag = bagInfo.getAllEquips(bagInfo.getElementEquipBagType(element));
  const worn = equipment.wornIn(elements.getElementPosByType(element));
  return mostCombined() > 0 && combinableGroups(element, [...inBag, ...worn]).length > 0;
}
