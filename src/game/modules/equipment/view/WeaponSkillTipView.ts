/*
 * Draws the detail window for a weapon's normal attack or its trait, chosen by isNormal in the
 * view data. Both ways end in show, which fills the common head and text; the attack adds a line
 * for each swing and a block of attributes, while the trait hides that block. Everything is filled
 * in during onLoad, then the layout is refreshed and the window is placed beside what was tapped.
 */
import { CFG_BuffType, CFG_PassiveSkill_Int } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Label } from '../../../../engine/components/Label';
import { Layout } from '../../../../engine/components/Layout';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';
import { escape, joinMarkup, type Markup, markup } from '../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { BaseTip } from '../../../component/base/BaseTip';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showElement, showSkillIcon } from '../../commonComp/skills/skillPictures';
import { BaseTipItem } from './BaseTipItem';

/**
 * Merges into the ViewData interface, so that the parameters of this view id are type-checked as
 * WeaponSkillTip.
 */
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.WEAPON_SKILL_TIP_VIEW]: WeaponSkillTip;
  }
}
interface WeaponSkillTip {
  readonly data: VoItemData;
  /** Of a normal attack, one a swing. */
  readonly skills: readonly number[];
  readonly isNormal: boolean;
  readonly margin: number;
  readonly position: Point;
}

const INTERVAL_ICON = 'icon_sx_003';

/** What the normal attack of a weapon does swing by swing, or what its trait does. */
export class WeaponSkillTipView extends BaseView<WeaponSkillTip> {
  itemnode!: Node;
  titleLab!: Label;
  lab!: RichTextEx;
  icon!: ResSprite;
  nameLab!: Label;
  /** Damage type. */
  iconSpr!: ResSprite;
  normal!: Node;
  passiveNode!: Node;
  baseNode!: Node;
  attrContent!: Node;
  itemPref!: Prefab;

  protected override onLoad(): void {
    const { isNormal, margin, position } = this.viewData;
    if (isNormal) this.showAttack();
    else this.showTrait();
    // Comes after the filling and before the placing: the texts and rows change what the layout
    // has to arrange, and the position is worked out for itemnode afterwards.
    ViewUtil.refreshLayout(this.itemnode.getComponent(Layout));
    this.getComponent(BaseTip)?.initPosLR(this.itemnode, margin, position);
  }

  private showAttack(): void {
    this.titleLab.string = '普攻效果';
    const swings = this.viewData.skills.map((id) => CFG_SkillLevel.getInSkillIdLevelIndex(id, 1));
    const [first] = swings;
    // The first swing supplies icon, name, damage type and interval for the whole attack. Without
    // it just the title is set, and the attribute block stays as the prefab has it.
    if (!first?.icon) return;
    // The second swing becomes a yellow "2段：" followed by its description. A swing without a row
    // keeps its number and gets an empty text, so the later ones aren't renumbered.
    const lines = swings.map(
      (skill, i) => markup`${HtmlUtils.makeYellowHtml(markup`${i + 1}段：`)}${skill?.desc ?? ''}`,
    );
    this.show(first, joinMarkup(lines, '<br/>'));
    this.showAttributes(first.cdTime);
  }

  private showTrait(): void {
    this.titleLab.string = '特性效果';
    // Done before the lookup, so the attribute block is hidden even if the trait isn't found.
    this.baseNode.active = false;
    const trait = CFG_PassiveSkill_Int.getOrNull(this.viewData.skills[0] ?? 0);
    if (trait?.icon) this.show(trait, trait.desc);
  }

  private show(
    { icon, name, attsType }: { readonly icon: string; readonly name: string; readonly attsType: number },
    text: Markup,
  ): void {
    const { isNormal } = this.viewData;
    showSkillIcon(this.icon, icon);
    showElement(this.iconSpr, attsType);
    this.nameLab.string = name;
    this.lab.setImageString(text);
    this.normal.active = isNormal;
    this.passiveNode.active = !isNormal;
  }

  /** `interval`: milliseconds from one attack to the next. */
  private showAttributes(interval: number): void {
    const attrs = this.viewData.data.getSpeAttrs();
    // The interval row depends on this too: a weapon without special attributes shows no block at
    // all, even if its interval is known.
    this.baseNode.active = attrs.length > 0;
    if (!attrs.length) return;
    // 1500 ms is shown as 1.5, with one decimal. An interval of 0 gets no row.
    if (interval > 0)
      this.addRow(markup`攻击间隔`, escape((interval / 1000).toFixed(1)), { icon: INTERVAL_ICON, suffix: markup`秒` });
    for (const attr of attrs) {
      // An attribute type without a row in the table still gets its line, with an empty icon and
      // suffix.
      const { icon = '', suffix = '' } = CFG_BuffType.getOrNull(attr.type) ?? {};
      this.addRow(attr.getName(), attr.getValueStr(), { icon, suffix });
    }
  }

  /**
   * The parameters are taken from BaseTipItem.init, so a change of its signature shows up as a
   * type error at the callers here.
   */
  private addRow(...row: Parameters<BaseTipItem['init']>): void {
    this.attrContent
      .addChild(instantiate(this.itemPref))
      .getComponent(BaseTipItem)!
      .init(...row);
  }
}
