/*
 * Lets the player choose the pets for a trip and hands the choice over by an event, without
 * sending anything to the server. The list works with indexes into the pets read at the start, so
 * that array must stay as it is while the window is open.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';
import type { PetRecord } from '../model/PetDataManager';
import { MOST_PETS, tripPets } from './tripPets';

/** Up to three pets for a trip. */
export class PetBattleSelectView extends BaseView<DataOf<typeof ViewId.PET_BATTLE_SELECT_VIEW>> {
  override showMask = true;
  override canClickBgClose = true;
  list!: VirtualViewList<PetRecord>;
  submitBtn!: UIButton;
  private pets: readonly PetRecord[] = [];

  override addUIBindEvents(): void {
    // Only selecting is checked; the deselection made by check passes by here without another
    // round.
    this.list.selectionChangeEvents.push((index, selected) => selected && this.check(index));
    this.submitBtn.setOnClick(this.submit, this);
  }

  protected override start(): void {
    this.pets = tripPets();
    this.list.ShowData(this.pets);
    // Earlier choices are indexes too, so the list has to hold its rows before they can be marked.
    for (const index of this.viewData.pageData) this.list.SetItemSelected(index, true);
  }

  /** Not every tap is a choice. */
  private check(index: number): void {
    const isAway = trips.isDeployPet(this.pets[index]!.serise_id);
    // The new tap is already among the selected: with a limit of 3, a fourth pet makes the count 4
    // and is taken back.
    if (!isAway && this.list.GetSelectedIndices().length <= MOST_PETS) return;
    this.list.SetItemSelected(index, false);
    App.showTip(isAway ? '当前宠物正在派遣中' : '当前选中的宠物已超过最大选择数量');
  }

  private submit(): void {
    const chosen = this.list.GetSelectedIndices();
    if (!chosen.length) return App.showTip('请选择宠物');
    // The pid is the number of the player's own pet, while id names its kind.
    const pets = chosen.map((index) => ({ id: this.pets[index]!.id, pid: this.pets[index]!.serise_id }));
    App.EventManager.emitEvent(GameEvent.PET_BATTLE_SELECT_CONFIRM, pets);
    this.close();
  }
}
