import { gameProto } from '#proto';
import { CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';

const { ADT_RmbBuyRecord, ADT_RmbRebateRecord } = gameProto.enum_def.ActorDataType;

/** How an offer is paid (`type`), and the page that lists it (`subType`). */
export enum OfferKind {
  Normal = 0,
  MonthCard = 1,
  FirstCharge = 2,
  SevenDayLogin = 3,
  AbyssFund = 4,
  OpenDayBuyGift = 7,
  InvestPlan = 8,
  DirectBuy = 10,
  PhysicGame = 11,
  SoulCelebration = 12,
}

const recordOf = (kind: number, offer: number) => ActorDataStrategyFactory.getDataByIdAndIdx(kind, offer, 0);

/** How often the player has bought an offer that is priced in money. Those of a day begin anew each day. */
export const getRmbBuyCount = (offer: number): number => recordOf(ADT_RmbBuyRecord, offer)?.val ?? 0;
/** How often it came with something more. */
export const getRmbRebateCount = (offer: number): number => recordOf(ADT_RmbRebateRecord, offer)?.val ?? 0;
/** Whether it is his. What runs out goes with its record. */
export const hasBought = (offer: number): boolean => !!recordOf(ADT_RmbBuyRecord, offer);
/** In server seconds. */
export const boughtAt = (offer: number): number => recordOf(ADT_RmbBuyRecord, offer)?.lv ?? 0;

/** An offer is known by both numbers, so that no window sells what belongs to another. */
export const findOffer = (type: number, id: number): CFG_StoreRmbItem | undefined =>
  CFG_StoreRmbItem.getList().find((offer) => offer.type === type && offer.id === id);

/** How often a gift of a carnival can still be bought: each of them has a limit. */
export const leftOfGift = ({ id, limit }: CFG_StoreRmbItem): number => Math.max(0, limit - getRmbBuyCount(id));
/** How often an offer of the shop can still be bought; without end where nothing limits it. */
export const leftOfOffer = (offer: CFG_StoreRmbItem): number =>
  offer.limit ? leftOfGift(offer) : Number.POSITIVE_INFINITY;

/** All of a page, in the order of the table. */
export const offersOf = (page: OfferKind): CFG_StoreRmbItem[] =>
  CFG_StoreRmbItem.getList().filter(({ subType }) => subType === page);
/** Those that are for somebody like him. */
export const offersOn = (page: OfferKind): CFG_StoreRmbItem[] =>
  offersOf(page).filter(({ show_limit }) => ConditionStd.checkAllMet(show_limit));

/** What a carnival sells: what is sold out comes last. */
export const offersInOrder = (page: OfferKind): CFG_StoreRmbItem[] =>
  offersOf(page).sort((a, b) => Number(!leftOfGift(a)) - Number(!leftOfGift(b)) || a.id - b.id);

/** Whether one of them costs nothing, and can still be taken. */
export const hasDirectBuyRedPoint = (page: OfferKind): boolean =>
  offersOf(page).some((offer) => !offer.rmb && offer.limit > getRmbBuyCount(offer.id));
