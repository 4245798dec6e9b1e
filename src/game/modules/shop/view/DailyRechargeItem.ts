import { App } from '../../../../App';
import type { CFG_DailyTotalRecharge } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Misc15 } from '../../../net/protocol/Misc15';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { CommonAdBtn } from '../../commonComp/CommonAdBtn';
import { TierRow } from '../../commonComp/TierRow';
import { claim } from '../model/buying';
import { isTierDue, isTierTaken, RechargeTier } from '../model/dailyOffers';

/** What a sum of today's payments brings. The first row is free for an advertisement, where there are any. */
export class DailyRechargeItem extends TierRow<CFG_DailyTotalRecharge> {
  freeMoney!: Node;
  btnAds!: CommonAdBtn;
  private things: readonly VoItemData[] = [];

  protected override onLoad(): void {
    this.btnGet.setOnClick(this.onClickReceive, this);
  }

  override UpdateItem(tier: CFG_DailyTotalRecharge, index = 0): void {
    super.UpdateItem(tier, index);
    const { type, total_rmb, reward, ads_id } = tier;
    const isFree = type === RechargeTier.Free;
    const isTaken = isTierTaken(tier);
    const isDue = isTierDue(tier) || (isFree && !isTaken);
    this.things = reward.flatMap(({ id, type, count }) => GlobalFunc.parseItem(id, type, count) ?? []);
    this.showTier({
      text: isFree ? '' : markup`${total_rmb}元`,
      progress: isFree || isTaken || isDue ? undefined : [App.acModel?.dailyTotalRecharge ?? 0, total_rmb],
      items: this.things,
      state: isTaken ? 'taken' : isDue ? 'due' : 'later',
    });
    this.freeMoney.active = isFree;
    const hasAds = isFree && !isTaken && App.SdkManger.hasAd(false);
    this.btnAds.node.active = hasAds;
    if (hasAds) this.btnGet.node.active = false;
    this.btnAds.canWatch = () => BagManager.instance.checkCanPutInBagList(this.things);
    if (isFree)
      this.btnAds.initAdInfo(
        ads_id,
        () => void this.onClickReceive(),
        this,
        '领取',
        undefined,
        () => App.showTip('广告播放失败'),
      );
  }

  private onClickReceive(): unknown {
    const tier = this.mData;
    if (!tier || isTierTaken(tier) || !BagManager.instance.checkCanPutInBagList(this.things)) return undefined;
    return claim(() => Misc15.sendGetDailyRechargeAward(tier.index), Prop.DailyTotalRechargeStatus);
  }
}
