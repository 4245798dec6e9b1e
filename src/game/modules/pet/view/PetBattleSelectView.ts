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
  private chosen: readonly number[] = [];

  override addUIBindEvents(): void {
    this.list.itemClickEvents.push((_, index) => this.toggle(index));
    this.submitBtn.setOnClick(this.submit, this);
  }

  protected override start(): void {
    this.pets = tripPets();
    this.chosen = this.viewData.pageData;
    this.list.ShowData(this.pets);
    this.showChoice();
  }

  private toggle(index: number): void {
    const pet = this.pets[index];
    const others = this.chosen.filter((one) => one !== index);
    if (!pet) return;
    if (trips.isDeployPet(pet.serise_id)) return App.showTip('当前宠物正在派遣中');
    if (others.length < this.chosen.length) this.chosen = others;
    else if (others.length >= MOST_PETS) return App.showTip('当前选中的宠物已超过最大选择数量');
    else this.chosen = [...others, index];
    this.showChoice();
  }

  /** The list itself selects nothing: not every tap is a choice. */
  private showChoice(): void {
    for (const [index, node] of this.list.GetVisibleItems()) {
      const mark = node.getChildByName('chosen');
      if (mark) mark.active = this.chosen.includes(index);
    }
  }

  private submit(): void {
    if (!this.chosen.length) return App.showTip('请选择宠物');
    const pets = this.chosen.map((index) => ({ id: this.pets[index]!.id, pid: this.pets[index]!.serise_id }));
    App.EventManager.emitEvent(GameEvent.PET_BATTLE_SELECT_CONFIRM, pets);
    this.close();
  }
}
