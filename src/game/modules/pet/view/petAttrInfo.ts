/*
 * Shows an owned pet with its level, stars, attributes, skills and talents, and offers a button
 * for each place in the fight. onLoad looks up the pet's kind, prepares the buttons through
 * showPlace and hands the details to the base view. A press sends the change of place and closes
 * the tip.
 */
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { ownNumber } from '../../../../manager/ownNumber';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Pet19 } from '../../../net/protocol/Pet19';
import { PLACES, petDataManager as pets } from '../model/PetDataManager';
import { PetAttrBaseView } from './PetAttrBaseView';
import { PLACE_NAMES, showHead } from './petLooks';

/** The tip of a pet that the player has. Here it gets its place in the fight. */
export class petAttrInfo extends PetAttrBaseView<DataOf<typeof ViewId.PET_ATTR_INFO_VIEW>> {
  buttons: UIButton[] = [];
  labels: Label[] = [];
  /** Of whoever has the place now. */
  heads: ResSprite[] = [];

  protected override onLoad(): void {
    const { petData: pet } = this.viewData;
    const kind = CFG_PetConfig.getOrNull(pet.id);
    if (!kind) return;
    // Buttons, labels, heads, PLACES and PLACE_NAMES share one index, so their order must agree.
    this.buttons.forEach((button, i) => this.showPlace(button, i));
    // Skill levels are paired with the kind's skills by position, and a level without a skill at
    // its position is dropped.
    this.showPet({
      kind,
      level: pet.level,
      star: pet.star,
      attrs: pets.getPetAttr(pet.serise_id) ?? [],
      skills: pet.skill_lvs.flatMap((level, i) => (kind.skills[i] ? [{ skillId: kind.skills[i], level }] : [])),
      talents: pet.talents,
    });
  }

  private showPlace(button: UIButton, i: number): void {
    const { serise_id } = this.viewData.petData;
    // The serise_id of the pet in this place, falsy while it is free.
    const holder = ownNumber(PLACES[i]!);
    const isHere = holder === serise_id;
    // A free place shows its name, the pet's own place offers removal, and one held by another pet
    // offers replacement.
    this.labels[i]!.string = !holder ? PLACE_NAMES[i]! : isHere ? '卸下' : '替换';
    const other = pets.getPetBySeriseId(holder);
    const head = this.heads[i]!;
    head.node.active = !!other;
    if (other) showHead(head, other.id);
    button.setOnClick(() => {
      // Places count from 1 in the request: the first button sends 1. Sending 0 takes the pet out
      // of the place it holds.
      Pet19.PetBattle(serise_id, isHere ? 0 : i + 1);
      this.close();
    }, this);
  }
}
