/*
 * Explains one skill from nothing but its id. The id is looked up among the active skills first
 * and then among the passive ones, and show fills the same labels for both, with a word and a
 * badge from KINDS. The layout is refreshed after the text is in, and the tip is placed last,
 * since its place depends on its size.
 */
import { CFG_PassiveSkill_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Label } from '../../../../engine/components/Label';
import { Layout } from '../../../../engine/components/Layout';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import type { Markup } from '../../../../engine/parts/markup';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { describeSkill } from '../../commonComp/skills/describeSkill';
import { showSkillIcon } from '../../commonComp/skills/skillPictures';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.MOUNT_SKILL_TIP_VIEW]: SkillTip;
  }
}
/**
 * What an opener has to give: the skill, and where the tip goes.
 */
export interface SkillTip {
  readonly skillId: number;
  readonly margin: number;
  readonly position: Point;
}

/**
 * The word on the label and the picture behind it, for either kind of skill.
 */
const KINDS = {
  active: ['英雄技', 'icon_common_035'],
  passive: ['被动', 'icon_common_036'],
} as const;

/** What a skill does that somebody lends the hero. */
export class MountSkillTipView extends BaseView<SkillTip> {
  itemnode!: Node;
  icon!: ResSprite;
  nameLab!: Label;
  descLab!: RichTextEx;
  typeLab!: Label;
  typeBg!: ResSprite;

  protected override onLoad(): void {
    const { skillId, margin, position } = this.viewData;
    // The row for level 1 stands for the skill, whatever level the hero has. An id found here is
    // not looked up among the passive skills.
    const active = CFG_SkillLevel.getInSkillIdLevelIndex(skillId, 1);
    if (active) this.show(active, describeSkill(active), 'active');
    else {
      const trait = CFG_PassiveSkill_Int.getOrNull(skillId);
      if (trait) this.show(trait, trait.desc, 'passive');
    }
    // The description has just changed the height, and initPosLR needs the new one.
    ViewUtil.refreshLayout(this.itemnode.getComponent(Layout));
    this.getComponent(BaseTip)?.initPosLR(this.itemnode, margin, position);
  }

  private show(
    { icon, name }: { readonly icon: string; readonly name: string },
    text: Markup,
    kind: keyof typeof KINDS,
  ): void {
    // A row without an icon changes nothing in the tip: name, text and badge are left as they
    // were.
    if (!icon) return;
    const [word, badge] = KINDS[kind];
    showSkillIcon(this.icon, icon);
    this.nameLab.string = name;
    this.descLab.setImageString(text);
    this.typeLab.string = word;
    this.typeBg.setSpriteFrame(Bundles.KIT, badge);
  }
}
