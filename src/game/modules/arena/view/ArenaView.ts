/*
 * Draws the arena's main page and sends what the player does there to the server. Almost
 * everything shown is read afresh from his own properties and from the shared ArenaMgr, so the
 * requests don't touch the labels: an answer changes that data, an event or property listener
 * fires, and updateContent or showEnemies draws again. Two countdowns, for regained challenges and
 * for new rivals, call their own show method when they run out.
 */
import { App } from '../../../../App';
import { CFG_ArenaBase, CFG_ArenaBattleCountAward } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { Throttle } from '../../../../framework/utils/Decorators';
import { TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { ownNumber } from '../../../../manager/ownNumber';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Arena101 } from '../../../net/protocol/Arena101';
import { request, requestChange } from '../../../net/protocol/request';
import { CommonUtils } from '../../../utils/CommonUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { StringUtils } from '../../../utils/StringUtils';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import type { Milestones } from '../../commonComp/rewards/Milestones';
import { ask } from '../../msgBox/model/ask';
import { type ArenaEnemyVo, ArenaMgr } from '../model/ArenaMgr';

const COUNT_SIZE = 24;
const arena = ArenaMgr.instance;
/**
 * Turns an end time stored in one of the player's properties into the time that is left by the
 * server's clock. Callers treat anything above 0 as still running.
 */
const timeTo = (property: Prop): number => App.TimeManager.getLeftTimeBySerEnd(ownNumber(property));

/** The arena: the player's place, whom he can challenge, and what the fights of the week bring. */
export class ArenaView extends PlainView {
  money: AssetComp[] = [];
  shopBtn!: UIButton;
  rankBtn!: UIButton;
  logBtn!: UIButton;
  awardBtn!: UIButton;
  // His own card
  hero!: HeroCom;
  head!: HeadItem;
  nameLab!: Label;
  powerLab!: Label;
  rankLab!: Label;
  scoreLab!: Label;
  // The others
  enemies!: VirtualViewList<ArenaEnemyVo>;
  countLab!: RichTextEx;
  addBtn!: UIButton;
  recovery!: CustomTimeLab;
  refreshBtn!: UIButton;
  refreshLab!: Label;
  refreshTime!: CustomTimeLab;
  // The week
  weekLab!: Label;
  boxes!: Milestones;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '竞技场';
  }
  override getHelpBtn(): number {
    return Help.arena_desc;
  }

  override addUIBindEvents(): void {
    this.shopBtn.setOnClick(() => App.ViewManager.show(ViewId.ARENA_SHOP_VIEW), this);
    this.rankBtn.setOnClick(() => App.ViewManager.show(ViewId.ARENA_RANK_VIEW), this);
    this.logBtn.setOnClick(() => App.ViewManager.show(ViewId.ARENA_LOG_VIEW), this);
    this.awardBtn.setOnClick(() => App.ViewManager.show(ViewId.ARENA_AWARD_VIEW, [0]), this);
    this.refreshBtn.setOnClick(this.refresh, this);
    this.addBtn.setOnClick(this.buy, this);
    this.boxes.setOnTap((place) => this.openBox(place));
    this.recovery.setText(
      `<outline color=black width=2>剩余恢复时间:<color=#30e57c><size=22>$1$</size></color></outline>`,
    );
    this.refreshTime.setText(`<outline color=black width=2>刷新对手($1$)</outline>`);
    // When a countdown ends, its method reads the end time again, and so either hides the
    // countdown or starts it for the next period.
    this.recovery.node.on('complete', this.showChallenges, this);
    this.refreshTime.node.on('complete', this.showRefresh, this);
  }

  /**
   * Listeners come first, then a drawing of what is already known, and the two requests last, so
   * that their answers find somebody listening.
   */
  protected override start(): void {
    showMoney(this.money, [Prop.Doamin]);
    // The figure is loaded once here; updateContent leaves it alone when it redraws the rest of
    // the card.
    if (App.acModel) this.hero.loadHeroActrualy(App.acModel);
    this.redrawOn([GameEvent.ARENA_INIT_INFO], this.updateContent);
    this.redrawOn([GameEvent.ARENA_SELECT_LIST_CHANGE], this.showEnemies);
    this.listenOwn([Prop.arenaCount, Prop.arenaCountRecover, Prop.arenaBuyCount], this.updateContent);
    this.listenOwn([Prop.arenaWeekCount, Prop.arenaBoxAward, Prop.arenaRefreshCD], this.updateContent);
    this.updateContent();
    this.showEnemies();
    Arena101.requestArenaInfo();
    Arena101.requestArenaSelectList();
  }

  /**
   * Redraws the whole page except for the rivals. Without a player model it leaves everything as
   * it is, the countdowns included.
   */
  private updateContent(): void {
    const hero = App.acModel;
    if (!hero) return;
    this.head.setInfoByModel(hero, false);
    this.nameLab.string = hero.pureName;
    this.powerLab.string = StringUtils.formatCurrencyKM(hero.attack, 1);
    this.scoreLab.string = StringUtils.formatCurrencyKM(ownNumber(Prop.Arena_Score), 2);
    this.rankLab.string = String(arena.getRank());
    this.showChallenges();
    this.showRefresh();
    const fights = ownNumber(Prop.arenaWeekCount);
    this.weekLab.string = String(fights);
    const boxes = CFG_ArenaBattleCountAward.getList();
    // Boxes are passed in the order of the config list, and openBox uses the tapped place as an
    // index into that same list, so the order must not change on the way.
    this.boxes.show(
      boxes.map(({ count }, i) => ({ goal: count, state: arena.stateOfBox(i, count) })),
      fights,
    );
  }

  private showEnemies(): void {
    this.enemies.ShowData(arena.getSelectList());
  }

  // Challenges

  private showChallenges(): void {
    const left = arena.getLeftChallengeTimes();
    const { count } = CFG_ArenaBase.getConstants();
    this.countLab.string = markup`剩余挑战次数:${HtmlUtils.makeHtmlByBool(left > 0, left, COUNT_SIZE)}/${count}`;
    const time = timeTo(Prop.arenaCountRecover);
    // A running time alone isn't enough: with a count of 5, the countdown shows at 4 left but not
    // at 5 or more.
    this.recovery.node.active = time > 0 && left < count;
    if (this.recovery.node.active) this.recovery.startMs(time);
    else this.recovery.clear();
  }

  private async buy(): Promise<unknown> {
    const bought = ownNumber(Prop.arenaBuyCount);
    const { maxbuycount, buycountconsume } = CFG_ArenaBase.getConstants();
    // Each purchase has its own price, found by how many were made before. With 2 bought, entry 2
    // is the price of the third, and if the maximum is 5 the question below speaks of 3 that
    // remain.
    const price = buycountconsume[bought];
    // The list of prices may be shorter than the maximum; a missing entry ends the purchases just
    // as the limit does.
    if (bought >= maxbuycount || !price) return App.showTip('今日购买次数已达上限');
    const below = markup`购买一次挑战次数，今日最多还可购买<color=#30E57C>${maxbuycount - bought}</color>次`;
    // The type of the price is part of the key, so prices of different types don't share one.
    const today = `bind_arean_buy_count_prop_type_${price.type}`;
    if (!(await ask({ price, before: markup`是否消耗`, below, today }))) return;
    const send = (): void => Arena101.requestArenaBuyChallengeTimes();
    // The request is handed over as a callback and isn't sent at this point. Once arenaBuyCount
    // changes, the listener from start redraws the number of challenges.
    return afford(price, TIPS_TYPE.default, () => requestChange(send, Prop.arenaBuyCount));
  }

  // Other rivals

  private showRefresh(): void {
    const time = timeTo(Prop.arenaRefreshCD);
    const isResting = time > 0;
    // The countdown and the plain label take turns, so exactly one of the two is active.
    this.refreshTime.node.active = isResting;
    this.refreshLab.node.active = !isResting;
    CommonUtils.setNodeSpriteGray(this.refreshBtn.node, isResting);
    if (isResting) this.refreshTime.startMs(time);
  }

  /**
   * The cooldown changes only with the server's answer, so a quick second tap would still pass the
   * check below. The throttle holds it back.
   */
  @Throttle()
  private refresh(): void {
    // The button keeps its click handler while it is grey, so the time is checked here as well and
    // a tap gets an explanation.
    if (timeTo(Prop.arenaRefreshCD) > 0) return App.showTip('刷新冷却中');
    Arena101.requestArenaRefreshSelectList();
  }

  // Boxes

  private openBox(place: number): unknown {
    const { count, awards } = CFG_ArenaBattleCountAward.getList()[place]!;
    const state = arena.stateOfBox(place, count);
    // The request doesn't say which box was tapped; the place only decides whether it is sent at
    // all.
    if (state === 'due') return request(() => Arena101.requestArenaGetChallengeReward(), 's_common_show_awards_7');
    const title = `${StringUtils.formatCurrencyKM(count, 2)}次奖励`;
    // A box that isn't due opens as a mere look at its contents, marked as received only if it was
    // taken. One that is still out of reach appears as not received.
    return App.ViewManager.show(ViewId.GUILD_BOSS_REWARD_VIEW, {
      rewardList: awards,
      title,
      isReceived: state === 'taken',
    });
  }
}
