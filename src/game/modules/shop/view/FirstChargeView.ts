/*
 * Runs the window of the first payment gifts: the player picks a gift, then a day of it, and one
 * button pays for the gift or fetches the day. The choice lives in page and dayPage, from which
 * the getters tier, day and skills derive the rest. showTier changes the gift, picks a day for it
 * and draws what belongs to the hero; it ends in refresh, which draws whatever depends on the day
 * and the player's progress. Events and the countdown need only refresh, so the choice survives
 * them.
 */
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import {
  CFG_FirstPayGift,
  type CFG_FirstPayGiftAwards,
  CFG_PassiveSkill_Int,
  CFG_StoreRmbItem,
} from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { Animation } from '../../../../engine/components/Animation';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { showBeside } from '../../../../manager/global/showBeside';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BaseView } from '../../../component/base/BaseView';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Misc15 } from '../../../net/protocol/Misc15';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { BagManager } from '../../bag/model/BagManager';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { sumOf } from '../model/awards';
import { now } from '../model/buying';
import {
  firstChargeDays,
  firstChargeIsGet,
  firstChargeToShow,
  firstDayOf,
  hasBuyFirstCharge,
  isFirstChargeDue,
  offeredFirstCharges,
} from '../model/firstRecharge';
import { OfferKind } from '../model/offers';
import { pay } from '../model/pay';
import type { FirstChargeCell } from './FirstChargeCell';
import type { FirstChargeItem } from './FirstChargeItem';

/** The gift to begin with, from 0. */
type Opening = readonly number[] | undefined;
/**
 * Ties the window's id to the data it takes, so that viewData is typed as Opening.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.FIRST_RECHARGE_VIEW]: Opening;
  }
}

/**
 * One for each gift, by its place.
 */
const LIGHTS = [0xffc98a, 0xb9a4ff, 0xff9c86] as const;
const TITLES = `${Bundles.FIRST_CHARGE}firstCharge`;

/** Gifts for whoever pays for the first time: each shows a hero, and brings something on three days. */
export class FirstChargeView extends BaseView<Opening> {
  heroCom!: HeroCom;
  heroName!: Label;
  /** What the hero can do by himself, and what he does when asked. */
  skillBtns: UIButton[] = [];
  /**
   * Parallel to skillBtns: the same place means the same skill.
   */
  skillIcons: ResSprite[] = [];
  titleImg1!: ResSprite;
  titleImg2!: ResSprite;
  tiers: UIButton[] = [];
  /**
   * Days, cells and redNodes go together by place, so each day button needs its cell and its red
   * node.
   */
  days: UIButton[] = [];
  cells: FirstChargeCell[] = [];
  redNodes: Node[] = [];
  /** What else the chosen day brings. */
  others!: CellRow<FirstChargeItem>;
  rmbBtn!: UIButton;
  btnFace!: Sprite;
  countdown!: Node;
  countdownLab!: CustomTimeLab;
  /** How the window opens. */
  effNode!: Animation;
  /** In the colour of the gift. */
  lights: Node[] = [];

  override showMask = true;
  /** Those that can be chosen, until something is bought. */
  private offered: readonly number[] = [];
  /**
   * A place in the config list, from 0. It isn't the gift's id, which the purchase checks and the
   * server want.
   */
  private page = 0;
  private dayPage = 0;

  override fromLink(numbers: readonly number[]): Opening {
    return numbers;
  }

  protected override start(): void {
    this.tiers.forEach((button, place) => {
      // Tapping the chosen gift again is ignored; otherwise showTier would throw the player back
      // to the first day picked for it.
      button.setOnClick(() => place !== this.page && this.showTier(place), this);
      button.bindRedType(Dot.FIRST_RECHARGE_PAGE, place);
      const offer = CFG_StoreRmbItem.getOrNull(CFG_FirstPayGift.getList()[place]?.rmb ?? 0);
      button.setButtonTitle(offer ? `${offer.rmb}元` : '');
    });
    this.days.forEach((button, day) => button.setOnClick(() => this.chooseDay(day), this));
    this.skillBtns.forEach((button, i) => button.setOnClick(() => this.explainSkill(i), this));
    this.rmbBtn.setOnClick(this.btnClick, this);
    // When the wait for a day is over, the button has to change without any message from the
    // server.
    this.countdownLab.node.on('complete', this.refresh, this);
    this.listenOwn([Prop.FirstRechargeFlag1, Prop.FirstRechargeFlag2, Prop.FirstRechargeFlag3], this.refresh);
    this.redrawOn([GameEvent.CROSS_DAY], this.refresh);
    // Only here are the gifts on offer worked out again; the other events redraw with the list as
    // it stands.
    this.redrawOn([GameEvent.GIFTBAG_DATA_CHANGE], () => {
      this.offered = offeredFirstCharges();
      this.refresh();
    });
    // Must come before showTier, whose refresh hides the gifts that aren't in this list.
    this.offered = offeredFirstCharges();
    this.showTier(firstChargeToShow(this.viewData?.[0]));
    // The opening effect plays once for as long as the flag in AppConfig stands, not each time the
    // window opens.
    if (AppConfig.firstChargeOpen) return;
    AppConfig.firstChargeOpen = true;
    this.effNode.play();
  }

  private get tier(): CFG_FirstPayGift {
    // Relies on page being a valid place in the list; nothing here catches one beyond its end.
    return CFG_FirstPayGift.getList()[this.page]!;
  }
  private get day(): CFG_FirstPayGiftAwards | undefined {
    return firstChargeDays(this.tier)[this.dayPage];
  }
  /** Of the hero who comes with the gift. */
  private get skills(): readonly number[] {
    const hero = CFG_Hero.getOrNull(this.tier.hero_id);
    // The order has to match the skill buttons: passive first, then active. Without a hero the
    // list is empty, and a tap on a skill does nothing.
    return hero ? [hero.passiveSkills, hero.activeSkills] : [];
  }

  private showTier(place: number): void {
    this.page = place;
    const { tier } = this;
    // The day is chosen anew for each gift, since a day picked for one may not exist in another.
    this.dayPage = firstDayOf(tier);
    for (const light of this.lights) light.color = LIGHTS[place] ?? LIGHTS[0];
    this.heroCom.changeHero(tier.hero_id, tier.weapon_id);
    this.heroName.string = CFG_Hero.getOrNull(tier.hero_id)?.name ?? '';
    // The pictures of the titles count from 1, the places from 0.
    const number = StringUtils.getIdStr(place + 1);
    this.titleImg1.setSpriteFrame(TITLES, `txt_sc_mz_${number}`);
    this.titleImg2.setSpriteFrame(TITLES, `txt_sc_dbt_${number}`);
    // An id is looked up as a skill of level 1 first, and as a passive skill only if that finds
    // nothing.
    const icons = this.skills.map(
      (id) => (CFG_SkillLevel.getByKeys(id, 1) ?? CFG_PassiveSkill_Int.getOrNull(id))?.icon,
    );
    this.skillIcons.forEach((sprite, i) => {
      // A skill without an icon borrows the last one's. If that is empty too, the sprite keeps the
      // picture it had.
      const icon = icons[i] || icons.at(-1);
      if (icon) sprite.setSpriteFrame(Bundles.SKILL_ICON + icon);
    });
    this.refresh();
  }

  private refresh(): void {
    const { tier, page, dayPage } = this;
    const days = firstChargeDays(tier);
    this.tiers.forEach((button, place) => {
      button.node.active = this.offered.includes(place);
      button.checked = place === page;
    });
    this.days.forEach((button, i) => {
      // The first award of a day stands in its large cell. A day without awards has no button, and
      // its cell and red node are left as they are.
      const [best] = days[i]?.awards ?? [];
      button.node.active = !!best;
      if (!best) return;
      button.checked = i === dayPage;
      // The number comes from the day's first condition; without one the place serves, so the
      // second button reads 第2天.
      button.setButtonTitle(`第${days[i]!.condition[0]?.value ?? i + 1}天`);
      this.cells[i]!.UpdateItem(best, i);
      this.redNodes[i]!.active = isFirstChargeDue(tier, i);
    });
    // Fetching is tracked for each day, buying for the whole gift.
    const isTaken = firstChargeIsGet(tier, dayPage);
    const isBought = hasBuyFirstCharge(tier.id);
    // The first award is left out, as it already has its large cell: of three awards, two are
    // listed here.
    this.others.fill(this.day?.awards.slice(1) ?? [], (cell, reward) => cell.show(reward));
    this.showAction(isBought, isTaken);
  }

  private showAction(isBought: boolean, isTaken: boolean): void {
    const { condition = [] } = this.day ?? {};
    const isOpen = ConditionStd.checkAllMet(condition);
    // Taken is asked first, because a day that was fetched belongs to a gift that was bought as
    // well. Before the purchase the text comes from the gift's config.
    this.rmbBtn.setButtonTitle(isTaken ? '已领取' : isBought ? '立刻领取' : this.tier.icon_name);
    this.rmbBtn.disabled = isTaken;
    // It looks switched off in two cases: the day is fetched, or the gift is bought but the day
    // hasn't come. An unpaid gift stays gold whatever day is chosen, since paying is possible at
    // once.
    showButtonKind(this.btnFace, isTaken || (isBought && !isOpen) ? 'off' : 'gold');
    // There is something to wait for only between the purchase and the opening of the day. In the
    // other cases 0 is passed on, and the day's condition isn't read.
    const left = isBought && !isOpen ? App.TimeManager.getDayZeroSecond(condition[0]?.value ?? 0) : 0;
    this.countdownLab.countLeft(left, this.countdown);
  }

  // What the player does

  /** A second tap tells more about what the day brings. */
  private chooseDay(day: number): void {
    if (day === this.dayPage) return this.cells[day]!.showTips();
    // A new day changes nothing about the hero or the titles, so refresh is enough and showTier
    // isn't needed.
    this.dayPage = day;
    this.refresh();
  }

  private btnClick(): unknown {
    const { tier, day } = this;
    // Paying is for the whole gift, whichever day is chosen; only after that does the same button
    // fetch single days.
    if (!hasBuyFirstCharge(tier.id)) return pay(OfferKind.FirstCharge, tier.rmb);
    if (!day || firstChargeIsGet(tier, this.dayPage)) return;
    // All awards of the day, the large one included, have to fit into the bag before the server is
    // asked.
    if (BagManager.instance.checkCanPutInBagList(sumOf(day.awards)))
      now(() => Misc15.sendFirstCharge(tier.id, day.idx));
  }

  private explainSkill(i: number): void {
    // The place of the button picks the skill, and an absent or zero id shows no window.
    const skillId = this.skills[i];
    if (skillId) showBeside(this.node, ViewId.MOUNT_SKILL_TIP_VIEW, { skillId });
  }
}
