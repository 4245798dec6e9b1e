/*
 * Presents a pet either as newly won or as risen by a star, and oldPetData alone decides which.
 * With it, attributes and talents are compared with their former state; without it, the values of
 * the first star are shown and no talent is marked. Everything is filled once, at the start, from
 * the view's data.
 */
import { CFG_PetQualityEx } from '../../../../config/newCfg/growth/pets';
import type { DataOf, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { bringRows, type GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs, grownAttrs } from '../../commonComp/attributes/growingAttrs';
import type { Flash } from '../../commonComp/lights/Flash';
import type { PetPortrait } from './PetPortrait';
import type { PetTalentCell } from './PetTalentCell';

/** A new pet, or one that has gained a star. */
export class PetGetPopUp extends BaseView<DataOf<typeof ViewId.PET_GET_POPUP>> {
  override showMask = true;
  override canClickBgClose = true;
  titleLab!: Label;
  portrait!: PetPortrait;
  attrs!: VirtualViewList<GrowingAttr>;
  talents: PetTalentCell[] = [];
  /** On talents that came with the star, and on those that grew. */
  newMarks: Node[] = [];
  marks: Node[] = [];
  flash!: Flash;

  protected override start(): void {
    const { newPetData: pet, oldPetData: before } = this.viewData;
    this.titleLab.string = before ? '升星成功' : '获得新宠物';
    // A new pet passes 0 stars, which hides the row of stars in the portrait.
    this.portrait.setPet(pet.id, before ? pet.star : 0);
    if (before) this.portrait.stars?.rise(pet.star);
    else this.flash.arrive(this.portrait.figure.node, this.portrait.nameLab!.node);
    const row = CFG_PetQualityEx.getOrNull(pet.quality);
    const attrsOf = (star: number) => row?.getAttrTransformByStar(star);
    this.attrs.ShowData(before ? grownAttrs(attrsOf(before.star), attrsOf(pet.star)) : growingAttrs(attrsOf(1), null));
    if (before) bringRows(this.attrs);
    // Talents of level 0 are dropped before the cells are filled, so the known ones move up
    // without gaps.
    const known = pet.talents.filter(({ level }) => level > 0);
    this.talents.forEach((cell, i) => {
      const talent = known[i];
      cell.node.active = !!talent;
      if (!talent) return;
      cell.initView(talent);
      // A talent that is missing from the old record counts as level 0. After a star change, 0 to
      // 1 sets the new mark and 1 to 2 the growth mark; an unchanged level sets neither.
      const was = before?.talents.find(({ id }) => id === talent.id)?.level ?? 0;
      this.newMarks[i]!.active = !!before && !was;
      this.marks[i]!.active = was > 0 && talent.level > was;
    });
  }
}
