import { CFG_EquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { CFG_SkillStar } from '../../../../config/newCfg/skills/CFG_SkillStar';
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import { escape, markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { CollectionStarCell } from '../../commonComp/CollectionStarCell';
import { showElement, showSkillIcon } from '../../commonComp/skillPictures';
import { describeSkill } from '../model/describeSkill';
import { SkillInfoManager } from '../model/SkillInfoManager';
import { KINDS } from '../model/skillRows';
import type { StarStep } from './SkillStartCell';

const STEPS = 4;

/** What a skill does, in words and numbers, and what makes it better. */
export class SkillInfoView extends BaseView<ViewData[typeof ViewId.HERO_SKILL_VIEW]> {
  icon!: ResSprite;
  typeIcon!: ResSprite;
  nameLab!: Label;
  tagsLab!: Label;
  descLab!: RichTextEx;
  stars!: CollectionStarCell;
  list!: VirtualViewList<StarStep>;
  linkDesc!: RichTextEx;

  protected override start(): void {
    const { data, skillEx } = this.viewData;
    const base = (skillEx && CFG_SkillLevel.getSkillByExId(data.id)) || data;
    const own = SkillInfoManager.instance.getSkillById(base.id);
    const star = own?.skillStar ?? 0;
    showSkillIcon(this.icon, data.icon);
    showElement(this.typeIcon, data.attsType);
    this.nameLab.string = data.name;
    const mana = data.consume.find(({ type }) => type === 12)?.count;
    this.tagsLab.string = [...data.tag, `冷却${data.cdTime / 1000}秒`, ...(mana ? [`法力${mana}`] : [])].join(' · ');
    this.descLab.string = describeSkill(data, own?.skillQuality ?? 1);
    this.stars.UpdateStar(star);
    const steps = CFG_SkillStar.getAroundFiveStars(base.star, star || 1, star > 0, STEPS);
    this.list.ShowData(steps.map(({ level, descAttr, isLock, isNew }) => ({ level, descAttr, isLock, isNew })));
    this.showWeapon(base);
  }

  /** A weapon with enough stars awakens the skill. */
  private showWeapon({ weapon_id, ex_id, name, skillSonType }: CFG_SkillLevel): void {
    const weapon = CFG_Item.getOrNull(weapon_id);
    const advanced = CFG_SkillLevel.getOrNull(ex_id);
    this.linkDesc.node.active = !!weapon && !!advanced;
    if (!weapon || !advanced) return;
    const place = KINDS.findIndex(([kind]) => kind === skillSonType);
    const stars = CFG_EquipBase.getOrign()?.awake_star_limit[place] ?? 0;
    const wanted = HtmlUtils.makeYellowHtml(markup`${stars}星${escape(weapon.name)}`);
    this.linkDesc.string = markup`装备${wanted}后,技能${escape(name)}进阶为${HtmlUtils.makeGreenHtml(escape(advanced.name))}`;
  }
}
