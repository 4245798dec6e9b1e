/*
 * Shows both camps' names and shares of the map, and counts down to the end of the war. The shares
 * are written at the start and again on each CAMPAIGN_TOP_INFO_CHANGE. The countdown is started
 * once from the server's clock, and its end closes the campaign view.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import { escape, markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { CampType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';

const SIDES = [CampType.RED, CampType.BLUE] as const;

/** Both towns, how much they have lit, and how long the war still lasts. */
export class CampaignServerInfo extends BComponent {
  nameLabs: Label[] = [];
  descLabs: RichTextEx[] = [];
  share!: ProgressBar;
  countdownLab!: CustomTimeLab;

  protected override onLoad(): void {
    this.countdownLab.setText('剩余时间: $1$');
    this.countdownLab.node.on('complete', () => App.ViewManager.closeByUri(ViewId.CAMPAIGN_VIEW), this);
    this.listen(GameEvent.CAMPAIGN_TOP_INFO_CHANGE, this.updateContent);
  }
  protected override start(): void {
    this.updateContent();
    const { TimeManager } = App;
    const isSunday = new Date(TimeManager.getCurServerMS()).getDay() === 0;
    // On a Sunday the countdown runs to the coming midnight, on other days to the time that
    // getThisSundayZeroSecondMS gives.
    const end = isSunday ? TimeManager.tomorrowZeroSecondMS : TimeManager.getThisSundayZeroSecondMS();
    this.countdownLab.startMs(end - TimeManager.getCurServerMS());
  }

  private updateContent(): void {
    const campaign = CampaignMgr.instance;
    const total = campaign.getTotalGridCount();
    for (const [i, camp] of SIDES.entries()) {
      const info = campaign.getServerInfo(camp);
      // A camp without info keeps the labels it has.
      if (!info) continue;
      // 250 of 1000 cells give 25.00. A total of 0 gives 0.00, where a division would give NaN.
      const percent = (total ? (100 * info.gridCount) / total : 0).toFixed(2);
      this.nameLabs[i]!.string = info.serverName;
      this.descLabs[i]!.string =
        markup`占地: ${HtmlUtils.makeYellowHtml(markup`${info.gridCount}(${escape(percent)}%)`)}`;
    }
    // The bar holds the red part alone, from 0 to 1: 250 of 1000 give 0.25. Before there is a
    // total it stands in the middle.
    this.share.value = total ? (campaign.getServerInfo(CampType.RED)?.gridCount ?? 0) / total : 0.5;
  }
}
