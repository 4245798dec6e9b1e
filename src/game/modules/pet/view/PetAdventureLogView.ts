/*
 * Shows two logs in one list, trips on page 0 and robberies on any other page. Choosing a tab and
 * the arrival of new entries both read the rows afresh from the manager, so the view keeps no copy
 * besides the page number.
 */
import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import {
  type PetAdventrueLog,
  type PetAdventrueRobLog,
  petAdventrueDataManager as trips,
} from '../model/PetAdventrueDataManager';

/** How trips and robberies have ended, the latest first. */
export class PetAdventureLogView extends PlainView<readonly number[]> {
  override showMask = true;
  override canClickBgClose = true;
  tabs: UIButton[] = [];
  list!: VirtualViewList<PetAdventrueLog | PetAdventrueRobLog>;
  empty!: Node;
  private page = 0;

  override fromLink(numbers: readonly number[]): readonly number[] {
    return numbers;
  }

  override addUIBindEvents(): void {
    this.tabs.forEach((button, page) => button.setOnClick(() => this.choose(page), this));
    this.listen(GameEvent.PET_ADVENTURE_LOG_DATA_CHANGE, () => this.list.UpdateData(this.rows));
  }
  protected override start(): void {
    // The first number of a link picks the page; without one it is page 0.
    this.choose(this.viewData?.[0] ?? 0);
  }

  private choose(page: number): void {
    this.page = page;
    this.tabs.forEach((button, i) => {
      button.checked = i === page;
    });
    this.list.ShowData(this.rows);
  }
  /**
   * Reading the rows also switches the sign for an empty list, so both stay in step.
   */
  private get rows(): (PetAdventrueLog | PetAdventrueRobLog)[] {
    // Copied first, because reverse works in place and would otherwise turn round the array that
    // the manager handed out.
    const rows = [...(this.page ? trips.getRobLogList() : trips.getAdventrueLogList())].reverse();
    this.empty.active = !rows.length;
    return rows;
  }
}
