/*
 * Keeps a list of pets, the row of those in the fight and the details of one chosen pet in
 * agreement. The choice is held as a serise_id and not as a position, so it survives a new order
 * of the list. Clicks on the list or on a place change it and end in showPet, which fills the
 * details from the manager's current record. Server events go through onPetListChanged, which
 * reads the list again and repairs the choice. Reset and release only open a view that asks for
 * confirmation.
 */
import { App } from '../../../../App';
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { Flash } from '../../commonComp/lights/Flash';
import type { WideningList } from '../../commonComp/lists/WideningList';
import { type PetRecord, petDataManager as pets } from '../model/PetDataManager';
import type { PetCom } from './PetCom';
import type { PetPlaceCell } from './PetPlaceCell';
import type { PetPortrait } from './PetPortrait';
import type { PetSkillCell } from './PetSkillCell';

/** Trainings: 1 for pets. */
const PETS = 1;

/** The player's pets, and everything that makes the chosen one better. */
export class PetInfoPage extends BasePage<readonly number[] | undefined> {
  list!: VirtualViewList<PetRecord>;
  column!: WideningList;
  portrait!: PetPortrait;
  flash!: Flash;
  skills: PetSkillCell[] = [];
  /** Those that come along. */
  places: PetPlaceCell[] = [];
  growth!: PetCom;
  resetBtn!: UIButton;
  releaseBtn!: UIButton;
  blessBtn!: UIButton;
  /** What is there with pets, and what without one. */
  details!: Node;
  empty!: Node;
  private pets: readonly PetRecord[] = [];
  private chosen = 0;

  protected override onLoad(): void {
    this.growth.action.thing = this.flash.node;
    this.list.itemClickEvents.push((_, __, ___, pet) => pet && this.OnItemClick(pet));
    this.places.forEach((cell, i) => {
      cell.btn.setOnClick(() => this.choosePlace(i));
    });
    this.resetBtn.setOnClick(this.askReset, this);
    this.releaseBtn.setOnClick(this.askRelease, this);
    this.blessBtn.setOnClick(() => App.ViewManager.show(ViewId.BLESS_PAGE, { viewType: PETS }), this);
    this.bindRedPoint(Dot.BLESS_PET_ALL, this.blessBtn.node);
    this.listen(GameEvent.PET_SERISE_UPDATE, this.onPetListChanged);
    // Wrapped, so that nothing these events carry can be taken for the list of materials, which
    // would skip the refresh.
    this.listen(GameEvent.PET_INFO_UPDATE, () => this.onPetListChanged());
    this.listen(GameEvent.PET_SUMMON_UPDATE, () => this.onPetListChanged());
    this.listen(GameEvent.PET_RELEASE, () => this.onPetListChanged());
  }

  /** Each time the tab is chosen it begins with the first pet. */
  clickBarUp(): void {
    this.pets = pets.getAllPets();
    // 0 stands for no choice, as when the player has no pets.
    this.chosen = this.pets[0]?.serise_id ?? 0;
    this.column.narrow(true);
    this.list.SetDefaultSelectedIndex(0);
    this.list.ShowData(this.pets);
    this.showPet(true);
  }

  OnItemClick(pet: PetRecord): void {
    this.chosen = pet.serise_id;
    this.showPet(true);
  }

  private choosePlace(place: number): void {
    const pet = this.pets[place];
    if (!pet) return;
    // A place's position is also the row's position in the list, so the same index can mark the
    // row. The old mark is removed first, and OnItemClick is then called directly to show the pet.
    this.list.ClearAllSelection();
    this.list.SetItemSelected(place, true);
    this.OnItemClick(pet);
  }

  /** Pets that were chosen to be given for a star change nothing here. */
  onPetListChanged(materials: readonly number[] = []): void {
    if (materials.length) return;
    this.pets = pets.getAllPets();
    // If the chosen pet is gone, findIndex gives -1 and Math.max turns it into 0, so the first pet
    // takes over. With an empty list the choice becomes 0, no row is marked and showPet turns to
    // the empty state.
    const place = Math.max(
      0,
      this.pets.findIndex(({ serise_id }) => serise_id === this.chosen),
    );
    this.chosen = this.pets[place]?.serise_id ?? 0;
    this.list.UpdateData(this.pets);
    this.list.ClearAllSelection();
    if (this.pets.length) this.list.SetItemSelected(place, true);
    this.showPet();
  }

  private get pet(): PetRecord | null {
    return pets.getPetBySeriseId(this.chosen);
  }

  /**
   * fromStart is true when the player picks a pet or opens the tab, and false when data has
   * changed under the same page.
   */
  private showPet(fromStart = false): void {
    const { pet } = this;
    this.details.active = !!pet;
    this.empty.active = !pet;
    if (!pet) return;
    this.growth.initView(pet, fromStart);
    this.portrait.setPet(pet.id, pet.star);
    // They are the first ones of the list.
    this.places.forEach((cell, i) => {
      const one = this.pets[i];
      // A pet whose place is 0 is not in the fight; its cell gets undefined and hides.
      cell.setPet(one?.place ? one : undefined, one?.serise_id === this.chosen);
    });
    const known = CFG_PetConfig.getOrNull(pet.id)?.skills ?? [];
    this.skills.forEach((cell, i) => {
      const skillId = known[i];
      // Skill ids and levels are matched by position. A cell beyond the configured skills gets
      // null.
      cell.setData(skillId ? { skillId, level: pet.skill_lvs[i] ?? 0 } : null);
    });
  }

  private askReset(): void {
    const { pet } = this;
    if (!pet) return;
    // Level 0 with star 1 is the untouched state. One level or a second star is enough to get past
    // this.
    if (pet.level < 1 && pet.star < 2) return App.showTip('宠物升级或升星后可重置');
    App.ViewManager.show(ViewId.PET_RESET_VIEW, { petData: pet, isReset: true });
  }

  private askRelease(): void {
    const { pet } = this;
    if (!pet) return;
    // The last pet can't be released: with a count of 1 the tip appears and the view stays closed.
    if (pets.getPetCount() < 2) return App.showTip('至少保留一只宠物');
    App.ViewManager.show(ViewId.PET_RESET_VIEW, { petData: pet, isReset: false });
  }
}
