/*
 * Shows either a find or a beast in one window, told apart by the type of the cell. start() asks
 * the server for the details of the cell; draw() hides the optional blocks, looks up the event and
 * turns on those that fit. go() pays attention to the same type, so the energy shown on the offer
 * and the energy checked before the fight come from one getter.
 */
import { CFG_SparkExpEvent, CFG_SparkExpeditionBase } from '../../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SparkExpEventEx } from '../../../../../config/newCfg/world/campaign';
import type { Label } from '../../../../../engine/components/Label';
import type { ProgressBar } from '../../../../../engine/components/ProgressBar';
import type { Node } from '../../../../../engine/node/Node';
import { ownNumber } from '../../../../../manager/ownNumber';
import { request } from '../../../../net/protocol/request';
import { Spark104 } from '../../../../net/protocol/Spark104';
import { ColorUtils } from '../../../../utils/ColorUtils';
import { StringUtils } from '../../../../utils/StringUtils';
import type { HeroCom } from '../../../commonComp/heroes/HeroCom';
import { type CampaignGridVo, CampGridState, CampGridType } from '../../model/CampaignGridVo';
import { CampaignMgr } from '../../model/CampaignMgr';
import { findOf } from '../../model/sites';
import { RewardMark, showRewards } from '../CamBagItem';
import type { CampaignBuild } from '../CampaignBuild';
import { CellTipView, showOwner } from './CellTipView';

const campaign = CampaignMgr.instance;
/**
 * Full health in the unit of bossHpRate: 2500 fills the bar to 0.25 and reads 25%.
 */
const WHOLE = 10_000;

/** A find with the hero who guards it for his town, or a beast that can be woken. */
export class CampaignBuildTipView extends CellTipView {
  build!: CampaignBuild;
  descLab!: Label;
  /** Only of a beast. */
  health!: Node;
  hpBar!: ProgressBar;
  hpLab!: Label;
  /** Only of a find. */
  guardian!: Node;
  hero!: HeroCom;
  nameLab!: Label;
  powerLab!: Label;
  own!: Node;
  /**
   * The aid of the guardian whose model was loaded last; 0 stands for none, as showGuardian is
   * called for an aid above 0.
   */
  private shown = 0;

  protected override start(): void {
    Spark104.requestGetGridDetail(this.index);
  }

  private get isBeast(): boolean {
    return this.cell?.gridData?.type === CampGridType.BOSS_EVENT;
  }
  private get energy(): number {
    const rules = CFG_SparkExpeditionBase.getOrign();
    // Missing rules make the fight cost 0.
    return (this.isBeast ? rules?.boss_enter_consumes : rules?.pvp_consume) ?? 0;
  }

  protected draw(): void {
    const { cell, isBeast } = this;
    // draw() can run again on the same window, so blocks from the last run are hidden before any
    // early return.
    for (const node of [this.offer, this.farAway, this.own, this.health, this.guardian]) node.active = false;
    if (!cell) {
      console.error(`没有建筑数据: ${this.index}`);
      return this.close();
    }
    const { type = 0, id = 0, owner = 0 } = cell.gridData ?? {};
    // Lower types are neither a find nor a beast, so the blocks stay hidden and nothing is looked
    // up.
    if (type < CampGridType.BUILD_EVENT) return;
    // Beasts are found by id alone, other events by type and id together.
    const event = isBeast ? CFG_SparkExpEventEx.getBossEvent(id) : CFG_SparkExpEvent.getByKeys(type, id);
    if (!event) return console.error(`星火远征事件配置不存在 ${isBeast ? 'boss' : '建筑'}事件: ${type}, ${id}`);
    const rules = CFG_SparkExpeditionBase.getOrign();
    this.titleLab.string = event.desc;
    this.build.show(findOf(cell.gridData));
    this.descLab.string = (isBeast ? rules?.build_boss_desc : rules?.build_normal_desc) ?? '';
    showOwner(this.owner, owner);
    showRewards(this.rewards, event.awards, event.score, isBeast ? RewardMark.None : RewardMark.Guardian);
    if (isBeast) this.showHealth(cell);
    else if (cell.aid > 0) this.showGuardian(cell);
    // A beast can be fought whoever holds the cell, a find just when it is the enemy's. A find in
    // reach that is not the enemy's shows the own block in place of an offer; out of reach,
    // showOffer is told so.
    const isFree = isBeast || cell.getState(campaign.camp) === CampGridState.ENEMY_CAMP;
    this.own.active = cell.canSearch && !isFree;
    if (!this.own.active) this.showOffer(cell.canSearch, isBeast ? '前 往' : '入 侵', this.energy);
  }

  private showHealth({ bossHpRate }: CampaignGridVo): void {
    // A rate below 0 counts as 0, so the bar and the text do not go negative.
    const rate = Math.max(0, bossHpRate);
    this.health.active = true;
    this.hpBar.value = rate / WHOLE;
    this.hpLab.string = `${rate / 100}%`;
  }
  private showGuardian({ aid, acModel, name, attack }: CampaignGridVo): void {
    const power = Math.trunc(Number(attack));
    const own = ownNumber(Prop.CREATURE_ATTACK);
    this.guardian.active = true;
    this.nameLab.string = name;
    this.powerLab.string = StringUtils.formatCurrencyKM(power, 1);
    // Equal power is red: 1200 against 1200 does not count as stronger.
    this.powerLab.node.color = own > power ? ColorUtils.GREEN : ColorUtils.RED;
    // A redraw with the same guardian updates the name and power but does not load the model
    // again.
    if (aid === this.shown) return;
    this.shown = aid;
    this.hero.loadHeroActrualy(acModel);
  }

  /** Whoever comes into the fight leaves all windows behind. */
  protected go(): Promise<unknown> | undefined {
    const { index } = this;
    // Too little energy ends here, before curGrid is changed or anything is sent.
    if (!this.hasEnergy(this.energy)) return;
    // returnToWar reads this after the fight to open the map at the cell.
    campaign.curGrid = index;
    return this.isBeast
      ? request(() => Spark104.requestEnterBoss(index), 's_spark_exp_fuben_enter_fuben_15')
      : request(() => Spark104.requestPvp(index), 's_spark_exp_pvp_enter_fuben_13');
  }
}
