/*
 * Lists the skills that were just raised, each with its old and new value. The opening data brings
 * the ids and a type, which decides between quality and level for the title and for all rows
 * alike. The view picks these skills from what the player has, joins each with its book row, and
 * the cells draw the result.
 */
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { SkillCard } from '../../commonComp/skills/SkillCard';
import { SkillInfoManager } from '../model/SkillInfoManager';
import { type BookSkill, bookSkill } from '../model/skillRows';

interface Risen extends BookSkill {
  /** Its quality has risen, not its level. */
  readonly isQuality: boolean;
}

/** A skill with what it was and what it is now. */
export class upSkillItem extends ItemBase<Risen> {
  card!: SkillCard;
  LvLab!: Label;
  oldLv!: Label;
  newLv!: Label;

  override UpdateItem(skill: Risen, index = 0): void {
    super.UpdateItem(skill, index);
    const { shown, isQuality } = skill;
    // Rows are made only from skills that the player has, so this is there; a row for an unlearnt
    // skill would fail here.
    const own = skill.own!;
    // The card takes the higher of the two qualities, so it never looks worse than what he had
    // before.
    this.card.show(shown, Math.max(own.skillOldQuality, own.skillQuality), own.skillStar);
    this.LvLab.string = `LV.${own.skillLv}`;
    this.oldLv.string = isQuality ? ColorUtils.getQualityName(own.skillOldQuality) : `LV.${own.skillOldLv}`;
    this.newLv.string = isQuality ? ColorUtils.getQualityName(own.skillQuality) : `LV.${own.skillLv}`;
    if (!isQuality) return;
    this.oldLv.node.color = ColorUtils.getColorByQuality(own.skillOldQuality);
    this.newLv.node.color = ColorUtils.getColorByQuality(own.skillQuality);
  }
}

/** All that one press of the button has raised. */
export class OneKeyUpSkillView extends BaseView<ViewData[typeof ViewId.ONEKEY_UP_VIEW]> {
  list!: VirtualViewList<Risen>;
  titleLab!: Label;
  override showMask = true;
  override maskOpacity = 217;
  override canClickBgClose = true;

  protected override start(): void {
    const { type, ids } = this.viewData;
    this.titleLab.string = type ? '升品成功' : '升级成功';
    const risen = SkillInfoManager.instance.listSkills.filter(({ skillId }) => ids.includes(skillId));
    // A skill without a level row is left out instead of leaving an empty cell. The order is that
    // of the player's skills, not that of the ids.
    this.list.ShowData(
      risen.flatMap(({ cfg_skillLevelInfo: row }) => (row ? [{ ...bookSkill(row), isQuality: type === 1 }] : [])),
    );
  }
}
