/*
 * Shows waiting auction notices one at a time. A timer looks twice a second whether the popup is
 * free, takes the first entry out of classifiedItems and hands it to show, which fills the window.
 * From then on _isShowing holds back the rest until onClose frees it; onGo ends there too. The
 * toggle puts the current reason into muted or takes it out, and onClose then throws away what
 * still waits for a muted reason.
 */
import { App } from '../../../../App';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { isWearable } from '../../equipment/model/Offers';
import { AuctionItemType, type AuctionNotice, auctionMgr } from '../model/AuctionMgr';

const POLL_SECONDS = 0.5;

/** Tells the player of things in the auction that concern him, one after the other. */
export class AuctionPopupCom extends BComponent {
  static instance: AuctionPopupCom | null = null;

  /** All that is seen. The component itself stays awake. */
  body!: Node;
  itemCell!: bagItem;
  qualityLab!: QualityLabel;
  /** One for each reason, in the order of their numbers. */
  captions!: Node[];
  toggle!: UIButton;
  goBtn!: UIButton;
  closeBtn!: UIButton;

  /** What waits, by the key of the offer. */
  readonly classifiedItems = new Map<string, AuctionNotice>();
  /** Reasons of which the player wants to hear no more until he leaves the game. */
  private readonly muted = new Set<number>();
  /**
   * Reason of the notice last shown, 0 before the first one. onToggle needs it to know which
   * reason to mute.
   */
  private currentType = 0;
  private _isShowing = false;

  get type1_bool(): boolean {
    return this.muted.has(AuctionItemType.BidOvertaken);
  }
  get type2_bool(): boolean {
    return this.muted.has(AuctionItemType.MyConcern);
  }
  get type3_bool(): boolean {
    return this.muted.has(AuctionItemType.BetterThanEquipped);
  }

  protected override onLoad(): void {
    AuctionPopupCom.instance = this;
    this.body.active = false;
    this.toggle.setCheckedCallBack(this.onToggle, this);
    this.goBtn.setOnClick(this.onGo, this);
    this.closeBtn.setOnClick(this.onClose, this);
    this.schedule(() => this.poll(), POLL_SECONDS);
  }

  protected override onDestroy(): void {
    // A newer component may have taken the place already, and its reference must survive the end
    // of this one.
    if (AuctionPopupCom.instance === this) AuctionPopupCom.instance = null;
  }

  hideAuctionNode(hide = true): void {
    this.body.active = !hide;
    if (hide) this._isShowing = false;
  }

  private poll(): void {
    // While getShowQuickWearSt gives false, the notices stay in the map and wait.
    if (this._isShowing || !neighbours.GMMgr.getShowQuickWearSt()) return;
    // A Map yields its entries in the order they were put in, so the oldest key comes first. From
    // an empty map next is undefined.
    const [next] = this.classifiedItems;
    if (!next) return this.hideAuctionNode();
    const [key, notice] = next;
    this.classifiedItems.delete(key);
    this.show(notice);
  }

  private show({ type, item }: AuctionNotice): void {
    // The notice has already left the map, so one turned down here is dropped. _isShowing stays
    // false, and the next poll tries the one after it.
    const isGone = type === AuctionItemType.MyConcern && !auctionMgr.isMyConcernItem(item);
    if (isGone || !CFGFunction.canOpen(FuncId.Trade, false)) return;
    const { itemData } = item;
    this._isShowing = this.body.active = true;
    this.currentType = type;
    this.toggle.checked = this.muted.has(type);
    this.itemCell.initForAuctionShow(itemData, true);
    this.qualityLab.setName(isWearable(itemData) ? itemData.getName() : '', itemData.getQuality());
    this.captions.forEach((caption, i) => {
      // Reasons count from 1 and the array from 0: for type 2 only captions[1] is seen.
      caption.active = i + 1 === type;
    });
  }

  private onToggle({ checked }: UIButton): void {
    if (checked) this.muted.add(this.currentType);
    else this.muted.delete(this.currentType);
  }

  private onGo(): void {
    if (!App.ViewManager.isOpened(ViewId.AUCTION_VIEW)) App.ViewManager.show(ViewId.AUCTION_VIEW, undefined);
    this.onClose();
  }

  private onClose(): void {
    this.hideAuctionNode();
    // Deleting the entry just visited does not disturb the loop over a Map.
    for (const [key, { type }] of this.classifiedItems) if (this.muted.has(type)) this.classifiedItems.delete(key);
  }
}
