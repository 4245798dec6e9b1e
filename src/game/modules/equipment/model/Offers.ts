import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { EquipmentData } from './EquipmentData';
import { EquipmentManager } from './EquipmentManager';

const { enBag_Depot } = gameProto.enum_def.BagType;
const { isDefend, isElementEquip, isEquip, isGod } = StdItemType;

/** Everything else that is offered is used. */
export const isWearable = (item: VoItemData): item is EquipmentData => isEquip(item.itemType) || isGod(item.itemType);

/** Whether the player should be asked to put on or use what has just come into his bag. */
export function isWorthOffering(item: VoItemData, bag?: number): boolean {
  const hero = App.acModel;
  if (!item.itemConfigId || !hero || bag === enBag_Depot || isOldNews(item.series)) return false;
  if (isElementEquip(item.itemType)) return false;
  const row = CFG_Item.getOrNull(item.itemConfigId);
  if (!row || (row.conds?.[0]?.value ?? 0) > hero.lv) return false;
  return isWearable(item) ? isUpgrade(item) : !!row.hintUse;
}

/** The player himself has just taken it off, or used some of it. He is asked again when it changes the next time. */
function isOldNews(key: string): boolean {
  const [worn, bag] = [EquipmentManager.instance, BagManager.instance];
  if (worn.getLastOffSeries() === key) worn.clearLastOffSeries();
  else if (bag.getLastUseSeries() === key) bag.clearLastUseSeries();
  else return false;
  return true;
}

function isUpgrade(piece: EquipmentData): boolean {
  const { itemType: slot, suitId } = piece;
  const manager = EquipmentManager.instance;
  const worn = manager.getWearEqDataByType(slot);
  if (!worn) return true;
  if (worn.getScore() >= piece.getScore()) return false;
  // The best pieces are a matter of taste.
  const limit = Number(CFGGlobalDefine.getByKey('auto_equip_quality_limit') || Infinity);
  if (isDefend(slot) && piece.getQuality() >= limit) return false;
  const parts = manager.getDefendActivedSuit(slot, worn.suitId);
  const [lowest] = parts;
  const breaksSuit =
    !!lowest && lowest.id !== suitId && manager.getActiveSuitCunt(lowest.id, lowest.lv, parts.length) > 0;
  return !breaksSuit;
}

/** They are offered for the same slot, or are the same stack. */
const areRivals = (a: VoItemData, b: VoItemData): boolean =>
  isWearable(a) ? isWearable(b) && a.itemType === b.itemType : a.series === b.series;

/** Of pieces for the same slot the better one counts. */
function queue(list: VoItemData[], item: VoItemData): void {
  const place = list.findIndex((other) => areRivals(item, other));
  if (place < 0) list.push(item);
  else if (isWearable(item) && item.getScore() > list[place]!.getScore()) list[place] = item;
}

/** What the player is asked about, one after the other. */
export class Offers {
  current: VoItemData | null = null;
  private waiting: VoItemData[] = [];
  /** What came while nothing may be shown. */
  private held: VoItemData[] = [];

  /** True if it takes the place of what is shown. */
  add(item: VoItemData): boolean {
    const { current } = this;
    if (!current || !areRivals(item, current)) {
      queue(this.waiting, item);
      return false;
    }
    if (isWearable(item) && item.getScore() <= current.getScore()) return false;
    this.current = item;
    return true;
  }

  /** For later, with what is shown. */
  hold(item: VoItemData): void {
    queue(this.held, item);
    if (this.current) queue(this.held, this.current);
    this.current = null;
  }

  next(): VoItemData | null {
    for (const item of this.held.splice(0)) this.add(item);
    this.current = this.waiting.shift() ?? null;
    return this.current;
  }

  remove(item: VoItemData): void {
    this.waiting = this.waiting.filter((other) => other !== item);
  }

  clear(): void {
    this.waiting = [];
    this.held = [];
  }
}
