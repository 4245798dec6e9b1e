/*
 * Reports how a day, or on Sunday the whole war, has ended: land and sites of both towns, the best
 * three players, and the reward. Everything is drawn by updateContent from the manager's
 * settlement data, at the start and whenever that data changes. Claiming sends a request and draws
 * nothing itself.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { request } from '../../../net/protocol/request';
import { Spark104 } from '../../../net/protocol/Spark104';
import { BagManager } from '../../bag/model/BagManager';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { SplitBar } from '../../commonComp/fights/SplitBar';
import { showReward } from '../../commonComp/rewards/showReward';
import { CampaignMgr } from '../model/CampaignMgr';
import type { CampaignLogHeadItem } from './CampaignLogHeadItem';

/** What the report is about. On Sunday it is the whole war. */
const DAY = ['昨日战况速报', '个人积分榜前三', '本方昨日奖励'] as const;
const WAR = ['最终战况速报', '最终积分榜前三', '本方最终奖励'] as const;
/** Of the reward. */
const [DUE, TAKEN] = [1, 2];

/** How the last day has ended, and what it has brought to one's own town. */
export class CampaignLogView extends PlainView {
  /**
   * Filled by position from DAY or WAR, so there must be a label for each of their three texts.
   */
  titles: Label[] = [];
  names: Label[] = [];
  land!: SplitBar;
  sites!: SplitBar;
  best: CampaignLogHeadItem[] = [];
  awards!: VirtualViewList<VoItemData>;
  claimBtn!: UIButton;
  claimed!: Node;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    this.redrawOn(['CAMPAIGN_SETTLEMENT_CHANGE'], this.updateContent);
    // Set before updateContent hands over the first awards, as the list needs it to draw them.
    this.awards.SetCallbacks({ onItemUpdate: showReward });
    this.claimBtn.setOnClick(this.claim, this);
    this.updateContent();
  }

  private updateContent(): void {
    const isSunday = new Date(App.TimeManager.getCurServerMS()).getDay() === 0;
    for (const [i, title] of (isSunday ? WAR : DAY).entries()) this.titles[i]!.string = title;
    const day = CampaignMgr.instance.settlementData;
    // In any state but these two, or without data, both the button and the mark are hidden.
    this.claimBtn.node.active = day?.state === DUE;
    this.claimed.active = day?.state === TAKEN;
    // With fewer than three entries the rest get undefined and show as vacant.
    for (const [i, place] of this.best.entries()) place.setData(day?.list[i]);
    // Sorting works in place, so a copy is sorted and the manager's own order is kept. The highest
    // colour comes first.
    this.awards.UpdateData([...(day?.awards ?? [])].sort((a, b) => b.getShowColor() - a.getShowColor()));
    // Without data the places are vacant and the awards empty by now. Names and bars keep what
    // they had.
    if (!day) return;
    for (const [i, name] of [day.serverName, day.secServerName].entries()) this.names[i]!.string = name;
    this.land.show(day.grids, day.secGrids);
    this.sites.show(day.builds, day.secbuilds);
  }

  private async claim(): Promise<void> {
    const awards = CampaignMgr.instance.settlementData?.awards;
    // Nothing is asked for while there is no reward, or when the bag cannot take it.
    if (!awards || !BagManager.instance.checkCanPutInBagList(awards)) return;
    await request(() => Spark104.requestGetDailyAward(), 's_spark_exp_clac_state_19');
  }
}
