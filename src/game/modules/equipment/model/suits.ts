import { App } from '../../../../App';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_EquipQualityAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipQualityAttrCfg';
import { CFG_SuitCfg } from '../../../../config/newCfg/equipment/CFG_SuitCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { AttrList } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import type { EquipmentData } from './EquipmentData';
import { copyOf } from './relics';
import { equipment } from './WornEquipment';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.RELIC_CHANGE_TIPS_VIEW]: readonly [worn: EquipmentData, former: EquipmentData] & {
      /** Instead of the usual words. */
      readonly title?: string;
      readonly content?: string;
    };
  }
}

/** A piece of a suit that counts. */
interface SuitPart {
  /** Its slot. */
  readonly type: number;
  /** Of the suit. */
  readonly id: number;
  readonly lv: number;
  readonly quality: number;
}

const ARMOUR_SLOTS = 6;
/** Suits count among the armour and among the jewellery, each by itself. */
export const DEFIND_TYPES1 = StdItemType.DEFEND_BAG_TYPES.slice(0, ARMOUR_SLOTS);
export const DEFIND_TYPES2 = StdItemType.DEFEND_BAG_TYPES.slice(ARMOUR_SLOTS);
export const isDefendType1 = (slot: number): boolean => DEFIND_TYPES1.includes(slot);
export const isDefendType2 = (slot: number): boolean => DEFIND_TYPES2.includes(slot);

/** The pieces of a suit that are worn in the group of a slot. */
function partsOf(slot: number, suit: number): EquipmentData[] {
  const group = [DEFIND_TYPES1, DEFIND_TYPES2].find((slots) => slots.includes(slot));
  return group && suit > 0 ? equipment.wornIn(group).filter(({ suitId }) => suitId === suit) : [];
}

const skillIn = (attrs: AttrList | undefined): number | null =>
  attrs?.find(({ type }) => type === Attr.aLearnActiveSkill)?.value ?? null;

export const suits = {
  /** The slots that a suit would count with a piece in this one, which comes first. */
  getActiveSuitEquips(slot: number, suit: number, leastQuality: number): number[] {
    if (suit <= 0 || !StdItemType.isDefend(slot)) return [];
    const others = partsOf(slot, suit).filter(
      ({ itemType, itemQuality }) => itemType !== slot && itemQuality >= leastQuality,
    );
    return [slot, ...others.map(({ itemType }) => itemType)];
  },

  /** The worn pieces of a suit, those of the lowest level first. */
  getDefendActivedSuit(slot: number, suit: number, withoutSlot = false): SuitPart[] {
    return partsOf(slot, suit)
      .filter(({ itemType }) => !withoutSlot || itemType !== slot)
      .map(({ itemType, suitId, itemQuality }) => ({
        type: itemType,
        id: suitId,
        lv: CFG_EquipQualityAttrCfg.getSuitLv(itemQuality),
        quality: itemQuality,
      }))
      .sort((a, b) => a.lv - b.lv);
  },

  /** How many pieces the highest step asks for that so many pieces reach. */
  getActiveSuitCunt(suit: number, level: number, pieces: number): number {
    const steps = Object.values(CFG_SuitCfg.getSuitInfo(suit, level) ?? {});
    return Number(steps.findLast(({ cnt }) => Number(cnt) <= pieces)?.cnt ?? 0);
  },

  /** The first step of the suit that all three pieces of jewellery belong to. */
  getActiveDefendSuit2(): CFG_SuitCfg | null {
    const [first, ...others] = equipment.wornIn(DEFIND_TYPES2);
    if (!first?.suitId || others.length < 2 || others.some(({ suitId }) => suitId !== first.suitId)) return null;
    const levels = [first, ...others].map(({ itemQuality }) => CFG_EquipQualityAttrCfg.getSuitLv(itemQuality));
    return CFG_SuitCfg.getSuitInfo(first.suitId, Math.min(...levels))?.[1] ?? null;
  },

  /** The skill that the jewellery teaches. */
  getDefendType2Skill(): number | null {
    return skillIn(suits.getActiveDefendSuit2()?.attr);
  },

  /** The skill that the relics teach: that of the last one. */
  getRelicSuitSkill(): number | null {
    const relics = equipment.wornIn(StdItemType.GOD_BAG_TYPES).filter(({ suitId }) => suitId > 0);
    const skills = relics.map(({ suitId }) => skillIn(CFG_SuitCfg.getSuitInfo(suitId, 1)?.[1]?.attr));
    return skills.findLast((skill) => skill !== null) ?? null;
  },

  /** Tells the player that the relic that he took off was blessed higher than the new one. */
  checkRelicChangeTips(kind: number): void {
    const former = equipment.takeOffRelicEquip;
    const worn = StdItemType.isGod(kind) ? equipment.getWearEqDataByType(kind) : null;
    if (!worn || former?.itemType !== kind || worn.blessLv >= former.blessLv) return;
    App.ViewManager.show(ViewId.RELIC_CHANGE_TIPS_VIEW, [worn, copyOf(former)]);
  },
};
