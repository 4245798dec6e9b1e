/*
 * Lets the player tick the pets to give for a star and announces the choice as an event. The list
 * arrives with the view data, including earlier ticks, and the ids of the chosen pets leave
 * through PET_SERISE_UPDATE.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { PetRecord } from '../model/PetDataManager';

/** Which pets are given for a star. */
export class PetUpStarCostView extends BaseView<DataOf<typeof ViewId.PET_UPSTAR_COST_VIEW>> {
  override showMask = true;
  override canClickBgClose = true;
  list!: VirtualViewList<PetRecord>;
  submitBtn!: UIButton;
  empty!: Node;

  override addUIBindEvents(): void {
    this.submitBtn.setOnClick(this.submit, this);
  }

  protected override start(): void {
    const list = this.viewData?.list ?? [];
    this.submitBtn.node.active = list.length > 0;
    this.empty.active = !list.length;
    this.list.ShowData(list.map(({ petData }) => petData));
    // Ticks are set by row number, so the rows have to be in the list first.
    list.forEach(({ isSelected }, i) => isSelected && this.list.SetItemSelected(i, true));
  }

  private submit(): void {
    // Row numbers match viewData.list because start passes the pets on in the same order. With no
    // ticks an empty array is sent.
    const chosen = this.list.GetSelectedIndices().map((i) => this.viewData.list[i]!.petData.serise_id);
    App.EventManager.emitEvent(GameEvent.PET_SERISE_UPDATE, chosen);
    this.close();
  }
}
