/*
 * Draws one skill of a pet in a small cell, and supplies the helpers that the skill tip shares so
 * that both look alike. A skill id leads to its level 1 config row, which yields the picture, the
 * kind's word and plate, and whether the skill is passive. PetSkillCell.setData keeps the skill
 * with an adjusted level, and a tap hands that kept copy to the tip view.
 */
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { showBeside } from '../../../../manager/global/showBeside';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

export interface PetSkill {
  readonly skillId: number;
  readonly level: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PET_SKILL_TIP_VIEW]: PetSkill & { readonly margin: number; readonly position: Point };
  }
}

const PASSIVE = 11;
const NO_PICTURE = 'skill_icon_1005';
/** The kinds of skills: a word with its outline, and the plate below. */
const KINDS: Readonly<Record<number, readonly [word: string, plate: string, outline?: number]>> = {
  8: ['普攻', 'icon_common_110', 0x178749],
  9: ['技能', 'icon_common_108', 0x2da3b5],
  10: ['光环', 'icon_common_109', 0x8a48d4],
  [PASSIVE]: ['被动', 'icon_common_036'],
};
export function showPetSkillKind(plate: ResSprite | null, label: Label | null, { skillFarType }: CFG_SkillLevel): void {
  // A kind without an entry gets an empty word on the plate of kind 8, with no outline.
  const [word, frame, outline] = KINDS[skillFarType] ?? ['', 'icon_common_110'];
  plate?.setSpriteFrame(Bundles.KIT, frame);
  if (!label) return;
  label.string = word;
  // The old outline is taken out first because a label may be used again for another kind: a
  // passive skill has no outline of its own, and would otherwise keep 0x2da3b5 after a skill of
  // kind 9.
  const { outline: _, ...style } = label.style;
  label.style = outline === undefined ? style : { ...style, outline: [1.5, outline] };
}
export const isPassive = ({ skillFarType }: CFG_SkillLevel): boolean => skillFarType === PASSIVE;
/**
 * Reads the row of level 1 whatever level the pet has reached; the real level travels beside it in
 * PetSkill.
 */
export const petSkillRow = (id: number): CFG_SkillLevel | null => CFG_SkillLevel.getInSkillIdLevelIndex(id, 1);
export const showSkillPicture = (sprite: ResSprite, { icon }: CFG_SkillLevel): void => {
  sprite.setSpriteFrame(Bundles.SKILL_ICON + (icon || NO_PICTURE));
};

/** A skill of a pet. A tap tells what it does. */
export class PetSkillCell extends BComponent {
  icon!: ResSprite;
  level: Node | null = null;
  levelLab: Label | null = null;
  typeBg: ResSprite | null = null;
  typeLab: Label | null = null;
  btn: UIButton | null = null;
  private skill: PetSkill | null = null;

  protected override onLoad(): void {
    this.btn?.setOnClick(this.showTip, this);
  }

  /** Hidden without one. */
  setData(skill: PetSkill | null): void {
    const row = skill && petSkillRow(skill.skillId);
    this.node.active = !!row;
    if (!row) return;
    // Passive skills are kept at level 0, which hides the level node below and reaches the tip
    // too: a passive skill given with level 4 is stored as 0, an active one as 4.
    const level = isPassive(row) ? 0 : skill.level;
    this.skill = { skillId: skill.skillId, level };
    showSkillPicture(this.icon, row);
    if (this.level) this.level.active = level > 0;
    if (this.levelLab) this.levelLab.string = `${level}`;
    showPetSkillKind(this.typeBg, this.typeLab, row);
  }

  private showTip(): void {
    if (this.skill) showBeside(this.node, ViewId.PET_SKILL_TIP_VIEW, this.skill, 100);
  }
}
