/*
 * Shows a list of notices and the text of the chosen one. onLoad takes the list from loginInfo,
 * ties the selection to show() and then selects the first row, so the handler has to be in place
 * before that. show() fits the text window to whether there is a banner, and takes the red mark
 * off the notice object that the list holds too.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { RichText } from '../../../../engine/components/RichText';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Node } from '../../../../engine/node/Node';
import { SelectionMode } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import type { Notice } from '../../../../manager/Player';
import { PlainView } from '../../../component/base/BaseView';

const HEIGHT = 530;
const BELOW_BANNER = 390;

/** What the operators tell all players. A red mark is on what one hasn't read. */
export class NoticeView extends PlainView {
  banner!: Node;
  bannerTitle!: Label;
  typeList!: VirtualViewList<Notice>;
  scrView!: ScrollView;
  /** The window of the scroll view; its upper edge moves. */
  view!: Node;
  noticeTxt!: RichText;

  protected override onLoad(): void {
    const notices = App.UserController.loginInfo.getGonggaoList();
    this.banner.active = false;
    this.typeList.selectionMode = SelectionMode.SINGLE;
    this.typeList.selectionChangeEvents = [(index, selected) => selected && this.show(notices[index]!)];
    this.typeList.ShowData(notices);
    if (notices.length) this.typeList.SetItemSelected(0, true);
  }

  private show(notice: Notice): void {
    this.banner.active = !!notice.banner;
    this.bannerTitle.string = notice.title;
    const height = notice.banner ? BELOW_BANNER : HEIGHT;
    this.scrView.node.height = this.view.height = height;
    // The centre sinks by half of the lost height, so the lower edge stays where it was. With a
    // banner that is (390 - 530) / 2 = -70, and the upper edge comes down by 140.
    this.scrView.node.y = (height - HEIGHT) / 2;
    this.noticeTxt.node.y = height / 2;
    this.noticeTxt.string = notice.notice;
    this.scrView.scrollTo({ y: 0 });
    // A notice without a mark needs no redrawing. Otherwise the flag goes first, so that Refresh
    // draws the row without it.
    if (!notice.isRed) return;
    notice.isRed = false;
    this.typeList.Refresh();
  }
}
