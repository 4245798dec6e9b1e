/*
 * Fills a tip about one skill once, when it starts: its picture and words, its stars and their
 * steps, and what a weapon adds. Two rows may be at work: the one shown gives name, picture, tags
 * and description, while its base gives stars, awakening and the player's own copy. For a skill
 * that he hasn't learnt, each part has its own fallback.
 */
import { gameProto } from '#proto';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { CFG_SkillStar } from '../../../../config/newCfg/skills/CFG_SkillStar';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { NumberUtils } from '../../../utils/NumberUtils';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import { SMALL_TIP_SECONDS, settleTip } from '../../commonComp/notices/settleTip';
import { showTags, type Tag } from '../../commonComp/notices/Tag';
import { describeSkill } from '../../commonComp/skills/describeSkill';
import { showSkillIcon } from '../../commonComp/skills/skillPictures';
import { awakeningOf } from '../model/awakening';
import { SkillInfoManager } from '../model/SkillInfoManager';
import type { StarStep } from './SkillStartCell';

const STEPS = 4;
const { SF_SkillEx } = gameProto.enum_def.SkillDataFlag;

/** What a skill does, in words and numbers, and what makes it better. */
export class SkillInfoView extends BaseView<ViewData[typeof ViewId.HERO_SKILL_VIEW]> {
  panel!: Node;
  icon!: ResSprite;
  nameLab!: Label;
  tags!: CellRow<Tag>;
  descLab!: RichTextEx;
  stars!: CollectionStarCell;
  list!: VirtualViewList<StarStep>;
  sv!: ScrollView;
  contentNode!: Node;
  /** Over the words how a weapon makes it better. */
  awakening!: Node;
  /** Whether it has. */
  advancedLab!: Label;
  linkDesc!: RichTextEx;

  protected override start(): void {
    const { data, skillEx } = this.viewData;
    // An extended skill is led back to the one it belongs to, because the player's copy is kept
    // under that id. If none is found, or the skill isn't extended, the shown row is its own base.
    const base = (skillEx && CFG_SkillLevel.getSkillByExId(data.id)) || data;
    const own = SkillInfoManager.instance.getSkillById(base.id);
    const star = own?.skillStar ?? 0;
    showSkillIcon(this.icon, data.icon);
    this.nameLab.string = data.name;
    showTags(this.tags, data.tag);
    // An unlearnt skill is described at quality 1, but its awakening below is looked up with the
    // quality of its base row.
    this.descLab.string = describeSkill(data, own?.skillQuality ?? 1);
    this.stars.UpdateStar(star);
    // With 0 stars the steps are asked for from star 1, and the third argument says that he
    // doesn't have it yet. With 3 stars it's 3 and true.
    const steps = CFG_SkillStar.getAroundFiveStars(base.star, star || 1, star > 0, STEPS);
    this.list.ShowData(steps.map(({ level, descAttr, isLock, isNew }) => ({ level, descAttr, isLock, isNew })));
    const awakening = awakeningOf(base, own?.skillQuality ?? base.quality);
    // The heading and the words are hidden together if the skill has no awakening.
    this.awakening.active = this.linkDesc.node.active = !!awakening;
    this.linkDesc.string = awakening?.rule ?? '';
    // Without a copy of his own the flag counts as 0.
    const isAdvanced = NumberUtils.getIdxState(own?.flag ?? 0, SF_SkillEx);
    this.advancedLab.string = isAdvanced ? '已进阶' : '未进阶';
    this.advancedLab.node.color = isAdvanced ? ColorUtils.GREEN : ColorUtils.GRAY2;
    const { panel } = this;
    // The panel's place follows its height: 600 high, it stands at y 300. The height is read when
    // the callback runs, not now, as it's the texts set above that fill the panel.
    settleTip(this, panel, () => void (panel.y = panel.height / 2), SMALL_TIP_SECONDS);
  }
}
