/*
 * Shows a reward advertisement's text with its remaining count, and starts the advertisement on a
 * tap. `initAdInfo` stores the settings and draws the label, which is drawn again at each
 * `AD_DATA_CHANGE`. Until then the id is 0 and a tap does nothing.
 */
import { App } from '../../../../App';
import { CFG_ADSConfig } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { RichText } from '../../../../engine/components/RichText';
import { escape, markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ColorUtils } from '../../../utils/ColorUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';

type Callback = (() => void) | null;

/** Plays an advertisement for a reward, and says how many are left today. */
export class CommonAdBtn extends BComponent {
  descLab!: RichText;
  btn!: UIButton;
  /** Shown while the advertisement cools down. */
  coolingTip: '广告冷却中' | '广告次数不足' = '广告冷却中';
  private adId = 0;
  private desc = '';
  private leftColor: string = ColorUtils.GREEN_STRING;
  private onSuccess: Callback = null;
  private onFail: Callback = null;

  protected override onLoad(): void {
    this.btn.setOnClick(this.watchAd, this);
    this.listen(GameEvent.AD_DATA_CHANGE, this.updateLabel);
  }

  initAdInfo(
    adId: number,
    onSuccess: () => void,
    target: unknown,
    desc = '观看广告',
    leftColor: string = ColorUtils.GREEN_STRING,
    onFail: Callback = null,
  ): void {
    Object.assign(this, { adId, desc, leftColor });
    this.onSuccess = onSuccess.bind(target);
    // Binding here lets both callbacks run later without their target; a missing `onFail` becomes
    // null and is skipped.
    this.onFail = onFail?.bind(target) ?? null;
    this.updateLabel();
  }

  private updateLabel(): void {
    const left = App.SdkManger.getAdLeftCount(this.adId);
    // An advertisement without a config row gets limit 0, and then no limit is written.
    const limit = CFG_ADSConfig.getOrNull(this.adId)?.limit_times ?? 0;
    const count = HtmlUtils.setColor(left, left > 0 ? this.leftColor : ColorUtils.RED_STRING);
    const most = limit > 0 ? markup`/${limit}` : '';
    // With 3 left of 5 this reads "观看广告(3/5)", where only the 3 is coloured.
    this.descLab.string = HtmlUtils.setOutline(markup`${escape(this.desc)}(${count}${most})`);
  }

  private watchAd(): void {
    const { adId } = this;
    const sdk = App.SdkManger;
    if (adId <= 0 || !sdk.hasAd(true)) return;
    // The count is tested before the cooldown, so a player with none left isn't told to wait.
    if (sdk.getAdLeftCount(adId) <= 0) return App.showTip('广告次数不足');
    if (sdk.isAdCd(adId)) return App.showTip(this.coolingTip);
    // The callbacks are looked up when the advertisement ends, so a later `initAdInfo` replaces
    // those of one still running.
    sdk.showAd(
      adId,
      () => this.onSuccess?.(),
      this.btn,
      () => this.onFail?.(),
    );
  }
}
