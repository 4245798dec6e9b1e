/*
 * Fills the page between two wars: the last winner, the two servers that meet next, the dates and
 * a countdown. The countdown is started once, towards the next server midnight, and its end closes
 * the campaign view. The rest is written from CampaignMgr by onPage.
 */
import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import { BasePage } from '../../../component/base/BasePage';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { CampType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';
import { FLAGS } from './CampaignDefind';

const DAY = 86_400_000;
const WAR_DAYS = 6;

/**
 * Date counts months from 0, hence the + 1: January comes as 0 and is written as 1.
 */
const dateOf = (ms: number): string => {
  const date = new Date(ms);
  return `${date.getMonth() + 1}/${date.getDate()} 00:00`;
};

/** The day between two wars: who has won, and who meets next. */
export class CampaignRestPage extends BasePage<readonly [cell: number] | undefined> {
  winnerLab!: Label;
  serverLabs: Label[] = [];
  dateLab!: Label;
  timeLab!: CustomTimeLab;
  flags: Sprite[] = [];

  protected override onLoad(): void {
    this.timeLab.node.on('complete', () => App.ViewManager.closeByUri(ViewId.CAMPAIGN_VIEW), this);
  }
  protected override start(): void {
    const { TimeManager } = App;
    this.timeLab.startMs(TimeManager.tomorrowZeroSecondMS - TimeManager.getCurServerMS());
  }

  override onPage(): void {
    const { winServerName, nextServerName1, nextServerName2 } = CampaignMgr.instance;
    this.winnerLab.string = winServerName;
    for (const [i, name] of [nextServerName1, nextServerName2].entries()) this.serverLabs[i]!.string = name;
    const begin = App.TimeManager.tomorrowZeroSecondMS;
    // From the coming midnight to six days later: a begin on 3/2 is written as 3/2 to 3/8.
    this.dateLab.string = `${dateOf(begin)} - ${dateOf(begin + WAR_DAYS * DAY)}`;
    // The winner is known only by name: the same name as the first of the next servers gives RED,
    // any other gives BLUE. All flags get this one picture.
    const winner = winServerName === nextServerName1 ? CampType.RED : CampType.BLUE;
    for (const flag of this.flags) flag.picture = FLAGS[winner]!;
  }
}
