import { CFG_AuctionBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_RelicNameCfg } from '../../../../config/newCfg/equipment/CFG_RelicNameCfg';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { Store, StoreType } from '../../../../manager/settings/Store';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { VoAuctionItem } from './VoAuctionItem';

/** What counts: as it was when the player saved it last. */
interface MyConcern {
  /** Places in the list of levels, from 1; 0 for none. */
  readonly levelRange1: number;
  readonly levelRange2: number;
  readonly equipmentQuality: number;
  /** 1: blessing and suit have to fit. 0: one of them is enough. */
  readonly filterType: number;
  /** 1 if the blessing counts at all. */
  readonly equipmentBlessedLevel: number;
  /** Place in the list of blessings, from 1; 0 for any. */
  readonly relicBlessedLevel: number;
  /** For each kind of relic, a bit for each of its suits. */
  readonly relicMaskCodes: readonly number[];
}

/** What the page of the watch list shows when it opens. */
interface WatchSetting {
  readonly level1: number;
  readonly level2: number;
  readonly quality: number;
  readonly blessedLevel: number;
  /** Whether the blessing counts. */
  readonly zf: boolean;
  readonly filter: number;
  /** The suits, as above. */
  readonly filterType: readonly number[];
}

/** The first five suits of a kind. */
const USUAL_SUITS = 31;
const KINDS = 6;
// biome-ignore format: a table
const DEFAULT: WatchSetting = {
  level1: 0, level2: 0, quality: 0, blessedLevel: 0, zf: false, filter: 0,
  filterType: new Array<number>(KINDS).fill(USUAL_SUITS),
};

const SINGLE_KEYS = [
  [Store.RELIC_LEVEL1, StoreType.int8, 0, 'levelRange1'],
  [Store.RELIC_LEVEL2, StoreType.int8, 0, 'levelRange2'],
  [Store.RELIC_QUALITY, StoreType.int8, 0, 'equipmentQuality'],
  [Store.AUCTION_FILTER_TYPE, StoreType.bit, 0, 'filterType'],
  [Store.AUCTION_BLESSED_LIMIT, StoreType.bit, 0, 'equipmentBlessedLevel'],
  [Store.RELIC_BLESSED_LEVEL, StoreType.int8, 0, 'relicBlessedLevel'],
] as const;

const read = (key: number, type = StoreType.int8): number => Store.getItemServer(key, type);
/** It leaves with the next change that is sent. */
const write = (key: number, value: number, type = StoreType.int8): void => Store.setItemServer(key, value, type, false);
const isSaved = (): boolean => read(Store.AUCTION_SAVE_CHECKED, StoreType.bit) === 1;
const suitsOf = (row: number): number => (isSaved() ? read(Store.RELIC_1 + row) : USUAL_SUITS);

/** What the player looks for in the auction. His choices lie among the settings that the server keeps. */
export abstract class Watch {
  auctionMyConcernData: MyConcern | null = null;
  publicdefaultSetting: WatchSetting | null = null;

  getSingleKeys(): readonly (readonly [key: number, type: StoreType, reset: number])[] {
    return SINGLE_KEYS.map(([key, type, reset]) => [key, type, reset]);
  }
  getRelicKeys(): readonly number[] {
    return CFG_RelicNameCfg.getAuctionSettingsList().map((_, row) => Store.RELIC_1 + row);
  }
  getKeyName(key: number): Exclude<keyof MyConcern, 'relicMaskCodes'> | null {
    return SINGLE_KEYS.find(([one]) => one === key)?.[3] ?? null;
  }

  initAuctionMyConcernData(): void {
    const single = SINGLE_KEYS.map(([key, type, , name]) => [name, read(key, type)]);
    const relicMaskCodes = this.getRelicKeys().map((_, row) => suitsOf(row));
    this.auctionMyConcernData = { ...Object.fromEntries(single), relicMaskCodes };
  }

  /** From now on the settings count as they stand on the page. */
  saveAuctionMyConcernData(): void {
    Store.syncServerSetting();
    this.initAuctionMyConcernData();
  }
  resetAuctionMyConcernData(): void {
    for (const [key, type, reset] of SINGLE_KEYS) write(key, reset, type);
    for (const key of this.getRelicKeys()) write(key, USUAL_SUITS);
    this.saveAuctionMyConcernData();
  }

  initDefaultSetting(reload = true): WatchSetting {
    if (this.publicdefaultSetting && !reload) return this.publicdefaultSetting;
    this.publicdefaultSetting = {
      level1: read(Store.RELIC_LEVEL1),
      level2: read(Store.RELIC_LEVEL2),
      quality: read(Store.RELIC_QUALITY),
      blessedLevel: read(Store.RELIC_BLESSED_LEVEL),
      zf: read(Store.AUCTION_BLESSED_LIMIT, StoreType.bit) === 1,
      filter: read(Store.AUCTION_FILTER_TYPE, StoreType.bit),
      filterType: DEFAULT.filterType.map((_, row) => suitsOf(row)),
    };
    return this.publicdefaultSetting;
  }
  resetDefaultSetting(): WatchSetting {
    this.publicdefaultSetting = DEFAULT;
    return DEFAULT;
  }
  /** What the player chose and never saved is forgotten: the page begins with what it shows. */
  beginChoice(): WatchSetting {
    const setting = this.initDefaultSetting(false);
    write(Store.RELIC_LEVEL1, setting.level1);
    write(Store.RELIC_LEVEL2, setting.level2);
    write(Store.RELIC_QUALITY, setting.quality);
    write(Store.RELIC_BLESSED_LEVEL, setting.blessedLevel);
    write(Store.AUCTION_BLESSED_LIMIT, Number(setting.zf), StoreType.bit);
    write(Store.AUCTION_FILTER_TYPE, setting.filter, StoreType.bit);
    for (const [row, suits] of setting.filterType.entries()) write(Store.RELIC_1 + row, suits);
    return setting;
  }

  isMyConcernItem({ itemData }: Pick<VoAuctionItem, 'itemData'>): boolean {
    const watched = this.auctionMyConcernData;
    if (!watched || !isSaved() || !isOfLevel(itemData, watched)) return false;
    if (itemData.getQuality() < watched.equipmentQuality) return false;
    const fits = [isBlessed(itemData, watched), isOfSuit(itemData, watched)];
    return watched.filterType === 1 ? fits.every(Boolean) : fits.some(Boolean);
  }
}

function isOfLevel({ itemConfigId }: VoItemData, { levelRange1, levelRange2 }: MyConcern): boolean {
  const needed = CFG_Item.getOrNull(itemConfigId)?.conds?.[0]?.value;
  const { follow_level: levels } = CFG_AuctionBase.getConstants();
  return needed !== undefined && needed >= (levels[levelRange1 - 1] ?? 0) && needed <= (levels[levelRange2 - 1] ?? 0);
}
function isBlessed({ blessLv }: VoItemData, { equipmentBlessedLevel, relicBlessedLevel }: MyConcern): boolean {
  const { relicbless: blessings } = CFG_AuctionBase.getConstants();
  return equipmentBlessedLevel !== 1 || blessLv >= (blessings[relicBlessedLevel - 1] ?? 0);
}
function isOfSuit({ itemType, suitId }: VoItemData, { relicMaskCodes }: MyConcern): boolean {
  const [row, suit] = CFG_RelicNameCfg.getIdxs(itemType, suitId);
  return suit >= 0 && ((relicMaskCodes[row] ?? 0) & (1 << suit)) > 0;
}
