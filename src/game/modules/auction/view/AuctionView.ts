/*
 * Frames the auction window: money on top, a bar of tabs and a stack of pages. start turns
 * AuctionMainBtnType into the data of the bar, and a selection there shows the page of the same
 * index.
 */
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { AuctionTab } from '../model/kinds';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    /** The tab with which it opens. */
    [ViewId.AUCTION_VIEW]: { readonly tab: AuctionTab } | undefined;
  }
}

/**
 * The position in this list becomes pageIndex, so the pages of the ViewStack must lie in the same
 * order.
 */
export const AuctionMainBtnType = [
  { title: '世界拍卖', type: AuctionTab.WORLD_AUCTION },
  { title: '我的竞拍', type: AuctionTab.MY_BID },
  { title: '我的上架', type: AuctionTab.MY_LIST, redType: 'AUCTION_UPLOAD_PAGE' },
  { title: '交易记录', type: AuctionTab.TRANSACTION_RECORD, redType: 'AUCTION_RECORD_PAGE' },
  { title: '我的关注', type: AuctionTab.MY_CONCERN },
] as const;

/** Where players sell each other relics. */
export class AuctionView extends BaseView<{ readonly tab: AuctionTab } | undefined> {
  money: AssetComp[] = [];
  tabs!: NavBtnBar;
  pages!: ViewStack;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '拍卖行';
  }
  override getHelpBtn(): number {
    return Help.auction_desc;
  }
  /**
   * A link without numbers leads to the world auction. A number that is given is taken as the tab
   * without a check.
   */
  override fromLink([tab = AuctionTab.WORLD_AUCTION]: readonly number[]): { readonly tab: AuctionTab } {
    return { tab };
  }

  protected override start(): void {
    showMoney(this.money, [Prop.StarCoin, Prop.Doamin]);
    // Set before setData, so that a selection made while the bar is being filled is not missed.
    this.tabs.onSelectionChanged = ({ pageIndex = 0 }) => this.pages.showView(pageIndex);
    this.tabs.setData(
      AuctionMainBtnType.map((data, pageIndex) => ({
        navText: data.title,
        pageIndex,
        data,
        ...('redType' in data && { redType: data.redType }),
      })),
      this.viewData?.tab ?? AuctionTab.WORLD_AUCTION,
    );
  }
}
