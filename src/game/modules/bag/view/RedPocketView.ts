/*
 * Adds up what a batch of red packets gave and what it was worth, then tells how far the player is
 * from the next recharge reward of the day. The view data pairs voItems with countList by
 * position. Each packet is looked up in the tables first, and the view closes at once if one can't
 * be resolved. Otherwise the three labels are filled, the last one by nextReward.
 */
import { App } from '../../../../App';
import {
  CFG_DailyTotalRecharge,
  CFG_Item_RedPacket,
  CFG_StoreRmbItem,
} from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import { type Markup, markup, type Own } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ownNumber } from '../../../../manager/ownNumber';
import { BaseView } from '../../../component/base/BaseView';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { VoItemData } from '../model/VoItemData';

/**
 * Adds the data of this view to the shared ViewData interface. Inside the block ViewId is the one
 * that ViewConst exports, so it needs no import.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.RED_PACKET_USE_VIEW]: Opened;
  }
}
interface Opened {
  readonly voItems: readonly VoItemData[];
  /** How many of each. */
  readonly countList: readonly number[];
}

const gold = <Text extends string | number>(text: Own<Text>): Markup =>
  HtmlUtils.makeSampleHtml(text as Markup, '#eed757', 24);

/** What was in the red packets, and how they count for the rewards of the day. */
export class RedPocketView extends BaseView<Opened> {
  titleLab!: Label;
  txtLab!: Label;
  descLab!: RichTextEx;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const packets = this.viewData.voItems.map(({ itemConfigId }, i) => {
      const packet = CFG_Item_RedPacket.getOrNull(itemConfigId);
      // Only the first reward of a packet counts. A packet without a row or with an empty list has
      // none and becomes null below.
      const [reward] = packet?.reward ?? [];
      const offer = packet && CFG_StoreRmbItem.getOrNull(packet.recharge_id);
      return reward && offer ? { reward, worth: offer.rmb, times: this.viewData.countList[i] ?? 0 } : null;
    });
    const known = packets.filter((packet) => packet !== null);
    const last = known.at(-1);
    // One unresolved packet is enough to close, so a partial sum is never shown. An empty list of
    // packets closes too, since it has no last one.
    if (!last || known.length < packets.length) return this.close();
    // The name comes from the last packet alone, while the amount covers all of them, so the
    // packets of one batch must give the same item.
    const { id, type, count } = last.reward;
    // Two packets that give 100 and 50, opened three times and twice, make 3 × 100 + 2 × 50 = 400.
    const amount = known.reduce((sum, { reward, times }) => sum + reward.count * times, 0);
    const worth = known.reduce((sum, { worth, times }) => sum + worth * times, 0);
    this.txtLab.string = `${GlobalFunc.parseItem(id, type, count)?.getName() ?? ''}${amount}已到账`;
    this.titleLab.string = `${worth}`;
    // The stored total is taken as it was before these packets, as their worth is added here.
    this.descLab.string = nextReward(ownNumber(Prop.DailyTotalRecharge) + worth);
  }
}

/** The rewards change from day to day and begin again after the last one. */
function nextReward(recharged: number): Markup {
  const days = Object.keys(CFG_DailyTotalRecharge.getOrign() ?? {}).length;
  // Open days count from 1. With seven days in the table, day 7 gives 6 % 7 + 1 = 7 and day 8
  // gives 7 % 7 + 1 = 1.
  const day = ((App.TimeManager.getOpenDay() - 1) % days) + 1;
  const tiers = CFG_DailyTotalRecharge.getGroup(day);
  // Relies on tiers that rise in total_rmb and are numbered from 1 without gaps. With tiers of 6,
  // 30 and 98 and 40 recharged, the second is reached, the third is next and 58 are still to go.
  // Below the first tier the 0 leads to tier 1.
  const reached = tiers.findLast(({ total_rmb }) => total_rmb <= recharged)?.index ?? 0;
  const next = CFG_DailyTotalRecharge.getByKeys(day, reached + 1);
  if (!next) return markup`${gold('【今日累充】')}已达标`;
  return markup`再充值${gold(next.total_rmb - recharged)}元可领取${gold('【累充奖励】')}`;
}
