import type { CFG_DressUpEx } from '../../../../config/newCfg/growth/CFG_DressUpEx';
import type { Label } from '../../../../engine/components/Label';
import { escape, markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';

/** What some looks can do besides. */
export class DressSkill extends BComponent {
  icon!: ResSprite;
  nameLab!: Label;
  descLab!: RichTextEx;

  /** False if it can do nothing; then nothing is seen. `today` is what it has earned. */
  setLook({ skill_icon, skill_name, desc }: CFG_DressUpEx, today = ''): boolean {
    const hasSkill = skill_icon > 0;
    this.node.active = hasSkill;
    if (!hasSkill) return false;
    this.icon.setSpriteFrame(`${Bundles.SKILL_ICON}skill_icon_${skill_icon}`);
    this.nameLab.string = skill_name;
    const earned = today ? markup`<color=#eed757><size=20>，今日累计获得${escape(today)}</size></color>` : markup``;
    this.descLab.setImageString(markup`${desc}${earned}`);
    return true;
  }
}
