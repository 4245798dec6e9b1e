/*
 * Fills one row with the icon, name and text of a skill and fits its height to the text.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { showSkillIcon } from '../../commonComp/skills/skillPictures';

const ICON_HEIGHT = 82;
const ABOVE_TEXT = 28;
const GAP = 10;

/** A skill that comes with a mount, a pet or a dress. */
export class SkillTipCom extends BComponent {
  icon!: ResSprite;
  nameLab!: Label;
  descLab!: RichTextEx;

  init(icon: number, desc: Markup, name: Markup): void {
    showSkillIcon(this.icon, `skill_icon_${icon}`);
    this.nameLab.string = name;
    this.descLab.string = desc;
    // Read after the text is set. A text 100 high gives 128 + 10 = 138; one of 40 gives 68, less
    // than the icon's 82, so the row is 92.
    this.node.height = Math.max(this.descLab.node.height + ABOVE_TEXT, ICON_HEIGHT) + GAP;
  }
}
