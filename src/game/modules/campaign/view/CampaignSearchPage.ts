/*
 * Fills the page for a find with its owner, its site, a description and two rows of rewards. What
 * the find yields comes from its event in the config, while the reward for taking the cell is one
 * constant for all events.
 */
import type { gameProto } from '#proto';
import { CFG_SparkExpeditionBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SparkExpEventEx } from '../../../../config/newCfg/world/campaign';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { CellRow } from '../../../component/lists/CellRow';
import { CampGridType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';
import { findOf } from '../model/sites';
import { type CamBagItem, RewardMark, showRewards } from './CamBagItem';
import { CampaignEndPage } from './CampaignEndPage';

/** Something was found, or taken from whoever guarded it. */
export class CampaignSearchPage extends CampaignEndPage<{
  readonly s_spark_exp_show_win_9: gameProto.s_spark_exp_show_win_9;
}> {
  descLab!: Label;
  /** Nobody had found it before. */
  first!: Node;
  /** For taking the cell. */
  personal!: CellRow<CamBagItem>;

  override onPage(): void {
    const { type, buildId, bossIdx, bossId, firstBuild, userName } = this.viewData.s_spark_exp_show_win_9;
    this.showOwner(userName);
    this.first.active = !!firstBuild;
    // A beast goes by two numbers, bossId for its site and bossIdx for its event. For anything
    // else buildId serves both.
    const isBeast = type === CampGridType.BOSS_EVENT;
    this.showSite(findOf({ type, id: isBeast ? bossId : buildId, owner: CampaignMgr.instance.camp }));
    const event = CFG_SparkExpEventEx.getEvent(type, isBeast ? bossIdx : buildId);
    this.descLab.string = isBeast ? `击杀${event?.desc ?? ''}可获得：` : '归属阵营每日可获得：';
    // The score goes with a first find only; a later one passes 0. Without an event the row gets
    // an empty list.
    showRewards(this.awards, event?.awards ?? [], firstBuild ? event?.score : 0, RewardMark.Guardian, true);
    showRewards(this.personal, event ? CFG_SparkExpeditionBase.getConstants().event_award : []);
  }
}
