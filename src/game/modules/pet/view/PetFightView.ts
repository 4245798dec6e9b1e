/*
 * Ties the fight places to the list of all pets. At the start each place gets its position as its
 * index, after which it follows its own changes, while the page itself refreshes the list whenever
 * any place changes. A click on a pet opens its attributes beside the clicked row.
 */
import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import type { Point } from '../../../../engine/node/space';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { showBeside } from '../../../../manager/global/showBeside';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { type PetRecord, PLACES, petDataManager as pets } from '../model/PetDataManager';
import type { PetFightCom } from './PetFightCom';

/**
 * Merges the data of the attribute view into the shared map, so that its callers are checked
 * against it.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PET_ATTR_INFO_VIEW]: {
      readonly petData: PetRecord;
      readonly margin: number;
      readonly position: Point;
    };
  }
}

/** Whose attributes the overview adds up. */
const PETS = 3;

/** Who comes along. */
export class PetFightView extends BasePage<readonly number[] | undefined> {
  places: PetFightCom[] = [];
  list!: VirtualViewList<PetRecord>;
  overviewBtn!: UIButton;

  protected override onLoad(): void {
    this.listenOwn(PLACES, this.updateList);
    this.list.itemClickEvents.push((_, index, __, pet) => pet && this.OnItemClick(pet, index));
    this.overviewBtn.setOnClick(() => App.ViewManager.show(ViewId.COLLECTIONPROPERTY_VIEW, { type: PETS }), this);
  }
  protected override start(): void {
    this.places.forEach((place, i) => place.initView(i));
    this.updateList();
  }

  updateList(): void {
    this.list.UpdateData(pets.getAllPets());
    // Any change of a place brings the list back to its beginning, wherever it was scrolled to.
    this.list.ScrollToTop(0);
  }

  OnItemClick(petData: PetRecord, index: number): void {
    // A row may have no node of its own at the moment; the list's node then serves as the anchor.
    const cell = this.list.GetItemNode(index) ?? this.list.node;
    showBeside(cell, ViewId.PET_ATTR_INFO_VIEW, { petData }, 200);
  }
}
