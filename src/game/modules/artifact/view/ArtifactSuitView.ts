/*
 * Feeds the list with suit numbers, worked out once per instance; refreshList hands over the same
 * array again.
 */
import { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import { FIRST_SUIT } from '../model/suits';

/** Artifacts that are more together: three each. */
export class ArtifactSuitView extends BasePage {
  list!: VirtualViewList<number>;
  /**
   * A key counts from the first suit: key 2 stands for suit FIRST_SUIT + 2.
   */
  private readonly suits = [...CFG_ArtifactItemsEx.getSuitList().keys()].map((place) => FIRST_SUIT + place);

  protected override start(): void {
    this.list.ShowData(this.suits);
  }

  refreshList(): void {
    this.list.UpdateData(this.suits);
  }
}
