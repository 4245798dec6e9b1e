/*
 * Shows how much was paid today, how far the next tier is, and all the tiers as a list. Everything
 * is drawn anew by updateContent, when the page opens, when the sum or the taken tiers change, and
 * when the day turns. The page keeps no state of its own, and its button leads over to the shop.
 */
import { App } from '../../../../App';
import type { CFG_DailyTotalRecharge } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import { markup } from '../../../../engine/parts/markup';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { isTierTaken, RechargeTier, rechargeTiers } from '../model/dailyOffers';

/**
 * The page number handed to the shop window.
 */
const RECHARGE = 0;

/** What today's payments bring besides, and a present for everybody. */
export class DailyRechargePage extends BasePage {
  list!: VirtualViewList<CFG_DailyTotalRecharge>;
  totalRecharge!: RichTextEx;
  labDesc!: RichTextEx;
  countdownLab!: CustomTimeLab;
  btnGo!: UIButton;

  protected override onLoad(): void {
    this.list.SetItemAppearAnimation(FADE_IN);
    const numbers = [Prop.DailyTotalRecharge, Prop.DailyTotalRechargeStatus];
    this.redrawOn(
      [...numbers.map((id) => dynEvent(GameEvent.ACMODEL_PROP, id)), GameEvent.CROSS_DAY],
      this.updateContent,
    );
    this.btnGo.setOnClick(this.onClickGo, this);
  }

  override onPage(): void {
    this.updateContent();
  }

  private updateContent(): void {
    const { TimeManager: time, acModel: hero } = App;
    // Both times are the server's, so a wrong clock on the device doesn't shift the countdown.
    this.countdownLab.startMs(time.tomorrowZeroSecondMS - time.getCurServerMS());
    const total = hero?.dailyTotalRecharge ?? 0;
    const tiers = rechargeTiers();
    // Takes the first paid tier above the sum, so the tiers have to come in rising order. With 30
    // paid and tiers at 6, 30 and 68, it finds 68 and the text asks for 38 more; past the last
    // tier the text is empty.
    const next = tiers.find(({ type, total_rmb }) => type === RechargeTier.Paid && total_rmb > total);
    this.totalRecharge.string = markup`累计充值：<color=#FFE13B>${total}</color> 元`;
    this.labDesc.string = next ? markup`再充值<color=#FFE13B>${next.total_rmb - total}</color>元可领取一下档奖励` : '';
    // Taken tiers sink to the end, and within each half the index decides: if 1 is taken, tiers 1,
    // 2, 3 become 2, 3, 1. The copy leaves the list from rechargeTiers in its order, as sort works
    // in place.
    this.list.UpdateData(
      [...tiers].sort((a, b) => Number(isTierTaken(a)) - Number(isTierTaken(b)) || a.index - b.index),
    );
  }

  private onClickGo(): void {
    // Closing comes first; the other way round it would hit the window just shown.
    App.ViewManager.closeByUri(ViewId.SHOP_VIEW);
    App.ViewManager.show(ViewId.SHOP_VIEW, [RECHARGE]);
  }
}
