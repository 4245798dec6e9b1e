import { gameProto } from '#proto';
import { App } from '../../../App';
import type { Markup } from '../../../engine/parts/markup';

const { BagType, ItemType } = gameProto.enum_def;

const ELEMENT_SLOTS = 14;

/** Kinds of items that follow each other, in the order of the numbers. */
const kinds = (first: number, count: number): readonly number[] => Array.from({ length: count }, (_, i) => first + i);

/** Whether a kind is one of such a row. Every item is asked many times, also when hundreds come at once. */
function among(row: readonly number[]): (kind: number) => boolean {
  const [first, last] = [row[0]!, row.at(-1)!];
  return (kind) => kind >= first && kind <= last;
}

/** What the kinds of items have in common: who wears them, which bag holds them, what can be done with them. */
export class StdItemType {
  static readonly WEAPON_BAG_TYPES: readonly number[] = [ItemType.itWeapon];
  static readonly DEFEND_BAG_TYPES = kinds(ItemType.itHelmet, 9);
  /** Relics. */
  static readonly GOD_BAG_TYPES = kinds(ItemType.itRelic1, 6);
  static readonly SOUL_CARD_BAG_TYPES = kinds(ItemType.itSoulCard1, 6);
  static readonly ELEMENT_EQUIP_BAG_PHY_TYPES = kinds(ItemType.itElePhyGodSword, ELEMENT_SLOTS);
  static readonly ELEMENT_EQUIP_BAG_ICE_TYPES = kinds(ItemType.itEleIceGodSword, ELEMENT_SLOTS);
  static readonly ELEMENT_EQUIP_BAG_FIRE_TYPES = kinds(ItemType.itEleFireGodSword, ELEMENT_SLOTS);
  static readonly ELEMENT_EQUIP_BAG_HOLY_TYPES = kinds(ItemType.itEleHolyGodSword, ELEMENT_SLOTS);
  static readonly ELEMENT_EQUIP_BAG_DARK_TYPES = kinds(ItemType.itEleDarkGodSword, ELEMENT_SLOTS);
  /** The weapon and the nine pieces of defence. */
  static readonly EQUIP_TYPES = [...StdItemType.WEAPON_BAG_TYPES, ...StdItemType.DEFEND_BAG_TYPES];
  static readonly CAN_USE_ITEM_TYPES: readonly number[] = [
    ItemType.itChangeName,
    ItemType.itVipItem,
    ItemType.itEventItem,
    ItemType.itFingerTep,
    ItemType.itAwardItem,
    ItemType.itRelicBlessUp,
    ItemType.itRedPacket,
    ItemType.itIndepRateRandGift,
  ];
  static readonly GIFT_ITEM_TYPES: readonly number[] = [
    ItemType.itOptionalGift,
    ItemType.itRandGift,
    ItemType.itFixedGift,
    ItemType.itIndepRateRandGift,
  ];

  static readonly isWeapon = (kind: number): boolean => kind === ItemType.itWeapon;
  static readonly isDefend = among(StdItemType.DEFEND_BAG_TYPES);
  static readonly isGod = among(StdItemType.GOD_BAG_TYPES);
  static readonly isSoulCard = among(StdItemType.SOUL_CARD_BAG_TYPES);
  static readonly isElementEquip = (kind: number): boolean => StdItemType.getElementEquipType(kind) > 0;
  /** Soul cards are none. */
  static readonly isEquip = (kind: number): boolean =>
    StdItemType.EQUIP_TYPES.includes(kind) || StdItemType.isGod(kind) || StdItemType.isElementEquip(kind);
  static readonly isCanUseItem = (kind: number): boolean => StdItemType.CAN_USE_ITEM_TYPES.includes(kind);
  static readonly isGiftItem = (kind: number): boolean => StdItemType.GIFT_ITEM_TYPES.includes(kind);
  static readonly isPet = (kind: number): boolean => kind === ItemType.itPet;
  static readonly isArtifact = (kind: number): boolean => kind === ItemType.itArtifact;
  /** Runes. */
  static readonly isFuwen = (kind: number): boolean => kind === ItemType.itFuWen;
  static readonly isRedPacketItem = (kind: number): boolean => kind === ItemType.itRedPacket;
  /** Gems. */
  static readonly isBaoshi = (kind: number): boolean => kind === ItemType.itDiamond;
  static readonly isChessboard = (kind: number): boolean => kind === ItemType.itChessBoard;
  static readonly isGodGear = (kind: number): boolean => kind === ItemType.itSoulEquipMaterial;

  /** The bag that holds items of the kind. Gems and gem boards lie in the common one. */
  static getBagType(kind: number): number {
    if (StdItemType.isWeapon(kind)) return BagType.enBag_Weapon;
    if (StdItemType.isDefend(kind)) return BagType.enBag_Defence;
    if (StdItemType.isGod(kind)) return BagType.enBag_Relic;
    if (StdItemType.isSoulCard(kind)) return BagType.enBag_SoulCard;
    const element = StdItemType.getElementEquipType(kind);
    return element ? BagType.enBag_PhysicalElementEquip + element - 1 : BagType.enBag_Other;
  }

  /** 1 physical, 2 ice, 3 fire, 4 holy, 5 dark; 0 is no element equipment. */
  static getElementEquipType(kind: number): number {
    return elementOf.get(kind) ?? 0;
  }

  /** The slot of element equipment, from 0; −1 is no element equipment. */
  static getElementEquipIndex(kind: number): number {
    return ELEMENTS[StdItemType.getElementEquipType(kind) - 1]?.indexOf(kind) ?? -1;
  }

  static getDefendEquipTypeName(kind: number): Markup {
    return App.getLanCustom(`item_type_${kind}`);
  }
}

const ELEMENTS = [
  StdItemType.ELEMENT_EQUIP_BAG_PHY_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_ICE_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_FIRE_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_HOLY_TYPES,
  StdItemType.ELEMENT_EQUIP_BAG_DARK_TYPES,
];
/** Every item is asked for its element, also when hundreds come at once. */
const elementOf = new Map(ELEMENTS.flatMap((set, i) => set.map((kind) => [kind, i + 1] as const)));
