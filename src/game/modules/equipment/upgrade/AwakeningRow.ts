/*
 * Shows one awakening skill of a weapon with the star that unlocks it, or a sign that none is
 * left. Skills come from the item and star limits from the base config; both lists are matched by
 * position, so their order must agree. A weapon without such skills hides the whole row.
 */
import { CFG_EquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { EquipmentData } from '../model/EquipmentData';

/** The next skill that wakes up in a weapon, and the star that wakes it. */
export class AwakeningRow extends BComponent {
  icon!: ResSprite;
  nameLab!: Label;
  starLab!: Label;
  lock!: Node;
  skill!: Node;
  /** All are awake. */
  done!: Node;

  /** `isResult`: the star was just reached, so its skill is shown awake. */
  setStar({ itemConfigId }: EquipmentData, star: number, isResult = false): void {
    const skills = CFG_Item.getOrNull(itemConfigId)?.skill_ex ?? [];
    this.node.active = skills.length > 0;
    if (!skills.length) return;
    const stars = CFG_EquipBase.getOrign()?.awake_star_limit ?? [];
    // Takes the first limit still ahead. With limits 2 and 4, star 2 gives place 1, the skill
    // locked until 4; with isResult it gives place 0, the skill just reached. Past the last limit
    // it gives -1, and done is shown.
    const place = stars.findIndex((one) => star < one || (isResult && star === one));
    this.skill.active = place >= 0;
    this.done.active = place < 0;
    const skill = CFG_SkillLevel.getOrNull(skills[place] ?? 0);
    // Also ends here when place is -1, as skills[-1] is undefined and id 0 is looked up instead.
    if (!skill) return;
    this.nameLab.string = skill.name;
    this.icon.setSpriteFrame(Bundles.SKILL_ICON + skill.icon);
    // False only for a result, where star equals the limit, so the unlock text is then left empty.
    this.lock.active = star < stars[place]!;
    this.starLab.string = this.lock.active ? `${stars[place]}星解锁` : '';
  }
}
