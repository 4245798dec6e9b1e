/*
 * Shows the award table of the arena under two buttons, one for the week and one for the day, with
 * the player's rank and the rules above it. Both the buttons and the opening data go through
 * choose(), which keeps the checked button and the list in step. The rank is read once, when the
 * view starts.
 */
import {
  CFG_ArenaBase,
  CFG_ArenaDailyRankAward,
  CFG_ArenaWeekRankAward,
} from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ArenaMgr } from '../model/ArenaMgr';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ARENA_AWARD_VIEW]: readonly number[] | undefined;
  }
}

/** What each place brings, every week and every day. */
export class ArenaAwardView extends PlainView<readonly number[]> {
  weekBtn!: UIButton;
  dailyBtn!: UIButton;
  rankLab!: Label;
  descLab!: Label;
  scrollView!: VirtualViewList<CFG_ArenaWeekRankAward>;

  override showMask = true;
  override canClickBgClose = true;

  override fromLink(numbers: readonly number[]): readonly number[] {
    return numbers;
  }

  protected override start(): void {
    // The position in this array is the page number: 0 is the week, 1 the day.
    [this.weekBtn, this.dailyBtn].forEach((button, page) => {
      button.setOnClick(() => {
        this.choose(page);
        this.scrollView.ScrollToTop();
      }, this);
    });
    this.rankLab.string = String(ArenaMgr.instance.getRank());
    this.descLab.string = CFG_ArenaBase.getConstants().rule_desc;
    // The first number of the view's data picks the page. Without data it is 0, the week.
    this.choose(this.viewData?.[0] ?? 0);
  }

  /** The week comes first. */
  private choose(page: number): void {
    this.weekBtn.checked = !page;
    this.dailyBtn.checked = !!page;
    // Any page but 0 shows the daily table. The list is typed for weekly rows, so both tables must
    // keep the same shape.
    this.scrollView.UpdateData((page ? CFG_ArenaDailyRankAward : CFG_ArenaWeekRankAward).getList());
  }
}
