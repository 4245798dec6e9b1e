/*
 * Shows the guild boss of the day and lets the player fight it, sweep it, buy more tries or take
 * the guild's damage chests. Loading asks the server for the boss info, and two guild events
 * redraw the view from the guild data, so the button handlers send requests without changing the
 * numbers themselves. The boss's own part is redrawn only when another boss comes. Fight and sweep
 * both turn to the purchase dialog when no fight is available.
 */
import { App } from '../../../../App';
import { CFG_GuildBossBase, CFG_Monster_Int } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import {
  CFG_GuildBossBoxCfg,
  CFG_GuildBossMonsterCfg,
  CFG_GuildBossProgressCfg,
} from '../../../../config/newCfg/guild/guildBoss';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { BEAT, blow, land } from '../../../component/pictures/blow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Guild11 } from '../../../net/protocol/Guild11';
import { request } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import type { Milestones } from '../../commonComp/rewards/Milestones';
import type { RewardState } from '../../commonComp/rewards/rewardState';
import { showReward } from '../../commonComp/rewards/showReward';
import { ask } from '../../msgBox/model/ask';
import { GuildManager } from '../model/GuildManager';
import { GuildWindow } from './GuildWindow';

const guild = GuildManager.instance;
const short = (value: number) => StringUtils.formatCurrencyKM(value, 2);

/** The boss of the day: what it fears, how far the guild has come, and the chests that all open together. */
export class GuildBossView extends GuildWindow {
  boss!: MonsterCom;
  nameLab!: Label;
  fearIcon!: Sprite;
  fearLab!: Label;
  bestLab!: Label;
  totalLab!: Label;
  rewards!: VirtualViewList<VoItemData>;
  ruleLab!: Label;
  countLab!: RichTextEx;
  time!: CustomTimeLab;
  addBtn!: UIButton;
  sweepBtn!: UIButton;
  fightBtn!: UIButton;
  fightFace!: Sprite;
  dot!: Node;
  /** Light runs over the button while there is something to fight for. */
  saoguangNode!: Node;
  chests!: Milestones;
  /**
   * The boss whose model, name and rewards are on screen; 0 until one has been drawn.
   */
  private shownBoss = 0;
  /**
   * The guild's damage as last drawn, kept to notice growth between two updates.
   */
  private total = 0;

  override getViewName(): string {
    return '公会首领';
  }
  override getHelpBtn(): number {
    return Help.guild_desc2;
  }

  protected override onLoad(): void {
    this.redrawOn([GameEvent.GUILD_BOSS_INFO_CHANGE, GameEvent.GUILD_BOSS_TOTAL_DAMAGE_CHANGE], this.updateInfo);
    this.time.setText(markup`<color=#30e57c>$1$</color>后刷新`);
    this.rewards.SetCallbacks({ onItemUpdate: showReward });
    this.addBtn.setOnClick(() => this.confirmBuyCount(), this);
    this.sweepBtn.setOnClick(this.onClickSweep, this);
    this.fightBtn.setOnClick(this.onClickFight, this);
    this.chests.setOnTap((place) => this.onClickBox(place));
    Guild11.sendGetGuildBossInfo();
  }
  protected override start(): void {
    this.updateInfo();
  }

  private updateInfo(): void {
    const { bossInfo: info } = guild.guildData;
    if (!info) return;
    this.showBoss(info.bossIdx);
    this.bestLab.string = short(info.maxDamage);
    this.totalLab.string = short(info.guildDamage);
    // Must run before the new total is stored. Going from 5000 to 5200 plays the landing, while
    // the first draw, coming from 0, does not.
    if (this.total && info.guildDamage > this.total) land(this.totalLab.node);
    this.total = info.guildDamage;
    const rules = CFG_GuildBossBase.getOrign();
    if (!rules) return;
    // Bought tries add to the daily ones: with 2 a day, 1 bought and 2 used, 1 is left. The text
    // sets this against the daily number alone, so 1 bought and none used reads 3/2. The floor of
    // 0 keeps a negative number off the screen.
    const left = Math.max(0, info.buycount + rules.count - info.count);
    this.countLab.string = left
      ? markup`今日次数：<color=#30E57C>${left}</color>/${rules.count}`
      : markup`今日次数：0/${rules.count}`;
    this.ruleLab.string = rules.rule_desc;
    // The reset time is in seconds after midnight and the rest in milliseconds, hence the factor.
    // At 20:00 with a reset time of 3600, five hours remain.
    this.time.startMs(App.TimeManager.tomorrowZeroSecondMS + 1000 * rules.resetTime - App.TimeManager.getCurServerMS());
    this.showChests();
    const canFight = guild.getGuildBossFightRed();
    this.dot.active = this.saoguangNode.active = canFight;
    showButtonKind(this.fightFace, canFight ? 'gold' : 'plain');
  }

  private showBoss(id: number): void {
    // An unchanged boss yields no row, which saves loading the model again at each update. The id
    // is remembered only after a row was found, so a boss without one is looked up again next
    // time.
    const row = id === this.shownBoss ? null : CFG_GuildBossMonsterCfg.getBossCfgById(id);
    if (!row) return;
    this.shownBoss = id;
    // Not awaited: the name, the fear and the rewards appear without waiting for the model.
    void this.boss.loadMonster(row.monsterId, [0, 0, 1.5]);
    this.nameLab.string = CFG_Monster_Int.getOrNull(row.monsterId)?.name ?? '';
    const [fear] = row.desc_obj;
    if (fear) this.fearIcon.picture = `${Bundles.KIT}/${fear.icon}`;
    this.fearLab.string = fear?.desc ?? '';
    this.rewards.ShowData(GlobalFunc.parseItems(row.rewardShow).filter((item) => item !== null));
  }

  // The chests of the guild

  private stateOf(place: number): RewardState {
    // Places count from 0 but the chests' ids from 1. The due test comes first and so wins over
    // the index. Otherwise, an awardIndex of 2 makes places 0 and 1 taken and place 2 later.
    if (guild.getSingleBoxRed(place + 1)) return 'due';
    return (guild.guildData.bossInfo?.awardIndex ?? 0) > place ? 'taken' : 'later';
  }
  private showChests(): void {
    const steps = CFG_GuildBossProgressCfg.getBossProgressList();
    this.chests.show(
      steps.map(({ damage }, i) => ({ goal: damage, state: this.stateOf(i) })),
      guild.guildData.bossInfo?.guildDamage ?? 0,
    );
  }
  private async onClickBox(place: number): Promise<void> {
    const row = CFG_GuildBossProgressCfg.getBossProgressCfgById(place + 1);
    const state = this.stateOf(place);
    if (!row) return;
    if (state === 'due') {
      // The request names no chest; the place serves only to pick the one that bounces. The view
      // may have been closed during the wait, hence the check before touching its nodes.
      const answer = await request(() => Guild11.sendGetGuildBossProgressAward(), 's_guild_boss_init_15');
      if (answer && this.isValid) blow(this.chests.boxes[place]!.node, BEAT);
      return;
    }
    // A chest that isn't due opens the preview instead, which needs to know only whether it was
    // taken or is still to come.
    App.ViewManager.show(ViewId.GUILD_BOSS_REWARD_VIEW, {
      rewardList: row.awards,
      title: `${short(row.damage)}伤害奖励`,
      isReceived: state === 'taken',
    });
  }

  // Challenges

  async confirmBuyCount(enters = false): Promise<unknown> {
    // The argument tells whether the purchase was begun by the fight button; it is passed on
    // untouched until the request is sent.
    const info = guild.guildData.bossInfo;
    const rules = CFG_GuildBossBase.getOrign();
    if (!info || !rules) return;
    const left = rules.maxbuycount - info.buycount;
    if (left <= 0) return App.showTip('今日购买次数已达上限');
    const prices = rules.buycountconsume;
    // The price depends on how many were bought already: with prices 10, 20 and 30 the second
    // purchase costs 20, and the fourth and later ones stay at 30. An empty price list ends the
    // purchase silently.
    const price = prices[info.buycount] ?? prices.at(-1);
    if (!price) return;
    const below = markup`购买一次挑战次数，今日最多还可购买<color=#30E57C>${left}</color>次`;
    // The key contains the price's type, so purchases paid in different kinds don't share one.
    const today = `bind_guild_buy_count_prop_type_${price.type}`;
    if (await ask({ price, before: markup`是否消耗`, below, today }))
      return afford(price, TIPS_TYPE.default, () => this.handlerBuyCount(enters));
  }
  private handlerBuyCount(enters: boolean): unknown {
    // Written before the request goes out, so it is in place when the answer arrives. It is set on
    // each purchase, so a plain one also clears what an earlier one from the fight button left
    // behind.
    GuildManager.buyAndEnterFight = enters;
    return request(() => Guild11.sendBuyGuildBossCount(), 's_guild_boss_init_15');
  }

  private async onClickSweep(): Promise<unknown> {
    const info = guild.guildData.bossInfo;
    const [chest] = CFG_GuildBossBase.getOrign()?.sweepboxshow ?? [];
    if (!info || !chest) return;
    const count = CFG_GuildBossBoxCfg.getBloodIdByDamage(info.maxDamage);
    // No damage at all and damage too small for the first box get different tips. Both come before
    // the check for tries, so nobody is offered a purchase when a sweep would bring nothing.
    if (info.maxDamage <= 0) return App.showTip(App.I18nManager.getLanCustom('guild_boss_sweep_tips'));
    if (count <= 0) return App.showTip(App.I18nManager.getLanCustom('guild_boss_sweep_no_reward'));
    if (!guild.getGuildBossFightRed()) return this.confirmBuyCount();
    const above = markup`今日最高伤害为：<color=#EED757>${short(info.maxDamage)}</color>`;
    // What the dialog receives as a price is here the gain: the configured chest with its count
    // replaced by the box number that the best damage reached.
    const price = { ...chest, count };
    if (await ask({ price, before: markup`扫荡将获得`, above, today: 'bind_guild_sweep_type' }))
      return request(() => Guild11.sendSweepGuildBoss(), 's_guild_boss_init_15');
  }

  private onClickFight(): unknown {
    if (!guild.guildData.bossInfo || !CFG_GuildBossBase.getOrign()) return;
    if (!guild.getGuildBossFightRed()) return this.confirmBuyCount(true);
    this.close();
    Guild11.sendEnterGuildBossFuben();
  }
}
