import { App } from '../../../../App';
import type { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { SkillLine } from '../../commonComp/skills/SkillLine';
import type { HeroTips } from './HeroTips';

/** A hero as he introduces himself: his figure with the player's weapon, his name, and what he can do. */
export class HeroPortrait extends BComponent {
  heroCom!: HeroCom;
  /** The sign of the profession, and the shield behind it. */
  profession!: ResSprite;
  shield!: ResSprite;
  nameLab!: Label;
  tags!: CellRow<HeroTips>;
  skill!: SkillLine;
  trait!: SkillLine;

  setHero(row: CFG_Hero): void {
    this.heroCom.changeHero(row.id, App.acModel?.getWeaponId() ?? 0);
    this.profession.setSpriteFrame(Bundles.HEROUI, `icon_yx_00${row.prof}`);
    this.shield.setSpriteFrame(Bundles.HEROUI, `bg_yx_00${row.prof}`);
    this.nameLab.string = row.name;
    this.tags.fill(row.tag, (cell, tag, place) => cell.UpdateItem(tag, place));
    this.skill.setSkill(row.activeSkills);
    this.trait.setTrait(row.passiveSkills, row.activeSkills);
  }
}
