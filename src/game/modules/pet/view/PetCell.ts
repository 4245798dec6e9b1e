/*
 * Draws one pet in a list and keeps its red dot current. The whole cell is drawn when it gets a
 * record; later events about pets, items or places in the fight refresh the dot alone.
 */
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { type PetRecord, PLACES, petDataManager as pets } from '../model/PetDataManager';
import { PET, PLACE_NAMES, showKind, showPetElement, showStar } from './petLooks';

/**
 * Ordered by place: the first has a picture of its own, the second and third share one.
 */
const TAGS = ['icon_cw_014', 'icon_cw_015', 'icon_cw_015'] as const;

/** A pet of the player's. */
export class PetCell extends ItemBase<PetRecord> {
  frame!: ResSprite;
  icon!: ResSprite;
  /**
   * Parts that may be null are left out in some layouts, so each use has to allow for that.
   */
  element: ResSprite | null = null;
  starBg: ResSprite | null = null;
  starLab: Label | null = null;
  levelLab!: Label;
  /** Its place in the fight. */
  place: Node | null = null;
  placeBg: ResSprite | null = null;
  placeLab: Label | null = null;
  redPoint: Node | null = null;

  protected override onLoad(): void {
    this.redrawOn([GameEvent.PET_PAGERED_UPDATE, GameEvent.ITEM_CHANGE], this.showRed);
    this.listenOwn(PLACES, this.showRed);
  }

  override UpdateItem(pet: PetRecord, index = 0): void {
    super.UpdateItem(pet, index);
    this.node.name = `petCell${index}`;
    const kind = CFG_PetConfig.getOrNull(pet.id);
    // For an unknown kind the drawing stops here, and the pictures and labels keep what they
    // showed before.
    if (!kind) return;
    this.UpdateSelectionUI();
    showKind(this.frame, this.icon, kind);
    showPetElement(this.element, kind);
    showStar(this.starBg, pet.star);
    if (this.starLab) this.starLab.string = `${pet.star}`;
    this.levelLab.string = `Lv.${pet.level}`;
    if (this.place) this.place.active = pet.place > 0;
    // Places count from 1 and 0 means not in the fight, so place 2 reads entry 1 of both tables.
    if (pet.place > 0) {
      this.placeBg?.setSpriteFrame(PET, TAGS[pet.place - 1]!);
      if (this.placeLab) this.placeLab.string = PLACE_NAMES[pet.place - 1]!;
    }
    this.showRed();
  }

  private showRed(): void {
    const pet = this.mData;
    // The events can come before the cell has been given a pet.
    if (!this.redPoint || !pet) return;
    const { serise_id } = pet;
    this.redPoint.active = pets.canPetUpgrade(serise_id) || pets.canPetLevelUp(serise_id);
  }
}
