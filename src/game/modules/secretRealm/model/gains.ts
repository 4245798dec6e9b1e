import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { StdItemId } from '../../../../config/newCfg/items/StdItemId';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ownNumber } from '../../../../manager/ownNumber';
import type { VoItemData } from '../../bag/model/VoItemData';

const isGear = ({ itemType }: VoItemData): boolean => StdItemType.isWeapon(itemType) || StdItemType.isDefend(itemType);
const byQuality = (a: VoItemData, b: VoItemData): number => b.getQuality() - a.getQuality() || a.itemType - b.itemType;

/** Things of several groups, those of a group in its own order. */
const sorted = (items: readonly VoItemData[], groupOf: (item: VoItemData) => number, byGroup: readonly number[]) =>
  items.toSorted((a, b) => {
    const group = groupOf(a);
    if (group !== groupOf(b)) return group - groupOf(b);
    return byGroup.includes(group) ? byQuality(a, b) : a.itemConfigId - b.itemConfigId;
  });

// Of hosted play

const [PIECES, GEAR, OTHERS] = [0, 3, 4] as const;
/** Things that stand before the gear, each in its place. */
const FIRST: Readonly<Record<number, number>> = { 200: 1, 99: 2 };
const isPiece = ({ itemConfigId }: VoItemData): boolean => StdItemId.isCollectionPieceType(itemConfigId);

/** Pieces of collectibles first, then what is worn, then the rest. */
export const sortGains = (items: readonly VoItemData[]): VoItemData[] =>
  sorted(items, (item) => (isPiece(item) ? PIECES : (FIRST[item.itemConfigId] ?? (isGear(item) ? GEAR : OTHERS))), [
    PIECES,
    GEAR,
  ]);

// Of the lamp

const MONEY = [
  [Prop.AwardExp, Prop.hangUpExp],
  [Prop.Coin, Prop.hangUpCoin],
  [Prop.AbyssMoney, Prop.hangUpMoney],
] as const;

/** What lies aside for the player. */
export const idleItems = (): VoItemData[] => App.UserController.bagInfo.getAllIdle();

export function idleGains(): VoItemData[] {
  const money = MONEY.flatMap(([type, property]) => {
    const count = ownNumber(property);
    return (count > 0 && GlobalFunc.parseItem(0, type, count)) || [];
  });
  return [...money, ...sorted(idleItems(), (item) => (isGear(item) ? 0 : 1), [0])];
}
