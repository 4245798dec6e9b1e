/*
 * Leads the player through the offers that are due after the login, one page at a time in a single
 * window. The pages due at the start are queued in coming, and showNext takes the next one, asks
 * SHOWS for its content and fills the same nodes with it; with no page left the window closes. The
 * buttons act on page, the one now shown: silence stores the box for it, and go opens the function
 * it advertises and then closes the window, dropping whatever still waits.
 */
import { CFG_FirstPayGift, CFG_MonthCard, CFG_Sponsor } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import type { BadgeReward } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { escape, joinMarkup, markup } from '../../../../engine/parts/markup';
import { framework } from '../../../../framework/Framework';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Bundles } from '../../../utils/Bundles';
import { largePicture } from '../../bag/model/itemPictures';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { itemsOf } from '../model/awards';
import { hasBuyFirstCharge } from '../model/firstRecharge';
import { isPageDue, LOGIN_PAGES, type LoginPage, silenceBox } from '../model/loginOffers';
import type { Face } from './OfferFace';
import { sponsorFace } from './SponsorItem';

/** What a page shows: somebody who recommends it, and cards. */
interface Show {
  readonly title: string;
  readonly hero: number;
  readonly weapon?: number;
  readonly faces: readonly Face[];
  /** Behind all of it. */
  readonly ground?: string;
}

/**
 * One reward may unfold into several items or none, so the number of cards can differ from the
 * number of rewards. Each card keeps the reward it came from, and a count is written only above 1:
 * three of an item read x3, a single one has no text.
 */
const facesOf = (rewards: readonly BadgeReward[]): Face[] =>
  rewards.flatMap((reward) =>
    itemsOf([reward]).map((item) => ({
      name: item.getName(),
      grade: item.getQuality(),
      picture: largePicture(item),
      text: item.count > 1 ? markup`x${item.count}` : markup``,
      reward,
    })),
  );
/**
 * Matched to the month cards by their place in the config list, so the order here has to follow
 * that list, and another card there needs another look here.
 */
const CARD_LOOKS = [
  { name: '月卡', grade: 3, picture: `${Bundles.LARGE}lantern` },
  { name: '永久卡', grade: 5, picture: `${Bundles.LARGE}lamp` },
];

/**
 * Functions and not ready objects, because the content depends on the config and on what has been
 * bought by the time a page is shown.
 */
const SHOWS: Readonly<Partial<Record<FuncId, () => Show>>> = {
  [FuncId.FirstRecharge]() {
    const isSecond = hasBuyFirstCharge(1);
    // Once gift 1 is bought, gift 2 is advertised. If its config is absent, the page still opens
    // with hero 1, no weapon and no cards.
    const { hero_id = 1, weapon_id: weapon = 0, award = [] } = CFG_FirstPayGift.getOrNull(isSecond ? 2 : 1) ?? {};
    return {
      title: isSecond ? '超值好礼' : '首充好礼',
      hero: hero_id,
      weapon,
      faces: facesOf(award),
      ground: `${Bundles.FACE_SHOT}bg_plt_sc_00${isSecond ? 2 : 1}`,
    };
  },
  [FuncId.MonthlyCard]: () => ({
    title: '灯油管够',
    hero: 1,
    faces: CFG_MonthCard.getList().map(({ desc }, i) => ({
      ...CARD_LOOKS[i]!,
      text: joinMarkup(desc.split('#').map(escape), markup`<br/>`),
    })),
  }),
  [FuncId.PrivilegePlan]: () => ({
    title: '路上的小帮手',
    hero: 2,
    faces: CFG_Sponsor.getList().map((card, i) => ({
      ...sponsorFace(card, card.desc2, card.offset2),
      ground: `${Bundles.FACE_SHOT}bg_plt_tequanjihuatequanka_00${i + 1}`,
    })),
  }),
  [FuncId.OpenDayBuyGift]: () => ({
    title: '奢华豪礼',
    hero: 3,
    faces: facesOf(
      (CFG_ClientEx.getValue(CFG_Client_Const.OpenDayShow) ?? []).map(({ id, type }) => ({ id, type, count: 1 })),
    ),
  }),
};
/** The window that it leads to opens first. */
const CLOSE_MS = 100;

/** Offers after the login, a page each. Every page can be silenced until tomorrow. */
export class ActivityPopUpView extends PlainView {
  band!: Sprite;
  heroCom!: HeroCom;
  titleLab!: Label;
  list!: VirtualViewList<Face>;
  /** Of the last page. */
  praise!: Node;
  todayShowToggle!: UIButton;
  btnGo!: UIButton;
  nextBtn!: UIButton;

  override showMask = true;
  /** Those that were due when it opened, and haven't had their turn. */
  private coming: LoginPage[] = [];
  private page: LoginPage | undefined;

  protected override start(): void {
    this.todayShowToggle.setOnClick(this.silence, this);
    this.btnGo.setOnClick(this.go, this);
    this.nextBtn.setOnClick(this.showNext, this);
    this.coming = LOGIN_PAGES.filter(isPageDue);
    this.showNext();
  }

  /** One that was bought meanwhile is passed over. */
  private showNext(): void {
    // Being due is asked a second time here, since the queue was made at the start and the player
    // may have spent some time on earlier pages. On an empty queue shift gives undefined, which
    // ends the loop.
    do this.page = this.coming.shift();
    while (this.page && !isPageDue(this.page));
    const show = this.page && SHOWS[this.page.func]?.();
    // Reached with the queue used up, but also by a page whose function has no entry in SHOWS,
    // even if others wait behind it. A function added to LOGIN_PAGES therefore needs its entry
    // there.
    if (!show) return this.close();
    // The window is reused, so a tick left from the page before would seem to belong to this one.
    this.todayShowToggle.checked = false;
    this.band.picture = show.ground ?? `${Bundles.KIT}/reward-band`;
    this.titleLab.string = show.title;
    // A weapon of 0 given by the page is kept, as ?? replaces only null and undefined; pages that
    // name no weapon get the hero's own.
    this.heroCom.changeHero(show.hero, show.weapon ?? CFG_Hero.getOrNull(show.hero)?.weapon ?? 0);
    this.list.ShowData(show.faces);
    this.praise.active = this.page?.func === FuncId.OpenDayBuyGift;
  }

  private silence(): void {
    if (this.page) silenceBox(this.page.key(), this.todayShowToggle.checked);
  }

  private go(): void {
    const { page } = this;
    // The window may have gone by the time the delayed call below runs, hence its look at isValid.
    if (page) CFGFunction.openView(page.func, page.numbers?.());
    // Its own timers stand still as soon as a full screen covers it.
    framework.timer.once(CLOSE_MS, this, () => this.isValid && this.close());
  }
}
