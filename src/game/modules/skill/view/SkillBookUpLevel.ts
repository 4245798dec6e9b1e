/*
 * Shows one skill at its present and its next level, and raises it by one level per tap.
 * Everything drawn comes from refresh, which joins the skill's row, the player's own copy and the
 * growth curve named by attsType. A tap sends a request and changes nothing here itself; the view
 * is drawn again when SKILLSTARDATA_CHANGE comes.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { CFG_SkillUpLevel } from '../../../../config/newCfg/skills/CFG_SkillUpLevel';
import type { Label } from '../../../../engine/components/Label';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { BaseView } from '../../../component/base/BaseView';
import type { CellRow } from '../../../component/lists/CellRow';
import { land } from '../../../component/pictures/blow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { request } from '../../../net/protocol/request';
import { Skill5 } from '../../../net/protocol/Skill5';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { Flash } from '../../commonComp/lights/Flash';
import { showTags, type Tag } from '../../commonComp/notices/Tag';
import { describeSkill } from '../../commonComp/skills/describeSkill';
import type { SkillCard } from '../../commonComp/skills/SkillCard';
import { bookSkill } from '../model/skillRows';

/**
 * Adds this view's opening data to the shared map of views, so that whoever opens it must give
 * both the skill and its curve.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SKILL_UP_LEVEL]: { readonly attsType: number; readonly skillId: number };
  }
}

/** Raises one skill level by level. */
export class SkillBookUpLevel extends BaseView<{ readonly attsType: number; readonly skillId: number }> {
  skill!: SkillCard;
  tags!: CellRow<Tag>;
  SkillDesc!: RichTextEx;
  nowLv!: Label;
  nextLv!: Label;
  attrs!: VirtualViewList<GrowingAttr>;
  action!: GrowthAction;
  eff!: Flash;
  override showMask = true;
  override canClickBgClose = true;

  override addUIBindEvents(): void {
    this.action.setOnTap(this.raise, this);
    this.action.thing = this.eff.node;
    this.listen(GameEvent.SKILLSTARDATA_CHANGE, () => {
      // The new numbers have to stand there first, as the effects then play on them.
      this.refresh();
      this.action.rise(null, this.attrs);
      land(this.nowLv.node);
    });
  }
  protected override start(): void {
    this.refresh();
  }

  private refresh(): void {
    const { skillId, attsType } = this.viewData;
    const row = CFG_SkillLevel.getOrNull(skillId);
    const curve = CFG_SkillUpLevel.getOrNull(attsType);
    // Without the skill's row or its curve the view stays as it was.
    if (!row || !curve) return;
    const { own, shown } = bookSkill(row);
    // A skill that isn't learnt counts as level 0, with quality 1 two lines below; its next level
    // is then 1.
    const level = own?.skillLv ?? 0;
    const hasNext = level < curve.max;
    const quality = own ? Math.max(own.skillOldQuality, own.skillQuality) : 1;
    this.skill.show({ icon: shown.icon, name: row.name, attsType }, quality, own?.skillStar);
    showTags(this.tags, shown.tag);
    this.SkillDesc.string = describeSkill(shown, quality);
    this.nowLv.string = `当前等级:LV.${level}`;
    this.nextLv.string = `下级等级:${hasNext ? `LV.${level + 1}` : 'MAX'}`;
    // At the top there is no next level, so null is passed on. With a maximum of 100, level 99
    // shows LV.100 as next, and level 100 shows MAX.
    const next = hasNext ? curve.getAttrTransformByLevel(level + 1) : null;
    this.attrs.UpdateData(growingAttrs(curve.getAttrTransformByLevel(level), next));
    this.attrs.ScrollToBottom(0);
    // An unlearnt skill comes first: it also has a next level, and would otherwise show costs.
    if (!own) this.action.setCondition(markup`未激活`);
    else if (hasNext) this.action.setCosts(curve.getConsumeTransform(level + 1));
    else this.action.setDone();
  }

  /**
   * Reads the skill and its costs again at the tap, as they may have changed since the last draw.
   * It does nothing for a skill that isn't learnt or a level without costs.
   */
  private raise(): unknown {
    const { skillId, attsType } = this.viewData;
    const row = CFG_SkillLevel.getOrNull(skillId);
    const own = row && bookSkill(row).own;
    const costs = own && CFG_SkillUpLevel.getOrNull(attsType)?.getConsumeTransform(own.skillLv + 1);
    if (!costs) return undefined;
    const send = (): void => Skill5.sendSkillUpgrade([{ skill_id: skillId, times: 1 }]);
    // The limit set by the stars is looked at only inside this callback, so the costs come first.
    // If the limit is reached, he gets a hint and nothing is sent.
    return afford(costs, TIPS_TYPE.matrial, () => {
      if (CFG_SkillLevel.upLvIsEnough(own, attsType)) return request(send, 's_skill_lv_up_ret_102');
      return App.showTip('达到当前升级上限，请提升技能星级');
    });
  }
}
