/*
 * Draws one payment tier with its price, its rewards and its state, and claims it when the button
 * is tapped. UpdateItem stores the tier through the base class, and fetch later reads it back from
 * mData, so the button acts on the tier drawn last.
 */
import { App } from '../../../../App';
import type { CFG_FakeRecharge } from '../../../../config/autoCFG/ConfigInterface';
import { markup } from '../../../../engine/parts/markup';
import { Misc15 } from '../../../net/protocol/Misc15';
import { BagManager } from '../../bag/model/BagManager';
import { TierRow } from '../../commonComp/rewards/TierRow';
import { itemsOf } from '../../shop/model/awards';
import { now } from '../../shop/model/buying';
import { stateOfWelfare } from '../model/rewards';

/** What a sum of all payments brings. */
export class BossKillRechargeItem extends TierRow<CFG_FakeRecharge> {
  protected override onLoad(): void {
    this.btnGet.setOnClick(this.fetch, this);
  }

  override UpdateItem(tier: CFG_FakeRecharge, index = 0): void {
    super.UpdateItem(tier, index);
    const needed = tier.condition[0]?.value ?? 0;
    const state = stateOfWelfare(tier);
    // Progress is passed while the tier is still out of reach: with 30 paid and 100 needed it is
    // [30, 100]. In other states it stays undefined.
    this.showTier({
      text: markup`${needed}元`,
      progress: state === 'later' ? [App.acModel?.allRechargeCount ?? 0, needed] : undefined,
      isRecharge: true,
      items: itemsOf(tier.awards),
      state,
    });
  }

  private fetch(): void {
    const { mData: tier } = this;
    const isDue = tier && stateOfWelfare(tier) === 'due';
    // Room in the bag is checked before anything is sent. The request counts tiers from zero, so
    // tier id 1 goes out as 0.
    if (isDue && BagManager.instance.checkCanPutInBagList(itemsOf(tier.awards)))
      now(() => Misc15.sendGetFakeRechargeAward(tier.id - 1));
  }
}
