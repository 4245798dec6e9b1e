/*
 * Fills the page after a lost duel with the other camp's cell and a sentence that names the user
 * from the notice.
 */
import type { gameProto } from '#proto';
import type { Label } from '../../../../engine/components/Label';
import { BasePage } from '../../../component/base/BasePage';
import { CampType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';
import type { LitCell } from './LitCell';

/** The find stays with whoever guards it. */
export class CampaignPvpFailPage extends BasePage<{
  readonly s_spark_exp_pvp_fail_notice_14: gameProto.s_spark_exp_pvp_fail_notice_14;
}> {
  cell!: LitCell;
  textLab!: Label;

  override onPage(): void {
    // The opposite camp is worked out here: RED gives BLUE, and whatever isn't RED gives RED.
    this.cell.show(CampaignMgr.instance.camp === CampType.RED ? CampType.BLUE : CampType.RED);
    const { userName } = this.viewData.s_spark_exp_pvp_fail_notice_14;
    this.textLab.string = `【${userName}】狠狠揍了你一顿，占领失败！`;
  }
}
