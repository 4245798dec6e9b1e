/*
 * Draws the page where wishes are bought with the feast's cost, and where goals and a lucky bag
 * are claimed. Scores, luck and claim state are read from the shared manager at drawing time, so
 * the page keeps no copy of them. start hangs the prizes, draws what is known and asks the server;
 * LOOP_ACT_PRAY_CHANGE then leads back to updateContent. A tap on a wish button runs from wish
 * through the payment check to draw, while taps on steps and on the bag send a claim or show what
 * can be won.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { Throttle } from '../../../../framework/utils/Decorators';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { blow, crouch, MIDDLE, SMALL } from '../../../component/pictures/blow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Activity102 } from '../../../net/protocol/Activity102';
import { request } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { BagManager } from '../../bag/model/BagManager';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { FIREFLIES, type WeaponCom } from '../../commonComp/heroes/WeaponCom';
import { PLAIN } from '../../commonComp/prices/AssetComp';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import type { Milestone, Milestones } from '../../commonComp/rewards/Milestones';
import { itemsOf } from '../../shop/model/awards';
import { now } from '../../shop/model/buying';
import { CycleActMgr } from '../model/CycleActMgr';
import type { Settings } from '../model/themes';
import type { FeastFigure } from './FeastFigure';

/**
 * Passed to requestActPrayReward to say what is claimed: a goal of the score, or the lucky bag.
 */
const [GOALS, BAG] = [1, 2];
/**
 * Each number both multiplies the price and goes to the server as the number of wishes, so price
 * and request stay in step.
 */
const [ONE, TEN] = [1, 10];

/** On the corner of a great prize. */
const BADGE = `${Bundles.KIT}/star-on`;

const feast = CycleActMgr.instance;

/** Wishes are written on paper lanterns: each brings something, and a little luck. */
export class CycleActPrayPage extends BasePage {
  figure!: FeastFigure;
  /** On a plate. */
  nameLab!: Label;
  /** What hangs around it. */
  weaponNodes: WeaponCom[] = [];
  scoreNameLab!: Label;
  scoreLab!: Label;
  steps!: Milestones;
  luckBtn!: UIButton;
  /** The first thing of the lucky bag stands for all of it. */
  luckBagItem!: bagItem;
  luckLab!: RichTextEx;
  luckRed!: Node;
  luckLight!: Node;
  rateBtn!: UIButton;
  rankBtn!: UIButton;
  btn1!: ConsumeBtn;
  btn10!: ConsumeBtn;

  /**
   * The bag cell's own button, where it has one, stops taking touches, since the bag answers
   * through luckBtn. Wish counts are bound here, so both wish buttons share one path.
   */
  protected override onLoad(): void {
    const { ViewManager } = App;
    this.rateBtn.setOnClick(() => void ViewManager.show(ViewId.CYCLE_ACT_PRAY_RATE_VIEW));
    this.rankBtn.setOnClick(() => void ViewManager.show(ViewId.CYCLE_ACT_PRAY_RANK_VIEW));
    this.btn1.setOnClick(() => this.wish(ONE));
    this.btn10.setOnClick(() => this.wish(TEN));
    this.luckBtn.setOnClick(() => this.onLuckClick());
    if (this.luckBagItem.btn) this.luckBagItem.btn.touchEnable = false;
    this.steps.setOnTap((place) => this.onClickStep(place));
    this.redrawOn([GameEvent.LOOP_ACT_PRAY_CHANGE], this.updateContent);
  }

  /**
   * Without a base config nothing is drawn or requested. Prizes and places are matched by index:
   * with three prizes and five places, the parents of the last two are hidden. The name comes from
   * the figure, and its plate goes when there is none. Drawing comes before the request, so the
   * page is filled before the answer arrives.
   */
  protected override start(): void {
    const base = feast.getActBaseCfg();
    if (!base) return;
    this.weaponNodes.forEach((place, i) => {
      const prize = base.show_items[i];
      place.node.parent!.active = !!prize;
      if (prize) void this.hang(place, prize);
    });
    this.nameLab.string = this.figure.show(feast.getActResCfgList()[1]?.resId ?? 0);
    this.nameLab.node.parent!.active = !!this.nameLab.string;
    this.updateContent();
    Activity102.requestActPray();
  }

  /**
   * A prize may leave out scale and background, which then become 0.7 and 1. The badge has to be
   * loaded, so it is added after the prize itself; for a node of 100 by 80 it lands at (-50, 40).
   */
  private async hang(place: WeaponCom, prize: Settings['show_items'][number]): Promise<void> {
    const { id, type, count, scale = 0.7, bgType = 1, big } = prize;
    place.initSp(id, type, count, scale, bgType, FIREFLIES);
    const { width, height } = place.node;
    if (big) place.addImg(await this.getAsset(BADGE, 'frame'), -width / 2, height / 2);
  }

  /**
   * Leaves the page as it stands unless there is both a base config and a first cost. Only that
   * first cost is used: a count of 2 puts 2 on one button and 20 on the other.
   */
  private updateContent(): void {
    const base = feast.getActBaseCfg();
    const [cost] = base?.pray_consume ?? [];
    if (!base || !cost) return;
    for (const [button, times] of [
      [this.btn1, ONE],
      [this.btn10, TEN],
    ] as const)
      button.initByVo(GlobalFunc.parseItem(cost.id, cost.type, cost.count * times), PLAIN);
    this.scoreNameLab.string = base.act_pray_name;
    this.scoreLab.string = StringUtils.formatCurrencyKM(feast.prayData?.myScore ?? 0, 2);
    const [bag] = itemsOf(base.pray_awards);
    if (bag) this.luckBagItem.initForShow(bag, true);
    // Asked once, so that the text, the red dot and the light agree within one drawing.
    const isFull = feast.canGetPrayLuckAward();
    this.luckLab.string = describeLuck(feast.getLuck(), base.pray_award_score, isFull);
    this.luckRed.active = this.luckLight.active = isFull;
    this.showSteps();
  }

  /**
   * A goal above the score is 'later' whatever its index; of the rest, those before the award
   * index are 'taken' and the others 'due'. With goals 10, 20, 30 and 40, a score of 30 and an
   * index of 1, the row reads taken, due, due, later. This relies on goals being taken in list
   * order.
   */
  private showSteps(): void {
    const { myScore = 0 } = feast.prayData ?? {};
    const taken = feast.prayData?.getAwardIndex() ?? 0;
    const steps = feast.getPrayAwardCfgList().map(({ score }, i): Milestone => {
      return { goal: score, state: score > myScore ? 'later' : i < taken ? 'taken' : 'due' };
    });
    this.steps.show(steps, myScore);
  }

  /**
   * A goal that is reached and not yet taken is claimed, and the request does not say which one
   * was tapped. For the others a window shows the awards, marked as received when the place lies
   * before the award index. A place without a goal does nothing.
   */
  private onClickStep(place: number): void {
    const goal = feast.getPrayAwardCfgList()[place];
    if (!goal) return;
    const isTaken = place < (feast.prayData?.getAwardIndex() ?? 0);
    if (!isTaken && goal.score <= (feast.prayData?.myScore ?? 0)) return Activity102.requestActPrayReward(GOALS);
    const title = `${StringUtils.formatCurrencyKM(goal.score, 2)}积分奖励`;
    App.ViewManager.show(ViewId.GUILD_BOSS_REWARD_VIEW, { rewardList: goal.awards, title, isReceived: isTaken });
  }

  /**
   * Throttled against quick repeated taps. The cost is copied with its count multiplied, which
   * leaves the config untouched. The draw is handed on as a callback through afford and now, so
   * this method never sends the request itself.
   */
  @Throttle(100)
  private wish(times: number): void {
    const [cost] = feast.getActBaseCfg()?.pray_consume ?? [];
    if (cost) afford({ ...cost, count: cost.count * times }, TIPS_TYPE.default, () => now(() => void this.draw(times)));
  }
  /**
   * The figure crouches before the request and so fills the wait. After the wait the page may be
   * gone, hence the check of isValid; without an answer there is no burst either. Ten wishes get
   * the larger one.
   */
  private async draw(times: number): Promise<void> {
    crouch(this.figure.node);
    const answer = await request(() => Activity102.requestActPrayDraw(times), 's_loop_act_pray_4');
    if (answer && this.isValid) blow(this.figure.node, times === TEN ? MIDDLE : SMALL);
  }

  /**
   * Before the luck is full, a tap only shows a tip for the first thing in the bag. Once full,
   * room is checked for all the things, not just the one on display, before the claim is sent.
   */
  private onLuckClick(): void {
    const things = itemsOf(feast.getActBaseCfg()?.pray_awards ?? []);
    if (!feast.canGetPrayLuckAward()) return GlobalFunc.showItemTips(things[0] ?? null, this.luckBtn.node);
    if (BagManager.instance.checkCanPutInBagList(things)) Activity102.requestActPrayReward(BAG);
  }
}

/**
 * Whether the luck is full is passed in rather than worked out from the two numbers, so the text
 * follows the manager's decision. With 30 of 100 and not full, the 30 is red; when full it turns
 * green and a line about claiming is added.
 */
function describeLuck(luck: number, needed: number, isFull: boolean): Markup {
  const count = isFull ? markup`<color=#30e57c>${luck}</color>` : markup`<color=#fb5762>${luck}</color>`;
  const line = markup`幸运值<br/><color=#eed757>(${count}/${needed})</color>`;
  return isFull ? markup`${line}<br/>可领取` : line;
}
