/*
 * Lists the places for trips and opens the log, the shop and the robbery records. It draws the
 * cells at the start and again whenever the trip data change. Each redraw sorts the queue rows
 * anew, so a place that has been unlocked in the meantime moves forward.
 */
import { App } from '../../../../App';
import { CFG_PetAdventrueQueue } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { PetExploreCell } from './PetExploreCell';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PET_ADVENTURE_LOG_VIEW]: readonly number[];
    [ViewId.PET_LOG_VIEW]: readonly number[];
    [ViewId.PET_SHOP_VIEW]: readonly number[];
  }
}

/**
 * A row without conditions counts as open.
 */
const isOpen = ({ cond }: CFG_PetAdventrueQueue): boolean => !cond?.length || ConditionStd.checkAllMet(cond);

/** Where the pets are that went out by themselves. */
export class PetExploreView extends BasePage<readonly number[] | undefined> {
  cells: PetExploreCell[] = [];
  logBtn!: UIButton;
  shopBtn!: UIButton;
  robBtn!: UIButton;

  protected override onLoad(): void {
    this.logBtn.setOnClick(() => App.ViewManager.show(ViewId.PET_ADVENTURE_LOG_VIEW, []), this);
    this.shopBtn.setOnClick(() => App.ViewManager.show(ViewId.PET_SHOP_VIEW, []), this);
    this.robBtn.setOnClick(() => App.ViewManager.show(ViewId.PET_LOG_VIEW, []), this);
    this.bindRedPoint(Dot.PET_SHOP_ENTRANCE, this.shopBtn.node);
    this.bindRedPoint(Dot.PET_ADVENTURE_2, this.robBtn.node);
    this.listen(GameEvent.PET_ADVENTURE_DATA_CHANGE, this.refreshList);
  }
  protected override start(): void {
    this.refreshList();
  }
  /** A link may open the window anew under the dialog of a trip. */
  protected override onDestroy(): void {
    App.ViewManager.closeByUri(ViewId.PET_EXPLORE_VIEW);
  }

  refreshList(): void {
    const rows = this.getlist();
    this.cells.forEach((cell, i) => {
      // Cells beyond the last row are hidden and not updated. The name of a node follows its
      // position, not the row that it shows.
      const row = rows[i];
      cell.node.name = `PetExploreCell${i}`;
      cell.node.active = !!row;
      if (row) cell.UpdateItem(row, i);
    });
  }

  /** Those that are open come first. */
  getlist(): CFG_PetAdventrueQueue[] {
    // Sorts a copy, because sort works in place and would reorder the config's own list. Rows that
    // are equally open keep the order of their ids: if 2 is locked among 1, 2 and 3, the result is
    // 1, 3, 2.
    return [...CFG_PetAdventrueQueue.getList()].sort((a, b) => Number(isOpen(b)) - Number(isOpen(a)) || a.id - b.id);
  }
}
