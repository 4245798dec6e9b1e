import type { Markup } from '../../../engine/parts/markup';
import { CFG_RelicName } from '../../autoCFG/ConfigInterface';
import { groupBy } from '../groupBy';
import { once } from '../once';

/** Names and pictures of relics by kind and suit. Suit 0 is the plain relic. */
export class CFG_RelicNameCfg extends CFG_RelicName {
  private static readonly kinds = once(() => [...groupBy(CFG_RelicNameCfg.getList(), ({ id }) => id).values()]);

  static getRelicName(kind: number, suit: number): Markup {
    return CFG_RelicNameCfg.find(kind, suit)?.name ?? '';
  }

  static getRelicIcon(kind: number, suit: number): string {
    return CFG_RelicNameCfg.find(kind, suit)?.icon ?? '';
  }

  /** What the kind is called. */
  static getNameType(kind: number): Markup {
    return CFG_RelicNameCfg.find(kind, 0)?.nameType ?? '';
  }

  /** The rows of each kind, as the watch list of the auction shows them. */
  static getAuctionSettingsList(): readonly (readonly CFG_RelicNameCfg[])[] {
    return CFG_RelicNameCfg.kinds();
  }

  /** Where a relic stands in that list; −1 for what it doesn't hold. */
  static getIdxs(kind: number, suit: number): [kind: number, suit: number] {
    const kinds = CFG_RelicNameCfg.kinds();
    const place = kinds.findIndex(([first]) => first?.id === kind);
    return [place, kinds[place]?.findIndex(({ suitId }) => suitId === suit) ?? -1];
  }

  private static find(kind: number, suit: number): CFG_RelicNameCfg | null {
    return CFG_RelicNameCfg.findByKeys([kind, suit], [`找不到遗物类型:${kind}`, `找不到遗物套装id:${suit}`]);
  }
}
