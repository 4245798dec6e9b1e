/*
 * Draws one tier of the day's payments as a row, and fetches its reward. UpdateItem works out
 * whether the tier is taken, due or still to come and passes that to the base's showTier; a free
 * tier then swaps the ordinary button for the one with the advertisement. Both buttons are given
 * onClickReceive, so there is one way to the server.
 */
import { App } from '../../../../App';
import type { CFG_DailyTotalRecharge } from '../../../../config/autoCFG/ConfigInterface';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { Misc15 } from '../../../net/protocol/Misc15';
import type { CommonAdBtn } from '../../commonComp/prices/CommonAdBtn';
import { TierRow } from '../../commonComp/rewards/TierRow';
import { itemsOf } from '../model/awards';
import { now } from '../model/buying';
import { isTierDue, isTierTaken, RechargeTier } from '../model/dailyOffers';

/** What a sum of today's payments brings. The first row is free for an advertisement. */
export class DailyRechargeItem extends TierRow<CFG_DailyTotalRecharge> {
  freeMoney!: Node;
  btnAds!: CommonAdBtn;

  protected override onLoad(): void {
    this.btnGet.setOnClick(this.onClickReceive, this);
  }

  override UpdateItem(tier: CFG_DailyTotalRecharge, index = 0): void {
    super.UpdateItem(tier, index);
    const { type, total_rmb, reward, ads_id } = tier;
    const isFree = type === RechargeTier.Free;
    const isTaken = isTierTaken(tier);
    // The free tier asks for no payment, so it is due until it is taken.
    const isDue = !isTaken && (isFree || isTierDue(tier));
    // Progress is given only for a tier out of reach: with 6 paid towards 30 it is 6 and 30.
    this.showTier({
      text: isFree ? '' : markup`${total_rmb}元`,
      progress: isTaken || isDue ? undefined : [App.acModel?.dailyTotalRecharge ?? 0, total_rmb],
      isRecharge: true,
      items: itemsOf(reward),
      state: isTaken ? 'taken' : isDue ? 'due' : 'later',
    });
    this.freeMoney.active = isFree;
    this.btnAds.node.active = isFree && !isTaken;
    if (!isFree) return;
    // Has to follow showTier, so that the free row's hidden button has the last word.
    this.btnGet.node.active = false;
    const onFail = (): void => App.showTip('广告播放失败');
    this.btnAds.initAdInfo(ads_id, this.onClickReceive, this, '领取', undefined, onFail);
  }

  private onClickReceive(): void {
    const tier = this.mData;
    // Asked again at the tap, as the tier may have been taken since the row was drawn.
    if (tier && !isTierTaken(tier)) now(() => Misc15.sendGetDailyRechargeAward(tier.index));
  }
}
