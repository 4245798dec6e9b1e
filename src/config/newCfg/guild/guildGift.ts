import { App } from '../../../App';
import { Logger } from '../../../framework/log/Logger';
import { CFG_GuildGiftBag, CFG_GuildGiftBargain } from '../../autoCFG/ConfigInterface';
import type { RewardList } from '../../struct/cells';

// Tables of the gift whose price the members cut.

/** What it holds, by the day of the server. */
export class CFG_GuildGiftBagCfg extends CFG_GuildGiftBag {
  static getBargainGiftList(): RewardList {
    if (!CFG_GuildGiftBagCfg.getOrign()) Logger.error('找不到公会砍价礼包配置');
    const day = App.TimeManager.getOpenDay();
    const isToday = ({ range: [first = 0, last = 0] }: CFG_GuildGiftBagCfg): boolean => first <= day && day <= last;
    return CFG_GuildGiftBagCfg.getGroup().find(isToday)?.awards ?? [];
  }
}

/** What is left of its price after each cut. */
export class CFG_GuildGiftBargainCfg extends CFG_GuildGiftBargain {
  static getBargainLastPrice(cut: number): number {
    return CFG_GuildGiftBargainCfg.findByKeys([cut], ['找不到公会砍价配置'])?.lastNum ?? 0;
  }
  static getMaxBargainTimes(): number {
    const last = CFG_GuildGiftBargainCfg.getGroup().at(-1);
    if (!last) Logger.error('找不到公会砍价配置');
    return last?.id ?? 0;
  }
}
