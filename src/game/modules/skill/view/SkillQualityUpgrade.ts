/*
 * Sets a skill at its present quality beside the same skill at the best quality found, and asks
 * whether to take the better one. start fills both cards, both texts and the question from one
 * pair of qualities, and binds the button last. take then sends the id of the skill and reports
 * success only if an answer comes.
 */
import { App } from '../../../../App';
import { escape, markup } from '../../../../engine/parts/markup';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { request } from '../../../net/protocol/request';
import { Skill5 } from '../../../net/protocol/Skill5';
import { ColorUtils } from '../../../utils/ColorUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { describeSkill } from '../../commonComp/skills/describeSkill';
import type { SkillCard } from '../../commonComp/skills/SkillCard';
import type { SkillInfo } from '../model/SkillInfo';
import { bookSkill } from '../model/skillRows';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SKILL_UP_QUALITY]: { readonly data: SkillInfo };
  }
}

/** The player has found a better copy of a skill, and takes it. */
export class SkillQualityUpgrade extends BaseView<{ readonly data: SkillInfo }> {
  /** Now, then afterwards. */
  skills: SkillCard[] = [];
  texts: RichTextEx[] = [];
  question!: RichTextEx;
  upBtn!: UIButton;
  override showMask = true;

  protected override start(): void {
    const { data: skill } = this.viewData;
    const row = skill.cfg_skillLevelInfo;
    if (!row) return this.close();
    const { shown } = bookSkill(row);
    // The order is that of the cards: index 0 is the present quality, index 1 the one to come. The
    // question below relies on it too, when it unpacks now and next.
    const qualities = [skill.skillQuality, skill.skillMaxQuality];
    qualities.forEach((quality, i) => {
      this.skills[i]!.show(shown, quality, skill.skillStar);
      this.texts[i]!.string = describeSkill(shown, quality);
    });
    // Both names are the same text, so only the colour of the quality tells them apart. The name
    // is escaped before the colour is put around it.
    const [now, next] = qualities.map((quality) =>
      HtmlUtils.setColor(escape(shown.name), ColorUtils.getColor(quality)),
    );
    this.question.string = markup`是否将${now!}升品为${next!}`;
    this.upBtn.setOnClick(this.take, this);
  }

  /** Closes at once. Whether it has worked is told with the answer. */
  private async take(): Promise<void> {
    // The id is read before the view closes, so the request needs nothing from the view
    // afterwards.
    const { skillId: skill_id } = this.viewData.data;
    this.close();
    const answer = await request(() => Skill5.sendSkillQuality([{ skill_id }]), 's_skill_quality_up_ret_103');
    if (answer) App.showTip('技能升品成功');
  }
}
