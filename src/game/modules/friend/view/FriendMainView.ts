/*
 * Shows the friends window, whose tabs switch between the pages of a view stack. When it starts it
 * asks the server for a new list, and picks the first tab from the data it was opened with or from
 * the requests already known.
 */
import { BaseView } from '../../../component/base/BaseView';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { ViewStack } from '../../../component/lists/ViewStack';
import { Friend14 } from '../../../net/protocol/Friend14';
import { FriendManager } from '../model/FriendManager';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.FRIEND_MAIN_VIEW]: Choice | undefined;
  }
}
interface Choice {
  /** Of the tab. */
  readonly selectIdx: number;
}

const REQUESTS = 1;
/**
 * The place in this array becomes the pageIndex that is given to the view stack, so the order here
 * has to be that of the pages, and REQUESTS has to follow it.
 */
const TABS: readonly NavBtnData[] = [
  { navText: '好友' },
  { navText: '申请列表', redType: 'FRIEND_APPLY_PAGE_RED' },
  { navText: '添加好友' },
  { navText: '黑名单' },
].map((tab, pageIndex) => ({ ...tab, pageIndex }));

/** Friends, those who want to become some, how to find others, and whom the player has blocked. */
export class FriendMainView extends BaseView<Choice | undefined> {
  override showMask = true;
  override canClickBgClose = true;

  tabs!: NavBtnBar;
  pages!: ViewStack;

  override fromLink([selectIdx = 0]: readonly number[]): Choice {
    return { selectIdx };
  }

  protected override start(): void {
    Friend14.sendRequestFriendList();
    this.tabs.onSelectionChanged = ({ pageIndex = 0 }) => this.pages.showView(pageIndex);
    const waiting = FriendManager.instance.checkApplyRedPoint() ? REQUESTS : 0;
    // An index of 0 counts as no choice: 3 opens the fourth tab in any case, but 0 opens the
    // requests if the red dot is on, and the friends if not.
    this.tabs.setData(TABS, this.viewData?.selectIdx || waiting);
  }
}
