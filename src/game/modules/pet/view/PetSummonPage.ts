/*
 * Runs the page where pets are offered, redrawn and wished for. The cards draw and sell
 * themselves, while PetSummonPage starts them, pays for a redraw by advertisement or by price, and
 * shows how far away the wished pet is. Both ways of redrawing pass through isSure, so a precious
 * pet that is still on offer isn't lost without a question. The label of the wish follows two
 * player properties, which are listened to from onLoad on.
 */
import { App } from '../../../../App';
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_PetGlobalEx } from '../../../../config/newCfg/growth/pets';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { toWorld } from '../../../../engine/node/space';
import { markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { ownNumber } from '../../../../manager/ownNumber';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Pet19 } from '../../../net/protocol/Pet19';
import { requestChange } from '../../../net/protocol/request';
import type { CommonAdBtn } from '../../commonComp/prices/CommonAdBtn';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import { ask } from '../../msgBox/model/ask';
import { isTaken, OFFERS, offeredPet, type PetSummon } from './PetSummon';
import { showHead } from './petLooks';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PET_WISH_SET_VIEW]: { readonly petId: number };
  }
}

/**
 * The lowest quality that is asked about before a redraw: 6 leads to the question, 5 doesn't.
 */
const PRECIOUS = 6;
/** Milliseconds in which a second tap is part of the first. */
const REDRAW_PAUSE = 500;
/** The book of the prizes. */
const PETS = 3;
/**
 * Tells the server how the redraw is paid for; the numbers are sent as they stand in
 * PetSummonRefresh.
 */
enum Redraw {
  Ad = 1,
  Paid = 2,
}

/** Three pets that would come along. The player wishes for one, and gets it sooner or later. */
export class PetSummonPage extends BasePage<readonly number[] | undefined> {
  offers: PetSummon[] = [];
  adBtn!: CommonAdBtn;
  redrawBtn!: ConsumeBtn;
  helpBtn!: UIButton;
  bookBtn!: UIButton;
  wishBtn!: UIButton;
  /** The pet that he wishes for, and how long it still takes. */
  wish!: Node;
  wishHead!: ResSprite;
  wishHeadBtn!: UIButton;
  wishLab!: QualityLabel;
  pityLab!: RichTextEx;
  noWish!: Node;
  /**
   * Time of the last accepted tap in milliseconds. Starting at 0 lets the first tap through.
   */
  private redrawnAt = 0;

  protected override onLoad(): void {
    // Both properties matter: the first changes the number of redraws left, the second the pet
    // that is shown.
    this.listenOwn([Prop.TotalSummonPetTimes, Prop.WishPetID], this.updataLabState);
    this.helpBtn.setOnClick(this.explain, this);
    this.bookBtn.setOnClick(
      () => App.ViewManager.showDialog(ViewId.COLLECTION_LOTTERY_BOOK_VIEW, { type: PETS }),
      this,
    );
    // This button is visible only while no pet is wished for, hence the 0; the head button passes
    // the present wish instead.
    this.wishBtn.setOnClick(() => App.ViewManager.show(ViewId.PET_WISH_SET_VIEW, { petId: 0 }), this);
    this.wishHeadBtn.setOnClick(() => App.ViewManager.show(ViewId.PET_WISH_SET_VIEW, { petId: this.wished }), this);
    this.bindRedPoint(Dot.PET_SUMMON, this.wishBtn.node);
    this.redrawBtn.setOnClick(this.redraw, this);
    this.initView();
    this.updataLabState();
  }

  /**
   * Runs after onLoad, where initView has already handed the advertisement button its own request,
   * so that this tap handler is set last.
   */
  protected override start(): void {
    // The question comes before the advertisement.
    this.adBtn.btn.setOnClick(this.watchAd, this);
  }

  /**
   * Called on loading and again whenever PetView shows this tab, so it has to bear repetition.
   * Without the global rules it changes nothing.
   */
  initView(): void {
    const rules = CFG_PetGlobalEx.getOrign();
    if (!rules) return;
    // Cards beyond summon_count are left untouched, and the position in the array becomes the
    // index of the offer.
    this.offers.slice(0, rules.summon_count).forEach((offer, i) => offer.initView(i));
    this.adBtn.initAdInfo(rules.update_summon_ads, () => Pet19.PetSummonRefresh(Redraw.Ad), this, '免费刷新');
    const [price] = rules.update_summon_cost;
    if (price) this.redrawBtn.initByVo(GlobalFunc.parseItem(price.id, price.type, price.count));
  }

  private get wished(): number {
    return ownNumber(Prop.WishPetID);
  }

  private updataLabState(): void {
    const { wished } = this;
    this.wish.active = wished > 0;
    // The wish and its empty place exclude each other: above 0 the head is shown, otherwise the
    // hint and the button for choosing.
    this.noWish.active = this.wishBtn.node.active = wished <= 0;
    const kind = CFG_PetConfig.getOrNull(wished);
    // A wish that has no config row leaves the former head and texts as they are.
    if (!kind) return;
    showHead(this.wishHead, wished);
    this.wishLab.setName(kind.name, kind.quality);
    const times = ownNumber(Prop.TotalSummonPetTimes);
    // The second entry holds the number of redraws that guarantees the pet. If it is 50 and 12
    // have been made, 38 are left.
    const left = (CFG_PetGlobalEx.getOrign()?.update_summon_times[1] ?? 0) - times;
    this.pityLab.string = markup`再刷新<color=#30E57C>${left}次</color><color=#ff5a59>神话级宠物</color>，必出`;
  }

  /** Something precious that the player hasn't called would be gone. */
  private get hasPrecious(): boolean {
    // A pet of quality 7 that still waits makes this true; once it has been called it no longer
    // counts, because a redraw can't take it away.
    return OFFERS.some((_, i) => (offeredPet(i)?.quality ?? 0) >= PRECIOUS && !isTaken(i));
  }

  private redraw(): unknown {
    const now = Date.now();
    // A dropped tap doesn't restart the pause: after a tap at 0 ms, one at 300 is ignored and one
    // at 600 is accepted.
    if (now - this.redrawnAt < REDRAW_PAUSE) return;
    this.redrawnAt = now;
    const [price] = CFG_PetGlobalEx.getOrign()?.update_summon_cost ?? [];
    if (!price) return;
    const send = (): void => Pet19.PetSummonRefresh(Redraw.Paid);
    // The question is put inside the callback given to afford, so the price comes first, then the
    // player's consent, then the request. A refusal ends the chain before anything is sent.
    const pay = async () => (await this.isSure()) && requestChange(send, Prop.TotalSummonPetTimes);
    return afford(price, TIPS_TYPE.matrial, pay);
  }

  private async watchAd(): Promise<void> {
    const ad = CFG_PetGlobalEx.getOrign()?.update_summon_ads ?? 0;
    const sdk = App.SdkManger;
    if (!sdk.hasAd(true)) return;
    // No views left and a running cooldown give the same message, and both are tested before the
    // player is asked anything.
    if (!sdk.getAdLeftCount(ad) || sdk.isAdCd(ad)) return App.showTip('广告次数不足');
    // The request is sent from the callback of the advertisement, not at the tap.
    if (await this.isSure()) sdk.showAd(ad, () => Pet19.PetSummonRefresh(Redraw.Ad), this);
  }

  private async isSure(): Promise<unknown> {
    // Resolves to true at once when nothing precious is at stake; otherwise the answer to the
    // question decides.
    return !this.hasPrecious || ask({ text: markup`当前已召唤出高品质宠物，是否继续刷新` });
  }

  private explain(): void {
    const position = toWorld(this.node, { x: 0, y: 0 });
    App.ViewManager.show(ViewId.HELP_VIEW, { type: Help.pet_desc3, margin: 200, position });
  }
}
