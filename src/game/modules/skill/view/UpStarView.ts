/*
 * Celebrates a new star: the skill's picture and name, its stars rising, and a short list of star
 * steps that slides in. start looks the skill up by the id it was opened with and reads the star
 * from the player's copy, so that copy must be up to date before the view opens. The highlight
 * comes last, on a timer.
 */
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { CFG_SkillStar } from '../../../../config/newCfg/skills/CFG_SkillStar';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { slideIn } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import { showSkillIcon } from '../../commonComp/skills/skillPictures';
import { bookSkill } from '../model/skillRows';
import { SkillStartCell, type StarStep } from './SkillStartCell';

/** Then the rows have slid in. */
const HIGHLIGHT_SECONDS = 0.8;

/** A skill has gained a star. */
export class UpStarView extends BaseView<ViewData[typeof ViewId.SKILL_STAR_VIEW]> {
  icon!: ResSprite;
  nameLab!: Label;
  stars!: CollectionStarCell;
  list!: VirtualViewList<StarStep>;
  override showMask = true;
  override maskOpacity = 217;
  override canClickBgClose = true;

  protected override start(): void {
    const row = CFG_SkillLevel.getOrNull(this.viewData.id);
    if (!row) return this.close();
    const { own, shown } = bookSkill(row);
    const star = own?.skillStar ?? 0;
    showSkillIcon(this.icon, shown.icon);
    this.nameLab.string = shown.name;
    this.stars.rise(star);
    // Without a star the steps around star 1 are asked for, marked as not reached.
    const steps = CFG_SkillStar.getAroundFiveStars(row.star, star || 1, star > 0);
    this.list.ShowData(steps.map(({ level, descAttr, isLock, isNew }) => ({ level, descAttr, isLock, isNew })));
    slideIn(this.list.node);
    // Only rows on screen at that moment are asked, and each decides by its own isNew whether to
    // play.
    this.scheduleOnce(() => {
      for (const row of this.list.GetVisibleItems().values()) row.getComponent(SkillStartCell)?.playNew();
    }, HIGHLIGHT_SECONDS);
  }
}
