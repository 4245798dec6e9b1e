/*
 * Shows one piece of news from viewData, whose type decides the layout. An awakened part or a
 * gained star shows stars and attributes before and after; a learned skill shows the skill's row
 * instead. An awakened part also gets a hint on the skill that comes next. When the view is
 * destroyed it hands control back to the model, which looks for further news.
 */
import type { ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { grownAttrs } from '../../commonComp/attributes/growingAttrs';
import type { LevelView } from '../../commonComp/growth/LevelView';
import { GodGearMgr, type GodGearNews, GodGearTipsState } from '../model/GodGearMgr';
import type { GodGearItem } from './GodGearItem';
import type { GodGearSkillItem } from './GodGearSkillItem';

const model = GodGearMgr.instance;
const TITLES: Readonly<Record<GodGearTipsState, string>> = {
  [GodGearTipsState.ActiveGear]: '激活成功',
  [GodGearTipsState.UpStar]: '升星成功',
  [GodGearTipsState.ActiveSkill]: '激活技能',
};

/** A part has awakened or gained a star, or the suit has learned a skill. The next news comes when this is closed. */
export class GodGearStateTips extends BaseView<ViewData[typeof ViewId.GOD_GEAR_STATE_TIPS]> {
  title!: Label;
  part!: GodGearItem;
  /** Stars and attributes. */
  gains!: Node;
  level!: LevelView;
  attrs!: VirtualViewList<GrowingAttr>;
  hint!: RichTextEx;
  /** Of the skill that comes next. */
  hintPicture!: Node;
  hintIcon!: ResSprite;
  skill!: GodGearSkillItem;

  protected override start(): void {
    const { data } = this.viewData;
    const isSkill = data.type === GodGearTipsState.ActiveSkill;
    this.title.string = TITLES[data.type];
    this.gains.active = !isSkill;
    this.skill.node.active = isSkill;
    // Hidden at first, because showNextSkill alone turns it on, and only if a skill is still left
    // to awaken.
    this.hintPicture.active = false;
    if (isSkill) return this.showSkill();
    this.showGains(data);
    if (data.type === GodGearTipsState.ActiveGear) this.showNextSkill();
  }

  protected override onDestroy(): void {
    // The flag is cleared before the check, so this view no longer counts as showing when the
    // model looks for the next news.
    model.setShowingStateTips(false);
    model.checkShowStateTips();
  }

  private showGains({ partId, oldLv, currLv }: GodGearNews): void {
    this.part.refreshItem(partId);
    this.level.now.string = `${oldLv}`;
    this.level.next.string = `${currLv}`;
    this.attrs.ShowData(grownAttrs(model.getGodGearAttr(partId, oldLv), model.getGodGearAttr(partId, currLv)));
  }

  private showNextSkill(): void {
    const [skill] = model.getNotAciveSkills();
    // When no skill is left, the picture stays hidden and the hint is not written.
    if (!skill) return;
    const [need, active] = [model.getSuitNeedCount(skill), model.getGodGearActiveCount()];
    const name = model.getSkillCfg(skill)?.name ?? '';
    this.hintPicture.active = true;
    this.hintIcon.setSpriteFrame(model.getSkillIcon(skill));
    // If a skill needs 6 parts and 4 are awake, the text asks for 2 more and ends in 4/6.
    this.hint.string = markup`再激活<color=#eed757>${need - active}件</color>灵魂神装，可激活神装技能<color=#eed757>${name}</color>（${active}/${need}）`;
  }

  private showSkill(): void {
    // The skill is not read from the news: the last of the active ones is taken as the one just
    // learned, and skill 1 if the list is empty.
    const skill = model.getActiveSkills().at(-1) ?? 1;
    const name = model.getSkillCfg(skill)?.name ?? '';
    const need = model.getSuitNeedCount(skill);
    // A level above 0 makes the row show its full count, such as 6/6, whatever the number of parts
    // is now.
    this.skill.refreshItem(skill, model.getSkillLv(skill));
    this.hint.string = markup`已激活<color=#30e57c>${need}</color>灵魂神装，成功激活神装技能<color=#30e57c>${name}</color>`;
  }
}
